using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Where points are spent: for credits, and for cards of governors.</summary>
/// <param name="page">One that isn't there opens the credits.</param>
public sealed class StorePageViewController(StorePage page) : ViewController, IHearsBack
{
    private const string HasVisitedKey = LMConstants.LMHasVisitedStoreUDKey;
    private const float Margin = 10, TitleTop = 8, TitleHeight = 34, TitleWidth = 360, BalanceWidth = 170, BalanceHeight = 16;
    private const float TabTop = 52, TabWidth = 360, TabHeight = 28, CardsTop = 94;

    private static readonly StorePage[] Pages = [StorePage.Credits, StorePage.Governors];
    private static readonly Lettering Heading = new("Montserrat-ExtraLight", 22, 14);

    private StorePageCollectionViewController cards = null!;
    private StorePage selected = Pages.Contains(page) ? page : StorePage.Credits;

    public StorePageViewController() : this(StorePage.Credits) { }

    public void GoBack() => Leave();

    /// <summary>The tutorial keeps the player on its way.</summary>
    public bool OnBack()
    {
        if (Game.HasCompletedTutorial) GoBack();
        return true;
    }

    protected override void OnStarted()
    {
        NoteVisit();
        var width = SafeArea.Width();
        var title = UIKit.AddLabel((width - TitleWidth) / 2, TitleTop, TitleWidth, TitleHeight, SafeArea);
        Heading.SetOn(title);
        (title.Text, title.Colour, title.TakesTouches) = (StringForKey("Oravine Store"), Tint.White, false);
        Roads.AddBackButton(SafeArea, GoBack);
        AddBalance(Margin, () => Lettering.WithGlowingUnits(LMConstants.LMFormatCurrency(Purse.Shared(Game).Balance)));
        AddBalance(Margin + BalanceHeight, () => Lettering.WithWhiteFigure(Game.Surroundings.Account.LumoraPoints));
        AddTabs(width);

        var shelves = new StoreShelves(Stage, Game, App.Services.Purchases);
        cards = SafeArea.AddChild("CollectionView").Add(new StorePageCollectionViewController(() => shelves.Of(selected)));
        cards.Fill(new Rect(Margin, CardsTop, width - 2 * Margin, SafeArea.Height() - CardsTop - Margin), SafeArea);
        AddEmptyShelf();
    }

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationPurchaseComplete) cards.CollectionView.FollowSoon();
    }

    private void NoteVisit()
    {
        Game.Surroundings.Events.LogCustom("LP Store Visited", new() { ["Has Visited Store"] = App.Archive.LoadBool(HasVisitedKey).ToString() });
        App.Archive.Save(true, HasVisitedKey);
    }

    private void AddBalance(float top, Func<string> text)
    {
        var label = UIKit.AddLabel(SafeArea.Width() - Margin - BalanceWidth, top, BalanceWidth, BalanceHeight, SafeArea);
        Lettering.SectionLine.SetOn(label);
        (label.Align, label.Colour, label.TakesTouches) = (Align.MiddleRight, Tint.White, false);
        label.Following(text);
    }

    private void AddTabs(float width)
    {
        var tabs = UIKit.AddSegmentControl((width - TabWidth) / 2, TabTop, TabWidth, TabHeight, SafeArea);
        foreach (var tab in Pages)
        {
            tabs.AddButton(tab.ToString(), "").Clicked += () =>
            {
                selected = tab;
                cards.CollectionView.ScrollX = 0;
                cards.CollectionView.ReloadData();
            };
        }

        if (App.Services.Online.Shop is { } shop)
        {
            tabs.AddButton("Merch", "").Clicked += () =>
            {
                tabs.SetIndex(Array.IndexOf(Pages, selected));
                if (shop.IsReachable) Stage.ShowStore(StorePage.Merchandise);
                else Stage.NoInternetPopup();
            };
        }

        tabs.SetIndex(Array.IndexOf(Pages, selected));
    }

    private void AddEmptyShelf()
    {
        var label = UIKit.AddLabel(0, CardsTop, SafeArea.Width(), SafeArea.Height() - CardsTop, SafeArea);
        Lettering.SectionHeading.SetOn(label);
        label.TakesTouches = false;
        label.Following(() => cards.CollectionView.IsEmpty ? StringForKey("No Offers Available") : "");
    }
}
