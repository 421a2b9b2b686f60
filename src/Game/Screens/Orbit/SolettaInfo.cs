using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The soletta at work: the player sets the warmth for which it strives.</summary>
internal sealed class SolettaInfo() : SatelliteInfo(LMSatelliteType.Soletta)
{
    private const float SliderMargin = 14, SliderHeight = 20, FieldWidth = 106, FieldHeight = 28, Gap = 6;
    private const int DigitsOfGoal = 6;

    private Slider slider = null!;
    private InputField field = null!;
    private bool isMoving, isShowing;
    private string? interrupted;

    /// <summary>From top to bottom: the goal as a number, the same on a line, and a switch.</summary>
    protected override Length AddControls()
    {
        var sliderTop = Panel.Foot - SliderHeight - Gap - 4;
        var fieldTop = sliderTop - FieldHeight - Gap;
        AddField(fieldTop);
        slider = Prefabs.Slider(Node);
        UIKit.SetToRect(Margin + SliderMargin, sliderTop, Width - 2 * (Margin + SliderMargin), SliderHeight, slider.Node);
        slider.Changed += OnMoved;
        slider.Released += OnReleased;

        var button = Panel.AddButton("", Switch);
        button.Label!.Following(() => StringForKey(Game.Orbit.IsSolettaOn() ? "Disable" : "Enable"));
        Node.EachMoment(ShowGoal);
        return fieldTop;
    }

    private void AddField(Length top)
    {
        var left = (Width - FieldWidth) / 2;
        field = Prefabs.InputField(Node);
        UIKit.SetToRect(left, top, FieldWidth, FieldHeight, field.Node);
        field.Limit = 8;
        field.Ended += OnTyped;
        AddWord(Margin, left - Gap - Margin, StringForKey("Targets:"), Align.MiddleRight);
        AddWord(left + FieldWidth + Gap, left - Gap - Margin, StringForKey("mK"), Align.MiddleLeft);

        void AddWord(Length x, Length width, string text, Align align)
        {
            var label = UIKit.AddLabel(x, top, width, FieldHeight, Node, Lettering.Dialog);
            (label.Text, label.Align, label.Wraps, label.TakesTouches) = (text, align, false, false);
        }
    }

    /// <summary>Unless the player is about to set another one.</summary>
    private void ShowGoal()
    {
        if (isMoving || field.HasFocus) return;
        isShowing = true;
        slider.Value = Game.Orbit.SolettaCurrentSliderValue();
        if (Stage.First<TRPopupView>() is null) interrupted = null;
        if (interrupted is null) field.Text = Game.Orbit.SolettaGoalText();
        isShowing = false;
    }

    private void OnMoved(float value)
    {
        if (isShowing) return;
        isMoving = true;
        field.Text = LMOrbit.SolettaGoalText(LMOrbit.GetSolettaGoalForSliderValue(value));
    }

    private void OnReleased()
    {
        if (Game.Paused && isMoving) Stage.ShowPausedPopup();
        else if (!Game.Paused) Game.Orbit.SolettaSliderChanged(Game, slider.Value);
        isMoving = false;
        ShowGoal();
    }

    /// <summary>
    /// Half a number would switch the soletta off, so what a popup has interrupted waits to be written on, and doesn't count until then.
    /// </summary>
    private void OnTyped(string text)
    {
        var isHalf = text == interrupted && text.Count(char.IsAsciiDigit) < DigitsOfGoal;
        interrupted = Stage.First<TRPopupView>() is null ? null : text;
        if (interrupted is null && !isHalf && text != Game.Orbit.SolettaGoalText())
        {
            if (Game.Paused) Stage.ShowPausedPopup();
            else if (Game.Orbit.OnEndEdit(Game, text) is { } fault) Stage.Show(new Popup(StringForKey("Number Required"), fault, Icon));
        }

        ShowGoal();
    }

    private void Switch()
    {
        if (Game.Paused) Stage.ShowPausedPopup();
        else Game.Orbit.SwitchSoletta(Game);
        ShowGoal();
    }
}
