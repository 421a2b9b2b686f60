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

    /// <summary>Whoever has no home has to leave where nobody can live outside.</summary>
    /// <param name="isHabitable">Whether the planet bears people. No moon does.</param>
    public void HousePeople(bool isHabitable)
    {
        if (NeedsHomes(isHabitable)) Population = Math.Min(Population, Habitations);
    }

    /// <summary>Who has lived here all the while. Births and settlers of a long step may never have found room.</summary>
    public double Residents() => PreviousPopulation >= 1 ? Math.Min(Population, PreviousPopulation) : Population;

    /// <summary>Nobody can join: there is no free home, and no life outside, or no place at all.</summary>
    public bool IsFull(LMGame game) => Population >= MostPeople || Population >= Habitations && NeedsHomes(game.CanSupportFauna());

    public double NaturalPopulationGrowthRate(LMGame game)
    {
        if (!IsErisable()) return 0;

        var boost = game.BirthrateBoostSecondsRemaining >= 1 ? game.BirthrateBoostFactor : 1;
        var births = Math.Max(0.1, boost * LMPopulationNaturalGrowthRate * Population);
        return (1 - LMCultureEffectRange * game.Politics) * births * Governor(game).BirthrateModifier(game);
    }

    /// <summary>Those who come with the space elevator.</summary>
    public double ElevatorGrowth(LMGame game)
    {
        if (!game.Orbit.HasBuiltSpaceElevator) return 0;

        return SiteID == game.Orbit.ElevatorBase
            ? LMOrbitSpaceElevatorBasePopulationBonus
            : LMOrbitSpaceElevatorOtherPopulationBonus;
    }

    private bool NeedsHomes(bool isHabitable) => !isHabitable || this is LMMoon;
}
