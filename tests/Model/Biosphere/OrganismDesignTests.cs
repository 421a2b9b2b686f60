using Oravine.Core;
using static Oravine.Model.LZIdoveismGeneType;
using static Oravine.Model.LZIdoveismTerrainType;
using static Oravine.Model.LZIdoveismTier;

namespace Oravine.Model.Tests;

public class OrganismDesignTests
{
    [Fact]
    public void What_the_laboratory_promises_is_what_the_species_has()
    {
        var worlds = new[]
        {
            LivingWorld.MadeUp().WithSlots(), LivingWorld.MadeUp(difficulty: LMGameDifficulty.Expert).WithSlots(),
            new LivingWorld("Mars").WithSlots(), new LivingWorld("Chibania", LMGameDifficulty.Expert).WithSlots(),
        };
        var chance = new Chance(7);
        var living = 0;
        for (var i = 0; i < 1000; i++)
        {
            var world = worlds[i % worlds.Length];
            var design = Random(world, chance);
            var promised = design.Organism.Forecast(world.Game);
            var answer = design.Confirm($"Species {i}");
            if (answer == DesignAnswer.CannotSurvive) Assert.Equal(0, promised.Projected);
            if (answer != DesignAnswer.Done) continue;

            living++;
            Assert.Equal(promised.Projected, design.Organism.TotalProjectedHealth(world.Game), tolerance: 1e-9);
            world.Biosphere.RemoveOrganism(design.Organism); // its place is free again
        }

        Assert.True(living > 100);
    }

    [Fact]
    public void The_first_grass_is_promised_no_more_than_there_is()
    {
        var world = LivingWorld.MadeUp().WithSlots();
        world.Biosphere.RemoveAllOrganisms();
        world.Add("Soil", Land, Micro, PhylumLandMicroLichen, health: 50);
        var grass = Design(world, Land, Plant, PhylumLandPlantGrass, AttributeBeautiful, AttributeBeautiful, AttributeBeautiful);

        Assert.Equal(0.5, grass.Organism.Forecast(world.Game).Support); // 1 for its 2
    }

    [Theory]
    [InlineData(KingdomSeaAnimals, Sea, Carnivore, 5, 24)]
    [InlineData(KingdomLandMicros, Land, Micro, 4, 23)]
    [InlineData(KingdomLandPlants, Land, Plant, 4, 25)]
    public void Genes_are_chosen_one_by_one(
        LZIdoveismGeneType kingdom, LZIdoveismTerrainType terrain, LZIdoveismTier tier, int phyla, int attributes)
    {
        var design = new OrganismDesign(new LivingWorld("Mars").Game, terrain, tier);
        Assert.Equal((kingdom, phyla), (design.Organism.Kingdom, design.AvailableGenes().Length));

        design.AddGene(AttributeLarge); // not yet
        Assert.Equal(1, design.GeneIndex);
        design.AddGene(design.AvailableGenes()[0]);
        Assert.Equal(attributes, design.AvailableGenes().Length);
        for (var i = 0; i < 4; i++) design.AddGene(AttributeLarge);
        Assert.True(design.IsComplete);
        Assert.EndsWith("GGAGGAGGA", design.Organism.FullGeneString());

        design.Reset();
        Assert.Equal((1, Empty, kingdom), (design.GeneIndex, design.Organism.Attribute3, design.Organism.Kingdom));
    }

    [Fact]
    public void A_species_needs_a_place_genes_a_climate_and_a_name_of_its_own()
    {
        var world = LivingWorld.MadeUp();
        Assert.Equal(DesignAnswer.NoSlots, Moss().Check());
        world.WithSlots();
        Assert.Equal(DesignAnswer.Incomplete, new OrganismDesign(world.Game, Land, Plant).Confirm("Early"));

        var moss = Moss();
        Assert.Equal(DesignAnswer.Done, moss.Check());
        Assert.Equal(DesignAnswer.NameMissing, moss.Confirm(""));
        Assert.Equal(DesignAnswer.NameTaken, moss.Confirm(world.Names.First()));
        Assert.Equal(DesignAnswer.NameRefused, moss.Confirm("Damned"));
        var saves = world.World.Saved.Count;
        Assert.Equal(DesignAnswer.Done, moss.Confirm("%@"));
        Assert.Equal((1, "%@", saves + 1), (moss.Organism.CurrentHealth, moss.Organism.Name, world.World.Saved.Count));
        Assert.Equal(14, world.Biosphere.SlotsAvailableForTerrain(world.Game, Land)); // natives take none

        Assert.Equal(DesignAnswer.GenesTaken, Moss(AttributeSmall, AttributeLarge).Check());
        Assert.Equal(DesignAnswer.Done, Moss(AttributeLarge, AttributeLarge).Check());
        world.Game.OxygenContent = 0; // while the player thinks of a name
        Assert.Equal(DesignAnswer.CannotSurvive, Moss(AttributeLarge, AttributeLarge).Confirm("Late"));
        Assert.All(
            Enum.GetValues<DesignAnswer>().Where(answer => answer > DesignAnswer.Incomplete),
            answer => Assert.NotEqual("", OrganismDesign.Explanation(answer).Text));

        OrganismDesign Moss(LZIdoveismGeneType second = AttributeLarge, LZIdoveismGeneType third = AttributeSmall) =>
            Design(world, Land, Plant, PhylumLandPlantMoss, AttributeLarge, second, third);
    }

    private static OrganismDesign Random(LivingWorld world, Chance chance)
    {
        var design = new OrganismDesign(world.Game, (LZIdoveismTerrainType)chance.Integer(0, 2), (LZIdoveismTier)chance.Integer(0, 4));
        while (!design.IsComplete) design.AddGene(design.AvailableGenes().RandomObject(chance));
        return design;
    }

    private static OrganismDesign Design(
        LivingWorld world, LZIdoveismTerrainType terrain, LZIdoveismTier tier, params ReadOnlySpan<LZIdoveismGeneType> genes)
    {
        var design = new OrganismDesign(world.Game, terrain, tier);
        foreach (var gene in genes) design.AddGene(gene);
        return design;
    }
}
