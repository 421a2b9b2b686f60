using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Shards">How many cards it takes in all.</param>
/// <param name="Boost">Multiplies what the governor's skills raise.</param>
/// <param name="Reduction">Multiplies what they lower.</param>
/// <param name="Power">Takes the place of <paramref name="Boost"/> while the power boost runs.</param>
/// <param name="PowerSeconds">How long that is.</param>
public sealed record GovernorLevel(int Shards, float Boost, float Reduction, float Power, int PowerSeconds)
{
    /// <summary>From 0, a governor still locked, to 10.</summary>
    public static readonly ImmutableArray<GovernorLevel> All =
    [
        new(0, 1, 1, 1, 0),
        new(1, 1.1f, 0.95f, 2, 600),
        new(6, 1.2f, 0.9f, 3, 600),
        new(16, 1.3f, 0.85f, 4, 600),
        new(31, 1.4f, 0.8f, 5, 1200),
        new(56, 1.6f, 0.75f, 7, 1200),
        new(91, 1.8f, 0.7f, 9, 1800),
        new(136, 2, 0.65f, 11, 1800),
        new(196, 2.2f, 0.6f, 13, 2400),
        new(271, 2.4f, 0.55f, 15, 2400),
        new(371, 3, 0.5f, 21, 3600),
    ];
}
