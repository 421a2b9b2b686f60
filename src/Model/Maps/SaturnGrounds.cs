/*
 * Holds the ground rules of five moons as plain data, built once when the class is first used.
 * Each rule joins a name, a number and a Surface with a Terrain for the first lie of the land, and
 * its initializer adds single features and overall shares. Four moons start from Plains, whose two
 * numbers scale the heights in km and set the ruggedness; Titan starts from PlacedContinents.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

internal static class SaturnGrounds
{
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Tethys", 31, Surface.CleanIce, new Plains(0.9f, 0.7f))
        {
            // One place, (-36, 22), recurs in Basins, Craters, Young and Dark, so whoever moves
            // this basin must move all four. The Young entry leaves Smoothed at 0, so its Shape
            // returns at once and the ruggedness stays; only its cover of 21 degrees, its share of
            // 0.5 and its limit of 110 km remain to have an effect.
            Version = 2,
            CraterShare = 2.4f,
            Brightness = 0.6f,
            FreshTone = 0.05f,
            Basins = [new(-36, 22, 21.6f, -4, 2.4f, Wall: 0.14f), new(162, -20, 13, -2.6f, 1.6f, Wall: 0.2f)],
            Craters = [new(-36, 22, 500, 0.6f)],
            Young = [new(-36, 22, 21, 0.5f, 110)],
            Channels = [new(1.7f, -2.4f, -2.4f, 0.5f, (118, 66), (100, 42), (88, 15), (84, -12), (76, -38), (56, -64))],
            Dark = [new(-36, 22, 15, 15, 0.7f), new(162, -20, 9, 9, 0.7f), new(30, -6, 46, 7, 0.35f)],
        },
        new("Dione", 32, Surface.CleanIce, new Plains(1.2f, 0.65f))
        {
            Version = 2,
            Brightness = 0.62f,
            CraterShare = 0.8f,
            FreshTone = 0.05f,
            Basins = [new(-23, -33, 15, -1.8f, 0.8f)],
            Cracks = new(22, 0.42f, 1.1f),
            Dark = [new(0, 0, 66, 60)],
        },
        new("Rhea", 33, Surface.CleanIce, new Plains(1.4f, 0.8f))
        {
            Version = 2,
            CraterShare = 2.4f,
            Brightness = 0.6f,
            FreshTone = 0.06f,
            Basins = [new(-52, 34, 16, -2, 0.9f), new(-78, 12, 13, -1.4f, 0.5f)],
            Cracks = new(18, 0.4f, 1.1f, Round: (66, 6)),
            Dark = [new(-20, 0, 60, 44, 0.5f)],
            Rays = [new(-152, -14, 30, 0.4f)],
        },
        new("Titan", 34, Surface.Tar, new PlacedContinents(
            new(-100, -12, 26, 14), new(-20, -12, 22, 10), new(-165, 25, 30, 12), new(20, 25, 34, 12), new(120, 25, 26, 11),
            new(60, -42, 44, 12), new(-150, -45, 40, 12), new(150, -30, 22, 10), new(-70, 38, 26, 8), new(0, -85, 18, 18)))
        {
            // The first Bright patch has the same middle as the first continent above, (-100,
            // -12), and nearly its extent, 24 by 13 against 26 by 14. They have to be moved
            // together.
            CraterShare = 0.02f,
            Flooded = 0.56f,
            MountainFoot = 0.84f,
            Brightness = 0.62f,
            Channels =
            [
                new(0.5f, -2.4f, -3.6f, 1, (-96, -8), (-104, -16), (-112, -20)),
                new(0.5f, -2.2f, -3.6f, 1, (-80, -14), (-88, -22), (-90, -30)),
            ],
            Dark =
            [
                new(-165, -10, 24, 11), new(105, -7, 26, 11), new(35, -5, 20, 9), new(-40, 8, 18, 7, 0.9f),
                new(60, 70, 30, 7, 0.8f), new(-60, 76, 20, 6, 0.8f),
            ],
            Bright = [new(-100, -12, 24, 13, 0.24f), new(15, 18, 26, 8, 0.1f)],
        },
        new("Iapetus", 35, Surface.TwoFaced, new Plains(1.1f, 0.85f))
        {
            Version = 2,
            Flooded = 0.66f,
            CraterShare = 2.4f,
            Brightness = 0.84f,
            EquatorRidgeKm = 4.5f,
            Basins =
            [
                new(-28, 17, 22, -2.2f, 1.2f), new(95, -35, 19, -2, 1), new(-93, 8, 12, -1.6f, 0.8f),
                new(-175, 42, 11, -1.6f, 0.8f),
            ],
            Dark = [new(-90, 0, 80, 44), new(-90, 0, 62, 34)],
        },
    ];
}
