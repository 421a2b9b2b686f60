namespace Oravine.Model;

public enum Founding { Done, NameMissing, NameTaken, NameRefused, TooExpensive, NotPossible }

public sealed partial class LMGame
{
    private const double FirstSettlers = 100;

    public bool CanPayForSite(bool isCity) => Lessons.IsSite(this, isCity) || Purse.Shared(this).CanPay(PriceOfSite(isCity));

    /// <summary>Pays for a city or an outpost and founds it, or changes nothing and says why.</summary>
    public (Founding Answer, LMSite? Site) FoundSite(bool isCity, string name, double x, double y)
    {
        switch (LMCity.CheckName(this, name))
        {
            case SiteName.Missing: return (Founding.NameMissing, null);
            case SiteName.Taken: return (Founding.NameTaken, null);
            case SiteName.Refused: return (Founding.NameRefused, null);
        }

        var isOnMap = x is >= 0 and <= 1 && y is >= 0 and <= 1;
        if (!isOnMap || LMCity.CanFoundSiteAtCoordinatesXAndY(this, x, y, isCity) != SitePlacement.Allowed)
            return (Founding.NotPossible, null);
        if (Purse.Shared(this).Charge(PriceOfSite(isCity), Lessons.IsSite(this, isCity)) is not { } price) return (Founding.TooExpensive, null);

        LMSite site = isCity ? FoundCity(name, x, y) : FoundOutpost(name, x, y);
        Surroundings.Events.AdjustTrackCustomEvent("orva.update", new()
        {
            ["action"] = isCity ? "found_new_colony" : "found_new_outpost",
            ["credits"] = -(long)price,
        });
        SaveGame();
        return (Founding.Done, site);
    }

    public double PriceOfSite(bool isCity) => isCity ? NewCityPrice() : NewOutpostPrice();

    /// <summary>People can live off the land, or they bring their first homes.</summary>
    private LMCity FoundCity(string name, double x, double y)
    {
        var city = new LMCity(this, name, x, y);
        if (CanSupportFauna()) city.Population = FirstSettlers;
        else
        {
            var home = new LMFacility(this, city) { Type = LMFacilityType.Habitations1HabUnit, Level = 1, LevelMax = 1 };
            city.Facilities.Add(home);
            city.Population = Math.Min(FirstSettlers, home.Habitations(this));
        }

        Cities.Add(city);
        ClearPopulationCaches();
        city.IncrementPopulationValues(this, 0); // counts the homes, which its screen shows at once
        ReportSite("City Built", "Prior Cities", Cities.Count);
        return city;
    }

    private LMOutpost FoundOutpost(string name, double x, double y)
    {
        var outpost = new LMOutpost(this, name, x, y);
        Outposts.Add(outpost);
        ReportSite("Outpost Built", "Prior Outposts", Outposts.Count);
        return outpost;
    }

    private void ReportSite(string title, string countOf, int count) => Surroundings.Events.LogCustom(title, new()
    {
        ["Planet Name"] = PlanetName,
        [countOf] = count,
        ["Habitability"] = HabitabilityDesc(),
    });
}
