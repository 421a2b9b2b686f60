using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The time that a countdown still takes, in large thin figures.</summary>
internal static class LargeCountdown
{
    private const float Spacing = 20;

    public static Label Add(Area frame, float size, Tint colour, TRCountdown countdown, Node parent)
    {
        var label = UIKit.AddLabel(
            frame.X, frame.Y, frame.Width, frame.Height, parent, new Lettering("Montserrat-ExtraLight", size, Spacing));
        label.Style = label.Style with { HasEvenFigures = true, Wraps = false };
        (label.Colour, label.TakesTouches) = (colour, false);
        return label.CountingDown("@time", countdown.SecondsLeft);
    }
}
