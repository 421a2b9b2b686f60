using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// Right of its middle the colony protects a species, left of it it hunts. Texts follow the hand, but the value counts where the hand lets go:
/// on the way a species might be gone for good.
/// </summary>
/// <param name="released">Gets the value from -1 to 1.</param>
internal sealed class ConservationSlider(double value, Action<double> released) : Component
{
    public const float Length = 66;

    private const float Margin = 20, Top = 40, SliderHeight = 20, LineWidth = 1.5f, NotchHeight = 8;

    private Label title = null!, cost = null!;
    private Slider slider = null!;
    private Image bar = null!;

    protected override void OnCreated()
    {
        var width = Node.Width();
        title = WorksheetLines.Words("", Lettering.Dialog, new(0, 4, width, 18), Align.Centre, Tint.White, Node);
        cost = WorksheetLines.Words("", Lettering.RowLine, new(0, 21, width, 15), Align.Centre, Tint.White, Node);

        slider = Prefabs.Slider(Node);
        UIKit.SetToRect(Margin, Top, width - 2 * Margin, SliderHeight, slider.Node);
        slider.Filled = null;
        slider.Node.FindChild("Fill")!.DestroyNow();
        bar = Line(LineWidth);
        Line(NotchHeight).Frame.Size = new Vector2(1, NotchHeight);
        slider.Node.FindChild("Handle")!.BringToFront();

        (slider.Min, slider.Max) = (-1, 1);
        slider.Value = (float)value;
        slider.Changed += _ => Follow();
        slider.Released += () => released(slider.Value);
        Follow();
    }

    private void Follow()
    {
        slider.Value = (float)ConservationRow.Snapped(slider.Value);
        title.Text = ConservationRow.Title(slider.Value);
        cost.Text = Lettering.WithGlowingUnits(ConservationRow.Cost(slider.Value));
        bar.Frame.Pivot = new Vector2(slider.Value < 0 ? 1 : 0, 0.5f);
        bar.Frame.Size = new Vector2(Math.Abs(slider.Value) * slider.Node.Width() / 2, LineWidth);
    }

    /// <summary>From the middle of the slider.</summary>
    private Image Line(float height)
    {
        var line = slider.Node.AddChild("Line").Add<Image>();
        (line.Colour, line.TakesTouches) = (LMColors.LMColorBlueGlow, false);
        line.Frame.Position = Vector2.Zero;
        line.Frame.Size = new Vector2(0, height);
        return line;
    }
}
