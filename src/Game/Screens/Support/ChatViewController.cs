/*
 * Shows one support thread and lets the player answer it with words, a picture or a diagnostics
 * report. OnStarted builds the controls, fetches the draft and sets up the polling; after that
 * OnStep reads the thread and the outgoing message from the support service and passes both to the
 * conversation. The messages belong to the service, and this screen owns just the text in the
 * field. That text starts as the stored draft, leaves through Send, comes back if it is refused,
 * and is stored again when the screen is destroyed.
 */
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>One conversation with the support desk.</summary>
/// <param name="threadID">The server's number for it.</param>
public sealed class ChatViewController(int threadID) : ViewController, IHearsBack
{
    private const float Margin = 20, TitleHeight = 44, FieldHeight = 34, TallestField = 110, Gap = 8, SendWidth = 84, ReportWidth = 140;
    private const int LongestMessage = 10_000;
    private const double SecondsBetweenPolls = 30;

    /// <summary>An input method that ends a word with Enter hands the word over only after it.</summary>
    private const double SecondsForAWord = 0.15;

    private readonly Solvane support = App.Services.Online.Support ?? throw new InvalidOperationException("There is no support desk.");
    private Conversation conversation = null!;
    private WritingField field = null!;
    private TRButton clip = null!, report = null!, send = null!;

    /// <summary>Letters lie on the ground.</summary>
    protected override GlobePlace? Sky => GlobePlace.Horizon with { LowerDusk = 0.5f };

    /// <summary>
    /// Looked up anew at each use and null while the service doesn't know the number, so callers
    /// test it first and then work with that one object.
    /// </summary>
    private SolvaneThread? Thread => support.ThreadByID(threadID);

    public bool OnBack()
    {
        Stage.OpenSupportThreads();
        return true;
    }

    protected override void OnStarted()
    {
        Roads.AddBackButton(SafeArea, () => OnBack());
        var title = UIKit.AddLabel(TitleHeight, 0, SafeArea.Width() - 2 * TitleHeight, TitleHeight, SafeArea);
        Lettering.ScreenTitle.SetOn(title);
        (title.Text, title.Colour) = (StringForKey("Support Message"), Tint.White);

        var messages = SafeArea.AddChild("Messages");
        UIKit.SetToRect(Margin, TitleHeight, SafeArea.Width() - 2 * Margin, SafeArea.Height() - TitleHeight, messages);
        conversation = messages.Add<Conversation>();

        clip = UIKit.AddLMButton(Margin, 0, FieldHeight, FieldHeight, SafeArea);
        var sign = UIKit.AddImage(9, 9, FieldHeight - 18, FieldHeight - 18, clip.Node);
        (sign.PictureName, sign.TakesTouches) = ("PaperClip", false);
        clip.Clicked += () => PicturePicker.Open(Stage, support, SendPicture);

        field = WritingField.Add(Margin + FieldHeight + Gap, 0, SendWidth, FieldHeight, SafeArea);
        Write(support.TakeDraft(threadID));
        field.Field.Submitted += () =>
        {
            // The text at the moment of Enter is compared with the text 0.15 seconds later. If an
            // input method has added its word meanwhile, the two differ and nothing is sent: that
            // Enter only ended the word.
            var written = field.Text;
            After(SecondsForAWord, () =>
            {
                if (field.Text == written) Send();
            }, nameof(Send));
        };

        report = Prefabs.LMButton(SafeArea, ButtonLook.Clear);
        UIKit.SetToRect(0, 0, ReportWidth, FieldHeight, report.Node);
        UIKit.SetLabelSize(report.Label!, FieldHeight / 2);
        report.Text = StringForKey("Send Diagnostics");
        report.Clicked += ReadReport;
        send = UIKit.AddLMButton(SafeArea.Width() - Margin - SendWidth, 0, SendWidth, FieldHeight, SafeArea);
        send.Text = StringForKey("Send");
        send.Clicked += Send;
        Lettering.MakeEven(report.Label!, send.Label!);

        Repeat(nameof(Solvane.UpdateSupport), 0, SecondsBetweenPolls, () => support.UpdateSupport());
        Stage.Input.FocusOn(field.Field);
    }

    protected override void OnStep()
    {
        if (Thread is not { } thread) return;

        var outgoing = support.Outgoing(threadID);
        // Cheap enough for each step, because Show returns at once when it gets the same thread
        // object and the same outgoing text as before.
        conversation.Show(thread, outgoing);
        support.MarkSeen(thread);
        // Offered only if the last message is from the staff and nothing is on its way. A thread
        // without messages doesn't match the pattern, so the button stays off.
        report.Node.IsOn = outgoing is null && thread.Messages is [.., { IsFromPlayer: false }];
        send.SetEnabled(outgoing is null);
        Arrange();
    }

    /// <summary>What wasn't sent waits for him.</summary>
    protected override void OnDestroyed() => support.KeepDraft(threadID, field?.Text ?? "");

    private void Arrange()
    {
        // The field grows upwards with its text from 34 to 110, since its lower edge is fixed.
        var height = Math.Clamp(field.WholeHeight, FieldHeight, TallestField);
        var (bottom, right) = (SafeArea.Height() - 10, send.Node.Left() - Gap);
        foreach (var button in new[] { clip, send }) button.Node.SetTop(FieldHeight - bottom);
        // While the report button shows, it takes its 140 and a gap of 8 from the right end of the
        // field.
        if (report.Node.IsOn)
        {
            UIKit.SetToRect(right - ReportWidth, bottom - FieldHeight, ReportWidth, FieldHeight, report.Node);
            right -= ReportWidth + Gap;
        }

        UIKit.SetToRect(field.Node.Left(), bottom - height, right - field.Node.Left(), height, field.Node);
        // The conversation gets what is left between title and field. With a safe area 375 high
        // and a field of 34, that is 365 - 34 - 44 - 8 = 279.
        conversation.SetHeight(bottom - height - TitleHeight - Gap);
    }

    /// <summary>One message after the other. What isn't accepted is back in the field, before what was written since.</summary>
    private void Send()
    {
        // Tested here too, because Enter gets here without the send button and so isn't stopped
        // when that is disabled.
        if (Thread is not { } thread || support.Outgoing(threadID) is not null) return;

        // Taken before the field is emptied. Blank text is cleared away as well, but goes no
        // further.
        var written = field.Text;
        Write("");
        Stage.Input.FocusOn(field.Field);
        if (string.IsNullOrWhiteSpace(written)) return;

        this.Await(support.Write(thread, written), isAccepted =>
        {
            if (isAccepted) return;
            // The refused text is fetched as the draft and joined in front of what the field holds
            // by now, so neither is lost.
            Write(SolvaneSupport.Join(support.TakeDraft(threadID), field.Text));
            Stage.ShowErrorPopup("Failed to send message.", 116, () => Stage.Input.FocusOn(field.Field));
        });
    }

    /// <summary>What comes back always finds room.</summary>
    private void Write(string text)
    {
        // The limit is set before the text, so that a long one fits. If 12,000 letters come back,
        // the limit becomes 12,000; the next Write of a short text brings it down to 10,000 again.
        field.Field.Limit = Math.Max(LongestMessage, text.Length);
        field.Text = text;
    }

    private void SendPicture(byte[] picture)
    {
        if (Thread is not { } thread) return;

        var waiting = Stage.ShowLoadingPopup("Please Wait", "Uploading Image", "Icon_Camera");
        this.Await(support.SendPicture(thread, picture), isAccepted =>
        {
            // The waiting popup goes whether the picture was accepted or not, and before an error
            // is shown.
            waiting.Node.Destroy();
            if (!isAccepted) Stage.ShowErrorPopup("Failed to send message.", 107);
        });
    }

    /// <summary>He reads it before it goes.</summary>
    private void ReadReport() => ReportReader.Open(Stage, App.MakeSupportReport(), read =>
    {
        if (Thread is { } thread) App.SendSupportReport(support, thread, read);
    });
}
