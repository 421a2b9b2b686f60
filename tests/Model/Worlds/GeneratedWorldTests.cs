/*
 * Checks worlds that are made up from their name: one name must give one world, its values have to
 * keep within bounds, and games must not change the stored copy. MadeUpWorlds.Of derives the world
 * and GeneratedHeights.Make its ground. NewGame.Begin starts the first game on a RealGround, whose
 * account then holds the world from which the second game begins.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

public sealed class GeneratedWorldTests
{
    /// <summary>Peopled, and flooded up to its highest mountain.</summary>
    private const string Flooded = "Udilent";

    [Fact]
    public void A_name_always_has_the_same_world()
    {
        var names = new Chance(7);
        for (var i = 0; i < 200; i++)
        {
            var world = MadeUpWorlds.Of(MadeUpWorlds.NewName(names, ["Mars"]));
            // Comparing the JSON covers all that is written of a world, without the type needing
            // an equality of its own.
            Assert.Equal(Json.Write(world), Json.Write(MadeUpWorlds.Of(world.PlanetName)));

            Assert.InRange(world.Moons.Count, 0, (int)world.PlanetSize);
            Assert.All(world.Moons, moon => Assert.InRange(moon.Size, LMPlanetSize.Tiny, world.PlanetSize));
            Assert.True(world.Biomass > 0 || !world.HasNatives);
            // Where something lives, the sea lies between 0.3 and 1.5 times its ideal level; the
            // extra thousandth allows for rounding.
            if (world.Biomass > 0) Assert.InRange(world.SeaLevel() / world.IdealSeaLevel, 0.299, 1.501);
        }

        // A single letter more has to make another world.
        Assert.Equal(MadeUpWorlds.Of("Grutilo").Heat(), MadeUpWorlds.Of("Grutiloi").Heat());
    }

    [Theory]
    [InlineData("Tepont", true)] // peopled
    [InlineData("Tharsont", false)] // cold
    [InlineData("Idiroi", false)] // mild and bare
    [InlineData(Flooded, false)]
    public void A_game_begins_on_every_world_and_later_ones_find_it_as_it_was(string name, bool hasVillages)
    {
        var ground = new RealGround(GeneratedHeights.Make(name));
        var world = MadeUpWorlds.Of(name);
        var first = new NewGame(name, world) { Faction = LMFaction.Sons }.Begin(ground.Surroundings);

        Assert.Equal((world.Heat(), world.AirPressure, 0), (first.BaseHeatNative, first.AirPressureNative, first.Money));
        // Villages and natives are checked apart, because Udilent is a peopled world on which no
        // village stands.
        Assert.Equal(hasVillages, first.Natives.Villages.Count > 0);
        Assert.Equal(world.HasNatives, first.Natives.HasPopulated);

        // Whatever becomes of the first game, the stored world doesn't change.
        var villages = first.Natives.Villages.ConvertAll(village => (village.Name, village.X, village.Population));
        // Moons and villages are changed in the first game on purpose. If it shared these objects
        // with the stored world, the second game would begin with 1000 people on each moon.
        foreach (var moon in first.Orbit.Moons) moon.Population = 1000;
        foreach (var village in first.Natives.Villages) village.Population = 1;

        var stored = ground.Surroundings.Account.WorldForKey(name)!;
        var second = new NewGame(name, stored) { Faction = LMFaction.Gaians }.Begin(ground.Surroundings);
        // The list was taken as plain values before the change, so it still holds the first
        // populations.
        Assert.Equal(villages, second.Natives.Villages.ConvertAll(village => (village.Name, village.X, village.Population)));
        Assert.Equal(world.Moons.Select(moon => moon.Name), second.Orbit.Moons.Select(moon => moon.Name));
        Assert.All(second.Orbit.Moons, moon => Assert.Equal(0, moon.Population));
        Assert.Equal((first.BaseSeaLevelNative, hasVillages), (second.BaseSeaLevelNative, second.StartedWithNatives));
        // Worlds with a heat below 240,000 begin with the first heating facility already
        // researched, the others without it.
        Assert.Equal(world.Heat() < 240_000, second.ResearchLog.Contains(LMFacilityType.HeatIncrease1HeatingCluster));
    }
}
