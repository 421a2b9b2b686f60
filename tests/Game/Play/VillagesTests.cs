using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A colony meets the people who lived there before: from the first scouts to a village that the sea takes.</summary>
public sealed class VillagesTests : PlayedStory
{
    [Theory]
    [MemberData(nameof(Languages))]
    public void Strangers_become_neighbours_and_one_village_is_lost(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        ThreeVillages.Settle(game.World);
        game.Stage.Open<GameViewController>();
        game.Wait(4);
        game.CloseNews();
        var village = game.World.Natives.Villages[0];

        Visit(game, village);
        Meet(game, village);
        Trade(game, village);
        Help(game, village);
        LoseIt(game, village);
    }

    private static void Visit(PlayedGame game, LMVillage village)
    {
        game.Stage.First<GameViewController>()!.OpenPanel("Sites");
        game.Wait(1);
        game.TapFurtherDown(village.Name);
        game.App.Sky.SunAngle = 175;
        game.Photograph("Fires by night");
        game.Tap("Examine %@");
        Assert.Equal(nameof(VillageViewController), game.Screen);
        game.Photograph("A strange village");
    }

    private static void Meet(PlayedGame game, LMVillage village)
    {
        game.Tap("+ Make First Contact");
        game.Tap("We Come in Peace");
        Assert.True(game.Hand.Shows("???"));
        game.Photograph("First contact");

        game.Tap("Scouting Ahead");
        game.Tap("Begin Mission");
        game.Tap("(Mission Underway)");
        game.Photograph("Scouts");
        Hurry(game, village);
        Assert.True(village is { HasBeenScouted: true, HasBeenContacted: false });
        game.Photograph("What the scouts saw");

        game.Tap("+ Make First Contact");
        game.Tap("We Come in Peace");
        Assert.False(game.Hand.Shows("???"));
        game.Tap("Begin Mission");
        game.Tap("(Mission Underway)");
        Hurry(game, village);
        Assert.True(village.HasBeenContacted);
    }

    private static void Trade(PlayedGame game, LMVillage village)
    {
        (village.BaseHappiness, village.Familiarity) = (0.8f, 0.35f);
        Send(game, "Trade Treaty");
        game.Tap("Cancel");
        game.Photograph("Called off?");
        game.Answer("Confirm");
        game.CloseNews();
        Assert.Null(village.CurrentMission);

        Send(game, "Trade Treaty");
        Hurry(game, village);
        Assert.True(village.HasTradeTreaty);
        game.Photograph("Signed");
    }

    private static void Help(PlayedGame game, LMVillage village)
    {
        village.HasPlague = true;
        game.World.BaseHeat += 20_000;
        game.World.ResearchLog.Add(LMFacilityType.Habitations3HabDome);
        game.Tap(village.Name);
        game.Photograph("Culture");
        game.Tap("Events");
        Assert.True(game.Hand.Shows(StringForKey("Suffering from Plague")));
        game.Photograph("Events");
        game.Tap("Health");
        game.Photograph("Health");
        Assert.Equal([], GalleryFaults.In(game.Stage));

        Send(game, "The Cure");
        Hurry(game, village);
        Send(game, "The Shield");
        Hurry(game, village);
        Assert.True(village is { HasPlague: false, HasDome: true });
        game.Tap(village.Name);
        game.Tap("Health");
        Assert.True(game.Hand.Shows(StringForKey("Protected by Dome")));
    }

    private static void LoseIt(PlayedGame game, LMVillage village)
    {
        Send(game, "A Longer Table");
        village.Elevation = 0;
        game.Wait(4);
        game.Photograph("Drowned");
        game.CloseNews();
        Assert.Null(village.CurrentMission);
        Assert.False(game.Hand.Shows(StringForKey("Hurry")));

        game.Tap("+ Begin New Mission");
        game.Photograph("Abandoned");
        game.Answer("Ok");
        Assert.Equal(nameof(GameViewController), game.Screen);
    }

    /// <summary>And looks after it.</summary>
    private static void Send(PlayedGame game, string mission)
    {
        game.Tap("+ Begin New Mission");
        game.TapFurtherDown(mission);
        game.Photograph(mission);
        game.Tap("Begin Mission");
        game.Tap("(Mission Underway)");
    }

    private static void Hurry(PlayedGame game, LMVillage village)
    {
        village.CurrentMission!.ChanceOfSuccess = 100;
        game.Tap("Hurry");
        game.Answer("Confirm");
        game.CloseNews();
    }
}
