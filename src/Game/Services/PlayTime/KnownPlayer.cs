namespace Oravine.Game;

/// <param name="Id">By which his hours are kept.</param>
/// <param name="Born">As his identity number says; none for a visitor, and where it can't be read: then there are no limits for him.</param>
public sealed record KnownPlayer(string Id, DateOnly? Born, bool IsVisitor)
{
    private const int FullAge = 18;

    public bool IsMinor(DateOnly today)
    {
        if (IsVisitor || Born is not { } born || born > today) return false;

        var hadBirthday = (today.Month, today.Day).CompareTo((born.Month, born.Day)) >= 0;
        return today.Year - born.Year - (hadBirthday ? 0 : 1) < FullAge;
    }
}
