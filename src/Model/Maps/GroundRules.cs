using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>The ground of every named world. A new world is a new row.</summary>
public static class GroundRules
{
    /// <summary>
    /// Cities stand on these heights. Whoever changes a released row raises this number and gives it to the row: then games
    /// that have begun keep their maps. The cloud doesn't carry those: on a second computer, older games stand on the new ground.
    /// </summary>
    public const int Version = 2;

    public static readonly ImmutableArray<GroundRule> All =
    [
        MarsGround.Rule, .. InnerGrounds.Rules, .. JupiterGrounds.Rules, .. SaturnGrounds.Rules, .. UranusGrounds.Rules,
        .. DwarfGrounds.Rules, .. FarGrounds.Rules, .. AncientGrounds.Rules,
    ];

    /// <summary>The ground of a named world, or none for a world that chance has made.</summary>
    public static GroundRule? Of(string world) => All.FirstOrDefault(rule => rule.World == world);
}
