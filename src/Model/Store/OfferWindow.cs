using System.Collections.Immutable;
using System.Globalization;

namespace Oravine.Model;

/// <summary>The local days on which goods of a kind are on offer, the last one included.</summary>
public sealed record OfferWindow(PaidKind Kind, DateOnly First, DateOnly Last)
{
    private const string Days = "yyyy-MM-dd";

    public static readonly ImmutableArray<OfferWindow> All =
    [
        new(PaidKind.Holiday, new(2020, 11, 8), new(2020, 11, 15)),
        new(PaidKind.Gift, new(2021, 7, 12), new(2021, 7, 29)),
    ];

    /// <param name="day">As records name it.</param>
    public bool Holds(string day) =>
        string.CompareOrdinal(First.ToString(Days, CultureInfo.InvariantCulture), day) <= 0
        && string.CompareOrdinal(day, Last.ToString(Days, CultureInfo.InvariantCulture)) <= 0;

    /// <param name="text">Its first and its last day, as in "2030-12-24 2031-01-06".</param>
    public static OfferWindow Read(PaidKind kind, string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var first, var last] && Day(first) <= Day(last)
            ? new(kind, Day(first), Day(last))
            : throw new FormatException("is no pair of days such as 2030-12-24 2031-01-06");

    private static DateOnly Day(string text) => DateOnly.ParseExact(text, Days, CultureInfo.InvariantCulture);
}
