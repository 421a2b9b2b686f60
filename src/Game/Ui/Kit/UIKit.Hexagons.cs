using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

// Hexagons, told by their centres.
public static partial class UIKit
{
    /// <summary>At which the longest word of any language stays whole.</summary>
    private const float SmallestCaption = 6;

    /// <summary>Of the game screen's menu. The centre lies |y| below the parent's upper edge.</summary>
    public static LMHexButton AddHexButton(Length x, Length y, Node parent)
    {
        var button = AddHexagon(parent);
        SetToRect(x - LMConstants.LMHexWidth / 2f, y + LMConstants.LMHexHeight / 2f, LMConstants.LMHexWidth, LMConstants.LMHexHeight, button.Node);
        SetToRect(4, 16, 70, 90, button.Caption.Node);
        SetToRect(21, 16, 36, 36, button.Icon.Node);
        SetToRect(19.5f, 46, 39, 45, button.Figure.Node);
        Lettering.HexMenu.SetOn(button.Caption);
        button.Caption.MinSize = SmallestCaption;
        SetLabelSize(button.Figure, 18);
        return button;
    }

    /// <summary>Of the facility screens. The centre lies |y| + 120 below the parent's upper edge.</summary>
    public static LMHexButton AddLargeHexButton(Length x, Length y, Node parent)
    {
        // The second row of their pattern stands one unit lower than its number says.
        var row = y == 60 ? 61 : y;
        var button = AddHexagon(parent);
        SetToRect(x - LMConstants.LMHexWidthLarge / 2f, row + LMConstants.LMHexHeightLarge / 2f,
            LMConstants.LMHexWidthLarge, LMConstants.LMHexHeightLarge, button.Node);
        SetToRect(10, 0, 84, 120, button.Caption.Node);
        SetToRect(42, 12, 20, 20, button.Icon.Node);
        SetToRect(26, 61, 52, 60, button.Figure.Node);
        button.Accent = LMColors.LMColorBlueGlow;
        Lettering.HexRing.SetOn(button.Caption);
        Lettering.HexFigure.SetOn(button.Figure);
        return button;
    }

    /// <summary>Of the title screen: from the parent's centre, y upwards.</summary>
    public static LMHexButton AddHexMenuButton(Length x, Length y, Node parent)
    {
        var button = AddHexagon(parent);
        button.Frame.AnchorAt(new Vector2(0.5f));
        button.Frame.Position = new Vector2(x, y);
        button.Frame.Size = new Vector2(LMConstants.LMHexWidthLarge, LMConstants.LMHexHeightLarge);
        SetToRect(10, 0, 84, 120, button.Caption.Node);
        Lettering.HexRing.SetOn(button.Caption);
        return button;
    }

    private static LMHexButton AddHexagon(Node parent) => parent.AddChild("HexButton").Add<LMHexButton>();
}
