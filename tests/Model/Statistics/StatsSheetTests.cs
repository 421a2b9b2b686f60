using Oravine.Core;

namespace Oravine.Model.Tests;

public class StatsSheetTests
{
    private static readonly StatsPage[] WithLists =
        [.. Enum.GetValues<StatsPage>().Where(page => page.Rule().Figure is not null)];

    [Theory]
    [InlineData("young", true)]
    [InlineData("grown", true)]
    [InlineData("expert", true)]
    [InlineData("orbit", false)]
    [InlineData("resting", false)]
    [InlineData("boosted", false)]
    public void A_tick_brings_what_the_sheets_promise(string colony, bool losesMoney)
    {
        var settlement = Prepared(colony);
        var game = settlement.Game;
        settlement.World.Wait(3);
        var before = Figures(settlement);
        var promised = before.Keys.ToDictionary(page => page, page => StatsSheet.Of(game, page).Growth.PerMinute);

        game.IncrementResources(1, 1);

        var after = Figures(settlement);
        foreach (var (page, rate) in promised)
        {
            Assert.NotEqual(0, rate);
            var (brought, tolerance) = (30 * (after[page] - before[page]), Math.Max(0.001, Math.Abs(rate) / 100));
            Assert.True(Math.Abs(brought - rate) <= tolerance, $"{page}: {rate} promised, {brought} brought.");
        }

        Assert.Equal(losesMoney, promised[StatsPage.Money] < 0);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-1, 0)] // still more want to come than leave
    [InlineData(-1000, -900)]
    public void Where_all_homes_are_full_growth_is_told_but_not_promised(double crime, double atMost)
    {
        var settlement = Prepared("young");
        var game = settlement.Game;
        game.OxygenContent = 0;
        game.Effects.AddEntryWithEffects(game, "Call of the stars", new LMDictionary("population", "3"));
        foreach (var city in game.Cities)
        {
            city.AddFacilityOfLevel(game, LMFacilityType.Habitations1HabUnit, 5);
            city.AddFacilityOfLevel(game, LMFacilityType.Population1ChildrensCreche, 2);
            city.Population = 1_000_000;
        }

        game.Cities[0].Effects.AddEntryWithEffects(game, "Crime", new LMDictionary("population", $"{crime}"));
        settlement.World.Wait(3);
        game.IncrementResources(1, 1);
        settlement.World.Wait(3);
        var sheet = StatsSheet.Of(game, StatsPage.Population);

        Assert.Contains(sheet.Right, row => row is { Amount: > 10, Counts: false });
        Assert.InRange(sheet.Growth.PerMinute, crime, atMost);
    }

    [Fact]
    public void What_has_reached_its_end_is_promised_no_growth()
    {
        var settlement = Prepared("young");
        var game = settlement.Game;
        game.Orbit.HasBuiltSkyFarm = true; // feeds all that are to come
        Promise(StatsPage.Biomass, () => game.Biomass = double.MaxValue);
        Assert.Equal(0, game.BiomassGrowthStatus());
        Promise(StatsPage.Population, () => game.Cities.ForEach(city => city.ChangePopulation(double.MaxValue)));
        Promise(StatsPage.Oxygen, () => game.OxygenContent = double.MaxValue);

        void Promise(StatsPage page, Action fill)
        {
            fill();
            game.IncrementResources(1, 1);
            settlement.World.Wait(3);
            var sheet = StatsSheet.Of(game, page);
            Assert.Contains(sheet.Right, row => row.Amount > 1);
            Assert.Equal((page, 0), (page, sheet.Growth.PerMinute));
        }
    }

    [Theory]
    [InlineData(100_000, 282_400, true)]
    [InlineData(500, 282_400, false)]
    [InlineData(100_000, 150_000, false)]
    public void Where_no_sea_can_gather_none_is_promised(double air, double heat, bool rises)
    {
        var settlement = Prepared("young");
        var game = settlement.Game;
        (game.AirPressure, game.BaseHeat) = (air, heat);
        game.Effects.AddEntryWithEffects(game, "Rain", new LMDictionary("water", "30"));
        game.Cities[0].AddFacilityOfLevel(game, LMFacilityType.WaterIncrease1CloudSeeder, 1);
        settlement.World.Wait(3);
        var sheet = StatsSheet.Of(game, StatsPage.Water);

        Assert.Contains(sheet.Right, row => row.Name == "Rain");
        Assert.Equal(rises, sheet.Growth.PerMinute > 0);
        Assert.True(rises || sheet.Growth.PerMinute == 0);
        Assert.Equal(rises, ZoneGauge.Of(game, LMFacilityZone.Water, 300_000, 900_000).Change > 0);
    }

    [Fact]
    public void Looking_changes_no_world()
    {
        Assert.All(WorldRules.All, rule =>
        {
            var world = new TestWorld();
            var game = world.Game(rule.Name);
            game.SetupPlanetSpecifics();
            game.SetFaction(LMFaction.FFI);
            game.IncrementResources(1, 1);
            world.Saved.Clear();
            var (before, chance) = (Json.Write(game), world.Surroundings.Chance.State);

            foreach (var page in WithLists) Assert.NotNull(StatsSheet.Of(game, page).GrowthIn(TimeRatio.Minute));
            Assert.Equal((4, 5), (StatsSummary.Of(game).Plants.Length, StatsSummary.Of(game).Animals.Length));
            Assert.NotNull(OviruzMissions.Of(game));
            Assert.NotNull(LMOrbit.WhyNot(game) ?? LMOrbit.WhyNot(game, LMSatelliteType.Soletta) ?? new Popup("", ""));

            Assert.Equal((Json.Write(game), world.Surroundings.Chance.State), (before, chance));
            Assert.Empty(world.Saved);
        });
    }

    [Fact]
    public void Lines_keep_their_keys_from_tick_to_tick()
    {
        var settlement = Prepared("orbit");
        foreach (var page in WithLists)
        {
            var before = StatsSheet.Of(settlement.Game, page);
            settlement.World.Wait(3);
            settlement.Game.IncrementResources(1, 1);
            var after = StatsSheet.Of(settlement.Game, page);

            Assert.Equal(Keys(before), Keys(after));
            Assert.Equal(before.Left.Length, before.Left.DistinctBy(row => row.Key).Count());
            Assert.Equal(before.Right.Length, before.Right.DistinctBy(row => row.Key).Count());
        }

        static IEnumerable<string> Keys(StatsSheet sheet) => sheet.Left.Concat(sheet.Right).Select(row => row.Key);
    }

    [Fact]
    public void Below_each_place_stands_what_it_does()
    {
        var colony = new Colony();
        var game = colony.Game;
        (game.Economy, game.Environmentalism, game.AirPressure) = (0, 0, 0);
        colony.Facility(LMFacilityType.HeatIncrease1HeatingCluster, level: 3);
        colony.Facility(LMFacilityType.HeatDecrease1CoolingPlant).IsDisabled = true;
        colony.City.Effects.AddEntryWithEffects(game, "Volcano", new LMDictionary("heat", "7"));
        game.Effects.AddEntryWithEffects(game, "Dust", new LMDictionary("heat", "-2"));
        game.IsUsingBiospheres = true;
        game.Biosphere.LandMicros.Add(new LZIdoveism
        {
            Name = "Ember", Kingdom = LZIdoveismGeneType.KingdomLandMicros, Attribute1 = LZIdoveismGeneType.AttributeExothermic, Conservation = 0.2,
        });

        Assert.Equal(["CORWICK ", "Cooling Plant I +0", "Dust -2"], Lines(StatsSheet.Of(game, StatsPage.Temperature).Left));
        Assert.Equal(
            ["CORWICK ", "Heating Cluster III +8", "Volcano +7", "BIOSPHERE ", "Ember +1"], Lines(StatsSheet.Of(game, StatsPage.Temperature).Right));
        Assert.Equal(
            [
                "CORWICK ", "Facility Maintenance ", "- Heating Cluster III -1,500\u00A0Credits", "CONSERVATION ", "Ember -2,000\u00A0Credits",
            ], Lines(StatsSheet.Of(game, StatsPage.Money).Left));
        Assert.Equal(14, StatsSheet.Of(game, StatsPage.Temperature).Growth.PerMinute);

        static IEnumerable<string> Lines(IEnumerable<StatsRow> rows) => rows.Select(row => $"{row.Name} {row.Text}");
    }

    [Fact]
    public void For_beginners_nothing_costs_upkeep_and_nobody_eats()
    {
        var colony = new Colony();
        colony.Game.Difficulty = LMGameDifficulty.Beginner;
        colony.Facility(LMFacilityType.HeatIncrease1HeatingCluster);

        var money = StatsSheet.Of(colony.Game, StatsPage.Money);
        Assert.Empty(money.Left);
        Assert.DoesNotContain("500", money.Help);
        Assert.Equal(("Human Consumption", "0"), StatsSheet.Of(colony.Game, StatsPage.Biomass).Left.Select(row => (row.Name, row.Text)).Last());
    }

    [Theory]
    [InlineData(0.4, TimeRatio.Minute, true)]
    [InlineData(0.4, TimeRatio.Hour, false)]
    [InlineData(40, TimeRatio.Minute, false)]
    public void Only_a_unit_that_the_player_did_not_choose_is_lit(double growth, TimeRatio chosen, bool isLit)
    {
        var game = new Colony().Game;
        game.Effects.AddEntryWithEffects(game, "Leak", new LMDictionary("pressure", StoredText.Of(growth)));

        Assert.Equal(isLit, StatsSheet.Of(game, StatsPage.Pressure).GrowthIn(chosen).IsUnitLit);
    }

    [Theory]
    [InlineData(282_400, 100_000, 210_000, 700_000, "86% Liquid, 14% Ice", "")]
    [InlineData(310_000, 100_000, 90_000, 700_000, "85% Liquid, 15% Vapor", "at least\n100,000 ppm of oxygen")]
    [InlineData(180_000, 100_000, 90_000, 700_000, "100% Ice", "at least\n200,000 mK of heat")]
    [InlineData(282_400, 200_000, 210_000, 0.5, "", "no more than\n190,000 pascals")]
    [InlineData(282_400, 100_000, 210_000, 100_000, "86% Liquid, 14% Ice", "sea level\nof at least 150,000 cm")]
    public void A_sheet_says_what_its_world_lacks(double baseHeat, double air, double oxygen, double water, string note, string cover)
    {
        var game = new Colony().Game;
        (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (baseHeat, air, oxygen, water);

        Assert.Equal(note, StatsSheet.Of(game, StatsPage.Water).Note);
        Assert.Contains(cover, StatsSheet.Of(game, StatsPage.Biomass).Cover?.Text ?? "");
        Assert.Equal(cover == "", StatsSheet.Of(game, StatsPage.Biomass).Cover is null);
    }

    /// <summary>A colony on a mild world, where nobody needs a roof and plants grow.</summary>
    private static Settlement Prepared(string colony)
    {
        var settlement = new Settlement("Mars");
        var game = settlement.Game;
        if (colony != "young") settlement.Play(2000);
        (game.AirPressure, game.BaseHeat, game.OxygenContent, game.BaseSeaLevel, game.Biomass) = (100_000, 282_400, 210_000, 700_000, 400_000);
        foreach (var type in new[] { LMFacilityType.OxygenIncrease1OxygenPlant, LMFacilityType.PressureIncrease2AtmoGenSuite })
            game.Cities[0].AddFacilityOfLevel(game, type, 2);

        switch (colony)
        {
            case "expert":
                game.Difficulty = LMGameDifficulty.Expert;
                foreach (var city in game.Cities) city.Population = 500_000_000;
                game.Outposts.Clear();
                break;

            case "orbit":
                game.Orbit.Moons[0].Population = 5000;
                game.Orbit.Moons[0].AddFacilityOfLevel(game, LMFacilityType.Habitations3HabDome, 1);
                game.Orbit.Moons[0].AddFacilityOfLevel(game, LMFacilityType.Population3Spaceport, 1);
                (game.Orbit.HasBuiltSpaceElevator, game.Orbit.ElevatorBase) = (true, game.Cities[1].SiteID);
                (game.Orbit.HasBuiltSoletta, game.Orbit.SolettaGoal) = (true, 280_000);
                game.Cities.Add(new LMCity(game, "Empty", 0.1, 0.5));
                break;

            case "resting":
                foreach (var facility in game.Cities[1].Facilities) facility.IsDisabled = true;
                break;

            case "boosted":
                game.CultureBoostSecondsRemaining = game.MineBoostSecondsRemaining = game.BirthrateBoostSecondsRemaining = 600;
                var patron = LMGovernor.GovernorForType(game, GovernorRules.All.First(rule => rule.Has(GovernorSkill.CultureRevenue)).Type);
                patron.Level = 10;
                patron.AssignToCity(game, game.Cities[0]);
                game.Cities[0].Effects.AddEntryWithEffects(game, "Festival", new LMDictionary("money", "40"));
                game.Cities[0].Effects.AddEntryWithEffects(game, "Strike", new LMDictionary("money", "-15"));
                game.Effects.AddEntryWithEffects(game, "Trade", new LMDictionary("money", "20"));
                break;
        }

        settlement.World.Wait(3);
        game.IncrementResources(1, 1);
        game.CurrentMissions.Clear(); // their rewards are no growth
        return settlement;
    }

    private static Dictionary<StatsPage, double> Figures(Settlement settlement)
    {
        var game = settlement.Game;
        return new()
        {
            [StatsPage.Temperature] = game.Heat(),
            [StatsPage.Pressure] = game.AirPressure,
            [StatsPage.Oxygen] = game.OxygenContent,
            [StatsPage.Biomass] = game.Biomass,
            [StatsPage.Population] = game.AllCitiesAndMoons(onlySettledMoons: false).Sum(site => site.Population),
            [StatsPage.Money] = game.Money + Purse.Shared(game).Balance,
        };
    }
}
