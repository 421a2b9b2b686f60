using Oravine.Core;

namespace Oravine.Model;

/// <summary>Draws one of several options, each as often as its weight says.</summary>
public sealed class WeightedRandom<T>(Chance chance)
{
    private readonly List<(T Key, float Weight)> options = [];
    private double total;

    public int OptionCount => options.Count;

    /// <summary>An option without a weight is never drawn, so it isn't kept.</summary>
    public void Add(T key, float value)
    {
        if (!float.IsFinite(value) || value <= 0) return;

        options.Add((key, value));
        total += value;
    }

    /// <summary>Needs at least one option.</summary>
    public T Result()
    {
        var left = chance.Real(0, 1) * total;
        foreach (var (key, weight) in options)
        {
            left -= weight;
            if (left <= 0) return key;
        }

        return options[^1].Key; // rounding may leave a crumb
    }
}
