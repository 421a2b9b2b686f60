using System.Diagnostics;

namespace Oravine.Engine;

/// <summary>Sleeps between frames, where the display doesn't set the pace or nothing was drawn.</summary>
internal sealed class Pace
{
    private long began;

    /// <summary>Frames a second.</summary>
    public int Rate { get; set; } = 60;

    public void Wait()
    {
        // Whole milliseconds, rounded down: a frame that begins too late would miss the display's next picture.
        var rest = (int)(1000d / Rate - Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        if (rest > 0) Thread.Sleep(rest);
        began = Stopwatch.GetTimestamp();
    }
}
