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
        timeInterval = inputTimeInterval;
        targetAction = inputAction;
        repeats = inputRepeats;
        iterationThreshold = inputTimeInterval / SecondsPerTick;
    }

    public int repeatMax { get; set; } = 7200;

    /// <summary>In seconds.</summary>
    public int timeInterval { get; set; }

    public bool hasFired { get; private set; }
    public Action targetAction { get; set; } = Unattached;
    public bool repeats { get; set; }
    public bool shouldCatchUp { get; set; } = true;
    public bool shouldStop { get; private set; } = true;

    /// <summary>In ticks, as are <see cref="iterations"/>.</summary>
    public int iterationThreshold { get; private set; }

    public int iterations { get; private set; }

    public virtual void startCountdown() => Restart();

    /// <summary>Fires at most once, however large the count: an absence isn't made up for interval by interval.</summary>
    public void incrementWithCount(int iterationCount)
    {
        if (shouldStop) return;

        iterations = (int)Math.Min((long)iterations + iterationCount, int.MaxValue);
        if (iterations >= iterationThreshold) fire();
    }

    public virtual void fire()
    {
        if (shouldStop) return;

        hasFired = true;
        targetAction();
        if (repeats) startCountdown();
        else shouldStop = true;
    }

    public void stopCountdown() => shouldStop = true;

    public virtual DateTime nextFireDate(Clock clock) => clock.LocalNow.AddSeconds(SecondsToGo);

    public int timeIntervalToNextFireDate() => (int)MathF.Round(MathF.Abs(SecondsToGo));

    public bool isActive() => !shouldStop && timeIntervalToNextFireDate() >= 1;

    public float PercentComplete() => (float)iterations / iterationThreshold;

    public double SecondsLeft() => Math.Abs((double)SecondsToGo);

    protected void Restart(int? seconds = null)
    {
        if (seconds is { } given) iterationThreshold = given / SecondsPerTick;
        hasFired = false;
        shouldStop = false;
        iterations = 0;
    }

    private long SecondsToGo => SecondsPerTick * ((long)iterationThreshold - iterations);
}
