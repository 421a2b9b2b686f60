namespace Oravine.Music;

/// <summary>D minor. Dust over a dry valley; a call goes out and is answered once, from far away.</summary>
public static class Kasei
{
    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 56, beats: 164, seed: 1);

        score.Play(new Wind(), "A4/44 -/50 E4/68", level: -12, distance: 0.6);
        score.Play(Players.Drone(), "D2/32 -/88 D2/36", level: -11, distance: 0.15);
        // It waits while the ground stands on B flat: a semitone so low would growl.
        score.Play(Players.Drone(), "A2/28 -/113 A2/13", at: 4, level: -13, distance: 0.3);

        var ground = Players.Hollow();
        score.Play(ground, """
            p D2/8 Bb1 mp G1 A1 D2 mf F2 | F2 E2 D2 Bb1 mp G1 A1 | p D2 D2 D2 pp D2/14
            """, at: 24, level: -5, distance: 0.2);
        score.Play(ground, """
            p A2/8 Bb2 mp Bb2 C3 A2 mf C3 | C3 C3 A2 Bb2 mp Bb2 E3 | p A2 Bb2 Bb2 pp A2/14
            """, at: 24.5, level: -8, distance: 0.4, side: 0.25);

        var strings = Players.Strings();
        score.Play(strings, """
            pp F3/8 p F3 F3 mp E3 E3 mf G3 | mp G3 G3 F3 mf F3 F3 mp G3 | pp F3 F3 G3 -
            """, at: 25.5, level: -9, distance: 0.5, side: -0.35);
        score.Play(strings, """
            -/8 pp D4 p D4 C4 mp D4 mf D4 | mp A3 C4 C4 mf A3 A3 mp D4 | pp C4 D4 D4 A3/8
            """, at: 26.5, level: -10, distance: 0.55, side: 0.35);
        score.Play(strings, """
            -/16 pp A4/8 p G4 mp F4 mf A4 | mp E4 D4 E4 mf D4 D4 mp C4 | pp E4 - F4 E4/7
            """, at: 27.5, level: -12, distance: 0.6);
        score.Play(Players.Shimmer(), "p A5/14 mf D6/16 p E6/14", at: 64, level: -20, distance: 1);

        score.Play(Players.Solo(), """
            mp -/1 A3 D4 E4/5 | mf A4/3 G4/1 E4/4 | F4/3 E4/1 D4/4
            -/1 A3 D4 f E4 F4/4 | G4/2 A4/1 mf F4 D4/4 | mp E4/6
            """, at: 72, level: -7, distance: 0.5, side: -0.15);

        var bell = Players.Bell();
        score.Play(bell, """
            mp A5/1.5 D6/8.5 p E5/1 mp A5/11 | D6/1.5 C6/6 -/8 p E5/1.5 A5/14.5 | D5/2 E5 A5/16
            """, at: 7, level: -16, distance: 0.75, loose: 0.06);
        score.Play(bell, "mf A4/1 D5 E5 A5/9 mp F5/1 E5 D5/12 | p A5/2 D6/6", at: 121, level: -14, distance: 0.7, loose: 0.05);

        var piece = score.Mix(new Hall(7.5, seed: 11), wet: 1);
        Master.Finish(piece, fadeIn: 1, fadeOut: 9);
        return piece;
    }
}
