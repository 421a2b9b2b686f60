namespace Oravine.Engine;

/// <summary>
/// The right to move one property of one thing. The animation that began to move last holds it; those started
/// before it have lost theirs, also while they were still waiting for their turn.
/// </summary>
public sealed class Motion
{
    private readonly Motions motions;
    private readonly (object, string) key;
    private readonly long started;

    internal Motion(Motions motions, object target, string property, long started)
    {
        this.motions = motions;
        key = (target, property);
        this.started = started;
    }

    public bool Holds => motions.Latest(key) <= started;

    /// <summary>False when a later animation has begun in the meantime.</summary>
    public bool Begin() => motions.Begin(key, started);
}

public sealed class Motions
{
    private readonly System.Runtime.CompilerServices.ConditionalWeakTable<object, Dictionary<string, long>> begun = [];
    private long count;

    /// <summary>Called when an animation is started, before its delay.</summary>
    public Motion Claim(object target, string property) => new(this, target, property, ++count);

    internal long Latest((object Target, string Property) key) =>
        begun.TryGetValue(key.Target, out var properties) ? properties.GetValueOrDefault(key.Property) : 0;

    internal bool Begin((object Target, string Property) key, long started)
    {
        if (Latest(key) > started) return false;
        begun.GetOrCreateValue(key.Target)[key.Property] = started;
        return true;
    }
}
