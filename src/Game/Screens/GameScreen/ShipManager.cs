using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Now and then a ship passes the planet. It leaves when the player turns to something else.</summary>
public sealed class ShipManager : ScreenPart
{
    private const int SoonestFirst = 1, EndOfFirst = 20, Soonest = 90, End = 240;
    private const double SecondsUntilCallerLeaves = 2;

    private double nextShip;
    private ShipFlight? ship;

    private Chance Chance => Game.Surroundings.Chance;

    /// <summary>At first those of the old world, then the colony's own.</summary>
    public static string? ShipOver(LMGame game) => game switch
    {
        { TutorialStep: < TutorialStep.GovernorWelcome } => null,
        { OrbitalShipOverride: not LMFaction.None and var chosen } => $"Ship_{(int)chosen}",
        { Independence: < 0.33f } => "Ship_SpaceShuttle",
        { Independence: < 0.67f } => "Ship_incomingTransmition",
        _ => $"Ship_{(int)game.FactionID}",
    };

    /// <summary>Its crew has something to say to the player. Once he listens, it hurries on.</summary>
    public static void SendCaller(Node sky, Action tapped, Action gone)
    {
        var course = new Course(40, new(-2.2f, 0.1f, 1), new(-1.2f, 0.24f, 0.7f), new(-0.35f, 0.3f, 0), new(0.1f, 0.5f, -3), new(0.4f, 1.5f, -20));
        var caller = sky.AddChild("Ship").Add(new ShipFlight(AppDelegate.Instance.Sky, "Ship_incomingTransmition", course));
        var call = caller.Node.AddChild(nameof(ShipsCall)).Add<ShipsCall>();
        caller.Tapped += () =>
        {
            call.Node.Destroy();
            caller.After(SecondsUntilCallerLeaves, () => caller.Leave());
            tapped();
        };
        caller.Gone += _ => gone();
    }

    public override void Enter(GameState state, float seconds)
    {
        if (state != GameState.Rest) ship?.Leave();
    }

    protected override void OnCreated() => nextShip = Chance.Integer(SoonestFirst, EndOfFirst);

    protected override void OnStep()
    {
        nextShip -= Stage.Time.Delta;
        if (nextShip > 0 || Screen.State != GameState.Rest || !Game.Surroundings.Settings.LoadBool(LMConstants.LMSpaceshipsEnabledUDKey)) return;

        nextShip = Chance.Integer(Soonest, End);
        if (ShipOver(Game) is { } name) AddShip(name);
    }

    private void AddShip(string name)
    {
        ship = Screen.AddToSky("AmbientShip").Add(new ShipFlight(AppDelegate.Instance.Sky, name, Way()) { Length = 0.4f });
        ship.Gone += _ => ship = null;
    }

    /// <summary>Across the sky above the menu, and away into the dark beside the planet.</summary>
    private Course Way()
    {
        var (height, end) = (Chance.Real(0.18f, 0.42f), Chance.Real(-6, 0));
        return new Course(56,
            new(-2.1f, height - 0.15f, 1.2f), new(-1.1f, height, 0.75f), new(-0.45f, height + 0.04f, 0), new(-0.1f, height + 0.12f, -1.5f),
            new(-0.1f + 0.03f * end, height + 0.35f, -5), new(0.2f * end, height + 1.1f, -14), new(end, 4.5f, -45));
    }
}
