using Oravine.Core;

namespace Oravine.Model.Tests;

public class FoundingTests
{
    private readonly TestWorld world = new();

    private double Wallet
    {
        get => world.Surroundings.Fleet.FleetData.TotalResources;
        set => world.Surroundings.Fleet.FleetData.TotalResources = value;
    }

    [Fact]
    public void A_city_is_founded_once_and_paid_once_however_often_the_player_taps()
    {
        var game = world.Game();
        Wallet = 12_000;

        Assert.Equal(Founding.Done, Found("First", 0.1));
        Assert.Equal(Founding.Done, Found(" Second ", 0.5));
        Assert.Equal(Founding.NameTaken, Found("Second", 0.5));
        Assert.Equal(Founding.NameTaken, Found("Second ", 0.8));
        Assert.Equal(Founding.NameMissing, Found("  ", 0.8));
        Assert.Equal(Founding.NameRefused, Found(" Damned ", 0.8));
        Assert.Equal(Founding.NotPossible, Found("Third", 0.5));
        Assert.Equal(Founding.NotPossible, Found("Third", 1.2));
        Assert.Equal(Founding.TooExpensive, Found("Third", 0.8));

        Assert.Equal(["First", "Second"], game.Cities.Select(city => city.Name));
        Assert.Equal(7000, Wallet);

        Founding Found(string name, double x) => game.FoundSite(isCity: true, name, x, 0.5).Answer;
    }

    [Fact]
    public void The_first_settlers_come_with_their_homes_and_without_news()
    {
        var game = world.Game();
        game.SetFaction(LMFaction.Gaians);

        var city = (LMCity)game.FoundSite(isCity: true, "First", 0.1, 0.5).Site!;

        Assert.Equal(85, city.Population, 0.001);
        Assert.Equal(LMFacilityType.Habitations1HabUnit, Assert.Single(city.Facilities).Type);
        Assert.Empty(world.Popups);
        Assert.Single(world.Reopened(game).Cities[0].Facilities);
    }

    [Fact]
    public void Where_people_can_live_under_the_sky_they_need_no_homes()
    {
        var game = world.Game("Earth");
        (game.BaseHeat, game.OxygenContent, game.Orbit.HasBuiltSkyFarm, world.Elevation) = (290_000, 210_000, true, 1);

        var city = (LMCity)game.FoundSite(isCity: true, "First", 0.1, 0.5).Site!;

        Assert.Equal((100, 0), (city.Population, city.Facilities.Count));
    }

    [Fact]
    public void The_guides_first_outpost_takes_what_is_there_the_second_its_price()
    {
        var game = world.Game();
        (game.TutorialStep, game.Money, Wallet) = (TutorialStep.BuildFirstMine, 300, 999);

        Assert.Equal(Founding.Done, game.FoundSite(isCity: false, "Post", 0.1, 0.5).Answer);
        Assert.Equal(Founding.TooExpensive, game.FoundSite(isCity: false, "Far Post", 0.8, 0.5).Answer);
        Assert.Equal((300, 0), (game.Money, Wallet));
    }

    [Fact]
    public void A_new_name_is_known_to_the_trade_routes_and_may_not_be_anothers()
    {
        var game = world.Game();
        var (rome, troy) = (new LMCity { Name = "Rome" }, new LMCity { Name = "Troy" });
        game.Cities.AddRange([rome, troy]);
        troy.Effects.AddEntryWithEffects(game, "Trade Route with Rome", new LMDictionary("money", "5"));

        Assert.Equal(SiteName.Taken, rome.Rename(game, "Troy "));
        Assert.Equal(SiteName.Missing, rome.Rename(game, " "));
        Assert.Empty(world.Saved);
        Assert.Equal(SiteName.Allowed, rome.Rename(game, " Roma"));
        Assert.Single(world.Saved);

        Assert.Equal("Roma", rome.Name);
        Assert.NotNull(troy.Effects.EntryWithName("Trade Route with Roma"));
    }

    [Fact]
    public void A_site_without_a_name_gets_one()
    {
        var site = new LMOutpost(world.Game(), " ", 0.25, 0.75);

        Assert.Matches(@"^\p{Lu}\p{Ll}+$", site.Name);
        Assert.Equal((32, 0.5), (site.SiteID.Length, site.Elevation));
    }

    [Theory]
    [InlineData(0.375, 0.5667, 0.5, "Coordinates: 12°S, 45°W\nElevation: 15 km above sea level")]
    [InlineData(0.5, 0.5, 0.0005, "Coordinates: 0°N, 0°E\nElevation: 15 m above sea level")]
    public void A_place_is_told_in_degrees_and_height(double x, double y, float elevation, string expected)
    {
        var game = world.Game();
        (game.ElevationRange, game.BaseSeaLevel, world.Elevation) = (3_000_000, 0, elevation);

        Assert.Equal(expected, LMSite.Whereabouts(game, x, y));
    }
}
