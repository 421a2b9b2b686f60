using Oravine.Engine;

namespace Oravine.Game.Tests;

public class PlanetMapTests
{
    [Theory]
    [InlineData(10, 20, 10, 20)]
    [InlineData(-5, 95, 0, 80)]
    [InlineData(195, -3, 180, 0)]
    public void A_small_map_near_an_edge_is_moved_inside(float x, float y, float left, float low) =>
        Assert.Equal(new Rect(left / 200, low / 100, 0.1f, 0.2f), PlanetMap.PartOf(new Rect(x, y, 20, 20), 200, 100));
}
