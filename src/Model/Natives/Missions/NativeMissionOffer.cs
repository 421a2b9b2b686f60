using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Missions of one type under their heading, which is empty before first contact.</summary>
/// <param name="Icon">The name of a picture.</param>
public sealed record NativeMissionSection(string Title, string Subtitle, string Icon, ImmutableArray<LMNativeMission> Missions);

/// <summary>What a visitor can undertake towards a village. It is drawn once, and anew when first contact has changed everything.</summary>
public sealed class NativeMissionOffer(LMGame game, LMVillage village)
{
    private bool? hadContact;
    private ImmutableArray<NativeMissionSection> sections;

    public ImmutableArray<NativeMissionSection> Sections()
    {
        if (hadContact == village.HasBeenContacted) return sections;

        hadContact = village.HasBeenContacted;
        var availableMissions = CompileAvailableMissionList();
        return sections = village.HasBeenContacted
            ? [
                Section(NativeMissionType.Stealth, "Stealth", "Covert operations: high risk, high reward."),
                Section(NativeMissionType.Diplomacy, "Diplomacy", "The beginnings of a peaceful coexistence."),
                Section(NativeMissionType.Conquest, "Conquest", "Enforce your will, at any cost."),
            ]
            : [new("", "", "", availableMissions)];

        NativeMissionSection Section(NativeMissionType type, string title, string subtitle) => new(StringForKey(title), StringForKey(subtitle),
            $"NativeMission_{type}", [.. availableMissions.Where(mission => mission.Type == type)]);
    }

    private ImmutableArray<LMNativeMission> CompileAvailableMissionList()
    {
        var outlook = new NativeOutlook(game, village);
        return [.. from rule in NativeMissionRules.All where rule.IsOfferedTo(outlook) select rule.For(outlook)];
    }
}
