using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// How a city's people come and go. All rates are per game month.
public partial class LMCity
{
    public void changeHabitations(double amount) => habitations = Math.Max(0, habitations + amount);
    public void changePopulation(double amount) => population = Math.Max(0, population + amount);

    /// <summary>Counts the homes anew and lets the people grow. Nobody returns to an empty city by himself.</summary>
    /// <param name="iterationCount">In game days.</param>
    public void IncrementPopulationValues(LMGame game, long iterationCount)
    {
        habitations = 0;
        if (!isErisable()) return;

        var months = iterationCount / LMGameIncrementCountPerMin;
        changeHabitations(game.effects.totalEffectForZone(game, "habitations"));
        changeHabitations(effects.totalEffectForZone(game, "habitations"));
        foreach (var facility in facilities)
        {
            changeHabitations(facility.habitations(game));
            changePopulation(facility.population(game) * months);
        }

        changePopulation(game.effects.totalEffectForZone(game, "population") * months);
        changePopulation(effects.totalEffectForZone(game, "population") * months);
        changePopulation(naturalPopulationGrowthRate(game) * months);
        changePopulation(ElevatorGrowth(game) * months);
    }

    public double naturalPopulationGrowthRate(LMGame game)
    {
        if (!isErisable()) return 0;

        var boost = game.birthrateBoostSecondsRemaining >= 1 ? game.birthrateBoostFactor : 1;
        var births = MathF.Max(0.1f, (float)(boost * LMPopulationNaturalGrowthRate * population));
        return (1 - LMCultureEffectRange * game.politics) * births * Governor(game).birthrateModifier(game);
    }

    /// <summary>All that changes the population, as screens show it.</summary>
    public double cityPopulationGrowthStatus(LMGame game)
    {
        if (population <= 0) return 0;

        var growth = effects.totalEffectForZone(game, "population") + game.effects.totalEffectForZone(game, "population")
            + naturalPopulationGrowthRate(game) + ElevatorGrowth(game);
        foreach (var facility in facilities) growth += facility.population(game);
        if (isEvacuating(game)) growth -= evacuationGroupSize();
        if (game.isUsingBiospheres && game.cities.Count > 0)
            growth += game.biosphere.populationGrowthFromBiosphere / game.cities.Count;
        return Math.Max(0, growth);
    }

    /// <summary>Of the player's hours. Where people need domes, no more can live than have a home.</summary>
    public double predictedPopulationAfterHours(LMGame game, double hours)
    {
        var people = population + cityPopulationGrowthStatus(game) * 60 * hours;
        return this is not LMMoon && game.canSupportFauna() ? people : Math.Min(people, habitations);
    }

    private double ElevatorGrowth(LMGame game)
    {
        if (!game.orbit.hasBuiltSpaceElevator) return 0;

        return siteID == game.orbit.elevatorBase
            ? LMOrbitSpaceElevatorBasePopulationBonus
            : LMOrbitSpaceElevatorOtherPopulationBonus;
    }
}
