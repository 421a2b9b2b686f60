using static Oravine.Model.Blend;

namespace Oravine.Model;

/// <summary>The scar of a great impact: a flat floor within a worn rim.</summary>
/// <param name="Stretch">How much wider than high it is.</param>
/// <param name="Wall">How wide its slope is, as a part of the radius. Young ones are steep.</param>
public readonly record struct Basin(float Longitude, float Latitude, float Radius, float FloorKm, float RimKm, float Stretch = 1, float Wall = 0.4f)
{
    internal void Shape(GroundRow row)
    {
        var place = new Place(Longitude, Latitude);
        foreach (var (i, east, y) in row.Around(place, Radius * Stretch * 1.7f))
        {
            var x = east / Stretch;
            var r = MathF.Sqrt(x * x + y * y) / Radius + 0.12f * row.A[i] + 0.03f * row.R[i];
            var fromRim = (r - 1 - 0.2f * Wall) / (0.5f * Wall);
            var inside = 1 - Step(1.02f - Wall, 1.02f, r);
            row.Km[i] = Mix(row.Km[i] + RimKm * MathF.Exp(-fromRim * fromRim), FloorKm + 0.25f * row.R[i], inside);
            row.Rugged[i] *= 1 - 0.75f * inside;
        }
    }
}
