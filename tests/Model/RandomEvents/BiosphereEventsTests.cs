using static Oravine.Model.LZIdoveismGeneType;
using static Oravine.Model.LZIdoveismTerrainType;
using static Oravine.Model.LZIdoveismTier;

namespace Oravine.Model.Tests;

public class BiosphereEventsTests
{
    private const int Draws = 2000;

    [Theory]
    [InlineData("Mars", true, 1, 1, 2, 1)]
    [InlineData("Cambria", true, 2, 1, 2, 4)]
    [InlineData("Mars", false, 0, 0, 0, 0)]
    public void Decks_hold_them_where_species_live(string planet, bool hasSpecies, params int[] copies)
    {
        var game = new TestWorld().Game(planet);
        game.IsUsingBiospheres = hasSpecies;
        Assert.Equal(copies, RandomEvents.All.Where(card => card.Name.StartsWith("biosphere")).Select(card => card.Place.Copies(game)));
    }

    [Fact]
    public void A_mutant_is_new_and_can_live_or_nobody_hears_of_it()
    {
        var world = LivingWorld.MadeUp();
        world.Biosphere.RemoveAllOrganisms();
        var moss = world.Add("Moss", Land, Micro, PhylumLandMicroLichen);

        Draw(world, "biosphereSpeciesMutated")!.Effect!();
        var mutant = Assert.Single(world.Biosphere.LandMicros, species => species != moss);
        Assert.EndsWith("Moss", mutant.Name);
        Assert.False(mutant.HasGenesOf(moss));
        Assert.True(mutant.Forecast(world.Game).Projected > 0);

        world.Game.OxygenContent = 0;
        Assert.Null(Draw(world, "biosphereSpeciesMutated"));
    }

    [Fact]
    public void A_lost_species_is_found_unless_its_name_or_genes_live_on()
    {
        var world = LivingWorld.MadeUp();
        world.Biosphere.RemoveAllOrganisms();
        var lost = Lose("Moss", PhylumLandMicroLichen);
        Draw(world, "biosphereExtinctSpeciesRevived")!.Effect!();
        Assert.Equal((lost, 1), (Assert.Single(world.Biosphere.LandMicros), lost.CurrentHealth));
        Assert.Empty(world.Biosphere.ExtinctSpecies);

        Lose("Twin", PhylumLandMicroLichen);
        world.Biosphere.ExtinctSpecies.Add(new LZIdoveism(world.Game, "Moss", Land, Micro, PhylumLandMicroFungus, Empty, Empty, Empty));
        Assert.Null(Draw(world, "biosphereExtinctSpeciesRevived"));

        LZIdoveism Lose(string name, LZIdoveismGeneType phylum)
        {
            var species = world.Add(name, Land, Micro, phylum);
            world.Biosphere.RemoveOrganism(species);
            return species;
        }
    }

    [Fact]
    public void Some_turns_stay_with_a_species_and_seasons_pass()
    {
        var world = LivingWorld.MadeUp();
        world.Biosphere.RemoveAllOrganisms();
        var deer = world.Add("Deer", Land, Herbivore, PhylumLandAnimalMammal);
        var happening = Draw(world, "biosphereNewEffect")!;
        happening.Effect!();
        var change = deer.Effects.TotalEffectForZone(world.Game, "health");
        Assert.InRange(Math.Abs(change), 0.10, 0.35);
        Assert.Contains($"{Math.Abs(change) * 100:0}%", happening.Text);

        Draw(world, "biosphereNewInfluence")!.Effect!();
        Assert.InRange(Math.Abs(deer.CurrentHealth - 100), 15, 50);
        Assert.Single(deer.Effects.Effects);
    }

    /// <summary>Until it applies.</summary>
    private static Happening? Draw(LivingWorld world, string name)
    {
        var card = RandomEvents.Named(name)!;
        for (var i = 0; i < Draws; i++)
        {
            if (card.Draw(world.Game, world.Game.Surroundings.Chance) is { } happening) return happening;
        }

        return null;
    }
}
