using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// The lists of effects that screens show.
public sealed partial class LMFacility
{
    private const int GhostTownAchievement = 13;

    /// <summary>At the first level, with the people's policies and the governor: species first, then the strongest.</summary>
    public static List<(FacilityFigure Figure, float Value)> EffectsList(LMGame game, LMFacilityType type, LMGovernor? governor) =>
    [
        .. from effect in InfoForType(game, type).Effects
           let culture = CultureFactors(game, effect.Figure)
           let skill = governor?.ModifierForEffectAndValue(game, effect.Figure, effect.Amount) ?? 1
           let value = effect.Amount * (float)(culture.First * culture.Second) * skill
           orderby effect.Figure.IsSpecies() descending, MathF.Abs(value) descending, effect.Figure
           select (effect.Figure, value),
    ];

    public static string EffectsForType(
        LMGame game, LMFacilityType type, string delimiter, LMGovernor? governor, int level, bool addPerMin, bool isMoon, bool isUpgrading)
    {
        var lines = from effect in EffectsList(game, type, governor)
                    where !isMoon || !effect.Figure.IsOfPlanet()
                    select Line(effect.Figure, effect.Value, level, addPerMin, isUpgrading);
        return string.Join(delimiter, lines);
    }

    public string EffectString(LMGame game, bool addPerMin, bool overrideDisabled, string delimiter)
    {
        if (IsDisabled && !overrideDisabled) return StringForKey("no effect\n(facility disabled)");
        if (Type != LMFacilityType.Empty && !overrideDisabled && City(game) is { } home && !IsInhabited(home))
        {
            game.RewardAchievement(GhostTownAchievement);
            return StringForKey("no effect\n(city abandoned)");
        }

        return EffectsForType(game, Type, delimiter, Governor(game), Level, addPerMin, IsOnMoon, isUpgrading: false);
    }

    /// <summary>What the next level brings, a line for each effect.</summary>
    public string UpgradeEffectsString(LMGame game) =>
        EffectsForType(game, Type, "\n", Governor(game), LevelMax + 1, addPerMin: true, IsOnMoon, isUpgrading: true);

    private static string Line(FacilityFigure figure, float value, int level, bool addPerMin, bool isUpgrading)
    {
        var isCount = figure.IsSpecies() || figure == FacilityFigure.Habitations;
        var sign = value >= 0 ? "+" : "";
        var text = StringForKey(Format(figure), sign, Amount(figure, value * Modifier(figure, level)));
        if (addPerMin && !isCount) text += StringForKey("/min");
        if (!isUpgrading) return text;

        // Between the rounded figures, which the player compares.
        var change = Shown(figure, value * Modifier(figure, level)) - Shown(figure, value * Modifier(figure, level - 1));
        return $"{text} {StringForKey("(%@%@ change)", sign, Amount(figure, change))}";
    }

    private static float Modifier(FacilityFigure figure, int level) =>
        figure.IsSpecies() ? LevelSpeciesModifier(level) : LevelModifier(level);

    private static string Amount(FacilityFigure figure, double value) =>
        figure == FacilityFigure.Money ? LMConstants.LMFormatCurrency(value) : NumberText.Of(value);

    private static double Shown(FacilityFigure figure, double value)
    {
        var unit = figure == FacilityFigure.Money ? LMConstants.LMCurrencyModifier : 1;
        return Math.Round(value * unit) / unit;
    }

    private static string Format(FacilityFigure figure) => figure switch
    {
        FacilityFigure.Heat => "%@%.0f heat",
        FacilityFigure.Pressure => "%@%.0f pressure",
        FacilityFigure.Oxygen => "%@%.0f oxygen",
        FacilityFigure.Water => "%@%.0f water",
        FacilityFigure.Biomass => "%@%.0f biomass",
        FacilityFigure.AquaticSpecies => "%@%.0f aquatic species",
        FacilityFigure.TerrestrialSpecies => "%@%.0f terrestrial species",
        FacilityFigure.Habitations => "%@%.0f habitations",
        FacilityFigure.Population => "%@%.0f population",
        _ => "%@%@",
    };
}
