using System.Globalization;

namespace Oravine.Engine;

/// <summary>A text while it is typed: the letters, the caret and what is chosen. Moves by what a player sees as one letter.</summary>
public sealed class TextEntry
{
    private int anchor;

    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>0 is no limit.</summary>
    public int Limit { get; set; }
    public bool HasLines { get; set; }

    public int ChosenStart => Math.Min(anchor, Caret);
    public int ChosenEnd => Math.Max(anchor, Caret);
    public string Chosen => Text[ChosenStart..ChosenEnd];

    public void Replace(string text)
    {
        Text = "";
        Caret = anchor = 0;
        Insert(text);
    }

    /// <summary>Takes the place of what is chosen; beyond the limit nothing is added.</summary>
    public void Insert(string typed)
    {
        RemoveChosen();
        var room = Limit > 0 ? Math.Max(0, Limit - new StringInfo(Text).LengthInTextElements) : int.MaxValue;
        var added = string.Concat(Letters(typed).Take(room));
        Text = Text.Insert(Caret, added);
        Caret += added.Length;
        anchor = Caret;
    }

    public void MoveTo(int place, bool choosing)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!choosing) anchor = Caret;
    }

    public void ChooseAll()
    {
        anchor = 0;
        Caret = Text.Length;
    }

    public void RemoveBefore()
    {
        if (anchor == Caret) anchor = Before(Caret);
        RemoveChosen();
    }

    public void RemoveAfter()
    {
        if (anchor == Caret) anchor = After(Caret);
        RemoveChosen();
    }

    public int Before(int place)
    {
        var last = 0;
        foreach (var start in StringInfo.ParseCombiningCharacters(Text))
            if (start < place) last = start;
        return last;
    }

    public int After(int place) =>
        place >= Text.Length ? Text.Length : place + StringInfo.GetNextTextElementLength(Text, place);

    private void RemoveChosen()
    {
        var start = ChosenStart;
        Text = Text.Remove(start, ChosenEnd - start);
        Caret = anchor = start;
    }

    private IEnumerable<string> Letters(string typed)
    {
        var elements = StringInfo.GetTextElementEnumerator(typed.ReplaceLineEndings("\n"));
        while (elements.MoveNext())
        {
            var letter = elements.GetTextElement();
            if (letter == "\n" ? HasLines : !char.IsControl(letter[0])) yield return letter;
        }
    }
}
