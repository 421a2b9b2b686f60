using Oravine.Core;

namespace Oravine.Model;

/// <param name="products">Their ids, joined by commas.</param>
/// <param name="isTold">Whether the player reads elsewhere what he gets.</param>
public delegate void Delivery(string products, bool isTold = false);

/// <summary>
/// Everything outside itself that the game may reach: time, chance, what other records the player has, and the
/// screen. Tests give it stand-ins; what has no service yet does nothing.
/// </summary>
public sealed class Surroundings
{
    /// <summary>The program's own version.</summary>
    public string Version { get; init; } = "";

    public required Clock Clock { get; init; }
    public required Chance Chance { get; init; }
    public required SettingsStore Settings { get; init; }
    public required LMData Account { get; init; }
    public required FleetDataSaveLoad Fleet { get; init; }
    public IScreens Screens { get => shown; init => shown.Screens = value; }
    public INotices Notices { get => shown; init => shown.Notices = value; }
    private readonly CountedPopups shown = new(Silence.Instance, Silence.Instance);
    public IEvents Events { get; init; } = Silence.Instance;
    public IGround Ground { get; init; } = Silence.Instance;
    public IFilms Films { get; init; } = Silence.Instance;
    public IAchievements Achievements { get => field ??= new AccountAchievements(Account, Settings); init; }

    /// <summary>All that the game has shown so far, by whichever way.</summary>
    public int PopupsShown => shown.Count;

    /// <summary>Asked about every name that the player gives.</summary>
    public Lazy<ShieldingThesaurus> Thesaurus { get; init; } = new(() => new ShieldingThesaurus(""));

    /// <summary>Writes the game's file.</summary>
    public Action<LMSavedGame> SaveGame { get; init; } = _ => { };

    /// <summary>Delivers goods without a purchase.</summary>
    public Delivery Deliver { get; init; } = (_, _) => { };

    /// <summary>The limited-time event that players may begin, if there is one.</summary>
    public EventDefinition? EventOnOffer { get; set; }

    /// <summary>Leads to what the open event asks for and pays.</summary>
    public Action ShowMilestones { get; init; } = () => { };

    /// <summary>Leads to where points can be had for money. None where there is no such place.</summary>
    public Action? ShowPointStore { get; set; }

    /// <summary>The player's worlds lie on this computer alone, and he could change that by signing in.</summary>
    public Func<bool> CouldUseCloud { get; set; } = () => false;

    /// <summary>Every game stands still while the support desk is open.</summary>
    public bool SolvanePauseOverride => Screens.HoldsGamesStill;

    public Epoch Epoch { get => field ??= new Epoch(Clock); init; }

    private sealed class Silence : IScreens, INotices, IEvents, IGround, IFilms
    {
        public static readonly Silence Instance = new();

        public PlayersPlace Place => PlayersPlace.Elsewhere;
        public bool IsInformationOpen => false;
        public void Show(Popup popup) { }
        public void Show(Popup popup, bool isTinted) { }
        public void Dismiss(Popup popup) { }
        public bool IsOpen(Popup popup) => false;
        public void ShowFlare(float seconds) { }
        public void ShowGovernorCardReceipts() { }
        public void PostNotification(string name) { }
        public void LogCustom(string title, Dictionary<string, object>? attributes = null) { }
        public void AdjustTrackCustomEvent(string eventName, Dictionary<string, object>? parameters = null) { }
        public float ElevationAt(LMGame game, double x, double y) => 0.5f;
        public void LavaChanged(LMGame game) { }
        public bool CanPlay => false;
        public void Play(Action<bool> ended) => ended(false);
    }
}

/// <summary>The planet's ground, whose heights decide where sites may stand and what drowns.</summary>
public interface IGround
{
    /// <summary>0..1 of the height range, at fractions of the map from its left and its top edge.</summary>
    float ElevationAt(LMGame game, double x, double y);

    /// <summary>
    /// Lava rose so far that it shapes the ground anew. Once that is written, the game's
    /// <see cref="LMGame.HighestLavaPercentage"/> says so.
    /// </summary>
    void LavaChanged(LMGame game);
}

public interface IAchievements
{
    void Report(string achievement, double percent);

    /// <summary>For the list of the best on that world.</summary>
    void ReportScore(string planetName, long score);
}
