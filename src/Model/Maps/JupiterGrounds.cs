/*
 * Gives the ground rules of Io, Europa, Ganymede and Callisto, which GroundRules.All takes into
 * its list for lookup by name. All four start from Plains with different arguments and get their
 * character from the features laid on top, such as volcanoes and spots, cracks, patches or rings.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

internal static class JupiterGrounds
{
    /// <summary>
    /// Ganymede's six Swells and six Dark patches share their centres, so moving a dark region
    /// means changing both lists; Callisto's Rings and Bright pair up likewise. FreshTone is
    /// positive for these two, which makes the floors of young craters brighter than the ground,
    /// where the default -0.07 makes them darker.
    /// </summary>
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Io", 21, Surface.Sulphur, new Plains(1, 0.3f))
        {
            // Dark and Bright scatter with different seeds, 21 and 22, because a spot's centre
            // depends on seed and index: with one seed, the 26 bright spots would lie on the first
            // 26 dark ones. Sizes follow the square of a draw, so small spots prevail: 0.5 gives 1
            // + 2.6 * 0.25 = 1.65 degrees.
            CraterShare = 0,
            Brightness = 0.72f,
            Volcanoes =
            [
                new(51, 13, 3, 2.2f, 2.2f, 1.6f, 0), new(105, -19, 2.4f, 2, 0.8f, 1, 0), new(-153, -3, 2.4f, 2, 1.2f, 1.2f, 0),
                new(-65, 27, 2, 2, 0.9f, 1.1f, 0), new(-33, -12, 2.2f, 2.4f, 0.8f, 1, 0), new(-100, -40, 2.4f, 3, 0.6f, 1, 0),
                new(10, 35, 2, 2, 1.2f, 1.3f, 0), new(150, 40, 2.2f, 2.4f, 1, 1, 0), new(20, -42, 2, 4, 0.4f, 0.4f, 0.4f),
                new(-120, 12, 1.8f, 4.5f, 0.3f, 0.3f, 0.4f),
            ],
            Dark =
            [
                new(0, 90, 42, 34, 0.4f), new(0, -90, 40, 34, 0.45f), new(51, 13, 5, 4), new(105, -19, 4, 4),
                new(105, -19, 16, 14, 0.45f),
                .. Patch.Scattered(21, 110, 1, 3.6f, 1),
            ],
            Bright = [new(-30, 0, 40, 16, 0.12f), new(150, 5, 40, 14, 0.12f), .. Patch.Scattered(22, 26, 4, 12, 0.2f)],
        },
        new("Europa", 22, Surface.StainedIce, new Plains(0.3f))
        {
            Version = 2,
            Flooded = 0.36f,
            CraterShare = 0.03f,
            Brightness = 0.8f,
            Cracks = new(26),
            Dark = [new(-90, 5, 34, 12, 0.4f), new(60, -10, 40, 14, 0.45f), new(150, 20, 30, 10, 0.35f)],
        },
        new("Ganymede", 23, Surface.DirtyIce, new Plains(0.6f, 0.5f))
        {
            Version = 2,
            Swells =
            [
                new(-137, 36, 22, -1.6f), new(161, -15, 20, -1.6f), new(35, 30, 16, -1.6f), new(-5, -15, 16, -1.6f), new(-30, 20, 10, -1.4f),
                new(100, 15, 13, -1.6f),
            ],
            CraterShare = 0.45f,
            FreshTone = 0.16f,
            Brightness = 0.7f,
            Cracks = new(30, 0.12f, 2.4f),
            Dark =
            [
                new(-137, 36, 30, 24), new(161, -15, 26, 20, 0.9f), new(35, 30, 22, 16, 0.9f), new(-5, -15, 20, 18, 0.85f),
                new(-30, 20, 14, 10, 0.7f), new(100, 15, 18, 12, 0.8f),
            ],
            Bright = [new(0, 90, 38, 38, 0.14f), new(0, -90, 38, 38, 0.14f)],
            Rays = [new(-166, -38, 30, 0.34f), new(-90, 40, 14, 0.3f), new(60, -30, 16, 0.3f)],
        },
        new("Callisto", 24, Surface.DarkDust, new Plains(0.4f, 0.85f))
        {
            Version = 2,
            Flooded = 0.45f,
            CraterShare = 2.4f,
            FreshTone = 0.2f,
            Brightness = 0.5f,
            Rings = [new(-56, 15, 38, 10, 1), new(-142, 32, 17, 6)],
            Bright = [new(-56, 15, 9, 8, 0.32f), new(-142, 32, 5, 5, 0.3f)],
            Rays = [new(75, 6, 14, 0.36f), new(-10, -40, 16, 0.36f), new(-100, 58, 18, 0.36f), new(170, -20, 12, 0.34f)],
        },
    ];
}
