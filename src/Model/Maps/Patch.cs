using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>An elliptical stretch of darker, brighter or icy ground; half sizes and anticlockwise turn in degrees.</summary>
public readonly record struct Patch(float Longitude, float Latitude, float HalfWidth, float HalfHeight, float Weight = 1, float Turn = 0)
{
    /// <summary>Many round spots wherever chance puts them.</summary>
    public static ImmutableArray<Patch> Scattered(int seed, int count, float smallest, float largest, float weight, float south = -90, float north = 90)
    {
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            var (low, high) = (MathF.Sin(south * MathF.PI / 180), MathF.Sin(north * MathF.PI / 180));
            var latitude = MathF.Asin(low + (high - low) * Draw(1)) * 180 / MathF.PI;
            var size = smallest + (largest - smallest) * Draw(2) * Draw(2);
            return new Patch(Draw(0) * 360 - 180, latitude, size * (1 + 0.5f * Draw(3)), size, weight);

            float Draw(int purpose) => SpaceNoise.Draw(seed, i, purpose);
        })];
    }

    /// <summary>Calls <paramref name="lay"/> with each column it touches and how far out that lies: 1 on the ellipse itself.</summary>
    internal void Cover(GroundRow row, float reach, Action<int, float> lay)
    {
        var place = new Place(Longitude, Latitude);
        var (sine, cosine) = MathF.SinCos(Turn * MathF.PI / 180);
        foreach (var (i, east, north) in row.Around(place, MathF.Max(HalfWidth, HalfHeight) * reach + 8))
        {
            var (x, y) = (east + 6 * row.A[i], north + 4.5f * row.B[i]);
            var (along, across) = ((x * cosine + y * sine) / HalfWidth, (y * cosine - x * sine) / HalfHeight);
            var away = along * along + across * across;
            if (away < reach * reach) lay(i, MathF.Sqrt(away));
        }
    }
}
