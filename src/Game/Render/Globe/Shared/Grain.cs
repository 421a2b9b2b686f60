using System.Numerics;
using System.Runtime.CompilerServices;

namespace Oravine.Game;

/// <summary>Gradient noise in space: every point of the lattice has an unrelated random vector of its own.</summary>
public static class Grain
{
    // The largest part of a lattice vector: one octave then deviates by 0.29 and stays within about ±1.
    private const float Reach = 1.5f;

    // Turned before each next octave: lattices that lie parallel show as brick lines.
    private static readonly Matrix4x4 Turn = Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(new(0.52f, 0.31f, 0.79f)), 1.9f);

    /// <summary>A sum of octaves, each 2.03 times finer and <paramref name="gain"/> times as strong as the one before.</summary>
    public static float Sum(Vector3 point, float frequency, int octaves, float gain, uint seed)
    {
        float sum = 0, strength = 1;
        point *= frequency;
        for (var i = 0; i < octaves; i++)
        {
            sum += strength * Octave(point, seed + (uint)i * 0x9E37u);
            point = Vector3.Transform(point, Turn) * 2.03f;
            strength *= gain;
        }
        return sum;
    }

    public static float Octave(Vector3 point, uint seed)
    {
        var corner = new Vector3(MathF.Floor(point.X), MathF.Floor(point.Y), MathF.Floor(point.Z));
        var f = point - corner;
        var fade = f * f * f * (f * (f * 6 - new Vector3(15)) + new Vector3(10));
        var (x, y, z) = ((int)corner.X, (int)corner.Y, (int)corner.Z);

        float Edge(int dy, int dz) => float.Lerp(
            Slope(x, y + dy, z + dz, seed, f - new Vector3(0, dy, dz)),
            Slope(x + 1, y + dy, z + dz, seed, f - new Vector3(1, dy, dz)), fade.X);

        return float.Lerp(
            float.Lerp(Edge(0, 0), Edge(1, 0), fade.Y),
            float.Lerp(Edge(0, 1), Edge(1, 1), fade.Y), fade.Z);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Slope(int x, int y, int z, uint seed, Vector3 away)
    {
        var h = Hash((uint)x * 0x8DA6B343u ^ (uint)y * 0xD8163841u ^ (uint)z * 0xCB1AB31Fu ^ seed * 0x9E3779B9u);
        var vector = new Vector3(h & 1023, h >> 10 & 1023, h >> 20 & 1023) * (2 * Reach / 1023) - new Vector3(Reach);
        return Vector3.Dot(vector, away);
    }

    public static uint Hash(uint h)
    {
        h = (h ^ h >> 16) * 0x7FEB352Du;
        h = (h ^ h >> 15) * 0x846CA68Bu;
        return h ^ h >> 16;
    }
}
