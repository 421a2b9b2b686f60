using Oravine.Core;

namespace Oravine.Model;

/// <summary>Where points are spent. It needs no game in play.</summary>
public sealed class Till(ICustomer customer, SettingsStore settings)
{
    /// <summary>
    /// Takes the price and hands over the goods, or changes nothing and says why. One write of the account holds both, so that no
    /// crash falls between them.
    /// </summary>
    /// <param name="agreed">What the player has read.</param>
    public Purchase Sell(Price price, Price agreed, Action deliver)
    {
        if (price.IsAbove(agreed)) return Purchase.PriceChanged;
        if (price.Amount > customer.LumoraPoints) return Purchase.TooExpensive;

        settings.SaveTogether(() =>
        {
            deliver();
            customer.ChangeLumoraPoints(-(int)price.Amount, wasPurchase: false, fromAds: false); // saves the game in play as well
        });
        return Purchase.Done;
    }
}
