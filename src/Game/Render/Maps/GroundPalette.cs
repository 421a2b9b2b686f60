using System.Collections.Immutable;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The colours of a kind of ground, from its darkest to its brightest in equal steps, and of the ice that lies on it.</summary>
public sealed record GroundPalette(Surface Surface, GroundColour Ice, params ImmutableArray<GroundColour> Ramp)
{
    private static readonly GroundColour Snow = new(238, 234, 228);
    private static readonly GroundColour Frost = new(244, 246, 249);

    public static readonly ImmutableArray<GroundPalette> All =
    [
        new(Surface.Rust, Snow, new(50, 42, 41), new(82, 60, 51), new(124, 80, 59), new(165, 105, 71), new(196, 136, 94), new(218, 170, 128)),
        new(Surface.Soil, Snow, new(70, 60, 48), new(98, 82, 60), new(134, 112, 80), new(172, 146, 104), new(200, 176, 134), new(220, 204, 170)),
        new(Surface.Regolith, Snow, new(45, 46, 50), new(74, 75, 79), new(106, 106, 108), new(140, 139, 138), new(172, 170, 166), new(212, 210, 205)),
        new(Surface.Scorched, Snow, new(50, 45, 42), new(80, 71, 65), new(112, 100, 91), new(144, 130, 117), new(176, 162, 147), new(216, 205, 192)),
        new(Surface.Ochre, Snow, new(66, 42, 29), new(106, 68, 42), new(148, 96, 55), new(186, 126, 73), new(212, 158, 99), new(234, 194, 142)),
        new(Surface.Sulphur, Frost, new(52, 34, 28), new(120, 68, 38), new(184, 122, 58), new(216, 170, 88), new(232, 204, 134), new(246, 236, 204)),
        new(Surface.StainedIce, Frost, new(96, 66, 50), new(140, 112, 92), new(186, 172, 158), new(212, 206, 200), new(228, 228, 228), new(242, 244, 247)),
        new(Surface.TannedIce, Frost, new(44, 28, 24), new(88, 60, 47), new(138, 106, 84), new(182, 152, 125), new(218, 197, 174), new(246, 238, 226)),
        new(Surface.DirtyIce, Frost, new(62, 57, 53), new(94, 87, 81), new(130, 122, 114), new(166, 159, 151), new(198, 193, 187), new(228, 226, 223)),
        new(Surface.CleanIce, Frost, new(92, 94, 100), new(130, 133, 138), new(164, 166, 169), new(194, 195, 196), new(220, 221, 221), new(243, 244, 246)),
        new(Surface.DarkDust, Frost, new(44, 38, 34), new(70, 61, 53), new(98, 86, 75), new(130, 116, 102), new(170, 157, 143), new(218, 211, 202)),
        new(Surface.Soot, Frost, new(38, 39, 43), new(60, 61, 65), new(86, 87, 90), new(116, 116, 118), new(152, 151, 150), new(226, 228, 230)),
        new(Surface.Tar, Snow, new(48, 32, 20), new(86, 56, 31), new(130, 87, 47), new(172, 121, 68), new(204, 158, 99), new(230, 198, 146)),
        new(Surface.TwoFaced, Frost, new(36, 27, 22), new(58, 44, 35), new(98, 82, 68), new(160, 149, 137), new(208, 203, 196), new(240, 239, 236)),
        new(Surface.RedIce, Frost, new(62, 27, 21), new(104, 46, 32), new(146, 72, 49), new(184, 106, 76), new(212, 148, 116), new(236, 194, 168)),
        new(Surface.PinkIce, Frost, new(104, 84, 76), new(144, 122, 112), new(178, 157, 147), new(206, 190, 180), new(227, 215, 207), new(245, 240, 235)),
        new(Surface.Basalt, Snow, new(27, 25, 26), new(46, 41, 41), new(70, 61, 58), new(98, 83, 75), new(132, 109, 93), new(174, 144, 120)),
        new(Surface.Clay, Snow, new(62, 40, 34), new(100, 60, 46), new(140, 84, 60), new(176, 114, 80), new(202, 148, 110), new(224, 186, 150)),
        new(Surface.Painted, Snow, new(70, 40, 58), new(122, 56, 56), new(176, 92, 56), new(210, 140, 72), new(218, 182, 118), new(196, 204, 172)),
        new(Surface.RosyIce, Frost, new(84, 96, 110), new(120, 135, 149), new(158, 170, 180), new(200, 178, 170), new(228, 196, 184), new(248, 232, 224)),
        new(Surface.BlueIce, Frost, new(62, 90, 112), new(100, 134, 156), new(144, 176, 194), new(186, 208, 220), new(216, 230, 237), new(245, 249, 251)),
        new(Surface.RedDust, Frost, new(38, 25, 22), new(72, 46, 40), new(106, 71, 61), new(142, 103, 91), new(182, 144, 130), new(230, 212, 203)),
        new(Surface.CappedIce, Frost, new(62, 30, 24), new(104, 55, 43), new(122, 98, 88), new(142, 139, 137), new(176, 175, 174), new(226, 228, 230)),
    ];

    public static GroundPalette Of(Surface surface) => All[(int)surface];

    /// <summary>The colour for a tone from 0 to 1.</summary>
    public GroundColour At(float tone)
    {
        var place = Math.Clamp(tone, 0, 0.99999f) * (Ramp.Length - 1);
        var step = (int)place;
        return Ramp[step].Mix(Ramp[step + 1], place - step);
    }
}
