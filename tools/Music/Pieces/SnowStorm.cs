namespace Oravine.Music;

/// <summary>E minor, very high and very low, with nothing between them that could warm anybody.</summary>
public static class SnowStorm
{
    public static Stereo Play()
    {
        var score = new Score(beatsPerMinute: 60, beats: 64, seed: 12);
        score.Play(Players.Drone(), "mp E2/24 C2/12 D2/12 E2/14", level: -8, distance: 0.3);

        var shimmer = Players.Shimmer();
        score.Play(shimmer, "p B5/14 mp F#6/12 p E6/14 mp G6/10 p B5/12", level: -16, distance: 1, side: -0.4);
        score.Play(shimmer, "p E6/12 mp D6/14 p B5/12 mp E6/12 p F#6/10", at: 3, level: -17, distance: 1, side: 0.4);
        score.Play(Players.Choir(), "pp -/8 B3/12 p C4/10 A3/10 pp B3/16", level: -10, distance: 0.8);
        score.Play(Players.Solo(), "p -/16 E5/2 F#5 B5/6 -/4 | G5/3 F#5 D5/6 -/4 | E5/10", level: -13, distance: 0.85, side: 0.1);
        score.Play(Players.Bell(), "p B6/5 E6/7 F#6/9 B5/6 G6/8 D6/9 E6/12", at: 4, level: -21, distance: 0.9, loose: 0.15);
        return score.Round(new Hall(8, seed: 62));
    }
}
