using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The mines of an outpost on its scanner's map, each with its name, level and resource.</summary>
internal static class MineMarkers
{
    private const float Part = 0.075f, NameMargin = 20, NameHeight = 15;

    public static void Add(LMGame game, LMOutpost outpost, Node map)
    {
        foreach (var mine in outpost.Modules)
        {
            var name = $"{mine.Name(game)} {TRConstants.StringWithRomanNumeral(mine.Level)} ({LMMine.SymbolForResource(mine.ResourceID)})";
            Add((float)mine.X, Math.Abs((float)mine.Y), name, map);
        }
    }

    /// <summary>Neither leaves the map: at its lower edge the name stands first.</summary>
    private static void Add(float x, float y, string name, Node map)
    {
        var (side, mapSide) = (Part * map.Width(), map.Width());
        var top = Math.Max(0, y * mapSide - side / 2);
        var nameTop = Math.Min(top + side, mapSide - NameHeight);
        if (nameTop < top + side) top = nameTop - side;

        SiteMarkers.AddIcon(Inside(side), top, side, "Icon_Outpost", LMColors.LMColorBlueGlow, map);
        SiteMarkers.AddName(Inside(side + 2 * NameMargin), nameTop, side + 2 * NameMargin, name, map);

        float Inside(float width) => Math.Clamp(x * mapSide - width / 2, 0, mapSide - width);
    }
}
