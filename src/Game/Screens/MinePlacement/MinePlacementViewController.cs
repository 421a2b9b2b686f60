using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>An outpost's surroundings, searched for the best place of a new mine.</summary>
/// <param name="leaveOutpost">To where the player came from before, unless that was the game screen.</param>
public sealed partial class MinePlacementViewController(LMOutpost outpost, Action? leaveOutpost = null) : ViewController, IHearsBack
{
    private const float CloseSide = 44, Margin = 6, Gap = 10, LeastColumn = 147.5f;

    // Units a second; the joystick's at its edge.
    private const float KeySpeed = 70, JoystickSpeed = 60;

    private MineScanner scanner = null!;
    private GameMap landscape = null!;
    private Image distribution = null!;
    private Image targetView = null!;
    private ResultsView resultsView = null!;
    private Slider focusSlider = null!;
    private TRButton resourceButton = null!, establishButton = null!;
    private SelectionInteractor mapViewInteractor = null!, joystickInteractor = null!;
    private bool ignoreSurveyor;

    /// <summary>This screen closes when its outpost is gone. Why is told on the next one.</summary>
    public override bool LetsPopupsWait => !outpost.IsStanding(Game);

    public void GoBack() => Stage.Open(() => new ExamineCityViewController(outpost, leaveOutpost));

    public bool OnBack()
    {
        GoBack();
        return true;
    }

    protected override void OnStarted()
    {
        var (width, height) = (SafeArea.Width(), SafeArea.Height());
        var mapSide = Length.Min(height, width - 2 * (LeastColumn + Gap));
        var column = (width - mapSide) / 2 - Gap;
        scanner = new MineScanner(Game, outpost, new ResourceMapFiles(App.Services.Textures), mapSide);

        AddMap(new((width - mapSide) / 2, (height - mapSide) / 2, mapSide, mapSide));
        AddScannerColumn(column, height);
        AddFocusColumn(new(width - column, 0, column, height));
        UIKit.AddSignButton("X", 0, 0, CloseSide, SafeArea, GoBack);
        ChooseResourceID(scanner.Resource);
        OfferTutorialStep();
    }

    protected override void OnStep()
    {
        if (!outpost.IsStanding(Game))
        {
            Leave();
            return;
        }

        if (mapViewInteractor.IsDragging) Move(mapViewInteractor.At);
        else if (Pull() is var pull && pull != default) Move(new Vector2((float)scanner.X, (float)scanner.Y) + pull * Stage.Time.Delta);
        resultsView.Value = (float)scanner.Value;
    }

    private void OfferTutorialStep()
    {
        var dialog = Stage.ShowTutorialStep(TutorialStep.MinePlacement, "Mine Placement",
        [
            "Well, you can place the first mine. You can move the scanner to search for resources. The peak value shows the amount of resources in your selected location. You can also choose the minerals to be explored.",
            "After confirming the location, tap Establish Mine. The mine will automatically produce resources for you until it runs out.",
        ], framePosition: LMMultipleMessagePopup.FramePosition.BottomMiddle);
        if (dialog is not null) focusSlider.Value = focusSlider.Min;
    }

    /// <summary>By the joystick or the arrow keys, in units a second; y counts down.</summary>
    private Vector2 Pull()
    {
        if (joystickInteractor.IsDragging)
        {
            var part = joystickInteractor.At / joystickInteractor.Frame.Size;
            return (Vector2.Clamp(part, Vector2.Zero, Vector2.One) - new Vector2(0.5f)) * 2 * JoystickSpeed;
        }

        return new Vector2(Held(Key.Right) - Held(Key.Left), Held(Key.Down) - Held(Key.Up)) * KeySpeed;

        int Held(Key key) => Stage.Input.IsDown(key) ? 1 : 0;
    }

    private void Move(Vector2 middle)
    {
        scanner.MoveTo(middle.X, middle.Y);
        ShowTarget();
    }

    private void ShowTarget()
    {
        var side = (float)scanner.Focus;
        UIKit.SetToRect((float)scanner.X - side / 2, (float)scanner.Y - side / 2, side, side, targetView.Node);
    }

    private void SliderChanged(float side)
    {
        scanner.SetFocus(side);
        ShowTarget();
    }

    private void ResourceTapped() => new ResourceChooser(Stage, Game, scanner.Resource, ChooseResourceID).Open();

    private void ChooseResourceID(LMMineResource resource)
    {
        scanner.Choose(resource);
        resourceButton.Text = LMLocalization.Language.Upper(LMMine.NameForResource(resource));
        establishButton.Text = Lettering.WithGlowingUnits(
            StringForKey("Establish Mine\n(%@)", outpost.MineCredits(resource).ToString()));
        ShowDistribution();
    }

    /// <summary>Only the surveyor in orbit sees what lies in the ground.</summary>
    private void ShowDistribution()
    {
        var isSeen = Game.Orbit.HasBuiltSurveyor && !ignoreSurveyor;
        (distribution.IsEnabled, landscape.Picture.IsEnabled) = (isSeen, !isSeen);
        if (isSeen) distribution.Texture = ResourceMapFiles.Picture(scanner.Map.Richness, ResourceMap.Size);
    }
}
