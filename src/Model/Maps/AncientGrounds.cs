using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>Earth in other ages.</summary>
internal static class AncientGrounds
{
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Vaalbara", 81, Surface.Basalt, new PlacedContinents(
            new(-60, -12, 24, 18), new(-84, -26, 12, 10), new(60, 30, 6, 5), new(130, -20, 7, 6), new(-10, 40, 6, 4)) { PlateauKm = 4 })
        {
            Version = 2,
            CraterShare = 0.12f,
            Flooded = 0.77f,
            MountainFoot = 0.85f,
            Reach = 0.5f,
            Brightness = 0.7f,
            Volcanoes =
            [
                new(20, -12, 2.2f, 3, 0.3f, 0.6f, 0), new(150, 30, 2.4f, 3.4f, 0.3f, 0.6f, 0),
                new(-140, 10, 2.2f, 3, 0.3f, 0.6f, 0),
            ],
        },
        new("Rodinia", 82, Surface.Clay, new PlacedContinents(
            new(-70, -5, 30, 24), new(-40, 22, 22, 14), new(-100, 18, 18, 16), new(-60, -36, 26, 14), new(-25, -12, 18, 14),
            new(-110, -22, 14, 12)))
        {
            CraterShare = 0.01f,
            Flooded = 0.68f,
            Swells = [new(-62, 6, 12, 1.6f), new(-84, -14, 10, 1.4f)],
        },
        new("Cambria", 83, Surface.Clay, new PlacedContinents(
            new(80, -38, 50, 22), new(120, -12, 24, 16), new(30, -58, 44, 16), new(60, -12, 16, 14), new(-80, -8, 22, 13),
            new(-30, -42, 12, 9), new(-10, 8, 14, 9)))
        {
            CraterShare = 0,
            Flooded = 0.68f,
        },
        new("Cretacea", 84, Surface.Soil, new PlacedContinents(
            new(-100, 46, 10, 20), new(-72, 48, 13, 16), new(-48, 70, 14, 9), new(-42, -12, 15, 21), new(-55, -38, 8, 14),
            new(8, 12, 19, 15), new(20, -14, 13, 20), new(62, -22, 8, 11), new(95, 52, 38, 18), new(108, 28, 14, 14),
            new(18, 46, 10, 5), new(60, -72, 40, 14), new(122, -48, 18, 12)))
        {
            CraterShare = 0,
            Flooded = 0.72f,
        },
        new("Dania", 85, Surface.Soil, new PlacedContinents(
            new(-98, 46, 17, 18), new(-74, 52, 13, 14), new(-46, 70, 14, 9), new(-48, -12, 15, 21), new(-60, -38, 8, 14),
            new(6, 14, 20, 15), new(20, -14, 13, 20), new(66, -6, 8, 11), new(92, 52, 40, 18), new(108, 28, 14, 14),
            new(16, 46, 10, 5), new(60, -76, 40, 13), new(126, -44, 18, 12)))
        {
            CraterShare = 0,
            Flooded = 0.7f,
            Brightness = 0.5f,
            Basins = [new(-89, 21, 4.5f, -3.6f, 1.2f)],
        },
        new("Chibania", 13, Surface.Soil, new DrawnContinents(EarthCoasts.IceAge))
        {
            Version = 2,
            CraterShare = 0,
            ShoreShare = 0.565f,
            Flooded = 0.64f,
            Swells =
            [
                new(88, 33, 9, 3.4f), new(-70, -16, 6, 2.6f), new(-70, -30, 4, 2.4f), new(-109, 40, 9, 1.7f),
                new(-42, 73, 9, 1.8f), new(60, -82, 18, 2), new(39, 9, 6, 1.7f),
                // The ice stands high on both sides of the ocean.
                new(-88, 55, 14, 4.4f), new(-108, 60, 10, 3.4f), new(24, 64, 8, 3.4f), new(62, 70, 9, 2.6f),
            ],
            // No Sahara: it was green at that time, now and then.
            Bright = [new(50, 24, 14, 8, 0.2f), new(132, -25, 15, 7, 0.1f)],
        },
        new("Ultima", 87, Surface.Rust, new PlacedContinents(
            new(-50, 30, 26, 15), new(-72, 4, 13, 20), new(-56, -26, 24, 11), new(-22, -20, 14, 12), new(-14, 10, 12, 20),
            new(-20, 40, 26, 14), new(110, -60, 16, 9)))
        {
            CraterShare = 0.01f,
            Flooded = 0.7f,
        },
    ];
}
