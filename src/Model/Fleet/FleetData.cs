using System.Text.Json.Serialization;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>The fleet's file as it is written.</summary>
public sealed partial class FleetData : IAfterLoad
{
    private const int MostEvents = 20;

    /// <summary>The wallet of all games, in thousands of credits.</summary>
    [JsonPropertyName("TotalResources")] public double TotalResources { get; set; } = 10_000;

    /// <summary>When the wallet last changed, in UTC.</summary>
    [JsonPropertyName("WalletChange")] public BKDateTime WalletChange { get; set; } = BKDateTime.MinValue;

    /// <summary>
    /// By game, all that was ever fetched from its purse. So a payment is one write, whatever the games' files still hold. Of deleted games it
    /// stays: the player's other computers may not have heard of it yet.
    /// </summary>
    [JsonPropertyName("MoneyFetched")] public SerializableDictionary<string, double> MoneyFetched { get; set; } = [];

    /// <summary>All that ever came into the wallet past the worlds' purses, such as the income of an absence. Goods aren't in it.</summary>
    [JsonPropertyName("MoneyEarned")] public double MoneyEarned { get; set; }

    /// <summary>All credits that ever came as goods or rewards, in thousands. None until the account was seen.</summary>
    [JsonPropertyName("CreditsBought")] public double? CreditsBought { get; set; }

    /// <summary>The part of the world list that the player last chose from.</summary>
    [JsonPropertyName("SelectedSection")] public int SelectedSection { get; set; }

    /// <summary>1 for every part of the world list that is unlocked.</summary>
    [JsonPropertyName("IsPurchaseSection")] public int[] IsPurchaseSection { get; set; } = [1, 0, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>The texts of all <see cref="FleetRecord"/>s, end to end.</summary>
    [JsonPropertyName("PlanetNameAppID")] public List<string> PlanetNameAppID { get; set; } = [];

    /// <summary>What happened to the fleets of all games, the newest last.</summary>
    [JsonPropertyName("Events")] public List<FleetEvent> Events { get; set; } = [];

    /// <summary>All the Lumora Points that fleets ever brought home. None in a new file: then the account knows better.</summary>
    [JsonPropertyName("PointsEarned")] public int? PointsEarned { get; set; }

    /// <summary>The local day, "yyyy-MM-dd", on which <see cref="RaidHours"/> was drawn.</summary>
    [JsonPropertyName("RaidDay")] public string RaidDay { get; set; } = "";

    /// <summary>So many lie between two raids.</summary>
    [JsonPropertyName("RaidHours")] public int RaidHours { get; set; }

    /// <summary>Some versions knew fewer parts of the world list.</summary>
    void IAfterLoad.AfterLoad()
    {
        var known = IsPurchaseSection;
        IsPurchaseSection = [.. known, .. new FleetData().IsPurchaseSection.Skip(known.Length)];
    }

    internal FleetData Copy() => Json.Read<FleetData>(Json.WriteBytes(this))!;

    /// <summary>One for each game, as they were written.</summary>
    internal IEnumerable<FleetRecord> Records() => PlanetNameAppID.Chunk(FleetRecord.Length)
        .Where(texts => texts.Length == FleetRecord.Length)
        .Select(texts => new FleetRecord(texts))
        .Where(record => record.GameID != "")
        .DistinctBy(record => record.GameID);

    /// <summary>The oldest are forgotten, but not before somebody has read of them.</summary>
    internal void Add(List<FleetEvent> events)
    {
        Events.AddRange(events);
        while (Events.Count > MostEvents && Events.FindIndex(one => !one.IsNews) is >= 0 and var oldest) Events.RemoveAt(oldest);
    }
}
