using System.Runtime.Intrinsics;

namespace Oravine.Model;

/// <summary>Noise of several octaves over the unit sphere, each 2.03 times finer and <paramref name="Gain"/> times as strong.</summary>
internal readonly record struct NoiseField(float Frequency, int Octaves, float Gain, int Seed, bool Ridged = false)
{
    /// <summary>Fills a row of values for a row of points; lengths are multiples of eight.</summary>
    public void Fill(ReadOnlySpan<float> x, ReadOnlySpan<float> y, ReadOnlySpan<float> z, Span<float> values)
    {
        for (var i = 0; i < values.Length; i += Vector256<float>.Count)
        {
            At(Eight(x) * Frequency, Eight(y) * Frequency, Eight(z) * Frequency).CopyTo(values[i..]);

            Vector256<float> Eight(ReadOnlySpan<float> row) => Vector256.Create(row[i..]);
        }
    }

    private Vector256<float> At(Vector256<float> x, Vector256<float> y, Vector256<float> z)
    {
        var sum = Vector256<float>.Zero;
        var strength = 1f;
        var whole = 0f;
        for (var octave = 0; octave < Octaves; octave++)
        {
            var value = SpaceNoise.Octave(x, y, z, Seed * 64 + octave);
            if (Ridged)
            {
                value = Vector256.Max(Vector256<float>.Zero, Vector256<float>.One - Vector256.Abs(value) * 2);
                value *= value;
            }

            sum += value * strength;
            whole += strength;
            strength *= Gain;
            // 2.03 times a turn by 1.9 rad about the axis (2, 3, 6)/7: octaves whose lattices agree would show lines.
            (x, y, z) = (
                x * -0.43699f - y * 1.31763f + z * 1.48115f,
                x * 1.97549f - y * 0.16288f + z * 0.43794f,
                x * -0.16542f + y * 1.53565f + z * 1.31731f);
        }

        return Ridged ? sum * (1 / whole) : sum;
    }
}
