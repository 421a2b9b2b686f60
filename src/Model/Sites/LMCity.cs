using static Oravine.Core.LMConstants;

namespace Oravine.Model;

public partial class LMCity : LMSite
{
    /// <summary>Between them, in parts of the map's height, a city lies at the equator.</summary>
    public const double NorthOfEquator = 0.48, SouthOfEquator = 0.52;

    private const double MostPeopleOnMap = 100_000_000_000;

    public LMCity() { }

    public LMCity(LMGame game, string? name, double xPos, double yPos) : base(game, name, xPos, yPos) { }

    public List<LMFacility> Facilities { get; set; } = [];
    public double Habitations { get; set; }
    public double Population { get; set; }

    /// <summary>As the last tick left it, by which an abandoned city is noticed.</summary>
    public double PreviousPopulation { get; set; }
    public bool WarnedAboutDrowning { get; set; }
    public bool WarnedAboutEvacuation { get; set; }
    public bool WarnedAboutSpecies { get; set; }

    /// <summary>Places for facilities that the player has bought.</summary>
    public int PurchasedFacilities { get; set; }
    public LMGovernorType GovernorID { get; set; } = LMGovernorType.Unknown;

    public LMGovernor Governor(LMGame game) => LMGovernor.GovernorForType(game, GovernorID);

    /// <summary>Only here can the space elevator's cable be tied.</summary>
    public bool IsEquatorial() => Y is >= NorthOfEquator and <= SouthOfEquator;

    /// <summary>Whether anybody lives here. Half a person doesn't, and fate strikes no empty city.</summary>
    public bool IsErisable() => MathF.Round((float)Population) > 0;

    /// <summary>Moons stay where they are.</summary>
    public void Remove(LMGame game)
    {
        foreach (var facility in Facilities) facility.ForgetWork(game);
        game.Cities.Remove(this);
        game.RemoveCityFromTradeRoutes(SiteID);
        game.Orbit.CheckElevator(game);
    }

    public override double DemolishPrice(LMGame game) =>
        Math.Max(1000, (float)Population) + Facilities.Sum(facility => facility.DemolishPrice(game));

    public override double MapRadius(LMGame game) =>
        LMPlanetSizeModifier((int)game.PlanetSize) * MathF.Ceiling(MathF.Pow((float)PeopleOnMap, 0.3125f));

    public override double MapLightCount(LMGame game) =>
        MathF.Ceiling(MathF.Pow((float)(LMPlanetSizeModifier((int)game.PlanetSize) * PeopleOnMap), 0.45f));

    private double PeopleOnMap => Math.Min(Population, MostPeopleOnMap);
}
