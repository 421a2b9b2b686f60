using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public class LinePlanTests
{
    [Fact]
    public void No_world_touches_another_or_the_edge()
    {
        foreach (var galaxy in GalaxyRules.All)
        {
            var plan = LinePlan.For(galaxy.Worlds);
            var reach = galaxy.Worlds.Select((world, i) => (Middle: plan.MiddleOf(i).X * Screen.Aspect, Radius: plan.RadiusOf(world))).ToArray();

            Assert.All(reach, world => Assert.InRange(world.Middle, world.Radius, Screen.Aspect - world.Radius));
            Assert.All(reach.Zip(reach.Skip(1)), pair => Assert.True(
                pair.First.Middle + pair.First.Radius < pair.Second.Middle - pair.Second.Radius, $"They overlap in {galaxy.Id}"));
        }
    }
}
