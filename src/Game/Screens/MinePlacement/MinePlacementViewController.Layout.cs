using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// The map in the middle, what moves the scanner at its left, what narrows it at its right.
public sealed partial class MinePlacementViewController
{
    private void AddMap(Area frame)
    {
        var map = SafeArea.AddChild("mapView");
        UIKit.SetToRectAsPicture(frame, map);
        var area = outpost.ViewArea(Game);
        landscape = map.Add<GameMap>();
        landscape.Show(Game, App.Sky.Globe,
            new Rect((float)area.Left, (float)(1 - area.Top - area.Height), (float)area.Width, (float)area.Height));
        distribution = map.Add<Image>();
        distribution.Colour = LMColors.LMColorBlueGlow;
        mapViewInteractor = map.Add<SelectionInteractor>();

        MineMarkers.Add(Game, outpost, map);
        targetView = UIKit.AddImage(0, 0, 0, 0, map);
        (targetView.Node.Name, targetView.Drawing) = ("Scanner", ScannerTarget.Look);
        map.AddOutline(isWhite: false);
        ShowTarget();
    }

    private void AddScannerColumn(Length width, Length height)
    {
        if (Game.Orbit.HasBuiltSurveyor) AddSurveyorToggle(width);
        var caption = UIKit.AddLabel(Margin, CloseSide, width - 2 * Margin, 20, SafeArea);
        UIKit.SetLabelSize(caption, 12);
        (caption.Text, caption.Colour, caption.Spacing) = (StringForKey("SCANNING FOR:"), Tint.White, 3);

        var side = Length.Min(height / 3, width - 2 * Margin);
        var left = (width - side) / 2;
        var joystick = UIKit.AddImage(left, height - side, side, side, SafeArea);
        (joystick.Node.Name, joystick.PictureName, joystick.HasClearCorners) = ("Joystick", "Joystick", true);
        joystickInteractor = joystick.Node.Add<SelectionInteractor>();

        // In tall windows room is left above the joystick.
        var (top, resultsHeight) = (CloseSide + 20 + Gap, 0.75f * side);
        var buttonHeight = Length.Min(side, height - side - resultsHeight - 2 * Gap - top);
        resourceButton = UIKit.AddLMButton(left, top, side, buttonHeight, SafeArea);
        UIKit.SetLabelSize(resourceButton.Label!, 18);
        resourceButton.Clicked += ResourceTapped;

        var results = SafeArea.AddChild("resultsView");
        UIKit.SetToRect(left, top + buttonHeight + Gap, side, resultsHeight, results);
        resultsView = results.Add<ResultsView>();
    }

    private void AddSurveyorToggle(Length width)
    {
        var toggle = UIKit.AddToggleButton(CloseSide, Gap, width - CloseSide - Margin, 24, SafeArea);
        toggle.Text = StringForKey("Surveyor");
        UIKit.SetLabelSize(toggle.TextLabel, 13);
        toggle.Node.AddOutline(isWhite: false);
        toggle.SetIsToggled(true);
        toggle.Clicked += () =>
        {
            ignoreSurveyor = !toggle.IsToggled;
            ShowDistribution();
        };
    }

    private void AddFocusColumn(Area frame)
    {
        const float ButtonHeight = 44, SliderTop = 62, SliderEnd = 33;

        var panel = UIKit.AddImage(frame.X, 0, frame.Width, frame.Height - ButtonHeight - Gap, SafeArea);
        (panel.Node.Name, panel.PictureName, panel.KeepsAspect) = ("sliderPanel", "Texture_Steel_Light", false);
        var caption = UIKit.AddLabel(0, 20, frame.Width, 30, panel.Node);
        UIKit.SetLabelFont(caption, "Montserrat-Regular");
        UIKit.SetLabelSize(caption, 17);
        (caption.Text, caption.Colour, caption.Spacing) = (StringForKey("FOCUS"), Tint.Hex(0x04101B), 5);
        caption.Shadow = new Shadow(Tint.White.WithAlpha(0.5f), new(0.5f, -0.5f), 1);

        var length = panel.Node.Height() - SliderTop - SliderEnd;
        for (var i = 0; i <= 3; i++)
        {
            var mark = UIKit.AddImage(frame.Width / 2 - 5, SliderTop + length * i / 3, 10, 0.75f, panel.Node);
            mark.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.6f);
        }

        // Turned upright, its widest end on top.
        focusSlider = Prefabs.Slider(panel.Node);
        UIKit.SetToRect(frame.Width / 2 - 10, SliderTop + length, length, 20, focusSlider.Node);
        focusSlider.Frame.Turn = 90;
        (focusSlider.Min, focusSlider.Max, focusSlider.WholeNumbers) = ((float)MineScanner.TightestFocus, (float)scanner.Focus, true);
        focusSlider.Value = focusSlider.Max;
        focusSlider.Changed += SliderChanged;

        establishButton = UIKit.AddLMButton(frame.X + Margin, frame.Height - ButtonHeight, frame.Width - 2 * Margin, ButtonHeight - 4, SafeArea);
        UIKit.SetLabelSize(establishButton.Label!, 13);
        establishButton.Clicked += EstablishTapped;
    }
}
