using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The planet in play with its figures, and the menu that leads to its panels.</summary>
public sealed partial class GameViewController : ViewController, IHearsBack
{
    private const float TransitionSpeed = 0.5f, SlideInSeconds = 0.15f, RefreshSeconds = 2;

    private readonly List<ScreenPart> parts = [];
    private GameHeader headerBar = null!;
    private HexMenu hexField = null!;
    private PlanetPanel? panel;

    /// <summary>Nothing answers while a panel comes or goes: a second tap was meant for what stood there before.</summary>
    private bool isHeld;

    public GameState State { get; private set; }

    /// <summary>The game in play.</summary>
    public LMGame Planet { get; private set; } = null!;

    /// <summary>Where panels may begin.</summary>
    public float PanelTop => headerBar.Bottom + HexMenu.UpperHeight;

    /// <summary>What comes with the last lesson, or with the last step to victory, is told after it.</summary>
    public override bool LetsPopupsWait => isParting || State == GameState.Photo || new VictoryDay(Planet).HasCome;

    /// <summary>Where a hexagon of the menu comes to stand, for the guide who points at it; empty while it leads nowhere new.</summary>
    public Area PlaceOf(string hexagon) => hexField.PlaceOf(hexagon);

    /// <summary>The one that opens this panel.</summary>
    public LMHexButton Hexagon(string panel) => hexField.Of(panel);

    /// <summary>By its name in <see cref="PanelRules"/>. If it can't open now, the player hears why.</summary>
    public void OpenPanel(string name) => OpenPanel(name, TransitionSpeed);

    /// <summary>Back to the planet beside the menu.</summary>
    public void ClosePanel()
    {
        Planet.SaveGame();
        EndPanel();
        Enter(GameState.Rest, TransitionSpeed);
        App.Sky.MoveTo(GlobePlace.RightHalf);
        if (Stage.First<LMMultipleMessagePopup>() is { IsFinished: true } aboutPanel) aboutPanel.DismissPopupAnimated(animated: true);
        SayGoodLuck();
        PointTheWay();
    }

    /// <summary>Closes what the panel opened last, or the panel itself.</summary>
    public void StepBack()
    {
        if (panel?.StepBack() != true) ClosePanel();
    }

    /// <summary>Lets every part take its place.</summary>
    public void Enter(GameState state, float seconds)
    {
        State = state;
        foreach (var part in parts) part.Enter(state, seconds);
        Hold(seconds);
    }

    /// <summary>Puts something beside the panels, for as long as the screen is open.</summary>
    public T Add<T>(T part, string name) where T : ScreenPart
    {
        part.Screen = this;
        parts.Add(part);
        return SafeArea.AddChild(name).Add(part);
    }

    /// <summary>For ships and what else crosses the sky: all that stands on the screen lies before it.</summary>
    public Node AddToSky(string name)
    {
        var place = Canvas.AddChild(name);
        place.SendToBack();
        return place;
    }

    /// <summary>Nothing answers for so long.</summary>
    public void Hold(float seconds)
    {
        if (seconds <= 0) return;
        Answer(false);
        After(seconds, () => Answer(true), nameof(Hold));

        void Answer(bool yesno)
        {
            isHeld = !yesno;
            SafeArea.GetOrAdd<Group>().IsInteractive = yesno;
        }
    }

    public override void OnNotification(string name)
    {
        panel?.OnNotification(name);
        foreach (var part in parts) part.OnNotification(name);
    }

    /// <summary>The tutorial keeps the player on its way.</summary>
    public bool OnBack()
    {
        if (State == GameState.Rest || !Planet.HasCompletedTutorial) return false;
        if (!isHeld) StepBack();
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Planet = Game;
    }

    protected override GlobePlace? Sky => GlobePlace.RightHalf;

    protected override void OnStarted()
    {
        Planet.HasStarted = true;
        Planet.SpeedMultiplier = 1;

        headerBar = Add(new GameHeader(), "HeaderBar");
        Add(new WorldButton(() => OpenPanel("Planet View"), GameState.Rest), "WorldButton");
        hexField = Add(new HexMenu(), "HexField");
        Add(new PinnedMission(), "PinnedMission");
        var strip = Add(new SideStrip(SideStripRules.All), "SideStrip");
        Add(new IncomingTransmission(ShipManager.SendCaller), "IncomingTransmission");
        Add(new DriftingFind(), "DriftingFind");
        Add(new WorldButton(StepBack, GameState.Panel, GameState.InMenusPlace), "CloseButton");
        Add(new VictoryWatch(), "VictoryWatch");
        Add(new WorldEndWatch(), "WorldEndWatch");
        Add(new StatisticsButton(), "StatisticsButton");
        Add(new AsteroidAlarm(strip), "AsteroidAlarm");
        Add(new EventWatch(), "EventWatch");
        if (App.IsTesterDevice) Add(new TesterButton(), "TesterButton");
        Add(new FleetWatch(), "FleetWatch");
        Add(new ShipManager(), "ShipManager");
        Add(new EarthComet(), "EarthComet");
        Add(new ReviewQuestion(), "ReviewQuestion");
        Repeat(nameof(Refresh), 0, RefreshSeconds, Refresh);

        if (PanelRules.Of(App.LastPanel) is not null) OpenPanel(App.LastPanel, 0);
        if (State == GameState.Rest)
        {
            Run(UIKit.AnimateInFromTop(SlideInSeconds, headerBar.Node, true, 0));
            hexField.SlideIn(SlideInSeconds);
        }

        OfferLessons();
        new MinimumGuarantee(App.Services.Purses).MinimumTrigger(Planet);
        App.HasGameScreenFinishedFirstLaunch = true;
    }

    private void Refresh()
    {
        foreach (var part in parts) part.Refresh();
        panel?.Refresh();
    }

    /// <param name="seconds">0 for a panel that was open when the player left the screen.</param>
    private void OpenPanel(string name, float seconds)
    {
        if (PanelRules.Of(name) is not { } rule || panel is not null && App.LastPanel == name) return;
        if (rule.WhyNotNow(Planet) is { } reason)
        {
            if (seconds > 0) Stage.Show(reason);
            else App.LastPanel = "";
            return;
        }

        EndPanel();
        App.LastPanel = name;
        Enter(rule.State, seconds);
        var place = SafeArea.AddChild(name);
        place.Frame.FillParent();
        place.SendToBack();
        panel = place.Add(rule.Make());
        App.Sky.MoveTo(panel.Place, seconds > 0 ? 1 : 0);
        panel.Open(this, PanelTop, seconds);
        Hold(seconds * 1.5f);
    }

    private void EndPanel()
    {
        panel?.Close(TransitionSpeed);
        panel = null;
        App.LastPanel = "";
    }
}
