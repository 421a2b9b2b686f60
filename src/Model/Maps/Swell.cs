namespace Oravine.Model;

/// <summary>Ground that bulges or sags widely by so many km at its middle.</summary>
public readonly record struct Swell(float Longitude, float Latitude, float Radius, float Km)
{
    internal void Shape(GroundRow row)
    {
        var place = new Place(Longitude, Latitude);
        foreach (var (i, east, north) in row.Around(place, Radius * 2.6f + 8))
        {
            var (x, y) = (east + 5 * row.A[i], north + 5 * row.B[i]);
            row.Km[i] += Km * MathF.Max(0, MathF.Exp(-0.8f * (x * x + y * y) / (Radius * Radius)) - 0.0045f);
        }
    }
}
