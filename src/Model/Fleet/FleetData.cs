using System.Text.Json.Serialization;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>The fleet's file as it is written.</summary>
public sealed partial class FleetData
{
    /// <summary>The wallet of all games, in thousands of credits.</summary>
    [JsonPropertyName("TotalResources")] public double TotalResources { get; set; } = 10_000;

    /// <summary>By game, all that was ever fetched from its purse. So a payment is one write, whatever the games' files still hold.</summary>
    [JsonPropertyName("MoneyFetched")] public SerializableDictionary<string, double> MoneyFetched { get; set; } = [];

    /// <summary>All credits that ever came as goods or rewards, in thousands. None until the account was seen.</summary>
    [JsonPropertyName("CreditsBought")] public double? CreditsBought { get; set; }

    /// <summary>The part of the world list that the player last chose from.</summary>
    [JsonPropertyName("SelectedSection")] public int SelectedSection { get; set; }

    /// <summary>1 for every part of the world list that is unlocked.</summary>
    [JsonPropertyName("IsPurchaseSection")] public int[] IsPurchaseSection { get; set; } = [1, 0, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>The texts of all <see cref="FleetRecord"/>s, end to end.</summary>
    [JsonPropertyName("PlanetNameAppID")] public List<string> PlanetNameAppID { get; set; } = [];
}
