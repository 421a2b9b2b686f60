using Oravine.Core;

namespace Oravine.Model;

// Every species stands in one list, by its terrain and its place in the food chain.
public sealed partial class LMBiosphere
{
    internal const double HealthOfNewcomers = 1;

    /// <summary>The living ones, from the lowest of the food chain to the highest, in a list of its own.</summary>
    public List<LZIdoveism> AllOrganisms() =>
    [
        .. SeaMicros, .. LandMicros, .. SeaPlants, .. LandPlants,
        .. SeaHerbivores, .. LandHerbivores, .. SeaCarnivores, .. LandCarnivores,
    ];

    public List<LZIdoveism> AllOrganismsForTerrain(LZIdoveismTerrainType terrain, bool includeNativeSpecies) =>
        AllOrganisms().FindAll(organism => organism.TerrainType() == terrain && (includeNativeSpecies || !organism.IsAlienOrganism));

    public List<LZIdoveism> ArrayForTerrainAtIndex(LZIdoveismTerrainType terrain, LZIdoveismTier tier) => (terrain, tier) switch
    {
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Micro) => SeaMicros,
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Plant) => SeaPlants,
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Herbivore) => SeaHerbivores,
        (LZIdoveismTerrainType.Sea, _) => SeaCarnivores,
        (_, LZIdoveismTier.Micro) => LandMicros,
        (_, LZIdoveismTier.Plant) => LandPlants,
        (_, LZIdoveismTier.Herbivore) => LandHerbivores,
        _ => LandCarnivores,
    };

    /// <summary>A new species starts small. Whether there is room for it is up to the caller.</summary>
    public void AddOrganism(LZIdoveism organism)
    {
        organism.CurrentHealth = HealthOfNewcomers;
        organism.ForgetProjection();
        var list = ListOf(organism);
        list.Add(organism);
        SortOrganismArray(list);
    }

    /// <summary>The species dies out.</summary>
    public void RemoveOrganism(LZIdoveism organism)
    {
        organism.CurrentHealth = organism.Conservation = 0;
        organism.ForgetProjection();
        ExtinctSpecies.Add(organism);
        ListOf(organism).Remove(organism);
    }

    /// <summary>As if there had never been any.</summary>
    public void RemoveAllOrganisms()
    {
        foreach (var organism in AllOrganisms()) ListOf(organism).Remove(organism);
        ExtinctSpecies.Clear();
    }

    public bool IsAlive(LZIdoveism organism) => ListOf(organism).Contains(organism);

    public LZIdoveism? RandozIdoveism(Chance chance) => AllOrganisms().RandomObject(chance);

    public LZIdoveism? RandomExtinctOrganism(Chance chance) => ExtinctSpecies.RandomObject(chance);

    /// <summary>Whether the same genes live here already. Natives don't count.</summary>
    public bool OrganismExists(LZIdoveism candidate) =>
        AllOrganisms().Exists(organism => !organism.IsAlienOrganism && organism.HasGenesOf(candidate));

    public bool OrganismExistsWithName(string name) => AllOrganisms().Exists(organism => organism.Name == name);

    /// <summary>A species in another's list could never leave it, and the day on which it dies out would never end.</summary>
    void IAfterLoad.AfterLoad()
    {
        var species = AllOrganisms();
        foreach (var terrain in Enum.GetValues<LZIdoveismTerrainType>())
        {
            foreach (var tier in Enum.GetValues<LZIdoveismTier>()) ArrayForTerrainAtIndex(terrain, tier).Clear();
        }

        foreach (var organism in species) ListOf(organism).Add(organism);
    }

    private static void SortOrganismArray(List<LZIdoveism> list) => list.Sort((a, b) =>
        a.Phylum == b.Phylum ? string.Compare(a.Name, b.Name, StringComparison.OrdinalIgnoreCase) : a.Phylum.CompareTo(b.Phylum));

    private List<LZIdoveism> ListOf(LZIdoveism organism) => ArrayForTerrainAtIndex(organism.TerrainType(), organism.Tier);
}
