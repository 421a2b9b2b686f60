namespace Oravine.Model.Tests;

public class DrownedWorldTests
{
    private readonly TestWorld world = new();

    /// <summary>So says the help, which names the goal.</summary>
    [Theory]
    [InlineData("Ruaumoko")]
    [InlineData("Vaalbara")]
    public void People_on_a_moon_free_it_from_its_sea(string planet)
    {
        var game = new NewGame(planet).Begin(world.Surroundings);
        game.BaseSeaLevel = game.ElevationRange * 1.1 / game.SeaLevelHeatModifier();
        game.Eris.Countdown.StopCountdown();
        Assert.NotNull(LMOrbit.WhyNot(game));
        Assert.Equal(SitePlacement.UnderWater, Place());

        var moon = new LMMoon { SiteID = "moon", Name = "Tamsin", Population = 100 };
        moon.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 1);
        game.Orbit.Moons.Add(moon);
        world.Surroundings.Fleet.FleetData.TotalResources = 50_000;
        Assert.Null(LMOrbit.WhyNot(game));
        Assert.Equal(Purchase.Done, game.Orbit.BeginSatelliteConstructionOfType(game, LMSatelliteType.Soletta));
        game.Orbit.FinishConstruction(game, LMSatelliteType.Soletta);
        Assert.Null(game.Orbit.OnEndEdit(game, FAQFigures.Of("frozenSea", game).Replace(" mK", "")));
        for (var minutes = 0; minutes < 120; minutes++)
        {
            world.Wait(60);
            game.IncrementResources(30, 30);
        }

        Assert.Equal((SitePlacement.Allowed, 0), (Place(), game.NewCityPrice()));

        SitePlacement Place() => LMCity.CanFoundSiteAtCoordinatesXAndY(game, 0.5, 0.5, isCity: true);
    }
}
