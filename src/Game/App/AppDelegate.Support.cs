using Oravine.Engine;

namespace Oravine.Game;

// What goes to the support desk whatever screen is open by then.
public sealed partial class AppDelegate
{
    /// <summary>How the game stands now, with the program's log.</summary>
    public Task<SupportReport> MakeSupportReport() => SupportReport.Make(Services.Surroundings, CurrentGame, Journal, PlayerID);

    /// <summary>The player hears of it only when it fails.</summary>
    public void SendSupportReport(Solvane support, SolvaneThread thread, SupportReport report) =>
        TellIfLost(support.SendReport(thread, report), 100);

    public void SendSupportPicture(Solvane support, SolvaneThread thread, byte[] picture) =>
        TellIfLost(support.SendPicture(thread, picture), 107);

    private void TellIfLost(Task<bool> sending, int errorCode) => this.Await(sending, isAccepted =>
    {
        if (!isAccepted) Stage.ShowErrorPopup("Failed to send message.", errorCode);
    });
}
