using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>From the day on which Mars becomes a paradise to the first repaired ship.</summary>
public sealed class FleetTests : PlayedStory
{
    [Theory]
    [MemberData(nameof(Languages))]
    public void A_paradise_gets_a_fleet_that_defends_it_and_brings_something_home(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        game.App.Services.Fleet.FleetData.TotalResources = 100_000;
        game.Terraform(green: 0.5);
        Assert.False(Fleet(game).IsOpen);
        game.Tap("FLEET");
        Assert.True(game.Hand.Shows(StringForKey("A world gets a fleet as soon as it is a paradise.")));
        game.ReadNews();

        // The last green, and a comet crosses the sky.
        game.World.Biomass = LMConstants.LMGameMaximumBiomass((int)game.World.PlanetSize);
        Assert.True(game.Hand.WaitFor(() => game.Stage.First<Comet>() is not null, 5));
        game.Wait(8);
        game.ForgetNews();
        game.Photograph("Comet");
        game.Wait(6);
        game.ForgetNews();
        game.Hand.Tap(StringForKey("FLEET"));
        game.Wait(1);
        Assert.True(game.Hand.Shows(StringForKey("Commander, you have a fleet of your own now. Where will it lead you?")));
        game.Photograph("News");
        game.ReadNews();

        game.ForgetNews();
        game.Tap("FLEET");
        Assert.Equal(nameof(SarShipScene), game.Screen);
        game.Photograph("Camps");
        game.Tap("MISSIONS");
        Assert.True(game.Hand.Shows(StringForKey("Choose a camp first.")));
        game.ReadNews();
        game.Tap("Choose the Gaians");
        game.Answer("Confirm");
        Assert.Equal(FleetCamp.Gaians, Fleet(game).Camp);
        game.Photograph("Camp");

        game.Tap("WARSHIPS");
        var (wallet, credits) = (game.App.Services.Fleet.FleetData, game.App.Services.Fleet.FleetData.TotalResources);
        var buy = game.Stage.All<Label>().Single(label => label.Text == StringForKey("Buy")).Frame.OnCanvas.Centre;
        game.Hand.Tap(buy);
        game.Hand.Tap(buy);
        game.Wait(1);
        game.Tap("Upgrade");
        game.Answer("Cancel");
        Assert.Equal(credits - WarshipRule.Price, wallet.TotalResources);
        game.TapSign("rightButton");
        game.Tap("Buy");
        game.Photograph("Guard");
        game.Tap("MISSIONS");
        game.Photograph("Defence");
        game.TapSign("leftButton");
        game.Photograph("Mission");
        game.Tap("Set Out");
        Assert.Equal(nameof(GoToWarViewController), game.Screen);
        game.Wait(3);
        game.Photograph("Departure");
        Assert.True(game.Hand.WaitFor(() => game.Screen == nameof(GameViewController), 10));
        game.Wait(1);
        game.Photograph("Waiting");
        game.Hand.Tap(LMLocalization.Language.Upper(StringForKey("%@ h", "8")));
        game.Wait(1);
        game.Tap("MISSIONS");
        game.Photograph("Away");

        // In the morning there is news.
        var points = Points(game);
        game.World.UnclaimedWelcomeBackMoney = 500;
        game.Leave(TimeSpan.FromHours(12.5));
        game.Wait(4);
        game.Answer("Collect");
        game.Photograph("Morning");
        game.Tap("FLEET");
        Assert.True(game.Hand.Shows(StringForKey("The Creator met them once.")));
        game.Photograph("Report");
        game.ReadNews();
        Assert.True(Points(game) > points);

        game.Tap("FLEET");
        game.Tap("EVENTS");
        game.Photograph("Events");
        game.Tap("WARSHIPS");
        game.Photograph("Damage");
        Assert.NotEqual(0, Fleet(game).Ship(WarshipKind.Vanguard).Damage);
        game.Tap("Repair");
        Assert.Equal(0, Fleet(game).Ship(WarshipKind.Vanguard).Damage);
        game.Photograph("Repaired");
        Assert.Equal([], GalleryFaults.In(game.Stage));
    }

    private static FleetRecord Fleet(PlayedGame game) => new WorldFleet(game.World).Record;

    private static int Points(PlayedGame game) => game.World.Surroundings.Account.LumoraPoints;
}
