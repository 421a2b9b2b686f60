using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// Worlds from the cloud come into the player's folder: all that works there is closed, and the program begins anew in the same window. The
/// player stays signed in.
/// </summary>
internal sealed class Restart(AppDelegate former, FetchedSaves saves, CloudOption option) : Component
{
    public const string NothingChanged =
        "There was a Cloud Save error. You can try again or if the issue persists please contact support. Thank you!";

    private SyncWindow? window;

    /// <param name="saves">That were found in the cloud.</param>
    public static void With(AppDelegate app, FetchedSaves saves, CloudOption option)
    {
        var stage = app.Stage;
        stage.Scenes.Add(nameof(Restart), root =>
        {
            root.AddChild("Canvas").Add<Canvas>();
            root.Add(new Restart(app, saves, option));
        });
        stage.Scenes.Load(nameof(Restart));
    }

    /// <summary>No other screen is open any more.</summary>
    protected override void OnStarted()
    {
        window = new SyncWindow(Stage, summary: "Please wait while your games are restored from the cloud. Thank you!");
        After(0.2, Exchange);
    }

    protected override void OnDestroyed() => window?.Dispose();

    private void Exchange()
    {
        var (services, folder, clock, language) = (former.Services, former.Archive.ArchivePath, Stage.Clock, LMLocalization.CurrentLanguage());
        Stage.First<WaitingPopups>()?.Node.DestroyNow();
        services.LeavesPlanets = true;
        former.Sky.Node.MoveTo(Node); // his planet stays while he waits
        former.Node.DestroyNow();
        this.InBackground(
            () => (new CloudExchange(saves.Set!.Folder.Beside(folder), clock).Take(saves.Set, option, saves.Note), services.Anew(services.Planets)),
            ready => Open(ready.Item1, ready.Item2),
            error =>
            {
                Log.Error("Opening the player's saves", error);
                new FolderNotice(Stage, folder, language, former.Quit).Open();
            });
    }

    private void Open(bool hasTaken, PlayerServices services)
    {
        services.GoOnFrom(former.Services);
        former.Sky.Node.DestroyNow();
        var app = AppDelegate.Open(Stage, services, showsSplash: false);
        (app.Quit, app.IsTesterDevice, app.Journal) = (former.Quit, former.IsTesterDevice, former.Journal);
        if (!hasTaken) app.After(1, () => app.Stage.ShowErrorPopup(NothingChanged, 109));
    }
}
