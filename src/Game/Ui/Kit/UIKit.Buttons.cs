using Oravine.Engine;

namespace Oravine.Game;

// Buttons. The caller sets texts, pictures and what a click does.
public static partial class UIKit
{
    private const float LargestCaption = 20;

    /// <summary>Letters alone, as large as the frame lets them be.</summary>
    public static TRButton addButton(float x, float y, float width, float height, Node parent)
    {
        var label = addLabel<Label>("Button", x, y, width, height, parent);
        label.Text = "";
        setLabelSize(label, 300);
        return ButtonOn(label);
    }

    public static TRButton addIconButton(float x, float y, float width, float height, Node parent)
    {
        var image = addImage(x, y, width, height, parent);
        image.Node.Name = "IconButton";
        image.IsIconPlace = true;
        return ButtonOn(image);
    }

    /// <summary>The framed standard button. Its caption is half as high as the button.</summary>
    public static TRButton addLMButton(float x, float y, float width, float height, Node parent)
    {
        var button = Prefabs.LMButton(parent);
        setToRect(x, y, width, height, button.Node);
        setLabelSize(button.Label!, Math.Min(LargestCaption, height / 2));
        return button;
    }

    public static LMToggleButton addToggleButton(float x, float y, float width, float height, Node parent)
    {
        var node = parent.AddChild("Toggle Button");
        setToRect(x, y, width, height, node);
        return node.Add<LMToggleButton>();
    }

    public static LMSegmentedControl addSegmentControl(float x, float y, float width, float height, Node parent)
    {
        var node = parent.AddChild("Segment Control");
        setToRect(x, y, width, height, node);
        return node.Add<LMSegmentedControl>();
    }

    private static TRButton ButtonOn(Graphic graphic)
    {
        var button = graphic.Node.Add<TRButton>();
        button.Target = graphic;
        return button;
    }
}
