using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

// Hexagons, told by their centres.
public static partial class UIKit
{
    /// <summary>Of the game screen's menu. The centre lies |y| below the parent's upper edge.</summary>
    public static LMHexButton addHexButton(float x, float y, Node parent)
    {
        var button = AddHexagon(parent);
        setToRect(x - LMConstants.LMHexWidth / 2f, y + LMConstants.LMHexHeight / 2f, LMConstants.LMHexWidth, LMConstants.LMHexHeight, button.Node);
        setToRect(10, 16, 58, 90, button.caption.Node);
        setToRect(21, 16, 36, 36, button.icon.Node);
        setToRect(19.5f, 46, 39, 45, button.figure.Node);
        Lettering.HexMenu.SetOn(button.caption);
        setLabelSize(button.figure, 18);
        return button;
    }

    /// <summary>Of the facility screens. The centre lies |y| + 120 below the parent's upper edge.</summary>
    public static LMHexButton addLargeHexButton(float x, float y, Node parent)
    {
        // The second row of their pattern stands one unit lower than its number says.
        var row = y == 60 ? 61 : y;
        var button = AddHexagon(parent);
        setToRect(x - LMConstants.LMHexWidthLarge / 2f, row + LMConstants.LMHexHeightLarge / 2f,
            LMConstants.LMHexWidthLarge, LMConstants.LMHexHeightLarge, button.Node);
        setToRect(10, 0, 84, 120, button.caption.Node);
        setToRect(42, 12, 20, 20, button.icon.Node);
        setToRect(26, 61, 52, 60, button.figure.Node);
        button.Accent = LMColors.LMColorBlueGlow;
        Lettering.HexRing.SetOn(button.caption);
        Lettering.HexFigure.SetOn(button.figure);
        return button;
    }

    /// <summary>Of the title screen: from the parent's centre, y upwards.</summary>
    public static LMHexButton addHexMenuButton(float x, float y, Node parent)
    {
        var button = AddHexagon(parent);
        button.Frame.AnchorAt(new Vector2(0.5f));
        button.Frame.Position = new Vector2(x, y);
        button.Frame.Size = new Vector2(LMConstants.LMHexWidthLarge, LMConstants.LMHexHeightLarge);
        setToRect(10, 0, 84, 120, button.caption.Node);
        Lettering.HexRing.SetOn(button.caption);
        return button;
    }

    private static LMHexButton AddHexagon(Node parent) => parent.AddChild("HexButton").Add<LMHexButton>();
}
