using Oravine.Core;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Tells that something failed, and covers the screen while something takes long.</summary>
public static class ErrorManager
{
    /// <param name="summary">In English, to be looked up; may be missing.</param>
    /// <param name="dismissAction">Runs once, when the player has closed it.</param>
    public static LMPopup ShowErrorPopup(this Stage stage, string? summary, int errorCode, Action? dismissAction = null)
    {
        Log.Write($"Showing error popup with error code: {errorCode}");
        var account = stage.First<AppDelegate>()?.Services.Account.Player is { } player ? $"{player.UserID}" : StringForKey("Not signed in");
        var text = $"{StringForKey("Error code: %@", $"{errorCode}")}\n{StringForKey("Cloud ID: ")}{account}";
        var popup = New(stage, "ErrorPopup", "Error", string.IsNullOrEmpty(summary) ? text : $"{StringForKey(summary)}\n{text}", "Error");
        popup.SetTapToDismiss(true, dismissAction);
        popup.Show();
        return popup;
    }

    /// <summary>Stays until whoever asked for it destroys its node.</summary>
    /// <param name="title">In English, as the summary, to be looked up.</param>
    public static LMPopup ShowLoadingPopup(this Stage stage, string title, string summary, string? icon = null)
    {
        var popup = New(stage, "LoadingPopup", title, StringForKey(summary), icon);
        popup.SetTapToDismiss(false);
        popup.Show();
        return popup;
    }

    private static LMPopup New(Stage stage, string name, string title, string text, string? picture)
    {
        var popup = TRPopupView.New<LMPopup>(stage, name);
        popup.Init();
        popup.SetTitle(StringForKey(title));
        popup.SetSummary(text);
        popup.SetImage(picture);
        popup.SetDismissable(false);
        return popup;
    }
}
