/*
 * Lists the globes that the sheet tool paints: a title, a world to take the maps from, and the
 * look to draw it in. Seen turns levels and a viewing direction into a look with a shared sun, and
 * single cells then replace the sun or the clouds by a with-expression. Program hands All or
 * Worlds to Sheet, and Close straight to Studio. Static fields start in the order they are
 * written, so Sun, Bare and Paradise have to stand above the tables that read them.
 */
using System.Numerics;
using Oravine.Model;

namespace Oravine.Game;

internal sealed record Cell(string Title, string World, GlobeLook Look);

internal static class Cells
{
    // Right of the viewer and above him: from behind him no mountain would throw a shadow.
    private static readonly Vector3 Sun = GlobeLook.SunFrom(44, 26);

    /// <summary>
    /// IceLevel runs backwards: a higher number means less ice, so 1 is a world without frost and
    /// 0.3 one far more frozen.
    /// </summary>
    private static readonly PlanetLevels Bare = new() { BioSpread = 1, IceLevel = 1 };
    private static readonly PlanetLevels Paradise = new(0.2, 1, 1, 0.87, 0.95, 0.2);

    /// <summary>
    /// Program picks cells by a case-sensitive search in the title, so "Own glow" paints three of
    /// them. Order counts too: the first inhabited cell of a world settles the sea level by which
    /// Studio places its towns.
    /// </summary>
    public static readonly Cell[] All =
    [
        Mars("1  Dead Mars", Bare with { CloudLevel = 0.006 }),
        Mars("2  Warming: first haze, frost at the poles", Bare with { IceLevel = 0.79, CloudLevel = 0.25 }),
        Mars("3  Thicker air, first lichen in the canyon", new(0.06, 0.1, 1, 0.88, 0.8, 0.04)),
        Mars("4  First seas", new(0.145, 0.25, 1, 0.92, 0.68, 0.09)),
        Mars("5  Green spreads from the wet lowlands", new(0.178, 0.74, 1, 0.91, 0.78, 0.15)),
        Mars("6  Paradise", Paradise),
        Mars("Frozen", new(0.17, 0.1, 0.3, 0.22, 0.45, 0.15)),
        Mars("Drowned", new(0.36, 0.8, 1, 0.95, 1.08, 0.2)),
        Mars("Molten", Bare with { BioSpread = 2, CloudLevel = 0.5, LavaLevel = 0.27 }),
        new("Night side", "Mars", Seen(Paradise with { CloudLevel = 0.6 }, -40, 8) with { Sun = GlobeLook.SunFrom(-125, 10) }),
        new("Venus", "Venus", Seen(Bare with { CloudLevel = 2, CloudColorLevel = 1 }, 20, 0)),
        new("Earth", "Earth", Seen(WorldPreset.StartOf("Earth"), 10, 20)),
        new("Europa", "Europa", Seen(Bare, 0, 10)),
        new("Titan", "Titan", Seen(WorldPreset.StartOf("Titan"), 0, 10)),
        new("Own clouds: Aja", "Aja", Seen(WorldPreset.StartOf("Aja"), 0, 10)),
        new("Own clouds: Ostara", "Ostara", Seen(WorldPreset.StartOf("Ostara"), 0, 10)),
        new("Own clouds: Ragnarok", "Ragnarok", Seen(WorldPreset.StartOf("Ragnarok"), 0, 10)),
        new("Own glow: Ragnarok once the smoke has lifted", "Ragnarok", Seen(WorldPreset.StartOf("Ragnarok") with { CloudLevel = 0.5 }, 0, 10)),
        new("Own glow: Vaalbara", "Vaalbara", Seen(WorldPreset.StartOf("Vaalbara") with { CloudLevel = 0.4 }, 0, 10)),
        new("Own glow: Dania", "Dania", Seen(WorldPreset.StartOf("Dania") with { CloudLevel = 0.5 }, -80, 15)),
        new("A generated world", "Nirgal", Seen(Paradise with { WaterLevel = 0.45 }, 40, 10)),
        new("Another, still young", "Sabaku", Seen(Bare with { WaterLevel = 0.3, CloudLevel = 0.4 }, 100, -10)),
    ];

    /// <summary>Every named world from the side on which the player first sees it.</summary>
    public static readonly (string State, Cell[] Cells)[] Worlds =
    [
        ("found", Each(world => world.Start)), ("half-way", Each(world => world.AtPercentOfIdeal(0.5f))), ("paradise", Each(world => world.AtPercentOfIdeal(1))),
    ];

    /// <summary>
    /// Program draws this at 1280 by 720 round x = 1315 with a radius of 675, so the centre lies
    /// beyond the right edge and only the left part of the globe shows, from x = 640 on.
    /// </summary>
    public static readonly Cell Close = new("Close", "Mars",
        Seen(new(0.168, 0.62, 1, 0.9, 0.64, 0.14), -18, 7) with { Sun = GlobeLook.SunFrom(-74, 34), CloudDrift = 0.27f });

    /// <summary>
    /// The drift comes from the world's name at second 0, in place of the 0.1 that Seen sets.
    /// </summary>
    private static Cell[] Each(Func<WorldPreset, PlanetLevels> levelsOf) =>
    [
        .. WorldPreset.All.Select(world => new Cell(world.World, world.World,
            Seen(levelsOf(world), WorldSphere.FirstLongitude, 8) with { CloudDrift = GlobeLook.DriftOver(world.World, seconds: 0, isRetrograde: false) })),
    ];

    private static Cell Mars(string title, PlanetLevels levels) => new(title, "Mars", Seen(levels, -80, 8));

    private static GlobeLook Seen(PlanetLevels levels, float longitude, float latitude) =>
        new(levels) { Turn = GlobeLook.Facing(longitude, latitude), Sun = Sun, CloudDrift = 0.1f };
}
