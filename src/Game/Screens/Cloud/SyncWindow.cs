using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Covers the screen while the player waits for the cloud.</summary>
internal sealed class SyncWindow : IDisposable
{
    private readonly LMPopup popup;

    /// <param name="title">In English, as the summary, to be looked up.</param>
    public SyncWindow(
        Stage stage, string title = "Sync In Progress - Do Not Turn Off Your Device", string summary = "Syncing With Cloud. Please Wait.")
    {
        popup = stage.ShowLoadingPopup(title, summary);
        popup.SummaryLabel.Align = Align.Centre;
        popup.DontDestroy();
    }

    /// <summary>May be called again.</summary>
    public void Dispose()
    {
        if (popup.IsAlive) popup.DismissPopupAnimated(animated: true);
    }
}
