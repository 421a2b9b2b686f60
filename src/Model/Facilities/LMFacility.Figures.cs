using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// What a facility does for its city and its planet: per game month, but habitations and species as they stand.
public sealed partial class LMFacility
{
    public double Heat(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Heat, ignoreDisabling);
    public double AirPressure(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Pressure, ignoreDisabling);
    public double OxygenContent(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Oxygen, ignoreDisabling);
    public double SeaLevel(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Water, ignoreDisabling);
    public double Biomass(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Biomass, ignoreDisabling);
    public double AquaticSpecies(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.AquaticSpecies, ignoreDisabling);
    public double TerrestrialSpecies(LMGame game, bool ignoreDisabling = false) =>
        Figure(game, FacilityFigure.TerrestrialSpecies, ignoreDisabling);
    public double Habitations(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Habitations, ignoreDisabling);
    public double Population(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Population, ignoreDisabling);
    public double Money(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Money, ignoreDisabling);

    /// <summary>Nothing without people, but empty homes stay homes.</summary>
    public double Figure(LMGame game, FacilityFigure figure, bool ignoreDisabling = false)
    {
        if (IsDisabled && !ignoreDisabling || IsOnMoon && figure.IsOfPlanet()) return 0;

        var amount = InfoForType(game, Type).Amount(figure);
        if (amount == 0 || City(game) is not { } home) return 0;
        if (figure != FacilityFigure.Habitations && !IsInhabited(home)) return 0;
        if (figure.IsSpecies()) return Level * amount;

        var (first, second) = CultureFactors(game, figure);
        var value = figure == FacilityFigure.Money
            ? amount * LevelModifier(Level) * first * second
            : MathF.Round(LevelModifier(Level) * amount * (float)first * (float)second);
        return value * LMGovernor.GovernorForType(game, home.GovernorID).ModifierForEffectAndValue(game, figure, value);
    }

    /// <summary>Credits per game month, as a loss.</summary>
    public double MaintenanceCost(LMGame game)
    {
        var isFree = IsDisabled || LevelMax > LMFacilityMaximumLevel || game.Difficulty == LMGameDifficulty.Beginner
            || !game.HasCompletedTutorial;
        if (isFree || City(game) is not { } home || !IsInhabited(home)) return 0;

        return -0.5 * Level * TypeTier(game)
            * LMGovernor.GovernorForType(game, home.GovernorID).Modifier(game, GovernorSkill.FacilityMaintenance);
    }

    /// <summary>Whether fate may strike it.</summary>
    public bool IsErisable(LMGame game) =>
        !IsDisabled && Type != LMFacilityType.Empty && City(game) is { } home && IsInhabited(home);

    private static bool IsInhabited(LMCity city) => MathF.Round((float)city.Population) >= 1;

    /// <summary>What the people's policies do to a figure, as two factors taken one after the other.</summary>
    private static (double First, double Second) CultureFactors(LMGame game, FacilityFigure figure) => figure switch
    {
        FacilityFigure.Biomass => (Leaning(game.Environmentalism), Leaning(-game.Economy)),
        FacilityFigure.Habitations => (Leaning(-game.Environmentalism), 1),
        FacilityFigure.Population => (Leaning(-game.Politics), 1),
        FacilityFigure.Money => (Leaning(game.Politics), Leaning(-game.Values)),
        _ => (1, 1),
    };

    private static double Leaning(double policy) => 1 + LMCultureEffectRange * policy;
}
