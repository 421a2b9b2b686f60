namespace Oravine.Model;

/// <summary>All that a globe shows of its planet's state.</summary>
/// <param name="IceLevel">The other way round: 1 is no ice.</param>
/// <param name="GlowGrow">How far the air glows beyond the planet, where that doesn't follow from the clouds.</param>
public readonly record struct PlanetLevels(
    double WaterLevel, double BioLevel, double BioSpread, double IceLevel, double CloudLevel, double CloudColorLevel,
    double LavaLevel = 0, double ScienceLevel = 0, double? GlowGrow = null);
