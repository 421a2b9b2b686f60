using static Oravine.Core.LMConstants;

namespace Oravine.Model;

/// <summary>
/// Why the planet's figures change, in the order of the sheets. The growth statuses add up the same causes. Lasting
/// effects on the whole planet come on top.
/// </summary>
internal static class Causes
{
    public static IEnumerable<Cause> Of(LMGame game, FacilityFigure figure) => figure switch
    {
        FacilityFigure.Population => OfPopulation(game),
        FacilityFigure.Money => OfMoney(game),
        FacilityFigure.Water when !CanGrow(game, figure) => OfPlanet(game, figure).Select(cause => cause with { IsOnlyTold = true }),
        _ => OfPlanet(game, figure),
    };

    /// <summary>
    /// What other subjects add to a sheet. Its growth counts them, but the tick pays for them on its own, and has to pay the same.
    /// This is where a new subject joins.
    /// </summary>
    public static IEnumerable<Cause> OfOthers(LMGame game, FacilityFigure figure) =>
        game.Natives.Contributions(figure).Concat(game.Biosphere.Contributions(game, figure)).Where(cause => cause.Amount != 0);

    /// <summary>Without air, or far from 300 K, no sea gathers. Where every home is taken nobody joins.</summary>
    public static bool CanGrow(LMGame game, FacilityFigure figure) => figure switch
    {
        FacilityFigure.Water => LMGame.SeaLevel(game.Heat(), game.AirPressure, inputBaseSeaLevel: 1) > 0,
        FacilityFigure.Population => game.AllCitiesAndMoons(onlySettledMoons: true).Exists(site => site.IsErisable() && !site.IsFull(game)),
        _ => true,
    };

    /// <param name="figure">From heat to biomass. Moons are too far away.</param>
    private static IEnumerable<Cause> OfPlanet(LMGame game, FacilityFigure figure)
    {
        switch (figure)
        {
            case FacilityFigure.Heat:
                var trapped = game.HeatChangeFromPressureChange();
                if (IsFelt(trapped)) yield return new(null, trapped < 0 ? "Atmosphere Thinning" : "Atmosphere Thickening", trapped);
                if (game.Orbit.HasBuiltSoletta) yield return new(null, game.Orbit, game.Orbit.SolettaOutput(game));
                break;
            case FacilityFigure.Oxygen when IsFelt(game.NaturalOxygenGrowthRate()):
                yield return new(null, "Ecosystem", game.NaturalOxygenGrowthRate());
                break;
            case FacilityFigure.Water when IsFelt(game.HeatGrowthStatus()):
                yield return new(null, game.HeatGrowthStatus() < 0 ? "Global Cooling" : "Global Warming", game.SeaLevelChangeFromHeatChange());
                break;
            case FacilityFigure.Biomass:
                yield return new(null, "Natural Growth", game.NaturalBiomassGrowthRate());
                break;
        }

        foreach (var city in game.Cities)
        {
            foreach (var facility in city.Facilities) yield return new(city, facility, facility.Figure(game, figure));
            if (city.IsErisable()) yield return Lasting(game, city, figure);

            // Also where nobody eats: minus zero still stands among the losses.
            if (figure == FacilityFigure.Biomass) yield return new(city, "Human Consumption", -city.NaturalPopulationConsumptionRate(game));
        }
    }

    private static IEnumerable<Cause> OfPopulation(LMGame game)
    {
        foreach (var site in game.AllCitiesAndMoons(onlySettledMoons: false))
        {
            if (site is LMMoon && site.Facilities.Count == 0) continue;

            var causes = OfPopulation(game, site).ToList();
            var isHeldBack = site.IsFull(game) && causes.Sum(cause => cause.Amount) > 0;
            foreach (var cause in causes) yield return cause with { IsOnlyTold = isHeldBack };
            if (site.IsEvacuating(game)) yield return new(site, "EVACUATING", -site.EvacuationGroupSize()) { IsOnlyTold = true };
        }
    }

    /// <summary>Without what species do to people.</summary>
    public static IEnumerable<Cause> OfPopulation(LMGame game, LMCity site)
    {
        foreach (var facility in site.Facilities) yield return new(site, facility, facility.Population(game));
        if (site.IsErisable())
        {
            if (game.Orbit.HasBuiltSpaceElevator)
                yield return new(site, HoldsElevator(game, site) ? "Space Elevator Socket" : "Space Elevator", site.ElevatorGrowth(game));
            yield return Lasting(game, site, FacilityFigure.Population);
        }

        var births = site.NaturalPopulationGrowthRate(game);
        yield return new(site, births < 0 ? "STARVATION" : "Native Birthrate", births);
    }

    private static IEnumerable<Cause> OfMoney(LMGame game)
    {
        foreach (var site in game.AllCitiesAndMoons(onlySettledMoons: false))
        {
            foreach (var facility in site.Facilities) yield return new(site, facility, facility.Money(game));
            foreach (var facility in site.Facilities) yield return new(site, facility, facility.MaintenanceCost(game)) { IsUpkeep = true };
            if (!site.IsErisable()) continue;

            if (HoldsElevator(game, site)) yield return new(site, "Space Elevator Socket", LMOrbitSpaceElevatorBaseMoneyBonus);
            yield return new(site, site.Effects, site.CultureRevenue(game));
            var upkeep = site.PopulationMaintenanceCost(game);
            if (Math.Round(upkeep * LMCurrencyModifier) != 0) yield return new(site, "Population Maintenance", upkeep);
        }

        foreach (var outpost in game.Outposts)
        foreach (var mine in outpost.Modules)
            yield return new(outpost, mine, mine.HarvestReturnWithCount(game, (long)LMGameIncrementCountPerMin));
    }

    private static Cause Lasting(LMGame game, LMSite site, FacilityFigure figure) =>
        new(site, site.Effects, site.Effects.TotalEffectForZone(game, figure.EffectName()));

    private static bool HoldsElevator(LMGame game, LMCity city) => game.Orbit.HasBuiltSpaceElevator && city.SiteID == game.Orbit.ElevatorBase;

    /// <summary>The rest adds up to nothing even in a day of play.</summary>
    private static bool IsFelt(double growth) => Math.Abs(growth) * 3600 > 0.5;
}
