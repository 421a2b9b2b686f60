using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>When something can be had for money.</summary>
public enum PaidKind
{
    /// <summary>Costs nothing: one on each of a few days, while its window is open.</summary>
    Gift,

    /// <summary>Pays on thirty days. The next one can be had when it is over.</summary>
    MonthlyCard,

    /// <summary>Points with credits, one pack after the other, each once.</summary>
    Supplies,

    /// <summary>Points with hours, in the same way.</summary>
    Time,

    /// <summary>Each once while its window is open.</summary>
    Holiday,

    /// <summary>Each once a day.</summary>
    Daily,
}

/// <param name="Id">By which the publisher knows it and names its price.</param>
/// <param name="Rewards">Of a card, those of each day.</param>
public sealed record PaidProduct(string Id, PaidKind Kind, string Picture, params ImmutableArray<Reward> Rewards)
{
    /// <summary>In the player's language. More than two don't find room below each other.</summary>
    public string Contents() => string.Join(Rewards.Length > 2 ? " + " : "\n", Rewards);

    /// <summary>On one line.</summary>
    public string InShort() => string.Join(" + ", Rewards.Select(reward => reward.InShort()));
}

/// <summary>What money buys, in the order of the store.</summary>
public static class PaidProducts
{
    private const string SuppliesPicture = "PointPack_Credits", TimePicture = "PointPack_Hours";

    public static readonly ImmutableArray<PaidProduct> All =
    [
        new("oravine.pack.gift", PaidKind.Gift, "PointPack_Gift", Reward.Points(10), Reward.Hours(10)),
        new("oravine.card.monthly", PaidKind.MonthlyCard, "PointPack_Card", Reward.Points(10), Reward.Hours(10), Reward.Credits(1_000_000)),

        Supplies("conspiracy_pack_energyOne", 15, 1_500_000),
        Supplies("conspiracy_pack_energyTwo", 30, 3_000_000),
        Supplies("conspiracy_pack_energyThree", 40, 6_000_000),
        Supplies("conspiracy_pack_energyFour", 110, 25_000_000),

        Time("conspiracy_pack_accelerateOne", PaidKind.Time, 15, 10),
        Time("conspiracy_pack_accelerateTwo", PaidKind.Time, 35, 30),
        Time("conspiracy_pack_accelerateThree", PaidKind.Time, 55, 65),
        Time("conspiracy_pack_accelerateFour", PaidKind.Time, 85, 105),

        Holiday(10), Holiday(50), Holiday(200), Holiday(500), Holiday(1500), Holiday(3500),

        Time("oravine.pack.oneyuan.1", PaidKind.Daily, 10, 10),
        Time("oravine.pack.threeyuan.1", PaidKind.Daily, 30, 35),
        Time("oravine.pack.sixyuan.1", PaidKind.Daily, 65, 75),
        new("oravine.pack.dailybenefits", PaidKind.Daily, SuppliesPicture, Reward.Points(120), Reward.Credits(20_000_000)),
    ];

    /// <summary>None for what only later versions know.</summary>
    public static PaidProduct? Of(string id) => All.FirstOrDefault(product => product.Id == id);

    private static PaidProduct Supplies(string id, int points, int credits) =>
        new(id, PaidKind.Supplies, SuppliesPicture, Reward.Points(points), Reward.Credits(credits));

    private static PaidProduct Time(string id, PaidKind kind, int points, int hours) =>
        new(id, kind, TimePicture, Reward.Points(points), Reward.Hours(hours));

    private static PaidProduct Holiday(int points) =>
        new($"oravine.pack.holiday.{points}", PaidKind.Holiday, SuppliesPicture, Reward.Points(points), Reward.Credits(points * 100_000));
}
