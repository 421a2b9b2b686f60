using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Counts down to a date, and stands still while the game does.</summary>
public sealed class TRCountdownLabel : Label
{
    private TimeSpan lastRefresh;

    /// <summary>"@time" in it is replaced by the time that is left.</summary>
    public string BaseText { get; set; } = "@time";

    /// <summary>By the computer's clock, in UTC.</summary>
    public DateTime TargetDate { get; set; }
    public TRDurationStringStyle DurationStyle { get; set; } = TRDurationStringStyle.Abbreviated;
    public bool ShouldRefresh { get; private set; } = true;

    /// <summary>For offers and whatever else doesn't wait for the player.</summary>
    public bool ShouldWorkWhenPaused { get; set; }

    public void SetBaseTextAndTargetDateWithStyle(string baseText, DateTime targetDate, TRDurationStringStyle durationStyle)
    {
        (BaseText, TargetDate, DurationStyle) = (baseText, targetDate, durationStyle);
        Colour = LMColors.LMColorBlueGlow;
        Style = Style with { Size = 300, MaxSize = 300, BestFit = true, MinSize = Lettering.Smallest, HasEvenFigures = true };
        UIKit.SetLabelFont(this, "Montserrat-Light");
        ShouldRefresh = true;
        lastRefresh = Stage.Clock.Running;
        Repeat(nameof(RefreshText), 1, 1, RefreshText);
        RefreshText();
    }

    public void RefreshText()
    {
        var passed = Stage.Clock.Running - lastRefresh;
        lastRefresh += passed;
        if (!ShouldRefresh) return;

        if (!ShouldWorkWhenPaused && Stage.OpenGame()?.Paused == true)
        {
            TargetDate += passed;
            Text = LMLocalization.StringForKey("Game Paused");
            return;
        }

        Text = BaseText.Replace("@time", FormatCountdown());
    }

    /// <summary>The time that is left. Stops when there is none.</summary>
    public string FormatCountdown()
    {
        var seconds = (long)Math.Round((TargetDate - Stage.Clock.UtcNow).TotalSeconds);
        if (seconds <= 0) ShouldRefresh = false;
        return TRConstants.StringWithDurationAndStyle(seconds, DurationStyle, hideZeroes: false).Replace("  ", " ");
    }

    public void StopCountdown() => ShouldRefresh = false;
}
