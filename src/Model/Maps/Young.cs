namespace Oravine.Model;

/// <summary>Ground too young to have kept many craters.</summary>
/// <param name="Smoothed">How much less rugged it is than the land round it.</param>
public readonly record struct Young(
    float Longitude, float Latitude, float Radius, float CraterShare, float LargestCraterKm = 300, float Smoothed = 0)
{
    internal void Shape(GroundRow row)
    {
        if (Smoothed == 0) return;

        var place = new Place(Longitude, Latitude);
        foreach (var (i, x, y) in row.Around(place, Radius * 2.5f))
        {
            row.Rugged[i] -= Smoothed * MathF.Exp(-(x * x + y * y) / (0.78f * Radius * Radius));
        }
    }

    internal bool Covers(float longitude, float latitude) => new Place(Longitude, Latitude).DistanceTo(longitude, latitude) < Radius;
}
