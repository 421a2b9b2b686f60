using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Tag">How common it is, and how valuable.</param>
/// <param name="Value">Of a kilogram, in hundredths of a thousand credits.</param>
public sealed record MineResourceRule(
    LMMineResource Resource, string Name, string LowercaseName, string Symbol, string Tag, Func<Tuning.Mining, int> Value);

public static class MineResourceRules
{
    public static readonly ImmutableArray<MineResourceRule> All =
    [
        new(LMMineResource.Carbon, "Carbon", "carbon", "C", "very common\nvery cheap", mining => mining.CarbonValue),
        new(LMMineResource.Iron, "Iron", "iron", "Fe", "common\ncheap", mining => mining.IronValue),
        new(LMMineResource.Silver, "Silver", "silver", "Ag", "average\naverage", mining => mining.SilverValue),
        new(LMMineResource.Palladium, "Palladium", "palladium", "Pd", "rare\nvaluable", mining => mining.PalladiumValue),
        new(LMMineResource.Rhodium, "Rhodium", "rhodium", "Rh", "very rare\nvery valuable", mining => mining.RhodiumValue),
    ];

    /// <summary>None for a number that is no resource.</summary>
    public static MineResourceRule? Rule(this LMMineResource resource) =>
        resource is >= 0 and < LMMineResource.Count ? All[(int)resource] : null;
}
