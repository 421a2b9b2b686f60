namespace Oravine.Engine;

/// <summary>A colour with parts in 0..1, not premultiplied.</summary>
public readonly record struct Tint(float R, float G, float B, float A = 1)
{
    public static readonly Tint White = new(1, 1, 1);
    public static readonly Tint Black = new(0, 0, 0);
    public static readonly Tint Clear = new(0, 0, 0, 0);

    /// <summary>Reads 0xRRGGBB.</summary>
    public static Tint Hex(uint rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    public Tint WithAlpha(float alpha) => this with { A = alpha };

    public static Tint operator *(Tint a, Tint b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Tint Mix(Tint a, Tint b, float part) =>
        new(float.Lerp(a.R, b.R, part), float.Lerp(a.G, b.G, part), float.Lerp(a.B, b.B, part), float.Lerp(a.A, b.A, part));
}
