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
        Add("beta", KingdomLandPlants, PhylumLandPlantMoss, LZIdoveismTier.Plant);
        Add("Shark", KingdomSeaAnimals, PhylumSeaAnimalFish, LZIdoveismTier.Carnivore);
        Add("Algae", KingdomSeaPlants, PhylumSeaPlantKelp, LZIdoveismTier.Plant);

        Assert.Equal(["beta", "Gamma", "Alpha"], biosphere.LandPlants.Select(species => species.Name));
        Assert.Equal(["Algae", "beta", "Gamma", "Alpha", "Shark"], biosphere.AllOrganisms().Select(species => species.Name));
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

    [Fact]
    public void Statistics_tell_of_each_species_and_of_no_more_than_a_day_brings()
    {
        var world = LivingWorld.MadeUp().WithSlots();
        var (game, city) = (world.Game, world.Game.Cities[0]);
        game.Cities.Add(new LMCity(game, "Nobody's", 0.1, 0.5));
        world.Biosphere.RemoveAllOrganisms();
        foreach (var gene in new[] { AttributeExothermic, AttributeDomesticated, AttributeBeautiful })
            world.Add($"{gene}", LZIdoveismTerrainType.Land, LZIdoveismTier.Micro, PhylumLandMicroFungus).Attribute1 = gene;
        world.Biosphere.LandMicros[0].Conservation = -0.5;
        FacilityFigure[] figures = [FacilityFigure.Heat, FacilityFigure.Oxygen, FacilityFigure.Population, FacilityFigure.Money];
        var told = figures.Select(figure => world.Biosphere.Contributions(game, figure).Sum(row => row.Amount)).ToArray();
        var before = Now();

        world.Biosphere.IncrementWithCount(game, days: 1);

        Assert.All(told.Zip(Now(), before), figure =>
            Assert.Equal(figure.First, 30 * (figure.Second - figure.Third), tolerance: Math.Abs(figure.First) / 100 + 1e-6));
        Assert.NotEqual(0, told[2]);

        double[] Now() => [game.Heat(), game.OxygenContent, city.Population, game.Money];
    }
}
