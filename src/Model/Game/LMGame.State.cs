using System.Collections.Concurrent;
using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame
{
    private readonly ConcurrentQueue<string> removeCitiesFromTradeRoutes = new();

    public bool hasCompletedTutorial => Tutorial.hasCompletedTutorial(planetName, tutorialStep);

    /// <summary>Whether the player, or the end of its event, holds the game still.</summary>
    public bool pausedBase
    {
        get => isPaused;
        set
        {
            isPaused = value;
            Log.Write($"Toggled Pause: {value}");
            saveGame();
        }
    }

    /// <summary>Also true while the player writes to the support desk.</summary>
    public bool paused
    {
        get => pausedBase || Surroundings.solvanePauseOverride;
        set => pausedBase = value;
    }

    /// <summary>May be called from the thread that looks for the routes' ways; the next tick takes them out.</summary>
    public void RemoveCityFromTradeRoutes(string cityId) => removeCitiesFromTradeRoutes.Enqueue(cityId);

    /// <summary>Changes the account's balance, which all games share, and writes it at once.</summary>
    public void changeLumoraPoints(int amount, bool saveGame = true, bool fromAds = false)
    {
        var account = Surroundings.Account;
        account.lumoraPoints = (int)Math.Clamp((long)account.lumoraPoints + amount, 0, int.MaxValue);
        account.lpChange = BKDateTime.UtcNow(Surroundings.Clock);
        if (amount < 0) lumoraPointsSpent -= amount;
        if (fromAds) lpAdsToday += amount;

        if (saveGame) this.saveGame();
        Surroundings.Settings.SaveIndex();
        Log.Write($"Lumora Points Changed: {amount}");
    }
}
