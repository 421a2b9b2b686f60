using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What outposts and cities do to their planet, and what becomes of outposts.
public sealed partial class LMGame
{
    /// <summary>As effects are named, in the order of <see cref="LMFacilityZone"/>.</summary>
    private static readonly string[] EffectNames = ["heat", "pressure", "oxygen", "water", "biomass"];

    private void Apply(LMBackgroundEffects effects, int days)
    {
        if (effects.countOfEffects() == 0) return;

        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Biomass; zone++)
            changeZone(PerMonth(effects.totalEffectForZone(this, EffectNames[(int)zone]), days), zone);
    }

    private void WorkOutposts(int days)
    {
        for (var i = 0; i < outposts.Count;)
        {
            var outpost = outposts[i];
            outpost.incrementWithCount(this, days);
            if (IsLost(outpost))
            {
                outpost.Remove(this);
                continue;
            }

            RemoveLostMines(outpost);
            i++;
        }
    }

    private bool IsLost(LMOutpost outpost)
    {
        if (outpost.elevation < lavaRatio()) TellOfLava("Outpost Melted", outpost.name);
        else if (outpost.heightAboveSeaLevel(this) < 0) TellOfFlood("Outpost Drowned", outpost.name);
        else return false;

        return true;
    }

    private void RemoveLostMines(LMOutpost outpost)
    {
        for (var i = 0; i < outpost.modules.Count;)
        {
            var mine = outpost.modules[i];
            if (mine.heightAboveSeaLevel(this) < 0) TellOfFlood("Mine Drowned", mine.fullName(this));
            else if (mine.elevation < lavaRatio()) TellOfLava("Mine Melted", mine.fullName(this));
            else
            {
                i++;
                continue;
            }

            outpost.modules.RemoveAt(i);
        }
    }

    private void WorkCities(List<LMCity> sites, int days, int ticks)
    {
        foreach (var city in sites)
        {
            // By index: a finished facility may change the list, and people may move in with it.
            for (var i = 0; i < city.facilities.Count; i++)
            {
                var facility = city.facilities[i];
                facility.constructionTimer.incrementWithCount(ticks);
                facility.upgradeTimer.incrementWithCount(ticks);
                if (city.isErisable()) Apply(facility, days);
            }

            if (!city.isErisable()) continue;

            money += PerMonth(city.facilityMaintenanceCost(this) + city.populationMaintenanceCost(this), days);
            biomass -= PerMonth(city.naturalPopulationConsumptionRate(this), days);
            Apply(city.effects, days);
            money += PerMonth(city.cultureRevenue(this), days);
            if (orbit.hasBuiltSpaceElevator && city.siteID == orbit.elevatorBase)
                money += PerMonth(LMConstants.LMOrbitSpaceElevatorBaseMoneyBonus, days);
        }
    }

    private void Apply(LMFacility facility, int days)
    {
        baseHeat += PerMonth(facility.heat(this), days);
        airPressure += PerMonth(facility.airPressure(this), days);
        oxygenContent += PerMonth(facility.oxygenContent(this), days);
        baseSeaLevel += PerMonth(facility.seaLevel(this), days);
        biomass += PerMonth(facility.biomass(this), days);
        money += PerMonth(facility.money(this), days);
    }

    private void TellOfLava(string title, string siteName) => TellOfSite(title, stringForKey(
        "%@ has been submerged beneath lava on the melting surface of %@!", siteName, localizedPlanetName()), "Icon_Outpost", isTinted: true);

    private void TellOfFlood(string title, string siteName) => TellOfSite(title, stringForKey(
        "%@ has been submerged beneath the rising sea levels of %@!", siteName, localizedPlanetName()), "Icon_Outpost", isTinted: true);

    /// <param name="title">In English, to be looked up.</param>
    private void TellOfSite(string title, string text, string icon, bool isTinted) => AddNotificationPopup(
        stringForKey(title), text, icon, shouldShowFlare: false, shouldTintIcon: isTinted, shouldShowPopup: true);
}
