using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// People and plants, and how well the planet suits them.
public sealed partial class LMGame
{
    private Cached populationCache, habitationsCache, habitabilityCache;

    /// <summary>People on the planet and on its moons.</summary>
    public double Population()
    {
        var now = Surroundings.Clock.Running;
        return populationCache.IsFresh(now) ? populationCache.Value : populationCache.Keep(Total(city => city.Population), now);
    }

    public double Habitations()
    {
        var now = Surroundings.Clock.Running;
        return habitationsCache.IsFresh(now) ? habitationsCache.Value : habitationsCache.Keep(Total(city => city.Habitations), now);
    }

    public void ClearPopulationCaches()
    {
        populationCache.Forget();
        habitationsCache.Forget();
    }

    public double PopulationRatio() => Population() / 5_000_000_000;

    /// <summary>1 when as much lives here as a world of this size can bear. Where species live on their own, it can be more.</summary>
    public double BiomassRatio()
    {
        var most = LMGameMaximumBiomass((int)PlanetSize);
        return IsUsingBiospheres ? Share(BiomassRatioValue(), most / LMGameBiosphereRatioDivisor) : Share(Biomass, most);
    }

    public double BiomassRatioValue() => Biosphere.BiomassRatio();

    public double BiomassSpread() =>
        (Heat() - LMToleranceFloraHeatMinimum) / (LMToleranceFloraHeatMaximum - LMToleranceFloraHeatMinimum) * 2;

    public double BiomassOpacity() => Math.Min(BiomassRatio(), 1) * HabitabilityScore();

    /// <summary>In megatonnes per game month.</summary>
    public double NaturalBiomassGrowthRate() =>
        Biomass * LMBiomassNaturalGrowthRate * HabitabilityScore()
        * (1 + Environmentalism * LMCultureEffectRange) * (1 - Economy * LMCultureEffectRange);

    /// <summary>Oxygen comes from facilities and organisms only.</summary>
    public double NaturalOxygenGrowthRate() => 0;

    /// <summary>From 0 to 1 for a mild world with breathable air, the ideal sea and full of life.</summary>
    public double HabitabilityScore()
    {
        var now = Surroundings.Clock.Running;
        if (habitabilityCache.IsFresh(now)) return habitabilityCache.Value;

        var score = (LMRatioAccuracy(SeaLevelHeatModifier(), 1) + LMRatioAccuracy(AirPressureRatio(), 1)
            + LMRatioAccuracy(OxygenRatio(), 0.2) + LMRatioAccuracy(OceanIdealRatio(), 1)
            + (IsUsingBiospheres ? Math.Min(BiomassRatio(), 1) : LMRatioAccuracy(BiomassRatio(), 1))) / 5;
        return habitabilityCache.Keep(double.IsNaN(score) ? 0 : Math.Clamp((float)score, 0, 1), now);
    }

    private double Total(Func<LMCity, double> figure)
    {
        var total = 0.0;
        foreach (var city in Cities) total += figure(city);
        foreach (var moon in Orbit.Moons) total += figure(moon);
        return total;
    }
}
