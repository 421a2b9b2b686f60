/*
 * Shows a diagnostics report in a popup and, if the caller wants it, sends it once the player
 * agrees. Open shows the popup while the report is still being made; Fill waits for it and cuts it
 * into rows on a pool thread, and only then does the list appear. The rows are just for reading:
 * what goes to send is the report object itself.
 */
using System.Text;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Lets the player read every letter of a report before it goes.</summary>
public static class ReportReader
{
    private const float Width = 700, Height = 385, Top = 38, Foot = 48, Margin = 14, HeadingHeight = 26;
    private const float LetterSize = 8.5f, LetterWidth = 0.6f, LineSpacing = 1.4f;

    /// <param name="send">Gets what was read; without it the player only reads.</param>
    public static void Open(Stage stage, Task<SupportReport> making, Action<SupportReport>? send = null)
    {
        // Null until Fill is done. The yes button is disabled until then, so send doesn't get a
        // null.
        SupportReport? report = null;
        var popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.InitWithSize(Width, Height);
        popup.CloseByAnswers();
        popup.SetTitle(StringForKey("Diagnostics"));
        popup.ImageView.Node.IsOn = popup.ScrollView.Node.IsOn = false;
        // A popup without send has one button, which works from the start, so the player can leave
        // before the report is ready.
        if (send is null)
        {
            popup.HideNoButton();
            popup.SetYesTitle(StringForKey("Done"));
        }
        else
        {
            popup.SetNoTitle(StringForKey("Cancel"));
            popup.SetYesTitle(StringForKey("Send"));
            popup.SetYesBlock(() => send(report!));
            popup.YesButton.SetEnabled(false);
        }

        popup.Show();
        popup.Await(Fill(), read =>
        {
            // Set before the button is enabled, because a press hands this value on.
            report = read.Report;
            popup.YesButton.SetEnabled(true);
            var room = new Rect(Margin, Top, Width - 2 * Margin, Height - Top - Foot);
            var list = RowsTable.Add(room, popup.PopupView, () => [read.Rows]);
            (list.Spacing, list.FollowsByItself) = (0, false);
        });

        async Task<(SupportReport Report, ListRow[] Rows)> Fill()
        {
            var made = await making.ConfigureAwait(false);
            // Rows uses up the lazy parts right there, so the decoding and cutting happen in
            // Task.Run too.
            return (made, await Task.Run(() => Rows(made)).ConfigureAwait(false));
        }
    }

    private static ListRow[] Rows(SupportReport report) =>
    [
        .. Part("Your Computer", Encoding.UTF8.GetBytes(report.Device)),
        .. Part("Your Game", Encoding.UTF8.GetBytes(report.Text)),
        .. Part("What the Program Did", report.Log),
    ];

    /// <summary>
    /// Gives a heading and then the sheets. The title is the heading's key and also the key of its
    /// translation, so each part needs a different one.
    /// </summary>
    private static IEnumerable<ListRow> Part(string title, byte[] content)
    {
        yield return new ListRow("")
        {
            Key = title, HasFrame = false, CanTap = false, Length = HeadingHeight,
            Content = new ListContent(title, row =>
            {
                var label = UIKit.AddLabel(0, 0, row.Width(), HeadingHeight, row);
                Lettering.Dialog.SetOn(label);
                (label.Text, label.Align) = (StringForKey(title), Align.MiddleLeft);
            }),
        };

        var number = 0;
        // The width in letters: 672 / 8.5 / 0.6 is 131.8, cut to 131 so that a full line still
        // fits.
        foreach (var sheet in ReportLines.Sheets(content, (int)((Width - 2 * Margin) / LetterSize / LetterWidth)))
        {
            // Sheets may have equal text, so title and number together tell them apart.
            var key = (title, ++number);
            yield return new ListRow("")
            {
                Key = key, HasFrame = false, CanTap = false, Length = sheet.Lines.Count * LetterSize * LineSpacing,
                Content = new ListContent(key, row => Show(sheet, row)),
            };
        }
    }

    private static void Show(ReportSheet sheet, Node row)
    {
        var label = UIKit.AddLabel(0, 0, row.Width(), row.Height(), row);
        // The column count holds only for a font whose letters are all 0.6 of their size wide;
        // another font needs another LetterWidth.
        UIKit.SetLabelFont(label, "FiraCode-Regular");
        // The lines are already cut, so the label mustn't wrap them again. Size and line spacing
        // have to match the row's length: eight lines take 8 * 8.5 * 1.4 = 95.2.
        label.Style = label.Style with
        {
            Size = LetterSize, BestFit = false, Spacing = 0, LineSpacing = LineSpacing, Align = Align.UpperLeft, Wraps = false, IsPlain = true,
        };
        (label.Text, label.Colour, label.TakesTouches) = (sheet.Shown, Tint.White, false);
    }
}
