using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMNatives
{
    /// <summary>What the villages add to one of the statistics' sheets: their trade.</summary>
    public IEnumerable<Contribution> Contributions(FacilityFigure figure) => figure != FacilityFigure.Money ? [] :
        from village in Villages
        where village.HasTradeTreaty
        select new Contribution(village.SiteID, LMLocalization.Language.Upper(village.Name), StringForKey("Trade Treaty"), village.TradeTreatyRevenue());
}
