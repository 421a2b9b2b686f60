/*
 * Holds the guidance of the placement screen: the tutorial's dialog and pointing crosshairs, and
 * the band that shows where a space elevator can stand. OnStarted calls both methods last, because
 * they need the crosshairs and the scroll view's markers to exist. Places are fractions of the map
 * counted from its upper left corner, as taps are.
 */
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// What the guide says here, and where the tutorial points.
public sealed partial class NewCityPlacementViewController
{
    private const double SecondsBeforeOutpost = 0.4;

    // As fractions of the map.
    private static readonly Vector2 FirstCity = new(0.629f, 0.407f), FirstOutpost = new(0.2f, 0.503f);

    private void OfferTutorialStep()
    {
        if (!isCity)
        {
            // An outpost has no dialog here; the crosshairs just move after a short wait, and only
            // at this one tutorial step.
            if (Game.TutorialStep == TutorialStep.BuildFirstMine) After(SecondsBeforeOutpost, () => crosshairs.MoveTo(FirstOutpost));
            return;
        }

        var dialog = Stage.ShowTutorialStep(TutorialStep.NewCityPlacement, "New City Placement",
        [
            "Your settler is ready to land. Please assign them a suitable settlement location.",
            "There is a risk of submergence at a lower altitude, so please consider more when choosing the location. Click on the satellite map to select the location.",
        ]);
        // The crosshairs wait until the dialog is done. They are moved without a follow-up action,
        // so this only points at a place, and the player must still tap to have it judged.
        if (dialog is not null) dialog.CompletionBlock = () => crosshairs.MoveTo(FirstCity);
    }

    /// <summary>A bright band marks the place for as long as the player looks for one.</summary>
    private void TellWhereElevatorsStand()
    {
        if (!highlightEquator) return;
        var map = scrollView.Markers;
        // Both are fractions of the height counting down, so the northern limit is the smaller
        // number and the difference is the band's height.
        const float top = (float)LMCity.NorthOfEquator, bottom = (float)LMCity.SouthOfEquator;
        // Put among the markers, the band moves and grows with the map. It takes no touches, so
        // that taps on it still reach the map.
        var band = UIKit.AddImage(0, top * map.Height(), map.Width(), (bottom - top) * map.Height(), map);
        (band.Colour, band.KeepsAspect, band.TakesTouches) = (LMColors.LMColorBlueGlow.WithAlpha(0.4f), false, false);
        // The site markers were added earlier, and the band would otherwise cover them.
        band.Node.SendToBack();
        TRPopupView.New<LMMultipleMessagePopup>(Stage).TutorialMultiStepWithTitleAndMessageAndHighlightFrame("Space Elevator",
        [
            "The Space Elevator needs to connect to your planet at the equator, which means we need a city there.",
            "It can be anywhere from east-to-west, but it needs to be between 3°N and 3°S latitude, meaning the middle from north-to-south.",
            "To check the exact coordinates of a spot on the map, tap on it and they will be listed in the Input Name popup.",
        ], default, LMMultipleMessagePopup.FramePosition.BottomRight);
    }
}
