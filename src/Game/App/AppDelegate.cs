using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The root of the running program: kept across scenes, owner of the game in play and of its days.</summary>
public sealed partial class AppDelegate : BKAppDelegate
{
    private static AppDelegate? instance;

    private MusicPlayer music = null!;
    private SaveTroubles troubles = null!;
    private SupportWatch support = null!;
    private bool showsSplash;

    /// <summary>Reached by screens; what lies deeper is given what it needs.</summary>
    public static AppDelegate Instance => instance ?? throw new InvalidOperationException("The program has not started.");

    public PlayerServices Services { get; private set; } = null!;
    public LMArchiver Archive => Services.Archive;

    /// <summary>The sky and the planet behind every screen.</summary>
    public PlanetView Sky { get; private set; } = null!;
    public WorldSphere CurrentWorldSphere => Sky.Globe;

    public LMGame? CurrentGame { get; private set; }

    public Payments Payments { get; private set; } = null!;

    /// <summary>None without a server for it.</summary>
    public CloudSaveManager? Cloud { get; private set; }

    /// <summary>The game screen has been open in this run.</summary>
    public bool HasGameScreenFinishedFirstLaunch { get; set; }

    /// <summary>The panel that the game screen opens again, by its name in <see cref="PanelRules"/>.</summary>
    public string LastPanel { get; set; } = "";

    /// <summary>What the program has told of itself, also in earlier runs.</summary>
    public LogMessageBuffer Journal { get; set; } = new();

    /// <summary>Ends the program.</summary>
    public Action Quit { get; set; } = () => { };

    /// <summary>Opens the player's last game as soon as the stage moves, without the start picture before it.</summary>
    /// <param name="language">For this run, whatever the player has chosen before.</param>
    public static AppDelegate Open(Stage stage, string folder, string? language = null) =>
        Open(stage, Prepare(stage, folder, language), showsSplash: false);

    /// <summary>What needs no window. A worker may do that while it opens.</summary>
    /// <param name="servicesFolder">Where "services.txt" lies, if not in the player's folder.</param>
    /// <param name="network">Stands in for the network in tests.</param>
    /// <param name="planets">What they are drawn with, if it is there from before.</param>
    public static PlayerServices Prepare(
        Stage stage, string folder, string? language, string? servicesFolder = null, HttpMessageHandler? network = null, PlanetArt? planets = null)
    {
        var services = new PlayerServices(folder, stage, servicesFolder, network, planets)
        {
            Anew = art => Prepare(stage, folder, language, servicesFolder, network, art),
        };

        // Before anything is written: what is just being written looks like a leftover.
        services.Archive.RemoveLeftovers();
        StartDefaults.Save(services.Archive, services.Surroundings.Account, stage.Clock, services.Surroundings.Version);
        OpenTexts(stage, services.Archive, language);
        return services;
    }

    public static AppDelegate Open(Stage stage, PlayerServices services, bool showsSplash)
    {
        var app = stage.Kept.AddChild(nameof(AppDelegate)).Add<AppDelegate>();
        app.showsSplash = showsSplash;
        app.Services = services;
        services.OpenGame = () => app.CurrentGame;
        LMLocalization.EventTexts = key => app.CurrentGame?.LimitedTimeEvent?.Rules?.Translations.GetValueOrDefault(key)
            ?? services.Surroundings.EventOnOffer?.Translations.GetValueOrDefault(key);
        GovernorPictures.Compose(stage.Pictures);
        app.music = new MusicPlayer(app.Archive, stage.Sounds);
        app.troubles = new SaveTroubles(app.Archive, services.Surroundings.Screens, stage.Clock, services.EarlierSaves);
        app.Sky = PlanetView.Open(app.Node, app.Services.Planets);
        app.Sky.LevelsOf = world => app.Services.Games.MostRecentSavedGameFromPlanet(world) is { } saved
            ? GameLook.LevelsOf(saved)
            : WorldPreset.StartOf(world);
        app.Sky.Globe.ActivateFlatPlanet(app.Archive.LoadBool(LMConstants.LMFlatEarthEnabled));
        AudioController.Of(stage).WantsBeeps = () => app.Archive.LoadBool(LMConstants.LMBeepsPreferenceUDKey);
        app.support = app.Node.Add<SupportWatch>();
        app.Node.Add<Heartbeat>();
        app.Payments = app.Node.Add<Payments>();
        if (CloudSaveManager.IsThere(services.Online)) app.Cloud = app.Node.Add(new CloudSaveManager(app));
        Screens.Register(stage.Scenes);
        return app;
    }

    /// <summary>The player turned to another window or came back.</summary>
    public void OnFocus(bool hasFocus)
    {
        if (hasFocus) Services.Surroundings.Epoch.Validate();
        if (CurrentGame is not { } game) return;
        if (hasFocus)
        {
            game.CheckForCompletedConstruction();
            return;
        }

        Reminders.NoteBoosts(game);
        game.SaveGame();
    }

    protected override void OnCreated()
    {
        if (instance is { IsAlive: true } other && other.Stage == Stage)
        {
            Node.DestroyNow();
            return;
        }

        instance = this;
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (instance == this) instance = null;
        if (Services is null) return;
        Log.Write("Application Quit");
        music.Dispose();
        try
        {
            CurrentGame?.SaveGame();
        }
        finally
        {
            Services.Dispose();
        }
    }

    private static void OpenTexts(Stage stage, LMArchiver archive, string? language)
    {
        LMLocalization.Open(
            Path.Combine(stage.Assets.Folder, "texts"),
            () => language ?? archive.Load(LMConstants.LMLanguageSelectionUDKey),
            chosen => archive.Save(chosen, LMConstants.LMLanguageSelectionUDKey));
    }
}
