using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Counts down to a date, and stands still while the game does.</summary>
public sealed class TRCountdownLabel : Label
{
    private TimeSpan lastRefresh;

    /// <summary>"@time" in it is replaced by the time that is left.</summary>
    public string baseText { get; set; } = "@time";

    /// <summary>By the computer's clock, in local time.</summary>
    public DateTime targetDate { get; set; }
    public TRDurationStringStyle durationStyle { get; set; } = TRDurationStringStyle.Abbreviated;
    public bool shouldRefresh { get; private set; } = true;

    /// <summary>For offers and whatever else doesn't wait for the player.</summary>
    public bool shouldWorkWhenPaused { get; set; }

    public void setBaseTextAndTargetDateWithStyle(string baseText, DateTime targetDate, TRDurationStringStyle durationStyle)
    {
        (this.baseText, this.targetDate, this.durationStyle) = (baseText, targetDate, durationStyle);
        Colour = LMColors.LMColorBlueGlow;
        Style = Style with { Size = 300, MaxSize = 300, BestFit = true, MinSize = Lettering.Smallest, HasEvenFigures = true };
        UIKit.setLabelFont(this, "Montserrat-Light");
        shouldRefresh = true;
        lastRefresh = Stage.Clock.Running;
        Repeat(nameof(RefreshText), 1, 1, RefreshText);
        RefreshText();
    }

    public void RefreshText()
    {
        var passed = Stage.Clock.Running - lastRefresh;
        lastRefresh += passed;
        if (!shouldRefresh) return;

        if (!shouldWorkWhenPaused && Stage.OpenGame()?.paused == true)
        {
            targetDate += passed;
            Text = LMLocalization.stringForKey("Game Paused");
            return;
        }

        Text = baseText.Replace("@time", formatCountdown());
    }

    /// <summary>The time that is left. Stops when there is none.</summary>
    public string formatCountdown()
    {
        var seconds = (long)Math.Round((targetDate - Stage.Clock.LocalNow).TotalSeconds);
        if (seconds > 0) return TRConstants.stringWithDurationAndStyle(seconds, durationStyle, hideZeroes: false).Replace("  ", " ");

        shouldRefresh = false;
        return durationStyle switch
        {
            TRDurationStringStyle.English => "0 seconds",
            TRDurationStringStyle.Abbreviated => "0s",
            _ => "00",
        };
    }

    public void stopCountdown() => shouldRefresh = false;
}
