using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// The lists of effects that screens show.
public sealed partial class LMFacility
{
    private const int GhostTownAchievement = 13;

    /// <summary>At the first level, with the people's policies and the governor: species first, then the strongest.</summary>
    public static List<(FacilityFigure Figure, float Value)> effectsList(LMGame game, LMFacilityType type, LMGovernor? governor) =>
    [
        .. from effect in infoForType(game, type).Effects
           let culture = CultureFactors(game, effect.Figure)
           let skill = governor?.ModifierForEffectAndValue(game, effect.Figure, effect.Amount) ?? 1
           let value = effect.Amount * (float)(culture.First * culture.Second) * skill
           orderby effect.Figure.IsSpecies() descending, MathF.Abs(value) descending, effect.Figure
           select (effect.Figure, value),
    ];

    public static string effectsForType(
        LMGame game, LMFacilityType type, string delimiter, LMGovernor? governor, int level, bool addPerMin, bool isMoon, bool isUpgrading)
    {
        var lines = from effect in effectsList(game, type, governor)
                    where !isMoon || !effect.Figure.IsOfPlanet()
                    select Line(effect.Figure, effect.Value, level, addPerMin, isUpgrading);
        return string.Join(delimiter, lines);
    }

    public string effectString(LMGame game, bool addPerMin, bool overrideDisabled, string delimiter)
    {
        if (isDisabled && !overrideDisabled) return stringForKey("no effect\n(facility disabled)");
        if (type != LMFacilityType.Empty && !overrideDisabled && city(game) is { } home && !IsInhabited(home))
        {
            game.RewardAchievement(GhostTownAchievement);
            return stringForKey("no effect\n(city abandoned)");
        }

        return effectsForType(game, type, delimiter, Governor(game), level, addPerMin, isOnMoon, isUpgrading: false);
    }

    /// <summary>What the next level brings.</summary>
    public string upgradeEffectsString(LMGame game) =>
        effectsForType(game, type, ", ", Governor(game), levelMax + 1, addPerMin: true, isOnMoon, isUpgrading: true);

    private static string Line(FacilityFigure figure, float value, int level, bool addPerMin, bool isUpgrading)
    {
        var isCount = figure.IsSpecies() || figure == FacilityFigure.Habitations;
        var sign = value >= 0 ? "+" : "";
        var text = stringForKey(Format(figure), sign, Amount(figure, value * Modifier(figure, level)));
        if (addPerMin && !isCount) text += stringForKey("/min");
        if (!isUpgrading) return text;

        var change = value * (Modifier(figure, level) - Modifier(figure, level - 1));
        return $"{text} {stringForKey("(%@%@ change)", sign, Amount(figure, change))}";
    }

    private static float Modifier(FacilityFigure figure, int level) =>
        figure.IsSpecies() ? LevelSpeciesModifier(level) : LevelModifier(level);

    private static string Amount(FacilityFigure figure, double value) =>
        figure == FacilityFigure.Money ? LMConstants.LMFormatCurrency(value) : NumberText.Of(value);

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
