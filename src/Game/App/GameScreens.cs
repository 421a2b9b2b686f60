using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The screen as the model sees it.</summary>
public sealed class GameScreens(Stage stage) : IScreens, INotices
{
    public string ActiveScene => stage.Scenes.Active;
    public bool IsPopupOpen => false;

    public void postNotification(string name)
    {
        foreach (var screen in stage.All<ViewController>()) screen.OnNotification(name);
    }

    public void Show(Popup popup) { }
    public void Show(Popup popup, bool isTinted) { }
    public void Dismiss(Popup popup) { }
    public bool IsOpen(Popup popup) => false;
    public void ShowFlare(float speed) { }
    public void ShowGovernorCardReceipts() { }
}
