using Oravine.Core;

namespace Oravine.Model;

public enum DefenseStyle { Aggressive = 1, Moderate = 2 }

/// <summary>What the fleet's file knows of one game. There it is a row of texts, told apart by their places.</summary>
public sealed class FleetRecord
{
    public const int Length = 29;

    private const string NoDate = "time", NoMission = "DateTime";

    private const int
        GameIDPlace = 0, OpenPlace = 1, CampPlace = 3, LockedPlace = 4, LevelPlace = 7, DamagePlace = 10, UpgradePlace = 22,
        StylePlace = 25, RaidsPlace = 26, IncomePlace = 27, LastTickPlace = 28;

    /// <summary>Of the ships that go on missions: whether it is away, on which one, and until when.</summary>
    private static readonly (WarshipKind Ship, int Away, int Kind, int End)[] MissionPlaces =
        [(WarshipKind.Vanguard, 14, 17, 18), (WarshipKind.Watcher, 15, 20, 21)];

    // What only older versions wrote stays empty.
    private static readonly string[] Fresh =
    [
        "", "false", "false", "", "true", "true", "true", "1", "1", "1", "0", "0", "0", "", "false", "false",
        "", "1", NoMission, "", "1", NoMission, NoDate, NoDate, NoDate, "1", NoDate, "0", "",
    ];

    private readonly string[] texts;

    public FleetRecord(string gameID, DateTime utcNow) : this(Fresh)
    {
        texts[GameIDPlace] = gameID;
        LastTick = utcNow;
    }

    public FleetRecord(IEnumerable<string> texts)
    {
        this.texts = [.. texts];
        IsOpen = StoredText.ToBool(this.texts[OpenPlace]);
        Camp = Enum.TryParse<FleetCamp>(this.texts[CampPlace], out var camp) && Enum.IsDefined(camp) ? camp : FleetCamp.None;
        Ships = [ReadShip(WarshipKind.Vanguard), ReadShip(WarshipKind.Creator), ReadShip(WarshipKind.Watcher)];
        Style = this.texts[StylePlace] == "2" ? DefenseStyle.Moderate : DefenseStyle.Aggressive;
        RaidsFrom = StoredText.ToDate(this.texts[RaidsPlace]);
        Income = StoredText.ToDouble(this.texts[IncomePlace]);
        LastTick = StoredText.ToDate(this.texts[LastTickPlace]) ?? default;
    }

    public string GameID => texts[GameIDPlace];

    /// <summary>The world was a paradise once.</summary>
    public bool IsOpen { get; internal set; }

    public FleetCamp Camp { get; internal set; }

    /// <summary>By their kinds.</summary>
    public IReadOnlyList<Warship> Ships { get; private set; }

    /// <summary>Of the guard ship.</summary>
    public DefenseStyle Style { get; internal set; }

    /// <summary>Up to here, in UTC, all raids are over and told. None: from now on.</summary>
    public DateTime? RaidsFrom { get; internal set; }

    /// <summary>What the game earned in its last tick, in thousands; never less than 0.</summary>
    public double Income { get; set; }

    /// <summary>In UTC; the default date when the file doesn't tell.</summary>
    public DateTime LastTick { get; set; }

    public Warship Ship(WarshipKind kind) => Ships[(int)kind];

    /// <summary>Of each ship the one for which more was paid.</summary>
    internal void TakeShips(FleetRecord other) => Ships = [.. Ships.Zip(other.Ships, (own, theirs) => theirs.Worth.CompareTo(own.Worth) > 0 ? theirs : own)];

    public IEnumerable<string> Texts()
    {
        texts[OpenPlace] = texts[OpenPlace + 1] = Flag(IsOpen);
        texts[CampPlace] = Camp == FleetCamp.None ? "" : Camp.ToString();
        foreach (var ship in Ships)
        {
            var place = (int)ship.Rule.Kind;
            texts[LockedPlace + place] = Flag(!ship.IsOwned);
            texts[LevelPlace + place] = StoredText.Of(ship.Level);
            texts[DamagePlace + place] = StoredText.Of(ship.Damage);
            texts[UpgradePlace + place] = Date(ship.UpgradeEnd, NoDate);
        }

        foreach (var (kind, away, mission, end) in MissionPlaces)
        {
            var running = Ship(kind).Mission;
            texts[away] = Flag(running is not null);
            texts[mission] = running is { Kind: FleetMissionKind.Pirates } ? "2" : "1";
            texts[end] = Date(running?.End, NoMission);
        }

        texts[StylePlace] = StoredText.Of((int)Style);
        texts[RaidsPlace] = Date(RaidsFrom, NoDate);
        texts[IncomePlace] = StoredText.Of(Income);
        texts[LastTickPlace] = StoredText.Of(LastTick);
        return texts;
    }

    /// <summary>An end that can't be read has passed: a ship that never comes home would be lost.</summary>
    private Warship ReadShip(WarshipKind kind)
    {
        var (place, upgrade) = ((int)kind, texts[UpgradePlace + (int)kind]);
        var ship = new Warship(kind)
        {
            IsOwned = texts[LockedPlace + place].Equals("false", StringComparison.OrdinalIgnoreCase),
            Level = Math.Clamp(StoredText.ToInt(texts[LevelPlace + place]), 1, WarshipRules.HighestLevel),
            Damage = Math.Clamp(StoredText.ToInt(texts[DamagePlace + place]), 0, 100),
            UpgradeEnd = upgrade == NoDate ? null : StoredText.ToDate(upgrade) ?? default(DateTime),
        };

        foreach (var (sailor, away, mission, end) in MissionPlaces)
        {
            if (sailor != kind || !StoredText.ToBool(texts[away])) continue;
            ship.Mission = new(texts[mission] == "1" ? FleetMissionKind.Planet : FleetMissionKind.Pirates, StoredText.ToDate(texts[end]) ?? default);
        }

        return ship;
    }

    private static string Flag(bool value) => value ? "true" : "false";

    private static string Date(DateTime? value, string none) => value is { } date ? StoredText.Of(date) : none;
}
