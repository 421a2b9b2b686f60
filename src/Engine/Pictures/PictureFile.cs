/*
 * Learns a picture's size when constructed and draws it at any other size later. An instance holds
 * either a path or layers, and Draw passes a composition on to its layers. Small line icons go to
 * LineIcon first and to the SVG library only if that refuses. Files are opened again for every
 * Draw, which PictureBook runs on another thread for large pictures.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Oravine.Engine;

/// <summary>A picture on disk that can be made in any size, SVG, PNG or JPEG, or several of them one over the other.</summary>
internal sealed class PictureFile
{
    /// <summary>
    /// In bytes on disk.
    /// </summary>
    private const int LargeFile = 40_000;

    private readonly string path = "";
    private readonly bool isVector;
    private readonly IReadOnlyList<PictureFile> layers = [];

    public PictureFile(string path)
    {
        this.path = path;
        isVector = Path.GetExtension(path).Equals(".svg", StringComparison.OrdinalIgnoreCase);
        Size = isVector ? ReadSize(path) : ReadPixelSize(path);
        // Needs Size, which IsIcon reads. An SVG of another size than 24 is large whatever its
        // length; an icon or pixel file only from 40,001 bytes.
        IsLarge = isVector && !IsIcon || new FileInfo(path).Length > LargeFile;
    }

    /// <param name="layers">The lowest first.</param>
    public PictureFile(IReadOnlyList<PictureFile> layers)
    {
        this.layers = layers;
        IsLarge = layers.Any(layer => layer.IsLarge);
        // The lowest layer gives the size, so an empty list throws.
        Size = layers[0].Size;
    }

    /// <summary>Its own, in canvas units.</summary>
    public Vector2 Size { get; }

    /// <summary>Takes longer to make than a frame may last.</summary>
    public bool IsLarge { get; }

    /// <summary>Drawn in lines on a grid of 24, whose width follows the size so that they stay equally fine.</summary>
    public bool IsIcon => isVector && Size == new Vector2(24);

    public void Draw(SKCanvas canvas, int width, int height, float stroke)
    {
        foreach (var layer in layers)
        {
            canvas.Save();
            layer.Draw(canvas, width, height, stroke);
            canvas.Restore();
        }

        // A composition is no vector and has layers, so neither branch runs for it.
        if (isVector) DrawVector(canvas, width, height, stroke);
        else if (layers.Count == 0) DrawPixels(canvas, width, height);
    }

    private void DrawVector(SKCanvas canvas, int width, int height, float stroke)
    {
        // From here on one unit is one of the file's own: an icon at 48 pixels is scaled by 2, and
        // a stroke of 1.5 becomes 3 pixels wide.
        canvas.Scale(width / Size.X, height / Size.Y);
        if (IsIcon)
        {
            var clean = canvas.Save();
            if (LineIcon.Draw(canvas, path, stroke)) return;

            // Drops the saves that LineIcon left open but keeps the scale set above; Clear then
            // removes the shapes it had drawn.
            canvas.RestoreToCount(clean);
            canvas.Clear();
        }

        using var svg = new SKSvg();
        canvas.DrawPicture(svg.Load(path) ?? throw new InvalidDataException($"{path} can't be read."));
    }

    private void DrawPixels(SKCanvas canvas, int width, int height)
    {
        using var image = SKImage.FromEncodedData(path) ?? throw new InvalidDataException($"{path} can't be read.");
        canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static Vector2 ReadSize(string path)
    {
        // With default settings a DOCTYPE would throw.
        using var reader = XmlReader.Create(path, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        // A missing size, or one with a unit such as "24px", throws; PictureBook logs that and
        // remembers the name as having no picture.
        return new Vector2(Number(reader.GetAttribute("width")), Number(reader.GetAttribute("height")));

        static float Number(string? text) => float.Parse(text ?? "", CultureInfo.InvariantCulture);
    }

    private static Vector2 ReadPixelSize(string path)
    {
        // The codec tells the size without decoding the pixels.
        using var codec = SKCodec.Create(path) ?? throw new InvalidDataException($"{path} can't be read.");
        return new Vector2(codec.Info.Width, codec.Info.Height);
    }
}
