using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// What a city costs and earns per game month. Costs are below zero.
public partial class LMCity
{
    /// <summary>In megatonnes: what people eat who live outside the domes.</summary>
    public double naturalPopulationConsumptionRate(LMGame game)
    {
        var isFed = game.difficulty == LMGameDifficulty.Beginner || game.orbit.hasBuiltSkyFarm || game.isUsingBiospheres;
        if (isFed || this is LMMoon) return 0;

        return Math.Max(0, (float)(population - habitations)) * LMPopulationBiomassConsumptionRate
            * Governor(game).bioConsumptionModifier(game);
    }

    public double facilityMaintenanceCost(LMGame game)
    {
        var cost = 0.0;
        foreach (var facility in facilities) cost += facility.maintenanceCost(game);
        return cost;
    }

    public double populationMaintenanceCost(LMGame game) =>
        game.difficulty == LMGameDifficulty.Expert ? -population / 100_000_000 : 0;

    public double cultureRevenue(LMGame game) =>
        effects.totalEffectForZone(game, "money") * Governor(game).cultureRevModifier(game);
}
