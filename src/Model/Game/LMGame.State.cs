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
        get => isPaused || isLTE && limitedTimeEvent?.IsActive(Surroundings.Epoch) == false;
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

    /// <summary>Finishes what should have been finished before the game was left.</summary>
    public void checkForCompletedConstruction()
    {
        foreach (var facility in cities.SelectMany(city => city.facilities).ToList())
        {
            if (IsOverdue(facility.constructionTimer)) facility.finishConstruction(this);
            if (IsOverdue(facility.upgradeTimer)) facility.finishUpgrade(this);
        }
    }

    /// <summary>Changes the account's balance, which all games share, and writes it at once.</summary>
    public void changeLumoraPoints(int amount, bool saveGame = true, bool fromAds = false)
    {
        Surroundings.Account.ChangeLumoraPoints(amount, Surroundings.Clock);
        if (amount < 0) lumoraPointsSpent -= amount;
        RefreshLPPerDayTracker();
        if (fromAds) lpAdsToday += amount;

        if (saveGame) this.saveGame();
        Surroundings.Settings.SaveIndex();
        Log.Write($"Lumora Points Changed: {amount}");
    }

    private bool IsOverdue(TRCountdown countdown) =>
        countdown.isActive() && countdown.nextFireDate(Surroundings.Clock) <= Surroundings.Clock.LocalNow;
}
