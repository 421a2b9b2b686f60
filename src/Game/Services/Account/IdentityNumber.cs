using System.Globalization;

namespace Oravine.Game;

/// <summary>Mainland China's number for each of its people, old (15 signs) or new (18).</summary>
public static class IdentityNumber
{
    /// <summary>None when there is no date in it.</summary>
    public static DateOnly? Born(string number)
    {
        var date = number.Length switch
        {
            18 => number[6..14],
            15 => $"19{number[6..12]}",
            _ => "",
        };
        return DateOnly.TryParseExact(date, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var born) ? born : null;
    }
}
