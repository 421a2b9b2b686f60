using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Every screen is a scene under the name of its class.</summary>
internal static class Screens
{
    public static void Register(Scenes scenes)
    {
        var register = typeof(ViewController).GetMethod(nameof(ViewController.Register))!;
        foreach (var screen in typeof(Screens).Assembly.GetTypes())
            if (!screen.IsAbstract && screen.IsSubclassOf(typeof(ViewController))) register.MakeGenericMethod(screen).Invoke(null, [scenes]);
    }
}
