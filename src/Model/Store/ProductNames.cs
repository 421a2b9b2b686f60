using Oravine.Core;

namespace Oravine.Model;

/// <summary>What products are called. Their ids are dotted texts such as "LP.50" or "pack.governor.2".</summary>
public static class ProductNames
{
    /// <param name="products">Ids joined by commas.</param>
    public static IEnumerable<string> NamesOf(string products) => products.Split(',', StringSplitOptions.RemoveEmptyEntries)
        .Select(id => NameForProductID(id, governor => LMLocalization.StringForKey(((LMGovernorType)governor).Rule().Name)));

    /// <summary>Empty for what has no name.</summary>
    /// <param name="governorName">A governor's name by the number of the type.</param>
    public static string NameForProductID(string? productID, Func<int, string> governorName)
    {
        var parts = (productID ?? "").ToLowerInvariant().Split('.');
        if (parts.Length < 2) return "";

        var item = parts[1];
        var count = parts.ElementAtOrDefault(2);
        return parts[0] switch
        {
            "planets" => LMLocalization.StringForKey(item.CapitalizedString()),
            "generator" => LMLocalization.StringForKey("Random Planet Generator"),
            "mode" => LMLocalization.StringForKey("Flat Planet Mode"),
            "bundle" => LMLocalization.StringForKey(WorldBundles.All.FirstOrDefault(b => b.Key.ToLowerInvariant() == item)?.DisplayName),
            "lp" => LMConstants.LMFormatLumoraPoints(item.IntValue()),
            "credits" => LMConstants.LMFormatCurrency(item.IntValue() / 1000),
            "fastforward" => Counted(item, "1 Fast-Forward Hour", "%@ Fast-Forward Hours"),
            "culturepoints" => Counted(item, "1 Culture Point", "%@ Culture Points"),
            "governorcards" => CardName(item, count),
            "governor" when count.IntValue() == 1 =>
                LMLocalization.StringForKey("1 card for %@", governorName(item.IntValue())),
            "governor" =>
                LMLocalization.StringForKey("%@ cards for %@", NumberText.Of(count.IntValue()), governorName(item.IntValue())),
            "pack" => PackName(item, count),
            _ => "",
        };
    }

    private static string PackName(string pack, string? number) => LMLocalization.StringForKey((pack, number) switch
    {
        ("starterpack", _) => "Starter Pack",
        ("conspiracypack", _) => "Conspiracy Pack",
        ("fastforward", _) => "Fast-Forward Pack",
        ("governor", "1") => "Bronze Governor Pack",
        ("governor", "2") => "Silver Governor Pack",
        ("governor", "3") => "Gold Governor Pack",
        _ => "",
    });

    private static string CardName(string tier, string? count) => tier switch
    {
        "legendary" => Counted(count, "1 Legendary Governor Card", "%@ Legendary Governor Cards"),
        "epic" => Counted(count, "1 Epic Governor Card", "%@ Epic Governor Cards"),
        "rare" => Counted(count, "1 Rare Governor Card", "%@ Rare Governor Cards"),
        "common" => Counted(count, "1 Common Governor Card", "%@ Common Governor Cards"),
        _ => "",
    };

    private static string Counted(string? count, string one, string several) => count.IntValue() == 1
        ? LMLocalization.StringForKey(one)
        : LMLocalization.StringForKey(several, NumberText.Of(count.IntValue()));
}
