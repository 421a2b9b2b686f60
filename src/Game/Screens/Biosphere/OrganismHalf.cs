using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A worksheet on a plate of night that takes half of the screen, beside the list, and goes on to the side of wide windows.</summary>
internal sealed class OrganismHalf : Component, IClip
{
    private const float Inner = 22, Outer = 14, Edge = 0.75f;

    // Clearer where the sky is dark anyway.
    private static readonly Tint Upper = Tint.Hex(0x060D17, 0.55f), Lower = Tint.Hex(0x060D17, 0.8f);

    public Rect ClipArea => Stage.Screen.WindowInUnits;

    public static Node Add(Node parent, float top, bool isLeft, OrganismTableViewController table)
    {
        var (width, height) = (parent.Width() / 2, parent.Height() - top);
        var half = parent.AddChild("Organism").Add<OrganismHalf>().Node;
        UIKit.SetToRect(isLeft ? 0 : width, top, width, height, half);
        var plate = UIKit.AddPlate(isLeft ? PanelSide.Left : PanelSide.Right, width, height, half);
        (plate.Colour, plate.ColourBelow) = (Upper, Lower);
        var edge = UIKit.AddImage(isLeft ? width - Edge : 0, 0, Edge, height, half);
        (edge.KeepsAspect, edge.Colour, edge.TakesTouches) = (false, LMColors.LMColorBlueGlow.WithAlpha(0.4f), false);

        half.AddChild("OrganismTable").Add(table);
        table.SetupTableView(isLeft ? Outer : Inner, 0, width - Inner - Outer, height, half);
        table.TableView.Spacing = 0;
        return half;
    }
}
