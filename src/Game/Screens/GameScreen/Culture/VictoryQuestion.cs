using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Asks for points towards victory, one or, where the world tells no story step by step, as many as the player wants.</summary>
internal sealed class VictoryQuestion(Stage stage, LMGame game, Action spent)
{
    private const float SliderRoom = 30, SliderHeight = 24;

    private readonly VictoryTrack track = new(game);
    private int points = 1;

    public void Ask()
    {
        if (game.Paused)
        {
            stage.ShowPausedPopup();
            return;
        }

        if (track.Wait() is { } wait)
        {
            stage.Show(wait);
            return;
        }

        var popup = (LMPermissionPopup)stage.Show(new Popup(track.Title, track.Text, game.FactionIcon(), null,
            new PopupButton(track.Answer(), Confirm), new PopupButton(StringForKey("Cancel"))));
        if (track.MostPoints > 1) AddSlider(popup);
    }

    /// <summary>Below the text.</summary>
    private void AddSlider(LMPermissionPopup popup)
    {
        var text = popup.ScrollView.Node;
        text.SetHeight(text.Height() - SliderRoom);
        var slider = Prefabs.Slider(popup.PopupView);
        UIKit.SetToRect(text.Left(), text.Bottom() - (SliderRoom - SliderHeight), text.Width(), SliderHeight, slider.Node);
        (slider.Min, slider.Max, slider.WholeNumbers, slider.Value) = (1, track.MostPoints, true, 1);
        slider.Show();
        slider.Changed += value =>
        {
            points = (int)value;
            popup.SetYesTitle(track.Answer(points));
        };
    }

    private void Confirm()
    {
        if (track.LastQuestion(Spend) is { } question) stage.Show(question);
        else Spend();
    }

    private void Spend()
    {
        if (track.Spend(points) == Purchase.Done) spent();
        else stage.Show(new Popup(track.Title, StringForKey("This is no longer possible."), game.FactionIcon()));
    }
}
