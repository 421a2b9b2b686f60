using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMResearch
{
    public static bool hasResearchedType(LMGame game, LMFacilityType type) => game.researchLog.Contains(type);

    public static void addResearch(LMGame game, LMFacilityType type) => game.researchLog.AddIfAbsent(type);

    /// <summary>In seconds.</summary>
    public static double researchTimeForType(LMGame game, LMFacilityType type)
    {
        var pace = game.difficulty == LMGameDifficulty.Beginner
            ? OVRemoteResources.Instance.GamePlay.Get("research_time_beginner", 0.25f)
            : OVRemoteResources.Instance.GamePlay.Get("research_time", 1f);
        return LMFacility.infoForType(game, type).ResearchTime * (1 - LMConstants.LMCultureEffectRange * game.values) * pace;
    }

    public bool IsResearching(LMFacilityType type) => projects.Exists(project => project.type == type);

    public void RemoveResearch(LMFacilityType type) => projects.RemoveAll(project => project.type == type);

    public LMResearchProject? RandomResearch(LMGame game) => projects.RandomObject(game.Surroundings.Chance);

    /// <summary>Pays and begins, or changes nothing and says why. Saving is up to the caller.</summary>
    public Purchase beginResearchOfType(LMGame game, LMFacilityType type)
    {
        var isResearchable = type is > LMFacilityType.Empty and < LMFacilityType.Count && !hasResearchedType(game, type);
        if (!isResearchable || IsResearching(type) || AvailableLabs() == 0) return Purchase.NotPossible;
        if (!Purse.Shared(game).Charge(LMFacility.infoForType(game, type).ResearchPrice)) return Purchase.TooExpensive;

        BeginResearch(type, (int)MathF.Round((float)researchTimeForType(game, type) / LMConstants.LMGameIncrementTimeInterval));
        game.ScheduleLocalNotificationWithID(Notification(type));
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationResearchChanged);
        return Purchase.Done;
    }

    public void BeginResearch(LMFacilityType type, int incrementsRemaining) =>
        projects.Add(new LMResearchProject(type, incrementsRemaining));

    public void IncrementWithCount(LMGame game, int iterationCount)
    {
        if (projects.Count == 0) return;

        foreach (var project in projects.ToArray())
        {
            project.incrementsRemaining -= iterationCount;
            if (project.incrementsRemaining >= 1) continue;

            finishResearchOfType(game, project.type);
            projects.Remove(project);
        }
    }

    public void finishResearchOfType(LMGame game, LMFacilityType type)
    {
        game.Surroundings.Epoch.Validate();
        CullSlots(game);
        if (type <= LMFacilityType.Empty) return;

        addResearch(game, type);
        End(game, type);
        ResearchGoals.Reached(game, type);

        var rule = LMFacility.infoForType(game, type);
        game.Announce("Research Complete",
            stringForKey("Our research into %@ has had a breakthrough!\n\nTo begin construction, tap \"Build New Facility\" in any "
                + "city with available space.", stringForKey(rule.Name)),
            "Icon_Science");
        game.Surroundings.Events.LogCustom("Researched Tech", new()
        {
            ["Planet Name"] = game.planetName,
            ["Tech"] = rule.Name,
            ["Habitability"] = game.habitabilityDesc(),
            ["Tier"] = StoredText.Of(rule.Tier),
        });
        game.saveGame();
    }

    /// <summary>Gives back what isn't spent yet.</summary>
    public void cancelResearch(LMGame game, LMResearchProject project)
    {
        if (!projects.Contains(project)) return;

        var refund = project.Work(game).Refund;
        Purse.Shared(game).Refund(refund);
        game.ReportRefund("cancel_research", project.type, refund);
        game.Announce("Research Canceled",
            stringForKey("The research into %@ has officially been canceled. We were able to recover %@ of the research budget.",
                LMFacility.NameOf(game, project.type), LMConstants.LMFormatCurrency(refund)),
            "Icon_Science");

        End(game, project.type);
        game.saveGame();
    }

    private void End(LMGame game, LMFacilityType type)
    {
        RemoveResearch(type);
        game.RemoveLocalNotificationWithID(Notification(type));
        game.Surroundings.Screens.postNotification(LMConstants.LMNotificationResearchChanged);
    }

    private static string Notification(LMFacilityType type) => $"Research_{(int)type}";
}
