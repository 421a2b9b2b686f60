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
        RewardSKUs = WasPaidLately(game) ? "" : string.Join(',',
            from good in goods where good.Amount > 0 select $"{good.Kind}.{StoredText.Of(good.Amount)}");
    }

    /// <summary>Pays out and tells of it, once.</summary>
    public void CompleteMission(LMGame game)
    {
        game.CompletedMissions.AddIfAbsent(this);
        game.CurrentMissions.Remove(this);
        if (game.PriorityMission is { } pinned && IsSameAs(pinned)) game.PriorityMission = null;
        if (IsComplete) return;

        IsComplete = true;
        CompletionDate = game.Surroundings.Clock.LocalNow.ToLocalizedString();
        CompletionTimestamp = BKDateTime.UtcNow(game.Surroundings.Clock);

        var goal = LMLocalization.Language.Upper(StringForKey(Title));
        if (MissionType == LMMissionType.ChangeIndependence)
            goal = StringForKey("%@: %@", goal, NumberText.Percent(SuccessThreshold));
        var message = StringForKey("Congratulations! You've completed your mission:\n\n%@", goal);
        if (RewardSKUs != "")
        {
            message += $"{StringForKey("\n\nReward:")}\n{RewardString()}";
            game.Surroundings.Deliver(RewardSKUs, isTold: true);
        }

        game.Announce("Mission Complete", message, MissionIcon());
        game.Surroundings.Events.LogCustom("Mission Complete", new() { ["Type"] = $"{MissionType}" });
        game.ReportMission("completed", this);
    }

    /// <summary>A line for each thing that it pays.</summary>
    public string RewardString() => string.Join('\n', ProductNames.NamesOf(RewardSKUs).Select(reward => $"+{reward}"));

    /// <param name="heightMulti">The lines that the reward takes below the title.</param>
    public string RewardString(ref int heightMulti, bool isSubtitle)
    {
        if (RewardSKUs == "") return "";
        if (isSubtitle && IsComplete) return StringForKey("Completed");

        var lines = RewardString().Split('\n');
        if (isSubtitle) return LMLocalization.Language.List(lines);

        heightMulti = lines.Length;
        return RewardString();
    }

    private bool WasPaidLately(LMGame game) => game.CompletedMissions.Exists(mission =>
        mission.MissionType == MissionType
        && Math.Abs(mission.CompletionTimestamp.TimeIntervalSinceNow(game.Surroundings.Clock)) < SecondsWithoutReward);

    /// <summary>The pinned mission is saved on its own: after a load it is another record.</summary>
    internal bool IsSameAs(LMMission other) =>
        other.MissionType == MissionType && other.Title == Title && other.SuccessThreshold == SuccessThreshold;
}
