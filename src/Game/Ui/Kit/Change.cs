using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The way of all animations: from where a thing is when its turn comes to exactly where it shall be.</summary>
internal static class Change
{
    /// <summary>Slow at both ends.</summary>
    public static float Eased(float part) => part * part * (3 - 2 * part);

    /// <summary>Ends early when the thing is gone or something else begins to change the same property.</summary>
    /// <param name="begin">Called when the delay is over. Shows what it is given: 0 the beginning, 1 the end.</param>
    public static IEnumerator<Wait> Of(Node? thing, string property, double delay, float duration, Func<Action<float>> begin)
    {
        if (thing is not { IsAlive: true }) yield break;
        var motion = thing.Stage.Motions.Claim(thing, property);
        if (delay > 0) yield return Wait.Seconds(delay);
        if (!thing.IsAlive || !motion.Begin()) yield break;

        var show = begin();
        for (var passed = 0f; passed < duration; passed += thing.Stage.Time.Delta)
        {
            show(passed / duration);
            yield return Wait.Frame;
            if (!thing.IsAlive || !motion.Holds) yield break;
        }

        show(1);
    }
}
