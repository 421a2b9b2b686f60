using Oravine.Core;

namespace Oravine.Engine;

/// <summary>
/// Scenes are built by name. A request takes effect at the end of the frame; until the new scene is created no
/// input reaches anything, or a tap could buy twice.
/// </summary>
public sealed class Scenes
{
    private readonly Stage stage;
    private readonly Dictionary<string, Action<Node>> builders = [];
    private readonly HashSet<string> standIns = [];
    private string? asked;

    internal Scenes(Stage stage)
    {
        this.stage = stage;
        Root = new Node(stage, "Scene", null);
    }

    public Node Root { get; private set; }

    /// <summary>The open scene, also while another one is asked for.</summary>
    public string Active { get; private set; } = "";

    public bool IsSwitching => asked is not null;

    /// <summary>Old and new name, while the old nodes still live.</summary>
    public event Action<string, string>? Leaving;
    public event Action<string>? Unloaded;

    /// <summary>The new nodes are created, not yet started.</summary>
    public event Action<string>? Loaded;

    /// <summary>Builds scenes that nobody has added, by their name.</summary>
    public Func<string, Action<Node>?> Others { get; set; } = _ => null;

    public void Add(string name, Action<Node> build)
    {
        if (!standIns.Contains(name)) builders[name] = build;
    }

    /// <summary>Takes the place of every builder of that name, also of later ones: for tests of what leads to a scene.</summary>
    public void StandIn(string name, Action<Node> build)
    {
        builders[name] = build;
        standIns.Add(name);
    }

    public bool Knows(string name) => BuilderOf(name) is not null;

    /// <summary>The last request of a frame counts. The open scene is built anew.</summary>
    public void Load(string name)
    {
        if (Knows(name)) asked = name;
        else Log.Write($"There is no scene named \"{name}\"; \"{Active}\" stays open.");
    }

    internal void SwitchIfAsked()
    {
        if (asked is not null) Switch(asked);
    }

    private void Switch(string next)
    {
        var old = Active;
        Tell("leaving", () => Leaving?.Invoke(old, next));
        next = asked ?? next;

        Root.EndRoot();
        stage.EndCondemned();
        if (old != "") Tell("unloaded", () => Unloaded?.Invoke(old));

        Active = next;
        Root = new Node(stage, "Scene", null);
        stage.Screen.ApplyUnits();
        foreach (var node in stage.Kept.WithAllBelow()) node.Frame.Follow();
        Tell($"creating {next}", () => BuilderOf(next)!(Root));
        if (asked == next) asked = null;
        Tell("loaded", () => Loaded?.Invoke(next));
        stage.StartWaiting();
    }

    private Action<Node>? BuilderOf(string name) => builders.GetValueOrDefault(name) ?? Others(name);

    private static void Tell(string what, Action call) => Log.Guard($"Scene, {what}", call);
}
