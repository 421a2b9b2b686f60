namespace Oravine.Model;

/// <summary>All that a globe shows of its planet's state.</summary>
/// <param name="IceLevel">The other way round: 1 is no ice.</param>
public readonly record struct PlanetLevels(
    double WaterLevel, double BioLevel, double BioSpread, double IceLevel, double CloudLevel, double CloudColorLevel,
    double LavaLevel = 0, double ScienceLevel = 0)
{
    /// <summary>On the way from this state to another one.</summary>
    public PlanetLevels Towards(in PlanetLevels other, double part) => new(
        double.Lerp(WaterLevel, other.WaterLevel, part),
        double.Lerp(BioLevel, other.BioLevel, part),
        double.Lerp(BioSpread, other.BioSpread, part),
        double.Lerp(IceLevel, other.IceLevel, part),
        double.Lerp(CloudLevel, other.CloudLevel, part),
        double.Lerp(CloudColorLevel, other.CloudColorLevel, part),
        double.Lerp(LavaLevel, other.LavaLevel, part),
        double.Lerp(ScienceLevel, other.ScienceLevel, part));

    /// <summary>How much the most different level differs.</summary>
    public double DistanceTo(in PlanetLevels other) => Math.Max(
        Math.Max(
            Math.Max(Math.Abs(WaterLevel - other.WaterLevel), Math.Abs(BioLevel - other.BioLevel)),
            Math.Max(Math.Abs(BioSpread - other.BioSpread), Math.Abs(IceLevel - other.IceLevel))),
        Math.Max(
            Math.Max(Math.Abs(CloudLevel - other.CloudLevel), Math.Abs(CloudColorLevel - other.CloudColorLevel)),
            Math.Max(Math.Abs(LavaLevel - other.LavaLevel), Math.Abs(ScienceLevel - other.ScienceLevel))));
}
