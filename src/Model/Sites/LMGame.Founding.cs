using Oravine.Core;

namespace Oravine.Model;

public enum Founding { Done, NameMissing, NameTaken, TooExpensive, NotPossible }

public sealed partial class LMGame
{
    private const double FirstSettlers = 100;

    /// <summary>The shared wallet decides, also while the game's own money pays.</summary>
    public bool CanPayForSite(bool isCity) => Purse.Shared(this).CanPay(PriceOfSite(isCity));

    /// <summary>Pays for a city or an outpost and founds it, or changes nothing and says why.</summary>
    public (Founding Answer, LMSite? Site) FoundSite(bool isCity, string name, double x, double y)
    {
        switch (LMCity.CheckName(this, name))
        {
            case SiteName.Missing: return (Founding.NameMissing, null);
            case SiteName.Taken: return (Founding.NameTaken, null);
        }

        var isOnMap = x is >= 0 and <= 1 && y is >= 0 and <= 1;
        if (!isOnMap || LMCity.canFoundSiteAtCoordinatesXAndY(this, x, y, isCity) != SitePlacement.Allowed)
            return (Founding.NotPossible, null);
        if (!CanPayForSite(isCity)) return (Founding.TooExpensive, null);

        var price = PriceOfSite(isCity);
        Purse.ForConstruction(this).Refund(-price);
        LMSite site = isCity ? FoundCity(name, x, y) : FoundOutpost(name, x, y);
        Surroundings.Events.AdjustTrackCustomEvent("orva.update", new()
        {
            ["action"] = isCity ? "found_new_colony" : "found_new_outpost",
            ["credits"] = -(long)price,
        });
        saveGame();
        return (Founding.Done, site);
    }

    private double PriceOfSite(bool isCity) => isCity ? newCityPrice() : newOutpostPrice();

    /// <summary>People can live off the land, or they bring their first homes.</summary>
    private LMCity FoundCity(string name, double x, double y)
    {
        var city = new LMCity(this, name, x, y);
        if (canSupportFauna()) city.population = FirstSettlers;
        else
        {
            var home = new LMFacility(this, city) { type = LMFacilityType.Habitations1HabUnit, level = 1, levelMax = 1 };
            city.facilities.Add(home);
            city.population = Math.Min(FirstSettlers, home.habitations(this));
        }

        cities.Add(city);
        ClearPopulationCaches();
        city.IncrementPopulationValues(this, 0); // counts the homes, which its screen shows at once
        ReportSite("City Built", "Prior Cities", cities.Count);
        return city;
    }

    private LMOutpost FoundOutpost(string name, double x, double y)
    {
        var outpost = new LMOutpost(this, name, x, y);
        outposts.Add(outpost);
        ReportSite("Outpost Built", "Prior Outposts", outposts.Count);
        return outpost;
    }

    private void ReportSite(string title, string countOf, int count) => Surroundings.Events.LogCustom(title, new()
    {
        ["Planet Name"] = planetName,
        [countOf] = count,
        ["Habitability"] = habitabilityDesc(),
    });
}
