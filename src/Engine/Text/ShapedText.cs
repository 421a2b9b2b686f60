using System.Buffers;
using System.Text;
using HarfBuzzSharp;

namespace Oravine.Engine;

/// <summary>One sign of a font, placed from the left edge and the baseline of the letter it stands for.</summary>
internal readonly record struct Glyph(ushort Id, int Letter, float X, float Y);

/// <summary>Neighbouring glyphs of one font and one look. <paramref name="Scale"/> is 1 where no tag sets a size.</summary>
internal readonly record struct Run(Font Font, Mark Mark, float Scale, int Start, int End, int FirstGlyph, int EndGlyph);

/// <summary>A line may end before the letter <paramref name="End"/>, and the next one starts at <paramref name="Next"/>.</summary>
internal readonly record struct Break(int End, int Next, bool IsHard);

/// <summary>
/// A text as glyphs, measured in font sizes: whatever size it takes in the end, it is shaped only once.
/// </summary>
internal sealed class ShapedText(FontBook fonts)
{
    private const float BoldAdvance = 0.02f;

    /// <summary>Marks from a Latin font are narrower, and have no empty half.</summary>
    public const float IdeographWidth = 0.9f;

    // One glyph for each letter, so that lines and typed texts can be cut anywhere.
    private static readonly Feature[] Apart = [Feature.Parse("-liga"), Feature.Parse("-clig"), Feature.Parse("-calt")];
    private static readonly Feature[] Even = [.. Apart, Feature.Parse("tnum")];

    private readonly List<Mark> marks = [];
    private float[] ahead = new float[16];

    public string Letters { get; private set; } = "";
    public List<Run> Runs { get; } = [];
    public List<Glyph> Glyphs { get; } = [];
    public List<Break> Breaks { get; } = [];
    public bool HasIdeographs { get; private set; }

    /// <summary>Tags give some letters a colour of their own.</summary>
    public bool HasColours { get; private set; }

    /// <summary>The way from one letter's left edge to another's.</summary>
    public float Between(int start, int end) => ahead[end] - ahead[start];

    public void Shape(string text, in TextStyle style)
    {
        Letters = Markup.Read(text, style.IsPlain, marks);
        Runs.Clear();
        Glyphs.Clear();
        Breaks.Clear();
        HasColours = marks.Exists(static m => m.Colour is not null);
        HasIdeographs = Letters.AsSpan().ContainsAnyInRange('\u2E80', '\uA4CF');
        if (ahead.Length <= Letters.Length) ahead = new float[Letters.Length * 3 / 2 + 1];
        ahead[0] = 0;

        for (var i = 0; i < marks.Count; i++)
        {
            var end = i + 1 < marks.Count ? marks[i + 1].Start : Letters.Length;
            ShapeMark(marks[i], end, style);
        }

        FindBreaks();
    }

    /// <summary>The largest size between two letters, in parts of the text's own.</summary>
    public float ScaleWithin(int start, int end, in TextStyle style)
    {
        var scale = 0f;
        for (var i = 0; i < marks.Count && marks[i].Start < end; i++)
            if (i + 1 == marks.Count || marks[i + 1].Start > start) scale = Math.Max(scale, ScaleOf(marks[i], style));
        return scale;
    }

    // A text of size 0 shows only letters with a size of their own.
    private static float ScaleOf(in Mark mark, in TextStyle style) =>
        mark.Size / Math.Max(1, style.Size) ?? (style.BestFit ? 1 : Math.Min(1, style.Size));

    private void ShapeMark(in Mark mark, int end, in TextStyle style)
    {
        for (var start = mark.Start; start < end;)
        {
            if (char.IsControl(Letters[start]))
            {
                ahead[start + 1] = ahead[start];
                start++;
                continue;
            }

            var font = FontAt(start, style.Font, out var at);
            while (at < end && !char.IsControl(Letters[at]) && FontAt(at, style.Font, out var next) == font) at = next;
            ShapeRun(font, mark, start, Math.Min(at, end), style);
            start = at;
        }
    }

    private Font FontAt(int at, Font asked, out int next)
    {
        if (Rune.DecodeFromUtf16(Letters.AsSpan(at), out var rune, out var length) != OperationStatus.Done)
            rune = Rune.ReplacementChar;
        next = at + length;
        return fonts.For(asked, rune, HasIdeographs && !(IsLatin(at - 1) && IsLatin(next)));
    }

    private bool IsLatin(int at) => at >= 0 && at < Letters.Length && Letters[at] < 0x250 && char.IsLetterOrDigit(Letters[at]);

    private void ShapeRun(Font font, in Mark mark, int start, int end, in TextStyle style)
    {
        var buffer = fonts.Buffer;
        buffer.ClearContents();
        buffer.AddUtf16(Letters, start, end - start);
        buffer.GuessSegmentProperties();
        buffer.Direction = Direction.LeftToRight;
        font.Shape(buffer, style.HasEvenFigures ? Even : Apart);

        var scale = ScaleOf(mark, style);
        var first = Glyphs.Count;
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var letter = start;
        var x = ahead[start];
        for (var i = 0; i < infos.Length; i++)
        {
            while (letter < (int)infos[i].Cluster) ahead[++letter] = x;
            var advance = font.ToSizes(places[i].XAdvance);
            var half = advance > IdeographWidth ? advance / 2 : 0;
            var (hidden, cut) = (Script.ClingsLeft(Letters, letter) ? half : 0, Script.ClingsRight(Letters, letter) ? half : 0);
            Glyphs.Add(new Glyph((ushort)infos[i].Codepoint, letter,
                x - ahead[letter] + (font.ToSizes(places[i].XOffset) - hidden) * scale, font.ToSizes(places[i].YOffset) * scale));
            x += (advance - hidden - cut + (mark.IsBold ? BoldAdvance : 0)) * scale;
        }

        while (letter < end) ahead[++letter] = x;
        Runs.Add(new Run(font, mark, scale, start, end, first, Glyphs.Count));
    }

    private void FindBreaks()
    {
        for (var at = 0; at < Letters.Length; at++)
        {
            if (Letters[at] == '\n') Breaks.Add(new Break(WithoutSpaces(at), at + 1, true));
            else if (at > 0 && Letters[at - 1] != '\n' && Script.MayBreak(Letters, at))
                Breaks.Add(new Break(WithoutSpaces(at), at, false));
        }

        Breaks.Add(new Break(WithoutSpaces(Letters.Length), Letters.Length, true));
    }

    private int WithoutSpaces(int end)
    {
        while (end > 0 && Script.IsSpace(Letters[end - 1])) end--;
        return end;
    }
}
