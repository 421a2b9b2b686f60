using Oravine.Core;

namespace Oravine.Model.Tests;

public class ThreatsTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(false, 21_600, 43_200)]
    [InlineData(true, 32_400, 64_800)]
    public void A_defense_network_sees_asteroids_earlier(bool hasShield, int shortest, int longest)
    {
        var game = world.Game();
        game.Orbit.HasBuiltShield = hasShield;
        for (var i = 0; i < 50; i++)
        {
            game.StartWorldkiller();
            Assert.InRange(game.WorldkillerTimer.TimeInterval, shortest, longest);
        }
    }

    [Fact]
    public void An_asteroid_spares_some_cities_and_all_moons()
    {
        var game = world.Game();
        for (var i = 0; i < 40; i++)
        {
            game.Cities.Add(new LMCity { SiteID = $"{i}", Elevation = 0.9, Population = 1000, Habitations = 1000 });
            game.Outposts.Add(new LMOutpost { Elevation = 0.9 });
        }

        game.Orbit.Moons.Add(new LMMoon { Population = 1000 });
        game.StartWorldkiller();
        var air = game.AirPressure;
        game.WorldkillerImpact();

        Assert.InRange(game.Cities.Count, 5, 35);
        Assert.InRange(game.Outposts.Count, 1, 25);
        Assert.All(game.Cities, city => Assert.InRange(city.Population, 250, 500));
        Assert.Equal(1000, game.Orbit.Moons[^1].Population);
        Assert.InRange(game.AirPressure - air, 170_000, 200_000);
        Assert.Equal((1, false), (game.WorldkillersFailed, game.WorldkillerTimer.IsActive()));
        Assert.Contains(LMConstants.LMNotificationWorldkillerEnded, world.Posted);
    }

    /// <summary>The newest popup lies on top.</summary>
    [Fact]
    public void Who_was_away_reads_of_the_impact_before_what_came_of_it()
    {
        var game = world.Game();
        (game.AirPressure, game.BaseHeat, game.OxygenContent, game.BaseSeaLevel) = (100_000, 282_400, 210_000, game.IdealSeaLevel);
        game.CouldSupportFlora = true;
        game.StartWorldkiller();
        world.Wait(24 * 3600);
        game.IncrementResourcesFromLast();

        Assert.Equal(["BIOSPHERE COLLAPSE", "Asteroid Impact"], world.Popups.Select(popup => popup.Title));
        Assert.Equal(["Asteroid Impact", "BIOSPHERE COLLAPSE"], game.NotificationHistory.Select(entry => entry.ValueForKey("title")));
        Assert.Single(game.NotificationHistory.Select(entry => entry.ValueForKey("timestamp")).Distinct());
    }

    [Theory]
    [InlineData(0.99f, "Asteroid Averted", false)]
    [InlineData(0, "Mission Failed", true)]
    public void A_rescue_mission_ends_the_threat_or_leaves_it(float chance, string title, bool isThreatened)
    {
        var game = world.Game();
        game.StartWorldkiller();
        game.WorldkillerRescueTimer = new TRCountdown(4, () => { }, inputRepeats: false);
        game.WorldkillerRescueTimer.StartCountdown();
        game.WorldkillerRescueChance = chance;
        game = world.Reopened(game);
        game.IncrementResources(2, 2);

        Assert.Contains(world.Popups, popup => popup.Title == title);
        Assert.Equal((isThreatened, false), (game.WorldkillerTimer.IsActive(), game.WorldkillerRescueTimer.IsActive()));
    }

    [Theory]
    [InlineData("Damu", "Facility Destroyed")]
    [InlineData("Aja", "Pressure Spiking")]
    [InlineData("Ruaumoko", "Sea Levels Surging")]
    [InlineData("Asintmah", "Killing With Kindness")]
    [InlineData("Aranyani", "Database Compromised")]
    public void Every_artifact_does_its_own_harm_each_half_hour(string planet, string title)
    {
        var game = world.Game(planet);
        game.SetupPlanetSpecifics();
        game.OxygenContent = 0;
        var city = new LMCity { SiteID = "city", Elevation = 0.99, Population = 100 };
        game.Cities.Add(city);
        city.Facilities.Add(LMFacility.FacilityOfTypeAndLevelInCity(game, LMFacilityType.Habitations1HabUnit, 1, city));
        game.IncrementResources(899, 899);
        Assert.Empty(game.History);

        game.IncrementResources(1, 1);
        Assert.Equal([title], game.History.Select(entry => entry.ValueForKey("title")));

        game.Independence = 1;
        game.IncrementResources(900, 900);
        Assert.Single(game.History);
    }

    [Fact]
    public void The_alien_ship_helps_once_an_hour()
    {
        Win("Huanca", "Aja", "Asintmah", "Aranyani");
        var game = world.Game("Damu");
        game.SetupPlanetSpecifics();
        (game.OxygenContent, game.AirPressure) = (0, 100_000);
        Assert.Equal(RezozozidState.Charging, game.StateOfModule(LMRezozozidModuleType.Chemist));
        Assert.False(game.FireRezozozid((int)LMRezozozidModuleType.Chemist));

        game.IncrementResources(1800, 1800);
        Assert.Contains(LMConstants.LMNotificationSatelliteChanged, world.Posted);
        Assert.Equal(RezozozidState.LabsNotEngaged, game.StateOfModule(LMRezozozidModuleType.Teacher));
        foreach (var refused in new[] { (int)LMRezozozidModuleType.Warrior, (int)LMRezozozidModuleType.Teacher, 9 })
            Assert.False(game.FireRezozozid(refused));

        game.Paused = true;
        Assert.False(game.FireRezozozid((int)LMRezozozidModuleType.Chemist));
        game.Paused = false;
        world.Saved.Clear();

        Assert.True(game.FireRezozozid((int)LMRezozozidModuleType.Chemist));
        Assert.False(game.FireRezozozid((int)LMRezozozidModuleType.Healer));
        Assert.InRange(game.OxygenContent, 10_500, 18_900); // a twentieth to a tenth of the way
        Assert.NotEmpty(world.Saved);

        game.IncrementResources(1800, 1800);
        game.Cities.Add(new LMCity { Population = 1000 });
        Assert.True(game.FireRezozozid((int)LMRezozozidModuleType.Healer));
        Assert.InRange(game.Cities[0].Population, 2050, 2090);
    }

    [Theory]
    [InlineData("Damu", 0.5, true, true, RezozozidState.Charging)]
    [InlineData("Damu", 1, true, false, RezozozidState.Charging)]
    [InlineData("Huanca", 0.5, true, false, RezozozidState.Unavailable)]
    [InlineData("Mars", 0.5, false, false, RezozozidState.Unavailable)]
    public void Ship_and_artifact_show_only_where_something_fires(
        string planet, double independence, bool hasShip, bool isArmed, RezozozidState chemist)
    {
        var game = world.Game(planet);
        game.SetupPlanetSpecifics();
        game.Independence = independence;
        Assert.False(game.HasFoundRezozozid());

        Win("Huanca", "Aja");
        Assert.Equal((hasShip, isArmed, chemist, RezozozidState.Unavailable),
            (game.HasFoundRezozozid(), game.IsArtifactArmed(), game.StateOfModule(LMRezozozidModuleType.Chemist),
                game.StateOfModule(LMRezozozidModuleType.Warrior)));
    }

    private void Win(params string[] planets)
    {
        foreach (var planet in planets)
            world.Surroundings.Account.VictoryHistory.Add(new LMVictory { GameID = planet, PlanetName = planet });
    }
}
