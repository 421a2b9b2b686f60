namespace Oravine.Music;

/// <summary>Gathers what all parts of a piece play and sets them into one room.</summary>
public sealed class Score(double beatsPerMinute, double beats, int seed)
{
    /// <summary>Room for the last tones to die away.</summary>
    private const double Tail = 8;

    private readonly Stereo near = New(beats * 60 / beatsPerMinute);
    private readonly Stereo far = New(beats * 60 / beatsPerMinute);
    private readonly Random chance = new(seed);

    /// <param name="line">What to play, as <see cref="Line"/> reads it.</param>
    /// <param name="at">The beat on which the line begins.</param>
    /// <param name="level">Decibels.</param>
    /// <param name="distance">0 at the ear, 1 only heard through the hall.</param>
    /// <param name="side">-1 left, 1 right.</param>
    /// <param name="loose">How far, in seconds, the player strays from the beat.</param>
    public void Play(
        Instrument instrument, string line, double at = 0, double level = 0, double distance = 0.5, double side = 0, double loose = 0.02)
    {
        var seat = new Seat(near, far, Stereo.Gain(level), distance, side);
        foreach (var note in Line.Read(line))
        {
            instrument.Play(note with
            {
                Start = (note.Start + at) * 60 / beatsPerMinute + loose * chance.NextDouble(),
                Length = note.Length * 60 / beatsPerMinute,
                Strength = note.Strength * (0.82 + 0.18 * chance.NextDouble()),
            }, seat, chance);
        }
    }

    public Stereo Mix(Hall hall, double wet)
    {
        Filter.HighPass(110).Run(far.Left);
        Filter.HighPass(110).Run(far.Right);
        var mix = hall.Answer(far);
        mix.Scale(_ => Stereo.Gain(wet));
        mix.Add(near);
        return mix;
    }

    /// <summary>A piece that is heard again and again, without a seam.</summary>
    public Stereo Round(Hall hall) => Master.Round(Mix(hall, wet: 0.8), beats * 60 / beatsPerMinute);

    private static Stereo New(double seconds) => new(Stereo.Samples(seconds + Tail));
}
