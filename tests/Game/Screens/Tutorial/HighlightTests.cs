using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class HighlightTests
{
    [Fact]
    public void Of_neighbouring_hexagons_only_the_one_meant_answers()
    {
        var taps = new List<int>();
        var buttons = new List<LMHexButton>();
        using var ui = Headless.Open(new GalleryPage("Hexagons", canvas =>
        {
            for (var i = 0; i < 2; i++)
            {
                var (number, button) = (i, UIKit.AddLargeHexButton(200 + 52 * i, -100 - 90 * i, canvas));
                button.Clicked += () => taps.Add(number);
                buttons.Add(button);
            }
        }).Open);
        TutorialHighlight.At(ui.Stage, buttons[0].Node.Frame());
        ui.Hand.Wait(0.1);

        // Inside the upper one's frame, and yet on the lower one.
        var area = buttons[0].Frame.OnCanvas;
        ui.Hand.Tap(new Vector2(area.Right - 4, area.Y + 4));
        Assert.Empty(taps);

        ui.Hand.Tap(buttons[0].Node);
        Assert.Equal([0], taps);
    }
}
