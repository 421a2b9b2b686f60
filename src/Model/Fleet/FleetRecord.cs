using Oravine.Core;

namespace Oravine.Model;

/// <summary>What the fleet's file knows of one game. There it is a row of texts, told apart by their places.</summary>
public sealed class FleetRecord
{
    public const int Length = 29;

    private const int GameIDPlace = 0, CampPlace = 3, IncomePlace = 27, LastTickPlace = 28;

    // Its state in the fleet: camp, three warships with their missions and repairs, defence.
    private static readonly string[] Fresh =
    [
        "", "false", "false", "", "true", "true", "true", "1", "1", "1", "0", "0", "0", "", "false", "false",
        "", "1", "DateTime", "", "1", "DateTime", "time", "time", "time", "1", "time", "0", "",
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
        Income = StoredText.ToDouble(this.texts[IncomePlace]);
        LastTick = StoredText.ToDate(this.texts[LastTickPlace]) ?? default;
    }

    public string GameID => texts[GameIDPlace];

    /// <summary>Under whose flag the fleet flies; empty until that is chosen.</summary>
    public string Camp => texts[CampPlace];

    /// <summary>What the game earned in its last tick, in thousands; never less than 0.</summary>
    public double Income { get; set; }

    /// <summary>In UTC; the default date when the file doesn't tell.</summary>
    public DateTime LastTick { get; set; }

    public IEnumerable<string> Texts()
    {
        texts[IncomePlace] = StoredText.Of(Income);
        texts[LastTickPlace] = StoredText.Of(LastTick);
        return texts;
    }
}
