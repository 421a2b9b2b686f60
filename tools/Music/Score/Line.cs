namespace Oravine.Music;

/// <summary>One tone, in seconds and Hz; strength 1 is the part's normal touch.</summary>
public readonly record struct Note(double Hertz, double Start, double Length, double Strength = 1);

/// <summary>
/// Reads a line of music: "p D4/2 F4 - A4+E5/4" is, softly, D for two beats, F for two, a rest of two, then two tones for four.
/// </summary>
public static class Line
{
    private const string Steps = "C D EF G A B";

    private static readonly Dictionary<string, double> Dynamics = new()
    {
        ["pp"] = Stereo.Gain(-10), ["p"] = Stereo.Gain(-6), ["mp"] = Stereo.Gain(-3), ["mf"] = 1, ["f"] = Stereo.Gain(2),
    };

    /// <summary>Tones with their times in beats.</summary>
    public static IEnumerable<Note> Read(string line)
    {
        double beat = 0, length = 1, strength = 1;
        foreach (var word in Words(line))
        {
            if (Dynamics.TryGetValue(word, out var dynamic))
            {
                strength = dynamic;
                continue;
            }

            var parts = word.Split('/');
            if (parts.Length > 1) length = double.Parse(parts[1]);
            if (parts[0] != "-")
            {
                foreach (var name in parts[0].Split('+')) yield return new Note(Hertz(name), beat, length, strength);
            }
            beat += length;
        }
    }

    /// <summary>Bar lines are for the reader only.</summary>
    public static string[] Words(string line) => line.Split((char[])[' ', '\n', '\r', '|'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>"A4" is 440 Hz; "Bb4" and "F#4" lie a semitone lower and higher than their letter.</summary>
    public static double Hertz(string name)
    {
        var step = Steps.IndexOf(name[0]);
        if (step < 0 || name[0] == ' ') throw new FormatException($"\"{name}\" is no tone");
        if (name[1] == 'b') step--;
        if (name[1] == '#') step++;
        return 440 * Math.Pow(2, (step - 9) / 12.0 + int.Parse(name[^1..]) - 4);
    }
}
