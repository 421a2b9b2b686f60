using System.Collections.Immutable;
using System.Text.RegularExpressions;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The species of one terrain by their place in the food chain, each with room for a new one.</summary>
public sealed class BiosphereTableViewController(LMGame game, LZIdoveismTerrainType terrain) : LMBaseTableViewController
{
    private sealed record TierHeading(LZIdoveismTier Tier, string Title, string Icon);

    private static readonly ImmutableArray<TierHeading> Aquatic =
    [
        new(LZIdoveismTier.Micro, "Microorganisms", "Bio_Archaea"),
        new(LZIdoveismTier.Plant, "Algae", "Bio_Seaweed"),
        new(LZIdoveismTier.Herbivore, "Herbivores", "Bio_Fish"),
        new(LZIdoveismTier.Carnivore, "Carnivores", "Bio_Dolphin"),
    ];

    private static readonly ImmutableArray<TierHeading> Terrestrial =
    [
        new(LZIdoveismTier.Micro, "Microorganisms", "Bio_Protozoa"),
        new(LZIdoveismTier.Plant, "Plants", "Bio_Leaf"),
        new(LZIdoveismTier.Herbivore, "Herbivores", "Bio_Frog"),
        new(LZIdoveismTier.Carnivore, "Carnivores", "Bio_Wolf"),
    ];

    private static readonly Tint Native = Tint.Hex(0xF08CFF);

    /// <summary>Which species the panel beside the list tells of.</summary>
    public required Func<LZIdoveism?> Chosen { get; init; }

    public required Action<LZIdoveism> Open { get; init; }
    public required Action<LZIdoveismTier> Create { get; init; }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var isSea = terrain == LZIdoveismTerrainType.Sea;
        var all = NumberText.Of(game.Biosphere.AllOrganismsForTerrain(terrain, includeNativeSpecies: true).Count);
        var free = NumberText.Of(game.Biosphere.SlotsAvailableForTerrain(game, terrain));
        foreach (var heading in isSea ? Aquatic : Terrestrial)
        {
            var species = game.Biosphere.ArrayForTerrainAtIndex(terrain, heading.Tier);
            var count = StringForKey(
                isSea ? "%d of %d aquatic species (%d available)" : "%d of %d terrestrial species (%d available)",
                NumberText.Of(species.Count), all, free);
            yield return
            [
                ListRow.Heading(StringForKey(heading.Title), count, heading.Icon),
                .. species.Select(Row),
                ListRow.Plus(StringForKey("+ Create New Organism")) with { Key = heading.Tier, Tapped = () => Create(heading.Tier) },
            ];
        }
    }

    private ListRow Row(LZIdoveism species) =>
        new(species.IsAlienOrganism ? $"{species.Name} {StringForKey("(Native Lifeform)")}" : species.Name)
        {
            Key = species,
            Icon = species.Phylum.Rule().Icon,
            IconTint = species.IsAlienOrganism ? Native : Tint.White,
            Subtitle = () => Chosen() == species ? species.HealthString(game) : WithWarnings(species.HealthString(game)),
            HasTags = true,
            IsChosen = () => Chosen() == species,
            Tapped = () => Open(species),
        };

    /// <summary>What may soon be gone is red.</summary>
    private static string WithWarnings(string health) => Regex.Replace(health,
        $@"({Regex.Escape(LZIdoveism.StringForHealth(0))}|{Regex.Escape(LZIdoveism.StringForHealth(1))}) \(.*?\)", "<color=#FF9B9A>$0</color>");
}
