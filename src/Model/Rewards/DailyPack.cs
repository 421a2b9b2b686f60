namespace Oravine.Model;

/// <summary>The boost that pays points for some days, as the player can buy it for himself.</summary>
public sealed class DailyPack(LMGame game, PurchaseController purchases)
{
    private static Tuning.Store Store => OVRemoteResources.Instance.Store;

    public static Price Price => Price.Points(Store.DailyLpPrice);

    /// <summary>A point must be left.</summary>
    public static bool CanBePaidFrom(int points) => points > Price.Amount;

    public Purchase Buy(Price agreed)
    {
        if (!CanBePaidFrom(game.Surroundings.Account.LumoraPoints)) return Purchase.TooExpensive;

        return game.Sell(Price, agreed, () => purchases.DeliverProduct(Store.DailyLpSku, isPurchase: true));
    }
}
