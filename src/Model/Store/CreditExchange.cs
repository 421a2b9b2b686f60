using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Points">What it costs.</param>
/// <param name="Credits">In thousands, as all money.</param>
/// <param name="Picture">Grows with the sum.</param>
public sealed record CreditTier(int Points, int Credits, string Picture)
{
    public Price Price => Price.Points(Points);
}

/// <summary>Credits for points.</summary>
public sealed class CreditExchange(LMGame game, PurchaseController purchases)
{
    public static readonly ImmutableArray<CreditTier> Tiers =
    [
        new(1, 100, "CreditTier_0"),
        new(5, 1000, "CreditTier_1"),
        new(20, 5000, "CreditTier_2"),
        new(30, 10_000, "CreditTier_3"),
    ];

    /// <summary>Account and wallet are two files: both note the sum, and the next start sees whether one of them missed it.</summary>
    public Purchase Buy(CreditTier tier, Price agreed) => game.Sell(tier.Price, agreed, () =>
    {
        game.Surroundings.Account.CreditsBought += tier.Credits;
        game.Surroundings.Fleet.FleetData.CreditsBought += tier.Credits;
        purchases.DeliverCredits(tier.Credits, showPopup: true);
    });
}
