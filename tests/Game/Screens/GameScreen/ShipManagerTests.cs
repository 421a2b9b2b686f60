using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class ShipManagerTests : IDisposable
{
    private const double UntilTheFirst = 21;

    private readonly OpenGameScreen game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_ship_passes_the_resting_planet_and_leaves_when_the_player_turns_to_something_else()
    {
        game.Hand.Wait(UntilTheFirst);
        Assert.NotNull(game.Stage.First<ShipFlight>());
        game.StopDays();
        game.OpenPanel("Sites");
        game.Hand.Wait(0.5);
        Assert.Null(game.Stage.First<ShipFlight>());
    }

    [Fact]
    public void Players_who_want_none_see_none()
    {
        game.App.Archive.Save(false, LMConstants.LMSpaceshipsEnabledUDKey);
        game.Return();
        game.Hand.Wait(UntilTheFirst);
        Assert.Null(game.Stage.First<ShipFlight>());
    }

    [Fact]
    public void A_ship_that_calls_says_so_and_hurries_away_once_it_is_heard()
    {
        game.CloseNews();
        game.StopDays();
        var (heard, hasGone, sky) = (0, false, game.Planet.AddToSky("Sky"));
        sky.Frame.FillParent();
        ShipManager.SendCaller(sky, () => heard++, () => hasGone = true);
        game.Hand.Wait(12);
        Assert.True(game.Shows("Incoming Transmission"));

        game.Hand.Tap(game.Stage.Find("Ship")!);
        game.Hand.Tap(game.Stage.Find("Ship")!);
        game.Hand.Wait(1);
        Assert.Equal((1, false, false), (heard, hasGone, game.Shows("Incoming Transmission")));
        game.Hand.Wait(2);
        Assert.True(hasGone);
    }

    [Theory]
    [InlineData(TutorialStep.GovernorWelcome - 1, 1, LMFaction.UNSA, null)]
    [InlineData(TutorialStep.Infinity, 0.3, LMFaction.None, "Ship_SpaceShuttle")]
    [InlineData(TutorialStep.Infinity, 0.5, LMFaction.None, "Ship_incomingTransmition")]
    [InlineData(TutorialStep.Infinity, 0.7, LMFaction.None, "Ship_3")]
    [InlineData(TutorialStep.Infinity, 0.3, LMFaction.Gaians, "Ship_0")]
    public void The_freer_a_colony_the_more_ships_are_its_own(TutorialStep step, double independence, LMFaction chosen, string? ship)
    {
        var colony = game.Game;
        (colony.TutorialStep, colony.Independence) = (step, independence);
        (colony.OrbitalShipOverride, colony.FactionID) = (chosen, LMFaction.Horizon);
        Assert.Equal(ship, ShipManager.ShipOver(colony));
    }
}
