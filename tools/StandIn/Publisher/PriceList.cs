/*
 * Holds the price of each product as the finished text that players see. The bridge lists these
 * texts and compares them with the price that a payment brings along.
 */
using System.Collections.Immutable;

namespace Oravine.StandIn;

/// <summary>What everything costs, as players read it. No money is real here.</summary>
public static class PriceList
{
    /// <summary>
    /// The whole numbers become text once, at start: 30 turns into "¥30.00". Payments are compared
    /// sign by sign, so another format here makes a client with the old text hear "PriceChanged".
    /// </summary>
    public static readonly ImmutableDictionary<string, string> Products = new Dictionary<string, int>
    {
        ["oravine.card.monthly"] = 30,
        ["conspiracy_pack_energyOne"] = 1,
        ["conspiracy_pack_energyTwo"] = 3,
        ["conspiracy_pack_energyThree"] = 6,
        ["conspiracy_pack_energyFour"] = 12,
        ["conspiracy_pack_accelerateOne"] = 1,
        ["conspiracy_pack_accelerateTwo"] = 3,
        ["conspiracy_pack_accelerateThree"] = 6,
        ["conspiracy_pack_accelerateFour"] = 12,
        ["oravine.pack.holiday.10"] = 1,
        ["oravine.pack.holiday.50"] = 3,
        ["oravine.pack.holiday.200"] = 12,
        ["oravine.pack.holiday.500"] = 25,
        ["oravine.pack.holiday.1500"] = 68,
        ["oravine.pack.holiday.3500"] = 148,
        ["oravine.pack.oneyuan.1"] = 1,
        ["oravine.pack.threeyuan.1"] = 3,
        ["oravine.pack.sixyuan.1"] = 6,
        ["oravine.pack.dailybenefits"] = 12,
    }.ToImmutableDictionary(product => product.Key, product => $"¥{product.Value}.00");
}
