using static Oravine.Core.LMConstants;

namespace Oravine.Model;

public partial class LMCity : LMSite
{
    private const double MostPeopleOnMap = 100_000_000_000;

    public LMCity() { }

    public LMCity(LMGame game, string? name, double xPos, double yPos) : base(game, name, xPos, yPos) { }

    public List<LMFacility> facilities { get; set; } = [];
    public double habitations { get; set; }
    public double population { get; set; }

    /// <summary>As the last tick left it, by which an abandoned city is noticed.</summary>
    public double previousPopulation { get; set; }
    public bool warnedAboutDrowning { get; set; }
    public bool warnedAboutEvacuation { get; set; }

    /// <summary>Places for facilities that the player has bought.</summary>
    public int purchasedFacilities { get; set; }
    public LMGovernorType governorID { get; set; } = LMGovernorType.Unknown;

    public LMGovernor Governor(LMGame game) => LMGovernor.GovernorForType(game, governorID);

    /// <summary>Only here can the space elevator's cable be tied.</summary>
    public bool isEquatorial() => y is >= 0.48 and <= 0.52;

    /// <summary>Whether anybody lives here. Half a person doesn't, and fate strikes no empty city.</summary>
    public bool isErisable() => MathF.Round((float)population) > 0;

    /// <summary>Moons stay where they are.</summary>
    public void Remove(LMGame game) => game.cities.Remove(this);

    public override double demolishPrice(LMGame game) =>
        Math.Max(1000, (float)population) + facilities.Sum(facility => facility.demolishPrice(game));

    public override double mapRadius(LMGame game) =>
        LMPlanetSizeModifier((int)game.planetSize) * MathF.Ceiling(MathF.Pow((float)PeopleOnMap, 0.3125f));

    public override double mapLightCount(LMGame game) =>
        MathF.Ceiling(MathF.Pow((float)(LMPlanetSizeModifier((int)game.planetSize) * PeopleOnMap), 0.45f));

    private double PeopleOnMap => Math.Min(population, MostPeopleOnMap);
}
