using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

public enum WarshipKind { Vanguard, Creator, Watcher }

/// <summary>What a warship costs, in thousands of credits.</summary>
/// <param name="Name">In English, to be looked up, like the story.</param>
/// <param name="Upgrades">From each level to the next.</param>
/// <param name="Repairs">For each percent of damage, by level.</param>
public sealed record WarshipRule(
    WarshipKind Kind, string Name, string Story, ImmutableArray<int> Upgrades, ImmutableArray<int> Repairs)
{
    public const int Price = 10_000;

    /// <summary>It stays and fights off raids. The others go on missions.</summary>
    public bool IsGuard => Kind == WarshipKind.Creator;

    public string LocalizedName => LMLocalization.StringForKey(Name);
}

public static class WarshipRules
{
    public const int HighestLevel = 3;

    public static readonly ImmutableArray<WarshipRule> All =
    [
        new(WarshipKind.Vanguard, "Vanguard",
            "A heavy warship with guns on every side. Whoever comes near it, from wherever, has been seen already.",
            [20_000, 100_000], [25, 50, 100]),
        new(WarshipKind.Creator, "The Creator",
            "The space between the stars is a dark forest. So everybody gave what he had, and together we built a ship that "
            + "carries the hope of all humanity and stands guard over our world.",
            [20_000, 100_000], [25, 50, 200]),
        new(WarshipKind.Watcher, "Watcher",
            "The more we learn about the universe, the better we know how small we are. Its crew looks up in awe, and goes on to "
            + "explore.",
            [20_000, 50_000], [25, 50, 100]),
    ];

    /// <summary>From each level to the next.</summary>
    private static readonly ImmutableArray<int> UpgradeMinutes = [80, 160];

    public static WarshipRule Rule(this WarshipKind kind) => All[(int)kind];

    public static TimeSpan UpgradeTime(int level) => TimeSpan.FromMinutes(UpgradeMinutes[Math.Min(level, UpgradeMinutes.Length) - 1]);
}
