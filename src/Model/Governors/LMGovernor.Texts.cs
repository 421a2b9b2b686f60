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

    /// <summary>Without regard to a running power boost.</summary>
    public string EffectString(string delimiter, bool includeNumbers) => string.Join(delimiter, EffectList().Select(skill =>
    {
        var name = StringForKey(skill.Name);
        var modifier = skill.Effect == LMGovernorEffect.Boost ? Figures.Boost : Figures.Reduction;
        return includeNumbers ? StringForKey("%@%% %@", Percent(modifier), name) : name;
    }));

    public string FullDescription(LMGame game)
    {
        var text = $"{StringForKey(Rule.Story)}\n\n{StringForKey("EFFECTS:")}\n{EffectString("\n", includeNumbers: true)}";
        if (HasActivatedPower())
        {
            text += "\n\n" + StringForKey("POWER BOOST: %@%% for %@ min (%@ min cooldown)",
                Percent(Figures.Power), NumberText.Of(Figures.PowerSeconds / 60), NumberText.Of(CooldownMinutes));
        }

        return AssignedCity(game) is { } city ? $"{text}\n\n{StringForKey("ASSIGNMENT: %@", city.Name)}" : text;
    }

    private static string Percent(float modifier) => NumberText.WithPlus((modifier - 1) * 100);
}
