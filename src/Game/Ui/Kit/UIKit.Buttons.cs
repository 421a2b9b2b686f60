using Oravine.Engine;

namespace Oravine.Game;

// Buttons. The caller sets texts, pictures and what a click does.
public static partial class UIKit
{
    private const float LargestCaption = 20;

    /// <summary>Letters alone, as large as the frame lets them be.</summary>
    public static TRButton AddButton(Length x, Length y, Length width, Length height, Node parent)
    {
        var label = AddLabel<Label>("Button", x, y, width, height, parent);
        label.Text = "";
        SetLabelSize(label, 300);
        return ButtonOn(label);
    }

    /// <summary>A letter or two that stand for a way, as "X" for the one out.</summary>
    public static TRButton AddSignButton(string sign, Length x, Length y, Length side, Node parent, Action tapped)
    {
        var button = AddButton(x, y, side, side, parent);
        Lettering.Sign.SetOn(button.Label!);
        button.Text = sign;
        button.Clicked += tapped;
        return button;
    }

    public static TRButton AddIconButton(Length x, Length y, Length width, Length height, Node parent)
    {
        var image = AddImage(x, y, width, height, parent);
        image.Node.Name = "IconButton";
        image.IsIconPlace = true;
        return ButtonOn(image);
    }

    /// <summary>A small icon, with room round it that takes touches, too.</summary>
    public static TRButton AddIconButton(Length x, Length y, Length side, string picture, Length iconSide, Node parent)
    {
        var button = AddIconButton(x, y, side, side, parent);
        var margin = (side - iconSide) / 2;
        var icon = AddImage(margin, margin, iconSide, iconSide, button.Node);
        (icon.PictureName, icon.Colour, icon.TakesTouches) = (picture, LMColors.LMColorBlueGlow, false);
        button.Target = icon;
        return button;
    }

    /// <summary>The framed standard button. Its caption is half as high as the button.</summary>
    public static TRButton AddLMButton(Length x, Length y, Length width, Length height, Node parent)
    {
        var button = Prefabs.LMButton(parent);
        SetToRect(x, y, width, height, button.Node);
        SetLabelSize(button.Label!, Math.Min(LargestCaption, height / 2));
        return button;
    }

    /// <summary>Before a planet in full light, where its glass alone can't be read.</summary>
    public static TRButton AddButtonOnPlanet(Length x, Length y, Length width, Length height, Node parent)
    {
        var night = AddImage(x, y, width, height, parent);
        (night.Drawing, night.KeepsAspect, night.TakesTouches) = (Shapes.Plate(Glass.NightBelow), false, false);
        return AddLMButton(x, y, width, height, parent);
    }

    public static LMToggleButton AddToggleButton(Length x, Length y, Length width, Length height, Node parent)
    {
        var node = parent.AddChild("Toggle Button");
        SetToRect(x, y, width, height, node);
        return node.Add<LMToggleButton>();
    }

    public static LMSegmentedControl AddSegmentControl(Length x, Length y, Length width, Length height, Node parent)
    {
        var node = parent.AddChild("Segment Control");
        SetToRect(x, y, width, height, node);
        return node.Add<LMSegmentedControl>();
    }

    private static TRButton ButtonOn(Graphic graphic)
    {
        var button = graphic.Node.Add<TRButton>();
        button.Target = graphic;
        return button;
    }
}
