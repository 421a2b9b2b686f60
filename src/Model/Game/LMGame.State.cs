using System.Collections.Concurrent;
using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame
{
    private readonly ConcurrentQueue<string> removeCitiesFromTradeRoutes = new();

    /// <summary>The game's event ended during an absence: the time before that still passes.</summary>
    private bool makesUpForEvent;

    public bool HasCompletedTutorial => Tutorial.HasCompletedTutorial(PlanetName, TutorialStep);

    /// <summary>Whether the player, his fleet's camp, or the end of its event holds the game still.</summary>
    public bool PausedBase
    {
        get => IsPaused || Surroundings.Fleet.HoldsStill(this)
            || IsLTE && !makesUpForEvent && LimitedTimeEvent?.IsActive(Surroundings.Epoch) == false;
        set
        {
            IsPaused = value;
            Log.Write($"Toggled Pause: {value}");
            SaveGame();
        }
    }

    /// <summary>Also true while the player writes to the support desk.</summary>
    public bool Paused
    {
        get => PausedBase || Surroundings.SolvanePauseOverride;
        set => PausedBase = value;
    }

    /// <summary>The others forget it with the next tick. May be called from any thread.</summary>
    public void RemoveCityFromTradeRoutes(string cityId) => removeCitiesFromTradeRoutes.Enqueue(cityId);

    /// <summary>Finishes what should have been finished before the game was left.</summary>
    public void CheckForCompletedConstruction()
    {
        foreach (var facility in Cities.SelectMany(city => city.Facilities).ToList())
        {
            if (IsOverdue(facility.ConstructionTimer)) facility.FinishConstruction(this);
            if (IsOverdue(facility.UpgradeTimer)) facility.FinishUpgrade(this);
        }
    }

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

    private bool IsOverdue(TRCountdown countdown) =>
        countdown.IsActive() && countdown.NextFireDate(Surroundings.Clock) <= Surroundings.Clock.LocalNow;
}
