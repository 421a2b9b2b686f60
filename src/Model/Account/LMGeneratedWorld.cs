namespace Oravine.Model;

/// <summary>A world that chance has made, as every new game finds it. Units are those of <see cref="LMGame"/>.</summary>
public sealed class LMGeneratedWorld
{
    public string planetName { get; set; } = "";
    public LMPlanetSize planetSize { get; set; }
    public bool retrogradeRotation { get; set; }
    public double elevationRange { get; set; }
    public double idealSeaLevel { get; set; }
    public double baseHeat { get; set; }
    public double airPressure { get; set; }
    public double oxygenContent { get; set; }
    public double baseSeaLevel { get; set; }
    public double biomass { get; set; }
    public List<LMMoon> moons { get; set; } = [];
    public LMNatives natives { get; set; } = new();

    // Whether some game has brought plants and animals here: the account earns that once for every world.
    public bool hasAchievedFlora { get; set; }
    public bool hasAchievedFauna { get; set; }
}
