namespace Oravine.Model;

public sealed partial class LMFacility : IPartOfGame
{
    private LMCity? home;

    public LMFacility() { }

    /// <summary>Still without a type; the city's list of facilities is up to the caller.</summary>
    public LMFacility(LMGame game, LMCity inputCity)
    {
        facilityID = game.Surroundings.Chance.StringOfLength(32);
        cityID = inputCity.siteID;
        isOnMoon = inputCity is LMMoon;
        home = inputCity;
    }

    /// <summary>One that stands already, for the caller to put into the city's list.</summary>
    public static LMFacility facilityOfTypeAndLevelInCity(LMGame game, LMFacilityType type, int level, LMCity city)
    {
        var facility = new LMFacility(game, city);
        facility.finishConstructionOfType(game, type);
        facility.level = facility.levelMax = level;
        return facility;
    }

    public void Attach(LMGame game)
    {
        constructionTimer.targetAction = () => finishConstruction(game);
        upgradeTimer.targetAction = () => finishUpgrade(game);
    }

    /// <summary>The city or moon on which it stands.</summary>
    public LMCity? city(LMGame game) =>
        home ??= game.cities.Find(city => city.siteID == cityID) ?? game.orbit.moons.Find(moon => moon.siteID == cityID);

    public void RemoveFromCity(LMGame game) => city(game)?.facilities.Remove(this);

    public double demolishPrice(LMGame game) => level * typeTier(game);

    private string Icon => $"Zone_{(int)typeZone()}";

    private LMGovernor Governor(LMGame game) =>
        LMGovernor.GovernorForType(game, city(game)?.governorID ?? LMGovernorType.Unknown);
}
