using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// Finds size and lines of a text in a given room. Everything is known when <see cref="Arrange"/> returns, and
/// depends on no window. Places count from the room's upper left corner, y downwards.
/// </summary>
public sealed class TextLayout
{
    private readonly TextLines lines;
    private string? text;
    private TextStyle style;

    public TextLayout(FontBook fonts)
    {
        Shaped = new ShapedText(fonts);
        lines = new TextLines(Shaped);
    }

    /// <summary>The text without its tags.</summary>
    public string Letters => Shaped.Letters;

    /// <summary>The chosen font size.</summary>
    public float Size { get; private set; }

    public ReadOnlySpan<TextLine> Lines => lines.All;

    /// <summary>At the size asked for, if no line had to wrap.</summary>
    public float PreferredWidth { get; private set; }

    /// <summary>At the size asked for, in the room's width.</summary>
    public float PreferredHeight { get; private set; }

    /// <summary>The rectangle round all lines.</summary>
    public Rect Box { get; private set; }

    internal ShapedText Shaped { get; }
    internal float Unit => lines.Unit;
    internal Font Font => style.Font;
    internal bool HasDots { get; private set; }

    public void Arrange(string newText, in TextStyle newStyle, Vector2 room)
    {
        if (newText != text || !ShapesAlike(newStyle, style)) Shaped.Shape(newText, newStyle);
        text = newText;
        style = newStyle;

        Size = style.BestFit ? Math.Min(style.Size, style.MaxSize) : style.Size;
        lines.Wrap(style, Size, 1, float.PositiveInfinity);
        PreferredWidth = lines.WidestLine;
        if (room.X > 0) lines.Wrap(style, Size, 1, room.X);
        PreferredHeight = lines.Height;

        if (style.BestFit) Fit(room);
        HasDots = style.EndsInDots && lines.Cut(room.X, room.Y);
        Place(room);
    }

    public int LineOf(int letter)
    {
        var line = 0;
        while (line < Lines.Length - 1 && letter >= Lines[line].Next) line++;
        return line;
    }

    /// <summary>Where a letter begins: a line of no width from the upper to the lower edge.</summary>
    public Rect Before(int letter)
    {
        var line = Lines[LineOf(letter)];
        var size = line.Scale * Unit;
        return new Rect(line.X + WayTo(line, letter), line.Baseline - style.Font.Ascent * size, 0,
            (style.Font.Ascent + style.Font.Descent) * size);
    }

    /// <summary>The gap between letters that is nearest to a point: 0 is before the first.</summary>
    public int GapAt(Vector2 point)
    {
        var line = Lines[0];
        foreach (var next in Lines)
            if (point.Y > next.Baseline - style.Font.Ascent * next.Scale * Unit) line = next;

        var gap = line.Start;
        while (gap < line.End && point.X - line.X > (WayTo(line, gap) + WayTo(line, gap + 1)) / 2) gap++;
        return gap;
    }

    /// <summary>What the link under a point leads to.</summary>
    public string? LinkAt(Vector2 point)
    {
        foreach (var run in Shaped.Runs)
        {
            if (run.Mark.Link is not { } link) continue;
            foreach (var line in Lines)
            {
                var start = Math.Max(run.Start, line.Start);
                var end = Math.Min(run.End, line.End);
                var size = line.Scale * Unit;
                if (start < end && new Rect(line.X + WayTo(line, start), line.Baseline - style.Font.Ascent * size,
                        lines.WidthOf(start, end), (style.Font.Ascent + style.Font.Descent) * size).Contains(point)) return link;
            }
        }

        return null;
    }

    /// <summary>From the line's left edge to a letter's.</summary>
    internal float WayTo(in TextLine line, int letter) =>
        Shaped.Between(line.Start, letter) * Unit + (letter - line.Start) * lines.Spacing;

    /// <summary>The empty half of a mark that ends the line.</summary>
    internal float EmptyAfter(in TextLine line) =>
        line.End > line.Start && !HasDots && Script.HangsRight(Letters[line.End - 1]) ? EmptyHalf(line, line.End - 1) : 0;

    private static bool ShapesAlike(in TextStyle a, in TextStyle b) =>
        a.Font == b.Font && a.Size == b.Size && a.BestFit == b.BestFit
        && a.IsPlain == b.IsPlain && a.HasEvenFigures == b.HasEvenFigures;

    private void Fit(Vector2 room)
    {
        var low = Math.Max(1, (int)style.MinSize);
        var high = Math.Max(low, (int)style.MaxSize);
        if (Fits(high, 1, room)) return;

        var share = 1f;
        if (style.SpacingYields && style.Spacing > 0)
        {
            while (share > 0)
                if (Fits(high, share -= 0.125f, room)) return;
        }

        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (Fits(middle, share, room)) low = middle;
            else high = middle;
        }

        Fits(low, share, room);
    }

    /// <summary>Words stay whole as long as a smaller size can help.</summary>
    private bool Fits(float size, float spacingShare, Vector2 room)
    {
        Size = size;
        return lines.Wrap(style, size, spacingShare, room.X) && lines.Height <= room.Y + 0.01f;
    }

    private float EmptyBefore(in TextLine line) =>
        line.End > line.Start && Script.HangsLeft(Letters[line.Start]) ? EmptyHalf(line, line.Start) : 0;

    /// <summary>Nothing of a mark from a Latin font.</summary>
    private float EmptyHalf(in TextLine line, int mark) =>
        lines.WidthOf(mark, mark + 1) is var width && width > ShapedText.IdeographWidth * line.Scale * Unit ? width / 2 : 0;

    private void Place(Vector2 room)
    {
        var spare = room.Y - lines.Height;
        var top = ((int)style.Align / 3) switch { 0 => 0, 1 => spare / 2, _ => spare };
        var y = top;
        for (var i = 0; i < lines.All.Length; i++)
        {
            ref var line = ref lines.All[i];
            y += i == 0 ? style.Font.Ascent * line.Scale * Unit : lines.StepTo(i);
            var rest = room.X - line.Width;
            line = line with
            {
                Baseline = y,
                X = ((int)style.Align % 3) switch
                {
                    0 => line.Indent - EmptyBefore(line),
                    1 => (rest - EmptyBefore(line) + EmptyAfter(line)) / 2,
                    _ => rest + EmptyAfter(line),
                },
            };
        }

        var width = lines.WidestLine;
        var left = ((int)style.Align % 3) switch { 0 => 0, 1 => (room.X - width) / 2, _ => room.X - width };
        Box = new Rect(left, top, width, lines.Height);
    }
}
