using System.Globalization;

namespace Oravine.Game;

/// <param name="Id">By which his hours are kept.</param>
/// <param name="Born">As his identity number says; none for a visitor, and where it can't be read: then there are no limits for him.</param>
public sealed record KnownPlayer(string Id, DateOnly? Born, bool IsVisitor)
{
    private const int FullAge = 18;

    /// <summary>The date of birth in an identity number: of 18 signs, or of 15 in those of the last century.</summary>
    public static DateOnly? BornOf(string idNumber)
    {
        var date = idNumber.Length switch { 18 => idNumber[6..14], 15 => $"19{idNumber[6..12]}", _ => "" };
        return DateOnly.TryParseExact(date, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var born) ? born : null;
    }

    public bool IsMinor(DateOnly today)
    {
        if (IsVisitor || Born is not { } born || born > today) return false;

        var hadBirthday = (today.Month, today.Day).CompareTo((born.Month, born.Day)) >= 0;
        return today.Year - born.Year - (hadBirthday ? 0 : 1) < FullAge;
    }
}
