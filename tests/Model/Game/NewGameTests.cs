/*
 * Checks what NewGame.Begin makes of the player's choices: the settings of the game, its first
 * technologies and effects, and the natives and moons of a made-up world. Each test builds a
 * NewGame, begins it in the surroundings of a TestWorld and looks at the game returned. A made-up
 * world is also kept in the account, so later games on it must agree with the first.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

public class NewGameTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_game_begins_as_it_was_chosen_and_owns_nothing()
    {
        var chosen = new NewGame("Venus") { Faction = LMFaction.Sons, Difficulty = LMGameDifficulty.Expert, HasBiospheres = true };
        var game = chosen.Begin(world.Surroundings);

        Assert.Equal(("Venus", LMFaction.Sons, LMGameDifficulty.Expert, true, 0),
            (game.PlanetName, game.FactionID, game.Difficulty, game.IsUsingBiospheres, game.Money));
        Assert.Equal(9_000_000, game.AirPressureNative);
        // Beginning a game does not write it yet.
        Assert.Empty(world.Saved);

        // The Sons need no tools. Whoever has thought better of them gets the world's first technology back.
        Assert.Single(game.ResearchLog);
        // The copy made by "with" changes only the faction and leaves the first choice as it was.
        Assert.Equal(2, (chosen with { Faction = LMFaction.Horizon }).Begin(world.Surroundings).ResearchLog.Count);
    }

    /// <summary>
    /// The first row meets all three conditions and loses 24. Each other row breaks just one of
    /// them, and the effect is gone.
    /// </summary>
    [Theory]
    [InlineData("Earth", LMGameDifficulty.Expert, false, -24)]
    [InlineData("Earth", LMGameDifficulty.Expert, true, 0)]
    [InlineData("Earth", LMGameDifficulty.Normal, false, 0)]
    [InlineData("Mars", LMGameDifficulty.Expert, false, 0)]
    public void Only_experts_on_an_Earth_without_species_lose_its_oxygen(string planet, LMGameDifficulty difficulty, bool hasBiospheres, double oxygen)
    {
        var game = new NewGame(planet) { Difficulty = difficulty, HasBiospheres = hasBiospheres }.Begin(world.Surroundings);

        Assert.Equal(oxygen, game.Effects.TotalEffectForZone(game, "oxygen"));
    }

    [Fact]
    public void All_games_on_a_made_up_world_meet_the_same_people_and_moons()
    {
        var made = MadeUp();
        var first = new NewGame("Calune", made).Begin(world.Surroundings);
        Assert.NotEmpty(first.Natives.Villages);
        Assert.Equal((300_000 + 4600, 100_000, 900_000), (first.BaseHeatNative, first.AirPressureNative, first.IdealSeaLevel));

        // These changes belong to the first game alone. If it shared its lists or moons with the
        // stored world, the second game would begin without villages or with a moon called
        // "Renamed".
        first.Natives.Villages.Clear();
        first.Orbit.Moons[0].Name = "Renamed";
        // Writing and reading the world stands in for a restart, so what both games share must
        // survive in the stored form.
        var stored = Json.Read<LMGeneratedWorld>(Json.Write(world.Surroundings.Account.WorldForKey("Calune")!))!;
        var second = new NewGame("Calune", stored).Begin(world.Surroundings);

        Assert.True(second.StartedWithNatives);
        Assert.Equal(second.Natives.OriginalVillageCount, second.Natives.Villages.Count);
        Assert.Equal(first.Natives.SpeciesScientificName, second.Natives.SpeciesScientificName);
        Assert.Equal([("Ilvane", LMPlanetSize.Tiny)], second.Orbit.Moons.Select(moon => (moon.Name, moon.Size)));
    }

    [Fact]
    public void A_world_under_water_has_no_villages_but_its_game_begins()
    {
        var made = MadeUp();
        // A sea of ten times the elevation range leaves no dry ground on which to place a village.
        made.BaseSeaLevel = 10 * made.ElevationRange;
        var game = new NewGame("Calune", made).Begin(world.Surroundings);

        Assert.Empty(game.Natives.Villages);
        // The second start uses the same world object after the first has tried to settle it, and
        // must again come out without natives.
        Assert.False(new NewGame("Calune", made).Begin(world.Surroundings).StartedWithNatives);
    }

    /// <summary>
    /// Returns a new world on each call, because the tests change it and hand it to games.
    /// </summary>
    private static LMGeneratedWorld MadeUp() => new()
    {
        PlanetName = "Calune", PlanetSize = LMPlanetSize.Large, HasNatives = true, ElevationRange = 2_000_000, IdealSeaLevel = 900_000,
        BaseHeat = 300_000, AirPressure = 100_000, OxygenContent = 150_000, Moons = [new() { Name = "Ilvane", Size = LMPlanetSize.Tiny }],
    };
}
