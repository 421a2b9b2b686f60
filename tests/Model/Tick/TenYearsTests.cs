using Oravine.Core;

namespace Oravine.Model.Tests;

public class TenYearsTests
{
    private const int Year = 365;

    [Theory]
    [InlineData("Mars")]
    [InlineData("Venus")]
    [InlineData("Europa")]
    public void A_game_that_was_closed_on_the_way_ends_like_one_that_never_was(string planet)
    {
        var open = new Settlement(planet);
        open.Play(4 * Year);
        var closed = open.Reopened();
        open.Play(6 * Year);
        closed.Play(6 * Year);

        Assert.Equal(Json.Write(open.Reopened().Game), Json.Write(closed.Reopened().Game));
        Assert.Equal(open.World.Surroundings.Fleet.FleetData.TotalResources, closed.World.Surroundings.Fleet.FleetData.TotalResources);

        Assert.Equal(10 * Year, open.Game.Increments);
        Assert.True(open.Game.Heat() > open.Game.BaseHeatNative);
        Assert.True(open.Game.ResearchLog.Count > 2);
        Assert.All(open.Game.Cities, city => Assert.True(city.Population >= 1 && city.Facilities.Count > 5));
    }
}
