using System.Numerics;

namespace Oravine.Game.Tests;

public class GlobeSpotTests
{
    private static readonly Vector2 Window = new(1280, 720);
    private static readonly GlobeSpot Spot = new(new(640, 360), 300, GlobeDetail.High);

    [Theory]
    [InlineData(640, 360, 300, 0)]
    [InlineData(643, 364, 300, 5)]
    [InlineData(640, 360, 303, 4.2f)] // the corners round it move by 3 both ways
    public void Its_way_is_that_of_what_moves_farthest(float x, float y, float radius, float expected) =>
        Assert.Equal(expected, Spot.WayTo(new GlobeSpot(new(x, y), radius, Spot.Detail), Window), 0.1f);

    [Theory]
    [InlineData(0, 30)]
    [InlineData(330, 360)]
    [InlineData(60, 90)]
    [InlineData(600, 680)]
    public void Between_two_rows_it_hides_only_what_lies_behind_it(float top, float end)
    {
        var (left, right) = Spot.Between(top, end);

        Assert.True(left <= right);
        if (left == right) return;
        foreach (var corner in new Vector2[] { new(left, top), new(left, end), new(right, top), new(right, end) })
            Assert.True(Vector2.Distance(corner, Spot.Centre) < Spot.Radius);
    }
}
