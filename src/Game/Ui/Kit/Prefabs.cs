/*
 * Builds ready-made controls below a given parent node and returns the component its caller goes
 * on with. Each method adds child nodes, sets their looks and anchors, and joins the parts where
 * the control needs them, as the slider gets its fill and knob. Nothing is kept between calls, so
 * each call yields a control of its own.
 */
using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The larger parts that many screens use alike. Whoever asks for one places it.</summary>
public static class Prefabs
{
    private const float CaptionMargin = 8, KnobSize = 24, SliderLine = 1.5f;

    private static readonly Tint Ink = Tint.Hex(0x0A1826);

    /// <summary>"LMButtonPrefab": a plate with a white caption.</summary>
    public static TRButton LMButton(Node parent, ButtonLook? look = null)
    {
        var plate = parent.AddChild("LMButton").Add<Image>();
        var button = plate.Node.Add<TRButton>();
        Caption(plate.Node);
        (look ?? ButtonLook.Plate).SetOn(button, plate);
        return button;
    }

    /// <summary>One line that follows the size of its button.</summary>
    internal static Label Caption(Node button)
    {
        var caption = button.AddChild("Text").Add<Label>();
        caption.Style = caption.Style with
        {
            BestFit = true, MinSize = Lettering.Smallest, Spacing = 3, SpacingYields = true, Wraps = false,
        };
        caption.TakesTouches = false;
        caption.Frame.FillParent();
        // Extra is added to the parent's size, so this makes the caption 16 narrower than its
        // button: 104 in one of 120.
        caption.Frame.Extra = new Vector2(-2 * CaptionMargin, 0);
        return caption;
    }

    /// <summary>"ScrollTextViewPrefab": a long text in a frame of any size.</summary>
    public static ScrollTextView ScrollTextView(Node parent)
    {
        var view = parent.AddChild("ScrollTextView").Add<ScrollTextView>();
        Lettering.LongText.SetOn(view.Label);
        return view;
    }

    /// <summary>"SolettaSliderPrefab": a thin line of glow with a white knob.</summary>
    public static Slider Slider(Node parent)
    {
        var slider = parent.AddChild("Slider").Add<Slider>();
        // The lines are only 1.5 high; this clear picture covers the slider's whole frame.
        slider.Node.Add<Image>().Colour = Tint.Clear;

        // Who taps the line's very end hits it, too.
        var ends = slider.Node.AddChild("Ends").Add<Image>();
        ends.Colour = Tint.Clear;
        ends.Frame.FillParent();
        // One knob wider in all, so 12 at each end: half a knob, which juts out when its centre is
        // at the end.
        ends.Frame.Extra = new Vector2(KnobSize, 0);
        // AddLine leaves both anchors at the left end, so a line has no width. Only the background
        // is stretched here; the fill is handed over at zero width.
        AddLine("Background", 0.16f).Frame.AnchorMax = new Vector2(1, 0.5f);
        slider.Filled = AddLine("Fill", 1).Frame;
        slider.Knob = Knob(slider.Node);
        return slider;

        Image AddLine(string name, float opacity)
        {
            var line = slider.Node.AddChild(name).Add<Image>();
            line.Colour = LMColors.LMColorBlueGlow.WithAlpha(opacity);
            line.Frame.AnchorMin = line.Frame.AnchorMax = line.Frame.Pivot = new Vector2(0, 0.5f);
            line.Frame.Position = Vector2.Zero;
            line.Frame.Extra = new Vector2(0, SliderLine);
            return line;
        }
    }

    /// <summary>
    /// Both anchors coincide, so the knob keeps its size however long the slider is, and starts at
    /// the left end.
    /// </summary>
    internal static Frame Knob(Node slider)
    {
        var knob = slider.AddChild("Handle").Add<Image>();
        knob.Drawing = Shapes.Knob;
        knob.Frame.AnchorMin = knob.Frame.AnchorMax = new Vector2(0, 0.5f);
        knob.Frame.Size = new Vector2(KnobSize);
        return knob.Frame;
    }

    /// <summary>"InputField": dark letters on bright paper.</summary>
    public static InputField InputField(Node parent)
    {
        var paper = parent.AddChild("InputField").Add<Image>();
        paper.Drawing = Shapes.Plate(Glass.Paper);
        paper.Shadow = new Shadow(LMColors.LMColorBlueGlow.WithAlpha(0.35f), Blur: 8);
        var field = paper.Node.Add<InputField>();
        foreach (var words in new[] { field.Label, field.Placeholder })
        {
            Lettering.PopupText.SetOn(words);
            words.Font = "Montserrat-Regular";
            words.Align = Align.Centre;
            words.Colour = Ink;
        }

        // Has to follow the loop, which gives both labels the full ink.
        field.Placeholder.Colour = Ink.WithAlpha(0.65f);
        field.Placeholder.Text = LMLocalization.StringForKey("Enter Text...");
        return field;
    }
}
