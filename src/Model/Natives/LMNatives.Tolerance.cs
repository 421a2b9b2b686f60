namespace Oravine.Model;

// How well the planet still suits them.
public sealed partial class LMNatives
{
    public Tolerance ToleranceOf(LMFacilityZone zone) => zone switch
    {
        LMFacilityZone.Heat => HeatTolerance,
        LMFacilityZone.Pressure => PressureTolerance,
        LMFacilityZone.Oxygen => OxygenTolerance,
        LMFacilityZone.Water => WaterTolerance,
        _ => throw new ArgumentOutOfRangeException(nameof(zone), zone, "Natives bear no such thing"),
    };

    /// <summary>1 in the middle of what they can bear, 0 at its ends, and less beyond.</summary>
    public float ToleranceScore(LMGame game, LMFacilityZone zone)
    {
        var (lowest, highest) = ToleranceOf(zone);
        var place = (float)((game.ValueForZone(zone) - lowest) / ((double)highest - lowest));
        return 1 - MathF.Abs(2 * place - 1);
    }

    /// <summary>That of the zone which suits them least, and 0 once a single one is beyond bearing.</summary>
    public float TotalToleranceScore(LMGame game)
    {
        var total = 1f;
        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Water; zone++)
        {
            var score = ToleranceScore(game, zone);
            if (!(score > 0)) return 0; // nor is it a number where a species can bear one value only

            total = MathF.Min(total, score);
        }

        return total;
    }
}
