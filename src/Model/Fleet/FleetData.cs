namespace Oravine.Model;

/// <summary>The shared wallet and the per-game records around it, as they stand in the fleet's file.</summary>
public sealed partial class FleetData
{
    /// <summary>Thousands of credits, shared by all games.</summary>
    public double TotalResources { get; set; } = 10_000;
    public int SelectedSection { get; set; }
    public int[] IsPurchaseSection { get; set; } = [1, 0, 0, 0, 0, 0, 0, 0, 0];
    public List<string> PlanetNameAppID { get; set; } = [];
}

/// <summary>Owns the fleet's record and the working copies of its parts.</summary>
public sealed partial class FleetDataSaveLoad
{
    public FleetData fleetData { get; set; } = new();
}
