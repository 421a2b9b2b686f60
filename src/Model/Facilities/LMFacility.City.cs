namespace Oravine.Model;

public sealed partial class LMFacility : IPartOfGame
{
    private LMCity? home;

    public LMFacility() { }

    /// <summary>Still without a type; the city's list of facilities is up to the caller.</summary>
    public LMFacility(LMGame game, LMCity inputCity)
    {
        FacilityID = game.Surroundings.Chance.StringOfLength(32);
        CityID = inputCity.SiteID;
        IsOnMoon = inputCity is LMMoon;
        home = inputCity;
    }

    /// <summary>One that stands already, for the caller to put into the city's list.</summary>
    public static LMFacility FacilityOfTypeAndLevelInCity(LMGame game, LMFacilityType type, int level, LMCity city)
    {
        var facility = new LMFacility(game, city);
        facility.FinishConstructionOfType(game, type);
        facility.Level = facility.LevelMax = level;
        return facility;
    }

    public void Attach(LMGame game)
    {
        ConstructionTimer.TargetAction = () => FinishConstruction(game);
        UpgradeTimer.TargetAction = () => FinishUpgrade(game);
    }

    /// <summary>The city or moon on which it stands.</summary>
    public LMCity? City(LMGame game) =>
        home ??= game.Cities.Find(city => city.SiteID == CityID) ?? game.Orbit.Moons.Find(moon => moon.SiteID == CityID);

    public void RemoveFromCity(LMGame game)
    {
        ForgetWork(game);
        City(game)?.Facilities.Remove(this);
    }

    /// <summary>What is being built here will never be finished.</summary>
    internal void ForgetWork(LMGame game)
    {
        foreach (var note in Notes) game.RemoveLocalNotificationWithID(note);
    }

    internal IEnumerable<string> Notes => [BuildNotification, UpgradeNotification];

    public double DemolishPrice(LMGame game) => Level * TypeTier(game);

    private string Icon => $"Zone_{(int)TypeZone()}";

    private LMGovernor Governor(LMGame game) =>
        LMGovernor.GovernorForType(game, City(game)?.GovernorID ?? LMGovernorType.Unknown);
}
