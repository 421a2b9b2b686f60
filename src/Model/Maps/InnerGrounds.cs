/*
 * Holds the numbers from which the grounds of Mercury, Venus, Earth and the Moon are made, and
 * runs no logic of its own. GroundRules.All spreads these rows into its list, and GroundRules.Of
 * finds one by its exact World text, so a renamed row is no longer found under its old name. Each
 * row pairs a Terrain, which lays the broad shape, with lists of features at fixed places. A
 * property that a row leaves out takes its default from GroundRule, so a new default there reaches
 * these rows too.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>The worlds near the sun, without Mars.</summary>
internal static class InnerGrounds
{
    /// <summary>
    /// Seeds must stay distinct, or two worlds share their noise: GroundRow.Start takes six seeds
    /// from each, so 11 gives 66 to 71 and 12 gives 72 to 77, with no overlap. One landmark may
    /// stand in several lists. The Moon's basin at (-16, 33) is also in Young and Dark, and nothing
    /// links the entries, so they have to be moved together. Earth sets both ShoreShare and
    /// Flooded: the height below which 0.7 of the globe lies gets the share 0.6.
    /// </summary>
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Mercury", 11, Surface.Scorched, new Plains(0.7f, 0.8f))
        {
            // A change to this row's ground needs a higher GroundRules.Version, repeated here, so
            // that games already begun keep their maps. KmPerDegree sets how wide the named
            // craters come out: 294 km is about 6.9 degrees at 42.6, but would be 5 at the default
            // 59.2. At (161.5, 31) the Dark patch has half sizes of 26 and 24 degrees and the
            // Bright one 17 and 16, so the bright ground lies within the dark.
            Version = 2,
            Flooded = 0.4f,
            CraterShare = 2.4f,
            KmPerDegree = 42.6f,
            Brightness = 0.56f,
            Basins =
            [
                new(161.5f, 31, 18, -2, 1), new(88, -33, 8.4f, -2.2f, 0.8f), new(-124, -21, 7.5f, -1.4f, 0.6f),
                new(-31, 58, 7, -1.2f, 0.3f),
            ],
            Young = [new(161.5f, 31, 17, 0.15f, 60), new(-60, 65, 40, 0.35f, 90)],
            Craters = [new(-165, -3, 294), new(-55, 43, 240), new(-87, -63, 230), new(-90, 46, 260), new(-37, -51, 320)],
            Dark = [new(161.5f, 31, 26, 24, 0.35f), new(-20, 20, 22, 14, 0.4f), new(60, 10, 26, 12, 0.3f)],
            Bright = [new(161.5f, 31, 17, 16, 0.2f), new(-60, 62, 50, 18, 0.1f)],
            Rays =
            [
                new(12.5f, -34, 56, 0.45f), new(17, 58, 80, 0.45f), new(-31, -11, 34, 0.45f), new(-170, -32, 30, 0.4f),
                new(120, -5, 44, 0.4f), new(-98, 24, 40, 0.4f),
            ],
        },
        new("Venus", 12, Surface.Ochre, new PlacedContinents(
            new(25, 68, 22, 8), new(80, -4, 18, 10), new(118, -8, 24, 8), new(150, -10, 16, 5), new(20, -62, 26, 9),
            new(-77, 27, 9, 12), new(-160, 5, 13, 9), new(2, -26, 8, 6), new(-75, -37, 11, 6), new(-78, -8, 8, 9),
            new(82, 40, 8, 6), new(-10, 12, 16, 4), new(-175, 48, 16, 5)))
        {
            // With no Version given, this row counts as 1. Flooded decides where the shore lies:
            // HeightScale.Fit adds up areas from the lowest ground until it reaches that part,
            // here 0.66, so a larger value raises the shore, while Fit itself only reads the
            // heights.
            CraterShare = 0.04f,
            Flooded = 0.66f,
            Swells = [new(3, 65, 5, 3.5f), new(92, -6, 9, 1.5f)],
            Volcanoes =
            [
                new(-165.4f, 0.5f, 3.4f, 6, 0.3f, 0.6f, 0), new(-77, 25, 3, 4.5f, 0.4f, 0.7f, 0),
                new(-79, 32, 2.6f, 4, 0.3f, 0.5f, 0),
                new(-162, 9, 2.8f, 4.6f, 0.4f, 0.5f, 0), new(5, 9, 3, 3, 0.4f, 0.5f, 0), new(-6, 14, 2.6f, 2.6f, 0.3f, 0.4f, 0),
            ],
            Bright = [new(3, 66, 8, 4, 0.25f), new(100, -6, 34, 9, 0.14f), new(-77, 28, 9, 10, 0.15f)],
            Dark = [new(-30, -12, 30, 14, 0.3f), new(-120, 40, 30, 14, 0.35f), new(60, 25, 26, 9, 0.3f)],
        },
        new("Earth", 13, Surface.Soil, new DrawnContinents(EarthCoasts.Today))
        {
            CraterShare = 0,
            ShoreShare = 0.6f,
            Flooded = 0.7f,
            Swells =
            [
                new(88, 33, 9, 3.4f), new(70, 38, 5, 2), new(-70, -16, 6, 2.6f), new(-70, -30, 4, 2.4f), new(-77, -4, 4, 1.8f),
                new(-73, 5, 4, 1.2f), new(-72, -44, 4, 1), new(-109, 40, 9, 1.7f), new(-118, 52, 6, 1.4f), new(-102, 22, 5, 1.4f),
                new(-42, 73, 9, 1.8f), new(60, -82, 18, 2), new(39, 9, 6, 1.7f), new(30, -3, 6, 1), new(55, 33, 7, 1.1f),
                new(27, -27, 6, 1), new(98, 50, 9, 1.2f), new(9, 46, 3, 1.2f), new(140, -5, 4, 1.6f), new(10, 62, 4, 0.8f),
            ],
            Bright =
            [
                new(10, 23, 30, 8, 0.3f), new(50, 24, 14, 8, 0.28f), new(132, -25, 15, 7, 0.1f), new(85, 40, 14, 5, 0.22f),
                new(17, -24, 6, 7, 0.15f),
            ],
            Dark =
            [
                new(-62, -5, 14, 12, 0.5f), new(22, 0, 12, 8, 0.5f), new(112, 0, 18, 8, 0.4f), new(-95, 55, 28, 8, 0.3f),
                new(80, 60, 45, 7, 0.3f),
            ],
        },
        new("Moon", 14, Surface.Regolith, new Plains(0.6f, 0.75f))
        {
            Version = 2,
            Flooded = 0.42f,
            CraterShare = 2.4f,
            KmPerDegree = 30.3f,
            Brightness = 0.7f,
            Swells = [new(-155, 10, 45, 2.6f)],
            Basins =
            [
                new(-169, -53, 36, -3.6f, 0.4f), new(-16, 33, 17, -2.6f, 1), new(17.5f, 28, 10.5f, -2.8f, 0.6f),
                new(31, 8.5f, 12, -2.2f, 0.2f),
                new(59, 17, 7, -3, 0.9f), new(51, -5, 11, -2.2f, 0.3f), new(34.5f, -15, 5.5f, -2.4f, 0.7f),
                new(-17, -20, 10, -2, 0.2f),
                new(-39, -24, 6.5f, -2.3f, 0.6f), new(-55, 18, 24, -1.9f, 0), new(-93, -19, 8, -2.6f, 1.2f),
            ],
            Young =
            [
                new(-16, 33, 18, 0.12f, 40), new(17.5f, 28, 11, 0.12f, 40), new(31, 8.5f, 13, 0.14f, 40), new(59, 17, 7, 0.1f, 40),
                new(51, -5, 11, 0.2f, 40), new(-17, -20, 11, 0.25f, 60), new(-55, 18, 25, 0.12f, 40),
            ],
            Craters =
            [
                new(-14.4f, -58.4f, 225), new(-4, -14, 130), new(26, -11, 110), new(-9.3f, 51.6f, 101, 0.8f),
                new(-20, 10, 93, 1), new(-11, -43, 85, 1), new(61, -9, 132, 0.9f),
            ],
            Rings = [new(-93, -19, 17, 3)],
            Dark =
            [
                new(-16, 33, 17, 14), new(17.5f, 28, 11, 9), new(30, 9, 15, 10), new(59, 17, 8, 6), new(51, -6, 9, 13),
                new(34.5f, -15, 6, 5),
                new(-17, -20, 13, 9, 0.9f), new(-39, -24, 7, 7), new(-57, 12, 16, 30), new(-32, -4, 16, 10, 0.85f),
                new(0, 56, 40, 4, 0.8f),
                new(-170, -48, 26, 18, 0.3f), new(148, 27, 5, 5, 0.9f),
            ],
            Rays =
            [
                new(-11, -43, 75, 0.42f), new(-20, 10, 26, 0.35f), new(-38, 8, 18, 0.35f), new(-47, 24, 14, 0.35f),
                new(-160, 5, 36, 0.35f), new(100, 36, 44, 0.4f),
            ],
        },
    ];
}
