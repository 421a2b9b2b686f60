/*
 * Holds the ground rules of six moons, numbered 41 to 46, as data without logic of its own. Each
 * starts from Plains, and its initializer lays named features over that: channels, basins, swells,
 * patches and rays, placed by longitude and latitude in degrees. Features that belong together are
 * tied only by equal coordinates written out in several lists, so a change in one list has to be
 * repeated in the others.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>The moons of Uranus and the greatest of Neptune's.</summary>
internal static class UranusGrounds
{
    /// <summary>
    /// Shared points to keep equal: Ariel's third channel starts at (-18, 22) on the first and ends
    /// at (-24, -22) on the second, and Titania's second one leaves the first at (-22, -20).
    /// Oberon's four craters recur in Dark and Rays. A Swell reaches 2.6 radii and 8 degrees more:
    /// Oberon's, of radius 3, ends at 15.8 degrees, while Triton's, of radius 70, reaches 190 and
    /// so takes in the whole globe.
    /// </summary>
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Miranda", 41, Surface.DirtyIce, new Plains(0.7f, 0.9f))
        {
            // Channel points run on past 180 degrees instead of changing sign, here and for Ariel.
            // From 162 to 190 is a step of 28, but with 190 written as -170 the two numbers would
            // lie 332 apart.
            Version = 2,
            Flooded = 0.38f,
            CraterShare = 0.9f,
            Brightness = 0.66f,
            Coronae = [new(-64, -4, 27, 4, 20, 0.5f), new(14, -30, 22, 4, 55, 0.55f), new(4, 42, 21, 5, 10, 0.45f)],
            Channels =
            [
                new(2.2f, -3.6f, -3.2f, 0.3f, (96, -18), (112, -12), (138, -20)) { RimTone = 0.5f },
                new(1.6f, -3, -2.6f, 0.35f, (146, 10), (162, 30), (190, 36)) { RimTone = 0.5f },
            ],
        },
        new("Ariel", 42, Surface.CleanIce, new Plains(0.5f, 0.6f))
        {
            Version = 2,
            Flooded = 0.36f,
            CraterShare = 0.4f,
            Brightness = 0.42f,
            FreshTone = 0.1f,
            Channels =
            [
                new(2.4f, -2.4f, -2.6f, 0.4f, (-64, 52), (-44, 34), (-18, 22), (10, 16), (40, -6)) { RimTone = 0.5f },
                new(2, -2.2f, -2.4f, 0.4f, (-78, -16), (-50, -12), (-24, -22), (4, -40), (24, -60)) { RimTone = 0.5f },
                new(1.8f, -2.3f, -2.3f, 0.4f, (-18, 22), (-22, 0), (-24, -22)) { RimTone = 0.5f },
                new(1.8f, -2.4f, -2.2f, 0.4f, (90, 30), (112, 12), (124, -14), (150, -30)) { RimTone = 0.5f },
                new(1.5f, -2.4f, -2, 0.4f, (-160, -44), (-130, -40), (-100, -48)) { RimTone = 0.5f },
                new(1.3f, -2.2f, -2.2f, 0.4f, (150, 44), (178, 30), (200, 26), (230, 10)) { RimTone = 0.5f },
            ],
        },
        new("Umbriel", 43, Surface.Soot, new Plains(0.8f, 0.85f))
        {
            Version = 2,
            Flooded = 0.48f,
            CraterShare = 2.4f,
            Brightness = 0.5f,
            FreshTone = 0.06f,
            Basins = [new(54, -10, 11, -1.8f, 0.7f), new(-110, 20, 13, -1.8f, 0.7f)],
            Bright = [new(-6, 38, 7, 7, 0.8f), new(168, -16, 5, 5, 0.5f)],
            Dark = [new(-6, 38, 4, 4)],
        },
        new("Titania", 44, Surface.DirtyIce, new Plains(0.7f, 0.7f))
        {
            Version = 2,
            Flooded = 0.34f,
            CraterShare = 1.2f,
            Brightness = 0.5f,
            FreshTone = 0.1f,
            Basins = [new(-76, 20, 12, -1.8f, 0.9f)],
            Channels =
            [
                new(3, -3, -3, 0.35f, (-30, -72), (-34, -46), (-22, -20), (-2, 6), (6, 34), (-6, 66)) { RimTone = 0.45f },
                new(1.4f, -2.4f, -2.4f, 0.4f, (-22, -20), (6, -32), (34, -34)) { RimTone = 0.4f },
                new(1.8f, -2.4f, -2.2f, 0.4f, (110, 46), (134, 20), (150, -14), (160, -44)) { RimTone = 0.4f },
            ],
        },
        new("Oberon", 45, Surface.RedDust, new Plains(1.5f, 0.85f))
        {
            Version = 2,
            CraterShare = 2.4f,
            Brightness = 0.46f,
            Flooded = 0.45f,
            FreshTone = 0.1f,
            Craters = [new(-34, -14, 1100, 0.8f), new(14, 24, 800, 0.8f), new(-62, 36, 700, 0.8f), new(160, 16, 1000, 0.8f)],
            Swells = [new(36, -34, 3, 6)],
            Dark = [new(-34, -14, 6.5f, 6.5f), new(14, 24, 5, 5), new(-62, 36, 4, 4), new(160, 16, 6, 6)],
            Rays = [new(-34, -14, 44, 0.5f), new(14, 24, 32, 0.45f), new(-62, 36, 26, 0.45f), new(160, 16, 44, 0.5f)],
        },
        new("Triton", 46, Surface.RosyIce, new Plains(0.6f, 0.7f))
        {
            Version = 2,
            Swells = [new(0, -90, 70, 2.4f)],
            CraterShare = 0.03f,
            Brightness = 0.68f,
            Cracks = new(9, -0.1f, 1.6f),
            Dark = [new(0, 90, 88, 88), .. Patch.Scattered(46, 34, 1, 3, 0.5f, south: -75, north: -20)],
            Bright = [new(0, -90, 90, 90, 0.2f)],
        },
    ];
}
