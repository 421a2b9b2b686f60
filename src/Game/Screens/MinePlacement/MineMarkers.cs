using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The mines of an outpost on its scanner's map, each with its name, level and resource.</summary>
internal static class MineMarkers
{
    private const float Part = 0.075f;

    public static void Add(LMGame game, LMOutpost outpost, Node map) => SiteMarkers.Add(
    [
        .. from mine in outpost.Modules
           let name = $"{mine.Name(game)} {TRConstants.StringWithRomanNumeral(mine.Level)}"
           let resource = LMLocalization.StringForKey(" (%@)", LMMine.SymbolForResource(mine.ResourceID))
           select new MapMarker(mine.X, Math.Abs(mine.Y), Part * map.Width(), "Icon_Outpost", LMColors.LMColorBlueGlow, name + resource),
    ], map);
}
