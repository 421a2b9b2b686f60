namespace Oravine.Engine;

/// <summary>What a routine yields: when it wants to go on. Never within the same step of the frame.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, FrameEnd, Until, Steps }

    internal Kind What { get; private init; }
    internal double Time { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal IEnumerator<Wait>? Inner { get; private init; }

    public static Wait Frame => default;
    public static Wait FrameEnd => new() { What = Kind.FrameEnd };

    /// <summary>In frame time. 0 still means a later frame.</summary>
    public static Wait Seconds(double seconds) => new() { What = Kind.Seconds, Time = seconds };

    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Condition = condition };

    /// <summary>Runs the steps inside this routine; their first comes at once.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new() { What = Kind.Steps, Inner = steps };
}
