using System.Text;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>What is in a pack or a list of goods, as pictures and in words.</summary>
public static class ProductContents
{
    private const string Flat = "Bundle_FlatPlanet", FastForward = "Currency_FastForward";

    /// <summary>The name of its picture; empty for what has none.</summary>
    public static string IconForProductID(string? productID)
    {
        var parts = (productID ?? "").Split('.');
        if (parts.Length < 2) return "";

        var (kind, item) = (parts[0].ToLowerInvariant(), parts[1].ToLowerInvariant());
        return (kind, item) switch
        {
            ("credits", _) => "Currency_Credits",
            ("lp", _) => "Currency_LP",
            ("fastforward", _) or ("pack", "fastforward") => FastForward,
            ("mode", _) or ("pack", "conspiracypack") => Flat,
            ("governor", _) => $"Governor_{item}_Face",
            ("governorcards", _) => $"GovernorHex_{item.CapitalizedString()}",
            ("pack", "governor") => $"GovernorPack_{parts.ElementAtOrDefault(2)}",
            ("pack", "starterpack") => "Bundle_Starter",
            ("planets", "all") => "Bundle_All",
            ("planets", _) => $"Planet_{parts[1].CapitalizedString()}_Icon",
            ("bundle", _) => WorldBundles.All.FirstOrDefault(bundle => bundle.Key.ToLowerInvariant() == item)?.Id.Rule()?.Picture ?? "",
            _ => "",
        };
    }

    /// <summary>A white sign for a reward.</summary>
    public static string SignOf(string product) => product.Split('.')[0] switch
    {
        "culturepoints" => "Icon_Culture",
        "governor" or "governorcards" or "pack" => "GovernorPack_Point",
        _ => IconForProductID(product),
    };

    /// <summary>What fills a whole hexagon: a governor, or the sign of a tier of them.</summary>
    public static string? PortraitOf(string product) => product.Split('.') switch
    {
        ["governor", var number, ..] => $"Governor_{number}",
        ["governorcards", ..] => IconForProductID(product),
        _ => null,
    };

    /// <summary>"A, B, &amp; C", the third and what follows on a line of their own when there are more.</summary>
    public static string DescriptionForPack(string productID, Func<int, string> governorName)
    {
        var store = OVRemoteResources.Instance.Store;
        var items = (productID.Contains("starterpack") ? store.StarterPackItems
            : productID.Contains("pack.lte") ? store.LimitedTimeEventPackItems
            : store.ConspiracyPackItems).Split(',');
        return Joined([.. items.Select(id => ProductNames.NameForProductID(id, governorName))], breaksAfter: items.Length > 3 ? 2 : null, hasComma: true);
    }

    /// <param name="packContents">Ids joined by commas. What is there several times is told once, with its number.</param>
    public static string DescriptionForPackContents(string packContents, bool insertNewline, Func<int, string> governorName)
    {
        var goods = packContents.Split(',', StringSplitOptions.TrimEntries).CountBy(id => id).Select(
            entry => ProductNames.NameForProductID(entry.Key, governorName) + (entry.Value > 1 ? $" x{NumberText.Of(entry.Value)}" : "")).ToArray();
        return Joined(goods, insertNewline ? 2 : null, hasComma: goods.Length > 2);
    }

    private static string Joined(string[] names, int? breaksAfter, bool hasComma)
    {
        var text = new StringBuilder();
        for (var i = 0; i < names.Length; i++)
        {
            if (i > 0) text.Append(hasComma ? ", " : " ");
            if (i == breaksAfter) text.Append('\n');
            if (i > 0 && i == names.Length - 1) text.Append("& ");
            text.Append(names[i]);
        }

        return text.ToString();
    }
}
