using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// What a facility does for its city and its planet: per game month, but habitations and species as they stand.
public sealed partial class LMFacility
{
    public double heat(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Heat, ignoreDisabling);
    public double airPressure(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Pressure, ignoreDisabling);
    public double oxygenContent(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Oxygen, ignoreDisabling);
    public double seaLevel(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Water, ignoreDisabling);
    public double biomass(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Biomass, ignoreDisabling);
    public double aquaticSpecies(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.AquaticSpecies, ignoreDisabling);
    public double terrestrialSpecies(LMGame game, bool ignoreDisabling = false) =>
        Figure(game, FacilityFigure.TerrestrialSpecies, ignoreDisabling);
    public double habitations(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Habitations, ignoreDisabling);
    public double population(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Population, ignoreDisabling);
    public double money(LMGame game, bool ignoreDisabling = false) => Figure(game, FacilityFigure.Money, ignoreDisabling);

    /// <summary>Nothing without people, but empty homes stay homes.</summary>
    public double Figure(LMGame game, FacilityFigure figure, bool ignoreDisabling = false)
    {
        if (isDisabled && !ignoreDisabling || isOnMoon && figure.IsOfPlanet()) return 0;

        var amount = infoForType(game, type).Amount(figure);
        if (amount == 0 || city(game) is not { } home) return 0;
        if (figure != FacilityFigure.Habitations && !IsInhabited(home)) return 0;
        if (figure.IsSpecies()) return level * amount;

        var (first, second) = CultureFactors(game, figure);
        var value = figure == FacilityFigure.Money
            ? amount * LevelModifier(level) * first * second
            : MathF.Round(LevelModifier(level) * amount * (float)first * (float)second);
        return value * LMGovernor.GovernorForType(game, home.governorID).ModifierForEffectAndValue(game, figure, value);
    }

    /// <summary>Credits per game month, as a loss.</summary>
    public double maintenanceCost(LMGame game)
    {
        var isFree = isDisabled || levelMax > LMFacilityMaximumLevel || game.difficulty == LMGameDifficulty.Beginner
            || !game.hasCompletedTutorial;
        if (isFree || city(game) is not { } home || !IsInhabited(home)) return 0;

        return -0.5 * level * typeTier(game)
            * LMGovernor.GovernorForType(game, home.governorID).Modifier(game, GovernorSkill.FacilityMaintenance);
    }

    /// <summary>Whether fate may strike it.</summary>
    public bool isErisable(LMGame game) =>
        !isDisabled && type != LMFacilityType.Empty && city(game) is { } home && IsInhabited(home);

    private static bool IsInhabited(LMCity city) => MathF.Round((float)city.population) >= 1;

    /// <summary>What the people's policies do to a figure, as two factors taken one after the other.</summary>
    private static (double First, double Second) CultureFactors(LMGame game, FacilityFigure figure) => figure switch
    {
        FacilityFigure.Biomass => (Leaning(game.environmentalism), Leaning(-game.economy)),
        FacilityFigure.Habitations => (Leaning(-game.environmentalism), 1),
        FacilityFigure.Population => (Leaning(-game.politics), 1),
        FacilityFigure.Money => (Leaning(game.politics), Leaning(-game.values)),
        _ => (1, 1),
    };

    private static double Leaning(double policy) => 1 + LMCultureEffectRange * policy;
}
