/*
 * Shows a share as a coloured bar over a paler track, and a derived bar works out that share from
 * the clock. Each step of the latter either moves both dates along, while the game is paused, or
 * sets the progress anew. Its dates must be set before the first unpaused step, since two default
 * dates count as a finished span and end the refreshing.
 */
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A bar that is filled from the left.</summary>
public class TRProgressBar : Component
{
    public float Progress { get; private set; }
    public Image Track { get; private set; } = null!;
    public Image Bar { get; private set; } = null!;

    /// <summary>0 to 1; what lies outside counts as the nearer end.</summary>
    public void SetProgress(float value)
    {
        Progress = Math.Clamp(value, 0, 1);
        // The right anchor is a share of the parent's width, so the fill keeps its proportion when
        // the bar is resized.
        Bar.Frame.AnchorMax = Bar.Frame.AnchorMax with { X = Progress };
    }

    public void SetBarColor(Tint color) => Bar.Colour = color;
    public void SetTrackColor(Tint color) => Track.Colour = color;

    protected override void OnCreated()
    {
        Track = AddPart("Track");
        Bar = AddPart("Bar");
        SetBarColor(LMColors.LMColorBlueGlow);
        SetTrackColor(LMColors.LMColorBlueGlow.WithAlpha(0.16f));
        SetProgress(0);
    }

    private Image AddPart(string name)
    {
        var part = Node.AddChild(name).Add<Image>();
        part.Frame.FillParent();
        return part;
    }
}

/// <summary>Fills by itself from one date to another, and stands still while the game does.</summary>
public sealed class TRCountdownProgressBar : TRProgressBar
{
    private DateTime startDate, targetDate;
    private TimeSpan lastStep;
    private bool shouldRefresh = true;

    /// <summary>By the computer's clock, in UTC.</summary>
    public void SetStartDateAndTargetDate(DateTime start, DateTime target) => (startDate, targetDate) = (start, target);

    public void StopCountdown() => shouldRefresh = false;

    /// <summary>
    /// Without this the first step would count all the time the clock had already run.
    /// </summary>
    protected override void OnStarted() => lastStep = Stage.Clock.Running;

    protected override void OnStep()
    {
        var passed = Stage.Clock.Running - lastStep;
        // Moves on in every step, paused or not, so a pause shifts the dates only by its own
        // length.
        lastStep += passed;
        if (Stage.OpenGame()?.Paused == true)
        {
            (startDate, targetDate) = (startDate + passed, targetDate + passed);
        }
        else if (shouldRefresh)
        {
            var now = Stage.Clock.UtcNow;
            // 30 seconds into a span of 120 gives 0.25. An empty or reversed span counts as full,
            // which also avoids dividing by zero.
            SetProgress(targetDate > startDate ? (float)((now - startDate) / (targetDate - startDate)) : 1);
            shouldRefresh = now < targetDate;
        }
    }
}
