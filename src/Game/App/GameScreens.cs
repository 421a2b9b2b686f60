using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The screen as the model knows it.</summary>
public sealed class GameScreens(Stage stage) : IScreens, INotices
{
    private WaitingPopups Waiting => WaitingPopups.Of(stage);

    public string ActiveScene => stage.Scenes.Active;
    public bool IsPopupOpen => stage.IsPopupOpen();

    public void Show(Popup popup) => Waiting.Show(popup, null);
    public void Show(Popup popup, bool isTinted) => Waiting.Show(popup, isTinted ? LMColors.LMColorBlueGlow : null);

    public void Dismiss(Popup popup)
    {
        Waiting.Forget(popup);
        stage.Dismiss(popup);
    }

    /// <summary>Also while it still waits to be seen.</summary>
    public bool IsOpen(Popup popup) => Waiting.Has(popup) || stage.IsOpen(popup);

    public void ShowFlare(float speed)
    {
        if (!WaitingPopups.MustWait(stage)) stage.ShowFlare(speed);
    }

    /// <summary>The cards wait with their receipts until there is a screen of governors.</summary>
    public void ShowGovernorCardReceipts() { }

    public void PostNotification(string name) => stage.PostNotification(name);
}
