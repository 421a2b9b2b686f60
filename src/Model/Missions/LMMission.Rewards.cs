using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What a mission pays, and its end.
public sealed partial class LMMission
{
    private const double UsualCredits = 20_000;
    private const double SecondsWithoutReward = 6 * 3600;

    /// <summary>Replaces the reward. The same kind of mission isn't paid twice within six hours.</summary>
    /// <param name="credits">As the player reads them.</param>
    public void SetRewards(LMGame game, int lp, double credits, int culturePoints, int ffTokens)
    {
        (string Kind, long Amount)[] goods =
            [("LP", lp), ("credits", (long)credits), ("culturepoints", culturePoints), ("fastforward", ffTokens)];
        rewardSKUs = WasPaidLately(game) ? "" : string.Join(',',
            from good in goods where good.Amount > 0 select $"{good.Kind}.{StoredText.Of(good.Amount)}");
    }

    /// <summary>Pays out and tells of it, once.</summary>
    public void CompleteMission(LMGame game)
    {
        game.completedMissions.AddIfAbsent(this);
        game.currentMissions.Remove(this);
        if (game.priorityMission is { } pinned && IsSameAs(pinned)) game.priorityMission = null;
        if (isComplete) return;

        isComplete = true;
        completionDate = game.Surroundings.Clock.LocalNow.ToLocalizedString(isLong: true, includeYear: true);
        completionTimestamp = BKDateTime.UtcNow(game.Surroundings.Clock);

        var message = stringForKey("Congratulations! You've completed your mission:\n\n%@", LMLocalization.Language.Upper(stringForKey(title)));
        if (rewardSKUs != "")
        {
            message += stringForKey("\n\nReward:") + string.Concat(Rewards().Select(reward => $"\n+{reward}"));
            game.Surroundings.Deliver(rewardSKUs);
        }

        game.Announce("Mission Complete", message, MissionIcon());
        game.Surroundings.Events.LogCustom("Mission Complete", new() { ["Type"] = $"{missionType}" });
        game.ReportMission("completed", this);
    }

    /// <param name="heightMulti">The lines that the reward takes below the title.</param>
    public string RewardString(ref int heightMulti, bool isSubtitle)
    {
        if (rewardSKUs == "") return "";
        if (isSubtitle && isComplete) return stringForKey("Completed");

        var lines = Rewards().Select(reward => $"+{reward}").ToList();
        if (isSubtitle) return string.Join(", ", lines);

        heightMulti = lines.Count;
        return string.Join('\n', lines);
    }

    private IEnumerable<string> Rewards() => rewardSKUs.Split(',').Select(id =>
        ProductNames.NameForProductID(id, governor => stringForKey(((LMGovernorType)governor).Rule().Name)));

    private bool WasPaidLately(LMGame game) => game.completedMissions.Exists(mission =>
        mission.missionType == missionType
        && mission.completionTimestamp.TimeIntervalSinceNow(game.Surroundings.Clock) > -SecondsWithoutReward);

    /// <summary>The pinned mission is saved on its own: after a load it is another record.</summary>
    private bool IsSameAs(LMMission other) =>
        other.missionType == missionType && other.title == title && other.successThreshold == successThreshold;
}
