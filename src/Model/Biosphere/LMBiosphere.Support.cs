namespace Oravine.Model;

// What the species of a terrain live on, and how many there is room for.
public sealed partial class LMBiosphere
{
    /// <summary>What land plants offer. The planet counts as full of life at ten times the number of its size.</summary>
    public double BiomassRatio()
    {
        var ratio = 0.0;
        foreach (var plant in LandPlants) ratio += plant.OfferAt(plant.CurrentHealth);
        return ratio;
    }

    public Support SupportOfferedForTerrain(LZIdoveismTerrainType terrain)
    {
        var sum = new Support();
        for (var tier = LZIdoveismTier.Micro; tier <= LZIdoveismTier.Carnivore; tier++)
        {
            var offered = 0.0;
            foreach (var organism in ArrayForTerrainAtIndex(terrain, tier)) offered += organism.OfferAt(organism.CurrentHealth);
            sum += Support.From(tier, offered);
        }

        return sum;
    }

    public Support SupportRequiredForTerrain(LZIdoveismTerrainType terrain)
    {
        var sum = new Support();
        for (var tier = LZIdoveismTier.Plant; tier <= LZIdoveismTier.Carnivore; tier++)
        {
            var required = 0.0;
            foreach (var organism in ArrayForTerrainAtIndex(terrain, tier)) required += organism.Genome.SupportRequired;
            sum += Support.From(tier - 1, required);
        }

        return sum;
    }

    public Habitat HabitatFor(LMGame game, LZIdoveismTerrainType terrain) => new(
        game.Heat(), game.AirPressure, game.OxygenContent, game.SeaLevel(),
        SupportOfferedForTerrain(terrain), SupportRequiredForTerrain(terrain));

    /// <summary>Places that the facilities of the colony have opened and no designed species has taken.</summary>
    public int SlotsAvailableForTerrain(LMGame game, LZIdoveismTerrainType terrain)
    {
        var slots = game.AllCitiesAndMoons(onlySettledMoons: false).SelectMany(city => city.Facilities).Sum(
            facility => terrain == LZIdoveismTerrainType.Sea ? facility.AquaticSpecies(game) : facility.TerrestrialSpecies(game));
        return (int)Math.Round(Math.Max(0, slots - AllOrganismsForTerrain(terrain, includeNativeSpecies: false).Count));
    }
}
