namespace Oravine.Music;

/// <summary>C minor with a low second step: the ground itself moves, slowly, and the horns only watch.</summary>
public static class Lava
{
    private const string Ground = "C2+G2+C3+Eb3+G3 Db2+Ab2+C3+F3+Ab3 C2+G2+C3+Eb3+G3 Bb1+F2+Db3+F3+Ab3";

    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 66, beats: 64, seed: 13);
        score.Play(Players.Drone(), "mf C2/16 Db2 C2 Bb1/14", level: -6, distance: 0.15);
        var pulse = Players.Pulse();
        score.Play(pulse, Chords.Broken("mp 0/1 - p 0 1 mp 0 - p 2 1", Ground), level: -7, distance: 0.4, loose: 0.01);
        score.Play(pulse, Chords.Broken("mp 0/1 - p 0 2 mp 0 - p 3 1", Ground), at: 32, level: -7, distance: 0.4, loose: 0.01);

        var strings = Players.Strings();
        score.Play(strings, "mp C3/16 Db3 Eb3 Db3/14", level: -9, distance: 0.4, side: -0.25);
        score.Play(strings, "p G3/16 Ab3 mp G3 F3/14", at: 0.5, level: -10, distance: 0.5, side: 0.25);
        score.Play(Players.Horn(), "mp -/8 C4/3 Db4 G3/8 -/2 | Ab3/3 G3 Db4/2 C4/10 -/4 | mf Eb4/3 Db4 C4/10", level: -9, distance: 0.7);
        return score.Round(new Hall(6, seed: 63));
    }
}
