namespace Oravine.Model;

/// <summary>A world that chance has made, as every new game finds it. Units are those of <see cref="LMGame"/>.</summary>
public sealed class LMGeneratedWorld
{
    public string PlanetName { get; set; } = "";
    public LMPlanetSize PlanetSize { get; set; }
    public bool RetrogradeRotation { get; set; }
    public double ElevationRange { get; set; }
    public double IdealSeaLevel { get; set; }
    public double BaseHeat { get; set; }
    public double AirPressure { get; set; }
    public double OxygenContent { get; set; }
    public double BaseSeaLevel { get; set; }
    public double Biomass { get; set; }
    public List<LMMoon> Moons { get; set; } = [];
    public LMNatives Natives { get; set; } = new();

    // Whether some game has brought plants and animals here: the account earns that once for every world.
    public bool HasAchievedFlora { get; set; }
    public bool HasAchievedFauna { get; set; }
}
