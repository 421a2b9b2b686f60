using System.Globalization;

namespace Oravine.Core;

/// <summary>Values kept as text: written in one form whatever the player's language, read without ever failing.</summary>
public static class StoredText
{
    private const NumberStyles AnyNumber = NumberStyles.Float | NumberStyles.AllowThousands;

    private static readonly string[] DaysFirst = ["d.M.yyyy", "d.M.yyyy H:m:s"];

    public static string Of(bool value) => value ? "True" : "False";
    public static string Of(long value) => value.ToString(CultureInfo.InvariantCulture);
    public static string Of(float value) => value.ToString("G7", CultureInfo.InvariantCulture);
    public static string Of(double value) => value.ToString("G15", CultureInfo.InvariantCulture);

    public static string Of(DateTime value) => value.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    public static bool ToBool(string? text) => bool.TryParse(text, out var value) ? value : ToDouble(text) != 0;

    public static int ToInt(string? text) =>
        int.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static long ToLong(string? text) =>
        long.TryParse(text, AnyNumber, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static float ToFloat(string? text) => (float)Math.Clamp(ToDouble(text), float.MinValue, float.MaxValue);

    /// <summary>A lone comma is the decimal mark of a file written in such a language.</summary>
    public static double ToDouble(string? text)
    {
        if (text is null) return 0;
        if (text.Count(c => c == ',') == 1 && !text.Contains('.')) text = text.Replace(',', '.');

        return double.TryParse(text, AnyNumber, CultureInfo.InvariantCulture, out var value) && double.IsFinite(value) ? value : 0;
    }

    /// <summary>None when no date can be made out.</summary>
    public static DateTime? ToDate(string? text) =>
        DateTime.TryParseExact(text, DaysFirst, CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out var value)
        || DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out value) ? value : null;
}
