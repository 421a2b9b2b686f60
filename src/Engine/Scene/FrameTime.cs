namespace Oravine.Engine;

/// <summary>The time that animation lives in. A hanging frame counts as a tenth of a second at most.</summary>
public sealed class FrameTime
{
    public const double LongestFrame = 0.1;
    public const double Beat = 1 / 60d;

    private double owed;

    /// <summary>Seconds since the stage opened, scaled.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds that this frame covers, scaled.</summary>
    public float Delta { get; private set; }

    public double Scale { get; set; } = 1;
    public long Frames { get; private set; }

    /// <summary>How many beats are due in this frame.</summary>
    internal int Beats { get; private set; }

    internal void Advance(double seconds)
    {
        var scaled = Math.Clamp(seconds, 0, LongestFrame) * Scale;
        Delta = (float)scaled;
        Now += scaled;
        Frames++;
        owed += scaled;
        Beats = (int)(owed / Beat + 1e-6);
        owed -= Beats * Beat;
    }
}
