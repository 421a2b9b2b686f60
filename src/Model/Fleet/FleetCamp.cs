using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>Under whose flag a world's fleet flies, whatever the game's own faction. The names stand in the fleet's file.</summary>
public enum FleetCamp { None, Gaians, Sons, UNSA, Horizon }

/// <summary>All texts are in English, to be looked up.</summary>
/// <param name="Faction">Whose name and guide stand for it.</param>
/// <param name="Effect">What the choice changes.</param>
/// <param name="Joined">For the list of the fleet's events.</param>
/// <param name="Warship">The one it is known for.</param>
public sealed record FleetCampRule(
    FleetCamp Camp, LMFaction Faction, string Choose, string Question, string Effect, string Joined, string Story, string Warship);

public static class FleetCampRules
{
    /// <summary>In the order of <see cref="FleetCamp"/>, from its second name on.</summary>
    public static readonly ImmutableArray<FleetCampRule> All =
    [
        new(FleetCamp.Gaians, LMFaction.Gaians, "Choose the Gaians",
            "Do you want to join the Gaians? Choose with care: a fleet never changes its camp.",
            "Their missions bring half as many Lumora Points again, and their ships take half the damage.",
            "The fleet has joined the Gaians.",
            "Eleanor Zez planted the first of the gardens that float over Venus, when a seed was worth more than a ship. Today her "
            + "Daughters follow Rebecca Freyja O'Rourke, the Rose Queen. They reform whatever they touch, keep their gates open, and "
            + "leave no world dead.",
            "The Frigate grew out of a repair ship. It still mends others faster than any yard, but now it carries guns of its own "
            + "and knows how to hit back."),
        new(FleetCamp.Sons, LMFaction.Sons, "Choose the Hephaestians",
            "Do you want to join the Hephaestians? Choose with care: a fleet never changes its camp.",
            "Their ships gain nothing and lose nothing.",
            "The fleet has joined the Hephaestians.",
            "The Sons of Hephaestus are miners who have learned to fight. From the rocks of the Belt Rex Dudurud leads them, a "
            + "terrorist to some and a hero to others. They take what lies under the ground and leave all above it as it always was.",
            "The Catapult grew out of a heavy gunship, and few stay to see it fire. \"If it isn't loud, it isn't worth it,\" said the "
            + "woman who designed it, and turned the guns up once more."),
        new(FleetCamp.UNSA, LMFaction.UNSA, "Choose the UNSA",
            "Do you want to join the UNSA? Choose with care: a fleet never changes its camp.",
            "Their missions bring only half the Lumora Points and cost half as much damage again, but their guard ship takes only half of it.",
            "The fleet has joined the UNSA.",
            "When the nations of Earth had little left but their rockets, they joined them and called that the United Nations Space "
            + "Administration. David Munoz speaks for it today. What one has belongs to all, and nobody is left behind, however long "
            + "the vote takes.",
            "The Air Superiority Ship grew out of an assault ship. Generations of pilots, back to the days of Earth, have taught it "
            + "more than a ship of its class should be able to do."),
        new(FleetCamp.Horizon, LMFaction.Horizon, "Choose Horizon",
            "Do you want to join Horizon? Choose with care: a fleet never changes its camp.",
            "Time will stop on this planet for good. Nobody will find it any more, but nothing will grow, nothing will be earned, "
            + "and no ship will ever set out.",
            "The fleet has joined Horizon.",
            "Horizon is the big brother of private space travel and owns most of what is traded between the stars. That was never "
            + "enough. Now it prepares its boldest plan: a civilisation that is a company, with a world of its own outside of time.",
            "The Dawn is a small warship, built in great numbers, and grew out of the Worker Ant. It costs little and is ready soon, "
            + "so there is always one where it is needed."),
    ];

    /// <summary>None before the choice.</summary>
    public static FleetCampRule? Rule(this FleetCamp camp) => camp == FleetCamp.None ? null : All[(int)camp - 1];
}
