using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Every screen is a scene under the name of its class.</summary>
public static class Screens
{
    /// <summary>Makes those known that need nothing but the program. Each is looked for by its name: a list of all would hold up the start.</summary>
    internal static void Register(Scenes scenes) => scenes.Others = name =>
    {
        var screen = typeof(Screens).Assembly.GetType($"{typeof(Screens).Namespace}.{name}");
        if (screen is null or { IsAbstract: true } || !screen.IsSubclassOf(typeof(ViewController)) || screen.GetConstructor([]) is not { } maker) return null;
        return root => root.AddChild(name).Add((ViewController)maker.Invoke([]));
    };

    /// <summary>As it opens by itself, however it was opened before.</summary>
    public static void Open<T>(this Stage stage) where T : ViewController, new() => stage.Open(() => new T());

    /// <summary>
    /// As in <c>Open(() => new ExamineCityViewController(site))</c>. Until the next such call the scene is built that way
    /// whenever its name is loaded: a restart, for another language, shows the same site.
    /// </summary>
    public static void Open<T>(this Stage stage, Func<T> make) where T : ViewController
    {
        stage.Scenes.Add(typeof(T).Name, root => root.AddChild(typeof(T).Name).Add(make()));
        stage.Scenes.Load(typeof(T).Name);
    }
}
