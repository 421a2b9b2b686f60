using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What can be bought without going to the store.</summary>
public static class SmallStores
{
    private const float WidthPart = 0.9f, Widest = 740, Height = 340, ButtonWidth = 290;

    /// <summary>The store's page of governors, over the screen where they are missed.</summary>
    public static void OpenGovernorStore(this Stage stage)
    {
        stage.ShowFilled(new Popup(StringForKey("Get Governors"), "", Buttons: new PopupButton(StringForKey("Ok")))
        {
            Size = (Math.Min(Widest, stage.ScreenWidth("SafeArea") * WidthPart), Height),
        }, ButtonWidth, out var room);
        var services = AppDelegate.Instance.Services;
        var shelves = new StoreShelves(stage, services.Surroundings, services.Purchases);
        room.AddChild("CollectionView").Add(new StorePageCollectionViewController(() => shelves.Of(StorePage.Governors)))
            .Fill(new Rect(0, 0, room.Width(), room.Height()), room);
    }

    /// <summary>More days for a boost that is about to end.</summary>
    public static void OfferDailyPack(this Stage stage)
    {
        var (store, purchases) = (OVRemoteResources.Instance.Store, AppDelegate.Instance.Services.Purchases);
        new Offer(StringForKey("Daily Reward"), purchases.Customer.FactionIcon, () => DailyPack.Price,
            price => StringForKey("Would you like to extend your boost for another %@ days, along with another %@ LP bonus today, for %@?",
                NumberText.Of(store.DailyRewardNumberOfDays), NumberText.Of(store.DailyOnPurchaseBonus), price.ToString()),
            new DailyPack(purchases).Buy) { IsForPausedGames = true }.Ask(stage);
    }
}
