using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>Changes the account's balance, which all games share, and writes it at once.</summary>
    public void ChangeLumoraPoints(int amount, bool saveGame = true, bool fromAds = false)
    {
        Surroundings.Account.ChangeLumoraPoints(amount, Surroundings.Clock);
        if (amount < 0) LumoraPointsSpent -= amount;
        RefreshLPPerDayTracker();
        if (fromAds) LpAdsToday += amount;

        if (saveGame) this.SaveGame();
        Surroundings.Settings.SaveIndex();
        Log.Write($"Lumora Points Changed: {amount}");
    }

    /// <summary>Points from advertisements are counted by the day.</summary>
    public void RefreshLPPerDayTracker()
    {
        var today = Surroundings.Epoch.CurrentDateString();
        if (LpAdsDateTracker == today) return;

        (LpAdsDateTracker, LpAdsToday) = (today, 0);
    }
}
