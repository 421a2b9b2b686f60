using Oravine.Core;

namespace Oravine.Model.Tests;

public class SitesOverTimeTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public SitesOverTimeTests()
    {
        game = world.Game();
        (game.AirPressure, game.BaseHeat, game.BaseSeaLevel) = (100_000, 295_400, 1_000_000); // 300 K, a third of all heights under water
        (game.OxygenContent, game.Biomass) = (210_000, 300_000);
    }

    [Theory]
    [InlineData(0.2, 0, "Outpost Drowned")]
    [InlineData(0.5, 0, "Mine Drowned", "Mine Drowned")]
    [InlineData(0.5, 1_500_000, "Outpost Melted")] // no water is left, and lava covers more than half
    [InlineData(0.9, 1_500_000, "Mine Melted", "Mine Melted")]
    public void Sea_and_lava_take_outposts_and_mines(double elevation, double heat, params string[] news)
    {
        game.BaseHeat += heat;
        var outpost = new LMOutpost { SiteID = "outpost", Elevation = elevation };
        foreach (var depth in (double[])[0.3, 0.1])
            outpost.Modules.Add(new LMMine { OutpostID = "outpost", Elevation = depth, ResourceQuantity = 1000 });
        game.Outposts.Add(outpost);
        Pass();

        Assert.Equal(news, News());
        Assert.Equal(news.Length == 1 ? 0 : 1, game.Outposts.Count);
        Assert.True(news.Length == 1 || outpost.Modules.Count == 0);
    }

    [Fact]
    public void Mines_that_are_lost_together_are_told_by_the_names_they_had()
    {
        var outpost = new LMOutpost { SiteID = "outpost", Name = "Ridge", Elevation = 0.5 };
        foreach (var elevation in (double[])[0.1, 0.5, 0.1])
            outpost.Modules.Add(new LMMine { OutpostID = "outpost", Elevation = elevation, ResourceQuantity = 1000 });
        game.Outposts.Add(outpost);
        Pass();

        Assert.Single(outpost.Modules);
        Assert.Equal(["Alpha", "Gamma"],
            from entry in game.NotificationHistory where entry.ValueForKey("title") == "Mine Drowned" select entry.ValueForKey("message")!.Split(' ')[1]);
    }

    [Fact]
    public void Who_was_away_reads_when_each_mine_was_lost_by_the_name_it_had()
    {
        game.Effects.AddEntryWithEffects(game, "Rain", new LMDictionary("water", "1000"));
        var outpost = new LMOutpost { SiteID = "outpost", Name = "Ridge", Elevation = 0.9 };
        foreach (var elevation in (double[])[0.34, 0.36, 0.9])
            outpost.Modules.Add(new LMMine { OutpostID = "outpost", Elevation = elevation, ResourceQuantity = 1e9 });
        game.Outposts.Add(outpost);
        var year = game.CurrentYear();
        game.Effects.AddEntryWithEffects(game, "Leak", new LMDictionary("oxygen", "-200"));
        (game.CouldSupportFlora, game.CouldSupportFauna) = (true, true);
        world.Wait(24 * 3600);
        game.IncrementResourcesFromLast();

        Assert.Equal(["BIOSPHERE COLLAPSE", "ECOLOGICAL COLLAPSE", "Mine Drowned"], world.Popups.Select(popup => popup.Title)); // the last lies on top
        Assert.Equal(0.9, Assert.Single(outpost.Modules).Elevation);
        Assert.Equal(
            [("Alpha", year + 2, "January 1, 2030 12:25 PM"), ("Beta", year + 6, "January 1, 2030 1:25 PM")],
            from entry in game.NotificationHistory
            where entry.ValueForKey("title") == "Mine Drowned"
            select (entry.ValueForKey("message")!.Split(' ')[1], long.Parse(entry.ValueForKey("year")!), entry.ValueForKey("timestamp")!));
    }

    [Fact]
    public void A_drowned_city_takes_the_elevator_with_it()
    {
        City(0.8, 100);
        var socket = City(0.2, 1000);
        (game.Orbit.HasBuiltSpaceElevator, game.Orbit.ElevatorBase) = (true, socket.SiteID);
        Pass();

        Assert.Equal((1, false, ""), (game.Cities.Count, game.Orbit.HasBuiltSpaceElevator, game.Orbit.ElevatorBase));
        Assert.Equal(["City Drowned"], News());
        Assert.Equal(["Space Elevator Lost", "City Drowned", "A NEW WORLD", "LIFE TAKES ROOT"], world.Popups.Select(popup => popup.Title));
    }

    [Fact]
    public void A_lost_city_is_told_of_once_even_where_nobody_could_have_stayed()
    {
        game.OxygenContent = 0;
        City(0.2, 1000).PreviousPopulation = 1000;
        Pass();

        Assert.Equal(["City Drowned"], News());
    }

    [Fact]
    public void Of_a_ghost_town_nobody_counts_the_dead()
    {
        City(0.2, 1000).Name = "Corwick";
        City(0.2, 0).Name = "Tarn";
        Pass();

        Assert.Equal([true, false], Assert.Single(world.Popups, popup => popup.Title == "City Drowned").Text.Split("\n\n")
            .Select(city => city.Contains("killed")));
    }

    [Fact]
    public void What_happens_to_many_at_once_is_told_in_one_popup_but_each_stands_in_the_log()
    {
        foreach (var name in new[] { "Corwick", "Tarn" }) City(0.2, 1000).Name = name;
        game.Outposts.Add(new LMOutpost { SiteID = "outpost", Elevation = 0.2 });
        Pass();

        Assert.Equal(["Outpost Drowned", "City Drowned", "City Drowned"], News());
        var cities = Assert.Single(world.Popups, popup => popup.Title == "City Drowned").Text.Split("\n\n");
        Assert.Equal((2, true, true), (cities.Length, cities[0].StartsWith("Corwick"), cities[1].StartsWith("Tarn")));
    }

    [Fact]
    public void What_to_do_with_new_technologies_is_told_once()
    {
        LMFacilityType[] projects = [LMFacilityType.HeatIncrease2Borehole, LMFacilityType.OxygenIncrease1OxygenPlant];
        foreach (var project in projects) game.Research.BeginResearch(project, incrementsRemaining: 1);
        Pass();

        var paragraphs = Assert.Single(world.Popups, popup => popup.Title == "Research Complete").Text.Split("\n\n");
        Assert.Equal([.. projects.Select(project => LMFacility.NameOf(game, project)), "Build New Facility"], paragraphs,
            (expected, paragraph) => paragraph.Contains(expected));
    }

    [Fact]
    public void Before_the_flood_comes_people_move_to_another_city()
    {
        var (low, high) = (City(1_005_000.0 / 3_000_000, 30_000), City(0.9, 0));
        game.Effects.AddEntryWithEffects(game, "Rain", new LMDictionary("water", "1"));
        Pass();
        Assert.Equal(["City Evacuating"], News());
        Assert.Equal(0, high.Population);

        Pass();
        Pass();
        Assert.Equal(["City Evacuating"], News());
        Assert.InRange(high.Population, 20, 21); // a hundredth a month
        Assert.InRange(low.Population, 29_979, 29_983);
    }

    [Fact]
    public void Who_was_away_reads_of_the_flood_but_not_of_its_warnings()
    {
        City(1_020_000.0 / 3_000_000, 30_000);
        game.Effects.AddEntryWithEffects(game, "Rain", new LMDictionary("water", "1000"));
        world.Wait(3600);
        game.IncrementResourcesFromLast();

        Assert.Equal(["City Threatened", "City Evacuating", "City Drowned"], News());
        Assert.Equal(["City Drowned"], from popup in world.Popups where popup.Title.StartsWith("City") select popup.Title);
    }

    [Fact]
    public void Where_nobody_can_live_outside_people_need_a_roof()
    {
        game.OxygenContent = 0;
        var city = City(0.8, 5000);
        city.Effects.AddEntryWithEffects(game, "Festival", new LMDictionary("money", "10"));
        city.Facilities.Add(LMFacility.FacilityOfTypeAndLevelInCity(game, LMFacilityType.Habitations1HabUnit, 1, city));
        Pass();
        Assert.Equal(city.Habitations, city.Population);
        Assert.NotEqual(0, city.Population);

        city.Facilities.Clear();
        Pass();
        Pass();
        Assert.Equal((0, 0), (city.Population, city.Effects.CountOfEffects()));
        Assert.Equal(["City Abandoned"], News());
    }

    [Fact]
    public void Only_inhabited_cities_change_their_planet_but_building_goes_on()
    {
        game.TutorialStep = TutorialStep.WelcomeAndTapPopulation; // no maintenance
        var city = City(0.8, 0.5);
        city.Facilities.Add(LMFacility.FacilityOfTypeAndLevelInCity(game, LMFacilityType.HeatIncrease2Borehole, 1, city));
        LMFacility.Build(game, city, LMFacilityType.HeatIncrease1HeatingCluster);
        var (heat, timer) = (game.BaseHeat, city.Facilities[1].ConstructionTimer);
        Pass();
        Assert.Equal((heat, 1), (game.BaseHeat, timer.Iterations));

        city.Population = 1000;
        game.IncrementResources(30, 30);
        Assert.Equal(heat + 60, game.BaseHeat, 6);
    }

    private LMCity City(double elevation, double population)
    {
        var city = new LMCity { SiteID = $"city {game.Cities.Count}", Name = "Corwick", Elevation = elevation, Population = population };
        game.Cities.Add(city);
        return city;
    }

    private void Pass()
    {
        world.Wait(2.5);
        game.IncrementResources(1, 1);
    }

    private IEnumerable<string?> News() => game.NotificationHistory
        .Select(entry => entry.ValueForKey("title"))
        .Where(title => title!.StartsWith("City") || title.StartsWith("Outpost") || title.StartsWith("Mine"));
}
