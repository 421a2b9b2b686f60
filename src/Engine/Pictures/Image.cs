using System.Numerics;

namespace Oravine.Engine;

public enum ImageMode
{
    Stretched,

    /// <summary>Corners keep their size, see <see cref="Image.Border"/>.</summary>
    NineParts,
    Tiled,

    /// <summary>Uncovered by <see cref="Image.Amount"/>.</summary>
    FromLeft,

    /// <summary>The same, beginning at the top.</summary>
    Clockwise,
}

/// <summary>
/// A picture by name, a drawing or a texture in its node's rectangle; without any of them a plain rectangle. One that
/// covers the whole field is drawn to the window's edges.
/// </summary>
public sealed class Image : Graphic
{
    private const byte LeastAlpha = 26;
    private const double FadeSeconds = 0.25;

    private readonly ImageSheet sheet = new();
    private readonly TexturePicture texture = new();
    private RestingScale scale;
    private object? content;

    /// <summary>Large pictures are made aside. One that comes after its frame was seen empty fades in from then on.</summary>
    private double? comesSince;
    private bool isAwaited;

    // Setting one of these three replaces the others.
    public string? PictureName { get => content as string; set => content = value; }
    public Drawing? Drawing { get => content as Drawing; set => content = value; }
    public Texture? Texture { get => content as Texture; set => content = value; }

    /// <summary>A place for a picture: empty until there is one.</summary>
    public bool IsIconPlace { get; set; }

    public ImageMode Mode { get; set; }
    public float Amount { get; set; } = 1;

    /// <summary>Of the corners of a picture in nine parts, in canvas units.</summary>
    public float Border { get; set; } = 8;

    public bool KeepsAspect { get; set; }

    /// <summary>The colour at the lower edge, when it differs from that at the upper.</summary>
    public Tint? ColourBelow { get; set; }

    public bool IsRound { get; set; }
    public Outline? Outline { get; set; }
    public Shadow? Shadow { get; set; }

    /// <summary>Touches pass where the picture is clear: a hexagon's corners belong to its neighbours.</summary>
    public bool HasClearCorners { get; set; }

    /// <summary>Has its picture made before it is seen, and is false meanwhile. Without a window nobody waits for it.</summary>
    public bool Prepare()
    {
        if (!GameWindow.IsHere || PictureName is not { } name || Stage.Pictures.SizeOf(name) is null) return true;
        scale.Follow(Frame.ToCanvas, Stage.Screen.PixelsPerUnit);
        return PictureFor(Fitted(Frame.Bounds).Size, scale.Value) is not null || !Stage.Pictures.IsBusy;
    }

    protected internal override void OnDestroyed()
    {
        sheet.Dispose();
        texture.Dispose();
    }

    protected internal override void Paint(Painter painter, float opacity)
    {
        if (painter is NoPainter) return;
        scale.Follow(Frame.ToCanvas, painter.PixelsPerUnit);
        if (Frame.Bounds.IsEmpty || IsIconPlace && content is null || IsClear) return;
        if (content is null && !HasEffects) PaintPlain(painter, opacity);
        else PaintPicture(painter, opacity);
    }

    protected internal override bool IsHit(Vector2 point)
    {
        if (Veil.Covers(this)) return Veil.Area(this).Contains(point);
        if (!Frame.Contains(point)) return false;
        if (!HasClearCorners || content is null || !Matrix3x2.Invert(Frame.ToCanvas, out var back)) return true;

        var area = Fitted(Frame.Bounds);
        var pixels = scale.Value > 0 ? scale.Value : Stage.Screen.PixelsPerUnit;
        if (PictureFor(area.Size, pixels) is not { } picture) return true;
        var at = Vector2.Transform(point, back);
        var x = (int)((at.X - area.X) / area.Width * picture.Width);
        var y = (int)((area.Top - at.Y) / area.Height * picture.Height);
        return x >= 0 && x < picture.Width && y >= 0 && y < picture.Height
            && picture.Pixels[(y * picture.Width + x) * 4 + 3] >= LeastAlpha;
    }

    private void PaintPlain(Painter painter, float opacity)
    {
        var (area, place) = Area;
        if (scale.IsExact && !Veil.Covers(this))
        {
            var around = Node.Parent?.Frame.OnCanvas ?? default;
            (area, place) = (new PixelGrid(Stage.Screen, painter).Sharpen(area.Through(place), around), Matrix3x2.Identity);
        }

        Fill(new Brush(painter, null, Brush.All, place, Shade(opacity), Below(opacity)), area);
    }

    private void PaintPicture(Painter painter, float opacity)
    {
        var (area, place) = Area;
        area = Fitted(area);
        var (width, height) = PixelsOf(area.Size, scale.Value);
        // What code draws fills its place to the last pixel, as a plain rectangle does.
        if (scale.IsExact && content is Drawing) (width, height) = new PixelGrid(Stage.Screen, painter).Within(area.Through(place));
        var picture = content is Drawing drawing
            ? Stage.Pictures.Drawn(drawing, width, height, area.Size)
            : PictureFor(area.Size, scale.Value);
        if (picture is null && content is not null)
        {
            isAwaited = true;
            return;
        }

        opacity *= PartThatCame();
        var margin = 0;
        if (HasEffects)
        {
            sheet.Refresh(this, picture, width, height, scale.Value);
            margin = sheet.Margin;
        }

        if (scale.IsExact && Mode != ImageMode.Tiled)
        {
            var corner = Vector2.Transform(new Vector2(area.X, area.Y), place);
            area = new PixelGrid(Stage.Screen, painter).From(corner, -margin, -margin, width + 2 * margin, height + 2 * margin);
            place = Matrix3x2.Identity;
        }
        else
        {
            area = area.Inset(-margin / scale.Value);
        }

        Fill(HasEffects
            ? new Brush(painter, sheet.Picture, sheet.Part, place, StateTint.WithAlpha(Shade(opacity).A), null)
            : new Brush(painter, picture, Brush.All, place, Shade(opacity), Below(opacity)), area);
    }

    private float PartThatCame()
    {
        if (isAwaited) (isAwaited, comesSince) = (false, Stage.Time.Now);
        if (comesSince is not { } since) return 1;

        var part = (Stage.Time.Now - since) / FadeSeconds;
        if (part >= 1) comesSince = null;
        return (float)Math.Min(1, part);
    }

    private Tint? Below(float opacity) =>
        ColourBelow is { } below ? (below * StateTint).WithAlpha(below.A * StateTint.A * opacity) : null;

    /// <summary>Where it is drawn, and from where that counts.</summary>
    private (Rect Area, Matrix3x2 Place) Area =>
        Veil.Covers(this) ? (Veil.Area(this), Matrix3x2.Identity) : (Frame.Bounds, Frame.ToCanvas);

    private bool IsClear => Colour.A <= 0 && ColourBelow is null;
    private bool HasEffects => IsRound || Outline is not null || Shadow is not null;

    private void Fill(in Brush brush, Rect area)
    {
        switch (Mode)
        {
            case ImageMode.NineParts: brush.NineParts(area, Border, Border * scale.Value); break;
            case ImageMode.Tiled: brush.Tiles(area, NaturalSize); break;
            case ImageMode.FromLeft: brush.FromLeft(area, Amount); break;
            case ImageMode.Clockwise: brush.Clockwise(area, Amount); break;
            default: brush.Whole(area); break;
        }
    }

    private Vector2 NaturalSize => content switch
    {
        string name => Stage.Pictures.SizeOf(name) ?? Frame.Size,
        Texture source => new Vector2(source.Width, source.Height),
        _ => Frame.Size,
    };

    private Rect Fitted(Rect area)
    {
        if (!KeepsAspect) return area;
        var size = NaturalSize;
        size *= Math.Min(area.Width / size.X, area.Height / size.Y);
        return new Rect(area.Centre.X - size.X / 2, area.Centre.Y - size.Y / 2, size.X, size.Y);
    }

    private Picture? PictureFor(Vector2 size, float pixels)
    {
        var (width, height) = PixelsOf(Mode is ImageMode.NineParts or ImageMode.Tiled ? NaturalSize : size, pixels);
        return content switch
        {
            string name => Stage.Pictures.Get(name, width, height, pixels),
            Drawing drawing => Stage.Pictures.Drawn(drawing, width, height, size),
            Texture source => texture.Of(source),
            _ => null,
        };
    }

    private static (int Width, int Height) PixelsOf(Vector2 size, float scale) =>
        (Math.Max(1, (int)MathF.Round(size.X * scale)), Math.Max(1, (int)MathF.Round(size.Y * scale)));
}
