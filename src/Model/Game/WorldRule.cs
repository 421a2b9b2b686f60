namespace Oravine.Model;

/// <summary>A world at the start of a game, in the units of <see cref="LMGame"/>.</summary>
/// <param name="Research">What its settlers know how to build besides the first housing.</param>
public sealed record WorldRule(
    string Name, LMPlanetSize Size, double BaseHeat, double AirPressure, double OxygenContent, double BaseSeaLevel,
    double Biomass, double ElevationRange, double IdealSeaLevel, LMFacilityType Research = LMFacilityType.Empty)
{
    public const long UsualStartYear = 2247;

    public bool IsIceWorld { get; init; }

    /// <summary>Culture points that the people who already live here have used up.</summary>
    public int CultureSpent { get; init; }

    /// <summary>None on Earth, where the story begins in the year after the player does.</summary>
    public long? StartYear { get; init; } = UsualStartYear;
}
