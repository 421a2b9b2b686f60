using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A bar that is filled from the left.</summary>
public class TRProgressBar : Component
{
    public float progress { get; private set; }
    public Image track { get; private set; } = null!;
    public Image bar { get; private set; } = null!;

    /// <summary>0 to 1; what lies outside counts as the nearer end.</summary>
    public void setProgress(float value)
    {
        progress = Math.Clamp(value, 0, 1);
        bar.Frame.AnchorMax = bar.Frame.AnchorMax with { X = progress };
    }

    public void setBarColor(Tint color) => bar.Colour = color;
    public void setTrackColor(Tint color) => track.Colour = color;

    protected override void OnCreated()
    {
        track = AddPart("Track");
        bar = AddPart("Bar");
        setBarColor(LMColors.LMColorBlueGlow);
        setTrackColor(LMColors.LMColorBlueGlow.WithAlpha(0.16f));
        setProgress(0);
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

    /// <summary>By the computer's clock, in local time.</summary>
    public void setStartDateAndTargetDate(DateTime start, DateTime target) => (startDate, targetDate) = (start, target);

    public void stopCountdown() => shouldRefresh = false;

    protected override void OnStarted() => lastStep = Stage.Clock.Running;

    protected override void OnStep()
    {
        var passed = Stage.Clock.Running - lastStep;
        lastStep += passed;
        if (Stage.OpenGame()?.paused == true)
        {
            (startDate, targetDate) = (startDate + passed, targetDate + passed);
        }
        else if (shouldRefresh && targetDate > startDate)
        {
            var now = Stage.Clock.LocalNow;
            setProgress((float)((now - startDate) / (targetDate - startDate)));
            shouldRefresh = now < targetDate;
        }
    }
}
