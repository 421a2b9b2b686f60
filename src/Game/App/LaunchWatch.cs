using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Helps a player whose game doesn't get past its start picture: it writes into the log what stands on the screen, and tells him where the
/// log lies. Only he can send it.
/// </summary>
internal sealed class LaunchWatch(PlayerServices services) : Component
{
    private const float UsualSeconds = 60;

    /// <summary>For the staff, who know what it means.</summary>
    private const string Subject = "Star Screen Of DEATH";

    private int secondsWaited;

    private bool HasLaunched => Stage.Scenes.Active is not ("" or nameof(SplashScreen)) && Stage.First<FrontDoorViewController>() is null;

    /// <summary>The game waits for the player, not he for the game.</summary>
    private bool IsPlayerAsked => Stage.First<ConsentPanel>() is not null || Stage.First<TRPopupView>() is not null
        || (Stage.First<FrontDoorViewController>() is not null && Stage.First<Connecting>() is null);

    protected override void OnStarted() => Repeat(nameof(Look), 1, 1, Look);

    private void Look()
    {
        if (HasLaunched)
        {
            Node.Destroy();
            return;
        }

        if (IsPlayerAsked || ++secondsWaited < services.Quillet.GetValue("ssod_detection_time", UsualSeconds)) return;

        Node.Destroy();
        if (!services.Quillet.GetValue("ssod_detection_enabled", true)) return;
        DescribeScreen();
        ShowLog();
    }

    private void DescribeScreen()
    {
        var computer = SupportLetter.Device(services.Surroundings.Version, account: null).Select(field => $"{field.Key}: {field.Value}");
        Log.Write($"STAR SCREEN DETECTED! {string.Join(", ", computer)}. These things are on it:");
        foreach (var thing in Stage.Root.WithAllBelow().Concat(Stage.Kept.WithAllBelow()))
            Log.Write($"    {thing.Name} - {string.Join(", ", thing.Components.Select(part => part.GetType().Name))}");
    }

    /// <param name="canShow">Without a program for folders the path stays to be read.</param>
    private void ShowLog(bool canShow = true)
    {
        var log = Path.Combine(services.Archive.ArchivePath, Lanternis.FileName);
        var text = StringForKey(
            "Something has gone wrong, and Oravine can't finish its start. What it has done so far stands in this file:\n\n%@", log);
        if (services.Online.Settings.SupportMail is { Length: > 0 } address)
            text += $"\n\n{StringForKey("We would like to mend this. Please send the file to %@.", address)}";

        PopupButton wait = new(StringForKey("Keep Waiting"));
        PopupButton folder = new(StringForKey("Show Folder"), () => FileManager.ShowFolderOf(log, AppDelegate.Instance, () => ShowLog(false)))
        {
            IsOff = !canShow,
        };
        PopupButton send = new(StringForKey("Send Diagnostics"), () => AppDelegate.Instance.OfferSupportReport(Subject));
        var canSend = services.Online is { Support: not null, IsAllowed: true };
        Stage.Show(new Popup(StringForKey("Error"), text, "Error", null, canSend ? [send, wait, folder] : [folder, wait]));
    }
}
