using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Where points are spent: for credits, and for cards of governors. Where real money is taken, also where they come from.</summary>
/// <param name="page">One that isn't there opens the credits.</param>
public sealed class StorePageViewController(StorePage page) : ViewController, IHearsBack
{
    private const string HasVisitedKey = LMConstants.LMHasVisitedStoreUDKey;
    private const float Margin = 10, TitleTop = 8, TitleHeight = 34, TitleWidth = 360, BalanceWidth = 170, BalanceHeight = 16;
    private const float GiftLeft = 44, GiftTop = 10, GiftWidth = 116, GiftHeight = 24;
    private const float TabTop = 52, TabWidth = 180, TabHeight = 28, CardsTop = 94;

    private const double SecondsBetweenQuestions = 10;

    private static readonly Lettering Heading = new("Montserrat-ExtraLight", 22, 14);

    private StoreShelves shelves = null!;
    private StorePageCollectionViewController cards = null!;
    private Label notice = null!;
    private StorePage selected;

    private bool WaitsForPrices => selected == StorePage.LumoraPoints && App.Payments.Prices is null;

    public StorePageViewController() : this(StorePage.Credits) { }

    private static Surroundings Player => App.Services.Surroundings;

    /// <summary>Without a game the player has come from the galaxies.</summary>
    public void GoBack()
    {
        if (App.CurrentGame is null) Stage.Open<BundleListViewController>();
        else Leave();
    }

    public bool OnBack()
    {
        GoBack();
        return true;
    }

    protected override void OnStarted()
    {
        NoteVisit();
        StorePage[] pages = [StorePage.Credits, StorePage.Governors, .. Stage.SellsPoints() ? [StorePage.LumoraPoints] : Array.Empty<StorePage>()];
        selected = pages.Contains(page) ? page : StorePage.Credits;
        if (Stage.SellsPoints()) AskForPrices();
        var width = SafeArea.Width();
        var title = UIKit.AddLabel((width - TitleWidth) / 2, TitleTop, TitleWidth, TitleHeight, SafeArea);
        Heading.SetOn(title);
        (title.Text, title.Colour, title.TakesTouches) = (StringForKey("Oravine Store"), Tint.White, false);
        Roads.AddBackButton(SafeArea, GoBack);
        AddGiftCodes();
        AddBalance(Margin, () => Lettering.WithGlowingUnits(LMConstants.LMFormatCurrency(new Purse(Player).Balance)));
        AddBalance(Margin + BalanceHeight, () => Lettering.WithWhiteFigure(Player.Account.LumoraPoints));
        AddTabs(pages, width);

        AddNotice();
        shelves = new StoreShelves(Stage, Player, App.Services.Purchases);
        cards = SafeArea.AddChild("CollectionView").Add(new StorePageCollectionViewController(() => shelves.Of(selected)));
        cards.Fill(new(Margin, CardsTop, width - 2 * Margin, SafeArea.Height() - CardsTop - Margin), SafeArea, Margin);
    }

    protected override void OnStep()
    {
        var shelf = cards.CollectionView;
        notice.Text = shelf.IsEmpty || WaitsForPrices ? StringForKey(WhyMissing()) : "";
        if (notice.Text == "") return;

        // Beside the gift of the day, which needs no price.
        var left = Margin + (shelf.IsEmpty ? 0 : shelf.Node.Right());
        notice.Node.SetLeft(left);
        notice.Node.SetWidth(SafeArea.Width() - Margin - left);
    }

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationPurchaseComplete) cards.CollectionView.FollowSoon();
    }

    /// <summary>Again and again, until they are there.</summary>
    private void AskForPrices()
    {
        App.Payments.Refresh();
        Repeat(nameof(AskForPrices), SecondsBetweenQuestions, SecondsBetweenQuestions, () =>
        {
            if (App.Payments.IsOutOfReach) App.Payments.Refresh();
        });
    }

    private void NoteVisit()
    {
        Player.Events.LogCustom("LP Store Visited", new() { ["Has Visited Store"] = App.Archive.LoadBool(HasVisitedKey).ToString() });
        App.Archive.Save(true, HasVisitedKey);
    }

    /// <summary>Only where codes are taken.</summary>
    private void AddGiftCodes()
    {
        if (!App.Services.Online.Bridge.TakesCodes || !App.Services.Purchases.Customer.HasCompletedTutorial) return;

        var button = UIKit.AddLMButton(GiftLeft, GiftTop, GiftWidth, GiftHeight, SafeArea);
        button.Text = StringForKey("Exchange gift bag");
        button.Clicked += () => Stage.Open<ExchangePage>();
    }

    private void AddBalance(float top, Func<string> text)
    {
        var label = UIKit.AddLabel(SafeArea.Width() - Margin - BalanceWidth, top, BalanceWidth, BalanceHeight, SafeArea);
        Lettering.SectionLine.SetOn(label);
        (label.Align, label.Colour, label.TakesTouches) = (Align.MiddleRight, Tint.White, false);
        label.Following(text);
    }

    private void AddTabs(StorePage[] pages, Length width)
    {
        var shop = App.Services.Online.Shop;
        var tabsWidth = Length.Min((pages.Length + (shop is null ? 0 : 1)) * TabWidth, width - 2 * Margin);
        var tabs = UIKit.AddSegmentControl((width - tabsWidth) / 2, TabTop, tabsWidth, TabHeight, SafeArea);
        foreach (var tab in pages)
        {
            tabs.AddButton(tab == StorePage.LumoraPoints ? "Lumora Points" : tab.ToString(), "").Clicked += () =>
            {
                selected = tab;
                cards.CollectionView.ScrollX = 0;
                cards.CollectionView.ReloadData();
            };
        }

        if (shop is not null)
        {
            tabs.AddButton("Merch", "").Clicked += () =>
            {
                tabs.SetIndex(Array.IndexOf(pages, selected));
                if (shop.IsReachable) Stage.ShowStore(StorePage.Merchandise);
                else Stage.NoInternetPopup();
            };
        }

        tabs.SetIndex(Array.IndexOf(pages, selected));
    }

    private void AddNotice()
    {
        notice = UIKit.AddLabel(0, CardsTop, SafeArea.Width(), SafeArea.Height() - CardsTop, SafeArea);
        Lettering.SectionHeading.SetOn(notice);
        notice.TakesTouches = false;
    }

    /// <summary>What has just come lies on the shelf a moment before it is seen.</summary>
    private string WhyMissing() =>
        WaitsForPrices && App.Payments.IsOutOfReach ? "The store can't be reached just now."
        : WaitsForPrices || shelves.Of(selected).Count > 0 ? "Busy, please wait."
        : "No Offers Available";
}
