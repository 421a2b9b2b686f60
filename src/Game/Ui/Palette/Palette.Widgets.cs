/*
 * Creates widgets under a parent node and puts each into a frame counted from the parent's lower
 * left corner. The methods share one path: make the widget through UIKit, a prefab or a component
 * on a new child, let SetToRect give it its place, fill in its contents and return it for further
 * changes. Sizes handed to UIKit at creation are mostly zeros, since SetToRect sets the real ones.
 * It reads the parent's height, so the parent needs its size before anything is added to it.
 */
using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

// Buttons, pictures, texts and what else stands in a frame.
public static partial class Palette
{
    /// <summary>
    /// A missing clicked is harmless, as adding null to an event changes nothing; the caller can
    /// still subscribe to the button returned.
    /// </summary>
    public static TRButton AddButton(Rect frame, Node parent, string text, Action? clicked = null)
    {
        var button = SetToRect(frame, UIKit.AddLMButton(0, 0, frame.Width, frame.Height, parent));
        button.Text = text;
        button.Clicked += clicked;
        return button;
    }

    /// <param name="sprite">The name of an icon, on a plate.</param>
    public static TRButton AddIconButton(Rect frame, Node parent, string sprite, Action? clicked = null)
    {
        var button = AddButton(frame, parent, "", clicked);
        // The icon is a child of the button, so its frame starts at 0, 0 and not at frame.X and
        // frame.Y. The inset follows the height alone: 4 for a button 40 high, however wide it is.
        var icon = AddImage(new Rect(0, 0, frame.Width, frame.Height).Inset(frame.Height * 0.1f), button.Node, sprite);
        // The icon lies over the button and would otherwise catch the touches meant for it.
        icon.TakesTouches = false;
        return button;
    }

    public static Image AddImage(Rect frame, Node parent, string? sprite = null, bool preserveAspect = true)
    {
        var image = SetToRect(frame, UIKit.AddImage(0, 0, 0, 0, parent));
        (image.PictureName, image.KeepsAspect) = (sprite, preserveAspect);
        return image;
    }

    public static Label AddText(Rect frame, Node parent, string text, Align align = Align.Centre)
    {
        var label = SetToRect(frame, UIKit.AddLabel(0, 0, 0, 0, parent));
        // The lettering goes on first, so that FontColor below stands whatever colour the
        // lettering brings.
        Lettering.Dialog.SetOn(label);
        (label.Text, label.Align, label.Colour, label.TakesTouches) = (text, align, FontColor, false);
        return label;
    }

    public static InputField AddInputField(Rect frame, Node parent) => SetToRect(frame, Prefabs.InputField(parent));
    public static Slider AddSlider(Rect frame, Node parent) => SetToRect(frame, Prefabs.Slider(parent));

    public static LMToggleButton AddToggle(Rect frame, Node parent, string text)
    {
        var toggle = SetToRect(frame, UIKit.AddToggleButton(0, 0, 0, 0, parent));
        toggle.Text = text;
        return toggle;
    }

    public static LMSegmentedControl AddSegmentedControl(Rect frame, Node parent, LMSegmentedControlDelegate? controlDelegate = null)
    {
        var control = SetToRect(frame, UIKit.AddSegmentControl(0, 0, 0, 0, parent));
        control.ControlDelegate = controlDelegate;
        return control;
    }

    public static TRProgressBar AddProgressBar(Rect frame, Node parent, float progress)
    {
        var bar = SetToRect(frame, UIKit.AddProgressBar(0, 0, 0, 0, parent));
        bar.SetProgress(progress);
        return bar;
    }

    /// <param name="start">In UTC.</param>
    public static TRCountdownProgressBar AddCountDownProgressBar(Rect frame, Node parent, DateTime start, double seconds)
    {
        var bar = SetToRect(frame, UIKit.AddCountdownProgressBar(0, 0, 0, 0, parent));
        // The end hangs on start, not on the moment of this call: a bar added 20 seconds into a
        // span of 60 still has 40 to go.
        bar.SetStartDateAndTargetDate(start, start.AddSeconds(seconds));
        return bar;
    }

    /// <param name="text">"@time" in it is replaced by the time that is left.</param>
    public static TRCountdownLabel AddCountdownLabel(Rect frame, Node parent, double seconds, string text = "@time")
    {
        var label = SetToRect(frame, parent.AddChild("CountdownLabel").Add<TRCountdownLabel>());
        // Unlike the countdown bar, this counts from now, by the stage's clock; a caller with a
        // fixed end must pass only the seconds that are left.
        label.SetBaseTextAndTargetDateWithStyle(text, parent.Stage.Clock.UtcNow.AddSeconds(seconds), TRDurationStringStyle.Abbreviated);
        return label;
    }

    /// <summary>Counts up to a number, by one each second.</summary>
    /// <param name="text">"&amp;value" in it is replaced by the number.</param>
    public static TRCountingLabel AddCountingLabel(Rect frame, Node parent, double seconds, string text = "&value")
    {
        var label = SetToRect(frame, UIKit.AddCountingLabel(0, 0, 0, 0, parent));
        (label.BaseText, label.FinalValue) = (text, seconds);
        // The same number is goal and duration, which makes the pace one a second: 30 is reached
        // after 30 seconds. The goal is set before the counting begins.
        label.BeginCountingWithDuration(seconds);
        return label;
    }

    public static LMTypingText AddTypingText(Rect frame, Node parent, string text)
    {
        var label = SetToRect(frame, parent.AddChild("TypingText").Add<LMTypingText>());
        Lettering.Dialog.SetOn(label);
        label.FullString = text;
        return label;
    }

    /// <summary>A text that scrolls when it is long.</summary>
    public static ScrollTextView AddSimpleScrollView(Rect frame, Node parent, string text)
    {
        var view = SetToRect(frame, Prefabs.ScrollTextView(parent));
        view.Label.Text = text;
        return view;
    }

    /// <summary>A column that scrolls and grows with what is added to the node returned.</summary>
    public static Node AddDialogueScrollView(Rect frame, Node parent, float spacing = 2)
    {
        var area = AddEmpty(frame, parent, "PaletteScrollView").Add<ScrollArea>();
        // Being clear, this image doesn't count for IsPointerOverUIObject unless considerOpacity
        // is false.
        area.Node.Add<Image>().Colour = Tint.Clear;
        area.Node.Add<SoftEdge>();
        var content = area.Node.AddChild("Content");
        // The column starts with no height, and the stack's FitsContent lets it grow with its
        // children.
        UIKit.SetToRect(0, 0, frame.Width, 0, content);
        var stack = content.Add<Stack>();
        (stack.Spacing, stack.FitsContent) = (spacing, true);
        // This is the inner column; whoever wants to move or remove the whole view needs its
        // parent, the scroll area.
        return content;
    }

    public static Stack AddHorizontalLayoutGroup(Rect frame, Node parent, float spacing = 5)
    {
        var group = AddEmpty(frame, parent, "HorizontalLayoutGroup").Add<Stack>();
        (group.IsColumn, group.Spacing, group.Alignment, group.FillsAcross) = (false, spacing, new Vector2(0.5f), false);
        return group;
    }
}
