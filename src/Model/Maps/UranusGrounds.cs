using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>The moons of Uranus and the greatest of Neptune's.</summary>
internal static class UranusGrounds
{
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Miranda", 41, Surface.DirtyIce, new Plains(2, 0.9f))
        {
            CraterShare = 0.7f,
            Brightness = 0.66f,
            Rings = [new(74, -29, 34, 8), new(-103, -25, 32, 7), new(-34, -62, 27, 6), new(150, 45, 28, 7)],
            Channels =
            [
                new(2.2f, -3.6f, -3.2f, 0.3f, (-14, -18), (2, -12), (18, -20)),
                new(1.6f, -3, -2.6f, 0.35f, (36, 10), (52, 30), (80, 36)),
            ],
            Bright = [new(-34, -62, 9, 9, 0.3f)],
            Dark = [new(74, -29, 30, 24, 0.4f), new(-103, -25, 28, 22, 0.4f)],
        },
        new("Ariel", 42, Surface.DirtyIce, new Plains(1.3f, 0.6f))
        {
            CraterShare = 0.4f,
            Brightness = 0.8f,
            FreshTone = 0.1f,
            Channels =
            [
                new(2, -2.4f, -2.6f, 0.4f, (-30, 40), (-10, 20), (16, 12), (40, -6)),
                new(1.6f, -2.2f, -2.4f, 0.4f, (10, -20), (28, -34), (54, -38), (84, -30)),
                new(1.8f, -2.4f, -2.2f, 0.4f, (90, 30), (112, 12), (124, -14), (150, -30)),
                new(1.4f, -2, -2.4f, 0.4f, (-130, 10), (-104, 2), (-80, -12), (-50, -14)),
                new(1.5f, -2.4f, -2, 0.4f, (-160, -44), (-130, -40), (-100, -48)),
                new(1.3f, -2.2f, -2.2f, 0.4f, (150, 44), (178, 30), (200, 26)),
            ],
        },
        new("Umbriel", 43, Surface.Soot, new Plains(1.5f, 0.85f))
        {
            CraterShare = 2.4f,
            Brightness = 0.5f,
            FreshTone = 0.06f,
            Basins = [new(44, -10, 11, -1.8f, 0.7f), new(-120, 20, 13, -1.8f, 0.7f)],
            Bright = [new(-86, -8, 5.5f, 5.5f, 0.6f), new(60, -40, 4, 4, 0.3f)],
            Dark = [new(-86, -8, 2.6f, 2.6f)],
        },
        new("Titania", 44, Surface.DirtyIce, new Plains(1.4f, 0.7f))
        {
            CraterShare = 0.6f,
            Brightness = 0.64f,
            FreshTone = 0.1f,
            Basins = [new(-73, -16, 12, -1.8f, 0.9f)],
            Channels =
            [
                new(2, -2.8f, -2.8f, 0.35f, (-40, -52), (-26, -34), (-10, -18), (8, -8), (24, 10)),
                new(1.2f, -2.2f, -2.4f, 0.4f, (40, -20), (50, -36), (66, -48)),
                new(1.4f, -2.4f, -2.2f, 0.4f, (110, 36), (134, 20), (150, -4)),
            ],
        },
        new("Oberon", 45, Surface.DarkDust, new Plains(1.5f, 0.85f))
        {
            CraterShare = 2.4f,
            Brightness = 0.6f,
            Flooded = 0.45f,
            FreshTone = 0.14f,
            Craters = [new(46, -46, 800, 0.8f), new(68, -29, 780, 0.8f), new(22, -2, 500, 0.8f)],
            Dark = [new(46, -46, 5, 5), new(68, -29, 4, 4)],
            Rays = [new(46, -46, 26, 0.25f), new(-60, 20, 20, 0.25f)],
        },
        new("Triton", 46, Surface.PinkIce, new Plains(0.9f, 0.7f))
        {
            CraterShare = 0.03f,
            Brightness = 0.6f,
            Cracks = new(9, 0.14f, 1.6f),
            Bright = [new(0, -90, 62, 62, 0.3f)],
            Dark = [new(30, 20, 60, 14, 0.3f), .. Patch.Scattered(46, 26, 1, 3, 0.6f, south: -75, north: -20)],
        },
    ];
}
