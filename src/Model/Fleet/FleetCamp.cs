using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>Under whose flag a world's fleet flies, whatever the game's own faction. The names stand in the fleet's file.</summary>
public enum FleetCamp { None, Gaians, Sons, UNSA, Horizon }

/// <summary>All texts are in English, to be looked up.</summary>
/// <param name="Faction">Whose name and guide stand for it.</param>
/// <param name="Effect">What the choice changes.</param>
/// <param name="Joined">For the list of the fleet's events.</param>
public sealed record FleetCampRule(
    FleetCamp Camp, LMFaction Faction, string Choose, string Question, string Effect, string Joined, string Story);

public static class FleetCampRules
{
    /// <summary>In the order of <see cref="FleetCamp"/>, from its second name on.</summary>
    public static readonly ImmutableArray<FleetCampRule> All =
    [
        new(FleetCamp.Gaians, LMFaction.Gaians, "Choose the Gaians",
            "Do you want to join the Gaians? Choose with care: a fleet never changes its camp.",
            "Their Vanguard's missions bring half as many Lumora Points again, and it takes half the damage, as does their guard ship.",
            "The fleet has joined the Gaians.",
            "Eleanor Zez planted the first of the gardens that float over Venus, when a seed was worth more than a ship. Today her "
            + "Daughters follow Rebecca Freyja O'Rourke, the Rose Queen. They reform whatever they touch, keep their gates open, and "
            + "leave no world dead."),
        new(FleetCamp.Sons, LMFaction.Sons, "Choose the Hephaestians",
            "Do you want to join the Hephaestians? Choose with care: a fleet never changes its camp.",
            "Their ships gain nothing and lose nothing.",
            "The fleet has joined the Hephaestians.",
            "The Sons of Hephaestus are miners who have learned to fight. From the rocks of the Belt Rex Dudurud leads them, a "
            + "terrorist to some and a hero to others. They take what lies under the ground and leave all above it as it always was."),
        new(FleetCamp.UNSA, LMFaction.UNSA, "Choose the UNSA",
            "Do you want to join the UNSA? Choose with care: a fleet never changes its camp.",
            "Their Vanguard's missions bring only half the Lumora Points and cost half as much damage again, but their guard ship takes only "
            + "half of it.",
            "The fleet has joined the UNSA.",
            "When the nations of Earth had little left but their rockets, they joined them and called that the United Nations Space "
            + "Administration. David Munoz speaks for it today. What one has belongs to all, and nobody is left behind, however long "
            + "the vote takes."),
        new(FleetCamp.Horizon, LMFaction.Horizon, "Choose Horizon",
            "Do you want to join Horizon? Choose with care: a fleet never changes its camp.",
            "Time will stop on this planet for good. Nobody will find it any more, but nothing will grow, nothing will be earned, "
            + "and no ship will ever set out.",
            "The fleet has joined Horizon.",
            "Horizon is the big brother of private space travel and owns most of what is traded between the stars. That was never "
            + "enough. Now it prepares its boldest plan: a civilisation that is a company, with a world of its own outside of time."),
    ];

    /// <summary>None before the choice.</summary>
    public static FleetCampRule? Rule(this FleetCamp camp) => camp == FleetCamp.None ? null : All[(int)camp - 1];
}
