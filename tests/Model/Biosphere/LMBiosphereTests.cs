using static Oravine.Model.LZIdoveismGeneType;

namespace Oravine.Model.Tests;

public class LMBiosphereTests
{
    private readonly LMBiosphere biosphere = new();

    [Fact]
    public void Species_stand_in_the_list_of_their_terrain_and_tier_by_phylum_and_name()
    {
        Add("Gamma", KingdomLandPlants, PhylumLandPlantMoss, LZIdoveismTier.Plant);
        Add("Alpha", KingdomLandPlants, PhylumLandPlantTree, LZIdoveismTier.Plant);
        Add("Beta", KingdomLandPlants, PhylumLandPlantMoss, LZIdoveismTier.Plant);
        Add("Shark", KingdomSeaAnimals, PhylumSeaAnimalFish, LZIdoveismTier.Carnivore);
        Add("Algae", KingdomSeaPlants, PhylumSeaPlantKelp, LZIdoveismTier.Plant);

        Assert.Equal(["Beta", "Gamma", "Alpha"], biosphere.landPlants.Select(species => species.name));
        Assert.Equal(["Algae", "Beta", "Gamma", "Alpha", "Shark"], biosphere.allOrganisms().Select(species => species.name));
        Assert.All(biosphere.allOrganisms(), species => Assert.Equal(1, species.currentHealth));
    }

    [Fact]
    public void A_removed_species_is_extinct()
    {
        var wolf = Add("Wolf", KingdomLandAnimals, PhylumLandAnimalMammal, LZIdoveismTier.Carnivore);
        wolf.conservation = 0.5;

        foreach (var species in biosphere.allOrganisms()) biosphere.removeOrganism(species);

        Assert.Empty(biosphere.allOrganisms());
        Assert.Equal((wolf, 0, 0), (biosphere.extinctSpecies.Single(), wolf.currentHealth, wolf.conservation));
    }

    private LZIdoveism Add(string name, LZIdoveismGeneType kingdom, LZIdoveismGeneType phylum, LZIdoveismTier tier)
    {
        var species = new LZIdoveism { name = name, kingdom = kingdom, phylum = phylum, tier = tier };
        biosphere.addOrganism(species);
        return species;
    }
}
