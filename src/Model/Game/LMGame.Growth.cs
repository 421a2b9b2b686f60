using Oravine.Core;

namespace Oravine.Model;

// How fast each figure changes at present, per game month. Shown, extrapolated and judged by; the tick takes its own steps.
public sealed partial class LMGame
{
    private Cached heatGrowth, pressureGrowth, oxygenGrowth, waterGrowth, biomassGrowth, populationGrowth, moneyGrowth;

    public double HeatGrowthStatus() => Kept(ref heatGrowth, static game => game.UpdateHeatGrowthStatus());
    public double PressureGrowthStatus() => Kept(ref pressureGrowth, static game => game.UpdatePressureGrowthStatus());
    public double OxygenGrowthStatus() => Kept(ref oxygenGrowth, static game => game.UpdateOxygenGrowthStatus());
    public double WaterGrowthStatus() => Kept(ref waterGrowth, static game => game.UpdateWaterGrowthStatus());
    public double BiomassGrowthStatus() => Kept(ref biomassGrowth, static game => game.UpdateBiomassGrowthStatus());
    public double PopulationGrowthStatus() => Kept(ref populationGrowth, static game => game.UpdatePopulationGrowthStatus());
    public double MoneyGrowthStatus() => Kept(ref moneyGrowth, static game => game.UpdateMoneyGrowthStatus());

    /// <summary>Whether anything grows; what shrinks or stands still doesn't count.</summary>
    public bool IsAnythingChanging() =>
        HeatGrowthStatus() > 0 || PressureGrowthStatus() > 0 || OxygenGrowthStatus() > 0 || WaterGrowthStatus() > 0
        || BiomassGrowthStatus() > 0 || PopulationGrowthStatus() > 0 || MoneyGrowthStatus() > 0;

    /// <summary>
    /// What changes the planet itself. That thicker air is warmer and melting ice fills the sea follows by itself, and the soletta
    /// has a way of its own: whoever adds this up must not count them again.
    /// </summary>
    public double DirectGrowth(LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => Sources(FacilityFigure.Heat) + (IsUsingBiospheres ? Biosphere.HeatGrowthFromBiosphere : 0),
        LMFacilityZone.Pressure => Sources(FacilityFigure.Pressure),
        LMFacilityZone.Oxygen => Sources(FacilityFigure.Oxygen) + NaturalOxygenGrowthRate()
            + (IsUsingBiospheres ? Biosphere.OxygenGrowthFromBiosphere : 0),
        LMFacilityZone.Water => Sources(FacilityFigure.Water),
        LMFacilityZone.Biomass => Sources(FacilityFigure.Biomass) + NaturalBiomassGrowthRate()
            - Cities.Sum(city => city.NaturalPopulationConsumptionRate(this)),
        _ => 0,
    };

    public double UpdateHeatGrowthStatus()
    {
        var growth = Sum(FacilityFigure.Heat);
        if (IsUsingBiospheres) growth += Biosphere.HeatGrowthFromBiosphere;
        return Possible(growth, FacilityFigure.Heat);
    }

    public double UpdatePressureGrowthStatus() => Possible(Sum(FacilityFigure.Pressure), FacilityFigure.Pressure);

    public double UpdateOxygenGrowthStatus()
    {
        var growth = Sum(FacilityFigure.Oxygen);
        if (IsUsingBiospheres) growth += Biosphere.OxygenGrowthFromBiosphere;
        return Possible(growth, FacilityFigure.Oxygen);
    }

    public double UpdateWaterGrowthStatus() => Possible(Sum(FacilityFigure.Water), FacilityFigure.Water);

    public double UpdateBiomassGrowthStatus() => Possible(Sum(FacilityFigure.Biomass), FacilityFigure.Biomass);

    public double UpdatePopulationGrowthStatus()
    {
        var growth = Sum(FacilityFigure.Population);
        if (IsUsingBiospheres) growth += Biosphere.PopulationGrowthFromBiosphere;
        return Possible(growth, FacilityFigure.Population);
    }

    /// <summary>In thousands of credits; a colony may well lose money.</summary>
    public double UpdateMoneyGrowthStatus()
    {
        var growth = Sum(FacilityFigure.Money);
        foreach (var outpost in Outposts) growth += outpost.Effects.TotalEffectForZone(this, "money");
        if (IsUsingBiospheres) growth += Biosphere.MoneyGrowthFromBiosphere;
        return growth;
    }

    /// <summary>What the trend of the air pressure adds to that of the heat.</summary>
    public double HeatChangeFromPressureChange() => NaturalHeatFromPressure(PressureGrowthStatus());

    /// <summary>What the trend of the heat does to the sea: most of it is liquid at 300 K.</summary>
    public double SeaLevelChangeFromHeatChange()
    {
        var heat = this.Heat();
        if (heat is > 400_000 or < 200_000 || MathF.Round((float)heat) == 300_000) return 0;

        var change = BaseSeaLevel * HeatGrowthStatus() / 100_000;
        return heat > 300_000 ? -change : change;
    }

    /// <summary>What acts on the planet by itself: facilities and lasting effects. Moons are too far away.</summary>
    internal double Sources(FacilityFigure figure)
    {
        var sum = Effects.TotalEffectForZone(this, figure.EffectName());
        foreach (var city in Cities)
        {
            if (!city.IsErisable()) continue;

            sum += city.Effects.TotalEffectForZone(this, figure.EffectName());
            foreach (var facility in city.Facilities) sum += facility.Figure(this, figure);
        }

        return sum;
    }

    /// <summary>All causes that the statistics list, with those who flee from a flood.</summary>
    private double Sum(FacilityFigure figure)
    {
        var sum = Effects.TotalEffectForZone(this, figure.EffectName());
        foreach (var cause in Causes.Of(this, figure)) sum += cause.Amount;
        return sum;
    }

    private double Kept(ref Cached cache, Func<LMGame, double> update)
    {
        var now = Surroundings.Clock.Running;
        return cache.IsFresh(now) ? cache.Value : cache.Keep(update(this), now);
    }

    /// <summary>What is gone can't shrink any further, and a world full of plants grows no greener. Some worlds hold no oxygen or plants at all.</summary>
    internal double Possible(double growth, FacilityFigure figure)
    {
        var (amount, most) = figure switch
        {
            FacilityFigure.Heat => (Heat(), double.PositiveInfinity),
            FacilityFigure.Pressure => (AirPressure, double.PositiveInfinity),
            FacilityFigure.Oxygen => (OxygenContent, AirPressure > 0 ? MostOxygen : 0),
            FacilityFigure.Water => (BaseSeaLevel, double.PositiveInfinity),
            FacilityFigure.Biomass => (Biomass, CanSupportFlora() ? LMConstants.LMGameMaximumBiomass((int)PlanetSize) : 0),
            FacilityFigure.Population => (Population(), double.PositiveInfinity),
            _ => (double.NaN, double.NaN), // a purse may well lose what it doesn't hold
        };
        return growth < 0 && amount <= 0 || growth > 0 && amount >= most ? 0 : growth;
    }
}
