using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// The model tells by name what it changed. Only the open screen hears of it, at once; each screen says for itself, in
/// <see cref="ViewController.OnNotification"/>, what it does about which name. Lists look for themselves.
/// </summary>
public static class NSNotificationCenter
{
    /// <summary>A screen that fails to refresh doesn't stop the model in the middle of its work.</summary>
    public static void PostNotification(this Stage stage, string notificationName)
    {
        foreach (var list in stage.All<RecyclingList>()) list.FollowSoon();
        if (stage.GetCurrentSceneController<ViewController>() is not { } screen) return;

        try
        {
            screen.OnNotification(notificationName);
        }
        catch (Exception error)
        {
            Log.Error($"{notificationName} at {stage.Scenes.Active}", error);
        }
    }

    public static T? GetCurrentSceneController<T>(this Stage stage) where T : class =>
        stage.Root.Children.Select(node => node.Get<T>()).FirstOrDefault(found => found is not null);
}
