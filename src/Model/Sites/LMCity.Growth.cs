using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// How a city's people come and go. All rates are per game month.
public partial class LMCity
{
    /// <summary>Far beyond every goal. A world that is left alone for months would otherwise grow out of all numbers.</summary>
    private const double MostPeople = 1e15;

    public void ChangeHabitations(double amount) => Habitations = Math.Max(0, Habitations + amount);
    public void ChangePopulation(double amount) => Population = Math.Clamp(Population + amount, 0, MostPeople);

    /// <summary>Counts the homes anew and lets the people grow. Nobody returns to an empty city by himself.</summary>
    /// <param name="iterationCount">In game days.</param>
    public void IncrementPopulationValues(LMGame game, long iterationCount)
    {
        Habitations = 0;
        if (!IsErisable()) return;

        var months = iterationCount / LMGameIncrementCountPerMin;
        ChangeHabitations(game.Effects.TotalEffectForZone(game, "habitations"));
        ChangeHabitations(Effects.TotalEffectForZone(game, "habitations"));
        foreach (var facility in Facilities)
        {
            ChangeHabitations(facility.Habitations(game));
            ChangePopulation(facility.Population(game) * months);
        }

        ChangePopulation(game.Effects.TotalEffectForZone(game, "population") * months);
        ChangePopulation(Effects.TotalEffectForZone(game, "population") * months);
        ChangePopulation(NaturalPopulationGrowthRate(game) * months);
        ChangePopulation(ElevatorGrowth(game) * months);
    }

    public double NaturalPopulationGrowthRate(LMGame game)
    {
        if (!IsErisable()) return 0;

        var boost = game.BirthrateBoostSecondsRemaining >= 1 ? game.BirthrateBoostFactor : 1;
        var births = MathF.Max(0.1f, (float)(boost * LMPopulationNaturalGrowthRate * Population));
        return (1 - LMCultureEffectRange * game.Politics) * births * Governor(game).BirthrateModifier(game);
    }

    /// <summary>All that changes the population, as screens show it.</summary>
    public double CityPopulationGrowthStatus(LMGame game)
    {
        if (Population <= 0) return 0;

        var growth = Effects.TotalEffectForZone(game, "population") + game.Effects.TotalEffectForZone(game, "population")
            + NaturalPopulationGrowthRate(game) + ElevatorGrowth(game);
        foreach (var facility in Facilities) growth += facility.Population(game);
        if (IsEvacuating(game)) growth -= EvacuationGroupSize();
        if (game.IsUsingBiospheres && game.Cities.Count > 0)
            growth += game.Biosphere.PopulationGrowthFromBiosphere / game.Cities.Count;
        return Math.Max(0, growth);
    }

    /// <summary>Of the player's hours. Where people need domes, no more can live than have a home.</summary>
    /// <param name="isHabitable">Whether the planet bears people by then.</param>
    public double PredictedPopulationAfterHours(LMGame game, double hours, bool isHabitable)
    {
        var people = Population + CityPopulationGrowthStatus(game) * 60 * hours;
        return this is not LMMoon && isHabitable ? people : Math.Min(people, Habitations);
    }

    /// <summary>Those who come with the space elevator.</summary>
    public double ElevatorGrowth(LMGame game)
    {
        if (!game.Orbit.HasBuiltSpaceElevator) return 0;

        return SiteID == game.Orbit.ElevatorBase
            ? LMOrbitSpaceElevatorBasePopulationBonus
            : LMOrbitSpaceElevatorOtherPopulationBonus;
    }
}
