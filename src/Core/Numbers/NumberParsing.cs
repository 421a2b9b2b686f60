using System.Globalization;

namespace Oravine.Core;

/// <summary>Numbers and flags out of product ids, settings and typed texts. What does not fit throws.</summary>
public static class NumberParsing
{
    private const string Digits = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    public static float FloatValue(this string? text) => (float)Finite(text ?? "", float.MaxValue);

    /// <summary>0 for an empty text. A lone comma is a decimal mark.</summary>
    public static double DoubleValue(this string? text) =>
        string.IsNullOrEmpty(text) ? 0 : Finite(text, double.MaxValue);

    /// <summary>0 for an empty text. "12.0" and "1e3" are whole, "12.5" is too much, and commas have no place.</summary>
    public static int IntValue(this string? text) =>
        string.IsNullOrEmpty(text) ? 0 : int.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>As <see cref="IntValue"/>, but commas may group the digits.</summary>
    public static long LongValue(this string? text) => string.IsNullOrEmpty(text)
        ? 0
        : long.Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    public static bool BoolValue(this string? text) => !string.IsNullOrEmpty(text) && bool.Parse(text);

    /// <summary>Written with the first <paramref name="baseNum"/> of ten digits, 26 small letters and 26 capitals.</summary>
    public static string FormatNumberToBase(int n, int baseNum)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(n);
        ArgumentOutOfRangeException.ThrowIfLessThan(baseNum, 2);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(baseNum, Digits.Length);

        var last = Digits[n % baseNum].ToString();
        return n < baseNum ? last : FormatNumberToBase(n / baseNum, baseNum) + last;
    }

    private static double Finite(string text, double largest)
    {
        if (text.Count(letter => letter == ',') == 1 && !text.Contains('.')) text = text.Replace(',', '.');

        var number = double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        if (double.IsNaN(number)) throw new FormatException($"'{text}' is no number.");
        if (Math.Abs(number) > largest) throw new OverflowException($"'{text}' is too large.");
        return number;
    }
}
