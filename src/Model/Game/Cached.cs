namespace Oravine.Model;

/// <summary>
/// A figure that is costly to compute and is therefore kept for a while. Never saved: after a load all are stale.
/// </summary>
public struct Cached
{
    private TimeSpan? until;

    public double Value { get; private set; }

    public readonly bool IsFresh(TimeSpan now) => until is { } end && now <= end;

    public double Keep(double value, TimeSpan now, double seconds = 2)
    {
        Value = value;
        until = now + TimeSpan.FromSeconds(seconds);
        return value;
    }

    public void Forget() => until = null;
}
