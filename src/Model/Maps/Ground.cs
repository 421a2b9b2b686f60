/*
 * Makes the whole ground of a world from its rule. The public Shape works through the rows in
 * parallel; for each, the private Shape lets terrain and features change one GroundRow in a fixed
 * order, and the result is copied into the full arrays. The height scale comes last, as it is
 * fitted to all the heights.
 */
using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>A painted world's ground, point by point as in its height map.</summary>
/// <param name="Tone">How bright it is, from 0 to 1.</param>
/// <param name="Rugged">How rugged, from 0 to 1.</param>
/// <param name="White">Its cover of lasting ice, from 0 to 1.</param>
public sealed record Ground(HeightMap Heights, float[] Tone, float[] Rugged, float[] White)
{
    /// <summary>Shapes a world on all cores. The same rule and width always give the same ground.</summary>
    public static Ground Shape(GroundRule rule, int width)
    {
        var height = width / 2;
        var craters = new CraterField(rule);
        var (km, tone, rugged, white) = (New(), New(), New(), New());
        // Each worker has a GroundRow of its own and uses it again for its next row, so Start must
        // come first. Rows write to separate parts of the arrays and need no lock.
        Parallel.For(0, height, () => new GroundRow(width), (y, _, row) =>
        {
            // The middle of the row, from south to north: with 180 rows, from -89.5 to 89.5, never
            // a pole itself.
            row.Start((y + 0.5f) * 180 / height - 90, rule);
            Shape(row, rule, craters);
            row.Km.CopyTo(km, y * width);
            row.Tone.CopyTo(tone, y * width);
            row.Rugged.CopyTo(rugged, y * width);
            row.White.CopyTo(white, y * width);
            return row;
        }, _ => { });

        var shoreShare = rule.ShoreShare ?? WorldPreset.Of(rule.World)!.IdealWater;
        var scale = rule.Scale ?? HeightScale.Fit(km, width, shoreShare, rule.Flooded, rule.Reach);
        return new Ground(new HeightMap(width, height, km, scale), tone, rugged, white);

        float[] New() => new float[width * height];
    }

    /// <summary>
    /// The order counts. Roughen comes before the craters and channels, which thus keep their
    /// shapes, and rays are laid over the tones that Albedo has left.
    /// </summary>
    private static void Shape(GroundRow row, GroundRule rule, CraterField craters)
    {
        rule.Terrain.Shape(row);
        foreach (var swell in rule.Swells) swell.Shape(row);
        foreach (var basin in rule.Basins) basin.Shape(row);
        Roughen(row);
        if (rule.EquatorRidgeKm > 0) RaiseEquator(row, rule.EquatorRidgeKm);
        foreach (var rings in rule.Rings) rings.Shape(row);
        foreach (var corona in rule.Coronae) corona.Shape(row);
        rule.Cracks.Shape(row, rule.Seed);
        craters.Shape(row);
        foreach (var volcano in rule.Volcanoes) volcano.Shape(row);
        foreach (var channel in rule.Channels) channel.Shape(row);
        if (rule.HasPolarCaps) PolarCaps.Shape(row);
        Albedo.Shape(row, rule);
        foreach (var rays in rule.Rays) rays.Shape(row);

        // Lifts 0 to 0.3 and leaves 1 as it is. Roughen needs the values before this, and young
        // ground works on those after it.
        for (var i = 0; i < row.Width; i++) row.Rugged[i] = 0.3f + 0.7f * row.Rugged[i];
        foreach (var young in rule.Young) young.Shape(row);
    }

    private static void RaiseEquator(GroundRow row, float km)
    {
        for (var i = 0; i < row.Width; i++)
        {
            // 1.8° from the equator, without noise, the ridge is down to 0.37 of its height.
            var away = (row.Latitude + 1.5f * row.A[i] + 0.6f * row.R[i]) / 1.8f;
            row.Km[i] += km * MathF.Exp(-away * away) * (0.6f + row.K[i]);
        }
    }

    private static void Roughen(GroundRow row)
    {
        for (var i = 0; i < row.Width; i++)
        {
            var rugged = row.Rugged[i];
            // Smooth ground gets 0.1 of R and 0.07 of K, the most rugged 0.42 of both. A K below
            // 0.3 lowers the ground.
            row.Km[i] += row.R[i] * Mix(0.1f, 0.42f, rugged) + (row.K[i] - 0.3f) * Mix(0.07f, 0.42f, rugged);
        }
    }
}
