using System.Text;

namespace Oravine.Core;

public enum TRDurationStringStyle { English, Abbreviated, Clock }

/// <summary>Limits, rounding, Roman numerals and durations.</summary>
public static class TRConstants
{
    private static readonly (int Value, string Letters)[] RomanLetters =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"),
        (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    private static readonly (int Seconds, string Word, string Letter)[] Units =
        [(86_400, "day", "d"), (3600, "hour", "h"), (60, "minute", "m"), (1, "second", "s")];

    public static bool TRIsBetween(double min, double num, double max) => min <= num && num <= max;

    /// <summary>The number kept within its limits, and rounded to single precision: the policies rely on it.</summary>
    public static double TRMinMax(double min, double num, double max) =>
        MathF.Max((float)min, MathF.Min((float)num, (float)max));

    /// <summary>The nearest multiple; from the middle between two, the even one.</summary>
    public static float TRRoundByFactor(float num, float factor) => MathF.Round(num / factor) * factor;

    public static float TRCeilByFactor(float num, float factor) => MathF.Ceiling(num / factor) * factor;

    public static float TRFloorByFactor(float num, float factor) => MathF.Floor(num / factor) * factor;

    /// <summary>Nothing for 0; there are no numerals below it or above 3999.</summary>
    public static string StringWithRomanNumeral(int number)
    {
        if (number is < 0 or > 3999)
            throw new ArgumentOutOfRangeException(nameof(number), "insert value betwheen 1 and 3999");

        var numeral = new StringBuilder();
        foreach (var (value, letters) in RomanLetters)
        for (; number >= value; number -= value)
            numeral.Append(letters);

        return numeral.ToString();
    }

    /// <summary>
    /// A time as "1 hour, 5 minutes, 2 seconds", "1h 5m 2s" or "01:05:02". It starts with the first unit of which
    /// there is more than one's worth: a full day is still 24 hours.
    /// </summary>
    public static string StringWithDurationAndStyle(long seconds, TRDurationStringStyle style, bool hideZeroes)
    {
        var rest = Math.Max(seconds, 0);
        var parts = new List<string>();

        foreach (var (length, word, letter) in Units)
        {
            if (parts.Count == 0 && rest <= length && length > 1) continue;

            var count = rest / length;
            rest %= length;
            if (hideZeroes && count == 0 && parts.Count > 0 && style != TRDurationStringStyle.Clock) continue;

            parts.Add(style switch
            {
                TRDurationStringStyle.English => count == 1 ? $"1 {word}" : $"{count} {word}s",
                TRDurationStringStyle.Abbreviated => NumberText.Of(count) + LMLocalization.StringForKey(letter),
                _ => count.ToString("00"),
            });
        }

        return string.Join(style switch
        {
            TRDurationStringStyle.English => ", ",
            TRDurationStringStyle.Abbreviated => " ",
            _ => ":",
        }, parts);
    }
}
