namespace Oravine.Model;

/// <summary>A place on a globe, in degrees, from which other points are measured along the ground.</summary>
public readonly struct Place
{
    private const float Degree = MathF.PI / 180;
    private readonly float sineL, cosineL, sineP, cosineP;

    public Place(float longitude, float latitude)
    {
        (Longitude, Latitude) = (longitude, latitude);
        (sineL, cosineL) = MathF.SinCos(longitude * Degree);
        (sineP, cosineP) = MathF.SinCos(latitude * Degree);
    }

    public float Longitude { get; }
    public float Latitude { get; }

    /// <summary>Degrees eastwards and northwards to a point of the unit sphere. True near the place, and without a pinch at the poles.</summary>
    public (float X, float Y) To(float x, float y, float z)
    {
        var inward = x * sineL + z * cosineL;
        var stretch = MathF.Sqrt(2 / (1.0001f + inward * cosineP + y * sineP)) / Degree;
        return ((x * cosineL - z * sineL) * stretch, (y * cosineP - inward * sineP) * stretch);
    }

    public (float X, float Y) To(float longitude, float latitude)
    {
        var (sine, cosine) = MathF.SinCos(latitude * Degree);
        var (east, ahead) = MathF.SinCos(longitude * Degree);
        return To(cosine * east, sine, cosine * ahead);
    }

    public float DistanceTo(float longitude, float latitude)
    {
        var (x, y) = To(longitude, latitude);
        return MathF.Sqrt(x * x + y * y);
    }

    /// <summary>1 at the place itself, -1 on the other side of the globe.</summary>
    public float Nearness(float x, float y, float z) => (x * sineL + z * cosineL) * cosineP + y * sineP;

    /// <summary>How many degrees of longitude a circle round the place spans to each side.</summary>
    public float HalfWidth(float radius)
    {
        var ratio = MathF.Sin(MathF.Min(radius, 90) * Degree) / MathF.Max(cosineP, 1e-6f);
        return ratio >= 1 ? 180 : MathF.Asin(ratio) / Degree;
    }
}
