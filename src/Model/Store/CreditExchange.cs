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
public sealed class CreditExchange(PurchaseController purchases)
{
    public static readonly ImmutableArray<CreditTier> Tiers =
    [
        new(1, 100, "CreditTier_0"),
        new(5, 1000, "CreditTier_1"),
        new(20, 5000, "CreditTier_2"),
        new(30, 10_000, "CreditTier_3"),
    ];

    public Purchase Buy(CreditTier tier, Price agreed) =>
        purchases.Till.Sell(tier.Price, agreed, () => purchases.DeliverCredits(tier.Credits, showPopup: true));
}
