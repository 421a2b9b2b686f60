/*
 * Drives a game's heat, air, sea and life from where they stand to fixed goals, while the sky
 * shows that game. Subject finds the game before the window opens, working on a temporary copy of
 * the save folder so that the player's files are only read. OnStarted hands it to the sky, and
 * each step then sets the values anew from the time passed.
 */
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A world is terraformed within a minute or two: first its air, then its seas, then life. The game is a copy that nobody saves.</summary>
/// <param name="seconds">For all of it.</param>
internal sealed class TimeLapse(PlanetView sky, LMGame game, float seconds) : Component
{
    private const double IdealHeat = 287_000, IdealPressure = 100_000, IdealOxygen = 210_000, LifeOfMiddlePlanet = 900_000;
    private const float Morning = -75, HasteAtNight = 20;

    /// <summary>
    /// Taken once, at construction. Each step blends from these and not from the current values, so
    /// the pace does not depend on the frame rate.
    /// </summary>
    private readonly (double Heat, double Pressure, double Oxygen, double Water, double Life) first =
        (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel, game.Biomass);

    private float passed;

    /// <summary>The game that the player saved last, or a new one.</summary>
    public static LMGame Subject(string folder, string? world)
    {
        var copies = Directory.CreateTempSubdirectory("oravine-timelapse").FullName;
        // Without a save folder the copy stays empty, and Read starts a new game.
        if (Directory.Exists(folder))
            foreach (var file in Directory.GetFiles(folder, "*.dat")) File.Copy(file, Path.Combine(copies, Path.GetFileName(file)));
        var game = Read(copies, world);
        Directory.Delete(copies, recursive: true);
        return game;
    }

    private static LMGame Read(string folder, string? world)
    {
        var clock = new SystemClock();
        using var archive = new LMArchiver(new SaveFolder(folder, clock, new Encryption()), clock, () => "");
        var surroundings = new Surroundings
        {
            Clock = clock, Chance = Chance.Fresh(), Settings = archive, Account = new LMData(), Fleet = new FleetDataSaveLoad(),
        };
        // A named world skips the saves altogether and starts afresh, even if one exists for it.
        var last = world is null ? new SavedGameStatsController(archive).SavedGamesList().FirstOrDefault() : null;
        if (last is not null && archive.LoadGame(last.GameID)?.Game is { } saved)
        {
            saved.Attach(surroundings);
            return saved;
        }

        var game = new LMGame(surroundings, world ?? "Mars");
        game.SetupPlanetSpecifics();
        return game;
    }

    protected override void OnStarted()
    {
        sky.Game = game;
        sky.MoveTo(new GlobePlace(default, 1.3f, 8, SunHeight: 28), 0);
        sky.Spin(4);
        sky.SunAngle = Morning;
    }

    protected override void OnStep()
    {
        passed += Stage.Time.Delta;
        // With 90 seconds, air takes 0 to 45, water 45 to 67.5 and life 67.5 to 90.
        var (air, water, life) = (Part(0, 0.5f), Part(0.5f, 0.25f), Part(0.75f, 0.25f));
        game.BaseHeat = double.Lerp(first.Heat, IdealHeat, air);
        game.AirPressure = double.Lerp(first.Pressure, IdealPressure, air);
        game.OxygenContent = double.Lerp(first.Oxygen, IdealOxygen, air);
        game.BaseSeaLevel = double.Lerp(first.Water, game.IdealSeaLevel, water);
        // The goal grows with the planet's size: a size value of 3 gives 900,000, and 1 gives a
        // third of that.
        game.Biomass = double.Lerp(first.Life, (int)game.PlanetSize / 3.0 * LifeOfMiddlePlanet, life);

        // While the side that is seen lies in the dark.
        if (passed < seconds && MathF.Abs(sky.SunAngle) > 90) sky.SunAngle += HasteAtNight * Stage.Time.Delta;
    }

    /// <summary>
    /// Stays 0 before its stretch begins and 1 after it ends, so finished values hold.
    /// </summary>
    private double Part(float begin, float length) => Math.Clamp((passed / seconds - begin) / length, 0, 1);
}
