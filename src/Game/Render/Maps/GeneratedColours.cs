using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Two colours for a world that chance has made, one for its lowest and one for its highest ground.</summary>
public static class GeneratedColours
{
    private static readonly ImmutableArray<GroundColour> Rocks =
    [
        new(0, 0, 0), new(85, 85, 85), new(170, 170, 170), new(139, 69, 19), new(255, 235, 178),
        new(207, 154, 88), new(247, 186, 79), new(206, 119, 39), new(159, 73, 24), new(175, 104, 60),
    ];

    private static readonly ImmutableArray<GroundColour> Vivid =
        [new(255, 0, 0), new(255, 165, 0), new(255, 235, 4), new(138, 43, 226)];

    public static (GroundColour Low, GroundColour High) Of(string world)
    {
        var chance = GeneratedHeights.ChanceOf(world);
        var colours = chance.TRRandPercent(50) ? Rocks.AddRange(Vivid) : Rocks;
        var (c1, c2, c3, c4) = (Any(), Any(), Any(), Any());
        var low = c1.Mix(c2, chance.TRRand(100000) / 100000f);
        var high = c3.Mix(c4, chance.TRRand(100000) / 100000f);
        var darkness = MathF.Pow(0.75f, chance.TRRand(3) + 2);
        return chance.TRRandPercent(50) ? (low.Times(darkness), high) : (low, high.Times(darkness));

        GroundColour Any() => colours.RandomObject(chance);
    }
}
