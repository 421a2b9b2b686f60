using System.Globalization;

namespace Oravine.Core;

/// <summary>
/// Lines of "key = value"; an indented line goes on with the value above, and "#" begins a remark. Whatever is wrong with them is a
/// <see cref="FormatException"/> that names the line.
/// </summary>
public sealed class KeyedLines
{
    private readonly Dictionary<string, (int Line, string Value)> open = [];

    public KeyedLines(string text)
    {
        var (lines, last) = (text.Split('\n'), "");
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].TrimEnd();
            if (line.TrimStart() is "" or ['#', ..]) continue;
            if (char.IsWhiteSpace(line[0]) && last != "")
            {
                open[last] = open[last] with { Value = $"{open[last].Value} {line.Trim()}".Trim() };
                continue;
            }

            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is not [var key, var value])
                throw new FormatException($"Line {i + 1}: \"=\" is missing"); // what stands there may be the end of a secret
            if (!open.TryAdd(key, (i + 1, value))) throw Slip(i + 1, key, "stands there twice");
            last = key;
        }
    }

    /// <param name="fallback">For a key that isn't there; without one, it has to be.</param>
    public T Take<T>(string key, Func<string, T> read, Func<T>? fallback = null)
    {
        if (!open.Remove(key, out var found)) return fallback is null ? throw new FormatException($"{key} is missing") : fallback();

        try
        {
            return read(found.Value);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw Slip(found.Line, key, error.Message);
        }
    }

    public string Written(string key) => Take(key, value => value.Replace("\\n", "\n"), () => "");
    public bool Flag(string key, bool fallback) => Take(key, bool.Parse, () => fallback);
    public double? Figure(string key) => Take(key, value => (double?)Number(value), () => null);

    /// <summary>One of an enumeration's values, by its number.</summary>
    public T Choice<T>(string key, T fallback) where T : struct, Enum => Take(key, Choice<T>, () => fallback);

    /// <summary>Nobody has asked for what is left, so it was written in vain.</summary>
    public void End()
    {
        if (open.Count > 0) throw Slip(open.First().Value.Line, open.First().Key, "is not known");
    }

    public static double Number(string text)
    {
        var number = double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        return double.IsFinite(number) ? number : throw new FormatException($"{text} is no number");
    }

    public static int Whole(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    public static T Choice<T>(string text) where T : struct, Enum
    {
        var value = (T)Enum.ToObject(typeof(T), Whole(text));
        return Enum.IsDefined(value) && $"{value}" is not ("Count" or "Unknown")
            ? value
            : throw new FormatException($"There is no {typeof(T).Name} {text}");
    }

    private static FormatException Slip(int line, string key, string reason) => new($"Line {line}, {key}: {reason}");
}
