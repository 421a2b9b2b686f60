/*
 * Holds the fleet screen together: the menu, the title, two corner buttons and the panel that is
 * open. Open replaces the panel: it makes the new one on a fresh node and calls the panel's own
 * Open, which stores the scene and moves the planet before Build fills the panel. Panels work back
 * through the scene, which gives them the shared Fleet, the ship in Shown, the title and the
 * popups. What must outlast a change of panel therefore belongs here and not in a panel.
 */
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The fleet of the world in play, over its horizon: a menu on the left, and one panel at a time.</summary>
public sealed class SarShipScene : ViewController, IHearsBack
{
    /// <summary>Where panels stand, in canvas units.</summary>
    public const float Top = 60, Foot = 376, Right = 710;

    private const float CornerSize = 44, CornerIcon = 18, SecondsToAppear = 0.3f;

    private static readonly Lettering Heading = new("Montserrat-ExtraLight", 22, 42);

    private FleetMenu menu = null!;
    private Label title = null!;
    private FleetPanel? panel;

    public WorldFleet Fleet { get; } = new(Game);

    protected override bool HasFixedPlaces => true;

    /// <summary>Stays when the player goes from the warships to the missions.</summary>
    public WarshipKind Shown { get; set; }

    /// <summary>Above the panel: what it is about.</summary>
    public void SetTitle(string text, float middle, float width)
    {
        // Turns the middle into a left edge: a middle of 278 and a width of 340 give 108, so the
        // text spans 108 to 448.
        UIKit.SetToRect(middle - width / 2, 12, width, 36, title.Node);
        title.Text = text;
    }

    public void Open(FleetMenuEntry entry)
    {
        // Without a camp only the camp entry opens. The check comes before anything is changed, so
        // a refusal leaves the present panel, its title and the lit menu entry as they were.
        if (Fleet.Record.Camp == FleetCamp.None && entry != FleetMenuEntry.Camp)
        {
            Tell(StringForKey("Choose a camp first."));
            return;
        }

        // The old panel lives on for a tenth of a second while it fades, so two panels exist side
        // by side for that time. The field already holds the new one.
        if (panel is not null) Run(UIKit.FadeOut(panel.Node, 0.1f, 0, shouldDestroy: true, null));
        menu.Light(entry);
        // Must come before panel.Open, because a panel may set its title while it builds, and this
        // would wipe it out.
        SetTitle("", 360, 0);
        var place = SafeArea.AddChild($"{entry}");
        place.Frame.FillParent();
        // The node was added last. Sending it back keeps the menu, the title and the corner
        // buttons above the panel.
        place.SendToBack();
        panel = place.Add(New(entry));
        panel.Open(this);
        Run(UIKit.FadeIn(place, SecondsToAppear, 0, null));
    }

    /// <summary>Why something can't be done, or what has just been done.</summary>
    public void Tell(string text, string? heading = null) => Stage.Show(new Popup(heading ?? StringForKey("Reminder"), text, Game.FactionIcon()));

    public bool OnBack()
    {
        Leave();
        return true;
    }

    protected override void OnStarted()
    {
        title = UIKit.AddLabel(0, 0, 0, 0, SafeArea, Heading);
        (title.Colour, title.Wraps, title.TakesTouches) = (Tint.White, false, false);
        // Title and menu have to exist before the first Open below, which writes to the one and
        // lights an entry in the other.
        menu = SafeArea.AddChild("Option").Add(new FleetMenu(this));
        AddCorner(0, "Button_Progress", () => Stage.Open<StatsPageViewController>());
        AddCorner(SafeArea.Width() - CornerSize, "Button_World", Leave);
        Open(FleetMenuEntry.Camp);
        Run(UIKit.FadeIn(SafeArea, SecondsToAppear, 0, null));
    }

    /// <summary>
    /// The camp entry has two panels, and the record decides between them at the moment of opening.
    /// Once a camp is chosen, opening the same entry again brings the information instead of the
    /// selection.
    /// </summary>
    private FleetPanel New(FleetMenuEntry entry) => entry switch
    {
        FleetMenuEntry.Warship => new WarshipViewControl(),
        FleetMenuEntry.Task => new TaskViewControl(),
        FleetMenuEntry.MineWarfare => new MineWarfareViewController(),
        _ => Fleet.Record.Camp == FleetCamp.None ? new CampSelection() : new CampInformation(),
    };

    private void AddCorner(float x, string picture, Action tapped)
    {
        // (44 - 18) / 2 = 13 on each side. The whole square of 44 takes the tap, though the icon
        // fills only its middle.
        const float margin = (CornerSize - CornerIcon) / 2;
        var button = UIKit.AddIconButton(x, 0, CornerSize, CornerSize, SafeArea);
        var icon = UIKit.AddImage(margin, margin, CornerIcon, CornerIcon, button.Node);
        (icon.PictureName, icon.TakesTouches, button.Target) = (picture, false, icon);
        button.Clicked += tapped;
    }
}

/// <summary>One of the fleet's panels. It fills the safe area.</summary>
public abstract class FleetPanel : Component
{
    /// <summary>
    /// Null until Open has run, and Fleet reads through it. Neither may be used in a panel's
    /// constructor or field initializers.
    /// </summary>
    protected SarShipScene Scene { get; private set; } = null!;
    protected WorldFleet Fleet => Scene.Fleet;
    protected static AppDelegate App => AppDelegate.Instance;

    /// <summary>Where the planet stands meanwhile.</summary>
    protected virtual GlobePlace Place => GlobePlace.Fleet;

    /// <summary>
    /// The scene comes first, since Build needs it for the fleet and the ship in view. A panel has
    /// to be on its node before this is called, as Build hangs its children there.
    /// </summary>
    public void Open(SarShipScene scene)
    {
        Scene = scene;
        App.Sky.MoveTo(Place);
        Build();
    }

    protected abstract void Build();

    /// <summary>
    /// The picture comes back with nothing chosen for it. The caller has to call Show on it.
    /// </summary>
    protected SkyPicture AddSky(float x, float y, float width, float height, Node parent)
    {
        var place = parent.AddChild("Sky");
        UIKit.SetToRect(x, y, width, height, place);
        return place.Add(new SkyPicture(App.Sky, App.Services.Planets));
    }

    protected static Label AddWords(
        string text, float x, float y, float width, float height, Lettering lettering, Node parent, Align align = Align.MiddleLeft)
    {
        var label = UIKit.AddLabel(x, y, width, height, parent);
        label.Text = text;
        lettering.SetOn(label);
        (label.Align, label.TakesTouches) = (align, false);
        return label;
    }

    /// <summary>Dense glass on the bright planet.</summary>
    protected static Image AddPlate(float x, float y, float width, float height, Node parent)
    {
        var plate = UIKit.AddImage(x, y, width, height, parent);
        (plate.Drawing, plate.KeepsAspect) = (Plate, false);
        return plate;
    }

    /// <summary>
    /// One drawing serves the plates of all panels.
    /// </summary>
    private static readonly Drawing Plate = Shapes.Band(Glass.DenseRow);
}
