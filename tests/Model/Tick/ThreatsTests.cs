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
        game.orbit.hasBuiltShield = hasShield;
        for (var i = 0; i < 50; i++)
        {
            game.StartWorldkiller();
            Assert.InRange(game.worldkillerTimer.timeInterval, shortest, longest);
        }
    }

    [Fact]
    public void An_asteroid_spares_some_cities_and_all_moons()
    {
        var game = world.Game();
        for (var i = 0; i < 40; i++)
        {
            game.cities.Add(new LMCity { siteID = $"{i}", elevation = 0.9, population = 1000, habitations = 1000 });
            game.outposts.Add(new LMOutpost { elevation = 0.9 });
        }

        game.orbit.moons.Add(new LMMoon { population = 1000 });
        game.StartWorldkiller();
        var air = game.airPressure;
        game.WorldkillerImpact();

        Assert.InRange(game.cities.Count, 5, 35);
        Assert.InRange(game.outposts.Count, 1, 25);
        Assert.All(game.cities, city => Assert.InRange(city.population, 250, 500));
        Assert.Equal(1000, game.orbit.moons[^1].population);
        Assert.InRange(game.airPressure - air, 170_000, 200_000);
        Assert.Equal((1, false), (game.worldkillersFailed, game.worldkillerTimer.isActive()));
        Assert.Contains(LMConstants.LMNotificationWorldkillerEnded, world.Posted);
    }

    [Theory]
    [InlineData(0.99f, "Asteroid Averted", false)]
    [InlineData(0, "Mission Failed", true)]
    public void A_rescue_mission_ends_the_threat_or_leaves_it(float chance, string title, bool isThreatened)
    {
        var game = world.Game();
        game.StartWorldkiller();
        game.worldkillerRescueTimer = new TRCountdown(4, () => { }, inputRepeats: false);
        game.worldkillerRescueTimer.startCountdown();
        game.worldkillerRescueChance = chance;
        game = world.Reopened(game);
        game.incrementResources(2, 2);

        Assert.Contains(world.Popups, popup => popup.Title == title);
        Assert.Equal((isThreatened, false), (game.worldkillerTimer.isActive(), game.worldkillerRescueTimer.isActive()));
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
        game.oxygenContent = 0;
        var city = new LMCity { siteID = "city", elevation = 0.99, population = 100 };
        game.cities.Add(city);
        city.facilities.Add(LMFacility.facilityOfTypeAndLevelInCity(game, LMFacilityType.Habitations1HabUnit, 1, city));
        game.incrementResources(899, 899);
        Assert.Empty(game.history);

        game.incrementResources(1, 1);
        Assert.Equal([title], game.history.Select(entry => entry.ValueForKey("title")));

        game.independence = 1;
        game.incrementResources(900, 900);
        Assert.Single(game.history);
    }

    [Fact]
    public void The_alien_ship_helps_once_an_hour()
    {
        var game = world.Game("Damu");
        game.SetupPlanetSpecifics();
        game.incrementResources(1800, 1800);
        Assert.True(game.isRezozozidReady);

        game.oxygenContent = 0;
        game.airPressure = 100_000;
        Assert.True(game.fireRezozozid((int)LMRezozozidModuleType.Chemist));
        Assert.InRange(game.oxygenContent, 10_500, 18_900); // a twentieth to a tenth of the way
        Assert.False(game.isRezozozidReady);

        game.cities.Add(new LMCity { population = 1000 });
        game.fireRezozozid((int)LMRezozozidModuleType.Healer);
        Assert.InRange(game.cities[0].population, 2050, 2090);

        game.paused = true;
        Assert.False(game.fireRezozozid((int)LMRezozozidModuleType.Warrior));
        Assert.False(game.fireRezozozid(9));
    }
}
