using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Something that acts on a place for good, per game month.</summary>
/// <param name="Name">In English, to be looked up.</param>
public sealed record StartingEffect(string Name, params ImmutableArray<(string Zone, int Amount)> Amounts)
{
    public void AddTo(LMBackgroundEffects effects, LMGame game)
    {
        var entry = new LMDictionary();
        foreach (var (zone, amount) in Amounts) entry.Add(zone, StoredText.Of(amount));
        effects.AddEntryWithEffects(game, StringForKey(Name), entry);
    }
}

/// <summary>What acts on a whole world from the first day.</summary>
public static class StartingEffects
{
    private static readonly ImmutableArray<(string World, StartingEffect Effect)> All =
    [
        ("Earth", new("Climate Change", ("heat", 10))),
        ("Ragnarok", new("Fissure Vents", ("pressure", 100), ("oxygen", -80), ("water", -50))),
        ("Ragnarok", new("Toxic Atmosphere", ("biomass", -150))),
    ];

    public static IEnumerable<StartingEffect> Of(string planetName) =>
        from row in All where row.World == planetName select row.Effect;
}
