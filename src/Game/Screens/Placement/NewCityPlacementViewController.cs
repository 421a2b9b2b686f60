using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The whole planet as a flat map, on which the player chooses where a new city or outpost will stand.</summary>
public sealed partial class NewCityPlacementViewController : ViewController, IHearsBack
{
    private const float SideMargin = 20, MapTop = 80, MapBottom = 20, ToggleWidth = 135, ToggleHeight = 30;

    private readonly List<LMToggleButton> segmentedControl = [];
    private GameMap satellite = null!;
    private Image elevation = null!;
    private Node? elevationScale;
    private ScrollRectExtend scrollView = null!;
    private Crosshairs crosshairs = null!;
    private Rect mapFrame;
    private bool canTap = true;

    /// <summary>Otherwise an outpost. Set before the screen opens.</summary>
    public static bool isCity { get; set; } = true;

    /// <summary>Tells once where a space elevator can stand.</summary>
    public static bool highlightEquator { get; set; }

    public void goBack() => Stage.Scenes.Load("GameViewController");

    public void goToSite(LMSite site)
    {
        App.segueObjectValues["ExamineCityViewController.site"] = site;
        Stage.Scenes.Load("ExamineCityViewController");
    }

    public bool OnBack()
    {
        if (!CanLeave) return false;
        goBack();
        return true;
    }

    protected override void OnStarted()
    {
        var (width, height) = (SafeArea.width(), SafeArea.height());
        UIKit.addImage(0, 0, width, height, Canvas).Colour = Tint.Black.WithAlpha(0.25f);
        SafeArea.BringToFront();

        AddTitle(width);
        AddMap(width, height);
        AddToggles(width);
        crosshairs = Canvas.AddChild("Crosshairs").Add<Crosshairs>();
        crosshairs.Map = scrollView;
        if (CanLeave) AddCloseButton(width);
        OfferTutorialStep();
        TellWhereElevatorsStand();
    }

    /// <summary>The tutorial holds the player here, unless he can't pay for what it asks for.</summary>
    private static bool CanLeave => Game.hasCompletedTutorial || !Game.CanPayForSite(isCity);

    private void AddTitle(float width)
    {
        var title = UIKit.addLabel(0, 2, width, 26, SafeArea);
        UIKit.setLabelSize(title, 18);
        (title.Text, title.Colour, title.Spacing) = (stringForKey("SELECT LOCATION"), Tint.White, 20);
    }

    private void AddCloseButton(float width)
    {
        var close = UIKit.addButton(width - 44, 0, 44, 44, SafeArea);
        close.Text = "X";
        Lettering.Sign.SetOn(close.Label!);
        close.Clicked += goBack;
    }

    private void AddMap(float width, float height)
    {
        mapFrame = MapFrame(width, height);
        var glow = UIKit.addImage(mapFrame.X, mapFrame.Y, mapFrame.Width, mapFrame.Height, SafeArea);
        (glow.Colour, glow.Shadow) = (Tint.Black, new Shadow(LMColors.LMColorBlueGlow.WithAlpha(0.45f), Blur: 10));

        var view = SafeArea.AddChild("ScrollView");
        UIKit.setToRect(mapFrame.X, mapFrame.Y, mapFrame.Width, mapFrame.Height, view);
        scrollView = view.Add<ScrollRectExtend>();
        satellite = scrollView.map.Add<GameMap>();
        satellite.Show(Game, App.Sky.Globe);
        elevation = scrollView.map.Add<Image>();
        elevation.IsEnabled = false;
        SiteMarkers.Add(Game, scrollView.Markers);
        view.addOutline(isWhite: false);
        scrollView.Tapped += mapViewTouched;
    }

    /// <summary>The largest map, twice as wide as high, that fits between title and edges.</summary>
    private static Rect MapFrame(float width, float height)
    {
        var room = new Vector2(width - 2 * SideMargin, height - MapTop - MapBottom);
        var size = new Vector2(Math.Min(room.X, 2 * room.Y), Math.Min(room.X / 2, room.Y));
        return new Rect(SideMargin + (room.X - size.X) / 2, MapTop + (room.Y - size.Y) / 2, size.X, size.Y);
    }

    private void AddToggles(float width)
    {
        foreach (var caption in new[] { "Satellite", "Elevation" })
        {
            var toggle = UIKit.addToggleButton(width / 2 + (segmentedControl.Count - 1) * ToggleWidth, 35, ToggleWidth, ToggleHeight, SafeArea);
            toggle.intTag = segmentedControl.Count;
            toggle.Text = stringForKey(caption);
            toggle.textLabel.Spacing = 5;
            UIKit.setLabelSize(toggle.textLabel, 13);
            toggle.Node.addOutline(isWhite: false);
            toggle.Clicked += () => controlChanged(toggle);
            segmentedControl.Add(toggle);
        }

        setIndexForSegmentControl(0, segmentedControl);
    }

    private static void setIndexForSegmentControl(int index, List<LMToggleButton> toggles)
    {
        for (var i = 0; i < toggles.Count; i++) toggles[i].setIsToggled(i == index);
    }

    private void controlChanged(LMToggleButton sender)
    {
        setIndexForSegmentControl(sender.intTag, segmentedControl);
        elevationScale?.DestroyNow();
        var isElevation = sender.intTag == 1;
        elevationScale = isElevation ? ElevationScale.Add(Game, mapFrame, SafeArea) : null;
        (satellite.Picture.IsEnabled, elevation.IsEnabled) = (!isElevation, isElevation);
        if (!isElevation || elevation.Texture is not null) return;

        var heights = App.Services.Planets.Maps.Of(Game.planetName, Game.gameID).Heights.GetAwaiter().GetResult();
        elevation.Texture = ElevationScale.Paint(heights);
    }

    private void mapViewTouched(Vector2 mapPosition)
    {
        if (!canTap) return;
        canTap = false;
        crosshairs.MoveTo(mapPosition, () => Judge(mapPosition));
    }

    private void Judge(Vector2 mapPosition)
    {
        var answer = LMCity.canFoundSiteAtCoordinatesXAndY(Game, mapPosition.X, mapPosition.Y, isCity);
        if (answer == SitePlacement.Allowed) new SiteNaming(Stage, Game, isCity, mapPosition, goToSite).Ask();
        else Stage.Show(new Popup(stringForKey("Invalid Location"), stringForKey(PlacementRefusals.Text(answer, isCity)), Game.factionIcon()));
        canTap = true;
    }
}
