using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>A shield with a sunken caldera on top and perhaps a scarp round its foot. Radii in degrees, heights in km.</summary>
public readonly record struct Volcano(
    float Longitude, float Latitude, float Radius, float SummitKm, float CalderaRadius, float CalderaKm, float ScarpKm)
{
    internal void Shape(GroundRow row)
    {
        var place = new Place(Longitude, Latitude);
        var caldera = CalderaRadius / Radius;
        foreach (var (i, x, y) in row.Around(place, Radius * 1.15f))
        {
            var r = MathF.Sqrt(x * x + y * y) / Radius * (1 + 0.05f * row.R[i]);
            var km = row.Km[i] + ScarpKm * (1 - Step(0.86f, 1.06f, r));
            if (r < 1 && km < SummitKm)
            {
                km = Mix(km, SummitKm + 0.25f * row.R[i], MathF.Min(1, MathF.Pow((1 - r) / (1 - caldera), 1.7f)));
            }

            var inCaldera = 1 - Step(0.82f, 1.05f, r / caldera);
            row.Km[i] = km - CalderaKm * inCaldera;
            row.Tone[i] -= (0.16f - 0.1f * row.K[i]) * Step(0, 0.5f, 1 - r) * (1 - 0.5f * inCaldera);
        }
    }
}
