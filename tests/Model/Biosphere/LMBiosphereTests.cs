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

        Assert.Equal(["Beta", "Gamma", "Alpha"], biosphere.LandPlants.Select(species => species.Name));
        Assert.Equal(["Algae", "Beta", "Gamma", "Alpha", "Shark"], biosphere.AllOrganisms().Select(species => species.Name));
        Assert.All(biosphere.AllOrganisms(), species => Assert.Equal(1, species.CurrentHealth));
    }

    [Fact]
    public void A_removed_species_is_extinct()
    {
        var wolf = Add("Wolf", KingdomLandAnimals, PhylumLandAnimalMammal, LZIdoveismTier.Carnivore);
        wolf.Conservation = 0.5;

        foreach (var species in biosphere.AllOrganisms()) biosphere.RemoveOrganism(species);

        Assert.Empty(biosphere.AllOrganisms());
        Assert.Equal((wolf, 0, 0), (biosphere.ExtinctSpecies.Single(), wolf.CurrentHealth, wolf.Conservation));
    }

    private LZIdoveism Add(string name, LZIdoveismGeneType kingdom, LZIdoveismGeneType phylum, LZIdoveismTier tier)
    {
        var species = new LZIdoveism { Name = name, Kingdom = kingdom, Phylum = phylum, Tier = tier };
        biosphere.AddOrganism(species);
        return species;
    }
}
