/*
 * Carries facility research from payment to breakthrough. BeginResearchOfType checks, charges and
 * adds a project; IncrementWithCount counts projects down in ticks and passes those that run out
 * to FinishResearchOfType, which logs the type, reports goals, tells the player and saves.
 * CancelResearch stops a project early with a refund. Both ways out go through End, which drops
 * the project and its notification and tells the screens.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMResearch
{
    public static bool HasResearchedType(LMGame game, LMFacilityType type) => game.ResearchLog.Contains(type);

    public static void AddResearch(LMGame game, LMFacilityType type) => game.ResearchLog.AddIfAbsent(type);

    /// <summary>In seconds.</summary>
    public static double ResearchTimeForType(LMGame game, LMFacilityType type)
    {
        var pace = game.Difficulty == LMGameDifficulty.Beginner
            ? OVRemoteResources.Instance.GamePlay.ResearchTimeBeginner
            : OVRemoteResources.Instance.GamePlay.ResearchTime;
        // With an effect range of 0.2 and Values at 0.5, a base of 1000 seconds becomes 1000 * (1
        // - 0.1) = 900, which pace then scales.
        return LMFacility.InfoForType(game, type).ResearchTime * (1 - LMConstants.LMCultureEffectRange * game.Values) * pace;
    }

    public bool IsResearching(LMFacilityType type) => Projects.Exists(project => project.Type == type);

    public void RemoveResearch(LMFacilityType type) => Projects.RemoveAll(project => project.Type == type);

    public LMResearchProject? RandomResearch(LMGame game) => Projects.RandomObject(game.Surroundings.Chance);

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    public Purchase BeginResearchOfType(LMGame game, LMFacilityType type)
    {
        var isResearchable = type is > LMFacilityType.Empty and < LMFacilityType.Count && !HasResearchedType(game, type);
        // These refusals come before the charge, so a type that is out of range, known or running,
        // or a lack of free labs, costs nothing.
        if (!isResearchable || IsResearching(type) || AvailableLabs() == 0) return Purchase.NotPossible;
        var price = LMFacility.InfoForType(game, type).ResearchPrice;
        // Charge gives null when it refuses, otherwise the amount taken. That amount is kept in
        // Paid, from which refund and hurry cost are worked out.
        if (Purse.Shared(game).Charge(price, Lessons.IsResearch(game, type)) is not { } paid) return Purchase.TooExpensive;

        // Seconds become whole ticks, and a half goes to the even number: with ticks of 4 seconds,
        // 90 seconds make 22.5 and so 22.
        BeginResearch(type, (int)MathF.Round((float)ResearchTimeForType(game, type) / LMConstants.LMGameIncrementTimeInterval));
        // BeginResearch appends, so the last project is the one just paid for. Nothing that
        // changes the list may come between the two lines.
        Projects[^1].Paid = paid;
        game.ScheduleLocalNotificationWithID(Notification(type));
        ReportBegin(game, "research_facility", type, paid);
        return Purchase.Done;
    }

    public void BeginResearch(LMFacilityType type, int incrementsRemaining) =>
        Projects.Add(new LMResearchProject(type, incrementsRemaining));

    public void IncrementWithCount(LMGame game, int iterationCount)
    {
        if (Projects.Count == 0) return;

        // Walks over a copy, because finishing removes from Projects through End, and a List must
        // not change while it is enumerated.
        foreach (var project in Projects.ToArray())
        {
            project.IncrementsRemaining -= iterationCount;
            if (project.IncrementsRemaining >= 1) continue;

            FinishResearchOfType(game, project.Type);
            // End has already removed the project by type, except when FinishResearchOfType
            // returned early for a type at or below Empty. Without this line such a project would
            // stay and run out again on each call.
            Projects.Remove(project);
        }
    }

    public void FinishResearchOfType(LMGame game, LMFacilityType type)
    {
        game.Surroundings.Epoch.Validate();
        CullSlots(game);
        if (type <= LMFacilityType.Empty) return;

        // Must come before ResearchGoals.Reached, which compares the length of the log with the
        // number of types to see whether all are known.
        AddResearch(game, type);
        End(game, type);
        ResearchGoals.Reached(game, type);

        var rule = LMFacility.InfoForType(game, type);
        game.Announce("Research Complete",
            StringForKey("Our research into %@ has had a breakthrough!\n\nTo begin construction, tap \"Build New Facility\" in any "
                + "city with available space.", StringForKey(rule.Name)),
            "Icon_Science", endsInAdvice: true);
        game.Surroundings.Events.LogCustom("Researched Tech", new()
        {
            ["Planet Name"] = game.PlanetName,
            ["Tech"] = rule.Name,
            ["Habitability"] = game.HabitabilityDesc(),
            ["Tier"] = StoredText.Of(rule.Tier),
        });
        game.SaveGame();
    }

    /// <summary>Gives back what isn't spent yet.</summary>
    public void CancelResearch(LMGame game, LMResearchProject project)
    {
        if (!Projects.Contains(project)) return;

        var refund = project.Work(game).Refund;
        Purse.Shared(game).Add(refund);
        game.ReportRefund("cancel_research", project.Type, refund);
        game.Announce("Research Canceled",
            StringForKey("The research into %@ has officially been canceled. We were able to recover %@ of the research budget.",
                LMFacility.NameOf(game, project.Type), LMConstants.LMFormatCurrency(refund)),
            "Icon_Science");

        End(game, project.Type);
        game.SaveGame();
    }

    private void End(LMGame game, LMFacilityType type)
    {
        RemoveResearch(type);
        game.RemoveLocalNotificationWithID(Notification(type));
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationResearchChanged);
    }

    /// <summary>
    /// Scheduling and removal both take the ID from here, so that End finds the notification which
    /// BeginResearchOfType scheduled.
    /// </summary>
    private static string Notification(LMFacilityType type) => $"Research_{(int)type}";
}
