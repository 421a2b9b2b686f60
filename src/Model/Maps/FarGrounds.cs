/*
 * Holds the rules for worlds round other suns, which Ground.Shape turns into ground. The terrain
 * of a rule sets its broad forms: plains, highlands, or continents that are either drawn by chance
 * or placed by hand. Basins, volcanoes, channels and the like are then laid on top, and the
 * colours of light and dark patches come after the heights.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>Worlds of other suns.</summary>
internal static class FarGrounds
{
    /// <summary>
    /// A rule without a ShoreShare takes it from the WorldPreset of its name, so the name must be
    /// one that has a preset. Features that meet do so by equal numbers alone. Ragnarok's second
    /// channel starts at -70, 2, a point of the first, and both floors lie at -4 throughout, so
    /// they join without a step. Asintmah's basin, young ground, rings and dark patch share the
    /// middle -60, 0.
    /// </summary>
    public static readonly ImmutableArray<GroundRule> Rules =
    [
        new("Damu", 61, Surface.Sulphur, new Plains(2, 0.8f))
        {
            // Thins out the usual 17000 tries to at most 35 in 100. The channel below falls from
            // -3 to -3.4 km, so its floor lies near -3.2 halfway along. With a Softness of 0.35 it
            // counts as a cliff and not as worn, and its banks end within about 2.5° of the line.
            CraterShare = 0.35f,
            Brightness = 0.5f,
            Volcanoes =
            [
                new(-70, 12, 5, 9, 0.7f, 1.5f, 1), new(30, -24, 4, 8, 0.6f, 1.2f, 0.5f),
                new(140, 30, 4.5f, 8, 0.8f, 1.4f, 0.5f),
            ],
            Channels = [new(1, -3, -3.4f, 0.35f, (-60, -10), (-36, -16), (-12, -8), (8, -14))],
        },
        new("Aja", 62, Surface.Ochre, new ChanceContinents(0.05f)) { CraterShare = 0.03f, Flooded = 0.5f },
        new("Huanca", 63, Surface.Clay, new ChanceContinents() { HasShelf = true }) { Version = 2, CraterShare = 0.08f, Flooded = 0.55f },
        new("Ruaumoko", 64, Surface.Basalt, new ChanceContinents(-0.12f) { PlateauKm = 5 })
        {
            // The terrain's PlateauKm of 5 lifts ground where inland passes 0.42, by half at 0.47
            // and in full from 0.52. With a land of -0.12 and no other noise, that takes a C of
            // about 0.53. Continents let craters fall everywhere, so a share of 0.02 leaves some
            // 330 of them.
            Version = 2,
            CraterShare = 0.02f,
            Flooded = 0.66f,
            Reach = 0.95f,
            MountainFoot = 0.87f,
            Brightness = 0.7f,
            Volcanoes =
            [
                new(-80, 10, 3.4f, 5, 0.4f, 0.8f, 0), new(40, -20, 3, 4.6f, 0.4f, 0.8f, 0),
                new(150, 25, 3.2f, 5, 0.5f, 0.8f, 0),
            ],
        },
        new("Asintmah", 65, Surface.PinkIce, new Plains(1.5f, 0.6f))
        {
            Version = 2,
            CraterShare = 0.25f,
            Flooded = 0.4f,
            Basins = [new(-60, 0, 40, -4, 2)],
            Young = [new(-60, 0, 40, 0.1f, 60)],
            Rings = [new(-60, 0, 62, 5)],
            Dark = [new(-60, 0, 34, 30, 0.5f)],
        },
        new("Ostara", 66, Surface.Basalt, new ChanceContinents(0.1f))
        {
            CraterShare = 0.05f,
            Volcanoes =
            [
                new(-50, 20, 6, 12, 0.8f, 2, 1), new(-100, -14, 4.4f, 9, 0.6f, 1.4f, 0.5f), new(80, 5, 5, 10, 0.8f, 1.6f, 0.5f),
            ],
        },
        new("Aranyani", 67, Surface.BlueIce, new Plains(0.6f, 0.85f))
        {
            Version = 2,
            Flooded = 0.42f,
            CraterShare = 2.4f,
            FreshTone = 0.24f,
            Brightness = 0.5f,
            Craters = [new(-50, 12, 1500, 0.7f), new(2, -26, 1200, 0.8f), new(10, 36, 900, 0.9f), new(140, 10, 1600, 0.7f)],
            Rays = [new(10, 36, 36, 0.4f), new(-70, -36, 24, 0.4f), new(-160, 20, 40, 0.4f)],
        },
        new("Bacchus", 71, Surface.Painted, new Highlands(10, 20, 34, 30, 12, -4, -16, -20, -8, 10, 30, 44, 40, 22, 6, -6, -10, -2, 14, 30, 36, 24, 10, 4))
        {
            CraterShare = 0.3f,
            Brightness = 0.56f,
            Swells = [new(-60, -10, 22, 3), new(80, 10, 18, 2.4f)],
            Dark = [.. Patch.Scattered(71, 16, 10, 26, 0.8f)],
            Bright = [.. Patch.Scattered(72, 18, 8, 24, 0.42f)],
            Volcanoes = [new(-62, -12, 4.6f, 12, 0.7f, 2, 0.5f), new(84, 14, 4, 10, 0.5f, 2, 0.3f)],
            Channels =
            [
                new(1.6f, -3, -4, 0.4f, (-50, -14), (-30, -10), (-10, -18), (10, -8)),
                new(1, -1, -3.6f, 0.9f, (20, -30), (30, -12), (28, 6), (40, 20)),
            ],
        },
        new("Pontus", 72, Surface.Ochre, new ChanceContinents(-0.08f) { PlateauKm = 5 })
        {
            // The same plateau as Ruaumoko's, but a land of -0.08 gives slightly more ground:
            // without other noise the shore lies at a C of 0.07 instead of 0.1, and the full
            // plateau starts at 0.5.
            Version = 2,
            CraterShare = 0.02f,
            Reach = 0.97f,
            MountainFoot = 0.89f,
            Volcanoes =
            [
                new(-70, 6, 4, 9, 0.5f, 1, 0), new(-30, -18, 3, 7, 0.4f, 1, 0), new(60, 20, 3.6f, 8, 0.5f, 1, 0),
                new(150, -10, 3.4f, 8, 0.4f, 1, 0),
            ],
        },
        new("Lethe", 73, Surface.Soil, new PlacedContinents(
            new(-25, 8, 13, 33), new(15, -66, 27, 10), new(132, -70, 26, 10), new(-82, -70, 20, 9), new(98, 50, 24, 14),
            new(48, 25, 15, 14), new(-112, -8, 16, 17), new(-140, 70, 34, 11), new(150, 5, 12, 14)))
        {
            // At 0 CraterField returns before it draws anything, and this rule names no craters.
            // The continents above start from a sea of -1, and each patch raises it to 1 - away,
            // so the shore lies near away = 1 and where two overlap the higher counts.
            CraterShare = 0,
            Flooded = 0.6f,
        },
        new("Ragnarok", 74, Surface.Basalt, new ChanceContinents(0.15f))
        {
            CraterShare = 0.15f,
            Brightness = 0.5f,
            Flooded = 0.45f,
            Volcanoes =
            [
                new(-85, 16, 5, 13, 0.9f, 2, 1), new(-50, -22, 4, 11, 0.8f, 2, 1), new(40, 8, 5, 13, 0.9f, 2, 1),
                new(120, -30, 4, 11, 0.7f, 2, 1),
            ],
            Channels =
            [
                new(0.9f, -4, -4, 0.35f, (-110, 30), (-92, 10), (-70, 2), (-52, -8), (-30, -2)),
                new(0.8f, -4, -4, 0.35f, (-70, 2), (-64, -20), (-72, -40)),
                new(0.9f, -4, -4, 0.35f, (20, -30), (40, -14), (64, -12), (86, 6)),
                new(0.8f, -4, -4, 0.35f, (130, 30), (146, 10), (170, 4)),
            ],
        },
        new("Boreas", 75, Surface.DirtyIce, new ChanceContinents(0.05f)) { CraterShare = 0.2f, Brightness = 0.78f },
    ];
}
