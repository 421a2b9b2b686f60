using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>All that a run works with, put together for one player's folder. Any thread may do that while the window opens.</summary>
public sealed class PlayerServices : IDisposable
{
    private readonly LanternisEvents events;
    private Task<LMGame?>? lastGame;

    /// <param name="servicesFolder">Where "services.txt" lies, if not in the player's folder.</param>
    /// <param name="network">Stands in for the network in tests.</param>
    public PlayerServices(string folder, Stage stage, string? servicesFolder = null, HttpMessageHandler? network = null)
    {
        var screens = new GameScreens(stage);
        var (clock, cipher) = (stage.Clock, new Encryption());
        var saves = new SaveFolder(folder, clock, cipher);
        EarlierSaves = new CloudExchange(saves, clock).FinishHalfDone();
        Ids = new Archiver(folder, cipher);
        Archive = new LMArchiver(saves, clock, () => Ids.DeviceID());
        Device = new DeviceSettings(Archive);
        Textures = Path.Combine(folder, "Textures");
        Planets = new PlanetArt(stage.Assets, new PlanetTextures(Textures), () => SharedMaps.Load(stage.Assets));
        Fleet = new FleetDataSaveLoad(Archive);
        Games = new SavedGameStatsController(Archive, Fleet);
        Online = new OnlineServices(ServiceSettings.Read(servicesFolder ?? folder, stage.Assets.Folder), network);
        Online.IsAllowed = Consent.IsGiven(Device, Online.Settings);
        if (Online.Settings.Bridge is not null) Online.Bridge = new DevelopmentMercury(Online, Ids);
        Publisher = new GameConfig(Online, Ids.DeviceID());
        Account = new AccountState(Publisher, Device);
        PlayTime = screens.PlayTime = new PlayTimeLimits(Publisher, Device, clock);
        Quillet = new Quillet(Ids, Online);

        var chance = Chance.Fresh();
        Surroundings = new Surroundings
        {
            Version = typeof(PlayerServices).Assembly.GetName().Version!.ToString(3),
            Clock = clock,
            Chance = chance,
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
            Deliver = products => Purchases!.DeliverProduct(products, isPurchase: false),
            EventOnOffer = EventFile.Read(folder, stage.Assets.Folder),
            ShowPointStore = Online.Bridge.TakesPayment ? () => stage.ShowStore(StorePage.LumoraPoints) : null,
            ShowMilestones = () => LimitedTimeEventViewController.Open(stage),
        };

        events = new LanternisEvents(Ids, Online, Quillet, Surroundings.Epoch, Surroundings.Version);
        AnalyticsController.Instance.Reported += events.Event;
        Rater = new BKRater(Ids, Surroundings, Online.Settings, Quillet);
        if (Online.Settings.Server is not null) Online.Support = new Solvane(Online, Ids, clock, Surroundings.Version);
        if (Online.Settings.Shop is not null) Online.Shop = new Storefront(Online);

        OVRemoteResources.Instance.LimitedTimeEvents["killswitch"] = Surroundings.EventOnOffer?.Killswitch ?? "";

        var customer = new Customer(Surroundings, Games, () => OpenGame());
        DailyRewards = new DailyRewards(
            customer, screens, Archive, Surroundings.Epoch, stage.OfferDailyPack);
        Purses = new WorldPurses(Games, Fleet, () => OpenGame());
        Purchases = new PurchaseController(customer, screens, Archive, Surroundings.Events, DailyRewards, chance);
        Rewards = new RewardDesk(Surroundings, Purchases);
        Goods = new PaidGoods(
            Surroundings, Rewards, Purchases, [.. OfferWindow.All, .. new[] { Online.Settings.Holidays, Online.Settings.Gifts }.OfType<OfferWindow>()]);
        Visits = new Visits(Surroundings);
        Finds = new SpecialAdvertisement(Surroundings, Visits, Rewards);
        PointPurchases = new PointPurchases(Purchases, customer, Surroundings);
        Galaxies = new Galaxies(Surroundings, customer);
        GiftCodes = new GiftCodes(Surroundings, Rewards, Galaxies);
    }

    /// <summary>The game in play.</summary>
    public Func<LMGame?> OpenGame { get; set; } = () => null;

    /// <summary>What was exchanged for saves from the cloud just before this start, if it is of any use.</summary>
    public EarlierSet? EarlierSaves { get; }

    public Archiver Ids { get; }
    public LMArchiver Archive { get; }

    /// <summary>What stays on this computer when the saves travel.</summary>
    public DeviceSettings Device { get; }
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

    /// <summary>The way to the publisher's services. Who is signed in there, <see cref="Account"/> knows.</summary>
    public GameConfig Publisher { get; }
    public AccountState Account { get; }
    public PlayTimeLimits PlayTime { get; }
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
        events.Event("New Session");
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

    /// <summary>Waits for the disk.</summary>
    public void Dispose()
    {
        AnalyticsController.Instance.Reported -= events.Event;
        Online.Dispose();
        Planets.Dispose();
        Archive.Dispose();
        events.Dispose();
        Quillet.Dispose();
    }
}
