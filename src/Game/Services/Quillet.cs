using System.Globalization;

namespace Oravine.Game;

/// <summary>Switches and small settings of the program itself, by name.</summary>
public static class Quillet
{
    public static Dictionary<string, object> Values { get; } = new()
    {
        ["BKRater_enabled"] = true,
        ["BKRater_days_required"] = 3,
        ["TRRater_enabled"] = true,
        ["TRRater_days_required"] = 3,
        ["social_enabled_discord"] = true,
        ["social_enabled_facebook"] = true,
        ["social_enabled_instagram"] = true,
        ["social_enabled_twitter"] = true,
        ["social_enabled_bk_facebook"] = true,
        ["social_enabled_bk_instagram"] = true,
        ["social_enabled_bk_twitter"] = true,
        ["ssod_detection_enabled"] = true,
        ["ssod_detection_time"] = 60f, // seconds
        ["ssod_ignore_gdpr"] = false,
        ["ssod_logs_enabled"] = true,
    };

    public static T GetValue<T>(string key, T defaultValue) where T : IConvertible =>
        Values.TryGetValue(key, out var value) ? (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture) : defaultValue;
}
