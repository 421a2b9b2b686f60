/*
 * Lets the player pick a place on a flat map and passes it on to be named and founded. OnStarted
 * builds title, map, toggles and crosshairs in that order, then the guide. A tap travels from the
 * scroll view to MapViewTouched, which moves the crosshairs, and from there to Judge, which opens
 * either the naming popup or a refusal. A founded site comes back through GoToSite. The toggles
 * swap two pictures on the same map node, so zoom and position outlast the change.
 */
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The whole planet as a flat map, on which the player chooses where a new city or outpost will stand.</summary>
/// <param name="isCity">Otherwise an outpost.</param>
/// <param name="highlightEquator">Tells where a space elevator can stand.</param>
public sealed partial class NewCityPlacementViewController(bool isCity, bool highlightEquator = false) : ViewController, IHearsBack
{
    private const float SideMargin = 20, MapTop = 80, MapBottom = 20, ToggleWidth = 135, ToggleHeight = 30;

    private readonly List<LMToggleButton> segmentedControl = [];
    private GameMap satellite = null!;
    private Image elevation = null!;
    /// <summary>
    /// Null while the satellite picture is shown; it exists only together with the elevation
    /// picture.
    /// </summary>
    private Node? elevationScale;
    private ScrollRectExtend scrollView = null!;
    private Crosshairs crosshairs = null!;
    /// <summary>
    /// Kept from AddMap, because the elevation scale is placed beside the same frame later.
    /// </summary>
    private Area mapFrame;
    /// <summary>
    /// False from a tap until its place has been judged, so that a second tap can't start another
    /// move or popup meanwhile.
    /// </summary>
    private bool canTap = true;

    public void GoBack() => Leave();

    public void GoToSite(LMSite site) => Stage.Open(() => new ExamineCityViewController(site));

    public bool OnBack()
    {
        GoBack();
        // Tells the caller that the back command has been dealt with here.
        return true;
    }

    protected override void OnStarted()
    {
        var (width, height) = (SafeArea.Width(), SafeArea.Height());
        UIKit.AddImage(0, 0, width, height, Canvas).Colour = Tint.Black.WithAlpha(0.25f);
        // The dark sheet was just added to the canvas and would otherwise lie over the title, map
        // and buttons.
        SafeArea.BringToFront();

        AddTitle(width);
        AddMap(width, height);
        AddToggles(width);
        crosshairs = Canvas.AddChild("Crosshairs").Add<Crosshairs>();
        // The crosshairs need the scroll view to turn map fractions into places on the canvas, so
        // AddMap must have run before.
        crosshairs.Map = scrollView;
        Roads.AddCloseButton(SafeArea, GoBack);
        OfferTutorialStep();
        TellWhereElevatorsStand();
    }

    private void AddTitle(Length width)
    {
        var title = UIKit.AddLabel(0, 2, width, 26, SafeArea);
        UIKit.SetLabelSize(title, 18);
        (title.Text, title.Colour, title.Spacing) = (StringForKey("SELECT LOCATION"), Tint.White, 20);
    }

    private void AddMap(Length width, Length height)
    {
        mapFrame = MapFrame(width, height);
        // Added before the scroll view, so that it lies beneath and only its blurred edge shows
        // around the map.
        var glow = UIKit.AddImage(mapFrame.X, mapFrame.Y, mapFrame.Width, mapFrame.Height, SafeArea);
        (glow.Colour, glow.Shadow) = (Tint.Black, new Shadow(LMColors.LMColorBlueGlow.WithAlpha(0.45f), Blur: 10));

        var view = SafeArea.AddChild("ScrollView");
        UIKit.SetToRectAsPicture(mapFrame, view);
        scrollView = view.Add<ScrollRectExtend>();
        satellite = scrollView.Map.Add<GameMap>();
        // Creates the satellite's picture, which ControlChanged switches on and off; it must run
        // before any toggle can be clicked.
        satellite.Show(Game, App.Sky.Globe);
        elevation = scrollView.Map.Add<Image>();
        // Stays off and without a texture until the player first asks for elevation.
        elevation.IsEnabled = false;
        SiteMarkers.Add(Game, scrollView.Markers);
        view.AddOutline(isWhite: false);
        scrollView.Tapped += MapViewTouched;
    }

    /// <summary>The largest map, twice as wide as high, that fits between title and edges.</summary>
    private static Area MapFrame(Length width, Length height)
    {
        var room = (X: width - 2 * SideMargin, Y: height - MapTop - MapBottom);
        // With 1000 by 500 units the room is 960 by 400, and the height decides: the map is 800 by
        // 400. With 640 by 500 the room is 600 by 400, and the width decides: 600 by 300.
        var size = (X: Length.Min(room.X, 2 * room.Y), Y: Length.Min(room.X / 2, room.Y));
        // Half of what is left over goes to each side: the first example starts at 20 + 80 = 100
        // from the left, the second at 80 + 50 = 130 from the top.
        return new(SideMargin + (room.X - size.X) / 2, MapTop + (room.Y - size.Y) / 2, size.X, size.Y);
    }

    private void AddToggles(Length width)
    {
        foreach (var caption in new[] { "Satellite", "Elevation" })
        {
            // The count is 0 for the first toggle and 1 for the second, so one ends at the middle
            // of the screen and the other begins there.
            var toggle = UIKit.AddToggleButton(width / 2 + (segmentedControl.Count - 1) * ToggleWidth, 35, ToggleWidth, ToggleHeight, SafeArea);
            // The tag is the place in the list, and ControlChanged takes 1 for elevation; a new
            // order of captions must be matched there.
            toggle.IntTag = segmentedControl.Count;
            toggle.Text = StringForKey(caption);
            toggle.TextLabel.Spacing = 5;
            UIKit.SetLabelSize(toggle.TextLabel, 13);
            toggle.Node.AddOutline(isWhite: false);
            toggle.Clicked += () => ControlChanged(toggle);
            segmentedControl.Add(toggle);
        }

        SetIndexForSegmentControl(0, segmentedControl);
    }

    private static void SetIndexForSegmentControl(int index, List<LMToggleButton> toggles)
    {
        for (var i = 0; i < toggles.Count; i++) toggles[i].SetIsToggled(i == index);
    }

    private void ControlChanged(LMToggleButton sender)
    {
        SetIndexForSegmentControl(sender.IntTag, segmentedControl);
        // A click on the toggle that is already chosen comes through here too, so the old scale
        // must go before another is added.
        elevationScale?.DestroyNow();
        var isElevation = sender.IntTag == 1;
        elevationScale = isElevation ? ElevationScale.Add(Game, mapFrame, SafeArea) : null;
        (satellite.Picture.IsEnabled, elevation.IsEnabled) = (!isElevation, isElevation);
        // The heights are fetched and painted at the first switch only; afterwards the texture
        // stays with the image.
        if (!isElevation || elevation.Texture is not null) return;

        var heights = App.Services.Planets.Maps.Of(Game.PlanetName, Game.GameID).Heights.GetAwaiter().GetResult();
        elevation.Texture = ElevationScale.Paint(heights);
    }

    private void MapViewTouched(Vector2 mapPosition)
    {
        if (!canTap) return;
        canTap = false;
        // Judging waits until the crosshairs have arrived, so the answer appears when the chosen
        // place is marked.
        crosshairs.MoveTo(mapPosition, () => Judge(mapPosition));
    }

    private void Judge(Vector2 mapPosition)
    {
        // Only asks whether the place will do; nothing is founded or paid for until the name is
        // confirmed.
        var answer = LMCity.CanFoundSiteAtCoordinatesXAndY(Game, mapPosition.X, mapPosition.Y, isCity);
        if (answer == SitePlacement.Allowed) new SiteNaming(Stage, Game, isCity, mapPosition, GoToSite).Ask();
        else Stage.Show(new Popup(StringForKey("Invalid Location"), StringForKey(PlacementRefusals.Text(answer, isCity)), Game.FactionIcon()));
        // Tapping is allowed again as soon as the popup has been opened, not when it closes.
        canTap = true;
    }
}
