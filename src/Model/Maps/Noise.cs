/*
 * Makes gradient noise and single random draws from its arguments alone, with no stored state.
 * Octave finds the unit cell round each of eight points, has Slope hash each corner into a
 * gradient and measure it at the point, then blends the corner values along x, y and z by weights
 * from Fade. Draw stands apart and scrambles three integers.
 */
using System.Runtime.Intrinsics;

namespace Oravine.Model;

/// <summary>Smooth noise in space: eight points at a time, the same on every machine.</summary>
internal static class Noise
{
    // Gradients have whole components from 0 to 1023; this brings one octave to about ±1.
    private const float Strength = 1.57f / 511.5f;

    /// <summary>One octave: mean 0, deviation 0.29. Every lattice point has an unrelated random gradient.</summary>
    public static Vector256<float> Octave(Vector256<float> x, Vector256<float> y, Vector256<float> z, int seed)
    {
        // Floor, unlike a cast, keeps offsets between 0 and 1 below zero too: -0.3 lies in cell -1
        // at offset 0.7.
        var (left, low, near) = (Vector256.Floor(x), Vector256.Floor(y), Vector256.Floor(z));
        var (fx, fy, fz) = (x - left, y - low, z - near);
        var ix = Vector256.ConvertToInt32(left) * 0x2C1B3C6D;
        var iy = Vector256.ConvertToInt32(low) * 0x297A2D39;
        var iz = Vector256.ConvertToInt32(near) * 0x1B56C4E9 + Vector256.Create(seed * 0x3C6EF372);
        // Adding the factor once equals multiplying the next cell's number, so neighbouring cells
        // get the same hash for a shared corner and the noise has no seams.
        var (jx, jy, jz) = (ix + Vector256.Create(0x2C1B3C6D), iy + Vector256.Create(0x297A2D39), iz + Vector256.Create(0x1B56C4E9));
        var (gx, gy, gz) = (fx - Vector256<float>.One, fy - Vector256<float>.One, fz - Vector256<float>.One);

        var (u, v, w) = (Fade(fx), Fade(fy), Fade(fz));
        var front = Mix(
            Mix(Slope(ix ^ iy ^ iz, fx, fy, fz), Slope(jx ^ iy ^ iz, gx, fy, fz), u),
            Mix(Slope(ix ^ jy ^ iz, fx, gy, fz), Slope(jx ^ jy ^ iz, gx, gy, fz), u), v);
        var back = Mix(
            Mix(Slope(ix ^ iy ^ jz, fx, fy, gz), Slope(jx ^ iy ^ jz, gx, fy, gz), u),
            Mix(Slope(ix ^ jy ^ jz, fx, gy, gz), Slope(jx ^ jy ^ jz, gx, gy, gz), u), v);
        return Mix(front, back, w) * Strength;
    }

    /// <summary>An even draw from 0 to 1 that depends only on its numbers.</summary>
    public static float Draw(int seed, int index, int purpose)
    {
        var bits = unchecked((uint)(seed * 0x3C6EF372 ^ index * 0x2C1B3C6D ^ purpose * 0x297A2D39));
        bits = (bits ^ bits >> 16) * 0x7FEB352D;
        bits = (bits ^ bits >> 15) * 0x846CA68B;
        // Just the upper 24 bits are kept, which a float holds exactly, so the result stays below
        // 1.
        return ((bits ^ bits >> 16) >> 8) / 16777216f;
    }

    private static Vector256<float> Slope(Vector256<int> cell, Vector256<float> x, Vector256<float> y, Vector256<float> z)
    {
        var bits = (cell ^ Vector256.ShiftRightLogical(cell, 15)) * 0x2C1B3C6D;
        bits = (bits ^ Vector256.ShiftRightLogical(bits, 12)) * 0x297A2D39;
        var tenBits = Vector256.Create(1023);
        var middle = Vector256.Create(511.5f);
        // Three separate groups of ten bits, less 511.5, give components from -511.5 to 511.5.
        var gx = Vector256.ConvertToSingle(Vector256.ShiftRightLogical(bits, 22)) - middle;
        var gy = Vector256.ConvertToSingle(Vector256.ShiftRightLogical(bits, 12) & tenBits) - middle;
        var gz = Vector256.ConvertToSingle(Vector256.ShiftRightLogical(bits, 2) & tenBits) - middle;
        return gx * x + gy * y + gz * z;
    }

    /// <summary>
    /// Goes from 0 to 1 with no slope at either end, so no creases show where cells meet.
    /// </summary>
    private static Vector256<float> Fade(Vector256<float> t) =>
        t * t * t * (t * (t * 6 - Vector256.Create(15f)) + Vector256.Create(10f));

    private static Vector256<float> Mix(Vector256<float> a, Vector256<float> b, Vector256<float> t) => a + (b - a) * t;
}
