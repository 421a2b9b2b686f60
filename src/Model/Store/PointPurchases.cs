using System.Collections.Frozen;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Goods for Lumora Points, the same price in every language.</summary>
public sealed class PointPurchases(PurchaseController goods, ICustomer customer, Surroundings surroundings)
{
    // By bundle. The one that holds a single world is bought as that world.
    private static readonly string[] Bundles =
    [
        "Bundle.VenusEarth", "Bundle.Jupiter", "Bundle.Saturn", "Bundle.Uranus", "Planets.Triton", "Bundle.Dwarf", "Bundle.Trappist",
        "bundle.historicalearths", "Bundle.Fictional",
    ];

    // The first worlds come with the game, and those of the last stories only in their bundles.
    private static readonly FrozenDictionary<string, int> Prices = WorldBundles.All
        .Where(bundle => bundle.Id is not (LMWorldBundle.Trappist or LMWorldBundle.HistoricalEarths))
        .SelectMany(bundle => bundle.Worlds).Except(["Mercury", "Moon", "Mars"])
        .Select(world => $"Planets.{world}").Union(Bundles)
        .Append("Generator.Random")
        .ToFrozenDictionary(id => id, id => id == "Generator.Random" ? 2 : 1);

    /// <summary>None for what isn't sold.</summary>
    public static Price? PriceOf(string productID) => Prices.TryGetValue(productID, out var points) ? Price.Points(points) : null;

    /// <summary>Empty for what isn't sold.</summary>
    public static string LocalizedPriceForProductID(string productID) =>
        PriceOf(productID) is { } price ? StringForKey("%@ LP", NumberText.Of(price.Amount)) : "";

    /// <summary>Delivers and charges in one write, or changes nothing and says why. One point always stays with the player.</summary>
    public Purchase BuyTapped(string productID)
    {
        if (PriceOf(productID) is not { } price) return Purchase.NotPossible;
        if (price.Amount >= surroundings.Account.LumoraPoints) return Purchase.TooExpensive;

        surroundings.Settings.SaveTogether(() =>
        {
            goods.DeliverProduct(productID, isPurchase: true);
            customer.ChangeLumoraPoints(-(int)price.Amount, wasPurchase: false, fromAds: false);
        });
        return Purchase.Done;
    }

    public Purchase BuyAllPlanetsTapped() => BuyTapped("Planets.All");

    public Purchase BuyRandomGeneratorTapped() => BuyTapped("Generator.Random");

    public Purchase BuyBundleTapped(int sectionID) => sectionID >= 0 && sectionID < Bundles.Length ? BuyTapped(Bundles[sectionID]) : Purchase.NotPossible;
}
