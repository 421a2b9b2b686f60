using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMNatives
{
    /// <summary>What the villages add to one of the statistics' sheets: their trade.</summary>
    public IEnumerable<Contribution> Contributions(FacilityFigure figure) => figure != FacilityFigure.Money ? [] :
        from village in Villages
        where village.HasTradeTreaty
        let name = LMLocalization.Language.Upper(village.Name)
        select new Contribution(village.SiteID, name, StringForKey("Trade Treaty"), village.TradeTreatyRevenue()) { Site = village };
}
