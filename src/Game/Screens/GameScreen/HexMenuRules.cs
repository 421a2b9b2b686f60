using System.Collections.Immutable;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A hexagon of the game screen's menu.</summary>
/// <param name="Name">Under which it is remembered that its panel is open.</param>
/// <param name="Column">In widths, from the middle of the menu.</param>
/// <param name="Panel">Makes what it opens. None: that is still to come, and the hexagon is dim and can't be tapped.</param>
public sealed record HexMenuRule(string Name, string Title, string Icon, float Column, int Row, Func<Node, PlanetPanel>? Panel = null);

public static class HexMenuRules
{
    /// <summary>In the order in which they stand under the header while a panel is open.</summary>
    public static readonly ImmutableArray<HexMenuRule> All =
    [
        new("leftButton", "RESEARCH", "Icon_Science", -1, 0),
        new("centerButton", "POPULATION", "Zone_5", 0, 0, node => node.Add<SitesPanel>()),
        new("rightButton", "CULTURE", "Icon_Culture", 1, 0),
        new("bottomLeftButtonFleet", "FLEET", "Fleet Icon", -1.5f, 1),
        new("bottomLeftButton", "SATELLITES", "Icon_Satellites", -0.5f, 1),
        new("bottomRightButton", "BIOSPHERE", "Icon_Genetics", 0.5f, 1),
        new("bottomFarRightButton", "GOVERNORS", "Icon_Government", 1.5f, 1),
    ];
}
