using Oravine.Engine;

namespace Oravine.Game;

/// <summary>What any program of ours keeps across its screens.</summary>
public abstract class BKAppDelegate : Component
{
    /// <summary>The scene that was left last.</summary>
    public string PreviousScene { get; private set; } = "";

    public static bool HasInternetConnection() => Web.HasConnection;

    /// <summary>Opens a letter in the player's own mail program; false when there is none.</summary>
    public static bool Email(string email, string subject, string body) => Browser.Write(email, subject, body);

    protected override void OnCreated()
    {
        Node.MoveTo(Stage.Kept);
        Stage.Scenes.Unloaded += SceneChanged;
    }

    protected override void OnDestroyed() => Stage.Scenes.Unloaded -= SceneChanged;

    protected virtual void SceneChanged(string oldScene) => PreviousScene = oldScene;
}
