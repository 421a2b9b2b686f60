using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// How fast each figure changes at present, per game month. Shown, extrapolated and judged by; the tick takes its own steps.
public sealed partial class LMGame
{
    private Cached heatGrowth, pressureGrowth, oxygenGrowth, waterGrowth, biomassGrowth, populationGrowth, moneyGrowth;

    public double heatGrowthStatus() => Kept(ref heatGrowth, static game => game.updateHeatGrowthStatus());
    public double pressureGrowthStatus() => Kept(ref pressureGrowth, static game => game.updatePressureGrowthStatus());
    public double oxygenGrowthStatus() => Kept(ref oxygenGrowth, static game => game.updateOxygenGrowthStatus());
    public double waterGrowthStatus() => Kept(ref waterGrowth, static game => game.updateWaterGrowthStatus());
    public double biomassGrowthStatus() => Kept(ref biomassGrowth, static game => game.updateBiomassGrowthStatus());
    public double populationGrowthStatus() => Kept(ref populationGrowth, static game => game.updatePopulationGrowthStatus());
    public double moneyGrowthStatus() => Kept(ref moneyGrowth, static game => game.updateMoneyGrowthStatus());

    /// <summary>Whether anything grows; what shrinks or stands still doesn't count.</summary>
    public bool isAnythingChanging() =>
        heatGrowthStatus() > 0 || pressureGrowthStatus() > 0 || oxygenGrowthStatus() > 0 || waterGrowthStatus() > 0
        || biomassGrowthStatus() > 0 || populationGrowthStatus() > 0 || moneyGrowthStatus() > 0;

    public double updateHeatGrowthStatus()
    {
        var growth = Sources("heat", FacilityFigure.Heat) + heatChangeFromPressureChange();
        if (orbit.hasBuiltSoletta) growth += orbit.solettaOutput(this);
        if (isUsingBiospheres) growth += biosphere.heatGrowthFromBiosphere;
        return Floored(growth, heat());
    }

    public double updatePressureGrowthStatus() => Floored(Sources("pressure", FacilityFigure.Pressure), airPressure);

    public double updateOxygenGrowthStatus()
    {
        var growth = Sources("oxygen", FacilityFigure.Oxygen) + naturalOxygenGrowthRate();
        if (isUsingBiospheres) growth += biosphere.oxygenGrowthFromBiosphere;
        return Floored(growth, oxygenContent);
    }

    public double updateWaterGrowthStatus() =>
        Floored(Sources("water", FacilityFigure.Water) + seaLevelChangeFromHeatChange(), baseSeaLevel);

    public double updateBiomassGrowthStatus()
    {
        var growth = Sources("biomass", FacilityFigure.Biomass) + naturalBiomassGrowthRate();
        foreach (var city in cities) growth -= city.naturalPopulationConsumptionRate(this);
        return Floored(growth, biomass);
    }

    public double updatePopulationGrowthStatus()
    {
        var growth = effects.totalEffectForZone(this, "population");
        foreach (var city in cities) growth += PopulationGrowth(city);
        foreach (var moon in orbit.moons.Where(moon => moon.population > 0)) growth += PopulationGrowth(moon);
        if (isUsingBiospheres) growth += biosphere.populationGrowthFromBiosphere;
        return Floored(growth, population());
    }

    /// <summary>In thousands of credits; a colony may well lose money.</summary>
    public double updateMoneyGrowthStatus()
    {
        var growth = effects.totalEffectForZone(this, "money");
        foreach (var city in cities) growth += MoneyGrowth(city);
        foreach (var moon in orbit.moons) growth += MoneyGrowth(moon);
        foreach (var outpost in outposts) growth += outpost.outpostRevenue(this) + outpost.effects.totalEffectForZone(this, "money");
        if (isUsingBiospheres) growth += biosphere.moneyGrowthFromBiosphere;
        return growth;
    }

    /// <summary>What the trend of the air pressure adds to that of the heat.</summary>
    public double heatChangeFromPressureChange() => naturalHeatFromPressure(pressureGrowthStatus());

    /// <summary>What the trend of the heat does to the sea: most of it is liquid at 300 K.</summary>
    public double seaLevelChangeFromHeatChange()
    {
        var heat = this.heat();
        if (heat is > 400_000 or < 200_000 || MathF.Round((float)heat) == 300_000) return 0;

        var change = baseSeaLevel * heatGrowthStatus() / 100_000;
        return heat > 300_000 ? -change : change;
    }

    /// <summary>What facilities and lasting effects do to the planet. Moons are too far away.</summary>
    private double Sources(string zone, FacilityFigure figure)
    {
        var sum = effects.totalEffectForZone(this, zone);
        foreach (var city in cities) sum += Sum(city, figure) + city.effects.totalEffectForZone(this, zone);
        return sum;
    }

    private double PopulationGrowth(LMCity city)
    {
        var growth = Sum(city, FacilityFigure.Population) + city.effects.totalEffectForZone(this, "population")
            + city.naturalPopulationGrowthRate(this);
        if (city.isEvacuating(this)) growth -= city.evacuationGroupSize();
        if (!orbit.hasBuiltSpaceElevator) return growth;

        return growth + (HoldsElevator(city) ? LMOrbitSpaceElevatorBasePopulationBonus : LMOrbitSpaceElevatorOtherPopulationBonus);
    }

    private double MoneyGrowth(LMCity city) =>
        city.cultureRevenue(this) + city.facilityMaintenanceCost(this) + city.populationMaintenanceCost(this)
        + Sum(city, FacilityFigure.Money) + (HoldsElevator(city) ? LMOrbitSpaceElevatorBaseMoneyBonus : 0);

    private double Sum(LMCity city, FacilityFigure figure)
    {
        var sum = 0.0;
        foreach (var facility in city.facilities) sum += facility.Figure(this, figure);
        return sum;
    }

    private bool HoldsElevator(LMCity city) => orbit.hasBuiltSpaceElevator && city.siteID == orbit.elevatorBase;

    private double Kept(ref Cached cache, Func<LMGame, double> update)
    {
        var now = Surroundings.Clock.Running;
        return cache.IsFresh(now) ? cache.Value : cache.Keep(update(this), now);
    }

    /// <summary>What is gone can't shrink any further.</summary>
    private static double Floored(double growth, double amount) => growth < 0 && amount <= 0 ? 0 : growth;
}
