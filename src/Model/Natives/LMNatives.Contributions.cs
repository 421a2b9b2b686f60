namespace Oravine.Model;

public sealed partial class LMNatives
{
    /// <summary>What the villages add to one of the statistics' sheets: their trade.</summary>
    public IEnumerable<Cause> Contributions(FacilityFigure figure) => figure != FacilityFigure.Money ? [] :
        from village in Villages
        where village.HasTradeTreaty
        select new Cause(village, village, village.TradeTreatyRevenue());
}
