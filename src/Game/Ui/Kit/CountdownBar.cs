using Oravine.Engine;

namespace Oravine.Game;

/// <summary>How long something still takes, with the line that fills meanwhile.</summary>
public static class CountdownBar
{
    public const float Height = 28;

    private const float TextHeight = 20, LineHeight = 2, TextSize = 14, Spacing = 6;

    /// <param name="text">In the current language, with "@time" for the time that is left.</param>
    /// <param name="seconds">All of it.</param>
    public static Node Add(Area frame, string text, double seconds, Func<double> secondsLeft, Node parent)
    {
        var place = parent.AddChild(nameof(CountdownBar));
        UIKit.SetToRect(frame.X, frame.Y, frame.Width, Height, place);
        var label = UIKit.AddLabel(0, 0, frame.Width, TextHeight, place, Lettering.Sign);
        UIKit.SetLabelSize(label, TextSize);
        label.Style = label.Style with { HasEvenFigures = true };
        (label.Spacing, label.TakesTouches) = (Spacing, false);
        label.CountingDown(text, secondsLeft);
        UIKit.AddProgressBar(0, Height - LineHeight, frame.Width, LineHeight, place).CountingDown(seconds, secondsLeft);
        return place;
    }
}
