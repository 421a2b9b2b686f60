/*
 * Turns the FAQ into list rows: its categories, the questions of one category, the questions that
 * match a search, or one answer with links to further questions. The rows of questions and
 * categories come from Row, those below an answer from Link, and both report taps through the
 * callbacks given. The answer's height must be known before its row is made, so Answer measures
 * the text with a passing label and remembers the last result.
 */
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The questions that players ask, as rows of a list, and the answers to them.</summary>
/// <param name="width">Of the list.</param>
internal sealed class QuestionRows(FAQ faq, LMGame game, Length width, Action<FAQEntry> tapped)
{
    private const float Height = 31, Left = 10, DashWidth = 8, TextLeft = 28, LineHeight = 0.75f, LetterSize = 15;
    private const float AnswerTop = 6, AnswerSize = 13, AnswerGap = 14, LinkSize = 12, LinkHeight = 23;

    /// <summary>The answer that was read last, and how high it is.</summary>
    private (string Text, float Height) measured;

    public ListRow[] Groups(Action<FAQCategory> opened) =>
        [.. faq.Categories.Select(group => Row(group, StringForKey(group.Title), () => opened(group)))];

    public ListRow[] Of(FAQCategory group) => [.. group.Entries.Select(entry => Row(entry, StringForKey(entry.Question), () => tapped(entry)))];

    /// <summary>What was looked for is white.</summary>
    public ListRow[] Found(FAQSearch wanted) =>
    [
        .. from category in faq.Categories
           from entry in category.Entries
           let marked = wanted.Mark(StringForKey(entry.Question), "<color=#FFFFFF>", "</color>")
           where marked is not null
           select Row(entry, marked, () => tapped(entry)),
    ];

    /// <summary>As it holds now, with the questions to which it leads.</summary>
    /// <param name="screen">Lends its letters for measuring.</param>
    public ListRow[] Answer(FAQEntry entry, Node screen)
    {
        // The text is read from the present game and can change for the same entry, which is why
        // the remembered height goes by the text and not by the entry.
        var text = entry.Read(game);
        if (text != measured.Text)
        {
            // A real label is laid out on the screen, measured, and destroyed at once. Text 80
            // high makes a row of 6 + 80 + 14 = 100.
            var sample = AddAnswer(text, screen);
            measured = (text, AnswerTop + sample.PreferredHeight + AnswerGap);
            sample.Node.DestroyNow();
        }

        return
        [
            new("") { Key = entry, CanTap = false, HasFrame = false, Length = measured.Height, Content = new(text, row => AddAnswer(text, row)) },
            .. entry.Further.Select(question => Link(faq.EntryFor(question)!)),
        ];
    }

    /// <summary>Parts what follows from the questions above.</summary>
    public static ListRow Space() => new("") { Key = nameof(Space), HasFrame = false, CanTap = false, Length = AnswerGap };

    /// <summary>
    /// Used for measuring as well as for showing. Both must have the same width and style, or the
    /// lines would break differently and the row's height would be wrong.
    /// </summary>
    private Label AddAnswer(string text, Node parent)
    {
        var label = UIKit.AddLabel(Left, AnswerTop, width - Left, parent.Height() - AnswerTop, parent);
        Lettering.LongText.SetOn(label);
        label.Style = label.Style with { BestFit = false, Size = AnswerSize, Align = Align.UpperLeft };
        (label.Text, label.Colour, label.TakesTouches) = (text, Tint.White, false);
        return label;
    }

    /// <summary>
    /// The content is identified by key and text together, because Found gives the same entry a
    /// differently marked text for each search.
    /// </summary>
    private ListRow Row(object key, string text, Action tapped) => new("")
    {
        Key = key, HasFrame = false, IsOpen = true, Length = Height, Tapped = tapped,
        Content = new((key, text), row =>
        {
            // The dash lies in the middle of the row, at (31 - 1) / 2 = 15, and the line at its
            // foot, at 30.25.
            var dash = UIKit.AddImage(Left, (Height - 1) / 2, DashWidth, 1, row);
            var line = UIKit.AddImage(Left, Height - LineHeight, width - Left, LineHeight, row);
            (line.Drawing, line.KeepsAspect) = (Shapes.Underline, false);
            (dash.TakesTouches, line.TakesTouches) = (false, false);
            // Only the words and the dash change colour with the row; the line keeps its own.
            row.Add(new LitWords(AddWords(text, TextLeft, LetterSize, row), dash));
        }),
    };

    /// <summary>
    /// Needs an entry that exists, since its question is read when the content is built. The link
    /// tag only marks the words: they take no touches, so a tap goes to the row and its Tapped.
    /// </summary>
    private ListRow Link(FAQEntry entry) => new("")
    {
        Key = entry, HasFrame = false, IsOpen = true, Length = LinkHeight, Tapped = () => tapped(entry),
        Content = new(entry, row => row.Add(new LitWords(AddWords($"<link=\"?\">{StringForKey(entry.Question)}</link>", Left, LinkSize, row)))),
    };

    private Label AddWords(string text, float left, float size, Node row)
    {
        // Leaves 5 free at the right end. The words don't wrap, because the row's height is fixed.
        var words = UIKit.AddLabel(left, 0, width - left - Left / 2, row.Height(), row);
        (Lettering.Dialog with { Size = size }).SetOn(words);
        (words.Text, words.Align, words.Wraps, words.TakesTouches) = (text, Align.MiddleLeft, false, false);
        return words;
    }

    /// <summary>Glow can't be read on glow: it turns white with its row.</summary>
    private sealed class LitWords(params Graphic[] parts) : Component
    {
        protected override void OnStep()
        {
            // Read anew in each step, as the light of the cell changes. Zero, also used when there
            // is no cell above, gives the blue glow, and one gives white.
            var light = Node.GetAbove<ListCell>()?.Light ?? 0;
            foreach (var part in parts) part.Colour = Tint.Mix(LMColors.LMColorBlueGlow, Tint.White, light);
        }
    }
}
