using System.Numerics;

namespace Oravine.Game;

/// <summary>Places on a unit globe: y to the north pole, z to longitude 0.</summary>
public static class Sphere
{
    public const float Degrees = 180 / MathF.PI;

    public static Vector3 Direction(float longitude, float latitude)
    {
        var (sinL, cosL) = MathF.SinCos(longitude / Degrees);
        var (sinP, cosP) = MathF.SinCos(latitude / Degrees);
        return new(cosP * sinL, sinP, cosP * cosL);
    }

    /// <summary>The place under a point of a map: u 0 to 1 from west to east, v from the south pole to the north pole.</summary>
    public static Vector3 Point(float u, float v) => Direction(360 * u - 180, 180 * v - 90);

    /// <summary>The point of a map over a place, both parts from 0 to 1.</summary>
    public static (float U, float V) Place(Vector3 ground) =>
        (MathF.Atan2(ground.X, ground.Z) / MathF.Tau + 0.5f, MathF.Asin(Math.Clamp(ground.Y, -1, 1)) / MathF.PI + 0.5f);
}
