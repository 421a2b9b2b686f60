/*
 * Builds the rows that the help screen shows for the support desk: one for each conversation, and
 * a single row that begins a new letter. Both public methods give an empty collection when there
 * is no desk, so callers can leave out the section. A conversation's state is worked out by Status
 * as a plain word, which AddStatus then translates and draws, with a red dot for a new reply.
 */
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What lists show of the support desk. Without its address that is nothing.</summary>
public static class SupportRows
{
    private const float Height = 34, Margin = 14, StatusWidth = 110, DotSize = 7;

    /// <summary>The player's conversations. A tap opens one.</summary>
    public static IReadOnlyCollection<ListRow> Threads(Stage stage) => AppDelegate.Instance.Services.Online.Support is { } support
        ? [.. support.Threads.Select(thread => Row(stage, thread, Status(support, thread)))]
        : [];

    /// <summary>The way to a person.</summary>
    /// <param name="subject">What the player was looking for.</param>
    public static IReadOnlyCollection<ListRow> Contact(Stage stage, Func<string>? subject = null) => !stage.HasSupport() ? [] :
    [
        new("")
        {
            // The subject is asked for at the tap, not when the row is made; without one the
            // letter starts with an empty subject.
            Key = nameof(Contact), Length = Height, Tapped = () => NewTicket.Begin(stage, subject?.Invoke() ?? ""),
            Content = new ListContent(nameof(Contact), row =>
            {
                var label = AddLabel(Margin, row.Width() - 2 * Margin, Align.Centre, row);
                (label.Text, label.Colour) = (StringForKey("Contact Customer Support"), LMColors.LMColorBlueGlow);
            }),
        },
    ];

    /// <summary>
    /// An unread reply comes before all else. Otherwise the last message decides: "Sent" if the
    /// player wrote it, "Read" if not, and also "Read" for a thread without messages. The words are
    /// keys for StringForKey, and AddStatus compares with "New Reply", so a change here must be
    /// made there too.
    /// </summary>
    private static string Status(Solvane support, SolvaneThread thread) =>
        support.HasUnreadMessages(thread) ? "New Reply" : thread.Messages is [.., { IsFromPlayer: true }] ? "Sent" : "Read";

    private static ListRow Row(Stage stage, SolvaneThread thread, string status) => new("")
    {
        Key = thread.ThreadID, Length = Height, Tapped = () => stage.OpenSupportThread(thread),
        Content = new ListContent((thread.ThreadID, thread.Subject, status), row =>
        {
            // Three margins: left, between subject and status, and right. In a row 400 wide the
            // subject runs from 14 to 262 and the status from 276 to 386.
            var subject = AddLabel(Margin, row.Width() - StatusWidth - 3 * Margin, Align.MiddleLeft, row);
            (subject.Text, subject.Colour) = (thread.Subject, Tint.White);
            subject.Style = subject.Style with { IsPlain = true, BestFit = false, Wraps = false, EndsInDots = true };
            AddStatus(status, row);
        }),
    };

    private static void AddStatus(string status, Node row)
    {
        var (isNew, left) = (status == "New Reply", row.Width() - StatusWidth - Margin);
        var label = AddLabel(left, StatusWidth, Align.MiddleRight, row);
        UIKit.SetLabelSize(label, 12);
        (label.Text, label.Colour) = (StringForKey(status), isNew ? Tint.White : LMColors.LMColorBlueGlow);
        if (!isNew) return;

        // The status is aligned to the right, so its words begin at their own width before the
        // right edge, and the dot ends 5 before them. With left 276 and words 60 wide they begin
        // at 326 and the dot at 314. The width must be read after size and text are set.
        var dot = UIKit.AddImage(left + StatusWidth - label.PreferredWidth - DotSize - 5, (Height - DotSize) / 2, DotSize, DotSize, row);
        (dot.IsRound, dot.Colour, dot.TakesTouches) = (true, LMColors.RedDot, false);
    }

    /// <summary>
    /// Touches are turned off so that a tap on the words counts for the row.
    /// </summary>
    private static Label AddLabel(float x, float width, Align align, Node row)
    {
        var label = UIKit.AddLabel(x, 0, width, Height, row);
        Lettering.Dialog.SetOn(label);
        (label.Align, label.TakesTouches) = (align, false);
        return label;
    }
}
