using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The time that a countdown still takes, in large thin figures.</summary>
internal static class LargeCountdown
{
    private const float Spacing = 20;

    public static TRCountdownLabel Add(Rect frame, float size, Tint colour, TRCountdown countdown, Node parent)
    {
        var label = parent.AddChild("CountdownLabel").Add<TRCountdownLabel>();
        UIKit.SetToRect(frame.X, frame.Y, frame.Width, frame.Height, label.Node);
        label.SetBaseTextAndTargetDateWithStyle("@time", countdown.NextFireDate(label.Stage.Clock), TRDurationStringStyle.Abbreviated);
        new Lettering("Montserrat-ExtraLight", size, Spacing).SetOn(label);
        label.Style = label.Style with { HasEvenFigures = true, Wraps = false };
        (label.Colour, label.TakesTouches) = (colour, false);
        return label;
    }
}
