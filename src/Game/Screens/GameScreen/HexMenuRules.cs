using System.Collections.Immutable;

namespace Oravine.Game;

/// <summary>A hexagon of the game screen's menu.</summary>
/// <param name="Name">Of its node, by which the guide finds it.</param>
/// <param name="Column">In widths, from the middle of the menu.</param>
/// <param name="Panel">What it opens, by its name in <see cref="PanelRules"/>. As long as there is none, the hexagon is dim.</param>
public sealed record HexMenuRule(string Name, string Title, string Icon, float Column, int Row, string Panel);

public static class HexMenuRules
{
    /// <summary>In the order in which they stand under the header while a panel is open.</summary>
    public static readonly ImmutableArray<HexMenuRule> All =
    [
        new("leftButton", "RESEARCH", "Icon_Science", -1, 0, "Research"),
        new("centerButton", "POPULATION", "Zone_5", 0, 0, "Sites"),
        new("rightButton", "CULTURE", "Icon_Culture", 1, 0, "Culture"),
        new("bottomLeftButtonFleet", "FLEET", "Fleet Icon", -1.5f, 1, "Fleet"),
        new("bottomLeftButton", "SATELLITES", "Icon_Satellites", -0.5f, 1, "Satellites"),
        new("bottomRightButton", "BIOSPHERE", "Icon_Genetics", 0.5f, 1, "Biosphere"),
        new("bottomFarRightButton", "GOVERNORS", "Icon_Government", 1.5f, 1, "Governors"),
    ];
}
