using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>Bright dust thrown far out round a young crater.</summary>
public readonly record struct Rays(float Longitude, float Latitude, float Radius, float Tone = 0.2f)
{
    internal void Shape(GroundRow row)
    {
        var place = new Place(Longitude, Latitude);
        foreach (var (i, x, y) in row.Around(place, Radius))
        {
            var r = MathF.Sqrt(x * x + y * y) / Radius;
            if (r >= 1) continue;

            var turn = MathF.Atan2(y, x) + 0.25f * row.A[i];
            var streaks = MathF.Sin(5 * turn + Longitude) + MathF.Sin(8 * turn + Latitude) + 0.8f * MathF.Sin(13 * turn) + 0.6f * row.T[i];
            row.Tone[i] += Tone * (1 - r) * (Step(0.3f, 1.8f, streaks) + 1 - Step(0.05f, 0.25f, r));
        }
    }
}
