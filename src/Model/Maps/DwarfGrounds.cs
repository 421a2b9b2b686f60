/*
 * Holds the rules from which Ground.Shape makes the dwarf worlds. Each gives a name, a seed, a
 * surface and a terrain, and then the features laid on that terrain. The order in which features
 * are written within a rule has no effect, since Ground.Shape applies them in an order of its own.
 * Places are longitude and latitude in degrees.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

internal static class DwarfGrounds
{
    /// <summary>
    /// The seed decides where chance puts craters and cracks, so a new one moves them all, while
    /// features with a place of their own stay. What belongs together is tied only by equal
    /// numbers: Pluto's basin, young ground and first bright patch all lie at -3, 24, and must be
    /// moved together.
    /// </summary>
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Ceres", 51, Surface.Soot, new Plains(1.4f, 0.85f))
        {
            // A CraterShare of 2.4 makes CraterField try 40800 times instead of 17000. The craters
            // at -30, 20 and 40, -20 have bright patches at the same places, the first has rays
            // too, and the volcano at 8, -10.5 has a patch of its own. Move one and the others
            // must follow.
            Version = 2,
            CraterShare = 2.4f,
            Brightness = 0.5f,
            FreshTone = 0.08f,
            Basins = [new(124, -11, 17, -1.8f, 0.6f), new(-140, 25, 16, -1.4f, 0.3f)],
            Craters = [new(-30, 20, 800, 0.9f), new(-80, -35, 900, 0.7f), new(40, -20, 700, 0.8f)],
            Volcanoes = [new(8, -10.5f, 1.6f, 4, 0.3f, 0.1f, 0.3f)],
            Bright =
            [
                new(-30, 20, 2.2f, 1.8f, 1.6f), new(-24.5f, 21, 1.3f, 1.1f, 1.4f), new(8, -10.5f, 1.4f, 1.4f, 0.4f),
                new(40, -20, 1.2f, 1, 1), new(165, -18, 1.8f, 1.5f, 1.5f), .. Patch.Scattered(51, 40, 0.5f, 1.4f, 1),
            ],
            Rays = [new(-30, 20, 30, 0.2f), new(150, 10, 30, 0.3f)],
        },
        new("Pluto", 52, Surface.TannedIce, new Plains(0.9f, 0.7f))
        {
            Version = 2,
            Flooded = 0.45f,
            CraterShare = 0.3f,
            Brightness = 0.66f,
            Basins = [new(-3, 24, 16, -2.6f, 0.6f)],
            Young = [new(-3, 24, 17, 0)],
            Dark =
            [
                new(-68, -7, 40, 11), new(55, -8, 22, 9, 0.9f), new(100, -10, 18, 9, 0.9f), new(140, -6, 22, 9, 0.9f),
                new(-160, -8, 26, 9, 0.8f),
            ],
            Bright = [new(-3, 24, 16, 17, 0.5f), new(22, 2, 14, 16, 0.4f), new(0, 90, 40, 40, 0.12f)],
        },
        new("Charon", 53, Surface.CappedIce, new Plains(0.7f, 0.75f))
        {
            Version = 2,
            Flooded = 0.4f,
            Swells = [new(0, 90, 70, 2)],
            CraterShare = 0.6f,
            Brightness = 0.78f,
            Channels =
            [
                new(2, -2.8f, -2.6f, 0.35f, (-50, 22), (-22, 18), (4, 8), (30, 12), (52, 24)),
                new(1.2f, -2.4f, -2.4f, 0.4f, (60, 30), (84, 34), (104, 28)),
            ],
            Dark = [new(0, 90, 36, 36)],
            Young = [new(10, -20, 44, 0.25f, 60)],
            Rays = [new(40, -10, 16, 0.2f)],
        },
        new("Makemake", 54, Surface.RedIce, new Plains(1.3f, 0.6f))
        {
            Version = 2,
            Flooded = 0.36f,
            CraterShare = 0.45f,
            Brightness = 0.78f,
            Dark = [new(-40, 10, 26, 12, 0.5f), new(120, -20, 30, 12, 0.5f)],
            Bright = [new(40, 30, 40, 16, 0.15f)],
        },
        new("Eris", 55, Surface.CleanIce, new Plains(1.3f, 0.6f))
        {
            Version = 2,
            Flooded = 0.62f,
            CraterShare = 0.3f,
            Brightness = 0.86f,
            Cracks = new(34, -0.3f, 1.3f),
        },
        new("Sedna", 56, Surface.RedIce, new Plains(1.5f, 0.75f))
        {
            Version = 2,
            Flooded = 0.72f,
            CraterShare = 0.7f,
            Brightness = 0.36f,
            Bright = [new(-60, 40, 20, 8, 0.2f), new(90, -30, 26, 8, 0.16f)],
        },
    ];
}
