using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>An outpost's surroundings, searched for the best place of a new mine.</summary>
public sealed partial class MinePlacementViewController : ViewController, IHearsBack
{
    private const float CloseSide = 44, Margin = 6, Gap = 10;

    // Units a second; the joystick's at its edge.
    private const float KeySpeed = 70, JoystickSpeed = 60;

    private LMOutpost outpost = null!;
    private MineScanner scanner = null!;
    private GameMap landscape = null!;
    private Image distribution = null!;
    private Image targetView = null!;
    private ResultsView resultsView = null!;
    private Slider focusSlider = null!;
    private TRButton resourceButton = null!, establishButton = null!;
    private SelectionInteractor mapViewInteractor = null!, joystickInteractor = null!;
    private bool ignoreSurveyor;

    public void goBack() => Stage.Scenes.Load("ExamineCityViewController");

    public bool OnBack()
    {
        goBack();
        return true;
    }

    protected override void OnStarted()
    {
        outpost = App.Handed<LMOutpost>("MinePlacementViewController.outpost")
            ?? throw new InvalidOperationException("Nobody said which outpost gets the mine.");

        var (width, height) = (SafeArea.width(), SafeArea.height());
        var mapSide = Math.Min(height, 0.7f * width);
        var column = (width - mapSide) / 2 - Gap;
        scanner = new MineScanner(Game, outpost, new ResourceMapFiles(App.Services.Textures), mapSide);

        AddMap(new Rect((width - mapSide) / 2, (height - mapSide) / 2, mapSide, mapSide));
        AddScannerColumn(column, height);
        AddFocusColumn(new Rect(width - column, 0, column, height));
        AddCloseButton();
        chooseResourceID(scanner.Resource);
        OfferTutorialStep();
    }

    protected override void OnStep()
    {
        if (!Game.outposts.Contains(outpost))
        {
            Stage.Scenes.Load("GameViewController");
            return;
        }

        if (mapViewInteractor.isDragging) Move(mapViewInteractor.At);
        else if (Pull() is var pull && pull != default) Move(new Vector2((float)scanner.X, (float)scanner.Y) + pull * Stage.Time.Delta);
        resultsView.Value = (float)scanner.Value;
    }

    private void OfferTutorialStep()
    {
        var dialog = Stage.showTutorialStep(TutorialStep.MinePlacement, "Mine Placement",
        [
            "Well, you can place the first mine. You can move the scanner to search for resources. The peak value shows the amount of resources in your selected location. You can also choose the minerals to be explored.",
            "after confirming the location, click create. The mine will automatically produce resources for you until the mine runs out.",
        ], framePosition: LMMultipleMessagePopup.FramePosition.BottomLeft);
        if (dialog is not null) focusSlider.Value = focusSlider.Min;
    }

    /// <summary>By the joystick or the arrow keys, in units a second; y counts down.</summary>
    private Vector2 Pull()
    {
        if (joystickInteractor.isDragging)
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
        UIKit.setToRect((float)scanner.X - side / 2, (float)scanner.Y - side / 2, side, side, targetView.Node);
    }

    private void sliderChanged(float side)
    {
        scanner.SetFocus(side);
        ShowTarget();
    }

    private void resourceTapped() => new ResourceChooser(Stage, Game, scanner.Resource, chooseResourceID).Open();

    private void chooseResourceID(LMMineResource resource)
    {
        scanner.Choose(resource);
        resourceButton.Text = LMLocalization.Language.Upper(LMMine.nameForResource(resource));

        // The unit clings to its figure, so its colour parts the two.
        var unit = stringForKey("Credits");
        var price = LMConstants.LMFormatCurrency(outpost.MinePrice(resource)).Replace(unit, $"<color=#81CDFF>{unit}</color>");
        establishButton.Text = stringForKey("Establish Mine\n(%@)", price);
        ShowDistribution();
    }

    /// <summary>Only the surveyor in orbit sees what lies in the ground.</summary>
    private void ShowDistribution()
    {
        var isSeen = Game.orbit.hasBuiltSurveyor && !ignoreSurveyor;
        (distribution.IsEnabled, landscape.Picture.IsEnabled) = (isSeen, !isSeen);
        if (isSeen) distribution.Texture = ResourceMapFiles.Picture(scanner.Map.Richness, ResourceMap.Size);
    }
}
