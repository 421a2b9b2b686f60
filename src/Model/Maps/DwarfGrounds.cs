using System.Collections.Immutable;

namespace Oravine.Model;

internal static class DwarfGrounds
{
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Ceres", 51, Surface.Soot, new Plains(1.4f, 0.85f))
        {
            CraterShare = 2.4f,
            Brightness = 0.62f,
            FreshTone = 0.08f,
            Basins = [new(124, -11, 17, -1.8f, 0.6f), new(-140, 25, 16, -1.4f, 0.3f)],
            Craters = [new(-121, 20, 700, 0.9f), new(-96, -45, 900, 0.7f)],
            Volcanoes = [new(-44, -10.5f, 1.6f, 4, 0.3f, 0.1f, 0.3f)],
            Bright = [new(-121, 20, 1.6f, 1.4f, 1.2f), new(-117, 20.5f, 1, 0.9f, 1), new(-44, -10.5f, 1.2f, 1.2f, 0.3f)],
            Rays = [new(11, 6, 20, 0.25f), new(-121, 20, 16, 0.14f)],
        },
        new("Pluto", 52, Surface.TannedIce, new Plains(1.4f, 0.7f))
        {
            CraterShare = 0.3f,
            Brightness = 0.66f,
            Basins = [new(177, 24, 16, -2.6f, 0.6f)],
            Young = [new(177, 24, 17, 0)],
            Dark =
            [
                new(112, -7, 40, 11), new(-125, -8, 22, 9, 0.9f), new(-80, -10, 18, 9, 0.9f), new(-40, -6, 22, 9, 0.9f),
                new(20, -8, 26, 9, 0.8f),
            ],
            Bright = [new(177, 24, 16, 17, 0.5f), new(-158, 2, 14, 16, 0.4f), new(0, 90, 40, 40, 0.12f)],
        },
        new("Charon", 53, Surface.Soot, new Plains(1.6f, 0.75f))
        {
            CraterShare = 0.6f,
            Brightness = 0.8f,
            Channels =
            [
                new(2, -2.8f, -2.6f, 0.35f, (-50, 22), (-22, 18), (4, 8), (30, 12), (52, 24)),
                new(1.2f, -2.4f, -2.4f, 0.4f, (60, 30), (84, 34), (104, 28)),
            ],
            Dark = [new(0, 90, 26, 26, 0.8f)],
            Young = [new(10, -20, 44, 0.25f, 60)],
            Rays = [new(40, -10, 16, 0.2f)],
        },
        new("Makemake", 54, Surface.RedIce, new Plains(1.3f, 0.6f))
        {
            CraterShare = 0.45f,
            Brightness = 0.78f,
            Dark = [new(-40, 10, 26, 12, 0.5f), new(120, -20, 30, 12, 0.5f)],
            Bright = [new(40, 30, 40, 16, 0.15f)],
        },
        new("Eris", 55, Surface.CleanIce, new Plains(1.3f, 0.6f))
        {
            CraterShare = 0.3f,
            Brightness = 0.86f,
            Cracks = new(34, -0.3f, 1.3f),
        },
        new("Sedna", 56, Surface.RedIce, new Plains(1.5f, 0.75f))
        {
            CraterShare = 0.7f,
            Brightness = 0.36f,
            Bright = [new(-60, 40, 20, 8, 0.2f), new(90, -30, 26, 8, 0.16f)],
        },
    ];
}
