using Oravine.Core;

namespace Oravine.Model;

/// <summary>How buildings, satellites and research tell of themselves.</summary>
internal static class Announcements
{
    /// <param name="title">In English, to be looked up.</param>
    /// <param name="text">As the player reads it.</param>
    public static void Announce(this LMGame game, string title, string text, string icon, bool endsInAdvice = false) => game.AddNotificationPopup(
        LMLocalization.StringForKey(title), text, icon, shouldShowFlare: true, shouldTintIcon: true, shouldShowPopup: true,
        endsInAdvice: endsInAdvice);

    /// <param name="item">What it was done to.</param>
    /// <param name="paid">Free actions are told without a price.</param>
    public static void ReportDeal(this LMGame game, string action, Enum? item, Price paid = default, int? toLevel = null)
    {
        var parameters = new Dictionary<string, object> { ["action"] = action };
        if (item is not null) parameters["item_name"] = item.ToString();
        if (toLevel is { } level) parameters["to_level"] = level;
        if (paid.Amount != 0) parameters[paid.IsInPoints ? "lp" : "credits"] = -(long)paid.Amount;
        game.Surroundings.Events.AdjustTrackCustomEvent("orva.update", parameters);
    }

    public static void ReportRefund(this LMGame game, string action, LMFacilityType type, double credits) =>
        game.Surroundings.Events.AdjustTrackCustomEvent("orva.update", new()
        {
            ["action"] = action,
            ["item_name"] = type.ToString(),
            ["credits"] = (long)credits,
        });

    /// <summary>Makes the reward of an achievement ready to be claimed, if it wasn't yet.</summary>
    public static void RewardAchievement(this LMGame game, int achievement) => game.Surroundings.RewardAchievement(achievement);

    public static void RewardAchievement(this Surroundings surroundings, int achievement) =>
        surroundings.Achievements.Report($"Achievement_{achievement}", 100);

    /// <summary>Notes in the settings that something will end in a while. Nothing is shown outside the game for it.</summary>
    public static void ScheduleLocalNotificationWithID(this LMGame game, string identifier) =>
        game.Surroundings.Settings.Save(0, identifier);

    public static void RemoveLocalNotificationWithID(this LMGame game, string identifier)
    {
        if (game.Surroundings.Settings.Exists(identifier)) game.Surroundings.Settings.Delete(identifier);
    }
}
