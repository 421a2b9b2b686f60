using System.Collections.Immutable;
using static Oravine.Model.NativeMissionRules;
using static Oravine.Model.NativeMissionType;
using static Oravine.Model.NativeMissionWord;

namespace Oravine.Model;

/// <summary>How to open a relationship. Only scouts who aren't seen leave it for later.</summary>
internal static class FirstContactMissions
{
    public static readonly ImmutableArray<NativeMissionRule> All =
    [
        new("Scouting Ahead", Stealth, v => !v.Village.HasBeenScouted, v => new()
        {
            ChanceOfSuccess = Math.Min(100, 50 + 5 * v.Game.Natives.ContactedVillages().Count),
            ScoutsVillage = true, SuccessFamiliarity = 0.1f, FailureHappiness = -0.2f,
        },
        "Before we begin first contact, we need more information. A small team will lie in the hills above %@, watch, listen, write "
        + "everything down, and be gone before anyone wakes.", Village)
        {
            IsFirstContact = true,
            SuccessText = "Your scouts have successfully avoided detection, and gained a wealth of information about the natives of %@. "
                + "They are already arguing over their notes.",
            FailureText = "Your scouts were discovered by the natives of %@. This invasion of privacy has started your relationship out on "
                + "a very hostile note.",
        },

        new("We Come in Peace", Diplomacy, Always, v => new()
        {
            ChanceOfSuccess = 100, SuccessHappiness = -0.2f * (int)v.Village.AggressionLevel,
        },
        "First contact is a delicate thing. Let us walk into %@ in daylight, slowly and with open hands, and give its people time to "
        + "decide what we are. Only those who live for war will take it for weakness.", Village) { IsFirstContact = true },

        new("A Show of Strength", Conquest, Always, v => new()
        {
            ChanceOfSuccess = 100, SuccessHappiness = 0.2f * (int)v.Village.AggressionLevel,
        },
        "Power respects power, and gentility is too often mistaken for condescension. Three ships will pass low over %@ before the first "
        + "of us steps out. Warriors will greet an equal. Gentler people will remember that we came to frighten them.",
        Village) { IsFirstContact = true },
    ];
}
