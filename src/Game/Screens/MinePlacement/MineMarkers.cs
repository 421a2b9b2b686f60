using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The mines of an outpost on its scanner's map, each with its name, level and resource.</summary>
internal static class MineMarkers
{
    private const float Part = 0.075f;

    public static void Add(LMGame game, LMOutpost outpost, Node map)
    {
        foreach (var mine in outpost.Modules)
        {
            var name = $"{mine.Name(game)} {TRConstants.StringWithRomanNumeral(mine.Level)} ({LMMine.SymbolForResource(mine.ResourceID)})";
            SiteMarkers.Add((float)mine.X, Math.Abs((float)mine.Y), Part * map.Width(), "Icon_Outpost", LMColors.LMColorBlueGlow, name, map);
        }
    }
}
