using System.Collections.Immutable;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The colours of a kind of ground, from its darkest to its brightest in equal steps, and of the ice that lies on it.</summary>
public sealed record Palette(Surface Surface, PaletteColour Ice, params ImmutableArray<PaletteColour> Ramp)
{
    private static readonly PaletteColour Snow = new(238, 234, 228);

    public static readonly ImmutableArray<Palette> All =
    [
        new(Surface.Rust, Snow, new(50, 42, 41), new(82, 60, 51), new(124, 80, 59), new(165, 105, 71), new(196, 136, 94), new(218, 170, 128)),
    ];

    public static Palette Of(Surface surface) => All[(int)surface];

    /// <summary>The colour for a tone from 0 to 1.</summary>
    public PaletteColour At(float tone)
    {
        var place = Math.Clamp(tone, 0, 0.99999f) * (Ramp.Length - 1);
        var step = (int)place;
        return Ramp[step].Mix(Ramp[step + 1], place - step);
    }
}

/// <summary>Three parts from 0 to 255; (part/255)² is linear light.</summary>
public readonly record struct PaletteColour(float R, float G, float B)
{
    public PaletteColour Mix(PaletteColour other, float t) => new(R + (other.R - R) * t, G + (other.G - G) * t, B + (other.B - B) * t);
    public PaletteColour Times(float factor) => new(R * factor, G * factor, B * factor);
}
