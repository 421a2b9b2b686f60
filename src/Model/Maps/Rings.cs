namespace Oravine.Model;

/// <summary>Ripples frozen in the ice round a great impact.</summary>
/// <param name="Km">How high the first of them is.</param>
public readonly record struct Rings(float Longitude, float Latitude, float Radius, int Count, float Km = 0.4f)
{
    internal void Shape(GroundRow row)
    {
        var place = new Place(Longitude, Latitude);
        foreach (var (i, x, y) in row.Around(place, Radius))
        {
            var r = MathF.Sqrt(x * x + y * y) / Radius;
            if (r >= 1) continue;

            var crest = MathF.Cos((r + 0.05f * row.A[i] + 0.02f * row.R[i]) * Count * MathF.Tau) * (1 - r) * Math.Clamp(1 + row.T[i], 0.4f, 1.3f);
            row.Km[i] += Km * crest;
            row.Tone[i] += 0.08f * crest + 0.2f * MathF.Exp(-r * r * 30);
        }
    }
}
