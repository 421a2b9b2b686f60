using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>On how many days in a row the game was open.</summary>
public sealed class ContinuousLogin
{
    private static readonly ImmutableArray<(int Days, int Achievement)> Goals = [(7, 8), (15, 9), (30, 10)];

    /// <summary>"yyyy-MM-dd"; empty before the first.</summary>
    public string LastDay { get; private set; } = "";

    public int Days { get; private set; }

    /// <summary>To be asked again and again, for a game may stay open over midnight.</summary>
    public static void Calculation(Surroundings surroundings)
    {
        var logins = surroundings.Account.Logins;
        if (!logins.Count(surroundings.Epoch.CurrentDateString())) return;

        surroundings.Settings.SaveTogether(() =>
        {
            foreach (var (days, achievement) in Goals)
            {
                if (logins.Days >= days) surroundings.RewardAchievement(achievement);
            }
        });
    }

    private bool Count(string today)
    {
        if (!today.IsNewAfter(LastDay)) return false;

        Days = today.IsNextAfter(LastDay) ? Days + 1 : 1;
        LastDay = today;
        return true;
    }
}
