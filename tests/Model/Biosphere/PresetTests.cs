using Oravine.Core;

namespace Oravine.Model.Tests;

public class PresetTests
{
    [Theory]
    [InlineData("Earth", 78, false)]
    [InlineData("Lethe", 78, false)]
    [InlineData("Vaalbara", 1, true)]
    [InlineData("Rodinia", 12, true)]
    [InlineData("Cretacea", 82, true)]
    [InlineData("Chibania", 77, true)]
    [InlineData("Mars", 0, false)]
    public void Worlds_begin_with_the_life_of_their_time(string planet, int species, bool areNative)
    {
        var world = new LivingWorld(planet);

        Assert.Equal(species, world.Names.Distinct().Count());
        Assert.All(world.Biosphere.AllOrganisms(), organism =>
            Assert.Equal((100, areNative), (organism.CurrentHealth, organism.IsAlienOrganism)));
    }

    [Fact]
    public void On_dania_and_ultima_many_have_died_out()
    {
        var dania = new LivingWorld("Dania");
        Assert.Equal(82, dania.Names.Count() + dania.Biosphere.ExtinctSpecies.Count);
        Assert.InRange(dania.Biosphere.ExtinctSpecies.Count, 15, 50);
        Assert.Superset(new HashSet<string> { "Repenomamus", "Cronopio" }, dania.Names.ToHashSet());

        var ultima = new LivingWorld("Ultima");
        Assert.NotEmpty(ultima.Biosphere.SeaMicros);
        Assert.NotEmpty(ultima.Biosphere.ExtinctSpecies);
        Assert.All(ultima.Biosphere.ExtinctSpecies, lost => Assert.Equal(LZIdoveismTerrainType.Land, lost.TerrainType()));
    }

    [Theory]
    [InlineData(LMPlanetSize.Tiny, 100)]
    [InlineData(LMPlanetSize.Normal, 300)]
    [InlineData(LMPlanetSize.Huge, 490)]
    public void Made_up_worlds_have_more_life_the_larger_they_are_and_none_of_it_dies_on_the_first_day(LMPlanetSize size, int most)
    {
        var world = LivingWorld.MadeUp(size);
        var species = world.Biosphere.AllOrganisms().Count;
        Assert.InRange(species, 0.9 * most, most);
        Assert.True(world.Game.BiomassRatio() > 0.3); // enough for villages

        world.Leave(days: 43_200);
        Assert.Equal(species, world.Biosphere.AllOrganisms().Count);
        Assert.Equal(1, world.World.Saved[^1].BiosphereLevel); // the globe knows no greener world
    }

    [Fact]
    public void Where_the_earths_life_would_barely_live_the_natives_thrive_from_the_first_day()
    {
        var world = new LivingWorld("Ulorn", shape: game =>
        {
            (game.ElevationRange, game.IdealSeaLevel) = (2_000_000, 1_000_000);
            (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (354_000, 25_000, 270_000, 1_100_000);
        });
        var plants = world.Game.BiomassRatio();
        Assert.True(plants > 0.3); // or villages would be abandoned at once

        world.Leave(days: 1800);
        Assert.InRange(world.Game.BiomassRatio(), 0.8 * plants, 1.2 * plants);
    }

    [Fact]
    public void A_world_that_was_always_green_is_not_celebrated()
    {
        var world = LivingWorld.MadeUp();
        Assert.True(world.Game.CouldSupportFauna);
        world.Play(2);
        Assert.DoesNotContain(world.World.Popups, popup => popup.Title is "A NEW WORLD" or "LIFE TAKES ROOT");
        Assert.Empty(world.World.Delivered);
    }

    [Fact]
    public void The_guide_explains_biospheres_once()
    {
        var world = new LivingWorld("Mars");
        Assert.Equal((true, TutorialStep.WelcomeToBiosphere, true),
            (world.Game.IsUsingBiospheres, world.Game.TutorialStep, world.Game.HasCompletedTutorial));

        world.World.Settings.Save(true, LMConstants.LMHasGoneThroughBioSphereTutorial);
        var next = world.World.Game("Venus");
        LMBiosphere.Begin(next);
        Assert.Equal(TutorialStep.Infinity, next.TutorialStep);
    }
}
