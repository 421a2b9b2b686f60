/*
 * Adds Tone along thin rays and in a small spot at their middle, one row at a time. Shape skips
 * rows out of reach, has Throw draw the rays, and gives each point the strongest light among them,
 * not their sum. No rays are kept between rows: the draws depend on the position alone, so each
 * row gets the same ones.
 */
using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>Bright dust thrown far out round a young crater: a few thin rays, none as long or as broad as the next.</summary>
public readonly record struct Rays(float Longitude, float Latitude, float Radius, float Tone = 0.2f)
{
    private const int Fewest = 12, Most = 20;

    /// <summary>Lengths are parts of the radius.</summary>
    private readonly record struct Ray(float East, float North, float Length, float Width, float Light);

    internal void Shape(GroundRow row)
    {
        if (MathF.Abs(row.Latitude - Latitude) > Radius) return;

        Span<Ray> rays = stackalloc Ray[Most];
        rays = rays[..Throw(rays)];
        foreach (var (i, x, y) in row.Around(new Place(Longitude, Latitude), Radius))
        {
            var (east, north) = (x / Radius + 0.03f * row.A[i], y / Radius + 0.03f * row.B[i]);
            var r = MathF.Sqrt(east * east + north * north);
            if (r >= 1) continue;

            var light = 1 - Step(0.02f, 0.15f, r);
            foreach (var ray in rays)
            {
                var along = east * ray.East + north * ray.North;
                if (along <= 0 || along >= ray.Length) continue;
                // The cross product is the distance from the ray's axis, measured in half widths
                // that grow outwards: a Width of 0.02 gives 0.012 at along 0.1 and 0.028 at 0.9.
                var aside = (north * ray.East - east * ray.North) / (ray.Width * (0.5f + along));
                if (aside * aside < 1) light = MathF.Max(light, ray.Light * (1 - aside * aside) * (1 - along * along / (ray.Length * ray.Length)));
            }

            row.Tone[i] += Tone * light * Math.Clamp(1 + 1.3f * row.T[i], 0.3f, 1.4f);
        }
    }

    private int Throw(Span<Ray> rays)
    {
        var seed = (int)(Longitude * 10) * 4001 + (int)(Latitude * 10);
        // Draw stays below 1, so nine times it is cut to 0 to 8 and the count lies from 12 to 20,
        // which the caller's span of Most rays can hold.
        var count = Fewest + (int)((Most - Fewest + 1) * Draw(0, 0));
        for (var i = 0; i < count; i++)
        {
            var (north, east) = MathF.SinCos((i + 0.9f * Draw(i, 1)) * MathF.Tau / count);
            rays[i] = new Ray(east, north, 0.3f + 0.7f * Draw(i, 2) * Draw(i, 3), 0.014f + 0.03f * Draw(i, 4), 0.55f + 0.45f * Draw(i, 5));
        }

        return count;

        float Draw(int index, int purpose) => SpaceNoise.Draw(seed, index, purpose);
    }
}
