using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// The sky behind every screen: stars, the sun and the planet of the game in play. Kept across scenes, so that a planet
/// never starts anew.
/// </summary>
public sealed partial class PlanetView : Component
{
    /// <summary>What is seen from the lower to the upper edge of <see cref="Screen.WidePart"/>, in units of <see cref="GlobePlace"/>.</summary>
    public const float FieldHeight = 1.6f;

    private const float SecondsToMove = 1, SecondsToFace = 0.5f, SecondsBetweenLights = 2;

    // A day takes twelve minutes. It begins with the sun far left, a little behind the planet. There it lingers, while it
    // hurries on where the half that is seen lies in the dark.
    internal const float FirstSun = -100;
    private const float SunDegreesPerSecond = 0.5f, SlowestSun = -60, Haste = 0.7f;

    // Where the planet is looked at for its own sake one sees the day pass.
    private const float SunsHasteInPlanetView = 10;

    private Starfield stars = null!;
    private SunFlare sun = null!;
    private Companion companion = null!;
    private RedGlow redGlow = null!;
    private Dusk dusk = null!;
    private GlobePlace from = GlobePlace.Horizon, place = GlobePlace.Horizon;
    private float moved = 1, secondsToMove = SecondsToMove;
    private float? longitudeWanted;
    private PlayersTurn player = null!;

    public WorldSphere Globe { get; private set; } = null!;

    /// <summary>That fly there.</summary>
    public ShipYard Ships { get; private set; } = null!;

    /// <summary>Whose planet is shown.</summary>
    public LMGame? Game { get; set; }

    /// <summary>How far the sun stands to the right of the viewer, in degrees.</summary>
    public float SunAngle { get; set; } = FirstSun;

    /// <summary>Off for screens that hang something else among the stars. Every new scene shows the planet again.</summary>
    public bool ShowsPlanet { set => Globe.Node.Parent!.IsOn = value; }

    /// <summary>How worlds look that no game in play shows.</summary>
    public Func<string, PlanetLevels> LevelsOf { get; set; } = WorldPreset.StartOf;

    public static PlanetView Open(Node parent, PlanetArt art)
    {
        var view = parent.AddChild("PlanetView").Add<PlanetView>();
        view.Globe.Art = view.companion.Body.Art = art;
        return view;
    }

    /// <summary>
    /// Each screen begins at its own place, its <c>Sky</c>; this is for panels that open on it. It takes the planet out of the player's hand.
    /// </summary>
    public void MoveTo(GlobePlace wanted, float seconds = SecondsToMove)
    {
        LetGo();

        // Whenever the player steps back to the menu the half that is seen there lies in daylight.
        if (place == GlobePlace.PlanetView && wanted == GlobePlace.RightHalf) Return(FirstSun);
        (from, place, moved, secondsToMove) = (Place, wanted, 0, seconds);
        if (seconds <= 0) moved = 1;
        Spin(wanted.Spin);
        Arrange();
    }

    /// <summary>The player takes the planet into his hand: it stands still until <see cref="LetGo"/>.</summary>
    public void Hold()
    {
        longitudeWanted = null;
        player.Hold();
    }

    /// <summary>View and zoom glide back to where the planet rests, and it spins on.</summary>
    public void LetGo() => player.LetGo();

    /// <summary>
    /// How far a drag from one point of the canvas to another turns the planet, in degrees: so far that the ground stays under the
    /// pointer, at every zoom.
    /// </summary>
    public GroundView TurnOf(Vector2 from, Vector2 to) => player.TurnOf(from, to);

    public void Drag(Vector2 from, Vector2 to)
    {
        Hold();
        player.Turn(TurnOf(from, to));
    }

    /// <summary>Nearer with each notch of the wheel. What lies under the pointer stays there.</summary>
    public void Zoom(float notches, Vector2 at)
    {
        Hold();
        player.Zoom(notches, at, Place);
    }

    /// <summary>Turns a place of the map to the viewer and holds it there, until the planet moves on or is let go with <see cref="Spin"/>.</summary>
    public void RotateToCityAnimated(LMSite city, bool animated)
    {
        Globe.RotationSpeed = 0;
        longitudeWanted = ((float)city.X - 0.5f) * 360;
        if (!animated) Globe.Longitude = longitudeWanted.Value;
    }

    public void Spin(float degreesPerSecond)
    {
        longitudeWanted = null;
        Globe.RotationSpeed = degreesPerSecond;
    }

    protected override void OnCreated()
    {
        Ships = new ShipYard(Stage.Assets);
        var camera = InSpace<Camera>("Main Camera", -10);
        camera.Size = FieldHeight / 2;
        stars = InSpace<Starfield>("Background Image", 50);
        var world = Node.AddChild("World");
        sun = InSpace<SunFlare>("Sun", 40, world);
        companion = InSpace<Companion>("Companion", 20, world);
        Globe = InSpace<WorldSphere>("WorldSphere", 0, world);
        stars.Hidden = Globe.Hides;
        player = new PlayersTurn(Globe, camera);
        redGlow = InSpace<RedGlow>("RedGlow", -4, world);
        redGlow.Node.IsOn = false;
        dusk = InSpace<Dusk>("Dusk", -5);
        Arrange();
        Stage.Scenes.Loaded += Follow;
    }

    protected override void OnDestroyed()
    {
        Stage.Scenes.Loaded -= Follow;
        Ships.Dispose();
    }

    protected override void OnStep()
    {
        var seconds = Stage.Time.Delta;
        if (moved < 1) moved = Math.Min(1, moved + seconds / secondsToMove);
        SunAngle = MathF.IEEERemainder(SunAngle + SunSpeed * seconds, 360);
        GlideBack(seconds);
        Turn(seconds);
        player.Step(seconds);
        Arrange();
        if (Game is { } game) Show(game);

        // The first ship takes a while to draw. Now, as the planet appears, nobody sees that.
        if (!Ships.IsWarm && Globe.World is not null && GameWindow.IsHere) Ships.WarmUp();
    }

    protected override void OnStarted() => Repeat("lights", 0, SecondsBetweenLights, FollowSettlements);

    private void Follow(string scene)
    {
        ShowsPlanet = true;
        if (Stage.First<ViewController>() is not { OwnSky: { } wanted }) return;
        var isFirst = Stage.Time.Frames < 3;
        MoveTo(wanted, isFirst ? 0 : SecondsToMove);
    }

    private void Show(LMGame game)
    {
        if (game.PlanetName != Globe.PlanetName)
        {
            LightUp(game.PlanetName);
            companion.ShowFrom(game.PlanetName, LevelsOf);
        }

        if (game.GameID != Globe.GameID) FollowSettlements();
        Globe.Populate(game.PlanetName, GameLook.LevelsOf(game), game.RetrogradeRotation, game.GameID);
    }

    /// <summary>Its mean over the whole way round is <see cref="SunDegreesPerSecond"/>, but for the planet view.</summary>
    private float SunSpeed =>
        SunDegreesPerSecond * (place == GlobePlace.PlanetView ? SunsHasteInPlanetView : 1)
        * (1 - Haste * MathF.Cos((SunAngle - SlowestSun) / Sphere.Degrees)) / MathF.Sqrt(1 - Haste * Haste);

    private GlobePlace Place => from.Towards(place, moved * moved * (3 - 2 * moved));

    private void Arrange()
    {
        var now = player.On(Place);
        var (field, part) = (Stage.Screen.Field, Stage.Screen.WidePart);
        var lower = (now.InWindow * part.Y + now.InField * (part.Y - field.Y)) / 2 / part.Height * FieldHeight;
        Globe.Node.Pose.Position = new Vector3(now.Position.X, now.Position.Y - lower, 0);
        Globe.Resize(now.Scale);
        Globe.Latitude = now.Latitude;
        Globe.Sun = companion.Body.Sun = sun.Direction = GlobeLook.SunFrom(SunAngle, now.SunHeight);
        sun.Strength = 1 - 1.5f * now.LeftDusk; // above a list it stands behind the menu
        (dusk.Everywhere, dusk.Left, dusk.LeftEnd, dusk.Lower) = (now.Dusk, now.LeftDusk, now.LeftDuskEnd, now.LowerDusk);
    }

    private void Turn(float seconds)
    {
        if (longitudeWanted is not { } wanted) return;
        var rest = MathF.IEEERemainder(wanted - Globe.Longitude, 360);
        Globe.Longitude += rest * Math.Min(1, seconds * 4 / SecondsToFace);
    }

    /// <summary>The same list stays as long as nobody would see a difference.</summary>
    private void FollowSettlements()
    {
        if (Game is null) return;
        var lights = GameLook.LightsOf(Game);
        if (!lights.SequenceEqual(Globe.Sites)) Globe.Sites = lights;
        var routes = GameLook.RoutesOf(Game);
        if (!routes.SequenceEqual(Globe.Routes)) Globe.Routes = routes;
    }

    private T InSpace<T>(string name, float depth, Node? parent = null) where T : Component, new()
    {
        var node = (parent ?? Node).AddChild(name);
        node.Pose.Position = new Vector3(0, 0, depth);
        return node.Add<T>();
    }
}
