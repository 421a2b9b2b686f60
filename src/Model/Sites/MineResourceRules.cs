using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Tag">How common it is, and how valuable.</param>
/// <param name="ValueKey">Of the tuning value that may replace <paramref name="Value"/>.</param>
/// <param name="Value">Of a kilogram, in hundredths of a thousand credits.</param>
public sealed record MineResourceRule(
    LMMineResource Resource, string Name, string LowercaseName, string Symbol, string Tag, string ValueKey, int Value);

public static class MineResourceRules
{
    public static readonly ImmutableArray<MineResourceRule> All =
    [
        new(LMMineResource.Carbon, "Carbon", "carbon", "C", "very common\nvery cheap", "carbon_value", 4),
        new(LMMineResource.Iron, "Iron", "iron", "Fe", "common\ncheap", "iron_value", 8),
        new(LMMineResource.Silver, "Silver", "silver", "Ag", "average\naverage", "silver_value", 33),
        new(LMMineResource.Palladium, "Palladium", "palladium", "Pd", "rare\nvaluable", "palladium_value", 60),
        new(LMMineResource.Rhodium, "Rhodium", "rhodium", "Rh", "very rare\nvery valuable", "rhodium_value", 75),
    ];

    /// <summary>None for a number that is no resource.</summary>
    public static MineResourceRule? Rule(this LMMineResource resource) =>
        resource is >= 0 and < LMMineResource.Count ? All[(int)resource] : null;
}
