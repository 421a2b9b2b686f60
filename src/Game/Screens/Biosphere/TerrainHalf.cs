using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>One terrain: a line that tells what all of its species offer, and stays while they scroll below it.</summary>
internal sealed class TerrainHalf(LZIdoveismTerrainType terrain, BiosphereTableViewController table, Func<Support> offered) : Component
{
    private const float Margin = 10, LineHeight = 34, IconSize = 26, NameLeft = 46;

    public BiosphereTableViewController Table => table;

    protected override void OnCreated()
    {
        var width = Node.Width() - 2 * Margin;
        var (name, icon) = terrain == LZIdoveismTerrainType.Sea ? ("AQUATIC", "Bio_Fish") : ("TERRESTRIAL", "Bio_Wolf");
        var sign = UIKit.AddImage(Margin + (NameLeft - IconSize) / 2, (LineHeight - IconSize) / 2, IconSize, IconSize, Node);
        (sign.PictureName, sign.Colour, sign.TakesTouches) = (icon, LMColors.LMColorBlueGlow, false);
        WorksheetLines.Words(StringForKey(name), Lettering.PanelTitle with { Spacing = 6 },
            new(Margin + NameLeft, 0, width - NameLeft - SupportTrio.Width, LineHeight), Align.MiddleLeft, LMColors.LMColorBlueGlow, Node);
        SupportTrio.Add(Margin + width - SupportTrio.Width, (LineHeight - SupportTrio.Height) / 2, Node, offered);
        WorksheetLines.Hairline(Margin, LineHeight, width, Node);

        Node.AddChild("BiosphereTable").Add(table);
        table.SetupTableView(Margin, LineHeight + 4, width, Node.Height() - LineHeight - 4, Node);
    }
}
