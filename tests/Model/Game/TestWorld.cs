/*
 * Gives model tests a complete set of surroundings without screens, disk or real time. TestWorld
 * passes itself to Surroundings as screens, notices, events, ground and achievements, and each
 * call ends up in one of its public lists. Tests make a game with Game, move the clock with Wait
 * and then read those lists. Reopened takes a game through its saved form to show what survives.
 */
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>Surroundings whose time stands still until it is moved, and which write down what the game tells them.</summary>
internal sealed class TestWorld : IScreens, INotices, IEvents, IGround, IAchievements
{
    /// <summary>
    /// The property initialisers have run before this body, so the clock, settings and lists
    /// already exist. "Events = this" and "Achievements = this" set the interfaces of Surroundings,
    /// not the lists of the same name below.
    /// </summary>
    public TestWorld()
    {
        Surroundings = new Surroundings
        {
            Version = "1.0", Clock = Clock, Chance = new Chance(1), Settings = Settings, Account = new LMData(),
            Fleet = new FleetDataSaveLoad(), Screens = this, Notices = this, Events = this, Ground = this, Achievements = this,
            SaveGame = Saved.Add, Deliver = (products, _) => Delivered.Add(products), Thesaurus = new(() => new ShieldingThesaurus("Damned")),
        };
    }

    public ManualClock Clock { get; } = new();
    public MemorySettings Settings { get; } = new();
    public Surroundings Surroundings { get; }

    public List<LMSavedGame> Saved { get; } = [];
    public List<string> Delivered { get; } = [];
    public List<Popup> Popups { get; } = [];
    public List<string> Posted { get; } = [];
    public List<string> Events { get; } = [];
    public List<string> Achievements { get; } = [];

    /// <summary>What was said with the events that have parameters.</summary>
    public List<string> Reports { get; } = [];

    public PlayersPlace Place { get; set; } = PlayersPlace.Planet;
    public bool IsInformationOpen { get; set; }
    public bool HoldsGamesStill { get; set; }

    /// <summary>The height of all ground.</summary>
    public float Elevation { get; set; } = 0.5f;

    /// <summary>A game that has started, past its tutorial.</summary>
    public LMGame Game(string planet = "Mars") => new(Surroundings, planet) { HasStarted = true };

    /// <summary>The same game as its file holds it.</summary>
    public LMGame Reopened(LMGame game)
    {
        // Whatever is not written to JSON is lost here, kept figures included. The surroundings
        // are not in the file and must be attached before the game is used.
        var read = Json.Read<LMGame>(Json.Write(game))!;
        read.Attach(Surroundings);
        return read;
    }

    /// <summary>
    /// Only the clock moves. Ticks are not run, so a test must ask the game to catch up.
    /// </summary>
    public void Wait(double seconds) => Clock.Advance(TimeSpan.FromSeconds(seconds));

    public void Show(Popup popup) => Popups.Add(popup);
    public void Show(Popup popup, bool isTinted) => Popups.Add(popup);
    /// <summary>
    /// Closed popups leave the list, so Popups holds what is open now, not everything that was
    /// shown.
    /// </summary>
    public void Dismiss(Popup popup) => Popups.Remove(popup);
    public bool IsOpen(Popup popup) => Popups.Contains(popup);
    public void ShowFlare(float seconds) => Posted.Add("flare");
    public void ShowGovernorCardReceipts() { }
    /// <summary>
    /// Flares, notifications and changes of lava share one list, in the order in which they came.
    /// </summary>
    public void PostNotification(string name) => Posted.Add(name);
    public void LogCustom(string title, Dictionary<string, object>? attributes = null) => Events.Add(title);
    /// <summary>
    /// Reports gets only the values, joined by spaces in the order of the dictionary; the parameter
    /// names are not kept.
    /// </summary>
    public void AdjustTrackCustomEvent(string eventName, Dictionary<string, object>? parameters = null)
    {
        Events.Add(eventName);
        if (parameters is not null) Reports.Add(string.Join(' ', parameters.Values));
    }

    /// <summary>
    /// The same for each place and game, so a test decides with one number whether ground lies high
    /// or low.
    /// </summary>
    public float ElevationAt(LMGame game, double x, double y) => Elevation;
    public void LavaChanged(LMGame game) => Posted.Add("lava");
    public void Report(string achievement, double percent) => Achievements.Add(achievement);
    public void ReportScore(string planetName, long score) => Achievements.Add($"{planetName} {score}");

    /// <summary>
    /// Settings held in memory. Writing only raises a counter, which lets tests see how often a
    /// change was stored.
    /// </summary>
    public sealed class MemorySettings : SettingsStore
    {
        public int Writes { get; private set; }

        protected override ArchiveIndex Index { get; } = new();

        protected override void WriteIndex() => Writes++;
    }
}
