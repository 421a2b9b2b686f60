namespace Oravine.Model.Tests;

/// <summary>The list of worlds says what Earth needs on the first evening. Whoever does that sleeps well.</summary>
public class NightOnEarthTests
{
    private const int TicksPerHour = 1800, Cities = 12;
    private const double Billion = 1e9;

    private readonly TestWorld world = new();

    /// <summary>The game stays open all night. Without biospheres people eat up the plants, and only a pause helps.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, false, LMGameDifficulty.Expert)]
    public void Three_cooling_plants_and_a_pause_keep_all_cities(
        bool hasBiospheres, bool pauses, LMGameDifficulty difficulty = LMGameDifficulty.Normal)
    {
        var game = Begin(hasBiospheres, difficulty);
        if (difficulty == LMGameDifficulty.Expert) game.Biosphere.LandHerbivores.Find(species => species.Name == "Elephant")!.Conserve(game, -1);
        Assert.Equal(Purchase.Done, game.Research.BeginResearchOfType(game, LMFacilityType.HeatDecrease1CoolingPlant));
        while (game.Research.Projects.Count > 0) Pass(game, 1);
        foreach (var city in game.Cities.Take(3))
            Assert.Equal(Purchase.Done, LMFacility.Build(game, city, LMFacilityType.HeatDecrease1CoolingPlant));
        while (game.Cities.Exists(city => city.AnyFacilitiesUnderConstruction())) Pass(game, 1);

        if (pauses) new PauseSwitch(game).Pause();
        Pass(game, 10 * TicksPerHour);

        Assert.Equal(Cities, game.Cities.Count);
        Assert.True(game.Population() > 7 * Billion);
    }

    [Fact]
    public void Left_alone_it_loses_its_first_city_after_two_hours_and_all_people_by_the_morning()
    {
        var game = Begin(hasBiospheres: false);
        Pass(game, 2 * TicksPerHour);
        Assert.Equal(Cities, game.Cities.Count);

        Pass(game, TicksPerHour);
        Assert.True(game.Cities.Count < Cities);

        Pass(game, 5 * TicksPerHour);
        Assert.Equal(0, Math.Round(game.Population()));
    }

    /// <summary>Without events, which would tell one night from another.</summary>
    private LMGame Begin(bool hasBiospheres, LMGameDifficulty difficulty = LMGameDifficulty.Normal)
    {
        var game = new NewGame("Earth") { HasBiospheres = hasBiospheres, Difficulty = difficulty }.Begin(world.Surroundings);
        game.HasStarted = true;
        game.Eris.Countdown.StopCountdown();
        return game;
    }

    private void Pass(LMGame game, int ticks)
    {
        for (; ticks > 0; ticks--)
        {
            world.Wait(2);
            game.IncrementResourcesFromLast();
        }
    }
}
