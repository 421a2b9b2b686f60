namespace Oravine.Model;

public enum SignInState { Received, Missed, Today, ToCome }

/// <summary>Thirty days, each of which can be signed while it is today. The calendar goes on when the player opens it on another day.</summary>
public sealed class MonthlySignIn
{
    public const int Length = 30;

    /// <summary>On which it was last opened, "yyyy-MM-dd"; empty before the first.</summary>
    public string LastDay { get; private set; } = "";

    /// <summary>From 1 on; 0 before it was ever opened.</summary>
    public int Today { get; private set; }

    public HashSet<int> Signed { get; private set; } = [];

    public bool IsOver => Today > Length || StateOf(Length) == SignInState.Received;

    public bool CanSign => Today is > 0 and <= Length && !Signed.Contains(Today);

    public SignInState StateOf(int day) =>
        Signed.Contains(day) ? SignInState.Received
        : day < Today ? SignInState.Missed
        : day == Today ? SignInState.Today
        : SignInState.ToCome;

    /// <summary>Whether there is something to sign, once the calendar is opened.</summary>
    public bool IsWaiting(string today) => !IsOver && (CanSign || today.IsNewAfter(LastDay));

    /// <summary>To be called before the calendar shows. Saving is up to the caller.</summary>
    public void Open(string today)
    {
        if (!today.IsNewAfter(LastDay)) return;

        (LastDay, Today) = (today, Math.Min(Today, Length) + 1);
    }

    /// <summary>Takes over what was signed on another computer.</summary>
    internal void Join(MonthlySignIn other)
    {
        if (string.CompareOrdinal(other.LastDay, LastDay) > 0) LastDay = other.LastDay;
        Today = Math.Max(Today, other.Today);
        Signed.UnionWith(other.Signed);
    }

    public bool HasMissed => Enumerable.Range(1, Length).Any(day => StateOf(day) == SignInState.Missed);

    /// <summary>Notes that a day which has passed is signed after all.</summary>
    public bool MakeUp(int day) => day is > 0 and <= Length && StateOf(day) == SignInState.Missed && Signed.Add(day);

    /// <summary>Notes that today is signed. <see cref="RewardDesk"/> pays it.</summary>
    public bool Sign() => CanSign && Signed.Add(Today);
}
