namespace Oravine.Music;

/// <summary>Thin air over stone. The tone it is given is where it whistles; it wanders round it.</summary>
public sealed class Wind : Instrument
{
    private const double Gusts = 0.11;

    public override void Play(Note note, Seat seat, Random chance)
    {
        var start = Stereo.Samples(note.Start);
        var end = Math.Min(seat.Length - start, Stereo.Samples(note.Length));
        var left = new Gust(chance.NextDouble());
        var right = new Gust(chance.NextDouble());
        for (var i = 0; i < end; i++)
        {
            var t = (double)i / Stereo.Rate;
            var swell = Math.Pow(Math.Sin(Math.PI * t / note.Length), 0.7) * note.Strength;
            var noise = chance.NextDouble() * 2 - 1;
            seat.Play(start + i,
                swell * left.Next(note.Hertz, t, noise + chance.NextDouble() * 2 - 1),
                swell * right.Next(note.Hertz, t, noise + chance.NextDouble() * 2 - 1));
        }
    }

    /// <summary>One ear's air: noise through a narrow opening that drifts.</summary>
    private sealed class Gust(double phase)
    {
        private double low, band;

        public double Next(double hertz, double t, double noise)
        {
            var drift = Math.Sin(Math.Tau * (phase + Gusts * t)) + 0.6 * Math.Sin(Math.Tau * (phase * 3 + Gusts * 0.37 * t));
            var tuned = 2 * Math.Sin(Math.PI * hertz * Math.Pow(2, 0.45 * drift) / Stereo.Rate);
            low += tuned * band;
            band += tuned * (noise - low - 0.35 * band);
            return band * 0.1 * (0.65 + 0.25 * drift);
        }
    }
}
