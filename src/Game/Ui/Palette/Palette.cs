/*
 * Works out frames and applies them to nodes, and tells what lies under the pointer. GetPosition
 * turns a named part into a frame by the parent's size, and the SetToRect that takes a node puts
 * the node there. The other placing methods end in that one, so the rule for turning y over stands
 * in a single place. It needs a node that already hangs in its parent, for it reads the parent's
 * height.
 */
using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Parts of a parent that need no numbers.</summary>
public enum ScreenPosition
{
    Fill, TopHalf, BottomHalf, LeftHalf, RightHalf, CenterHalf, CenterHalfHeight, CenterHalfWidth,
    TopLeftQuarter, TopRightQuarter, BottomRightQuarter, BottomLeftQuarter, TopFourth, BottomFourth, LeftFourth, RightFourth,
    CenterFourth, CenterFourthHeight, CenterFourthWidth, TopEighth, CenterThreeFourthsHeight,
}

/// <summary>
/// A second set of names for the widgets of <see cref="UIKit"/>. Frames are told from the parent's lower left corner, y upwards;
/// <see cref="SetToRect"/> alone turns them over, so that both kits' widgets can stand side by side.
/// </summary>
public static partial class Palette
{
    /// <summary>
    /// A stage without a canvas of that name falls back to its root, so width and height below are
    /// then those of the root.
    /// </summary>
    public static Node GetSafeArea(Stage stage) => stage.GetCanvas("SafeArea")?.Node ?? stage.Root;
    public static float SafeAreaWidth(Stage stage) => GetSafeArea(stage).Width();
    public static float SafeAreaHeight(Stage stage) => GetSafeArea(stage).Height();

    /// <param name="considerOpacity">What can't be seen doesn't count.</param>
    public static bool IsPointerOverUIObject(Stage stage, bool considerOpacity = true) =>
        stage.Interface.Under(stage.Input.Pointer).Any(graphic => !considerOpacity || graphic.Colour.A > 0.01f);

    /// <summary>
    /// Fill has no arm of its own: it takes the last one, the whole parent, as would a new value
    /// that is not listed.
    /// </summary>
    public static Rect GetPosition(ScreenPosition position, Node parent)
    {
        var (x, y, width, height) = position switch
        {
            ScreenPosition.TopHalf => (0, 0.5f, 1, 0.5f),
            ScreenPosition.BottomHalf => (0, 0, 1, 0.5f),
            ScreenPosition.LeftHalf => (0, 0, 0.5f, 1),
            ScreenPosition.RightHalf => (0.5f, 0, 0.5f, 1),
            ScreenPosition.CenterHalf => (0.25f, 0.25f, 0.5f, 0.5f),
            ScreenPosition.CenterHalfHeight => (0, 0.25f, 1, 0.5f),
            ScreenPosition.CenterHalfWidth => (0.25f, 0, 0.5f, 1),
            ScreenPosition.TopLeftQuarter => (0, 0.5f, 0.5f, 0.5f),
            ScreenPosition.TopRightQuarter => (0.5f, 0.5f, 0.5f, 0.5f),
            ScreenPosition.BottomRightQuarter => (0.5f, 0, 0.5f, 0.5f),
            ScreenPosition.BottomLeftQuarter => (0, 0, 0.5f, 0.5f),
            ScreenPosition.TopFourth => (0, 0.75f, 1, 0.25f),
            ScreenPosition.BottomFourth => (0, 0, 1, 0.25f),
            ScreenPosition.LeftFourth => (0, 0, 0.25f, 1),
            ScreenPosition.RightFourth => (0.75f, 0, 0.25f, 1),
            ScreenPosition.CenterFourth => (0.375f, 0.375f, 0.25f, 0.25f),
            ScreenPosition.CenterFourthHeight => (0, 0.375f, 1, 0.25f),
            ScreenPosition.CenterFourthWidth => (0.375f, 0, 0.25f, 1),
            ScreenPosition.TopEighth => (0, 0.875f, 1, 0.125f),
            ScreenPosition.CenterThreeFourthsHeight => (0, 0.125f, 1, 0.75f),
            _ => (0f, 0f, 1f, 1f),
        };
        // Shares become units here: TopFourth in a parent of 400 by 200 gives x 0, y 150, width
        // 400, height 50.
        return new Rect(x * parent.Width(), y * parent.Height(), width * parent.Width(), height * parent.Height());
    }

    /// <summary>
    /// Hands the widget back, so that creating and placing it fit into one expression.
    /// </summary>
    public static T SetToRect<T>(Area frame, T widget) where T : Component
    {
        SetToRect(frame, widget.Node);
        return widget;
    }

    public static void SetToRect(Area frame, Node widget)
    {
        // Sets x and size only; the 0 for y is replaced by the next line.
        UIKit.SetToRect(frame.X, 0, frame.Width, frame.Height, widget);
        // The top is told from the parent's upper edge, negative downwards. With y 20 and height
        // 50 in a parent 200 high it is 70 - 200 = -130, that is 130 below the edge.
        widget.SetTop(frame.Y + frame.Height - widget.Parent!.Height());
    }

    /// <summary>In the same place, but it turns and grows about its middle.</summary>
    public static void SetRectToCenter(Rect frame, Node widget)
    {
        SetToRect(frame, widget);
        widget.Frame.Pivot = new Vector2(0.5f);
        // Makes up for the pivot's move from the upper left corner to the middle: a frame of 100
        // by 40 goes 50 right and 20 down, and so stays where it was.
        widget.Frame.Position += new Vector2(frame.Width, -frame.Height) / 2;
    }

    public static Node AddEmpty(Rect frame, Node parent, string name = "Empty")
    {
        // The node must have its parent before SetToRect can measure from it.
        var empty = parent.AddChild(name);
        SetToRect(frame, empty);
        return empty;
    }
}
