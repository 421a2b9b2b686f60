using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A number that runs to its new value.</summary>
public sealed class TRCountingLabel : Label
{
    private const double MoneyDuration = 0.5;

    /// <summary>Nobody reads faster, and each new text has the whole window drawn anew.</summary>
    private const double SecondsATextStays = 0.05;

    private double passed, written;

    public bool ShouldRefresh { get; private set; }
    public double StartingValue { get; set; }
    public double FinalValue { get; set; }
    public double CurrentValue { get; set; }

    /// <summary>In seconds.</summary>
    public double Duration { get; set; }

    /// <summary>"&amp;value" in it is replaced by the number.</summary>
    public string BaseText { get; set; } = "";

    public void BeginCountingWithDuration(double duration)
    {
        Duration = duration;
        BeginCounting();
    }

    public void BeginCounting()
    {
        (passed, written) = (0, -SecondsATextStays);
        ShouldRefresh = true;
    }

    /// <summary>From the credits shown now.</summary>
    /// <param name="value">In thousands, as the game counts its money.</param>
    public void NewMoneyValue(double value)
    {
        StartingValue = CurrentValue;
        FinalValue = value * LMConstants.LMCurrencyModifier;
        BaseText = LMConstants.LMCredits("&value");
        BeginCountingWithDuration(MoneyDuration);
    }

    protected override void OnStep()
    {
        if (!ShouldRefresh) return;
        passed += Stage.Time.Delta;
        ShouldRefresh = passed < Duration;
        CurrentValue = ShouldRefresh ? double.Lerp(StartingValue, FinalValue, passed / Duration) : FinalValue;
        if (ShouldRefresh && passed - written < SecondsATextStays) return;
        written = passed;
        Text = BaseText.Replace("&value", NumberText.Of(CurrentValue));
    }
}
