using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The interface's few colours. Everything else that has a colour is planet.</summary>
public static class LMColors
{
    /// <summary>Lines, titles and figures of panels, second lines, icons in lists.</summary>
    public static readonly Tint LMColorBlueGlow = Tint.Hex(0x81CDFF);

    /// <summary>A goal reached, a gain.</summary>
    public static readonly Tint LMParadiseGreen = Tint.Hex(0x81FFB3);

    /// <summary>A warning, a loss, a shortage.</summary>
    public static readonly Tint LMBarrenRed = Tint.Hex(0xFF9B9A);

    /// <summary>What can't be used yet.</summary>
    public static readonly Tint Locked = Tint.Hex(0xC6D0D8);

    /// <summary>Words and signs on locked glass: weaker than others, but readable on the brightest world.</summary>
    public static readonly Tint OnLocked = Locked.WithAlpha(0.8f);

    /// <summary>Something waits to be collected.</summary>
    public static readonly Tint RedDot = Tint.Hex(0xFF6A5E);

    /// <summary>Behind popups and as side panels.</summary>
    public static readonly Tint Shade = Tint.Black.WithAlpha(0.6f);

    /// <summary>Round what the tutorial points at.</summary>
    public static readonly Tint DeepShade = Tint.Black.WithAlpha(0.75f);
}
