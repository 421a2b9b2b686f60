using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>All that a run works with, put together for one player's folder. Any thread may do that while the window opens.</summary>
public sealed class PlayerServices : IDisposable
{
    private static readonly string Version = typeof(PlayerServices).Assembly.GetName().Version!.ToString(3);

    private readonly LanternisEvents events;
    private readonly SaveFolder saves;
    private readonly Clock clock;
    private readonly string[] eventFolders;
    private int eventYear;
    private Task<LMGame?>? lastGame;
    private bool hasToldSession;

    /// <param name="servicesFolder">Where "services.txt" lies, if not in the player's folder.</param>
    /// <param name="network">Stands in for the network in tests.</param>
    /// <param name="planets">What they are drawn with, if it is there from before.</param>
    public PlayerServices(
        string folder, Stage stage, string? servicesFolder = null, HttpMessageHandler? network = null, PlanetArt? planets = null)
    {
        var screens = new GameScreens(stage);
        var cipher = new Encryption();
        clock = stage.Clock;
        saves = new SaveFolder(folder, clock, cipher, secret: DeviceData.File);
        EarlierSaves = new CloudExchange(saves, clock).FinishHalfDone();
        saves.HideSecret();
        Ids = new Archiver(folder, cipher);
        Archive = OpenArchive();
        Device = new DeviceSettings(Archive);
        Askers = new Askers(Device);
        Textures = Path.Combine(folder, "Textures");
        Planets = planets ?? new PlanetArt(stage.Assets, new PlanetTextures(Textures), () => SharedMaps.Load(stage.Assets));
        Fleet = new FleetDataSaveLoad(Archive);
        Games = new SavedGameStatsController(Archive, Fleet);
        Network = network;
        Online = new OnlineServices(ServiceSettings.Read(servicesFolder ?? folder, stage.Assets.Folder), network);
        Online.IsAllowed = Consent.IsGiven(Device, Online.Settings);
        if (Online.Settings.Bridge is not null) Online.Bridge = new DevelopmentMercury(Online, Ids);
        Publisher = new GameConfig(Online, Ids.DeviceID());
        Account = new AccountState(Publisher, Device);
        PlayTime = screens.PlayTime = new PlayTimeLimits(Publisher, Device, clock);
        CloudSaves = SavesThrough(Archive, Device, Publisher);
        Quillet = new Quillet(Ids, Online);

        Surroundings = new Surroundings
        {
            Version = Version,
            Clock = clock,
            Chance = stage.Chance,
            Settings = Archive,
            Account = Archive.LoadAll(),
            Fleet = Fleet,
            Epoch = new Epoch(clock, Online.Time),
            Screens = screens,
            Notices = screens,
            Events = AnalyticsController.Instance,
            Ground = new PlanetGround(Planets.Maps),
            Films = new RewardFilms(Online),
            Thesaurus = new(() => ShieldingThesaurus.Read(Path.Combine(stage.Assets.Folder, "refused-names.txt"))),
            SaveGame = saved => Archive.Save(saved, saved.GameID),
            Deliver = (products, isTold) => Purchases!.DeliverProduct(products, isPurchase: false, isTold),
            ShowPointStore = Online.Bridge.TakesPayment ? () => stage.ShowStore(StorePage.LumoraPoints) : null,
            CouldUseCloud = () => CloudSaveManager.IsThere(Online) && !Account.HasLogin,
            ShowMilestones = () => LimitedTimeEventViewController.Open(stage),
        };

        events = new LanternisEvents(Ids, Online, Quillet, Surroundings.Epoch, Surroundings.Version);
        AnalyticsController.Instance.Reported += events.Event;
        Rater = new BKRater(Ids, Surroundings, Online.Settings, Quillet);
        OpenSupportDesk();
        if (Online.Settings.Shop is not null) Online.Shop = new Storefront(Online);

        eventFolders = [folder, stage.Assets.Folder];
        RenewEvent();

        var customer = new Customer(Surroundings, Games, () => OpenGame());
        DailyRewards = new DailyRewards(
            customer, screens, Archive, Surroundings.Epoch, stage.OfferDailyPack);
        Purses = new WorldPurses(Games, Fleet, () => OpenGame());
        Purchases = new PurchaseController(customer, screens, Archive, Surroundings.Events, DailyRewards, stage.Chance);
        Rewards = new RewardDesk(Surroundings, Purchases);
        Goods = new PaidGoods(
            Surroundings, Rewards, Purchases, [.. OfferWindow.All, .. new[] { Online.Settings.Holidays, Online.Settings.Gifts }.OfType<OfferWindow>()]);
        Visits = new Visits(Surroundings);
        Finds = new SpecialAdvertisement(Surroundings, Visits, Rewards);
        PointPurchases = new PointPurchases(Purchases, customer, Surroundings);
        Galaxies = new Galaxies(Surroundings, customer);
        GiftCodes = new GiftCodes(Surroundings, Rewards, Galaxies, Askers);
    }

    /// <summary>Puts the same together again once these are closed. What draws the planets is given to it.</summary>
    public required Func<PlanetArt, PlayerServices> Anew { get; init; }

    /// <summary>Somebody else goes on with what draws the planets.</summary>
    public bool LeavesPlanets { get; set; }

    /// <summary>The game in play.</summary>
    public Func<LMGame?> OpenGame { get; set; } = () => null;

    /// <summary>What was exchanged for saves from the cloud just before this start, if it is of any use.</summary>
    public EarlierSet? EarlierSaves { get; }

    public Archiver Ids { get; }
    public LMArchiver Archive { get; }

    /// <summary>What stays on this computer when the saves travel.</summary>
    public DeviceSettings Device { get; }
    public Askers Askers { get; }
    public SavedGameStatsController Games { get; }
    public FleetDataSaveLoad Fleet { get; }
    public WorldPurses Purses { get; }
    public Surroundings Surroundings { get; }
    public DailyRewards DailyRewards { get; }
    public PurchaseController Purchases { get; }
    public RewardDesk Rewards { get; }
    public PaidGoods Goods { get; }
    public Visits Visits { get; }
    public SpecialAdvertisement Finds { get; }
    public PointPurchases PointPurchases { get; }
    public Galaxies Galaxies { get; }
    public GiftCodes GiftCodes { get; }
    public OnlineServices Online { get; }
    internal HttpMessageHandler? Network { get; }

    /// <summary>The way to the publisher's services. Who is signed in there, <see cref="Account"/> knows.</summary>
    public GameConfig Publisher { get; }
    public AccountState Account { get; }
    public PlayTimeLimits PlayTime { get; }

    /// <summary>The way of his worlds to the player's other computers.</summary>
    public CloudSaves CloudSaves { get; }
    public Quillet Quillet { get; }
    public BKRater Rater { get; }
    public PlanetArt Planets { get; }

    /// <summary>The folder of the worlds' maps.</summary>
    public string Textures { get; }

    /// <summary>Once in a run, as soon as the player has agreed: the first questions go out. Nobody waits for their answers.</summary>
    public void BeginOnline()
    {
        Online.IsAllowed = true;
        Surroundings.Epoch.Validate();
        Quillet.RefreshDatabase();
        if (!hasToldSession) events.Event("New Session");
        hasToldSession = true;
    }

    /// <summary>An event may come back every year, also while somebody plays.</summary>
    internal void RenewEvent()
    {
        var year = Surroundings.Epoch.UtcNow().Year;
        if (year == eventYear) return;

        eventYear = year;
        Surroundings.EventOnOffer = EventFile.Read(year, eventFolders);
        OVRemoteResources.Instance.LimitedTimeEvents["killswitch"] = Surroundings.EventOnOffer?.Killswitch ?? "";
    }

    /// <summary>After a restart it is still the same session, and the player who has signed in before it plays on as who he is.</summary>
    public void GoOnFrom(PlayerServices former)
    {
        hasToldSession = former.hasToldSession;
        events.GoOnFrom(former.events);
        Account.GoOnAs(former.Account.Player);
        if (former.Online.Support is { } desk) Online.Support?.GoOnFrom(desk);
        PlayTime.GoOnFrom(former.PlayTime);
    }

    /// <summary>
    /// Another account has signed in. To the publisher and the support desk that is another player: what they owe to the one, or answer him, is
    /// nobody else's.
    /// </summary>
    public void ChangePlayer(string formerAccount)
    {
        var (ids, account) = (Device.Data.PlayerIDs, Device.Data.CloudAccount);
        ids[formerAccount] = Ids.PlayerID();
        Online.Support?.Dispose();
        Archive.Save(Ids.PlayerID(ids.GetValueOrDefault(account) ?? Chance.Fresh().StringOfLength(32)), LMConstants.LMPlayerIDUDKey);
        OpenSupportDesk();
    }

    /// <summary>The game saved last that can be read. Begun early, it is there as soon as the window.</summary>
    public Task<LMGame?> ReadLastGame()
    {
        if (lastGame is not null) return lastGame;
        var newestFirst = Games.SavedGamesList();
        return lastGame = Task.Run(() => ReadGame(newestFirst));
    }

    /// <summary>The first that can be read.</summary>
    public LMGame? ReadGame(IEnumerable<LMSavedGameSummary> saved) =>
        saved.Select(game => Archive.LoadGame(game.GameID)?.Game).FirstOrDefault(game => game is not null);

    /// <summary>Only one may be open at a time.</summary>
    internal LMArchiver OpenArchive() => new(saves, clock, () => Ids.DeviceID());

    private void OpenSupportDesk()
    {
        if (Online.Settings.Server is null) return;

        var device = Device.Data;
        Online.Support = new Solvane(Online, Ids, clock, Version)
        {
            FileMark = device.FirstOwner == "" || device.FirstOwner == device.CloudAccount ? "" : $" {device.CloudAccount}",
            Account = () => Account.Player is { } player ? StoredText.Of(player.UserID) : null,
            Askers = Askers,
        };
    }

    internal CloudSaves SavesThrough(LMArchiver archive, DeviceSettings device, GameConfig publisher) =>
        new(saves, archive, device, new GameArchive(publisher), () => Ids.PlayerID(), Version, clock);

    /// <summary>Waits for the disk. From then on nobody is at work in the player's folder.</summary>
    public void Dispose()
    {
        AnalyticsController.Instance.Reported -= events.Event;
        Online.Dispose();
        if (!LeavesPlanets) Planets.Dispose();
        CloudSaves.Dispose();
        if (lastGame is not null) Task.WaitAny(lastGame); // reading may restore a file
        Archive.Dispose();
        events.Dispose();
        Quillet.Dispose();
    }
}
