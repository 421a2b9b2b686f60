namespace Oravine.Model;

// What a governor does for the city that has him.
public sealed partial class LMGovernor
{
    /// <summary>Multiplies the quantity that the skill is about; 1 for a governor without it.</summary>
    public float Modifier(LMGame game, GovernorSkill skill)
    {
        if (Level < 1 || !Rule.Has(skill)) return 1;

        var rule = skill.Rule();
        if (rule.Effect != LMGovernorEffect.Boost) return Figures.Reduction;
        return rule.HasPower ? float.Lerp(Figures.Boost, Figures.Power, BoostedShare(game)) : Figures.Boost;
    }

    public float BirthrateModifier(LMGame game) => Modifier(game, GovernorSkill.Birthrate);
    public float CultureRevModifier(LMGame game) => Modifier(game, GovernorSkill.CultureRevenue);
    public float BioConsumptionModifier(LMGame game) => Modifier(game, GovernorSkill.BiomassConsumption);

    public float SatelliteTimeModifier(LMGame game, LMSatelliteType satellite) => satellite < LMSatelliteType.PlanetaryDefenseNetwork
        ? Modifier(game, GovernorSkill.SpaceElevatorTime + (int)satellite)
        : 1;

    /// <summary>For what a facility adds to a figure or takes from it.</summary>
    public float ModifierForEffectAndValue(LMGame game, FacilityFigure figure, double value) =>
        Level > 0 && SkillFor(figure, value > 0) is { } skill ? Modifier(game, skill) : 1;

    private static GovernorSkill? SkillFor(FacilityFigure figure, bool grows) => figure switch
    {
        FacilityFigure.Heat => grows ? GovernorSkill.HeatGrowth : GovernorSkill.HeatReduction,
        FacilityFigure.Pressure => grows ? GovernorSkill.PressureGrowth : GovernorSkill.PressureReduction,
        FacilityFigure.Oxygen => grows ? GovernorSkill.OxygenGrowth : GovernorSkill.OxygenReduction,
        FacilityFigure.Water => grows ? GovernorSkill.WaterGrowth : GovernorSkill.WaterReduction,
        FacilityFigure.Biomass when grows => GovernorSkill.BiomassGrowth,
        FacilityFigure.Money when grows => GovernorSkill.Revenue,
        FacilityFigure.Population => GovernorSkill.Population,
        FacilityFigure.Habitations => GovernorSkill.Habitations,
        _ => null,
    };
}
