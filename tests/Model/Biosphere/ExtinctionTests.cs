using Oravine.Core;
using static Oravine.Model.LZIdoveismGeneType;
using static Oravine.Model.LZIdoveismTerrainType;
using static Oravine.Model.LZIdoveismTier;

namespace Oravine.Model.Tests;

public class ExtinctionTests
{
    [Fact]
    public void A_species_that_a_file_has_in_the_wrong_list_can_die_out()
    {
        var world = LivingWorld.MadeUp();
        var yeti = world.Add("Yeti", Sea, Herbivore, Empty);
        world.Biosphere.SeaHerbivores.Remove(yeti);
        world.Biosphere.LandPlants.Add(yeti);
        var before = world.Names.Order().ToArray();

        world.Game.Biosphere = Json.Read<LMBiosphere>(Json.Write(world.Biosphere))!;
        Assert.Equal(before, world.Names.Order());
        Assert.Contains(world.Biosphere.SeaHerbivores, species => species.Name == "Yeti");
        world.Leave(days: 1800);
        Assert.DoesNotContain("Yeti", world.Names);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    [InlineData(4, 1)]
    public void A_few_lost_species_are_mourned_one_by_one_and_many_together(int lost, int popups)
    {
        var world = LivingWorld.MadeUp();
        for (var i = 0; i < lost; i++) world.Add($"Yeti {i}", Sea, Herbivore, Empty); // nothing suits it
        world.Leave(days: 1800);

        var told = world.World.Popups.FindAll(popup => popup.Title == "Extinction");
        Assert.Equal(popups, told.Count);
        Assert.All(told, popup => Assert.True(popup.Waits));
        Assert.All(Enumerable.Range(0, lost), i => Assert.Contains(told, popup => popup.Text.Contains($"Yeti {i}")));
        Assert.Equal(lost, world.World.Events.Count(name => name == "organism.update"));

        world.Leave(days: 1800);
        Assert.Equal(popups, world.World.Popups.Count(popup => popup.Title == "Extinction"));
    }

    [Fact]
    public void Who_was_away_reads_when_each_species_died_out()
    {
        var world = LivingWorld.MadeUp();
        world.Add("Yeti", Sea, Herbivore, Empty); // nothing suits it
        var year = world.Game.CurrentYear();
        world.Leave(days: 43_200);

        var entry = world.Game.NotificationHistory.Find(entry => entry.ValueForKey("title") == "Extinction")!;
        Assert.InRange(long.Parse(entry.ValueForKey("year")!), year, year + 10); // of 118 years
    }
}
