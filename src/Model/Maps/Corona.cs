using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>An angular field of ridges and furrows, dark and bright by turns, where warm ice has risen and broken the crust.</summary>
/// <param name="Turn">Of its first side, anticlockwise from the east, in degrees.</param>
public readonly record struct Corona(float Longitude, float Latitude, float Radius, int Sides, float Turn, float Tone = 0.3f)
{
    internal void Shape(GroundRow row)
    {
        Span<(float East, float North)> sides = stackalloc (float, float)[Sides];
        for (var i = 0; i < Sides; i++)
        {
            var (north, east) = MathF.SinCos(Turn * MathF.PI / 180 + i * MathF.Tau / Sides);
            sides[i] = (east / Radius, north / Radius);
        }

        foreach (var (i, east, north) in row.Around(new Place(Longitude, Latitude), Radius * 1.6f + 4))
        {
            var (x, y) = (east + 4.5f * row.A[i], north + 4.5f * row.B[i]);
            var sum = 0f;
            foreach (var side in sides)
            {
                var outwards = MathF.Max(0, x * side.East + y * side.North);
                outwards *= outwards;
                sum += outwards * outwards * outwards;
            }

            // A sixth root rounds the corners.
            var r = MathF.Cbrt(MathF.Sqrt(sum)) + 0.02f * row.R[i];
            if (r >= 1) continue;

            var inside = 1 - Step(0.93f, 1, r);
            var folds = MathF.Sin(38 * r + 4 * row.A[i]) + 0.7f * MathF.Sin(61 * r);
            var belts = MathF.Sin(14 * r + 3 * row.B[i] + 2 * row.C[i] + Turn);
            row.Km[i] = Mix(row.Km[i], 0.3f * row.Km[i] - 1.6f + 0.22f * folds, inside);
            row.Tone[i] += Tone * inside * (Step(-0.3f, 0.9f, belts + 0.5f * folds) - 0.6f) * Math.Clamp(0.8f + 1.4f * row.T[i], 0.2f, 1.3f);
        }
    }
}
