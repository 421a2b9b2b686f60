using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How a card reads, and the names of its pictures.
public sealed partial class LMGovernor
{
    public LMGovernorTier Tier => Type.Tier();

    public string Portrait() => $"Governor_{(int)Type}";
    public string Headshot() => $"Governor_{(int)Type}_Face";
    public string TierHex() => $"GovernorHex_{(Tier == LMGovernorTier.Unknown ? LMGovernorTier.Common : Tier)}";

    /// <summary>Nothing for a governor of no faction.</summary>
    public string FactionIcon() => Rule.Faction < LMFaction.Count ? $"Faction_{(int)Rule.Faction}" : "";

    public IEnumerable<GovernorSkillRule> EffectList() => Rule.Skills.Order().Select(skill => skill.Rule());

    public string EffectString(string delimiter, bool includeNumbers) => string.Join(delimiter,
        EffectList().Select(skill => includeNumbers ? EffectText(skill) : StringForKey(skill.Name)));

    /// <summary>Without regard to a running power boost.</summary>
    public string EffectText(GovernorSkillRule skill) => StringForKey("%@%% %@",
        Percent(skill.Effect == LMGovernorEffect.Boost ? Figures.Boost : Figures.Reduction), StringForKey(skill.Name));

    /// <summary>Empty for who has no power.</summary>
    public string PowerText() => HasActivatedPower()
        ? StringForKey("POWER BOOST: %@%% for %@ min (%@ min cooldown)",
            Percent(Figures.Power), NumberText.Of(Figures.PowerSeconds / 60), NumberText.Of(CooldownMinutes))
        : "";

    /// <summary>Empty for who has no city.</summary>
    public string AssignmentText(LMGame game) =>
        AssignedCity(game) is { } city ? StringForKey("ASSIGNMENT: %@", city.Name) : "";

    public string FullDescription(LMGame game)
    {
        string[] parts =
        [
            StringForKey(Rule.Story), $"{StringForKey("EFFECTS:")}\n{EffectString("\n", includeNumbers: true)}", PowerText(), AssignmentText(game),
        ];
        return string.Join("\n\n", parts.Where(part => part != ""));
    }

    private static string Percent(float modifier) => NumberText.WithPlus((modifier - 1) * 100);
}
