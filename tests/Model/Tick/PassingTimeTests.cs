using Oravine.Core;
using static Oravine.Model.LMFacilityType;

namespace Oravine.Model.Tests;

/// <summary>A world fares alike whether its game is open, closed or moved on.</summary>
public class PassingTimeTests
{
    private const int Day = 24, Week = 7 * Day, TicksPerHour = 1800;

    public static readonly TheoryData<string, string, int, Action<LMGame, LMCity>> Lives = new()
    {
        { "Settlers alone", "Mars", Week, (_, _) => { } },
        { "Species", "Earth", Week, (game, _) => LMBiosphere.Begin(game) },
        { "Natives", "Chibania", Week, (_, _) => { } },
        { "Earlier settlers", "Lethe", Week, (_, _) => { } },
        { "A gang", "Mars", 2 * Day, SufferFromGang },
        { "Warmth against cold", "Mars", Day, HoldSeaBelowOutpost },
        { "A soletta against cold", "Mars", Day, HoldOutCold },
        { "A boost that ends", "Mars", 9, DigSilver },
        { "A deposit that ends", "Mars", 9, (game, city) => { DigSilver(game, city); game.Outposts[0].Modules[0].ResourceQuantity = 10_000; } },
        { "The end of all plants", "Mars", 8, GrowGreat },
        { "Plants in a warming world", "Earth", Day, (game, _) => game.Biomass = 100_000 },
    };

    [Theory]
    [MemberData(nameof(Lives))]
    public void Whoever_watches_time_brings_the_same(string _, string planet, int hours, Action<LMGame, LMCity> prepare)
    {
        LMGame open = Colony(planet, prepare), closed = Colony(planet, prepare), forward = Colony(planet, prepare);
        var outposts = open.Outposts.Count;
        for (var tick = 0; tick < hours * TicksPerHour; tick++) Pass(open, ticks: 1);
        Pass(closed, hours * TicksPerHour);
        forward.FastForward(hours, watchedAd: true);

        AssertAlike(Figures(open), Figures(closed));
        AssertAlike(Figures(open), Figures(forward));
        AssertAlike([open.Money, open.Cities.Count], [closed.Money, closed.Cities.Count]);
        Assert.Equal((outposts, outposts), (open.Outposts.Count, closed.Outposts.Count));
    }

    [Fact]
    public void What_is_ready_in_the_last_hour_has_not_worked_all_day()
    {
        var game = Colony("Mars", (game, city) =>
        {
            game.TutorialStep = TutorialStep.WelcomeAndTapPopulation; // no maintenance
            (game.Orbit.ElevatorBase, game.Orbit.ConstructSpaceElevator) = (city.SiteID, new TRCountdown(23 * 3600, () => { }, inputRepeats: false));
            game.Orbit.ConstructSpaceElevator.StartCountdown();
            game.Orbit.Attach(game);
        });
        var money = game.Money;
        Pass(game, Day * TicksPerHour);

        Assert.InRange(game.Money - money, 60 * 50, 65 * 50);
    }

    /// <summary>Too many people eat up the plants and die, and the plants come back.</summary>
    [Fact]
    public void A_famine_between_two_good_days_is_told()
    {
        var world = new TestWorld();
        var game = world.Game();
        (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (282_000, 100_000, 210_000, game.IdealSeaLevel);
        game.Biomass = LMConstants.LMGameMaximumBiomass((int)game.PlanetSize);
        game.Cities.Add(new LMCity { SiteID = "city", Elevation = 0.9, Population = 2e9 });
        Pass(game, ticks: 1);
        Assert.True(game.CanSupportFauna());

        Pass(game, Day * TicksPerHour);
        Assert.True(game.CanSupportFauna());
        Assert.Contains(world.Popups, popup => popup.Text.StartsWith("While you were gone, nobody could live on the surface of Mars for a time. 2,"));

        // The last lies on top: first read why, then what came of it.
        string[] titles = ["City Abandoned", "ECOLOGICAL COLLAPSE"];
        Assert.Equal(titles, world.Popups.Select(popup => popup.Title).Where(titles.Contains));
    }

    [Fact]
    public void An_asteroid_takes_nothing_that_was_earned_before_it_came()
    {
        var game = Colony("Mars", (game, city) =>
        {
            for (var i = 0; i < 10; i++) DigSilver(game, city);
        });
        game.WorldkillerTimer = new TRCountdown(3 * 3600, game.WorldkillerImpact, inputRepeats: false);
        game.WorldkillerTimer.StartCountdown();
        var (money, perMinute) = (game.Money, game.Outposts[0].OutpostRevenue(game));
        Pass(game, 4 * TicksPerHour);

        Assert.InRange(game.Outposts.Count, 0, 9);
        Assert.Equal(60 * perMinute * (3 * 10 + game.Outposts.Count), game.Money - money, tolerance: 5 * 10 * perMinute);
    }

    /// <summary>High above every flood, and without chance, which would tell them apart.</summary>
    private static LMGame Colony(string planet, Action<LMGame, LMCity> prepare)
    {
        var game = new TestWorld().Game(planet);
        game.SetupPlanetSpecifics();
        game.Eris.Countdown.StopCountdown();
        var city = new LMCity(game, "North", 0.3, 0.5) { Population = 1000 };
        game.Cities.Add(city);
        foreach (var home in game.Cities) home.Elevation = 0.99;
        city.AddFacilityOfLevel(game, Habitations3HabDome, level: 5);
        city.AddFacilityOfLevel(game, Population1ChildrensCreche, level: 3);
        city.AddFacilityOfLevel(game, PressureIncrease1ThermalDust, level: 1);
        prepare(game, city);
        Pass(game, ticks: 1);
        return game;
    }

    private static void SufferFromGang(LMGame game, LMCity city)
    {
        city.Population = 25_000;
        city.Effects.AddEntryWithEffects(game, "Organized Crime", new LMDictionary("population", "-10"));
    }

    /// <summary>The one acts on the whole planet, the other from a city, and together they do nothing.</summary>
    private static void HoldSeaBelowOutpost(LMGame game, LMCity city)
    {
        city.Facilities.RemoveAll(facility => facility.Type == PressureIncrease1ThermalDust);
        (game.AirPressure, game.BaseHeat, game.BaseSeaLevel) = (100_000, 282_400, 700_000);
        game.Effects.Effects.Clear();
        game.Effects.AddEntryWithEffects(game, "Solar Activity", new LMDictionary("heat", "600"));
        city.Effects.AddEntryWithEffects(game, "Shade", new LMDictionary("heat", "-600"));
        city.Effects.AddEntryWithEffects(game, "Thirst", new LMDictionary("water", StoredText.Of(-game.DirectGrowth(LMFacilityZone.Water))));
        game.Outposts.Add(new LMOutpost { SiteID = "post", Elevation = game.SeaLevel(forceRefresh: true) / game.ElevationRange + 0.0002 });
    }

    /// <summary>The heat settles where the soletta gives each month what the cold takes: a tenth of the gap.</summary>
    private static void HoldOutCold(LMGame game, LMCity city)
    {
        HoldSeaBelowOutpost(game, city);
        game.Outposts[0].Elevation += 0.001;
        (game.Orbit.HasBuiltSoletta, game.Orbit.SolettaGoal) = (true, game.Heat() + 20_000);
        game.Effects.AddEntryWithEffects(game, "Ice Age", new LMDictionary("heat", "-2000"));
    }

    private static void DigSilver(LMGame game, LMCity city)
    {
        game.Cities.Remove(city);
        var outpost = new LMOutpost { SiteID = "post", Elevation = 0.99 };
        game.Outposts.Add(outpost);
        outpost.Modules.Add(new LMMine(game, outpost, 0.5, -0.5)
            { ResourceID = LMMineResource.Silver, Elevation = 0.99, ResourceQuantity = 1_000_000, ResourceScarcity = 1 });
        game.MineBoostSecondsRemaining = 8 * 3600;
    }

    /// <summary>So many works that they ruin the air by which most people live.</summary>
    private static void GrowGreat(LMGame game, LMCity city)
    {
        (game.AirPressure, game.BaseHeat, game.OxygenContent) = (100_000, 282_400, 210_000);
        (game.BaseSeaLevel, game.Biomass, game.Money) = (700_000, 400_000, 10_000);
        for (var i = 0; i < 20; i++)
        {
            var grown = new LMCity { SiteID = $"city {i}", Elevation = 0.99, Population = 1_000_000 };
            game.Cities.Add(grown);
            for (var works = 12 * i; works < 12 * (i + 1); works++)
                grown.AddFacilityOfLevel(game, (LMFacilityType)(works % ((int)Count - 1) + 1), level: 3);
        }
    }

    private static void Pass(LMGame game, int ticks)
    {
        ((ManualClock)game.Surroundings.Clock).Advance(TimeSpan.FromSeconds(2 * ticks));
        game.IncrementResourcesFromLast();
    }

    private static double[] Figures(LMGame game) =>
        [game.Heat(), game.AirPressure, game.OxygenContent, game.BaseSeaLevel, game.Biomass, game.Cities.Sum(city => city.Population)];

    private static void AssertAlike(double[] expected, double[] actual)
    {
        for (var i = 0; i < expected.Length; i++)
        {
            var isAlike = Math.Abs(actual[i] - expected[i]) <= 0.02 * Math.Abs(expected[i]);
            Assert.True(isAlike, $"{string.Join(' ', expected)}\n{string.Join(' ', actual)}");
        }
    }
}
