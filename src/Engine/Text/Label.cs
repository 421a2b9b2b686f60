using System.Numerics;

namespace Oravine.Engine;

/// <summary>A text in its node's rectangle. Size, lines and preferred measures are known as soon as one asks.</summary>
public class Label : Graphic, IShowsText, IWantsSize
{
    private readonly LabelSheet sheet = new();
    private TextLayout layout = null!;
    private TextStyle style;
    private string text = "";
    private Vector2 room;
    private bool isArranged;

    /// <summary>May hold the tags color, size, b and link.</summary>
    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value;
            Rearrange();
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value) return;
            style = value;
            Rearrange();
        }
    }

    public string Font { get => style.Font.Name; set => Style = style with { Font = Stage.Fonts.Get(value) }; }
    public float Size { get => style.Size; set => Style = style with { Size = value }; }
    public bool BestFit { get => style.BestFit; set => Style = style with { BestFit = value }; }
    public float MinSize { get => style.MinSize; set => Style = style with { MinSize = value }; }
    public float MaxSize { get => style.MaxSize; set => Style = style with { MaxSize = value }; }
    public float Spacing { get => style.Spacing; set => Style = style with { Spacing = value }; }
    public float? LineSpacing { get => style.LineSpacing; set => Style = style with { LineSpacing = value }; }
    public Align Align { get => style.Align; set => Style = style with { Align = value }; }
    public bool Wraps { get => style.Wraps; set => Style = style with { Wraps = value }; }
    public bool IsPlain { get => style.IsPlain; set => Style = style with { IsPlain = value }; }

    /// <summary>The colour at the lower edge, when it differs from that at the upper.</summary>
    public Tint? ColourBelow { get; set; }

    public Outline? Outline { get; set; }
    public Shadow? Shadow { get; set; }
    public Shadow? Glow { get; set; }

    /// <summary>How many letters are seen: a typed text keeps its lines while it appears.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    public TextLayout Layout
    {
        get
        {
            if (isArranged && room == Frame.Size) return layout;
            isArranged = true;
            room = Frame.Size;
            layout.Arrange(text, style, room);
            sheet.IsStale = true;
            return layout;
        }
    }

    public float FittedSize => Layout.Size;
    public int LineCount => Layout.Lines.Length;
    public float PreferredWidth => Layout.PreferredWidth;
    public float PreferredHeight => Layout.PreferredHeight;
    Vector2 IWantsSize.WantedSize => new(PreferredWidth, PreferredHeight);

    /// <summary>As it is read, without tags.</summary>
    string IShowsText.Text => Layout.Letters;

    /// <summary>What the link under a point of the canvas leads to.</summary>
    public string? LinkAt(Vector2 canvasPoint) => FromCorner(canvasPoint) is { } point ? Layout.LinkAt(point) : null;

    /// <summary>The gap between letters nearest to a point of the canvas.</summary>
    public int GapAt(Vector2 canvasPoint) => FromCorner(canvasPoint) is { } point ? Layout.GapAt(point) : 0;

    protected internal override void OnCreated()
    {
        layout = new TextLayout(Stage.Fonts);
        style = new TextStyle(Stage.Fonts.Get("Montserrat-Light"), 20);
    }

    protected internal override void OnDestroyed() => sheet.Dispose();

    protected internal override void Paint(Painter painter, float opacity)
    {
        if (Layout.Letters.Length > 0 && VisibleLetters > 0 && painter is not NoPainter) sheet.Paint(this, painter, opacity);
    }

    private void Rearrange()
    {
        isArranged = false;
        Frame.LayoutChanged();
    }

    private Vector2? FromCorner(Vector2 canvasPoint)
    {
        if (!Matrix3x2.Invert(Frame.ToCanvas, out var back)) return null;
        var point = Vector2.Transform(canvasPoint, back);
        return new Vector2(point.X - Frame.Bounds.X, Frame.Bounds.Top - point.Y);
    }
}
