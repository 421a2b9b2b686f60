namespace Oravine.Model.Tests;

/// <summary>Whole worlds that live on for days of the player's time.</summary>
public class EcosystemTests
{
    private const int Day = 43_200;

    [Fact]
    public void Earth_fares_the_same_whether_one_plays_waits_or_skips_the_time()
    {
        LivingWorld played = new("Earth"), left = new("Earth"), skipped = new("Earth");
        played.Play(2 * Day);
        left.Leave(2 * Day);
        skipped.Play(1);
        skipped.Game.FastForward(hours: 48, watchedAd: true);

        Assert.InRange(played.Names.Count(), 40, 46); // of 78: the Earth is warming
        foreach (var other in (LivingWorld[])[left, skipped])
        {
            Assert.InRange(played.Names.Intersect(other.Names).Count(), played.Names.Count() - 2, played.Names.Count());
            Assert.Equal(played.Game.Heat(), other.Game.Heat(), tolerance: 100);
            Assert.Equal(played.Game.OxygenContent, other.Game.OxygenContent, tolerance: 1000);
            Assert.Equal(played.Game.SeaLevel(forceRefresh: true), other.Game.SeaLevel(forceRefresh: true), tolerance: 5000);
            other.CheckFigures();
        }

        played.CheckFigures();
    }

    [Theory]
    [InlineData("Vaalbara")]
    [InlineData("Rodinia")]
    [InlineData("Cambria")]
    [InlineData("Cretacea")]
    [InlineData("Dania")]
    [InlineData("Chibania")]
    [InlineData("Ultima")]
    public void The_ages_of_the_earth_go_on(string planet)
    {
        foreach (var difficulty in (LMGameDifficulty[])[LMGameDifficulty.Normal, LMGameDifficulty.Expert])
            GoesOn(new LivingWorld(planet, difficulty));
    }

    [Theory]
    [InlineData(LMPlanetSize.Tiny)]
    [InlineData(LMPlanetSize.Small)]
    [InlineData(LMPlanetSize.Normal)]
    [InlineData(LMPlanetSize.Large)]
    [InlineData(LMPlanetSize.Huge)]
    public void Made_up_worlds_go_on(LMPlanetSize size)
    {
        GoesOn(LivingWorld.MadeUp(size));
        GoesOn(LivingWorld.MadeUp(size, LMGameDifficulty.Expert));
        GoesOn(LivingWorld.MadeUp(size, water: 0));
    }

    [Fact]
    public void After_a_year_away_all_figures_are_still_numbers()
    {
        var world = LivingWorld.MadeUp(LMPlanetSize.Tiny);
        world.Game.Cities.Add(new LMCity(world.Game, "North", 0.3, 0.5) { Population = 1000, Elevation = 0.9 });
        world.Leave(365 * Day);
        world.CheckFigures();
        Assert.NotEmpty(world.Names);
        Assert.True(world.Game.Population() > 1e9);
    }

    private static void GoesOn(LivingWorld world)
    {
        world.CheckFigures();
        world.Play(100);
        world.Game.FastForward(hours: 5, watchedAd: true);
        world.Leave(10 * Day);
        world.CheckFigures();

        var reopened = world.World.Reopened(world.Game);
        Assert.Equal(world.Names, reopened.Biosphere.AllOrganisms().Select(species => species.Name));
        reopened.IncrementResources(1, 1);
        Assert.Equal(world.Names.Count(), reopened.Biosphere.AllOrganisms().Count);
    }
}
