using System.Collections.Concurrent;
using System.Reflection;

namespace Oravine.Engine;

/// <summary>Which per-frame calls a kind of component answers, so that the others are never made.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    Step = 1,
    Beat = 2,
    LateStep = 4,
    FrameEnd = 8,
}

internal static class CallbacksOf
{
    private static readonly ConcurrentDictionary<Type, Callbacks> Known = new();

    public static Callbacks Kind(Type type) => Known.GetOrAdd(type, static t =>
        (Answers(t, nameof(Component.OnStep)) ? Callbacks.Step : 0)
        | (Answers(t, nameof(Component.OnBeat)) ? Callbacks.Beat : 0)
        | (Answers(t, nameof(Component.OnLateStep)) ? Callbacks.LateStep : 0)
        | (Answers(t, nameof(Component.OnFrameEnd)) ? Callbacks.FrameEnd : 0));

    private static bool Answers(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])
            ?.DeclaringType != typeof(Component);
}
