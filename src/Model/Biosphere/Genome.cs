using static Oravine.Model.GeneFigure;
using static Oravine.Model.LZIdoveismGeneType;

namespace Oravine.Model;

/// <summary>How far something may stray from its ideal.</summary>
public readonly record struct Reach(double Low, double High)
{
    public static Reach operator *(Reach reach, double factor) => new(reach.Low * factor, reach.High * factor);
}

/// <summary>What all the genes of a species amount to. Shares multiply, growth adds.</summary>
public sealed class Genome
{
    // What every phylum of a kind has before its own traits count. Water is a share of the ideal sea level.
    private sealed record Kind(
        double Heat, double Pressure, double Oxygen, double Water, double SupportRequired, double SupportOffered, double OxygenGrowth);

    private static readonly Kind Nothing = new(0, 0, 0, 0, 0, 0, 0);
    private static readonly Kind Microbe = new(87_000, 90_000, 110_000, 0.75, 0, 2, 0);
    private static readonly Kind Plant = new(87_000, 90_000, 110_000, 0.75, 2, 1, 1);
    private static readonly Kind Animal = new(50_000, 50_000, 30_000, 0.5, 2, 1, -1);

    private readonly GeneRule phylum;
    private readonly GeneRule[] attributes;

    public Genome(LZIdoveismGeneType phylum, params ReadOnlySpan<LZIdoveismGeneType> attributes)
    {
        this.phylum = phylum.Rule();
        this.attributes = [.. attributes.ToArray().Select(GeneRules.Rule)];

        var kind = KindOf(phylum);
        Heat = Reached(kind.Heat, LowTempTolerance, HighTempTolerance);
        Pressure = Reached(kind.Pressure, LowPressureTolerance, HighPressureTolerance);
        Oxygen = Reached(kind.Oxygen, LowOxygenTolerance, HighOxygenTolerance);
        Water = Reached(kind.Water, LowWaterTolerance, HighWaterTolerance);
        SupportRequired = kind.SupportRequired * Factor(GeneFigure.SupportRequired);
        SupportOffered = kind.SupportOffered * Factor(GeneFigure.SupportOffered);
        Birthrate = Factor(GeneFigure.Birthrate);
        HeatGrowth = Growth(GeneFigure.HeatGrowth, usual: 0);
        OxygenGrowth = Growth(GeneFigure.OxygenGrowth, kind.OxygenGrowth);
        PopulationGrowth = Growth(GeneFigure.PopulationGrowth, usual: 0);
        MoneyGrowth = Growth(GeneFigure.MoneyGrowth, usual: 0);
    }

    // In the planet's units, but water as a share of the ideal sea level.
    public Reach Heat { get; }
    public Reach Pressure { get; }
    public Reach Oxygen { get; }
    public Reach Water { get; }

    public double SupportRequired { get; }
    public double SupportOffered { get; }

    /// <summary>In percent per game month.</summary>
    public double Birthrate { get; }

    // Per game month, at full health.
    public double HeatGrowth { get; }
    public double OxygenGrowth { get; }
    public double PopulationGrowth { get; }
    public double MoneyGrowth { get; }

    private static Kind KindOf(LZIdoveismGeneType phylum) => phylum switch
    {
        >= PhylumSeaMicroArchaea and <= PhylumSeaMicroPlankton => Microbe,
        >= PhylumSeaPlantStonewort and <= PhylumSeaPlantSeaweed => Plant,
        >= PhylumSeaAnimalCoral and <= PhylumSeaAnimalReptile => Animal,
        >= PhylumLandMicroActinobacteria and <= PhylumLandMicroProtozoa => Microbe,
        >= PhylumLandPlantGrass and <= PhylumLandPlantTree => Plant,
        >= PhylumLandAnimalAmphibian and <= PhylumLandAnimalReptile => Animal,
        _ => Nothing,
    };

    private Reach Reached(double usual, GeneFigure low, GeneFigure high) => new(usual * Factor(low), usual * Factor(high));

    private double Factor(GeneFigure figure) =>
        attributes.Aggregate(1 + phylum.Amount(figure), (factor, attribute) => factor * (1 + attribute.Amount(figure)));

    /// <summary>A phylum's own growth stands in place of what is usual for its kind.</summary>
    private double Growth(GeneFigure figure, double usual) =>
        (phylum.Changes(figure) ? phylum.Amount(figure) : usual) + attributes.Sum(attribute => attribute.Amount(figure));
}
