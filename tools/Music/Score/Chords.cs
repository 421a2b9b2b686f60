namespace Oravine.Music;

public static class Chords
{
    /// <summary>
    /// Breaks each chord into the same figure. A number in the figure is a tone of the chord, counted from its lowest:
    /// "0/1 2 1" over "C3+E3+G3" is "C3/1 G3 E3".
    /// </summary>
    public static string Broken(string figure, string chords) => string.Join(' ', Line.Words(chords).Select(chord =>
    {
        var tones = chord.Split('+');
        return string.Join(' ', Line.Words(figure).Select(step => char.IsAsciiDigit(step[0]) ? tones[step[0] - '0'] + step[1..] : step));
    }));
}
