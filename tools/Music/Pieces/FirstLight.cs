namespace Oravine.Music;

/// <summary>C major, in three. A piano behind felt in an empty station, while the sun comes over the rim.</summary>
public static class FirstLight
{
    private const string Bass = "F2/3 E2 F2 E2 D2 G2 C3 A2 | F2 E2 A2 G2 D2 G2 C3 C2";

    private const string Left = """
        -/1 A3+C4+E4/2 -/1 G3+B3+D4/2 -/1 A3+C4+E4/2 -/1 G3+B3+D4/2
        -/1 F3+A3+C4/2 -/1 F3+A3+C4/2 -/1 E3+G3+B3/2 -/1 E3+G3+C4/2
        -/1 A3+C4+E4/2 -/1 G3+B3+D4/2 -/1 E3+G3+B3/2 -/1 E3+A3+C4/2
        -/1 F3+A3+C4/2 -/1 F3+C4+D4/2 -/1 E3+G3+D4/2 -/1 G3+E4/2
        """;

    private const string Right = """
        -/1 mp G4 C5 | mf D5/2 G5/1 | E5/3 | -/1 mp D5 B4 | mf C5/2 E5/1 | D5/3 | -/1 mp G4 B4 | C5/3
        -/1 mp G4 C5 | mf D5/2 G5/1 | f A5/2 mf G5/1 | E5/3 | -/1 F5 E5 | D5/2 mp C5/1 | C5/1 D5 G4 | -/3
        """;

    private const string Middle = """
        Bb2+F3+A3+D4+E4 A2+E3+G3+C4+E4 F2+C3+A3+C4+G4 E2+C3+G3+C4+D4
        Bb2+F3+A3+D4+E4 A2+F3+A3+C4+G4 D2+A2+F3+C4+E4 G2+D3+F3+C4+D4
        """;

    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 58, beats: 174, seed: 3);

        var piano = Players.Piano();
        score.Play(piano, "F2/3 E2 F2 E2", level: -10, distance: 0.35);
        score.Play(piano, "-/1 A3+C4+E4/2 -/1 G3+B3+D4/2 -/1 A3+C4+E4/2 -/1 G3+B3+D4/2", level: -14, distance: 0.45);
        foreach (var verse in new[] { 12, 108 })
        {
            score.Play(piano, Bass, at: verse, level: -10, distance: 0.35);
            score.Play(piano, Left, at: verse, level: -14, distance: 0.4);
            score.Play(piano, Right, at: verse, level: -7, distance: 0.35, side: 0.1);
        }
        score.Play(Players.Piano(damper: 3), Chords.Broken("mf 0/1 mp 1 2 3 4 2", Middle), at: 60, level: -11, distance: 0.4);
        score.Play(piano, "mp F2/3 E2 F2 C2/9", at: 156, level: -10, distance: 0.4);
        score.Play(piano, "-/1 p A3+C4+E4/2 -/1 G3+B3+D4/2 -/1 A3+C4+E4/2 -/1 G3+D4/8", at: 156, level: -12, distance: 0.45);
        score.Play(piano, "p E4+B4/7", at: 167, level: -12, distance: 0.45);

        // E and G belong to every chord of the verse, so the strings may simply stay.
        var strings = Players.Strings();
        score.Play(strings, "-/12 pp E4/33 | p D4/6 C4 A3 G3 D4 C4 F3 F3 | mp E4/45 pp E4/13", at: 14, level: -10, distance: 0.6, side: -0.3);
        score.Play(strings, "-/24 pp G3/20 | p F3/6 E3 C3 C3 F3 mp F3 A2 D3 | G3/44 pp G3/13", at: 15, level: -10, distance: 0.5, side: 0.3);
        score.Play(strings, "p Bb1/6 A1 F2 E2 mp Bb1 A1 D2 G1", at: 60, level: -10, distance: 0.3);
        score.Play(strings, "mp G4/12 A4/9 G4 E5/12 p B4/5", at: 109, level: -15, distance: 0.7);
        score.Play(Players.Shimmer(), "p G5/20 mf E6/18 p D6/12", at: 104, level: -22, distance: 1);

        score.Play(Players.Solo(), """
            mp -/2 D4 A4 | G4/4 E4/2 | F4/2 A4 C5 | mf B4/2 G4/4
            mp -/2 F4 A4 | mf C5/4 A4/2 | f E5/4 mf C5/2 | D5/5
            """, at: 60, level: -8, distance: 0.6, side: 0.2);
        score.Play(Players.Bell(), "p -/4 G5/11 E5/9 | mp G5/12 C6/12 | p -/3 B5/9", at: 108, level: -21, distance: 0.8, loose: 0.05);

        var piece = score.Mix(new Hall(4.5, seed: 31), wet: 0.6);
        Master.Finish(piece, fadeIn: 0.05, fadeOut: 9);
        return piece;
    }
}
