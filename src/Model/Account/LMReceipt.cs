using Oravine.Core;

namespace Oravine.Model;

/// <summary>Something that was handed over once and for all.</summary>
/// <param name="Id">Of the order, the code or the prize.</param>
/// <param name="Goods">Their ids, joined by commas.</param>
public sealed record LMReceipt(string Id, string Goods)
{
    /// <summary>What of <see cref="PaidProducts"/> it was, or the receipt of the card of which this is a day. Empty for all else.</summary>
    public string Product { get; init; } = "";

    /// <summary>The local day on which it was handed over, "yyyy-MM-dd".</summary>
    public string Day { get; init; } = "";

    /// <summary>Whether real money was paid for it. Gifts lie beside what is sold, and everybody's gift of a day has the same id.</summary>
    public bool IsPurchase => Product != "" && !PaidProducts.All.Any(product => product.Kind == PaidKind.Gift && product.Id == Product);

    public static LMReceipt For(string id, IEnumerable<Reward> rewards) =>
        new(id, string.Join(',', rewards.Select(reward => reward.Goods).Where(goods => goods != "")));

    /// <summary>What of it goes into a balance.</summary>
    public IEnumerable<Reward> Rewards()
    {
        foreach (var id in Goods.Split(',', StringSplitOptions.TrimEntries))
        {
            var parts = id.Split('.');
            var amount = StoredText.ToInt(parts.ElementAtOrDefault(1)); // of cards, the tier may stand there
            if (parts[0].ToLowerInvariant() is "lp") yield return Reward.Points(amount);
            if (parts[0].ToLowerInvariant() is "credits") yield return Reward.Credits(amount);
            if (parts[0].ToLowerInvariant() is "fastforward") yield return Reward.Hours(amount);
        }
    }
}
