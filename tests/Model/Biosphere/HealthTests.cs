using Oravine.Core;
using static Oravine.Model.LZIdoveismGeneType;
using static Oravine.Model.LZIdoveismTerrainType;
using static Oravine.Model.LZIdoveismTier;

namespace Oravine.Model.Tests;

public class HealthTests
{
    private readonly LivingWorld mars = new("Mars");

    [Theory]
    [InlineData(50, 1)]
    [InlineData(25, 0.5)]
    [InlineData(0, 0)]
    [InlineData(100, 0)]
    [InlineData(120, -0.4)]
    public void A_climate_suits_best_in_the_middle_of_the_range(double value, double score) =>
        Assert.Equal(score, LZIdoveism.ToleranceScore(new Tolerance(0, 100), value), 6);

    [Fact]
    public void Natives_suit_the_world_as_it_was_and_without_a_phylum_nothing_suits()
    {
        var game = mars.Game;
        var native = new LZIdoveism(game, "", Land, Plant, PhylumLandPlantMoss, Empty, Empty, Empty) { IsAlienOrganism = true };
        native.UpdateTolerances(game);
        Assert.Equal(game.BaseHeatNative + 87_000, native.HeatTolerance.Y, 0);
        Assert.Equal(0, native.PressureTolerance.X); // never less than nothing

        var nothing = new LZIdoveism(game, "", Land, Micro, Empty, Empty, Empty, Empty);
        Assert.Equal((default, 0), (nothing.HeatTolerance, nothing.Forecast(game).Projected));
    }

    [Fact]
    public void Each_tier_shares_what_the_one_below_offers()
    {
        var world = LivingWorld.MadeUp();
        world.Biosphere.RemoveAllOrganisms();
        var moss = world.Add("Moss", Land, Plant, PhylumLandPlantMoss);
        Assert.Equal(0, Score(moss));

        var soil = world.Add("Soil", Land, Micro, PhylumLandMicroLichen);
        var tree = world.Add("Tree", Land, Plant, PhylumLandPlantTree);
        world.Add("Foam", Sea, Micro, PhylumSeaMicroDiatom); // nobody on land eats it
        Assert.Equal((1, 0.4, 0.4), (Score(soil), Score(moss), Score(tree))); // 2 for 2 and 3
        Assert.Equal(1.2, tree.SupportMet(tree.HabitatIn(world.Game)).Micro, 6);

        soil.Conserve(world.Game, 1);
        Assert.Equal(0.8, Score(moss), 6);
        for (var i = 0; i < 9; i++) world.Add($"Soil {i}", Land, Micro, PhylumLandMicroLichen);
        Assert.Equal(2, Score(moss)); // nobody eats more than twice his fill

        double Score(LZIdoveism species) => species.TotalSupportScore(species.HabitatIn(world.Game));
    }

    [Theory]
    [InlineData(LMGameDifficulty.Normal, 0, 2, 0)]
    [InlineData(LMGameDifficulty.Expert, 0, 2, 0.75)]
    [InlineData(LMGameDifficulty.Expert, 2, 0, 0)]
    [InlineData(LMGameDifficulty.Expert, 2, 2, 0)]
    [InlineData(LMGameDifficulty.Expert, 1, 3, 0.5)]
    [InlineData(LMGameDifficulty.Expert, 9, 3, -0.75)]
    public void Experts_need_as_many_hunters_as_there_is_prey(LMGameDifficulty difficulty, double required, double offered, double penalty)
    {
        mars.Game.Difficulty = difficulty;
        var deer = new LZIdoveism { Tier = Herbivore };
        var habitat = new Habitat { SupportRequired = new(0, 0, required), SupportOffered = new(0, 0, offered) };

        Assert.Equal(penalty, deer.PredationPenalty(mars.Game, habitat), 6);
    }

    [Fact]
    public void Health_follows_the_projected_one_at_the_pace_of_its_births()
    {
        var world = LivingWorld.MadeUp();
        world.Biosphere.RemoveAllOrganisms();
        var lichen = world.Add("Lichen", Land, Micro, PhylumLandMicroLichen, health: 60);
        var goal = lichen.Forecast(world.Game).Projected;
        Assert.InRange(goal, 90, 100);

        world.Biosphere.IncrementWithCount(world.Game, days: 1);
        Assert.Equal(60 + 1.0 / 30, lichen.CurrentHealth, 6);
        world.Biosphere.IncrementWithCount(world.Game, days: 1800);
        Assert.Equal(goal, lichen.CurrentHealth, 6);
        Assert.Equal($"HEALTHY ({NumberText.Of(goal)}%)", lichen.HealthString(world.Game));
    }

    [Fact]
    public void In_a_climate_that_turned_deadly_a_species_fades_at_once_but_is_lost_within_a_month()
    {
        var world = LivingWorld.MadeUp();
        world.Biosphere.RemoveAllOrganisms();
        var moss = world.Add("Lichen", Land, Micro, PhylumLandMicroLichen);
        world.Play(31);
        world.Game.OxygenContent = 0;
        world.Play(2);
        Assert.Equal((0, true), (moss.CurrentHealth, world.Biosphere.IsAlive(moss)));

        world.Play(30);
        Assert.Same(moss, Assert.Single(world.Biosphere.ExtinctSpecies));
    }

    [Theory]
    [InlineData(0, "EXTINCT")]
    [InlineData(0.3, "ENDANGERED")]
    [InlineData(33, "THREATENED")]
    [InlineData(66.9, "THREATENED")]
    [InlineData(67, "HEALTHY")]
    [InlineData(133, "RAMPANT")]
    [InlineData(167, "OVERPOPULATED")]
    public void Health_has_words(double health, string word) => Assert.Equal(word, LZIdoveism.StringForHealth(health));

    [Fact]
    public void Whatever_happens_to_a_species_it_is_never_worse_than_dead()
    {
        var world = LivingWorld.MadeUp(difficulty: LMGameDifficulty.Expert);
        var deer = world.Add("Deer", Land, Herbivore, PhylumLandAnimalMammal, health: 20);
        deer.ChangeCurrentHealth(-50);
        for (var i = 0; i < 4; i++) deer.Effects.AddEntryWithEffects(world.Game, "Plague", new LMDictionary("health", "-0.5"));

        Assert.Equal((0, 0), (deer.CurrentHealth, deer.Forecast(world.Game).Projected));
        world.Play(30);
        Assert.Contains(deer, world.Biosphere.ExtinctSpecies);
    }

    [Theory]
    [InlineData(0.04, 0, "NO CONSERVATION", "0\u00A0Credits/min")]
    [InlineData(0.2, 0.2, "Conservation: +20% Health", "-2,000\u00A0Credits/min")]
    [InlineData(-0.05, -0.05, "Culling: -5% Health", "-500\u00A0Credits/min")]
    public void Conservation_counts_where_the_slider_was_let_go(double slider, double value, string title, string cost)
    {
        var world = LivingWorld.MadeUp();
        var species = world.Biosphere.LandMicros[0];
        var before = species.TotalProjectedHealth(world.Game);
        var saves = world.World.Saved.Count;
        species.Conserve(world.Game, slider);

        Assert.Equal((value, saves + 1), (species.Conservation, world.World.Saved.Count));
        Assert.Equal(before * (1 + value), species.TotalProjectedHealth(world.Game), 6);
        Assert.Equal((title, cost), (ConservationRow.Title(slider), ConservationRow.Cost(slider)));
    }

    [Fact]
    public void Species_act_on_the_planet_and_its_own_purse()
    {
        var world = LivingWorld.MadeUp().WithSlots();
        world.Biosphere.RemoveAllOrganisms();
        world.Add("Soil", Land, Micro, PhylumLandMicroLichen);
        var grass = world.Add("Grass", Land, Plant, PhylumLandPlantGrass);
        grass.Attribute1 = grass.Attribute2 = AttributeExothermic;
        grass.UpdateTolerances(world.Game);
        grass.Conservation = 0.1;
        var game = world.Game;
        var (heat, oxygen, wallet, people) = (game.BaseHeat, game.OxygenContent, Purse.Shared(game).Balance, game.Cities[0].Population);
        game.Money = 10;
        world.Biosphere.IncrementWithCount(game, days: 30);

        var share = grass.CurrentHealth / 100;
        Assert.Equal((heat + 2 * share, oxygen + share), (game.BaseHeat, game.OxygenContent));
        Assert.Equal(10 + share * (1 - 0.5 * 0.6) * (1 - 0.5 * 0.3) - 1, game.Money, 6); // a democracy that thinks of knowledge earns less
        Assert.Equal(people + 2 * share * 1.3, game.Cities[0].Population, 6);
        Assert.Equal(wallet, Purse.Shared(game).Balance);
    }
}
