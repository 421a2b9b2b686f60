using Oravine.Core;

namespace Oravine.Model.Tests;

public class FastForwardEstimateTests
{
    private const int HoursOfDay = 24, TicksPerHour = 1800;

    /// <summary>Air, heat and water of a world where each acts on the others.</summary>
    [Theory]
    [InlineData(false, 220_000)]
    [InlineData(false, 290_000)]
    [InlineData(true, 220_000)]
    public void A_day_forward_is_like_a_day_waited(bool hasSoletta, double heat)
    {
        var settlement = new Settlement("Mars");
        var game = settlement.Game;
        (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (heat, 60_000, 200_000, 900_000);
        game.Orbit.HasBuiltSoletta = hasSoletta;
        game.Biomass = 100_000;
        foreach (var (zone, amount) in new[] { ("pressure", "10"), ("heat", "15"), ("water", "20"), ("oxygen", "-5"), ("biomass", "7") })
            game.Effects.AddEntryWithEffects(game, zone, new LMDictionary(zone, amount));
        foreach (var city in game.Cities) city.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 1);
        settlement.World.Wait(60); // so that no figure is kept from before
        game.IncrementResources(1, 1);
        settlement.World.Wait(60);

        var estimate = new FastForwardEstimate(game, HoursOfDay).Figures;
        game.IncrementResources(HoursOfDay * TicksPerHour, HoursOfDay * TicksPerHour);
        settlement.World.Wait(60);

        double[] waited = [game.Heat(), game.AirPressure, game.OxygenContent, game.SeaLevel(), game.Biomass, game.Population()];
        for (var i = 0; i < waited.Length; i++) Assert.Equal(1, estimate[i].Value / waited[i], 0.01);
    }

    [Theory]
    [InlineData("Lethe", 1)]
    [InlineData("Lethe", 24)]
    [InlineData("Earth", 24)]
    public void What_is_promised_comes_and_asking_changes_nothing(string planet, int hours)
    {
        var game = new TestWorld().Game(planet);
        game.SetupPlanetSpecifics();
        if (planet == "Earth") LMBiosphere.Begin(game);
        game.IncrementResources(1, 1);

        var before = Json.Write(game);
        var promised = new FastForwardEstimate(game, hours).Figures;
        Assert.Equal(before, Json.Write(game));

        game.FastForward(hours, watchedAd: true);
        Assert.Equal(promised.AsEnumerable(), new FastForwardEstimate(game, 0).Figures);
    }

    [Fact]
    public void Whom_the_sea_takes_isnt_counted()
    {
        var game = new TestWorld().Game();
        (game.BaseHeat, game.AirPressure, game.BaseSeaLevel) = (280_000, 100_000, game.IdealSeaLevel);
        game.Cities.Add(new LMCity { SiteID = "hill", Elevation = 0.9, Population = 100, Habitations = 100 });
        game.Cities.Add(new LMCity { SiteID = "shore", Elevation = 0.01, Population = 5000, Habitations = 5000 });

        var promised = new FastForwardEstimate(game, 1).Figures[(int)LMFacilityZone.Population].Value;
        game.FastForward(1, watchedAd: true);
        game.IncrementResources(1, 1);

        Assert.Equal(["hill"], game.Cities.Select(city => city.SiteID));
        Assert.Equal(promised, game.Population(), 1.0);
    }

    [Fact]
    public void Life_is_judged_by_the_planet_to_come()
    {
        var game = new TestWorld().Game();
        (game.BaseHeat, game.AirPressure, game.OxygenContent) = (280_000, 100_000, 210_000);
        game.BaseSeaLevel = game.IdealSeaLevel;
        game.Biomass = 10;
        game.Effects.AddEntryWithEffects(game, "Leak", new LMDictionary("pressure", "-1600"));

        Assert.Equal([Livability.Paradise, Livability.Barren], Biomass(1).Select(figure => figure.Livability));
        Assert.Equal((10, 0), (Math.Round(Biomass(0)[1].Value), Biomass(1)[1].Value)); // an hour later there is hardly any air

        EstimatedFigure[] Biomass(int hours)
        {
            var figures = new FastForwardEstimate(game, hours).Figures;
            return [figures[(int)LMFacilityZone.Oxygen], figures[(int)LMFacilityZone.Biomass]];
        }
    }

    [Fact]
    public void Hours_are_paid_for_or_stay_where_they_are()
    {
        var world = new TestWorld();
        var game = world.Game();
        world.Surroundings.Account.LumoraPoints = 9;
        var two = new FastForwardEstimate(game, 2);
        Assert.Equal((Price.Points(10), Purchase.TooExpensive, 0), (two.Price, two.Accept(two.Price), game.Increments));

        var one = new FastForwardEstimate(game, 1);
        Assert.Equal((Purchase.Done, 4, TicksPerHour), (one.Accept(one.Price), world.Surroundings.Account.LumoraPoints, game.Increments));

        game.Paused = true;
        Assert.Equal(Purchase.NotPossible, one.Accept());
    }
}
