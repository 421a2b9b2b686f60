using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>How long something still takes, with the line that fills meanwhile.</summary>
public static class CountdownBar
{
    public const float Height = 28;

    private const float TextHeight = 20, LineHeight = 2, TextSize = 14, Spacing = 6;

    /// <param name="text">In the current language, with "@time" for the time that is left.</param>
    public static Node Add(Rect frame, string text, DateTime start, DateTime end, Node parent)
    {
        var place = parent.AddChild(nameof(CountdownBar));
        UIKit.SetToRect(frame.X, frame.Y, frame.Width, Height, place);
        var label = place.AddChild("CountdownLabel").Add<TRCountdownLabel>();
        UIKit.SetToRect(0, 0, frame.Width, TextHeight, label.Node);
        label.SetBaseTextAndTargetDateWithStyle(text, end, TRDurationStringStyle.Abbreviated);
        Lettering.Sign.SetOn(label);
        UIKit.SetLabelSize(label, TextSize);
        (label.Spacing, label.TakesTouches) = (Spacing, false);
        UIKit.AddCountdownProgressBar(0, Height - LineHeight, frame.Width, LineHeight, place).SetStartDateAndTargetDate(start, end);
        return place;
    }
}
