using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <param name="Name">In English, to be looked up, like <paramref name="Tagline"/> and <paramref name="Summary"/>.</param>
/// <param name="BuildPrice">In thousands of credits.</param>
/// <param name="BuildTime">In seconds.</param>
/// <param name="Builder">The faction that pays half.</param>
/// <param name="Effect">As the player reads it.</param>
public sealed record SatelliteRule(
    LMSatelliteType Type, string Name, int BuildPrice, int BuildTime, LMFaction? Builder,
    string Tagline, Func<string> Effect, string Summary);

public static class SatelliteRules
{
    public static readonly ImmutableArray<SatelliteRule> All =
    [
        new(LMSatelliteType.SpaceElevator, "Space Elevator", 100_000, 129_600, LMFaction.FFI,
            "Population boom in all cities",
            () => StringForKey("SOCKET CITY\n+%@ population\n+%@\n\nEVERY OTHER CITY\n+%@ population",
                PerMinute(LMConstants.LMFormatPopulation(LMConstants.LMOrbitSpaceElevatorBasePopulationBonus)),
                PerMinute(LMConstants.LMFormatCurrency(LMConstants.LMOrbitSpaceElevatorBaseMoneyBonus)),
                PerMinute(LMConstants.LMFormatPopulation(LMConstants.LMOrbitSpaceElevatorOtherPopulationBonus))),
            "Without question, the most dangerous and expensive part of interplanetary travel is landing on and "
            + "launching from a planet's surface. The creation of a space elevator, with an orbital station tethered to "
            + "the planet's surface by a long traversable cable at the equator, will not only stimulate an explosion of "
            + "safe and affordable immigration, but will also be a massive boost to the local economy.\n\n-50% "
            + "construction cost for FFI"),
        new(LMSatelliteType.Soletta, "Soletta", 50_000, 86_400, LMFaction.Gaians,
            "Global temperature regulated automatically",
            () => StringForKey("Raises/Lowers Heat %.0f%%\nToward Goal Every Minute",
                NumberText.Of(LMConstants.LMOrbitSolettaPercentPerMinute * 100)),
            "Combining the strengths of a solar shade and an orbital mirror, and automating them with advanced A.I. "
            + "programming and sensor arrays, the Soletta is the ultimate tool for regulating a global climate system. "
            + "Dampening and amplifying solar radiation whenever necessary, the Soletta reacts automatically to maintain "
            + "the ideal temperature across the entire planet.\n\n-50% construction cost for Gaians"),
        new(LMSatelliteType.SkyFarm, "Sky Farm", 50_000, 86_400, LMFaction.Sons,
            "Biomass/Water restrictions lifted",
            () => StringForKey("Population Consumes 0 Biomass,\nNo Biomass/Water Requirements\nfor Habitability"),
            "The single greatest strain that can be placed on an ecosystem is requiring it to support a human "
            + "population. Utilizing the latest advances in the fields of hydroponics and zero-G biology, we can "
            + "construct a network of orbital farms and ranches massive enough to feed our entire global population. "
            + "This will allow us to eliminate our global consumption of biomass, and even survive on the surface of a "
            + "world devoid of water or life.\n\n-50% construction cost for Hephaestians"),
        new(LMSatelliteType.LagrangeAcademy, "Lagrange Academy", 50_000, 86_400, LMFaction.UNSA,
            "All culture adjustments are free",
            () => StringForKey("Free Adjustments to\nCulture Sliders"),
            "Fixed in orbit at the L4 Lagrange point, the Lagrange Academy literally leads the world in higher "
            + "education. Elite enough to carry incalculable prestige but large enough to educate vast swaths of public "
            + "servants, entertainers, lawmakers and regular citizens, this facility will allow for an unprecedented "
            + "level of cultural guidance, transforming our global culture from a rigid set of traditions into a fluid, "
            + "adaptable entity.\n\n-50% construction cost for UNSA"),
        new(LMSatelliteType.OrbitalSurveyor, "Orbital Surveyor", 50_000, 86_400, LMFaction.Horizon,
            "Mining resources visible without scanning",
            () => StringForKey("Resource Distributions Visible\nWhen Placing New Mines"),
            "Ground-penetrating scanner technology mounted on a massive orbital platform will now allow us to pre-scan "
            + "the area around outposts for valuable resources, so our miners know exactly where to dig before they even "
            + "break ground.\n\n-50% construction cost for Horizon"),
        new(LMSatelliteType.PlanetaryDefenseNetwork, "Planetary Defense Network", 50_000, 86_400, null,
            "Defend against incoming asteroids",
            () => StringForKey("Enables Defense Against\nWorldkiller Asteroids"),
            "As a new home for humanity this world must not only be cultivated and developed, it must also "
            + "occassionally be defended. A Planetary Defense Network will allow us to track nearby asteroids and "
            + "meteors, as well as take action when one of them gets too close."),
    ];

    private static string PerMinute(string gain) => gain + StringForKey("/min");

    public static SatelliteRule Rule(this LMSatelliteType type) => All[(int)type];
}
