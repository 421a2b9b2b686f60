using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How a card reads, and the names of its pictures.
public sealed partial class LMGovernor
{
    public LMGovernorTier tier => type.Tier();

    public string Portrait() => $"Governor_{(int)type}";
    public string Headshot() => $"Governor_{(int)type}_Face";
    public string TierHex() => $"GovernorHex_{(tier == LMGovernorTier.Unknown ? LMGovernorTier.Common : tier)}";

    /// <summary>Nothing for a governor of no faction.</summary>
    public string FactionIcon() => Rule.Faction < LMFaction.Count ? $"Faction_{(int)Rule.Faction}" : "";

    public IEnumerable<GovernorSkillRule> EffectList() => Rule.Skills.Order().Select(skill => skill.Rule());

    /// <summary>Without regard to a running power boost.</summary>
    public string EffectString(string delimiter, bool includeNumbers) => string.Join(delimiter, EffectList().Select(skill =>
    {
        var name = stringForKey(skill.Name);
        var modifier = skill.Effect == LMGovernorEffect.Boost ? Figures.Boost : Figures.Reduction;
        return includeNumbers ? stringForKey("%@%% %@", Percent(modifier), name) : name;
    }));

    public string FullDescription(LMGame game)
    {
        var text = $"{stringForKey(Rule.Story)}\n\n{stringForKey("EFFECTS:")}\n{EffectString("\n", includeNumbers: true)}";
        if (HasActivatedPower())
        {
            text += "\n\n" + stringForKey("POWER BOOST: %@%% for %@ min (%@ min cooldown)",
                Percent(Figures.Power), NumberText.Of(Figures.PowerSeconds / 60), NumberText.Of(CooldownMinutes));
        }

        return AssignedCity(game) is { } city ? $"{text}\n\n{stringForKey("ASSIGNMENT: %@", city.name)}" : text;
    }

    private static string Percent(float modifier) => NumberText.WithPlus((modifier - 1) * 100);
}
