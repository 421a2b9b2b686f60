using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What outposts and cities do to their planet, and what becomes of outposts.
public sealed partial class LMGame
{
    /// <summary>As effects are named, in the order of <see cref="LMFacilityZone"/>.</summary>
    private static readonly string[] EffectNames = ["heat", "pressure", "oxygen", "water", "biomass"];

    /// <summary>Drowned or melted in this tick or absence.</summary>
    private readonly List<LMMine> lostMines = [];

    private void Apply(LMBackgroundEffects effects, int days)
    {
        if (effects.CountOfEffects() == 0) return;

        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Biomass; zone++)
            ChangeZone(PerMonth(effects.TotalEffectForZone(this, EffectNames[(int)zone]), days), zone);
    }

    private void WorkOutposts(int days)
    {
        for (var i = 0; i < Outposts.Count;)
        {
            var outpost = Outposts[i];
            outpost.IncrementWithCount(this, days);
            if (IsLost(outpost))
            {
                outpost.Remove(this);
                continue;
            }

            LoseMines(outpost);
            i++;
        }
    }

    private bool IsLost(LMOutpost outpost)
    {
        if (outpost.Elevation < LavaRatio()) TellOfLava("Outpost Melted", outpost.Name);
        else if (outpost.HeightAboveSeaLevel(this) < 0) TellOfFlood("Outpost Drowned", outpost.Name);
        else return false;

        return true;
    }

    private void LoseMines(LMOutpost outpost)
    {
        foreach (var mine in outpost.Modules)
        {
            if (lostMines.Contains(mine) || !IsLost(mine)) continue;

            mine.IsDepleted = true;
            lostMines.Add(mine);
        }
    }

    /// <summary>After an absence's last step: names follow from places in the list, and no mine may take over one that was told.</summary>
    private void RemoveLostMines()
    {
        foreach (var outpost in Outposts) outpost.Modules.RemoveAll(lostMines.Contains);
        lostMines.Clear();
    }

    private bool IsLost(LMMine mine)
    {
        if (mine.HeightAboveSeaLevel(this) < 0) TellOfFlood("Mine Drowned", mine.FullName(this));
        else if (mine.Elevation < LavaRatio()) TellOfLava("Mine Melted", mine.FullName(this));
        else return false;

        return true;
    }

    private void WorkCities(List<LMCity> sites, int days, int ticks)
    {
        foreach (var city in sites)
        {
            // By index: a finished facility may change the list, and people may move in with it.
            for (var i = 0; i < city.Facilities.Count; i++)
            {
                var facility = city.Facilities[i];
                facility.ConstructionTimer.IncrementWithCount(ticks);
                facility.UpgradeTimer.IncrementWithCount(ticks);
                if (city.IsErisable()) Apply(facility, days);
            }

            if (!city.IsErisable()) continue;

            Money += PerMonth(city.FacilityMaintenanceCost(this) + city.PopulationMaintenanceCost(this), days);
            Biomass -= PerMonth(city.NaturalPopulationConsumptionRate(this), days);
            Apply(city.Effects, days);
            Money += PerMonth(city.CultureRevenue(this), days);
            if (Orbit.HasBuiltSpaceElevator && city.SiteID == Orbit.ElevatorBase)
                Money += PerMonth(LMConstants.LMOrbitSpaceElevatorBaseMoneyBonus, days);
        }
    }

    private void Apply(LMFacility facility, int days)
    {
        BaseHeat += PerMonth(facility.Heat(this), days);
        AirPressure += PerMonth(facility.AirPressure(this), days);
        OxygenContent += PerMonth(facility.OxygenContent(this), days);
        BaseSeaLevel += PerMonth(facility.SeaLevel(this), days);
        Biomass += PerMonth(facility.Biomass(this), days);
        Money += PerMonth(facility.Money(this), days);
    }

    private void TellOfLava(string title, string siteName) => TellOfSite(title, BelowLava(siteName));

    private void TellOfFlood(string title, string siteName) => TellOfSite(title, BelowSea(siteName));

    private string BelowLava(string siteName) => StringForKey(
        "%@ has been submerged beneath lava on the melting surface of %@!", siteName, LocalizedPlanetName());

    private string BelowSea(string siteName) => StringForKey(
        "%@ has been submerged beneath the rising sea levels of %@!", siteName, LocalizedPlanetName());

    /// <param name="title">In English, to be looked up.</param>
    private void TellOfSite(string title, string text) => AddNotificationPopup(
        StringForKey(title), text, "Icon_Outpost", shouldShowFlare: false, shouldTintIcon: true, shouldShowPopup: true);
}
