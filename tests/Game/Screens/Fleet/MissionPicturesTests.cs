using Oravine.Model;

namespace Oravine.Game.Tests;

public class MissionPicturesTests
{
    /// <summary>The panel asks again and again, and paints anew what differs.</summary>
    [Fact]
    public void What_is_asked_for_again_is_the_same_picture()
    {
        var levels = WorldPreset.StartOf("Mars");
        foreach (var ship in Enum.GetValues<WarshipKind>())
        {
            foreach (var mission in Enum.GetValues<FleetMissionKind>())
            {
                Assert.Equal(MissionPictures.Of(ship, mission), MissionPictures.Of(ship, mission));
                Assert.Equal(MissionPictures.Running(ship, mission), MissionPictures.Running(ship, mission));
            }
        }

        foreach (var style in Enum.GetValues<DefenseStyle>())
            Assert.Equal(MissionPictures.Of(style, "Mars", levels), MissionPictures.Of(style, "Mars", levels));
    }
}
