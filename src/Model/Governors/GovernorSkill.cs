using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>Whether a skill raises its quantity or lowers it.</summary>
public enum LMGovernorEffect { Boost, Reduction, Count, Unknown = 999999 }

/// <summary>What a governor is good at. Every list of skills keeps this order.</summary>
public enum GovernorSkill
{
    HeatGrowth, HeatReduction, PressureGrowth, PressureReduction, OxygenGrowth, OxygenReduction, WaterGrowth, WaterReduction,
    BiomassGrowth, Habitations, Population, Revenue, Birthrate, CultureRevenue, FacilityMaintenance, BiomassConsumption,
    ConstructionTime, ConstructionCost, UpgradeTime, UpgradeCost,
    SpaceElevatorTime, SolettaTime, SkyFarmTime, AcademyTime, SurveyorTime,
}

public enum SkillTone { Glow, Growth, Loss }

/// <param name="Name">In English, to be looked up.</param>
/// <param name="Icon">A white sign, to be shown in the <paramref name="Tone"/>.</param>
public sealed record GovernorSkillRule(
    GovernorSkill Skill, LMGovernorEffect Effect, string Name, string Icon, SkillTone Tone = SkillTone.Glow)
{
    /// <summary>Whether a power boost lifts it as well.</summary>
    public bool HasPower => Effect == LMGovernorEffect.Boost && Skill != GovernorSkill.Habitations;
}

public static class GovernorSkills
{
    public static readonly ImmutableArray<GovernorSkillRule> All =
    [
        new(GovernorSkill.HeatGrowth, LMGovernorEffect.Boost, "Heat Growth", "Zone_0", SkillTone.Growth),
        new(GovernorSkill.HeatReduction, LMGovernorEffect.Boost, "Heat Reduction", "Zone_0", SkillTone.Loss),
        new(GovernorSkill.PressureGrowth, LMGovernorEffect.Boost, "Pressure Growth", "Zone_1", SkillTone.Growth),
        new(GovernorSkill.PressureReduction, LMGovernorEffect.Boost, "Pressure Reduction", "Zone_1", SkillTone.Loss),
        new(GovernorSkill.OxygenGrowth, LMGovernorEffect.Boost, "Oxygen Growth", "Zone_2", SkillTone.Growth),
        new(GovernorSkill.OxygenReduction, LMGovernorEffect.Boost, "Oxygen Reduction", "Zone_2", SkillTone.Loss),
        new(GovernorSkill.WaterGrowth, LMGovernorEffect.Boost, "Water Growth", "Zone_3", SkillTone.Growth),
        new(GovernorSkill.WaterReduction, LMGovernorEffect.Boost, "Water Reduction", "Zone_3", SkillTone.Loss),
        new(GovernorSkill.BiomassGrowth, LMGovernorEffect.Boost, "Biomass Growth", "Zone_4", SkillTone.Growth),
        new(GovernorSkill.Habitations, LMGovernorEffect.Boost, "Habitations", "Icon_Habitations"),
        new(GovernorSkill.Population, LMGovernorEffect.Boost, "Population", "Zone_5"),
        new(GovernorSkill.Revenue, LMGovernorEffect.Boost, "Revenue", "Icon_Credits"),
        new(GovernorSkill.Birthrate, LMGovernorEffect.Boost, "Birthrate", "Icon_Birthrate"),
        new(GovernorSkill.CultureRevenue, LMGovernorEffect.Boost, "Culture Revenue", "Icon_Culture"),
        new(GovernorSkill.FacilityMaintenance, LMGovernorEffect.Reduction, "Facility Maintenance", "Icon_Outpost"),
        new(GovernorSkill.BiomassConsumption, LMGovernorEffect.Reduction, "Biomass Consumption", "Icon_Consumption"),
        new(GovernorSkill.ConstructionTime, LMGovernorEffect.Reduction, "Construction Time", "Icon_ConstructionTime"),
        new(GovernorSkill.ConstructionCost, LMGovernorEffect.Reduction, "Construction Cost", "Icon_ConstructionCost"),
        new(GovernorSkill.UpgradeTime, LMGovernorEffect.Reduction, "Upgrade Time", "Icon_UpgradeTime"),
        new(GovernorSkill.UpgradeCost, LMGovernorEffect.Reduction, "Upgrade Cost", "Icon_UpgradeCost"),
        new(GovernorSkill.SpaceElevatorTime, LMGovernorEffect.Reduction, "Construction Time: Space Elevator", "Icon_Satellites"),
        new(GovernorSkill.SolettaTime, LMGovernorEffect.Reduction, "Construction Time: Soletta", "Icon_Satellites"),
        new(GovernorSkill.SkyFarmTime, LMGovernorEffect.Reduction, "Construction Time: Sky Farm", "Icon_Satellites"),
        new(GovernorSkill.AcademyTime, LMGovernorEffect.Reduction, "Construction Time: Lagrange Academy", "Icon_Satellites"),
        new(GovernorSkill.SurveyorTime, LMGovernorEffect.Reduction, "Construction Time: Orbital Surveyor", "Icon_Satellites"),
    ];

    public static GovernorSkillRule Rule(this GovernorSkill skill) => All[(int)skill];
}
