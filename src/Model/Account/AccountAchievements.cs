using System.Globalization;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>
/// Keeps in the account which numbered achievements were ever reached, in whatever game. Named ones and scores are for
/// platforms that have lists of their own.
/// </summary>
public sealed class AccountAchievements(LMData account, SettingsStore settings) : IAchievements
{
    private const string Numbered = "Achievement_";

    public void Report(string achievement, double percent)
    {
        if (percent < 100 || !achievement.StartsWith(Numbered, StringComparison.Ordinal)) return;

        var number = int.Parse(achievement.AsSpan(Numbered.Length), CultureInfo.InvariantCulture);
        if (account.AchievementsReached.Add(number)) settings.SaveIndex();
    }

    public void ReportScore(string planetName, long score) { }
}
