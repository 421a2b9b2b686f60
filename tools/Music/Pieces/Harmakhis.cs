namespace Oravine.Music;

/// <summary>D major. The call of the dry valley again, now under a blue sky, and the whole world answers.</summary>
public static class Harmakhis
{
    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 54, beats: 156, seed: 5);

        score.Play(Players.Drone(), "mp D2/32 -/80 mp D2/40", level: -7, distance: 0.15);
        score.Play(Players.Drone(), "mp A2/26", at: 3, level: -10, distance: 0.3);

        var strings = Players.Strings();
        score.Play(strings, """
            pp D2/8 D2 p B1 G1 E2 A1 | mp F#2 G2 B1 mf C#2 E2 A1 | f D2 D2 mf D2 p D2/12
            """, at: 16, level: -7, distance: 0.25);
        score.Play(strings, """
            pp A2/8 B2 p D3 D3 B2 E3 | mp D3 D3 D3 mf E3 D3 E3 | f A2 B2 mf Bb2 p A2/12
            """, at: 16.5, level: -9, distance: 0.4, side: 0.3);
        score.Play(strings, """
            p A3/8 B3 mp F#3 mf A3 G3 G3 | f F#3 G3 mf F3 pp F#3/11
            """, at: 65, level: -9, distance: 0.5, side: -0.3);
        score.Play(strings, """
            pp A4/44 | p A4/8 mp B4 A4 mf E4 F#4 E4 | f A4 B4 mf A4 p A4/10
            """, at: 20, level: -13, distance: 0.6);
        score.Play(Players.Shimmer(), "pp A5/20 p D6/22 mp A5/14 f F#6/8 mf A5/24", at: 60, level: -19, distance: 1);

        var choir = Players.Choir();
        score.Play(choir, "-/8 pp G3/8 p A3 B3 G3 A3", at: 17, level: -10, distance: 0.6, side: -0.35);
        score.Play(choir, """
            -/16 pp C#4/8 p F#4 F#4 D4 | - - mp C#4 mf C#4 F#4 D4 | f E4 D4 mf D4 p E4/11
            """, at: 18, level: -10, distance: 0.6, side: 0.3);
        score.Play(choir, "f A3/8 D4 mf D4 p A3/10", at: 113, level: -9, distance: 0.6);

        score.Play(Players.Horn(), """
            mp A3/1 D4 E4 mf A4/5 | F#4/2 E4/1 D4/5 | mp A3/1 D4 E4 mf B4/5 | A4/2 F#4/1 D4/5
            mp E4/3 F#4/1 G4/4 | E4/6
            """, at: 24, level: -8, distance: 0.55, side: -0.1);
        score.Play(Players.Solo(), """
            mp -/1 A4 D5 mf E5/5 | F#5/3 D5/1 B4/4 | -/1 D5 C#5 F#4/5 | E4/2 A4 C#5/4
            B4/3 D5/1 f F#5/4 | E5/2 D5/5 -/1 | A4/1 D5 E5 A5/5 | F#5/2 E5/1 D5/5 | mf F5/3 E5/1 D5/4 | mp E5/2 D5/8
            """, at: 64, level: -9, distance: 0.6, side: 0.15);

        var bell = Players.Bell();
        score.Play(bell, "mp A5/1 D6/8 p E5/1.5 A5/9", at: 4, level: -18, distance: 0.75, loose: 0.05);
        score.Play(bell, """
            mf D5/2 A5 E6/4 | D5/2 B5 D6/4 | mp D5/2 Bb5 E6/4 | D5/1 E5 A5 D6/9 | p A5/2 D6/8
            """, at: 112, level: -16, distance: 0.7, loose: 0.04);
        score.Play(Players.Harp(), Chords.Broken("mp 0/0.5 p 1 2 3 4 3 2 1 mp 0 p 1 2 3 mp 4 p 3 2 1", """
            D3+A3+E4+F#4+A4 D3+B3+D4+G4+B4 D3+Bb3+D4+F4+A4
            """), at: 112, level: -10, distance: 0.5);

        var piece = score.Mix(new Hall(7, seed: 51), wet: 0.8);
        Master.Finish(piece, fadeIn: 1, fadeOut: 9);
        return piece;
    }
}
