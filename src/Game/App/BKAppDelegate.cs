using Oravine.Engine;

namespace Oravine.Game;

/// <summary>What screens hand to each other: the next one's name, a point and the parameter's name make the key.</summary>
public abstract class BKAppDelegate : Component
{
    /// <summary>The scene that was left last.</summary>
    public string PreviousScene { get; private set; } = "";

    /// <summary>Kept until overwritten: a screen opened again without a new value shows the last one.</summary>
    public Dictionary<string, object> SegueObjectValues { get; } = [];

    public T? Handed<T>(string key) where T : class => SegueObjectValues.GetValueOrDefault(key) as T;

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
