using System.Numerics;

namespace Oravine.Music;

/// <summary>
/// A room that never was: its answer to a single clap is noise that dies away, the heights sooner than the middle.
/// </summary>
public sealed class Hall(double seconds, int seed)
{
    private const int Block = 1 << 20;
    private const double Delay = 0.035;
    private const double Onset = 0.09;

    /// <summary>Bands in Hz, how loud each answers, and how long against the hall's own time.</summary>
    private static readonly (double Hertz, double Level, double Length)[] Bands =
    [
        (80, 0.25, 0.45), (160, 0.60, 0.80), (320, 0.95, 1.00), (640, 1.00, 1.00),
        (1280, 0.90, 0.90), (2560, 0.72, 0.70), (5120, 0.45, 0.45), (10240, 0.18, 0.25),
    ];

    public Stereo Answer(Stereo sound)
    {
        var answer = new Stereo(sound.Length);
        Parallel.Invoke(
            () => Convolve(sound.Left, Clap(seed), answer.Left),
            () => Convolve(sound.Right, Clap(seed + 1), answer.Right));
        return answer;
    }

    private Complex[] Clap(int channelSeed)
    {
        var chance = new Random(channelSeed);
        var length = Math.Min(Stereo.Samples(seconds * 1.3), Block / 2);
        var noise = new Complex[Block];
        for (var i = 0; i < length; i++) noise[i] = chance.NextDouble() * 2 - 1;
        Fourier.Forward(noise);

        var clap = new Complex[Block];
        foreach (var (hertz, level, share) in Bands)
        {
            var band = new Complex[Block];
            for (var i = 1; i < Block / 2; i++)
            {
                var octaves = Math.Log2(i * (double)Stereo.Rate / Block / hertz);
                if (Math.Abs(octaves) < 1) band[i] = noise[i] * level * (1 + Math.Cos(Math.PI * octaves));
            }
            Fourier.Inverse(band);
            for (var i = 0; i < length; i++) clap[i] += band[i].Real * Decay(i, seconds * share);
        }

        var energy = Math.Sqrt(clap.Sum(value => value.Real * value.Real));
        for (var i = 0; i < Block; i++) clap[i] /= energy;
        Fourier.Forward(clap);
        return clap;
    }

    /// <summary>Silence, a soft rise, then 60 dB less after <paramref name="time"/> seconds.</summary>
    private static double Decay(int sample, double time)
    {
        var t = (double)sample / Stereo.Rate - Delay;
        if (t < 0) return 0;
        var rise = t < Onset ? Math.Sin(Math.PI / 2 * t / Onset) : 1;
        return rise * Math.Pow(10, -3 * t / time);
    }

    private static void Convolve(float[] sound, Complex[] clap, float[] into)
    {
        const int step = Block / 2;
        var part = new Complex[Block];
        for (var start = 0; start < sound.Length; start += step)
        {
            Array.Clear(part);
            for (var i = 0; i < Math.Min(step, sound.Length - start); i++) part[i] = sound[start + i];
            Fourier.Forward(part);
            for (var i = 0; i < Block; i++) part[i] *= clap[i];
            Fourier.Inverse(part);
            for (var i = 0; i < Math.Min(Block, into.Length - start); i++) into[start + i] += (float)part[i].Real;
        }
    }
}
