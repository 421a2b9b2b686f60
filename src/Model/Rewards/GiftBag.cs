using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What a gift code brings.</summary>
/// <param name="Title">In English, to be looked up.</param>
/// <param name="Rewards">All that goes into a balance.</param>
public sealed record GiftBag(string Title, string Picture, params ImmutableArray<Reward> Rewards)
{
    /// <summary>How many packs of which name the rewards were taken from.</summary>
    public ImmutableArray<(string Name, int Count)> Packs { get; init; } = [];

    /// <summary>They are open from now on.</summary>
    public ImmutableArray<LMWorldBundle> Galaxies { get; init; } = [];

    /// <summary>In the player's language.</summary>
    public string Contents()
    {
        var lines = Packs.Select(pack => $"{StringForKey(pack.Name)} ×{NumberText.Of(pack.Count)}").ToList();
        if (Packs.IsEmpty) lines.AddRange(Rewards.Select(reward => reward.ToString()));
        else lines.Add($"= {string.Join(" + ", Rewards)}");
        if (!Galaxies.IsEmpty) lines.Add(StringForKey("The historical earths and the worlds of TRAPPIST-1 are open to you."));
        return string.Join('\n', lines);
    }
}

public static class GiftBags
{
    private static Tuning.Store Store => OVRemoteResources.Instance.Store;

    /// <summary>As the publisher numbers them, from 1 on.</summary>
    public static readonly ImmutableArray<GiftBag> All =
    [
        new("Energy gift bag", "Energy gift package One", Reward.Credits(10_000_000), Reward.Points(200)),
        new("Energy gift bag", "Energy gift package One", Reward.Credits(20_000_000), Reward.Points(400)),
        OfPacks("Accelerate gift bag", "Fast forward gift package One",
            ("24 Hour Pack", Store.OneDayPack, 5), ("7 Day Pack", Store.SevenDayPack, 4), ("15 Day Pack", Store.FifteenDayPack, 3),
            ("30 Day Pack", Store.ThirtyDayPack, 2)),
        new("Star gift bag", "oneYuan") { Galaxies = [LMWorldBundle.Trappist, LMWorldBundle.HistoricalEarths] },
    ];

    /// <summary>None for a number that only later versions know.</summary>
    public static GiftBag? Of(int number) => All.ElementAtOrDefault(number - 1);

    private static GiftBag OfPacks(string title, string picture, params ImmutableArray<(string Name, Tuning.Pack Pack, int Count)> packs) =>
        new(title, picture,
        [
            .. packs.SelectMany(pack => new LMReceipt("", pack.Pack.Items).Rewards().Select(reward => reward with { Amount = reward.Amount * pack.Count }))
                .GroupBy(reward => reward.Kind, (kind, parts) => new Reward(kind, parts.Sum(part => part.Amount))),
        ])
        {
            Packs = [.. packs.Select(pack => (pack.Name, pack.Count))],
        };
}
