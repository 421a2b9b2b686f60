using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Where the planet is going, and why: a page for each of its figures.</summary>
/// <param name="openedAt">Where the player left off.</param>
public sealed class StatsPageViewController(StatsPage openedAt) : ViewController, IHearsBack
{
    private const string BiospherePanel = "Biosphere";

    private CollectionView pages = null!;
    private int notifications;

    public StatsPageViewController() : this(StatsPage.Summary) { }

    /// <summary>The game that was open when this screen came, until it is gone.</summary>
    public new LMGame Game { get; private set; } = null!;

    public LMGame LMCurrentGame => Game;

    /// <summary>In which the player wants to read all rates.</summary>
    public TimeRatio TimeRatio { get; set; }

    /// <summary>What the pages have told is outdated as soon as this has changed.</summary>
    public (long Day, int Notifications, TimeRatio) Moment => (Game.Increments, notifications, TimeRatio);

    /// <summary>Turns the pages until this one is open.</summary>
    public void PageTapped(StatsPage page) => pages.ButtonClickScrollTo(SafeArea.Width() * (int)page);

    /// <summary>The site gives this page back when the player leaves it.</summary>
    /// <param name="thing">The facility or mine that the player wants to see there.</param>
    public void LMSiteWasTapped(LMSite site, object? thing)
    {
        var (stage, page) = (Stage, (StatsPage)pages.Page);
        if (site is LMVillage village) stage.Open(() => new VillageViewController(village, GoBack));
        else stage.Open(() => new ExamineCityViewController(site, GoBack) { First = thing });

        void GoBack() => stage.Open(() => new StatsPageViewController(page));
    }

    public void OpenBiosphere()
    {
        App.LastPanel = BiospherePanel;
        Leave();
    }

    public bool OnBack()
    {
        if (Game.HasCompletedTutorial) Leave();
        return true;
    }

    public override void OnNotification(string name) => notifications++;

    protected override void OnCreated()
    {
        base.OnCreated();
        Game = ViewController.Game;
    }

    protected override void OnStarted()
    {
        var (width, height) = (SafeArea.Width(), SafeArea.Height());
        var collection = SafeArea.AddChild("Statistics").Add(new StatsPageCollectionViewController(this));
        collection.SetupCollectionView(0, 0, width, height, SafeArea);
        pages = collection.CollectionView;
        pages.ShouldSnap = true;

        var icons = SafeArea.AddChild("PageControl").Add(new PageIcons(StatsPages.Of(Game), PageTapped));
        pages.PageChanged += icons.Light;
        pages.DirectTileOpen(width * (int)openedAt);

        Roads.AddCloseButton(SafeArea, Leave);
    }
}
