using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// What a city costs and earns per game month. Costs are below zero.
public partial class LMCity
{
    /// <summary>In megatonnes: what people eat who live outside the domes.</summary>
    public double NaturalPopulationConsumptionRate(LMGame game)
    {
        var isFed = game.Difficulty == LMGameDifficulty.Beginner || game.Orbit.HasBuiltSkyFarm || game.IsUsingBiospheres;
        if (isFed || this is LMMoon) return 0;

        return Math.Max(0, (float)(Population - Habitations)) * LMPopulationBiomassConsumptionRate
            * Governor(game).BioConsumptionModifier(game);
    }

    public double FacilityMaintenanceCost(LMGame game)
    {
        var cost = 0.0;
        foreach (var facility in Facilities) cost += facility.MaintenanceCost(game);
        return cost;
    }

    public double PopulationMaintenanceCost(LMGame game) =>
        game.Difficulty == LMGameDifficulty.Expert ? -Population / 100_000_000 : 0;

    public double CultureRevenue(LMGame game) =>
        Effects.TotalEffectForZone(game, "money") * Governor(game).CultureRevModifier(game);
}
