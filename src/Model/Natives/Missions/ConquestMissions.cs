using System.Collections.Immutable;
using static Oravine.Model.NativeMissionRules;
using static Oravine.Model.NativeMissionType;
using static Oravine.Model.NativeMissionWord;

namespace Oravine.Model;

/// <summary>A peace treaty forbids all of them but its own end.</summary>
internal static class ConquestMissions
{
    public static readonly ImmutableArray<NativeMissionRule> All =
    [
        new("Things Fall Apart", Conquest, v => v.Village.HasPeaceTreaty, v => new()
        {
            ChanceOfSuccess = 100, BreaksPeaceTreaty = true, SuccessHappiness = -0.2f,
        },
        "The time for peace is over. Our treaty with %@ has tied our hands for long enough, and there are things to be done on %@ that it "
        + "does not allow. We will send it back to them, torn in two. They will know what that means.", Village, Planet),

        new("Protection Money", Conquest, AtWar, v => new()
        {
            ChanceOfSuccess = AtLeast(95, 100 * v.Familiarity),
            SuccessCredits = 5 * v.UsualCost, SuccessHappiness = -0.05f, FailureHappiness = -0.05f,
        },
        "%@ can be a dangerous place. It would be a pity if anything happened to %@. For a modest sum nothing will, this time.",
        Planet, Village),

        new("Decimation", Conquest, AtWar, v =>
        {
            var dead = MathF.Ceiling(-0.1f * v.Population);
            return new()
            {
                ChanceOfSuccess = AtLeast(75, 100 * v.Familiarity),
                SuccessNativesPopChange = dead, FailureHappiness = -0.1f, FailureHumanPopChange = MathF.Round(0.3f * dead),
            };
        },
        "%@ has to be taught a lesson. The villagers will be lined up in the square and counted. Every tenth will be shot, and the others "
        + "will bury them. After that they will obey.", Village),

        new("Occupation", Conquest, v => AtWar(v) && v.Village.AggressionLevel > NativeAggressionLevel.Pacifist, v => new()
        {
            ChanceOfSuccess = AtLeast(25, 100 * v.Happiness), SuccessAggressionChange = -1, SuccessHappiness = -0.1f,
            FailureHappiness = -0.1f, FailureGlobalHappiness = -0.1f, FailureHumanPopChange = MathF.Round(-0.1f * v.Population),
        },
        "It is better to be feared than loved. Our soldiers will move into %@, take away its weapons, and stand at the gates until nobody "
        + "remembers a time without them. This will bring the foreign policy of %@ down from %@ to %@. Occupied people are quiet. They are "
        + "not content.", Village, Village, Aggression, NewAggression),

        new("Bombardment", Conquest, v => AtWar(v) && v.Village.TechLevel > NativeTechnologyLevel.StoneAge, v => new()
        {
            ChanceOfSuccess = AtLeast(25, 100 * v.Happiness), SuccessTechLevelChange = -1, SuccessHappiness = -0.2f,
            FailureHappiness = -0.1f, FailureHumanPopChange = MathF.Round(-0.05f * v.Population),
        },
        "It's time for a little shock and awe. From orbit, the workshops and bridges of %@ can be told from its houses, though not always. "
        + "What is left standing will throw the village back from %@ to %@ levels.", Village, TechLevel, NewTechLevel),

        new("Exposed", Conquest, v => AtWar(v) && v.Village.HasDome, v => new()
        {
            ChanceOfSuccess = AtLeast(75, 100 * v.Happiness),
            RemovesDome = true, FailureHappiness = -0.1f, FailureGlobalHappiness = -0.05f, FailureHumanPopChange = -10,
        },
        "The dome that protects %@ is vital to the protection of its citizens. That is why it is the target. One salvo in broad daylight "
        + "will bring it down and let in the air of %@, which they cannot breathe for long. Nobody needs to be shot.", Village, Planet),

        new("Bio-Weapon", Conquest, v => AtWar(v) && !v.Village.HasPlague, v => new()
        {
            ChanceOfSuccess = AtLeast(75, 100 * v.Familiarity), AddsPlague = true, SuccessHappiness = -0.1f, SuccessGlobalHappiness = -0.1f,
            FailureHappiness = -0.2f, FailureHumanPopChange = -10,
        },
        "The natives of %@ aren't showing us the proper respect. The shells that fall on them tonight will not explode. They will open, "
        + "and by the end of the week there will be a fever in every second house. Everybody will know who sent it. That is what it is for.",
        Village),

        new("Trail of Tears", Conquest, v => AtWar(v) && v.HasNeighbours, v => new()
        {
            ChanceOfSuccess = AtMost(50, 100 * v.Familiarity), TargetVillageID = v.Neighbour().SiteID,
            SuccessGlobalHappiness = -0.2f, FailureHappiness = -0.2f, FailureGlobalHappiness = -0.2f,
            FailureHumanPopChange = -Math.Truncate(0.5 * v.Village.Population),
        },
        "Perhaps it was inevitable, perhaps not, but either way the time has come. The people of %@ will be woken before dawn, allowed "
        + "what they can carry, and marched to %@, whose people nobody has asked. No one may stop, and no one may turn round. By evening "
        + "the land will be ours, and empty.", Village, Target) { EmptiesVillage = true },

        new("Annihilation", Conquest, AtWar, v => new()
        {
            ChanceOfSuccess = AtMost(50, 100 * v.Familiarity),
            SuccessGlobalHappiness = -0.4f, FailureHappiness = -0.4f, FailureGlobalHappiness = -0.4f,
            FailureHumanPopChange = -Math.Truncate(v.Village.Population),
        },
        "This is it. All other options have been exhausted, or so the order says. Nobody in %@ is to survive: not those who run, not those "
        + "who kneel, not the children. It will take about half an hour.", Village) { EmptiesVillage = true },
    ];

    private static bool AtWar(NativeOutlook v) => !v.Village.HasPeaceTreaty;
}
