using Oravine.Engine;

namespace Oravine.Game.Tests;

public class DayTests
{
    [Fact]
    public void A_day_takes_twelve_minutes_and_most_of_it_is_light()
    {
        using var ui = new Headless();
        var sky = PlanetView.Open(ui.Stage.Kept, new PlanetArt(ui.Stage.Assets, new PlanetTextures(""), () => SharedMaps.Plain));
        var (first, passed, dark) = (sky.SunAngle, 0, 0);

        for (; passed < 720; passed++)
        {
            ui.Hand.Wait(1);
            if (sky.SunAngle is > 90 or < -170) dark++;
        }

        Assert.Equal(first, sky.SunAngle, 3f);
        Assert.InRange(dark, 30, 150);
    }
}
