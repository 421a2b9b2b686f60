using System.Collections.Immutable;

namespace Oravine.Model;

internal static class SaturnGrounds
{
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Tethys", 31, Surface.CleanIce, new Plains(1.4f, 0.7f))
        {
            CraterShare = 2.4f,
            Brightness = 0.72f,
            FreshTone = 0.05f,
            Basins = [new(-129, 33, 24, -2.6f, 1.4f), new(69, -33, 12, -1.8f, 0.7f)],
            Swells = [new(-129, 33, 4, 2.2f)],
            Young = [new(-129, 33, 24, 0.4f, 90)],
            Channels = [new(1.7f, -2.4f, -2.4f, 0.5f, (28, 66), (10, 42), (-2, 15), (-6, -12), (-14, -38), (-34, -64))],
            Dark = [new(-90, 0, 46, 9, 0.35f)],
        },
        new("Dione", 32, Surface.CleanIce, new Plains(1.2f, 0.65f))
        {
            Brightness = 0.6f,
            CraterShare = 0.8f,
            FreshTone = 0.05f,
            Basins = [new(-23, -33, 15, -1.8f, 0.8f)],
            Cracks = new(20, 0.34f, 1.8f),
            Dark = [new(90, 0, 66, 48, 0.6f)],
        },
        new("Rhea", 33, Surface.CleanIce, new Plains(1.4f, 0.8f))
        {
            CraterShare = 2.4f,
            Brightness = 0.66f,
            FreshTone = 0.06f,
            Basins = [new(-151, 34, 16, -2, 0.9f), new(-178, 14, 13, -1.4f, 0.5f)],
            Cracks = new(6, 0.25f, 1.6f),
            Dark = [new(90, 0, 50, 36, 0.4f)],
            Rays = [new(-112, -14, 26, 0.3f)],
        },
        new("Titan", 34, Surface.Tar, new PlacedContinents(
            new(-100, -12, 26, 14), new(-20, -12, 22, 10), new(-165, 25, 30, 12), new(20, 25, 34, 12), new(120, 25, 26, 11),
            new(60, -42, 44, 12), new(-150, -45, 40, 12), new(150, -30, 22, 10), new(-70, 38, 26, 8), new(0, -85, 18, 18)))
        {
            CraterShare = 0.02f,
            Flooded = 0.56f,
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
        new("Iapetus", 35, Surface.TwoFaced, new Plains(1.4f, 0.85f))
        {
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
