using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class VillageScreensTests : IDisposable
{
    /// <summary>Two lines of a long text.</summary>
    private const float LeastStory = 36;

    private readonly OpenGameScreen screen = new();

    public VillageScreensTests()
    {
        ThreeVillages.Settle(screen.Game);
        screen.StopDays();
        Visit(Village);
    }

    private LMGame Game => screen.Game;
    private LMVillage Village => Game.Natives.Villages[0];

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Arrows_lead_from_village_to_village_and_compare_the_same()
    {
        screen.Tap("Health");
        screen.Tap("SALT STEPS >>");
        Assert.True(screen.Shows("Happiness Penalty"));
        screen.Tap("WIND HOLLOW >>");
        screen.Tap("TALL REEDS >>");
        Assert.True(screen.Shows("<< WIND HOLLOW"));

        Game.Natives.Villages[2].Remove(Game);
        Assert.True(screen.Shows("SALT STEPS >>"));
        Assert.False(screen.Shows("<<"));
    }

    [Fact]
    public void A_mission_is_begun_and_paid_once_and_its_end_is_seen()
    {
        var before = screen.Wallet;
        screen.Tap("+ Make First Contact");
        screen.Tap("A Show of Strength");
        var begin = screen.Stage.First<SidePanel>()!.Node.Children.Last(part => part.Get<TRButton>() is not null).Frame.OnCanvas.Centre;
        screen.Hand.Tap(begin);
        screen.Hand.Tap(begin);
        screen.Hand.Wait(0.5);
        Assert.Equal(before - 50, screen.Wallet);

        screen.Tap("(Mission Underway)");
        Assert.True(screen.Shows("Completion in"));
        Village.CurrentMission!.MissionTimer.IncrementWithCount(900);
        screen.Hand.Wait(0.7);
        screen.Answer("Ok");
        Assert.False(screen.Shows("Completion in"));
        Assert.True(screen.Shows("The mission was a success!"));
    }

    [Fact]
    public void Contact_that_others_make_changes_what_is_on_offer()
    {
        screen.Tap("+ Make First Contact");
        screen.Tap("We Come in Peace");
        Village.FirstContact(Game);
        screen.Answer("Ok");

        Assert.True(screen.Shows("Covert operations"));
        Assert.False(screen.Shows("Begin Mission"));
    }

    [Theory]
    [InlineData("poor", "Not Enough Credits")]
    [InlineData("paused", "Game Paused")]
    [InlineData("drowned", "Village Abandoned")]
    [InlineData("homeless", "Boots on the Ground")]
    public void Who_cannot_send_anybody_reads_why_and_pays_nothing(string state, string title)
    {
        screen.Tap("+ Make First Contact");
        screen.Tap("Scouting Ahead");
        switch (state)
        {
            case "poor": screen.Wallet = 49; break;
            case "paused": Game.Paused = true; break;
            case "drowned": Village.Remove(Game); break;
            case "homeless": Game.Cities.Clear(); break;
        }

        var before = screen.Wallet;
        screen.Tap("Begin Mission");

        Assert.True(screen.Shows(title));
        Assert.Equal(before, screen.Wallet);
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void Nothing_is_cut_or_covered_at_any_width(string language)
    {
        GalleryPage.Speak(language);
        Village.HasTradeTreaty = Village.HasPlague = Village.HasBeenContacted = Village.HasBeenScouted = true;
        foreach (var width in new[] { 600, 720, 1500 })
        {
            screen.Stage.Screen.WantedUnits = width;
            Visit(Village);
            foreach (var tab in new[] { "Culture", "Events", "Health" })
            {
                screen.Tap(LMLocalization.StringForKey(tab));
                Check($"{tab}, {width}");
            }

            screen.Stage.Open(() => new NewNativeMissionViewController(Village));
            screen.Hand.Wait(0.5);
            var list = screen.Stage.First<TableView>()!;
            for (var row = 0; row < list.Plan.Count; row++)
            {
                if (list.Plan[row].Key is not LMNativeMission mission) continue;
                list.ScrollY = list.Plan.StartOf(row);
                screen.Hand.Wait(0.1);
                screen.Tap(mission.LocalizedTitle);
                Check($"{mission.Title}, {width}");
                Assert.All(screen.Stage.All<ScrollTextView>(), story => Assert.True(story.Frame.Height > LeastStory, $"{mission.Title}, {width}"));
            }
        }

        void Check(string place) => Assert.Equal([], GalleryFaults.In(screen.Stage).Select(fault => $"{place}: {fault}"));
    }

    private void Visit(LMVillage village)
    {
        screen.Stage.Open(() => new VillageViewController(village));
        screen.Hand.Wait(1);
    }
}
