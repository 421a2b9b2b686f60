using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// People and plants, and how well the planet suits them.
public sealed partial class LMGame
{
    private Cached populationCache, habitationsCache, habitabilityCache;

    /// <summary>People on the planet and on its moons.</summary>
    public double population()
    {
        var now = Surroundings.Clock.Running;
        return populationCache.IsFresh(now) ? populationCache.Value : populationCache.Keep(Total(city => city.population), now);
    }

    public double habitations()
    {
        var now = Surroundings.Clock.Running;
        return habitationsCache.IsFresh(now) ? habitationsCache.Value : habitationsCache.Keep(Total(city => city.habitations), now);
    }

    public void ClearPopulationCaches()
    {
        populationCache.Forget();
        habitationsCache.Forget();
    }

    public double populationRatio() => population() / 5_000_000_000;

    /// <summary>1 when as much lives here as a world of this size can bear.</summary>
    public double biomassRatio()
    {
        var most = LMGameMaximumBiomass((int)planetSize);
        return isUsingBiospheres ? Share(biomassRatioValue(), most / LMGameBiosphereRatioDivisor) : Share(biomass, most);
    }

    public double biomassRatioValue() => 0;

    public double biomassSpread() =>
        (heat() - LMToleranceFloraHeatMinimum) / (LMToleranceFloraHeatMaximum - LMToleranceFloraHeatMinimum) * 2;

    public double biomassOpacity() => biomassRatio() * habitabilityScore();

    /// <summary>In megatonnes per game month.</summary>
    public double naturalBiomassGrowthRate() =>
        biomass * LMBiomassNaturalGrowthRate * habitabilityScore()
        * (1 + environmentalism * LMCultureEffectRange) * (1 - economy * LMCultureEffectRange);

    /// <summary>Oxygen comes from facilities and organisms only.</summary>
    public double naturalOxygenGrowthRate() => 0;

    /// <summary>From 0 to 1 for a mild world with breathable air, the ideal sea and full of life.</summary>
    public double habitabilityScore()
    {
        var now = Surroundings.Clock.Running;
        if (habitabilityCache.IsFresh(now)) return habitabilityCache.Value;

        var score = (LMRatioAccuracy(seaLevelHeatModifier(), 1) + LMRatioAccuracy(airPressureRatio(), 1)
            + LMRatioAccuracy(oxygenRatio(), 0.2) + LMRatioAccuracy(oceanIdealRatio(), 1)
            + (isUsingBiospheres ? Math.Min(biomassRatio(), 1) : LMRatioAccuracy(biomassRatio(), 1))) / 5;
        return habitabilityCache.Keep(double.IsNaN(score) ? 0 : Math.Clamp((float)score, 0, 1), now);
    }

    /// <summary>How the globe shows all this.</summary>
    public PlanetLevels GlobeLevels() => new(
        oceanTotalRatio(), biomassOpacity(), biomassSpread(), 1 - iceLevel(), airPressureRatio(), oxygenRatio(), lavaRatio(), scienceLevel());

    private double Total(Func<LMCity, double> figure)
    {
        var total = 0.0;
        foreach (var city in cities) total += figure(city);
        foreach (var moon in orbit.moons) total += figure(moon);
        return total;
    }
}
