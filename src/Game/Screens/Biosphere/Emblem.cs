using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A white sign in a hexagon, beside a heading.</summary>
internal static class Emblem
{
    private const float Width = 40, Height = 46, SignSize = 20;

    private static readonly Drawing Plate = Shapes.Hexagon(Glass.Usual);

    public static void Add(float x, float y, string icon, Node parent)
    {
        var plate = UIKit.AddImage(x, y, Width, Height, parent);
        (plate.Drawing, plate.TakesTouches) = (Plate, false);
        var sign = UIKit.AddImage((Width - SignSize) / 2, (Height - SignSize) / 2, SignSize, SignSize, plate.Node);
        (sign.PictureName, sign.IsIconPlace, sign.TakesTouches) = (icon, true, false);
    }
}
