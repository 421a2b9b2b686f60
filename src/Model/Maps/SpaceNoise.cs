using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Oravine.Model;

/// <summary>Smooth noise in space, eight points at a time. Only exactly defined operations: the same on every machine.</summary>
internal static class SpaceNoise
{
    // Gradients have whole components of 32 bits; this brings one octave to about ±1.
    private const float Strength = 1.57f / int.MaxValue;

    /// <summary>One octave: mean 0, deviation 0.29. Every lattice point has an unrelated random gradient.</summary>
    public static Vector256<float> Octave(Vector256<float> x, Vector256<float> y, Vector256<float> z, int seed)
    {
        var (left, low, near) = (Vector256.Floor(x), Vector256.Floor(y), Vector256.Floor(z));
        var (fx, fy, fz) = (x - left, y - low, z - near);
        var (gx, gy, gz) = (fx - Vector256<float>.One, fy - Vector256<float>.One, fz - Vector256<float>.One);
        var (ix, iy, iz) = (Vector256.ConvertToInt32(left), Vector256.ConvertToInt32(low), Vector256.ConvertToInt32(near));
        var (x0, x1) = (Scatter(ix, seed), Scatter(ix + Vector256<int>.One, seed));
        var (y0, y1) = (Scatter(iy, seed + 0x3779), Scatter(iy + Vector256<int>.One, seed + 0x3779));
        var (z0, z1) = (Scatter(iz, seed + 0x6EF3), Scatter(iz + Vector256<int>.One, seed + 0x6EF3));

        var (u, v, w) = (Fade(fx), Fade(fy), Fade(fz));
        var (c00, c10, c01, c11) = (x0 ^ y0, x1 ^ y0, x0 ^ y1, x1 ^ y1);
        var front = Mix(
            Mix(Slope(c00 ^ z0, fx, fy, fz), Slope(c10 ^ z0, gx, fy, fz), u),
            Mix(Slope(c01 ^ z0, fx, gy, fz), Slope(c11 ^ z0, gx, gy, fz), u), v);
        var back = Mix(
            Mix(Slope(c00 ^ z1, fx, fy, gz), Slope(c10 ^ z1, gx, fy, gz), u),
            Mix(Slope(c01 ^ z1, fx, gy, gz), Slope(c11 ^ z1, gx, gy, gz), u), v);
        return Mix(front, back, w) * Strength;
    }

    /// <summary>An even draw from 0 to 1 that depends only on its numbers.</summary>
    public static float Draw(int seed, int index, int purpose)
    {
        var bits = unchecked((uint)(seed * 0x3C6EF372 ^ index * 0x2C1B3C6D ^ purpose * 0x297A2D39));
        bits = (bits ^ bits >> 16) * 0x7FEB352D;
        bits = (bits ^ bits >> 15) * 0x846CA68B;
        return ((bits ^ bits >> 16) >> 8) / 16777216f;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<int> Scatter(Vector256<int> cell, int seed)
    {
        var bits = (cell + Vector256.Create(seed)) * 0x2C1B3C6D;
        return (bits ^ Vector256.ShiftRightLogical(bits, 15)) * 0x297A2D39;
    }

    /// <summary>The gradient of a lattice point, its components cut from one mixed number, times the way to it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Slope(Vector256<int> corner, Vector256<float> x, Vector256<float> y, Vector256<float> z)
    {
        var bits = (corner ^ Vector256.ShiftRightLogical(corner, 14)) * 0x1B56C4E9;
        bits ^= Vector256.ShiftRightLogical(bits, 16);
        var sum = Vector256.ConvertToSingle(bits) * x;
        sum = Vector256.FusedMultiplyAdd(Vector256.ConvertToSingle(Vector256.ShiftLeft(bits, 11)), y, sum);
        return Vector256.FusedMultiplyAdd(Vector256.ConvertToSingle(Vector256.ShiftLeft(bits, 22)), z, sum);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Fade(Vector256<float> t)
    {
        var bend = Vector256.FusedMultiplyAdd(t, Vector256.Create(6f), Vector256.Create(-15f));
        return Vector256.FusedMultiplyAdd(t, bend, Vector256.Create(10f)) * t * t * t;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Mix(Vector256<float> a, Vector256<float> b, Vector256<float> t) =>
        Vector256.FusedMultiplyAdd(b - a, t, a);
}
