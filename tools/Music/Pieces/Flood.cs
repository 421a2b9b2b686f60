namespace Oravine.Music;

/// <summary>A minor. Nothing but water: long waves, and a bell that somebody forgot to take along.</summary>
public static class Flood
{
    private const string Waves = "A2+E3+B3+C4+E4 F2+C3+A3+C4+G4 D2+A2+F3+C4+E4 E2+B2+G3+B3+D4";

    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 60, beats: 64, seed: 11);
        score.Play(Players.Drone(), "mp A1/16 F1 D2 E2/14", level: -7, distance: 0.2);
        var harp = Players.Harp();
        score.Play(harp, Chords.Broken("p 0/1 1 2 mp 3 4 p 3 2 1", Waves), level: -9, distance: 0.5, side: -0.2);
        score.Play(harp, Chords.Broken("p 0/1 1 2 mp 4 3 p 4 2 1", Waves), at: 32, level: -9, distance: 0.5, side: -0.2);

        var strings = Players.Strings();
        score.Play(strings, "p A3/8 A3 F3 G3 mp A3 C4 A3 p G3/6", level: -10, distance: 0.5, side: 0.25);
        score.Play(strings, "p E4/8 C4 C4 B3 mp E4 G4 F4 p E4/6", at: 0.5, level: -12, distance: 0.6, side: -0.3);
        score.Play(Players.Bell(), "mp E5/13 B5/11 p C6/12 mp A5/10 E5/12", at: 6, level: -19, distance: 0.9, loose: 0.1);
        return score.Round(new Hall(7, seed: 61));
    }
}
