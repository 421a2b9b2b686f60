using System.Collections.Immutable;

namespace Oravine.Model;

public static class FactionRules
{
    public static readonly ImmutableArray<FactionRule> All =
    [
        new(LMFaction.Gaians, "Daughters of Gaia", "Gaian", new(Economy: -0.6, Environmentalism: 0.3),
            "One of the earliest groups advocating for off-world settlement, the Daughters of Gaia were founded by Eleanor Zez "
            + "in the belief that life itself longs to spread among the stars. Matriarchal and devout, they tend every new world "
            + "as others tend a garden, and hold the greening of dead planets to be the highest calling of all humankind.",
            "-- VICTORY: %@, and achieve Paradise habitability",
            "-- ECONOMY: Ecological (+30% biomass growth, -30% construction speed)",
            "-- ECO-POLICY: Transformation (+15% biomass growth, -15% habitations)",
            "-- Cannot choose Industrial Economics",
            "-- SATELLITE: Reduced cost for Soletta"),

        new(LMFaction.Sons, "Sons of Hephaestus", "Hephaestian", new(Economy: 0.3, Environmentalism: -0.6),
            "Not everyone believes that we have the right to remake other worlds. The Sons of Hephaestus hold that a planet owes "
            + "us nothing, and that people must adapt to it, not the other way round. Miners and builders by trade, they raise "
            + "their cities beneath domes and deep under the rock, and they defend the barren beauty outside against everyone "
            + "who would change it, by force if need be.",
            "-- VICTORY: %@, and retain starting habitability",
            "-- ECO-POLICY: Conservation (+30% habitations, -30% biomass growth)",
            "-- ECONOMY: Industrial (+15% construction speed, -15% biomass growth)",
            "-- Cannot choose Transformation Eco-Policy",
            "-- SATELLITE: Reduced cost for Sky Farm"),

        new(LMFaction.UNSA, "United Nations Space Administration", "UNSA", new(Politics: -0.6, Values: 0.3),
            "After the Sundering, the surviving nations of the Earth joined all their space programs into one, so that the road "
            + "to the stars would belong to everybody. The United Nations Space Administration settles new worlds by vote and by "
            + "treaty, opens its schools to everyone who wants to learn, and measures its success by the number of people who "
            + "have found a new home out there.",
            "-- VICTORY: %@, and reach %@ population",
            "-- GOVERNMENT: Democracy (+30% population growth, -30% financial growth)",
            "-- VALUES: Knowledge (+15% research speed, -15% financial growth)",
            "-- Cannot choose Plutocratic Government",
            "-- SATELLITE: Reduced cost for Lagrange Academy"),

        new(LMFaction.Horizon, "Horizon Corporation", "Horizon", new(Politics: 0.3, Values: -0.6),
            "The Horizon Corporation was one of the first companies to earn more in space than on Earth, and it has never once "
            + "looked back. It owns the ships, the mines, and most of the contracts, and it treats each new world as one more "
            + "investment: found it early, build it up fast, and let its profits pay for the journey to the next.",
            "-- VICTORY: %@, and reach %@ in revenue",
            "-- VALUES: Wealth (+30% financial growth, -30% research speed)",
            "-- GOVERNMENT: Plutocracy (+15% financial growth, -15% population growth)",
            "-- Cannot choose Knowledge Values",
            "-- SATELLITE: Reduced cost for Orbital Surveyor"),

        new(LMFaction.FFI, "Far-Future Institute", "FFI", new(Economy: 0.3, Values: 0.6),
            "Founded by scientists, futurists, inventors, and philanthropists, the Far-Future Institute plans in centuries where "
            + "others plan in mere years. It sees every new world as a laboratory without walls and without closing hours, shares "
            + "whatever it learns there with all those who care to ask, and trusts that no problem will outlive a sufficiently "
            + "curious mind.",
            "-- VICTORY: %@, and research all technologies",
            "-- VALUES: Knowledge (+30% research speed, -30% financial growth)",
            "-- ECONOMY: Industrial (+15% construction speed, -15% biomass growth)",
            "-- Cannot choose Wealth Values",
            "-- SATELLITE: Reduced cost for Space Elevator"),
    ];

    /// <summary>None for a game whose player hasn't chosen yet.</summary>
    public static FactionRule? Rule(this LMFaction faction) =>
        faction is >= LMFaction.Gaians and < LMFaction.Count ? All[(int)faction] : null;
}
