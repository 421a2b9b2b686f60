using Oravine.Core;

namespace Oravine.Game;

/// <summary>All visitors on this computer share one hour a day, by its calendar.</summary>
internal sealed class VisitorsHour(SettingsStore device)
{
    private const string Key = "TouristHours";

    /// <summary>Adds what was just played, unless the hour is over.</summary>
    /// <returns>Whether there was any of it left.</returns>
    public bool Take(int seconds, DateOnly today)
    {
        var played = Kept()?.On(today.DayNumber) ?? 0;
        if (played > PlayTimeRules.VisitorsMinutes * 60) return false;

        device.Save(Json.Write(new AntiAddict { TodayTime = played + seconds, LastTime = today.DayNumber }), Key);
        return true;
    }

    private AntiAddict? Kept() => device.Load(Key) is { } json ? Json.Read<AntiAddict>(json) : null;
}
