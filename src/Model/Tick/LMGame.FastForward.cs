using Oravine.Core;

namespace Oravine.Model;

// Hours that pass at once: the planet goes on as it is going, while buildings, research and money stand still.
public sealed partial class LMGame
{
    /// <param name="watchedAd">Costs none of the player's free hours.</param>
    public void FastForward(int hours, bool watchedAd)
    {
        var extinctSpecies = Biosphere.ExtinctSpecies.Count;
        var ticks = hours * TicksPerHour;
        ForgetFigures();
        foreach (var days in Steps(ticks)) GoOnAsBefore(days);
        ForgetFigures();
        Increments += ticks;
        TicksPlayed += ticks;
        LastIndependenceIncrement += ticks;
        this.TellOfExtinctions(Biosphere.ExtinctSpecies[extinctSpecies..]);

        if (!watchedAd)
        {
            ChangeSetting(LMConstants.LMFastForwardTokens, -hours);
            Surroundings.Account.LpChange = BKDateTime.UtcNow(Surroundings.Clock);
        }

        FastForwardHours += hours;
        ChangeSetting(LMConstants.LMFastForwardHours, hours);
        Surroundings.Events.LogCustom("Fast-Forward", new() { ["Hours"] = NumberText.Of(hours) });
        SaveGame();
    }

    private void GoOnAsBefore(int days)
    {
        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Biomass; zone++) ChangeZone(PerMonth(DirectGrowth(zone), days), zone);

        if (Orbit.HasBuiltSoletta) Orbit.IncrementSolettaWithCount(this, days);
        if (IsUsingBiospheres) Biosphere.IncrementWithCount(this, days, isFastForward: true);
        if (!CanSupportFlora()) Biomass = 0;
        foreach (var city in AllCitiesAndMoons(onlySettledMoons: true)) city.IncrementPopulationValues(this, days);
        KeepWithinLimits();
    }

    /// <summary>In premium points. Free hours come first, and the more are bought, the less each costs.</summary>
    public int FastForwardLPCost(int hours)
    {
        var rules = OVRemoteResources.Instance.FastForward;
        var (price, step, drop) = (rules.LpPerHour, rules.FfBulkDiscountStepSize, rules.FfBulkDiscountStepDrop);
        var paid = hours - Surroundings.Settings.LoadInt(LMConstants.LMFastForwardTokens);

        var cost = 0;
        for (var i = 0; i < paid; i++) cost += price - Math.Min(price - 1, drop * (i / step));
        return cost;
    }

    /// <summary>Points from advertisements are counted by the day.</summary>
    public void RefreshLPPerDayTracker()
    {
        var today = Surroundings.Epoch.CurrentDateString();
        if (LpAdsDateTracker == today) return;

        (LpAdsDateTracker, LpAdsToday) = (today, 0);
    }

    private void ChangeSetting(string key, int amount) =>
        Surroundings.Settings.Save(Math.Max(0, Surroundings.Settings.LoadInt(key) + amount), key);
}
