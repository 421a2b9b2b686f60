using static Oravine.Core.LMConstants;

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

    public double UpdateHeatGrowthStatus()
    {
        var growth = Sources("heat", FacilityFigure.Heat) + HeatChangeFromPressureChange();
        if (Orbit.HasBuiltSoletta) growth += Orbit.SolettaOutput(this);
        if (IsUsingBiospheres) growth += Biosphere.HeatGrowthFromBiosphere;
        return Floored(growth, Heat());
    }

    public double UpdatePressureGrowthStatus() => Floored(Sources("pressure", FacilityFigure.Pressure), AirPressure);

    public double UpdateOxygenGrowthStatus()
    {
        var growth = Sources("oxygen", FacilityFigure.Oxygen) + NaturalOxygenGrowthRate();
        if (IsUsingBiospheres) growth += Biosphere.OxygenGrowthFromBiosphere;
        return Floored(growth, OxygenContent);
    }

    public double UpdateWaterGrowthStatus() =>
        Floored(Sources("water", FacilityFigure.Water) + SeaLevelChangeFromHeatChange(), BaseSeaLevel);

    public double UpdateBiomassGrowthStatus()
    {
        var growth = Sources("biomass", FacilityFigure.Biomass) + NaturalBiomassGrowthRate();
        foreach (var city in Cities) growth -= city.NaturalPopulationConsumptionRate(this);
        return Floored(growth, Biomass);
    }

    public double UpdatePopulationGrowthStatus()
    {
        var growth = Effects.TotalEffectForZone(this, "population");
        foreach (var city in Cities) growth += PopulationGrowth(city);
        foreach (var moon in Orbit.Moons.Where(moon => moon.Population > 0)) growth += PopulationGrowth(moon);
        if (IsUsingBiospheres) growth += Biosphere.PopulationGrowthFromBiosphere;
        return Floored(growth, Population());
    }

    /// <summary>In thousands of credits; a colony may well lose money.</summary>
    public double UpdateMoneyGrowthStatus()
    {
        var growth = Effects.TotalEffectForZone(this, "money");
        foreach (var city in Cities) growth += MoneyGrowth(city);
        foreach (var moon in Orbit.Moons) growth += MoneyGrowth(moon);
        foreach (var outpost in Outposts) growth += outpost.OutpostRevenue(this) + outpost.Effects.TotalEffectForZone(this, "money");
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

    /// <summary>What facilities and lasting effects do to the planet. Moons are too far away.</summary>
    private double Sources(string zone, FacilityFigure figure)
    {
        var sum = Effects.TotalEffectForZone(this, zone);
        foreach (var city in Cities) sum += Sum(city, figure) + city.Effects.TotalEffectForZone(this, zone);
        return sum;
    }

    private double PopulationGrowth(LMCity city)
    {
        var growth = Sum(city, FacilityFigure.Population) + city.Effects.TotalEffectForZone(this, "population")
            + city.NaturalPopulationGrowthRate(this);
        if (city.IsEvacuating(this)) growth -= city.EvacuationGroupSize();
        if (!Orbit.HasBuiltSpaceElevator) return growth;

        return growth + (HoldsElevator(city) ? LMOrbitSpaceElevatorBasePopulationBonus : LMOrbitSpaceElevatorOtherPopulationBonus);
    }

    private double MoneyGrowth(LMCity city) =>
        city.CultureRevenue(this) + city.FacilityMaintenanceCost(this) + city.PopulationMaintenanceCost(this)
        + Sum(city, FacilityFigure.Money) + (HoldsElevator(city) ? LMOrbitSpaceElevatorBaseMoneyBonus : 0);

    private double Sum(LMCity city, FacilityFigure figure)
    {
        var sum = 0.0;
        foreach (var facility in city.Facilities) sum += facility.Figure(this, figure);
        return sum;
    }

    private bool HoldsElevator(LMCity city) => Orbit.HasBuiltSpaceElevator && city.SiteID == Orbit.ElevatorBase;

    private double Kept(ref Cached cache, Func<LMGame, double> update)
    {
        var now = Surroundings.Clock.Running;
        return cache.IsFresh(now) ? cache.Value : cache.Keep(update(this), now);
    }

    /// <summary>What is gone can't shrink any further.</summary>
    private static double Floored(double growth, double amount) => growth < 0 && amount <= 0 ? 0 : growth;
}
