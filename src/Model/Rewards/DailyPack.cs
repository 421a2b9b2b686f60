using Oravine.Core;

namespace Oravine.Model;

/// <summary>The boost that pays points for some days, as the player can buy it for himself.</summary>
public sealed class DailyPack(PurchaseController purchases)
{
    private static Tuning.Store Store => OVRemoteResources.Instance.Store;

    public static Price Price => Price.Points(Store.DailyLpPrice);
    public static int Days => Store.DailyRewardNumberOfDays;

    /// <summary>As the player reads them.</summary>
    public static string FirstDay => LMConstants.LMFormatLumoraPoints(Store.DailyLpAmount + Store.DailyOnPurchaseBonus);

    public static string LaterDay => LMConstants.LMFormatLumoraPoints(Store.DailyLpAmount);

    /// <summary>A point must be left.</summary>
    public static bool CanBePaidFrom(int points) => points > Price.Amount;

    public Purchase Buy(Price agreed)
    {
        if (!CanBePaidFrom(purchases.Customer.LumoraPoints)) return Purchase.TooExpensive;

        return purchases.Till.Sell(Price, agreed, () => purchases.DeliverProduct(Store.DailyLpSku, isPurchase: true));
    }
}
