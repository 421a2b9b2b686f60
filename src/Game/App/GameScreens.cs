using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The screen as the model knows it.</summary>
public sealed class GameScreens(Stage stage) : IScreens, INotices
{
    public string ActiveScene => stage.Scenes.Active;
    public bool IsPopupOpen => stage.IsPopupOpen();

    public void Show(Popup popup) => stage.Show(popup);
    public void Show(Popup popup, bool isTinted) => stage.Show(popup, isTinted ? LMColors.LMColorBlueGlow : null);
    public void Dismiss(Popup popup) => stage.Dismiss(popup);
    public bool IsOpen(Popup popup) => stage.IsOpen(popup);
    public void ShowFlare(float speed) => stage.ShowFlare(speed);

    /// <summary>The cards wait with their receipts until there is a screen of governors.</summary>
    public void ShowGovernorCardReceipts() { }

    public void PostNotification(string name) => stage.PostNotification(name);
}
