namespace Oravine.Music;

/// <summary>C minor. Lights on the dark half: a slow pulse, and voices that seem to come from below the clouds.</summary>
public static class NightSide
{
    private const string Dusk = "C3+G3+D4+Eb4+G4 Ab2+Eb3+C4+Eb4+G4 G2+Eb3+Bb3+F4+G4 Bb2+F3+Bb3+Eb4+F4";

    private const string Streets = $"{Dusk} C3+G3+D4+Eb4+G4 Ab2+Eb3+C4+Eb4+G4 F2+C3+Ab3+Eb4+G4 G2+D3+Bb3+D4+F4";

    private const string Clouds = """
        Db3+Ab3+C4+F4+G4 C3+Ab3+C4+Eb4+Ab4 Bb2+F3+C4+Db4+F4 Ab2+F3+C4+F4+Ab4
        Gb2+Db3+Bb3+C4+F4 F2+Db3+Ab3+Db4+F4 Eb3+Bb3+Db4+F4+Ab4 G2+D3+C4+D4+F4
        """;

    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 76, beats: 240, seed: 4);

        var pulse = Players.Pulse();
        const string calm = "mp 0/1 -/0.5 p 2 -/1 mp 3/1.5 -/0.5 p 1/1 -/2";
        const string awake = "mf 0/0.5 - p 2 - - mp 3 - p 4 mp 1 - - p 2 - mp 3 - -";
        score.Play(pulse, Chords.Broken(calm, Dusk), at: 8, level: -7, distance: 0.5, loose: 0.01);
        score.Play(pulse, Chords.Broken(awake, Streets), at: 40, level: -7, distance: 0.4, loose: 0.01);
        score.Play(pulse, Chords.Broken("p 0/3 - pp 3/2", Clouds), at: 104, level: -7, distance: 0.6, loose: 0.01);
        score.Play(pulse, Chords.Broken(awake, Streets), at: 168, level: -6, distance: 0.4, loose: 0.01);
        score.Play(pulse, "mp C3/1.5 G3/2 p D4/1.5 Eb4/3", at: 232, level: -7, distance: 0.5, loose: 0.01);

        score.Play(Players.Drone(), """
            p C2/40 | mp C2/8 Ab1 G1 Bb1 C2 Ab1 F2 G1 | p Db2 C2 Bb1 Ab1 mp Gb2 F2 Eb2 mf G1
            C2 Ab1 G1 Bb1 mp C2 Ab1 F2 G1 | p C2/7
            """, level: -6, distance: 0.15);

        var choir = Players.Choir();
        score.Play(choir, """
            -/16 pp Eb3/8 F3 | p Eb3 Eb3 Eb3 F3 Eb3 Eb3 Eb3 F3
            mp F3 Eb3 Db3 C3 mf Db3 Db3 Bb2 C3 | mp Eb3 Eb3 Eb3 F3 Eb3 Eb3 p Eb3 F3 pp G3/6
            """, at: 8, level: -9, distance: 0.55, side: 0.3);
        score.Play(choir, """
            -/32 | pp G3/8 G3 p Bb3 Bb3 G3 G3 Ab3 Bb3
            mp Ab3 Ab3 Ab3 F3 mf Bb3 Ab3 Ab3 F3 | mp G3 G3 Bb3 Bb3 G3 G3 p Ab3 Bb3 pp C4/5
            """, at: 9, level: -10, distance: 0.6, side: -0.35);
        score.Play(choir, """
            -/32 pp D4/8 C4 p G4 F4
            mp C4 C4 C4 C4 mf C4 Db4 f F4 mf D4 | mp D4 C4 F4 Eb4 p D4 C4 G4 F4 pp D4/4
            """, at: 42, level: -10, distance: 0.65);
        score.Play(Players.Shimmer(), "p C6/22 mf F5/20 mp C6/16 p G5/18", at: 108, level: -20, distance: 1);

        score.Play(Players.Horn(), """
            mp G3/1 C4 D4 mf G4/5 | Eb4/2 D4/1 C4/5 | Bb3/1 Eb4 F4 f Bb4/5 | mf G4/2 F4/1 Eb4/5
            D4/4 Eb4/2 G4 | f C5/6 mf Bb4/2 | Ab4/4 G4 | mp F4/3 D4/5 | p C4/6
            """, at: 168, level: -8, distance: 0.55, side: 0.1);
        score.Play(Players.Bell(), """
            p -/3 G5/13 mp C6/10 p D5/6 | mp F5/16 C6/9 G5/7 | mf F5/14 Ab5/10 mp D5/8
            """, at: 72, level: -19, distance: 0.8, loose: 0.05);

        var piece = score.Mix(new Hall(6.5, seed: 41), wet: 0.75);
        Master.Finish(piece, fadeIn: 1, fadeOut: 9);
        return piece;
    }
}
