using System.Globalization;

namespace Oravine.Model;

/// <summary>Local days as records name them, "yyyy-MM-dd".</summary>
internal static class CalendarDay
{
    /// <summary>Who travels west may live through a day twice: that is no new one.</summary>
    public static bool IsNewAfter(this string today, string last) => Between(last, today) is not (0 or -1);

    public static bool IsNextAfter(this string today, string last) => Between(last, today) == 1;

    private static int? Between(string from, string to) => Read(from) is { } start && Read(to) is { } end ? end.DayNumber - start.DayNumber : null;

    public static DateOnly? Read(string day) =>
        DateOnly.TryParseExact(day, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : null;
}
