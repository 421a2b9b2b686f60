using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What a gene changes. Both sides of a tolerance, or all of them, can be named together.</summary>
[Flags]
public enum GeneFigure
{
    HighTempTolerance = 1,
    LowTempTolerance = 1 << 1,
    HighPressureTolerance = 1 << 2,
    LowPressureTolerance = 1 << 3,
    HighOxygenTolerance = 1 << 4,
    LowOxygenTolerance = 1 << 5,
    HighWaterTolerance = 1 << 6,
    LowWaterTolerance = 1 << 7,
    SupportRequired = 1 << 8,
    SupportOffered = 1 << 9,
    Birthrate = 1 << 10,
    HeatGrowth = 1 << 11,
    OxygenGrowth = 1 << 12,
    PopulationGrowth = 1 << 13,
    MoneyGrowth = 1 << 14,

    TempTolerance = HighTempTolerance | LowTempTolerance,
    PressureTolerance = HighPressureTolerance | LowPressureTolerance,
    OxygenTolerance = HighOxygenTolerance | LowOxygenTolerance,
    AllTolerances = TempTolerance | PressureTolerance | OxygenTolerance | HighWaterTolerance | LowWaterTolerance,
    AllGrowth = HeatGrowth | OxygenGrowth | PopulationGrowth | MoneyGrowth,
}

/// <param name="Amount">
/// Growth per game month in the planet's own unit, at full health; everything else as a share that is added, so that 0.3 is 30 % more.
/// </param>
public readonly record struct GeneEffect(GeneFigure Figure, double Amount)
{
    public static implicit operator GeneEffect((GeneFigure Figure, double Amount) effect) => new(effect.Figure, effect.Amount);

    /// <summary>As in "+30% High Temp Tolerance".</summary>
    public override string ToString()
    {
        var growth = NumberText.WithPlus(Amount);
        var percent = NumberText.WithPlus(Amount * 100);
        return Figure switch
        {
            GeneFigure.AllTolerances => StringForKey("%@%% All Tolerances", percent),
            GeneFigure.TempTolerance => StringForKey("%@%% Temp Tolerance", percent),
            GeneFigure.HighTempTolerance => StringForKey("%@%% High Temp Tolerance", percent),
            GeneFigure.LowTempTolerance => StringForKey("%@%% Low Temp Tolerance", percent),
            GeneFigure.PressureTolerance => StringForKey("%@%% Pressure Tolerance", percent),
            GeneFigure.HighPressureTolerance => StringForKey("%@%% High Pressure Tolerance", percent),
            GeneFigure.LowPressureTolerance => StringForKey("%@%% Low Pressure Tolerance", percent),
            GeneFigure.OxygenTolerance => StringForKey("%@%% Oxygen Tolerance", percent),
            GeneFigure.HighOxygenTolerance => StringForKey("%@%% High Oxygen Tolerance", percent),
            GeneFigure.LowOxygenTolerance => StringForKey("%@%% Low Oxygen Tolerance", percent),
            GeneFigure.HighWaterTolerance => StringForKey("%@%% High Water Tolerance", percent),
            GeneFigure.LowWaterTolerance => StringForKey("%@%% Low Water Tolerance", percent),
            GeneFigure.SupportRequired => StringForKey("%@%% Support Required", percent),
            GeneFigure.SupportOffered => StringForKey("%@%% Support Offered", percent),
            GeneFigure.Birthrate => StringForKey("%@%% Birthrate", percent),
            GeneFigure.HeatGrowth => StringForKey("%@ mK/min", growth),
            GeneFigure.OxygenGrowth => StringForKey("%@ oxygen ppm/min", growth),
            GeneFigure.PopulationGrowth => StringForKey("%@ population/min", growth),
            GeneFigure.MoneyGrowth => StringForKey("%@/min", LMConstants.LMFormatCurrencyWithPlus(Amount)),
            _ => throw new InvalidOperationException($"No gene changes {Figure} at once."),
        };
    }
}

/// <param name="Name">In English, to be looked up, like the <paramref name="Story"/>.</param>
public sealed record GeneRule(
    LZIdoveismGeneType Type, string Name, string Icon, string Story, params ImmutableArray<GeneEffect> Effects)
{
    public const string UsualIcon = "Icon_Genetics";

    public string LocalizedName() => StringForKey(Name);

    /// <summary>What it is, and under an empty line what it does.</summary>
    public string Summary() => string.Join('\n', [StringForKey(Story), "", .. Effects.Select(effect => effect.ToString())]);

    public double Amount(GeneFigure figure)
    {
        foreach (var effect in Effects)
        {
            if (effect.Figure.HasFlag(figure)) return effect.Amount;
        }

        return 0;
    }

    public bool Changes(GeneFigure figure) => Effects.Any(effect => effect.Figure.HasFlag(figure));
}
