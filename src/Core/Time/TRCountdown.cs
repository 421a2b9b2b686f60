namespace Oravine.Core;

/// <summary>
/// Counts the ticks its owner hands it (one stands for two seconds) and runs an action when there were enough.
/// Actions aren't saved: the owner attaches its own again after a load.
/// </summary>
public class TRCountdown
{
    private const int SecondsPerTick = 2;

    private static readonly Action Unattached = () => Log.Write("Empty Countdown fired");

    public TRCountdown() { }

    public TRCountdown(int inputTimeInterval, Action inputAction, bool inputRepeats)
    {
        TimeInterval = inputTimeInterval;
        TargetAction = inputAction;
        Repeats = inputRepeats;
        IterationThreshold = inputTimeInterval / SecondsPerTick;
    }

    public int RepeatMax { get; set; } = 7200;

    /// <summary>In seconds.</summary>
    public int TimeInterval { get; set; }

    public bool HasFired { get; private set; }
    public Action TargetAction { get; set; } = Unattached;
    public bool Repeats { get; set; }
    public bool ShouldCatchUp { get; set; } = true;
    public bool ShouldStop { get; private set; } = true;

    /// <summary>In ticks, as are <see cref="Iterations"/>.</summary>
    public int IterationThreshold { get; private set; }

    public int Iterations { get; private set; }

    public virtual void StartCountdown() => Restart();

    /// <summary>Fires at most once, however large the count: an absence isn't made up for interval by interval.</summary>
    public void IncrementWithCount(int iterationCount)
    {
        if (ShouldStop) return;

        Iterations = (int)Math.Min((long)Iterations + iterationCount, int.MaxValue);
        if (Iterations >= IterationThreshold) Fire();
    }

    public virtual void Fire()
    {
        if (ShouldStop) return;

        HasFired = true;
        TargetAction();
        if (Repeats) StartCountdown();
        else ShouldStop = true;
    }

    public void StopCountdown() => ShouldStop = true;

    public virtual DateTime NextFireDate(Clock clock) => clock.LocalNow.AddSeconds(SecondsToGo);

    public int TimeIntervalToNextFireDate() => (int)MathF.Round(MathF.Abs(SecondsToGo));

    public bool IsActive() => !ShouldStop && TimeIntervalToNextFireDate() >= 1;

    public float PercentComplete() => (float)Iterations / IterationThreshold;

    public double SecondsLeft() => Math.Abs((double)SecondsToGo);

    protected void Restart(int? seconds = null)
    {
        if (seconds is { } given) IterationThreshold = given / SecondsPerTick;
        HasFired = false;
        ShouldStop = false;
        Iterations = 0;
    }

    private long SecondsToGo => SecondsPerTick * ((long)IterationThreshold - Iterations);
}
