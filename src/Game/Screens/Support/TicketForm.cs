/*
 * Lets the player write the first letter to the support desk, with a picture and a report if
 * wanted. Open puts the form on a new popup, Fill lays out its parts, and Submit checks the three
 * texts and asks the desk for a new thread. Picture and report belong to a thread, so SendTheRest
 * sends them once the desk has returned one, and then opens the conversation. Until then they wait
 * in the fields picture and report.
 */
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The letter that begins a conversation with the support desk, and what goes along with it.</summary>
internal sealed class TicketForm(Solvane support, IssueType type, string subject) : Component
{
    /// <summary>
    /// The rows begin at 53, 98 and 143. The message ends at 143 + 109 = 252, above the buttons at
    /// 270, and the fields end at 172 + 418 = 590, which leaves the same margin of 10 as on the
    /// left.
    /// </summary>
    private const float Width = 600, Height = 315, RowTop = 53, RowStep = 45, FieldHeight = 34, MessageHeight = 109;
    private const float LabelLeft = 10, LabelWidth = 151, FieldLeft = 172, FieldWidth = 418, ButtonTop = 270, ButtonHeight = 34;
    private const float ClipSize = 26, ClipRoom = 42, ClipTop = 181, AttachmentWidth = 78, SmallGap = 6;
    private const int LongestName = 40, LongestSubject = 100, LongestMessage = 10_000;

    private static readonly Tint Missing = Tint.Hex(0xFF9797);

    private LMPermissionPopup popup = null!;
    private InputField name = null!, title = null!;
    private WritingField message = null!;
    private Label attachment = null!;
    /// <summary>
    /// Null while nothing is attached.
    /// </summary>
    private byte[]? picture;
    /// <summary>
    /// Set together with sendsReport in AddReport; both stay null for types without a report.
    /// </summary>
    private Task<SupportReport>? report;
    private LMToggleButton? sendsReport;

    private Node Panel => popup.PopupView;

    /// <summary>Questions and ideas need no look at the game.</summary>
    private bool HasReport => type is IssueType.Purchase or IssueType.Bug or IssueType.Other;

    public static void Open(Stage stage, Solvane support, IssueType type, string subject)
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage, nameof(TicketForm));
        popup.InitWithSize(Width, Height);
        popup.Node.Add(new TicketForm(support, type, subject)).Fill(popup);
        popup.Show();
    }

    private void Fill(LMPermissionPopup opened)
    {
        // Must come first, since Panel, and with it each part added below, goes through popup.
        popup = opened;
        popup.SetDismissable(false);
        popup.SetTitle(StringForKey("Submit New Ticket"));
        popup.ImageView.Node.IsOn = popup.ScrollView.Node.IsOn = false;
        AddNameHelp(AddLabel("Username:", 0));
        AddLabel("Subject:", 1);
        AddClip(AddLabel("Message:", 2));
        name = AddField(0, LongestName);
        title = AddField(1, LongestSubject);
        title.Text = subject;
        message = WritingField.Add(FieldLeft, RowTop + 2 * RowStep, FieldWidth, MessageHeight, Panel);
        message.Field.Limit = LongestMessage;
        if (HasReport) AddReport();

        popup.SetNoTitle(StringForKey("Cancel"));
        popup.SetYesTitle(StringForKey("Submit"));
        // What the button did before is taken off, so that a tap runs just Submit, which may
        // refuse an unfinished letter and leave it open.
        popup.YesButton.RemoveActions();
        popup.YesButton.Clicked += Submit;
        // Two buttons with a gap of 10 fill the width of the fields: 204 each, from 172 and from
        // 386.
        var half = (FieldWidth - 10) / 2;
        UIKit.SetToRect(FieldLeft, ButtonTop, half, ButtonHeight, popup.NoButton.Node);
        UIKit.SetToRect(FieldLeft + half + 10, ButtonTop, half, ButtonHeight, popup.YesButton.Node);
        name.Focus();
    }

    private InputField AddField(int row, int limit)
    {
        var field = Prefabs.InputField(Panel);
        UIKit.SetToRect(FieldLeft, RowTop + row * RowStep, FieldWidth, FieldHeight, field.Node);
        WritingField.SetLetters(field);
        field.Limit = limit;
        return field;
    }

    private Label AddLabel(string caption, int row)
    {
        var label = UIKit.AddLabel(LabelLeft, RowTop + row * RowStep, LabelWidth, FieldHeight, Panel);
        Lettering.Dialog.SetOn(label);
        (label.Text, label.Colour, label.Align) = (StringForKey(caption), Tint.White, Align.MiddleRight);
        return label;
    }

    /// <summary>
    /// The caption must already have its text and lettering, because the icon's place is read from
    /// the laid-out line. If the letters begin 80 into the label, the icon runs from 54 to 88, just
    /// before them at 90.
    /// </summary>
    private void AddNameHelp(Label caption)
    {
        // Where the letters begin: the empty half of a Chinese colon hangs out on the right.
        var help = UIKit.AddIconButton(LabelLeft + caption.Layout.Lines[0].X - FieldHeight - 2, RowTop, FieldHeight, "Question", 22, Panel);
        help.Clicked += () => Stage.Show(new Popup(StringForKey("Username"), StringForKey(
            "We don't track your personal information, which means we don't know your name. This field is just asking, what should we call you in "
            + "conversation?\n\nIt can be your full name, just your personal name, or a made-up username. Whatever you're comfortable with.")));
    }

    private void AddClip(Label caption)
    {
        // The captions end at 161. The clip is centred under the words, or under the line below it
        // if that is wider: for words 60 wide, 161 - 78 / 2 = 122. So that line does not reach
        // past 161 into the fields.
        var centre = LabelLeft + LabelWidth - Math.Max(caption.PreferredWidth, AttachmentWidth) / 2;
        var clip = UIKit.AddIconButton(centre - ClipRoom / 2, ClipTop, ClipRoom, "PaperClip", ClipSize, Panel);
        // Checked at each tap, so removal is offered just when there is a picture to remove.
        clip.Clicked += () => PicturePicker.Open(Stage, support, Attach, picture is null ? null : () => Attach(null));

        attachment = UIKit.AddLabel(centre - AttachmentWidth / 2, ClipTop + ClipRoom - 2, AttachmentWidth, 15, Panel);
        Lettering.RowLine.SetOn(attachment);
        attachment.Colour = Tint.White;
        // Writes "None", and so needs the label made above.
        Attach(null);
    }

    private void Attach(byte[]? chosen)
    {
        picture = chosen;
        attachment.Text = StringForKey(chosen is null ? "None" : "File Attached");
    }

    /// <summary>It is made now, so that what he reads is what goes.</summary>
    private void AddReport()
    {
        report = AppDelegate.Instance.MakeSupportReport();
        var width = (LabelWidth - SmallGap) / 2;
        sendsReport = UIKit.AddToggleButton(LabelLeft, ButtonTop, width, ButtonHeight, Panel);
        sendsReport.SetIsToggled(true);
        sendsReport.TextLabel.Text = StringForKey("Diagnostics");

        var read = Prefabs.LMButton(Panel, ButtonLook.Clear);
        UIKit.SetToRect(LabelLeft + width + SmallGap, ButtonTop, width, ButtonHeight, read.Node);
        read.Text = StringForKey("View Report");
        // The reader gets the same task that is sent later, whether or not it has finished.
        read.Clicked += () => ReportReader.Open(Stage, report);
        UIKit.SetLabelSize(read.Label!, 12);
        UIKit.SetLabelSize(sendsReport.TextLabel, 12);
        Lettering.MakeEven(sendsReport.TextLabel, read.Label!);
    }

    private void Submit()
    {
        // Trimmed, so that spaces alone count as missing.
        var (nickname, about, letter) = (name.Text.Trim(), title.Text.Trim(), message.Text.Trim());
        // Listed from the bottom up, so that the last one missing is the topmost on the form. If
        // subject and message are empty, the list is message, title, null, and the title gets the
        // focus. The array runs all three checks, so each missing field turns red at once.
        var missing = new[] { Check(message.Node, message.Field, letter), Check(title.Node, title, about), Check(name.Node, name, nickname) };
        if (missing.LastOrDefault(field => field is not null) is { } first)
        {
            Stage.Input.FocusOn(first);
            return;
        }

        Log.Write($"Submitting issue of type: {type}");
        NewTicket.NoteTime(Stage.Clock.UtcNow);
        var waiting = Stage.ShowLoadingPopup("Creating New Issue", "Busy, please wait.");
        // No thread means failure: the player is told, and picture and report are not sent.
        this.Await(support.Begin(type, about, nickname, letter), thread =>
        {
            waiting.Node.Destroy();
            if (thread is null) Stage.ShowErrorPopup("Failed to create new issue", 118);
            else SendTheRest(thread);
        });
    }

    /// <summary>Red paper wants to be written on.</summary>
    private static InputField? Check(Node paper, InputField field, string text)
    {
        // Also turns white again what has been filled in since the last try. The paper comes as a
        // parameter of its own because the message's lies on another node than its field.
        paper.Get<Image>()!.Colour = text == "" ? Missing : Tint.White;
        return text == "" ? field : null;
    }

    private void SendTheRest(SolvaneThread thread)
    {
        var app = AppDelegate.Instance;
        if (picture is not null) app.SendSupportPicture(support, thread, picture);
        // The report may still be in the making. The app waits for it, not this form, because the
        // next step leaves for the conversation.
        if (report is not null && sendsReport!.IsToggled) app.Await(report, made => app.SendSupportReport(support, thread, made));
        Stage.OpenSupportThread(thread);
    }
}
