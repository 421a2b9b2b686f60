using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>For whoever goes on only when the player has closed something.</summary>
internal static class AwaitedPopups
{
    private const float Width = 440, Height = 165;

    /// <summary>However it closes.</summary>
    public static Task Closed(this TRPopupView popup)
    {
        var closed = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        popup.Node.Add(new Ending(closed.SetResult));
        return closed.Task;
    }

    /// <summary>All texts are in the current language.</summary>
    /// <returns>False also when it closes without an answer.</returns>
    public static async Task<bool> Ask(this Stage stage, string title, string text, string picture, string yes, string no)
    {
        var isYes = false;
        var popup = new Popup(title, text, picture, null, new PopupButton(yes, () => isYes = true), new PopupButton(no))
        {
            Size = (Width, Height), ClosesBeside = false,
        };
        await stage.Show(popup).Closed();
        return isYes;
    }

    private sealed class Ending(Action ended) : Component
    {
        protected override void OnDestroyed() => ended();
    }
}
