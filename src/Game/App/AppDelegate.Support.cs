using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// What goes to the support desk whatever screen is open by then.
public sealed partial class AppDelegate
{
    /// <summary>How the game stands now, with the program's log.</summary>
    public Task<SupportReport> MakeSupportReport()
    {
        var cloud = Cloud is null ? null : new CloudStanding(Cloud.IsSignedIn, Services.Device.LoadFloat(LMConstants.LastCloudUploadSizeKey));
        return SupportReport.Make(Services.Surroundings, CurrentGame, cloud, Journal, PlayerID, Services.Online.Support?.Account());
    }

    /// <summary>Lets the player read the report, and send it if there is somebody to read it. It opens a conversation of its own.</summary>
    /// <param name="subject">Of that conversation.</param>
    public void OfferSupportReport(string subject)
    {
        Action<SupportReport>? send = Services.Online.Support is { } support ? report => SendInNewThread(support, subject, report) : null;
        ReportReader.Open(Stage, MakeSupportReport(), send);
    }

    /// <summary>The player hears of it only when it fails.</summary>
    public void SendSupportReport(Solvane support, SolvaneThread thread, SupportReport report) =>
        TellIfLost(support.SendReport(thread, report), 100);

    public void SendSupportPicture(Solvane support, SolvaneThread thread, byte[] picture) =>
        TellIfLost(support.SendPicture(thread, picture), 107);

    private void SendInNewThread(Solvane support, string subject, SupportReport report)
    {
        var waiting = Stage.ShowLoadingPopup("Creating New Issue", "Busy, please wait.");
        this.Await(Send(), isAccepted =>
        {
            waiting.Node.Destroy();
            if (!isAccepted) Stage.ShowErrorPopup("Failed to send message.", 100);
            else Stage.Show(new Popup(StringForKey("Thank you!"), StringForKey("Sent Diagnostics!"), "Chat"));
        });

        async Task<bool> Send() =>
            await support.Begin(IssueType.Bug, subject, "", subject).ConfigureAwait(false) is { } thread
            && await support.SendReport(thread, report).ConfigureAwait(false);
    }

    private void TellIfLost(Task<bool> sending, int errorCode) => this.Await(sending, isAccepted =>
    {
        if (!isAccepted) Stage.ShowErrorPopup("Failed to send message.", errorCode);
    });
}
