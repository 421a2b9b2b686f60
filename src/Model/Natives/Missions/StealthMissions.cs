/*
 * Lists the secret missions that can be sent against a village, one NativeMissionRule per row.
 * NativeMissionRules joins this table to the other three, so a row's place here is also its place
 * in the offer. IsOfferedTo asks a row's condition, and For then runs its plan to get a new
 * LMNativeMission with chance and effects, before it fills in title, type, village and cost. Plans
 * run at each call of For, so they read the village as it is at that moment. Most rows build their
 * mission in place; FalseFlag has a method of its own because it must first choose a second
 * village.
 */
using System.Collections.Immutable;
using static Oravine.Model.NativeMissionRules;
using static Oravine.Model.NativeMissionType;
using static Oravine.Model.NativeMissionWord;

namespace Oravine.Model;

/// <summary>
/// Titles must differ from those of every other row in the catalogue, because NativeMissionRules
/// finds rows by title. A mission carries its title too, so renaming a row cuts it off from
/// missions that were made under the old name.
/// </summary>
internal static class StealthMissions
{
    /// <summary>
    /// Each %@ in a description needs one word after it, in the same order: False Flag Operation
    /// has two and names Village, then Target. AtMost cuts the fraction off and caps the chance, so
    /// Reconnaissance at a happiness of 0.25 gives 50, and at 0.5 it gives 95 instead of 100. No
    /// row sets a cost, which leaves it to For to charge at least the usual one. The museum row
    /// asks for its own title in its condition, so both strings have to change together.
    /// </summary>
    public static readonly ImmutableArray<NativeMissionRule> All =
    [
        new("Reconnaissance", Stealth, Always, v => new()
        {
            ChanceOfSuccess = AtMost(95, 200 * v.Happiness),
            ScoutsVillage = true, SuccessFamiliarity = 0.05f, FailureHappiness = -0.05f,
        },
        "Proper scientific study requires observation without interference. Hidden cameras and patient people will follow %@ through its "
        + "working days and its holidays, its quarrels and its weddings. Nobody there must ever learn that somebody was taking notes.", Village),

        new("Alien Abduction", Stealth, Always, v => new()
        {
            ChanceOfSuccess = AtMost(80, 100 * v.Familiarity),
            ScoutsVillage = true, SuccessFamiliarity = 0.1f, SuccessNativesPopChange = -1, FailureHappiness = -0.2f,
        },
        "Before we can understand these beings, we have to study them. One of them will be taken in the night. We will learn a great deal. "
        + "There is no way home."),

        new("The Pen is Mightier", Stealth, Always, v => new()
        {
            ChanceOfSuccess = AtMost(90, 200 * v.Familiarity), SuccessHappiness = 0.05f, FailureHappiness = -0.1f,
        },
        "Leaders can be overthrown and armies can be defeated, but ideas are bulletproof. A few good pages, left where the people of %@ "
        + "will find them, may win us friends whom we have never met.", Village),

        new("Inside Perspective", Stealth, Always, v => new()
        {
            ChanceOfSuccess = AtMost(95, 100 * v.Happiness),
            ScoutsVillage = true, SuccessFamiliarity = 0.1f, FailureHappiness = -0.1f,
        },
        "No one understands the locals more than one of their own. Somebody down there is curious, lonely or in debt. Let us find that "
        + "person before the elders do, and we will not have to guess any more."),

        new("False Flag Operation", Stealth, v => v.HasNeighbours, FalseFlag,
        "Why confront the natives ourselves, when we can pit them against each other? A granary will burn in %@, and in the ashes they "
        + "will find a knife from %@. Both will bury their dead, and neither will think of us.", Village, Target),

        new("Word from On High", Stealth, v => v.Village.ReligionType != NativeReligionType.Athiesm, v => new()
        {
            ChanceOfSuccess = AtMost(50, 50 * v.Familiarity),
            SuccessHappiness = 0.4f, FailureHappiness = -0.2f, FailureHumanPopChange = -5,
        },
        "These villagers are a religious bunch. A light that moves against the wind and a voice from the clouds could make their gods "
        + "speak well of us. If they ever find the loudspeaker, they will not forgive it."),

        new("A Knife in the Dark", Stealth, v => v.Village.BaseHappiness < 0.5f, v => new()
        {
            ChanceOfSuccess = AtMost(75, 50 * v.Familiarity),
            SuccessHappiness = 0.2f, FailureHappiness = -0.4f, FailureHumanPopChange = -3,
        },
        "At the end of the day, some leaders simply cannot be reasoned with. The one who rules %@ will be killed in bed. Whoever comes "
        + "next will owe us the office, and will know how it fell vacant.", Village),

        new("It Belongs in a Museum", Stealth, v => !v.Village.HasHadMission("It Belongs in a Museum", mustBeSuccessful: false), v => new()
        {
            ChanceOfSuccess = AtMost(90, 100 * v.Familiarity),
            SuccessCulturePoints = 1, FailureHappiness = -0.2f, FailureHumanPopChange = -3,
        },
        "%@ is home to many artifacts that the villagers pray to, and that our scholars would rather see behind glass. A few careful hands "
        + "could bring the finest of them to the capital. They will be missed at the next feast.", Village),

        new("Sabotage", Stealth, v => v.Village.HasDome, v => new()
        {
            ChanceOfSuccess = AtMost(50, 50 * v.Familiarity),
            RemovesDome = true, FailureHappiness = -0.1f, FailureGlobalHappiness = -0.05f, FailureHumanPopChange = -10,
        },
        "It was a mistake to build a protective dome over %@, and mistakes can be undone. We know every joint of it. A crack in the right "
        + "place, a pump that fails in the night, and the air outside will do the rest. To those beneath it must look like poor "
        + "workmanship: if they find our tools, every village on this world will hear of it.", Village),

        new("Death on the Wind", Stealth, v => !v.Village.HasPlague, v => new()
        {
            ChanceOfSuccess = AtLeast(75, 100 * v.Familiarity),
            AddsPlague = true, FailureHappiness = -0.1f, FailureGlobalHappiness = -0.1f, FailureHumanPopChange = -10,
        },
        "These natives have plenty of experience with disease, but none with ours. A blanket, a basket of fruit, a cough in the market of "
        + "%@: nobody will ask where it came from. It kills the old first, and then the children. Those of us who carry it there may bring "
        + "it home again.", Village),

        new("Tainted Water", Stealth, Always, v => new()
        {
            ChanceOfSuccess = AtMost(50, 50 * v.Familiarity),
            FailureHappiness = -0.2f, FailureGlobalHappiness = -0.2f, FailureHumanPopChange = -3,
        },
        "Open conflict risks loss of human life, but a poisoned spring does not. One canister upstream, on a night without a moon, is "
        + "enough for the whole village. By noon there will be no one left to accuse us, and no one left at all.") { EmptiesVillage = true },
    ];

    /// <summary>Each loses a tenth to three tenths, the more the better the other is armed.</summary>
    private static LMNativeMission FalseFlag(NativeOutlook v)
    {
        // Needs a second village, which the row's condition HasNeighbours ensures; For doesn't
        // check that condition itself. The target is drawn once and kept, so that the ratio below
        // and TargetVillageID speak of the same village.
        var target = v.Neighbour();
        // Level 4 against 2 gives 2, and 2 against 4 gives 0.5. The casts keep that fraction,
        // which whole-number division would cut to 0.
        var advantage = (float)v.Village.TechLevel / (float)target.TechLevel;
        // Losses are negative changes. Multiplying by the advantage raises the target's loss, and
        // dividing by it lowers that of the village itself: a share of 0.25, an advantage of 2 and
        // 90 people make 11.25, cut to a loss of 11. TargetVillageID has to be set here, since For
        // fills in only the village to which the mission is sent.
        return new()
        {
            ChanceOfSuccess = AtMost(50, 50 * v.Familiarity), TargetVillageID = target.SiteID,
            SuccessForeignNativePopChange = -MathF.Truncate(Share() * advantage * v.Population),
            SuccessNativesPopChange = -MathF.Truncate(Share() / advantage * v.Population),
            FailureHappiness = -0.2f, FailureGlobalHappiness = -0.1f, FailureHumanPopChange = -10,
        };

        // Called once for each side, so the two losses rest on separate draws. A draw of 25
        // becomes 0.25.
        float Share() => v.Game.Surroundings.Chance.TRRandBetween(10, 30) / 100f;
    }
}
