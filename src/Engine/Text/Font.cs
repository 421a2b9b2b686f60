using System.IO.MemoryMappedFiles;
using HarfBuzzSharp;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>One font file, read in place by whoever measures and whoever draws. Lengths are in font sizes.</summary>
public sealed class Font
{
    private readonly HarfBuzzSharp.Font shaper;
    private readonly float perUnit;

    /// <summary>The shaper would read all of it at once, and Chinese fonts have ten megabytes.</summary>
    private readonly MemoryMappedViewAccessor file;

    internal Font(string name, string path, bool isLight)
    {
        Name = name;
        IsLight = isLight;
        Typeface = SKTypeface.FromFile(path);
        using var mapped = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        file = mapped.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        using var blob = new Blob(file.SafeMemoryMappedViewHandle.DangerousGetHandle(), (int)new FileInfo(path).Length, MemoryMode.ReadOnly);
        using var face = new Face(blob, 0);
        perUnit = 1f / face.UnitsPerEm;
        shaper = new HarfBuzzSharp.Font(face);
        shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        shaper.SetFunctionsOpenType();
        shaper.TryGetHorizontalFontExtents(out var extents);
        Ascent = extents.Ascender * perUnit;
        Descent = -extents.Descender * perUnit;
        shaper.TryGetNominalGlyph('…', out var dots);
        Dots = (ushort)dots;
        DotsWidth = shaper.GetHorizontalGlyphAdvance(dots) * perUnit;
    }

    public string Name { get; }
    public bool IsLight { get; }

    /// <summary>From the baseline up to the line's upper edge.</summary>
    public float Ascent { get; }

    /// <summary>From the baseline down to the line's lower edge.</summary>
    public float Descent { get; }

    internal SKTypeface Typeface { get; }

    /// <summary>The glyph of "…".</summary>
    internal ushort Dots { get; }
    internal float DotsWidth { get; }

    public bool Has(int letter) => shaper.TryGetNominalGlyph(letter, out _);

    internal void Shape(HarfBuzzSharp.Buffer letters, Feature[] features) => shaper.Shape(letters, features);

    internal float ToSizes(int units) => units * perUnit;
}
