using System.Numerics;

namespace Oravine.Music;

/// <summary>The Fourier transform, in place, for lengths that are powers of two.</summary>
public static class Fourier
{
    public static void Forward(Complex[] values) => Transform(values, -1);

    public static void Inverse(Complex[] values)
    {
        Transform(values, +1);
        for (var i = 0; i < values.Length; i++) values[i] /= values.Length;
    }

    private static void Transform(Complex[] values, int sign)
    {
        var n = values.Length;
        Reorder(values);
        var turns = new Complex[n / 2];
        for (var i = 0; i < turns.Length; i++) turns[i] = Complex.FromPolarCoordinates(1, sign * Math.Tau * i / n);

        for (var half = 1; half < n; half *= 2)
        {
            var stride = n / (2 * half);
            for (var start = 0; start < n; start += 2 * half)
            {
                for (var i = 0; i < half; i++)
                {
                    var even = values[start + i];
                    var odd = values[start + half + i] * turns[i * stride];
                    values[start + i] = even + odd;
                    values[start + half + i] = even - odd;
                }
            }
        }
    }

    private static void Reorder(Complex[] values)
    {
        for (int i = 1, j = 0; i < values.Length; i++)
        {
            var bit = values.Length / 2;
            for (; (j & bit) != 0; bit /= 2) j ^= bit;
            j ^= bit;
            if (i < j) (values[i], values[j]) = (values[j], values[i]);
        }
    }
}
