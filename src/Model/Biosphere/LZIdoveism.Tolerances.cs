namespace Oravine.Model;

// What climate a species can live in.
public sealed partial class LZIdoveism
{
    // In the units of the planet.
    private const double IdealHeat = 287_000, IdealPressure = 100_000, IdealOxygen = 210_000;

    /// <summary>Designed species suit the world that most factions wish for, natives the world as it was found.</summary>
    public void UpdateTolerances(LMGame game)
    {
        var (heat, pressure, oxygen, water) = IsAlienOrganism
            ? (game.BaseHeatNative, game.AirPressureNative, game.OxygenContentNative, game.BaseSeaLevelNative)
            : (IdealHeat, IdealPressure, IdealOxygen, game.IdealSeaLevel);
        HeatTolerance = Around(heat, Genome.Heat);
        PressureTolerance = Around(pressure, Genome.Pressure);
        OxygenTolerance = Around(oxygen, Genome.Oxygen);
        WaterTolerance = Around(water, Genome.Water * game.IdealSeaLevel);
    }

    public void BecomeNative(LMGame game)
    {
        IsAlienOrganism = true;
        UpdateTolerances(game);
    }

    /// <summary>1 in the middle of the range, 0 at its ends, less outside. A species without a phylum has no range.</summary>
    public static double ToleranceScore(Tolerance range, double value) =>
        range.Y > range.X ? 1 - Math.Abs(2 * (value - range.X) / (range.Y - range.X) - 1) : 0;

    /// <summary>The mean of all four; one that can't be borne is enough for 0.</summary>
    public double TotalToleranceScore(in Habitat habitat)
    {
        var heat = ToleranceScore(HeatTolerance, habitat.Heat);
        var pressure = ToleranceScore(PressureTolerance, habitat.AirPressure);
        var oxygen = ToleranceScore(OxygenTolerance, habitat.Oxygen);
        var water = ToleranceScore(WaterTolerance, habitat.Water);
        return heat > 0 && pressure > 0 && oxygen > 0 && water > 0 ? (heat + pressure + oxygen + water) / 4 : 0;
    }

    private static Tolerance Around(double centre, Reach reach) =>
        reach == default ? default : new((float)Math.Max(0, centre - reach.Low), (float)(centre + reach.High));
}
