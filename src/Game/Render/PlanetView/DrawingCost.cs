using System.Diagnostics;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// How long this card needs for something that is drawn again and again, measured now and then. Other programs may have been in the way,
/// so the quickest of the last few drawings counts.
/// </summary>
internal sealed class DrawingCost
{
    private const int DrawingsBetweenMeasures = 20, FirstMeasure = 4;

    private readonly double[] last = [double.MaxValue, double.MaxValue, double.MaxValue];
    private int drawings, measures;

    public bool IsKnown => measures >= last.Length;

    /// <summary>Milliseconds for a drawing of size 1, whatever <see cref="End"/> counts in.</summary>
    public double Milliseconds => last.Min();

    /// <summary>None unless it is time for another measure.</summary>
    public long? Begin()
    {
        if (drawings++ % DrawingsBetweenMeasures != FirstMeasure) return null;
        WaitForCard();
        return Stopwatch.GetTimestamp();
    }

    /// <returns>It was measured.</returns>
    public bool End(long? begun, double size)
    {
        if (begun is not { } start) return false;
        WaitForCard();
        last[measures++ % last.Length] = Stopwatch.GetElapsedTime(start).TotalMilliseconds / size;
        return true;
    }

    /// <summary>Reading a pixel back takes until all is drawn.</summary>
    private static unsafe void WaitForCard()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
    }
}
