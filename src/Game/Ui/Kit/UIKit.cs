using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// Builds and places what screens are made of. A frame is x, y, width and height in canvas units from the parent's
/// upper left corner; y counts down, whatever its sign.
/// </summary>
public static partial class UIKit
{
    private static readonly Vector2 UpperLeft = new(0, 1);

    public static void SetToRect(Length x, Length y, Length width, Length height, Node view)
    {
        view.Frame.AnchorAt(UpperLeft);
        view.Frame.Zoom = 1;
        (view.Frame.X, view.Frame.Y) = (x, -Length.Abs(y));
        (view.Frame.Width, view.Frame.Height) = (width, height);
    }

    /// <summary>What stands in it keeps its places, and grows with it when the field does.</summary>
    public static void SetToRectAsPicture(Area area, Node view)
    {
        (float width, float height) = (area.Width, area.Height);
        SetToRect(area.X, area.Y, width, height, view);
        view.Frame.Zoom = area.Width / width;
    }

    /// <summary>Makes it a field of the usual size that covers the screen: what stands there looks alike however large the interface is.</summary>
    /// <param name="isTall">It reaches down to the foot of tall windows. Else it stays 16:9, at their top.</param>
    /// <param name="canBeWider">Unless there is room for more.</param>
    public static void FillAtUsualSize(Node view, bool isTall, bool canBeWider = false)
    {
        var (width, height) = (view.Stage.ScreenWidth(), view.Stage.ScreenHeight());
        var zoom = canBeWider ? Length.Min(1, width / Screen.UsualUnits) : width / Screen.UsualUnits;
        SetToRect(0, 0, canBeWider ? Length.Max(Screen.UsualUnits, width) : Screen.UsualUnits,
            isTall ? height / zoom : Screen.UsualUnits / Screen.Aspect, view);
        view.Frame.Zoom = zoom;
    }

    /// <summary>The canvas of that name, or the scene's own.</summary>
    public static Canvas? GetCanvas(this Stage stage, string name)
    {
        if ((stage.Find(name) ?? stage.Find("Canvas")) is not { } node) return null;
        if (node.Get<Canvas>() is { } canvas) return canvas;
        Log.Write($"Could not locate Canvas component on {node.Name}");
        return null;
    }

    public static Frame? GetRectangle(this Stage stage, string name) => stage.Find(name)?.Frame;

    public static Length ScreenWidth(this Stage stage, string canvas = "Canvas") =>
        stage.GetCanvas(canvas)?.Frame is { } frame ? frame.Width * frame.Zoom : stage.Screen.Width;

    public static Length ScreenHeight(this Stage stage, string canvas = "Canvas") =>
        stage.GetCanvas(canvas)?.Frame is { } frame ? frame.Height * frame.Zoom : stage.Screen.Height;

    /// <summary>Of a view and all below it. What is fainter than a tenth takes no touches.</summary>
    public static void SetOpacity(Node view, float opacity)
    {
        var group = view.GetOrAdd<Group>();
        group.Opacity = opacity;
        group.TakesTouches = group.IsInteractive = opacity >= 0.1f;
    }

    public static void SetLabelFont(Label label, string font) => label.Font = Lettering.FontFor(font);

    /// <summary>Everything below a view goes; the view stays.</summary>
    public static void DestroyAllChildren(Node view)
    {
        foreach (var child in view.Children.ToArray()) child.Destroy();
    }

    /// <summary>The largest size that the text may take.</summary>
    public static void SetLabelSize(Label label, float size) => label.Style = label.Style with { Size = size, MaxSize = size };

    public static Image AddImage(Length x, Length y, Length width, Length height, Node parent)
    {
        var image = parent.AddChild("Image").Add<Image>();
        image.KeepsAspect = true;
        SetToRect(x, y, width, height, image.Node);
        return image;
    }

    /// <summary>Takes one side of the field and goes on beside it, however wide the window becomes: its parent clips it there.</summary>
    public static Image AddPlate(PanelSide side, Length width, Length height, Node parent)
    {
        var beside = parent.Stage.ScreenWidth();
        var plate = AddImage(side == PanelSide.Left ? -beside : 0, 0, width + beside, height, parent);
        plate.KeepsAspect = false;
        return plate;
    }

    /// <summary>Fills the whole frame, and touches pass through it.</summary>
    public static Image AddDrawing(Drawing drawing, Length x, Length y, Length width, Length height, Node parent)
    {
        var image = AddImage(x, y, width, height, parent);
        (image.Drawing, image.KeepsAspect, image.TakesTouches) = (drawing, false, false);
        return image;
    }

    /// <summary>Grows to fill its frame until <see cref="SetLabelSize"/> sets a limit.</summary>
    public static Label AddLabel(Length x, Length y, Length width, Length height, Node parent) =>
        AddLabel<Label>("Label", x, y, width, height, parent);

    public static Label AddLabel(Length x, Length y, Length width, Length height, Node parent, Lettering lettering)
    {
        var label = AddLabel(x, y, width, height, parent);
        lettering.SetOn(label);
        return label;
    }

    private static T AddLabel<T>(string name, Length x, Length y, Length width, Length height, Node parent) where T : Label, new()
    {
        var label = parent.AddChild(name).Add<T>();
        label.Text = "THIS IS TEXT";
        label.Colour = LMColors.LMColorBlueGlow;
        label.Style = label.Style with
        {
            Size = 20, MaxSize = 300, MinSize = Lettering.Smallest, BestFit = true, Spacing = 10, SpacingYields = true,
        };
        SetToRect(x, y, width, height, label.Node);
        return label;
    }
}
