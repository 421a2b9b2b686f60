using Oravine.Core;

namespace Oravine.Model;

/// <summary>What lists of saved games show without reading the game itself.</summary>
public class LMSavedGameSummary
{
    /// <summary>A file time.</summary>
    public long SavedDateTimestamp { get; set; }

    public string GameID { get; set; } = "";
    public string PlanetName { get; set; } = "";

    /// <summary>In the language of that day.</summary>
    public string LocalizedPlanetName { get; set; } = "";

    public double AtmosphereLevel { get; set; }
    public double AtmosphereColor { get; set; }
    public double BiosphereLevel { get; set; }
    public double BioSpraed { get; set; } = 1;
    public double CivilizationLevel { get; set; }
    public double CloudLevel { get; set; }

    /// <summary>The ice cover, whatever its name says.</summary>
    public double HeatLevel { get; set; }
    public double LavaLevel { get; set; }
    public double OceanLevel { get; set; }
    public double ScienceLevel { get; set; }
    public string PlanetDesc { get; set; } = "";
    public LMFaction FactionID { get; set; }
    public double Independence { get; set; }
    public bool IsPaused { get; set; }
    public bool IsLimitedTimeEventGame { get; set; }

    /// <summary>In English. Empty for all other games, and in older files.</summary>
    public string EventTitle { get; set; } = "";

    public bool RetrogradeRotation { get; set; }

    /// <summary>What could live there, in English. Empty in older files.</summary>
    public string Habitability { get; set; } = "";

    /// <summary>What the game's purse held. Missing in older files.</summary>
    public double? Money { get; set; }

    /// <summary>What had been fetched from the purse before.</summary>
    public double MoneyFetched { get; set; }

    public DateTime SavedDate
    {
        get => DateTime.FromFileTimeUtc(Math.Clamp(SavedDateTimestamp, 0, DateTime.MaxValue.ToFileTimeUtc()));
        set => SavedDateTimestamp = value.ToFileTimeUtc();
    }
}

/// <summary>The content of one game's file.</summary>
public sealed class LMSavedGame : LMSavedGameSummary, IAfterLoad
{
    public LMGame Game { get; set; } = new();

    /// <summary>An older copy is better than a world without a name.</summary>
    void IAfterLoad.AfterLoad()
    {
        if (Game.PlanetName == "") throw new InvalidDataException("A saved game without its world.");

        Game.GameID = GameID;
    }
}
