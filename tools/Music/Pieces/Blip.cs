namespace Oravine.Music;

/// <summary>What a button says: a fingertip on glass, over before it is noticed.</summary>
public static class Blip
{
    private const double Seconds = 0.16;

    public static Stereo Play()
    {
        var sound = new Stereo(Stereo.Samples(Seconds));
        var seat = new Seat(sound, new Stereo(sound.Length), level: 1, distance: 0, side: 0);
        var glass = new Struck(new(1, 1, 1), new(2.01, 0.35, 0.5), new(3.7, 0.08, 0.2)) { Seconds = 0.22, Touch = 0.002, Width = 0 };
        glass.Play(new Note(Line.Hertz("A5"), 0, Seconds), seat, new Random(0));
        glass.Play(new Note(Line.Hertz("E6"), 0.018, Seconds, 0.5), seat, new Random(0));

        var highest = sound.Left.Max(Math.Abs);
        sound.Scale(i => Stereo.Gain(-12) / highest * Math.Min(1, (sound.Length - 1 - i) / (0.04 * Stereo.Rate)));
        return sound;
    }
}
