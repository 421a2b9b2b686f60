using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A number that runs to its new value.</summary>
public sealed class TRCountingLabel : Label
{
    private const double MoneyDuration = 0.5;

    private double passed;

    public bool shouldRefresh { get; private set; }
    public double startingValue { get; set; }
    public double finalValue { get; set; }
    public double currentValue { get; set; }

    /// <summary>In seconds.</summary>
    public double duration { get; set; }

    /// <summary>"&amp;value" in it is replaced by the number.</summary>
    public string baseText { get; set; } = "";

    public void beginCountingWithDuration(double duration)
    {
        this.duration = duration;
        beginCounting();
    }

    public void beginCounting()
    {
        passed = 0;
        shouldRefresh = true;
    }

    /// <summary>From the credits shown now.</summary>
    /// <param name="value">In thousands, as the game counts its money.</param>
    public void newMoneyValue(double value)
    {
        startingValue = currentValue;
        finalValue = value * LMConstants.LMCurrencyModifier;
        baseText = "&value" + LMLocalization.stringForKey("Credits");
        beginCountingWithDuration(MoneyDuration);
    }

    protected override void OnStep()
    {
        if (!shouldRefresh) return;
        passed += Stage.Time.Delta;
        shouldRefresh = passed < duration;
        currentValue = shouldRefresh ? double.Lerp(startingValue, finalValue, passed / duration) : finalValue;
        Text = baseText.Replace("&value", NumberText.Of(currentValue));
    }
}
