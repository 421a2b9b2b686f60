using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>The local days on which goods of a kind are on offer, the last one included.</summary>
public sealed record OfferWindow(PaidKind Kind, DateOnly First, DateOnly Last)
{
    public static readonly ImmutableArray<OfferWindow> All =
    [
        new(PaidKind.Holiday, new(2020, 11, 8), new(2020, 11, 15)),
        new(PaidKind.Gift, new(2021, 7, 12), new(2021, 7, 29)),
    ];

    /// <param name="day">As records name it.</param>
    public bool Holds(string day) => CalendarDay.Read(day) is { } date && date >= First && date <= Last;

    /// <param name="text">Its first and its last day, as in "2030-12-24 2031-01-06".</param>
    public static OfferWindow Read(PaidKind kind, string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(CalendarDay.Read).ToArray() is [{ } first, { } last] && first <= last
            ? new(kind, first, last)
            : throw new FormatException("is no pair of days such as 2030-12-24 2031-01-06");
}
