using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMBiosphere
{
    /// <summary>What life adds to one of the statistics' sheets.</summary>
    public IEnumerable<Contribution> Contributions(LMGame game, FacilityFigure figure)
    {
        if (!game.IsUsingBiospheres) yield break;

        yield return new("life", "", StringForKey("BIOSPHERE"), figure switch
        {
            FacilityFigure.Heat => HeatGrowthFromBiosphere,
            FacilityFigure.Oxygen => OxygenGrowthFromBiosphere,
            FacilityFigure.Population => PopulationGrowthFromBiosphere,
            FacilityFigure.Money => MoneyGrowthFromBiosphere,
            _ => 0,
        });
    }
}
