namespace Oravine.Model.Tests;

public class MadeUpWorldsTests
{
    private const int Worlds = 50, HundredDays = 100;

    [Fact]
    public void Left_alone_villages_live_on_and_made_ideal_few_worlds_can_bear_it()
    {
        int flooded = 0, inhabited = 0, bearing = 0;
        foreach (var world in Enumerable.Range(1, Worlds).Select(seed => new MadeUpWorld(seed)))
        {
            var natives = world.Game.Natives;
            if (natives.Villages.Count == 0) flooded++;
            world.Leave(HundredDays);
            Assert.Equal(natives.OriginalVillageCount, natives.Villages.Count);
            Assert.All(natives.Villages, village => Assert.InRange(village.Population, village.OriginalPopulation, 50 * village.OriginalPopulation));
            if (natives.Villages.Count == 0) continue;

            var domed = natives.Villages.Where((_, number) => number % 2 == 0).ToList();
            foreach (var village in domed) village.HasDome = true;
            var all = natives.Villages.ToList();
            world.MakeIdeal();
            world.Leave(1);

            var suits = Enum.GetValues<LMFacilityZone>().Where(zone => zone <= LMFacilityZone.Water).All(zone =>
                world.Game.ValueForZone(zone) > natives.ToleranceOf(zone).X && world.Game.ValueForZone(zone) < natives.ToleranceOf(zone).Y);
            Assert.Equal((suits ? all : domed).Where(village => village.HeightAboveSeaLevel(world.Game) >= 0), natives.Villages);
            inhabited++;
            if (suits) bearing++;
        }

        Assert.InRange(flooded, 1, Worlds / 4);
        Assert.InRange(bearing, 1, inhabited / 4);
    }
}
