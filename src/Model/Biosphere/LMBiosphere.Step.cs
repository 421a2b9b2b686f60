using Oravine.Core;

namespace Oravine.Model;

// How life goes on, and what it does to its planet.
public sealed partial class LMBiosphere
{
    private const int DaysPerMonth = (int)LMConstants.LMGameIncrementCountPerMin;

    /// <summary>Who really comes by the species, or is taken by them, per game month.</summary>
    internal double NewSettlers { get; private set; }

    /// <param name="isFastForward">
    /// Nobody is paid then, and the planet itself grows by what the last step published.
    /// </param>
    public void IncrementWithCount(LMGame game, int days, bool isFastForward = false)
    {
        var readsAnew = days >= DaysPerMonth || game.Increments % DaysPerMonth < days;
        var (sea, land) = (HabitatFor(game, LZIdoveismTerrainType.Sea), HabitatFor(game, LZIdoveismTerrainType.Land));
        var (growth, settlers) = (new SpeciesEffects(), 0.0);
        Step(LZIdoveismTerrainType.Sea, sea);
        Step(LZIdoveismTerrainType.Land, land);

        (HeatGrowthFromBiosphere, OxygenGrowthFromBiosphere) = (growth.Heat, growth.Oxygen);
        (PopulationGrowthFromBiosphere, MoneyGrowthFromBiosphere) = (growth.Population, growth.Money);
        NewSettlers = settlers;
        var months = days / LMConstants.LMGameIncrementCountPerMin;
        foreach (var city in game.Cities)
        {
            if (city.IsErisable()) city.ChangePopulation(settlers * months / game.Cities.Count);
        }

        if (isFastForward) return;

        game.ChangeHeat(growth.Heat * months);
        game.ChangeOxygenRatio(growth.Oxygen * months);
        game.ChangeMoney(growth.Money * months);

        void Step(LZIdoveismTerrainType terrain, in Habitat habitat)
        {
            for (var tier = LZIdoveismTier.Micro; tier <= LZIdoveismTier.Carnivore; tier++)
            {
                var list = ArrayForTerrainAtIndex(terrain, tier);
                for (var i = 0; i < list.Count;)
                {
                    var organism = list[i];
                    var effects = organism.IncrementWithCount(game, habitat, days, readsAnew);
                    growth += effects;
                    settlers += Settlers(effects);
                    if (organism.TotalProjectedHealth(game) == 0) RemoveOrganism(organism);
                    else i++;
                }
            }
        }
    }

    /// <summary>A species that moves less than half a person a month moves nobody.</summary>
    private static double Settlers(in SpeciesEffects effects) => Math.Round(effects.Population) == 0 ? 0 : effects.Population;
}
