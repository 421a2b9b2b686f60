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
        LetPass(ticks);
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

    /// <summary>The game a tick after <see cref="FastForward"/>, which takes the cities that lie under water by then. Only to be looked at: what doesn't change then belongs to both.</summary>
    internal LMGame After(int hours)
    {
        var later = (LMGame)MemberwiseClone();
        (later.Cities, later.Orbit, later.Biosphere) = (Copy(Cities), Copy(Orbit), Copy(Biosphere));
        later.LetPass(hours * TicksPerHour);
        later.Cities.RemoveAll(later.IsSubmerged);
        later.SpareBeginners();
        later.ClearPopulationCaches();
        return later;

        static T Copy<T>(T record) where T : class => Json.Read<T>(Json.WriteBytes(record))!;
    }

    private void LetPass(int days)
    {
        ForgetFigures();
        foreach (var step in Steps(days)) GoOnAsBefore(step);
        ForgetFigures();
    }

    private void GoOnAsBefore(int days)
    {
        Orbit.IncrementSolettaWithCount(this, days / 2);
        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Biomass; zone++) ChangeZone(PerMonth(DirectGrowth(zone), days), zone);

        Orbit.IncrementSolettaWithCount(this, days - days / 2);
        if (IsUsingBiospheres) Biosphere.IncrementWithCount(this, days, isFastForward: true);
        if (AirPressure <= 0) OxygenContent = 0;
        if (!CanSupportFlora()) Biomass = 0;
        var isHabitable = CanSupportFauna();
        foreach (var city in AllCitiesAndMoons(onlySettledMoons: true))
        {
            city.IncrementPopulationValues(this, days);
            city.HousePeople(isHabitable);
        }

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

    private void ChangeSetting(string key, int amount) =>
        Surroundings.Settings.Save(Math.Max(0, Surroundings.Settings.LoadInt(key) + amount), key);
}
