/*
 * Gathers a world's craters once, then stamps them row by row. The constructor adds the named ones
 * and draws the others from the seed; Add files each under every degree of latitude it reaches, so
 * that Shape need only look through one list per row. All sizes are kept on the scale of
 * MarsKmPerDegree.
 */
namespace Oravine.Model;

/// <summary>A world's craters: the named ones and those that chance has struck.</summary>
internal sealed class CraterField
{
    private const int Tries = 17000;
    private const float MarsKmPerDegree = 59.2f;
    private readonly float freshTone;
    private readonly List<Crater>[] byLatitude = new List<Crater>[180];

    public CraterField(GroundRule rule)
    {
        freshTone = rule.FreshTone;
        for (var i = 0; i < byLatitude.Length; i++) byLatitude[i] = [];
        // Keeps the angle a crater spans: at 8 km per degree, 80 km is 10° and becomes 592 km.
        foreach (var crater in rule.Craters) Add(crater with { Km = crater.Km / rule.KmPerDegree * MarsKmPerDegree });
        if (rule.CraterShare <= 0) return;

        // A share above 1 needs more tries, while one below 1 only turns more of them down.
        var tries = (int)(Tries * MathF.Max(1, rule.CraterShare));
        for (var i = 0; i < tries; i++)
        {
            var longitude = Draw(i, 0) * 360 - 180;
            // The arcsine spreads craters evenly over the globe: a draw of 0.75 gives 30°, not
            // 45°.
            var latitude = MathF.Asin(Draw(i, 1) * 2 - 1) * 180 / MathF.PI;
            // Runs from about 230 km at the first try down to 16 at the last, however many tries
            // there are.
            var km = 16 * MathF.Pow(i / (float)tries + 0.0094f, -0.571f);
            var share = rule.CraterShare * rule.Terrain.CraterShare(longitude, latitude);
            foreach (var young in rule.Young)
            {
                if (young.Covers(longitude, latitude)) share = km > young.LargestCraterKm ? 0 : young.CraterShare;
            }

            if (MathF.Abs(latitude) < 79 && Draw(i, 2) < share) Add(new Crater(longitude, latitude, km, 0.35f + 0.65f * Draw(i, 3)));
        }

        float Draw(int index, int purpose) => SpaceNoise.Draw(rule.Seed, index, purpose);
    }

    public void Shape(GroundRow row)
    {
        foreach (var crater in byLatitude[Math.Clamp((int)(row.Latitude + 90), 0, 179)]) crater.Shape(row, MarsKmPerDegree, freshTone);
    }

    private void Add(Crater crater)
    {
        // In degrees, and the same 2.2 radii as in Crater.Shape. Were it less, craters would be
        // cut off along a parallel.
        var reach = crater.Km / MarsKmPerDegree * 1.1f;
        var first = Math.Max(0, (int)(crater.Latitude - reach + 90));
        var last = Math.Min(179, (int)(crater.Latitude + reach + 90));
        for (var i = first; i <= last; i++) byLatitude[i].Add(crater);
    }
}
