using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Everything that can be found out, by what it changes: what it costs, what is known, what must wait.</summary>
public sealed class ResearchListTableViewController(LMGame game, Action<Technology> chosen) : LMBaseTableViewController
{
    /// <summary>It is paid for, and can't be bought again.</summary>
    private const string InTheLab = "Icon_Science";

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() =>
        TechnologySections.All.Select<TechnologySection, IReadOnlyCollection<ListRow>>(section =>
            [ListRow.Heading(StringForKey(section.Title), section.Icon), .. section.Technologies.Select(Row)]);

    private ListRow Row(Technology technology)
    {
        var (state, price) = (technology.State(game), technology.Price(game));
        return new ListRow(() => LMLocalization.Language.Upper(technology.Name(game)))
        {
            Key = technology,
            Subtitle = () => technology.Effects(game),
            Figure = state == ResearchState.Possible ? price.ToString : null,
            EndIcon = state switch
            {
                ResearchState.Known => ListRow.Tick,
                ResearchState.Running => InTheLab,
                _ => null,
            },
            HasFrame = state != ResearchState.Known,
            IsDim = () => state == ResearchState.Locked,
            Tapped = () => chosen(technology),
        };
    }
}
