using System.Collections.Immutable;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The pages about the game, each of which opens in the player's browser. A page without an address isn't there.</summary>
public static class ConnectPaletteTable
{
    private static readonly ImmutableArray<(string Title, string Icon, Func<ServiceSettings, Uri?> Page)> Pages =
    [
        ("Quennet game official website", "corvell", services => services.PublisherPage),
        ("Halvorn official website", "oravine", services => services.GamePage),
        ("Taptap community", "taptap", services => services.CommunityPage),
        ("Baidu Encyclopedia", "baidu", services => services.EncyclopediaPage),
        ("Meng Niang Encyclopedia", "Cutegirl", services => services.FanEncyclopediaPage),
    ];

    private static PlayerServices Services => AppDelegate.Instance.Services;

    public static bool HasPages => Pages.Any(row => row.Page(Services.Online.Settings) is not null);

    public static TableView Add(Rect frame, Node parent) => PaletteTable.AddVerticalTable(frame, parent, () =>
    [
        [
            ListRow.Heading(StringForKey("Social Networks"), StringForKey("Official social media pages for Oravine."), "Zone_5"),
            .. from row in Pages
               let page = row.Page(Services.Online.Settings)
               where page is not null
               select new ListRow(StringForKey(row.Title))
               {
                   Key = row.Title, Icon = row.Icon, Subtitle = page.ToString, Tapped = () => Open(row.Title, page),
               },
        ],
    ]);

    private static void Open(string title, Uri page)
    {
        Services.Surroundings.Events.LogCustom("PROMOTION: Connect Tapped", new()
        {
            ["Link Tapped"] = StringForKey(title),
            ["Days Installed"] = (Services.Surroundings.Clock.LocalNow - Services.Archive.FirstInstalled()).TotalDays,
            ["Language"] = SystemLanguage(),
        });
        Browser.Open(page.ToString());
    }
}
