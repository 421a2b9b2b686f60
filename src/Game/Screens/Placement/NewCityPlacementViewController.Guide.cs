using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// What the guide says here, and where the tutorial points.
public sealed partial class NewCityPlacementViewController
{
    private const double SecondsBeforeOutpost = 0.4;

    // As fractions of the map.
    private const float EquatorPart = 1 / 15f;
    private static readonly Vector2 FirstCity = new(0.629f, 0.407f), FirstOutpost = new(0.2f, 0.503f);

    private void OfferTutorialStep()
    {
        if (!isCity)
        {
            if (Game.TutorialStep == TutorialStep.BuildFirstMine) After(SecondsBeforeOutpost, () => crosshairs.MoveTo(FirstOutpost));
            return;
        }

        var dialog = Stage.ShowTutorialStep(TutorialStep.NewCityPlacement, "New City Placement",
        [
            "Your settler is ready to land. Please assign them a suitable settlement location.",
            "There is a risk of submergence at a lower altitude, so please consider more when choosing the location. Click on the satellite map to select the location.",
        ]);
        if (dialog is not null) dialog.CompletionBlock = () => crosshairs.MoveTo(FirstCity);
    }

    /// <summary>Once.</summary>
    private void TellWhereElevatorsStand()
    {
        if (!highlightEquator) return;
        highlightEquator = false;
        var height = mapFrame.Height * EquatorPart;
        TRPopupView.New<LMMultipleMessagePopup>(Stage).TutorialMultiStepWithTitleAndMessageAndHighlightFrame("Space Elevator",
        [
            "The Space Elevator needs to connect to your planet at the equator, which means we need a city there.",
            "It can be anywhere from east-to-west, but it needs to be between 3°N and 3°S latitude, meaning the middle from north-to-south.",
            "To check the exact coordinates of a spot on the map, tap on it and they will be listed in the Input Name popup.",
        ], mapFrame with { Y = mapFrame.Y + (mapFrame.Height - height) / 2, Height = height }, LMMultipleMessagePopup.FramePosition.BottomRight);
    }
}
