using System.Collections.Immutable;
using static Oravine.Model.NativeMissionRules;
using static Oravine.Model.NativeMissionType;
using static Oravine.Model.NativeMissionWord;

namespace Oravine.Model;

internal static class DiplomacyMissions
{
    private const int YearsBetweenFunerals = 11;
    private const LMFacilityType Dome = LMFacilityType.Habitations3HabDome;

    public static readonly ImmutableArray<NativeMissionRule> All =
    [
        new("Open Communication", Diplomacy, v => !v.Village.HasHadMission("Open Communication", mustBeSuccessful: true), v => new()
        {
            ChanceOfSuccess = AtMost(100, 100 * v.Familiarity),
            SuccessCulturePoints = 1, SuccessHappiness = 0.2f, FailureHappiness = -0.05f,
        },
        "The single biggest obstacle to inter-species communication is the language barrier. Our linguists will sit down with the "
        + "village's storytellers, point at things, and laugh at each other's mistakes until there is a dictionary. Both will have found "
        + "new words."),

        new("Something Special", Diplomacy, Always, v => new()
        {
            ChanceOfSuccess = AtMost(100, 100 * v.Familiarity), SuccessHappiness = 0.05f, FailureHappiness = -0.03f,
        },
        "Everyone loves gifts! We should offer a gift to the people of %@ that took us trouble to make. Let us only hope that it means "
        + "there what it means here.", Village),

        new("A Longer Table", Diplomacy, Always, v => new()
        {
            ChanceOfSuccess = AtMost(90, 100 * v.Happiness), SuccessHappiness = 0.05f, FailureHappiness = -0.05f,
        },
        "If there's one thing that every species in the universe can enjoy, it's a feast. Let us carry tables out into the fields of %@, "
        + "cook what we cook best, and eat what we are given without making a face. More friendships have begun with a strange soup than "
        + "with a treaty.", Village),

        new("The Grand Tour", Diplomacy, Always, v => new()
        {
            ChanceOfSuccess = AtMost(100, 200 * v.Happiness), SuccessFamiliarity = 0.05f, FailureHappiness = -0.05f,
        },
        "Who better to show us around %@ and its fields, shrines and workshops than those who were born there? We will go where they lead, "
        + "ask before we touch, and leave %@ with sore feet and full notebooks.", Village, Village),

        new("In Memoriam", Diplomacy, v => v.Game.CurrentYear() % YearsBetweenFunerals == 0, v => new()
        {
            ChanceOfSuccess = AtMost(95, 200 * v.Familiarity), SuccessHappiness = 0.1f, FailureHappiness = -0.1f,
        },
        "A local dignitary in %@ has died. The whole village will walk behind the bier, and our absence would be noticed. We do not know "
        + "the songs, nor when one kneels. But people remember who stood beside them in silence, and wore the right color.", Village),

        new("Ivory Towers", Diplomacy,
            v => v.Village.BaseHappiness > 0.25f && !v.Village.HasHadMission("Ivory Towers", mustBeSuccessful: true), v => new()
        {
            ChanceOfSuccess = AtMost(80, 100 * v.Familiarity),
            SuccessCulturePoints = 1, SuccessFamiliarity = 0.1f, SuccessHappiness = 0.2f, FailureHappiness = -0.1f,
        },
        "Establishing a relationship with another sentient species opens untold opportunities for scientific advancement. Let us found a "
        + "school in %@, with half of its chairs for their scholars and half for ours. They count differently, heal differently, and ask "
        + "what has never occurred to us.", Village),

        new("Trade Treaty", Diplomacy, v => !v.Village.HasTradeTreaty && v.Happiness > 0.5f, v => new()
        {
            ChanceOfSuccess = AtMost(90, 100 * v.Happiness), AddsTradeTreaty = true, SuccessHappiness = 0.1f, FailureHappiness = -0.05f,
        },
        "Throughout history, economics has been an integral part of every positive international relationship. Let us offer the people of "
        + "%@ a fair price, and see what they bring to the table.", Village),

        new("Uplift", Diplomacy, v => v.Village.TechLevel < NativeTechnologyLevel.Industrial && v.Village.BaseHappiness > 0.5f, v => new()
        {
            ChanceOfSuccess = AtMost(90, 100 * v.Happiness), SuccessTechLevelChange = 1, SuccessHappiness = 0.05f, FailureHappiness = -0.05f,
        },
        "What greater gift is there than the gift of knowledge? Our teachers can show the people of %@ what their grandchildren would have "
        + "found out anyway, and raise their infrastructure from %@ to %@ levels. What has been learned cannot be taken back.",
        Village, TechLevel, NewTechLevel),

        new("The Shield", Diplomacy,
            v => !v.Village.HasDome && v.Village.BaseHappiness > 0.75f && LMResearch.HasResearchedType(v.Game, Dome),
            v => new()
        {
            ChanceOfSuccess = 90, Cost = LMFacility.InfoForType(v.Game, Dome).BuildPrice,
            AddsDome = true, SuccessHappiness = 0.1f, FailureHappiness = 0.05f,
        },
        "The villagers of %@ have become close friends, and friends do not watch each other choke. What we are making of %@ may one day be "
        + "a world on which they cannot breathe. A dome would keep their own sky over their roofs, whatever becomes of the land outside. "
        + "It is expensive, and it is the least that we owe them.", Village, Planet),

        new("The Cure", Diplomacy, v => v.Village.HasPlague, v => new()
        {
            ChanceOfSuccess = AtMost(90, 200 * (v.Happiness + 0.05f)), RemovesPlague = true, SuccessHappiness = 0.2f, FailureHappiness = -0.05f,
        },
        "The villagers of %@ are suffering. Every morning they carry out those who did not live through the night. Our laboratories have "
        + "something that would help, but strangers will have to give it to strangers, and fear keeps the doors shut. If they let us in, "
        + "the plague will end.", Village),

        new("Peace in Our Time", Diplomacy, v => !v.Village.HasPeaceTreaty, v => new()
        {
            ChanceOfSuccess = (int)MathF.Round(100 * v.Happiness), AddsPeaceTreaty = true, SuccessHappiness = 0.1f, FailureHappiness = -0.05f,
        },
        "The beginning of any first contact scenario is fraught with danger as much as potential. Let us write down, in their words and in "
        + "ours, that neither will raise a hand against the other, and ask the elders of %@ to sign.", Village),
    ];
}
