using System.Runtime.InteropServices;

namespace Oravine.Engine;

/// <summary>One line's letters, and its place from the upper left corner of the room, y downwards.</summary>
public readonly record struct TextLine(int Start, int End, int Next)
{
    /// <summary>Its largest letters in parts of the text's size: 1 where no tag sets one.</summary>
    public float Scale { get; init; }
    public float Width { get; init; }

    /// <summary>Of a point's other lines, which stand below its first word.</summary>
    public float Indent { get; init; }
    public float X { get; init; }
    public float Baseline { get; init; }
}

/// <summary>A shaped text cut into lines for one size and width, without a place yet.</summary>
internal sealed class TextLines(ShapedText shaped)
{
    private const float LatinSpacing = 1.22f;
    private const float IdeographSpacing = 1.45f;
    private const float Slack = 0.01f;

    private readonly List<TextLine> lines = [];
    private TextStyle style;

    public Span<TextLine> All => CollectionsMarshal.AsSpan(lines);

    /// <summary>Canvas units for each part of a font size.</summary>
    public float Unit { get; private set; }

    /// <summary>Canvas units between letters.</summary>
    public float Spacing { get; private set; }
    public float Height { get; private set; }

    public float WidestLine
    {
        get
        {
            var width = 0f;
            foreach (var line in lines) width = Math.Max(width, line.Indent + line.Width);
            return width;
        }
    }

    /// <summary>False if a word had to be cut, or a line that must not wrap is too long.</summary>
    public bool Wrap(in TextStyle newStyle, float size, float spacingShare, float width)
    {
        style = newStyle;
        width = Math.Max(0, width);
        Unit = Math.Max(1, size);
        Spacing = style.Spacing / 100 * Math.Min(style.Size, size) * spacingShare;
        lines.Clear();

        var isWhole = true;
        var (start, paragraph, indent) = (0, 0, 0f);
        var (end, next) = (0, 0);
        foreach (var candidate in CollectionsMarshal.AsSpan(shaped.Breaks))
        {
            if (!style.Wraps && !candidate.IsHard) continue;
            while (WidthOf(start, candidate.End) > width - indent + Slack)
            {
                if (next == start)
                {
                    isWhole = false;
                    var cut = style.Wraps ? CutWord(start, candidate.End, width - indent) : candidate.End;
                    if (cut == candidate.End) break;
                    end = next = cut;
                }

                Add(start, end, next, indent);
                start = next;
                indent = IndentBelow(paragraph);
            }

            (end, next) = (Math.Max(start, candidate.End), candidate.Next);
            if (!candidate.IsHard) continue;
            if (start > paragraph && IsLonely(start, end)) start = TakeOneMore(start, end, width - indent);
            Add(start, end, next, indent);
            (start, paragraph, indent) = (next, next, 0);
        }

        Height = (style.Font.Ascent + style.Font.Descent) * lines[0].Scale * Unit;
        for (var i = 1; i < lines.Count; i++) Height += StepTo(i);
        return isWhole;
    }

    /// <summary>From the baseline above to this line's.</summary>
    public float StepTo(int line) =>
        (style.LineSpacing ?? (shaped.HasIdeographs ? IdeographSpacing : LatinSpacing)) * lines[line].Scale * Unit;

    /// <summary>Drops what is too high or too wide and leaves room for "…" at the end. False if all fits.</summary>
    public bool Cut(float width, float height)
    {
        var shown = lines.Count;
        while (shown > 1 && Height > height + Slack) Height -= StepTo(--shown);
        var last = lines[shown - 1];
        width -= last.Indent;
        if (shown == lines.Count && last.Width <= width + Slack) return false;

        lines.RemoveRange(shown, lines.Count - shown);
        var dots = style.Font.DotsWidth * last.Scale * Unit + Spacing;
        var end = last.End;
        while (end > last.Start && WidthOf(last.Start, end) + dots > width + Slack) end--;
        while (end > last.Start && Script.IsSpace(shaped.Letters[end - 1])) end--;
        lines[^1] = last with { End = end, Width = WidthOf(last.Start, end) + dots };
        return true;
    }

    /// <summary>Without the spacing that follows the last letter.</summary>
    public float WidthOf(int start, int end) =>
        end <= start ? 0 : shaped.Between(start, end) * Unit + (end - start - 1) * Spacing;

    /// <summary>One letter or ideograph, alone or with its closing mark.</summary>
    private bool IsLonely(int start, int end) =>
        char.IsLetter(shaped.Letters[start]) && (end - start == 1 || end - start == 2 && char.IsPunctuation(shaped.Letters[end - 1]));

    /// <summary>The last line of a paragraph begins one break earlier, so that no letter stands there alone.</summary>
    private int TakeOneMore(int start, int end, float width)
    {
        var above = lines[^1];
        var found = shaped.Breaks.FindLast(candidate => candidate.Next < start);
        if (found.Next <= above.Start || WidthOf(found.Next, end) > width + Slack) return start;
        lines.RemoveAt(lines.Count - 1);
        Add(above.Start, found.End, found.Next, above.Indent);
        return found.Next;
    }

    private int CutWord(int start, int end, float width)
    {
        var cut = start + 1;
        while (cut < end && WidthOf(start, cut + 1) <= width + Slack) cut++;
        return cut < end && char.IsLowSurrogate(shaped.Letters[cut]) ? cut + 1 : cut;
    }

    private float IndentBelow(int paragraph) =>
        (int)style.Align % 3 == 0 && Script.IsPoint(shaped.Letters.AsSpan(paragraph)) ? WidthOf(paragraph, paragraph + 2) + Spacing : 0;

    private void Add(int start, int end, int next, float indent) => lines.Add(new TextLine(start, end, next)
    {
        Scale = shaped.ScaleWithin(start, Math.Max(end, start + 1), style),
        Width = WidthOf(start, end),
        Indent = indent,
    });
}
