using System.Numerics;

namespace Oravine.Music;

/// <summary>One way in which a struck thing rings: pitch, loudness and length, each against the tone's own.</summary>
public readonly record struct Ring(double Ratio, double Level, double Length);

/// <summary>A bell, a string, a bar of glass: tones that are struck once and die away.</summary>
public sealed class Struck(params Ring[] rings) : Instrument
{
    /// <summary>Seconds until middle C has faded by 60 dB; higher tones fade sooner.</summary>
    public double Seconds { get; init; } = 8;

    /// <summary>Seconds of the blow; a soft one has no click.</summary>
    public double Touch { get; init; } = 0.004;

    /// <summary>Hz between the two halves of each ring, which makes it shimmer.</summary>
    public double Shimmer { get; init; } = 0.25;

    /// <summary>Seconds in which a tone is silenced when its time is over; by default it rings on.</summary>
    public double Damper { get; init; } = double.PositiveInfinity;

    /// <summary>How far to the sides tones stray.</summary>
    public double Width { get; init; } = 0.5;

    /// <summary>Further soft blows, as from the walls of a canyon.</summary>
    public int Echoes { get; init; }
    public double EchoAfter { get; init; } = 0.6;

    public override void Play(Note note, Seat seat, Random chance)
    {
        var side = Width * (chance.NextDouble() * 2 - 1);
        for (var echo = 0; echo <= Echoes; echo++)
        {
            Strike(note with
            {
                Start = note.Start + echo * EchoAfter,
                Strength = note.Strength * Math.Pow(0.5, echo),
            }, seat, side * (echo % 2 == 0 ? 1 : -1), 1 + 0.6 * echo);
        }
    }

    private void Strike(Note note, Seat seat, double side, double softness)
    {
        var start = Stereo.Samples(note.Start);
        var seconds = Seconds * Math.Pow(261.6 / note.Hertz, 0.4);
        foreach (var ring in rings)
        {
            var hertz = note.Hertz * ring.Ratio;
            if (hertz > 12000) continue;

            var fade = Math.Pow(10, -3 / (seconds * ring.Length * Stereo.Rate));
            var level = 0.25 * note.Strength * ring.Level * Math.Pow(ring.Ratio, 1 - softness);
            var first = Complex.FromPolarCoordinates(level * (1 - side) / 2, 0);
            var second = Complex.FromPolarCoordinates(level * (1 + side) / 2, 0);
            var turn = Complex.FromPolarCoordinates(fade, Math.Tau * (hertz - Shimmer / 2) / Stereo.Rate);
            var otherTurn = Complex.FromPolarCoordinates(fade, Math.Tau * (hertz + Shimmer / 2) / Stereo.Rate);
            var end = Math.Min(seat.Length - start, Stereo.Samples(seconds * ring.Length * 1.3));
            var held = note.Length * Stereo.Rate;
            var touch = Touch * Stereo.Rate * softness;
            for (var i = 0; i < end; i++)
            {
                first *= turn;
                second *= otherTurn;
                var blow = i < touch ? Math.Sin(Math.PI / 2 * i / touch) : 1;
                if (i > held) blow = Math.Exp((held - i) / (Damper * Stereo.Rate));
                var left = first.Imaginary + 0.35 * second.Imaginary;
                var right = second.Imaginary + 0.35 * first.Imaginary;
                seat.Play(start + i, left * blow, right * blow);
            }
        }
    }
}
