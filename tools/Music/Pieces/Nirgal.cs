namespace Oravine.Music;

/// <summary>G major with a raised fourth, in six. The first water: drops, a rill, a stream, drops.</summary>
public static class Nirgal
{
    private const string Spring = """
        G2+D3+B3+D4+F#4+A4 G2+E3+A3+C#4+E4+A4 E2+B2+G3+D4+F#4+B4 C3+G3+B3+E4+F#4+B4
        B2+D3+G3+D4+G4+A4 A2+E3+G3+C4+E4+B4 D3+A3+C4+E4+G4+A4 D3+A3+C4+D4+F#4+A4
        """;

    private const string Shade = """
        Eb3+Bb3+D4+F4+G4+Bb4 D3+F3+Bb3+F4+Bb4+C5 C3+G3+Bb3+Eb4+G4+D5 Bb2+G3+Bb3+D4+G4+D5
        Ab2+Eb3+C4+D4+G4+C5 G2+Eb3+Bb3+Eb4+G4+Bb4 A2+Eb3+G3+C4+Eb4+G4 D3+A3+C4+E4+G4+A4
        """;

    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 132, beats: 378, seed: 2);

        var drops = Players.Harp();
        const string drip = "mf D5/5 mp A5/7 mf B4/4 mp E5/9 A4/5 mf F#5/7 p D5/3 mp B5/8";
        score.Play(drops, drip, at: 3, level: -9, distance: 0.7, loose: 0.08);
        score.Play(drops, drip, at: 335, level: -11, distance: 0.75, loose: 0.08);

        var harp = Players.Harp();
        score.Play(harp, Chords.Broken("mp 0/1 p 2 3 mp 4 p 5 4 - 3 mp 4 p 5 - 3", Spring), at: 48, level: -8, distance: 0.4);
        score.Play(harp, Chords.Broken("p 0/2 - 3/1 4 p 5/4 pp 4/2", Shade), at: 144, level: -7, distance: 0.5);
        score.Play(harp, Chords.Broken("mf 0/1 p 2 3 mp 4 5 p 4 mp 1 p 3 4 mf 5 p 4 3", Spring), at: 240, level: -7, distance: 0.35);

        var strings = Players.Strings();
        score.Play(strings, """
            p G2/48 | G2/12 G2 E2 C2 mp B1 A1 p D2 D2 | pp Eb2 D2 C2 p Bb1 mp Ab1 G1 A1 mf D2
            G2 G2 E2 C2 B1 A1 mp D2 D2 | p G2/36
            """, level: -9, distance: 0.3);
        score.Play(strings, """
            pp D3/46 | p D3/12 E3 D3 E3 mp D3 E3 p G3 A3 | pp Bb2 Bb2 Bb2 p D3 mp C3 Bb2 C3 mf C3
            D3 E3 D3 E3 D3 E3 mp G3 A3 | p D3/34
            """, at: 2, level: -11, distance: 0.45, side: 0.35);
        score.Play(strings, """
            -/44 | pp B3/12 C#4 p B3 B3 mp B3 C4 p C4 C4 | - - - pp G3 p G3 mp Eb3 Eb3 mf G3
            B3 C#4 B3 B3 B3 C4 mp C4 C4 | pp B3/30
            """, at: 4, level: -12, distance: 0.5, side: -0.4);
        score.Play(strings, """
            -/42 | -/12 - pp F#4 F#4 p G4 G4 pp E4 F#4 | - - - - p D4 mp Eb4 Eb4 mf E4
            F#4 E4 F#4 F#4 G4 G4 mp E4 F#4 | pp A4/26
            """, at: 6, level: -13, distance: 0.6, side: 0.1);
        score.Play(Players.Shimmer(), "mp D6/24 mf A5 B5 p E6/18", at: 240, level: -22, distance: 1);

        score.Play(Players.Solo(), """
            mp D4/8 G4/4 | F4/12 | Eb4/8 G4/4 | D4/12 | mf C4/6 D4 | Eb4/8 G4/4 | G4/6 Eb4 | E4/10
            """, at: 144, level: -7, distance: 0.55, side: -0.2);
        score.Play(Players.Flute(), """
            mp D4/2 G4 A4 mf D5/6 | C#5/4 B4/2 A4/6 | G4/2 A4 B4 f F#5/6 | mf E5/4 D5/2 B4/6
            D5/3 B4 G4/6 | A4/2 B4 C5 f E5/6 | mf D5/4 C5/2 mp A4/6 | G4/3 A4/7
            """, at: 240, level: -9, distance: 0.6, side: 0.15);

        var piece = score.Mix(new Hall(5.5, seed: 21), wet: 0.5);
        Master.Finish(piece, fadeIn: 1, fadeOut: 9);
        return piece;
    }
}
