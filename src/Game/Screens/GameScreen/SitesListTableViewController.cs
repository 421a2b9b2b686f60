using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All that people have founded on a planet, and the natives' villages.</summary>
public sealed class SitesListTableViewController(LMGame game) : LMBaseTableViewController
{
    /// <summary>The site that the globe shows: its row stays lit.</summary>
    public LMSite? SelectedSite { get; set; }

    public event Action<LMSite>? Chosen;

    /// <summary>The player wants a new city, or else a new outpost.</summary>
    public event Action<bool>? WantsNew;

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        yield return
        [
            ListRow.Heading(StringForKey("Cities"), StringForKey("Recruit settlers and build your society."), "Zone_5"),
            .. game.Cities.Select(city => Site(city, () => People(city.Population))),
            ListRow.Plus(StringForKey("+ Found New City")) with { Tapped = () => WantsNew?.Invoke(true) },
        ];
        yield return
        [
            ListRow.Heading(StringForKey("Outposts"), StringForKey("Scan for resources and gain credits."), "Icon_Outpost"),
            .. game.Outposts.Select(outpost => Site(outpost, () => Revenue(outpost))),
            ListRow.Plus(StringForKey("+ Found New Outpost")) with { Tapped = () => WantsNew?.Invoke(false) },
        ];
        if (game.Natives.Villages.Count == 0) yield break;
        yield return
        [
            ListRow.Heading(StringForKey("Villages"), StringForKey("Interact with the indigenous population."), "Icon_Natives"),
            .. game.Natives.Villages.Select(village => Site(village, () => village.Summary(game))),
        ];
    }

    private ListRow Site(LMSite site, Func<string> figures) => new(() => site.Name)
    {
        Key = site,
        Subtitle = figures,
        IsChosen = () => SelectedSite == site,
        Tapped = () => Chosen?.Invoke(site),
    };

    private string Revenue(LMOutpost outpost) =>
        StringForKey("%@ per min", LMFormatCurrencyWithPlus(outpost.OutpostRevenue(game)));

    private static string People(double population) => StringForKey("pop. %@", LMFormatPopulation(population));
}
