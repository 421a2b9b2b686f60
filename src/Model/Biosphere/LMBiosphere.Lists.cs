namespace Oravine.Model;

// Every species stands in one list, by its terrain and its place in the food chain.
public sealed partial class LMBiosphere
{
    private const double HealthOfNewcomers = 1;

    /// <summary>The living ones, from the lowest of the food chain to the highest, in a list of its own.</summary>
    public List<LZIdoveism> allOrganisms() =>
    [
        .. seaMicros, .. landMicros, .. seaPlants, .. landPlants,
        .. seaHerbivores, .. landHerbivores, .. seaCarnivores, .. landCarnivores,
    ];

    public List<LZIdoveism> arrayForTerrainAtIndex(LZIdoveismTerrainType terrain, LZIdoveismTier tier) => (terrain, tier) switch
    {
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Micro) => seaMicros,
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Plant) => seaPlants,
        (LZIdoveismTerrainType.Sea, LZIdoveismTier.Herbivore) => seaHerbivores,
        (LZIdoveismTerrainType.Sea, _) => seaCarnivores,
        (_, LZIdoveismTier.Micro) => landMicros,
        (_, LZIdoveismTier.Plant) => landPlants,
        (_, LZIdoveismTier.Herbivore) => landHerbivores,
        _ => landCarnivores,
    };

    /// <summary>A new species starts small. Whether there is room for it is up to the caller.</summary>
    public void addOrganism(LZIdoveism organism)
    {
        organism.currentHealth = HealthOfNewcomers;
        var list = ListOf(organism);
        list.Add(organism);
        sortOrganismArray(list);
    }

    /// <summary>The species dies out.</summary>
    public void removeOrganism(LZIdoveism organism)
    {
        organism.currentHealth = organism.conservation = 0;
        extinctSpecies.Add(organism);
        ListOf(organism).Remove(organism);
    }

    private static void sortOrganismArray(List<LZIdoveism> list) => list.Sort((a, b) =>
        a.phylum == b.phylum ? string.CompareOrdinal(a.name, b.name) : a.phylum.CompareTo(b.phylum));

    private List<LZIdoveism> ListOf(LZIdoveism organism) => arrayForTerrainAtIndex(organism.terrainType(), organism.tier);
}
