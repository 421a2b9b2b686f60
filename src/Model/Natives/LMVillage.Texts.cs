using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <param name="Value">Nothing while it isn't known.</param>
public sealed record NativeCustom(string Name, string? Value);

// How lists and the village's own screen tell of it, in the player's language.
public sealed partial class LMVillage
{
    /// <summary>Once they have met, also how the village feels.</summary>
    public string Summary(LMGame game)
    {
        var people = LMConstants.LMFormatPopulation(Population);
        return HasBeenContacted
            ? StringForKey("pop. %@, %@%% happiness", people, NumberText.Of(Happiness(game) * 100))
            : StringForKey("pop. %@", people);
    }

    public string ContactText() =>
        HasBeenContacted ? StringForKey("First Contact: %@", StoredText.Of(FirstContacted)) : StringForKey("Uncontacted");

    /// <summary>The better the colonists know the village, the more of its customs they understand.</summary>
    public ImmutableArray<NativeCustom> CultureList(LMGame game)
    {
        ReadOnlySpan<(string Name, string Value)> customs =
        [
            ("Species Classification", game.Natives.SpeciesType.Localized()),
            ("Scientific Name", StringForKey(game.Natives.SpeciesScientificName)),
            ("Foreign Policy", AggressionLevel.Localized()),
            ("Infrastructure Level", TechLevel.Localized()),
            ("Religion", ReligionType.Localized()),
            ("Social Structure", SocialStructure.Localized()),
            ("Government Structure", GovernmentStructure.Localized()),
        ];
        var known = 2 + (int)MathF.Ceiling(Familiarity / CustomsPerFamiliarity);
        var list = ImmutableArray.CreateBuilder<NativeCustom>(customs.Length);
        foreach (var (name, value) in customs) list.Add(new(StringForKey(name), list.Count < known ? value : null));
        return list.MoveToImmutable();
    }

    /// <summary>What the planet does to the village's mood.</summary>
    public string ClimateText(LMGame game) => HasDome
        ? StringForKey("Protected by Dome")
        : StringForKey("%@%% Happiness Penalty", NumberText.Of((1 - game.Natives.TotalToleranceScore(game)) * 100));

    /// <summary>Treaties, dome and plague, as far as there are any.</summary>
    public IEnumerable<string> CurrentStatus()
    {
        if (HasDome) yield return StringForKey("Protective Dome");
        if (HasTradeTreaty) yield return StringForKey("Trade Treaty");
        if (HasPeaceTreaty) yield return StringForKey("Peace Treaty");
        if (HasPlague) yield return StringForKey("Suffering from Plague");
    }
}
