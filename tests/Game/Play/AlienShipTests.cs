using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>On a world that few players reach, the alien ship is fired.</summary>
public sealed class AlienShipTests : PlayedStory
{
    [Theory]
    [MemberData(nameof(Languages))]
    public void The_ship_fires_and_charges_again(string language) => Play(language);

    private protected override void Play(PlayedGame played)
    {
        Assert.Null(played.Stage.Find("RedGlow"));
        var game = Settle(played);
        Assert.NotNull(played.Stage.Find("RedGlow"));
        played.Photograph("At rest");
        played.Tap("SATELLITES");
        played.Photograph("Ship Orbit");

        var list = played.Stage.First<TableView>()!;
        list.ScrollY = 10_000;
        played.Wait(0.5);
        played.Tap("Dvintek");
        played.Photograph("Ship Charged");
        game.TrappistTimer.IncrementWithCount(500);
        played.Tap("ACTIVATE");
        Assert.False(game.IsRezozozidReady);
        Assert.InRange(game.TrappistTimer.SecondsLeft(), 1790, 1800);
        played.Photograph("Ship Fired");
        played.Hand.Strike(Key.Escape);
        played.Wait(1);

        Assert.True(played.Hand.Shows(StringForKey("REZOZOZID CHARGING")));
        played.Photograph("Ship Charging");
        list.ScrollY = 10_000;
        played.Wait(0.5);
        played.Tap("(empty slot)");
        played.Photograph("Ship Empty slot");
        Assert.True(played.Hand.Shows(StringForKey("UNAVAILABLE")));
    }

    private static LMGame Settle(PlayedGame played)
    {
        foreach (var planet in new[] { "Huanca", "Damu", "Aja", "Ruaumoko" })
            played.App.Services.Surroundings.Account.VictoryHistory.Add(new LMVictory { GameID = planet, PlanetName = planet });

        var game = new LMGame(played.App.Services.Surroundings, "Ostara");
        game.SetupPlanetSpecifics();
        game.SetFaction(LMFaction.UNSA);
        (game.TutorialStep, game.IsRezozozidReady, game.Independence) = (TutorialStep.Infinity, true, 0.3);
        played.App.SetCurrentGame(game, savePreviousGame: false);
        played.Stage.Open<GameViewController>();
        played.Wait(1.5);
        return game;
    }
}
