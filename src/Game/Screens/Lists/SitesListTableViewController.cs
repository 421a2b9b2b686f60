using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All that people have founded on a planet, and the natives' villages.</summary>
public sealed class SitesListTableViewController : LMBaseTableViewController
{
    public LMGame game { get; set; } = null!;

    /// <summary>The site that the globe shows: its row stays lit.</summary>
    public LMSite? selectedSite { get; set; }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        yield return
        [
            ListRow.Heading(stringForKey("Cities"), stringForKey("Recruit settlers and build your society."), "Zone_5"),
            .. game.cities.Select(city => Site(city, () => People(city.population))),
            ListRow.Plus(stringForKey("+ Found New City")),
        ];
        yield return
        [
            ListRow.Heading(stringForKey("Outposts"), stringForKey("Scan for resources and gain credits."), "Icon_Outpost"),
            .. game.outposts.Select(outpost => Site(outpost, () => Revenue(outpost))),
            ListRow.Plus(stringForKey("+ Found New Outpost")),
        ];
        if (game.natives.villages.Count == 0) yield break;
        yield return
        [
            ListRow.Heading(stringForKey("Villages"), stringForKey("Interact with the indigenous population."), "Icon_Natives"),
            .. game.natives.villages.Select(village => Site(village, () => Natives(village))),
        ];
    }

    private ListRow Site(LMSite site, Func<string> figures) => new(() => site.name)
    {
        Key = site,
        Subtitle = figures,
        IsChosen = () => selectedSite == site,
    };

    private string Revenue(LMOutpost outpost) =>
        stringForKey("%@ per min", LMFormatCurrencyWithPlus(outpost.outpostRevenue(game)));

    private static string Natives(LMVillage village) => People(village.population);

    private static string People(double population) => stringForKey("pop. %@", LMFormatPopulation(population));
}
