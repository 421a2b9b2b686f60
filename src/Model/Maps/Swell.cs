namespace Oravine.Model;

/// <summary>Ground that bulges or sags widely by so many km at its middle.</summary>
public readonly record struct Swell(float Longitude, float Latitude, float Radius, float Km)
{
    internal void Shape(GroundRow row)
    {
        var place = new Place(Longitude, Latitude);
        var (first, count) = row.Columns(place, Radius * 2.6f + 8);
        for (var n = 0; n < count; n++)
        {
            var i = (first + n) % row.Width;
            var (x, y) = row.From(place, i);
            (x, y) = (x + 5 * row.A[i], y + 5 * row.B[i]);
            row.Km[i] += Km * MathF.Max(0, MathF.Exp(-0.8f * (x * x + y * y) / (Radius * Radius)) - 0.0045f);
        }
    }
}
