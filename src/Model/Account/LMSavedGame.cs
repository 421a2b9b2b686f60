namespace Oravine.Model;

/// <summary>What lists of saved games show without reading the game itself.</summary>
public class LMSavedGameSummary
{
    /// <summary>A file time.</summary>
    public long savedDateTimestamp { get; set; }

    public string gameID { get; set; } = "";
    public string planetName { get; set; } = "";

    /// <summary>In the language of that day.</summary>
    public string localizedPlanetName { get; set; } = "";

    public double atmosphereLevel { get; set; }
    public double atmosphereColor { get; set; }
    public double biosphereLevel { get; set; }
    public double bioSpraed { get; set; } = 1;
    public double civilizationLevel { get; set; }
    public double cloudLevel { get; set; }

    /// <summary>The ice cover, whatever its name says.</summary>
    public double heatLevel { get; set; }
    public double lavaLevel { get; set; }
    public double oceanLevel { get; set; }
    public double scienceLevel { get; set; }
    public string planetDesc { get; set; } = "";
    public LMFaction factionID { get; set; }
    public double independence { get; set; }
    public bool isPaused { get; set; }
    public bool isLimitedTimeEventGame { get; set; }
    public bool retrogradeRotation { get; set; }

    public DateTime savedDate
    {
        get => DateTime.FromFileTimeUtc(Math.Clamp(savedDateTimestamp, 0, DateTime.MaxValue.ToFileTimeUtc()));
        set => savedDateTimestamp = value.ToFileTimeUtc();
    }
}

/// <summary>The content of one game's file.</summary>
public sealed class LMSavedGame : LMSavedGameSummary
{
    public LMGame game { get; set; } = new();
}
