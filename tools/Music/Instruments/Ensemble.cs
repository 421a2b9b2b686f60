using System.Numerics;

namespace Oravine.Music;

/// <summary>
/// Many players on one tone. Each overtone is a narrow band of noise instead of a line, so the sound lives and never beats;
/// it is made once for a pitch and repeats without a seam.
/// </summary>
public sealed class Ensemble(Func<double, double, double> overtone) : Instrument
{
    private const int Length = 1 << 19;
    private const double Highest = 12000;
    private const int Step = 32;

    private readonly Dictionary<double, Stereo> tones = [];

    /// <summary>Cents by which the players differ.</summary>
    public double Spread { get; init; } = 22;

    /// <summary>Seconds to swell and to fade.</summary>
    public double Attack { get; init; } = 2.5;
    public double Release { get; init; } = 4;

    /// <summary>Overtones that are let through at the height of a swell.</summary>
    public double Openness { get; init; } = 8;

    /// <summary>Cents; it sets in as a tone is held.</summary>
    public double Vibrato { get; init; }

    /// <summary>Hz up to which a plain wave outweighs the noise: high for one player, low for many.</summary>
    public double Firm { get; init; } = 260;

    /// <summary>How much a held tone ebbs and flows.</summary>
    public double Breath { get; init; } = 0.2;

    public override void Play(Note note, Seat seat, Random chance)
    {
        if (!tones.TryGetValue(note.Hertz, out var tone)) tones[note.Hertz] = tone = Tone(note.Hertz);

        // Low tones come and go faster, or neighbours would growl while they overlap.
        var haste = Math.Clamp(note.Hertz / 220, 0.3, 1);
        var start = Stereo.Samples(note.Start);
        var end = Math.Min(seat.Length - start, Stereo.Samples(note.Length + Release * haste));
        var pace = 0.09 + 0.06 * chance.NextDouble();
        var phase = chance.NextDouble();
        // By the clock, not by the note: a tone that is played again joins the one before without a dip.
        double place = start % Length;
        double left = 0, right = 0, gain = 0, rise = 0, passed = 0;
        for (var i = 0; i < end; i++)
        {
            var t = (double)i / Stereo.Rate;
            if (i % Step == 0)
            {
                var swell = Swell(t + (double)Step / Stereo.Rate, note.Length, haste)
                    * (1 - Breath * (0.5 + 0.5 * Math.Cos(Math.Tau * (phase + pace * t)))) * note.Strength;
                rise = (swell - gain) / Step;
                passed = 1 - Math.Exp(-Math.Tau * note.Hertz * (0.8 + Openness * swell) / Stereo.Rate);
            }

            var at = (int)place;
            var between = place - at;
            gain += rise;
            left += passed * (Between(tone.Left, at, between) - left);
            right += passed * (Between(tone.Right, at, between) - right);
            seat.Play(start + i, left * gain, right * gain);

            place += Vibrato == 0 ? 1 : 1 + Vibrato / 1731 * Math.Sin(Math.Tau * 4.7 * t) * Math.Clamp(t - 0.6, 0, 1);
            if (place >= Length) place -= Length;
        }
    }

    private double Swell(double t, double length, double haste)
    {
        var rise = Math.Min(1, t / Math.Min(Attack * haste, length));
        var fall = Math.Clamp(1 - (t - length) / (Release * haste), 0, 1);
        return Ease(rise) * Ease(fall);
    }

    private static double Ease(double share) => 0.5 - 0.5 * Math.Cos(Math.PI * share);

    private static double Between(float[] values, int at, double share) =>
        values[at] + share * (values[(at + 1) % Length] - values[at]);

    private Stereo Tone(double hertz)
    {
        const double binWidth = (double)Stereo.Rate / Length;
        var chance = new Random((int)(hertz * 100));
        var left = new Complex[Length];
        var right = new Complex[Length];
        for (var n = 1; n * hertz < Highest; n++)
        {
            var centre = n * hertz / binWidth;
            var width = Math.Max(2, centre * (Math.Pow(2, Spread / 1200) - 1));
            var height = overtone(n, n * hertz);
            // Noise alone would come and go; a plain wave in its midst keeps the lows firm.
            var firm = 1 / (1 + Math.Pow(n * hertz / Firm, 2));
            var wave = Complex.FromPolarCoordinates(height * firm, Math.Tau * chance.NextDouble());
            left[(int)Math.Round(centre)] += wave;
            right[(int)Math.Round(centre)] += wave;
            for (var bin = (int)(centre - 3 * width); bin < centre + 3 * width; bin++)
            {
                var value = height * (1 - firm) / Math.Sqrt(width) * Math.Exp(-Math.Pow((bin - centre) / width, 2));
                var angle = Math.Tau * chance.NextDouble();
                // The lows stand in the middle, the heights all round.
                var apart = Math.Clamp(bin * binWidth / 900 - 0.15, 0, 1) * Math.PI * (chance.NextDouble() * 2 - 1);
                left[bin] += Complex.FromPolarCoordinates(value, angle - apart / 2);
                right[bin] += Complex.FromPolarCoordinates(value, angle + apart / 2);
            }
        }

        var tone = new Stereo(Length);
        Parallel.Invoke(() => Sound(left, tone.Left), () => Sound(right, tone.Right));
        return tone;
    }

    /// <summary>Brings a spectrum to sound, at the same power whatever the pitch.</summary>
    private static void Sound(Complex[] spectrum, float[] into)
    {
        Fourier.Inverse(spectrum);
        var power = Math.Sqrt(spectrum.Average(value => value.Real * value.Real));
        for (var i = 0; i < into.Length; i++) into[i] = (float)(spectrum[i].Real / power * 0.1);
    }
}
