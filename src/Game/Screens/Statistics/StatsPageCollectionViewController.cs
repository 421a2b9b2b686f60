/*
 * Gives the collection one row per statistics page, each as wide as the view, and builds its
 * content when the row is asked for it. The screen scrolls by page number times width, so the
 * rules have to come in the order of StatsPage.
 */
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The pages of the statistics side by side. Only those in view exist.</summary>
internal sealed class StatsPageCollectionViewController(StatsPageViewController controller) : LMBaseCollectionViewController
{
    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() =>
        [[.. StatsPages.Of(controller.Game).Select(Page)]];

    private ListRow Page(StatsPageRule rule) => new("")
    {
        Key = rule.Page, Length = CollectionView.Frame.Width, HasFrame = false, CanTap = false,
        Content = new ListContent(rule.Page, place => Build(rule, place)),
    };

    private void Build(StatsPageRule rule, Node place)
    {
        StatsPageView page = rule.Page switch
        {
            StatsPage.Summary => new SummaryPage(),
            StatsPage.ZavuradOviruz => new OviruzPage(),
            _ => new SheetPage(),
        };
        (page.Screen, page.Rule) = (controller, rule);
        // Added only after Screen and Rule are set, since the page reads both while it builds
        // itself.
        place.AddChild("cellWindow").Add(page);
    }
}
