using System.Numerics;

namespace Oravine.Game;

/// <summary>How the ground is seen on a globe's disc, north up: which place lies in the middle, in degrees.</summary>
public readonly record struct GroundView(float Longitude, float Latitude)
{
    private const float HighestLatitude = 85;

    public static GroundView operator +(GroundView a, GroundView b) => new(a.Longitude + b.Longitude, a.Latitude + b.Latitude);

    /// <summary>The shortest way from one to the other.</summary>
    public static GroundView operator -(GroundView a, GroundView b) =>
        new(MathF.IEEERemainder(a.Longitude - b.Longitude, 360), a.Latitude - b.Latitude);

    /// <summary>The place of the ground under a point of the disc, told in radii from its middle.</summary>
    public GroundView Under(Vector2 point)
    {
        var (sine, cosine) = MathF.SinCos(Latitude / Sphere.Degrees);
        var near = MathF.Sqrt(Math.Max(0, 1 - point.LengthSquared()));
        return new GroundView(
            Longitude + MathF.Atan2(point.X, near * cosine - point.Y * sine) * Sphere.Degrees,
            MathF.Asin(Math.Clamp(point.Y * cosine + near * sine, -1, 1)) * Sphere.Degrees);
    }

    /// <summary>The view, as near to this one as can be, that shows a place of the ground under a point of the disc.</summary>
    public GroundView WithUnder(Vector2 point, GroundView place)
    {
        // Turned up and down the point runs along a circle, on which two places may have the latitude; or it only comes near to it.
        var near = MathF.Sqrt(Math.Max(0, 1 - point.LengthSquared()));
        var middle = MathF.Atan2(near, point.Y) * Sphere.Degrees;
        var reach = MathF.Max(new Vector2(point.Y, near).Length(), 1e-6f);
        var aside = MathF.Acos(Math.Clamp(MathF.Sin(place.Latitude / Sphere.Degrees) / reach, -1, 1)) * Sphere.Degrees;
        var (one, other) = (middle - aside, middle + aside);
        var latitude = Math.Clamp(
            MathF.Abs(one - Latitude) < MathF.Abs(other - Latitude) ? one : other, -HighestLatitude, HighestLatitude);
        var under = new GroundView(0, latitude).Under(point);
        return new GroundView(place.Longitude - under.Longitude, latitude);
    }
}
