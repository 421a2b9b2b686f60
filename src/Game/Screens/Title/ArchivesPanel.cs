/*
 * Shows the articles of the archive in two parts. OnCreated fills the left with a list of titles,
 * and a tap on one calls Read, which replaces the pane on the right and reports the visit. The
 * field open links the two: the list marks the row whose article it holds, and Read uses it to
 * tell whether there is anything to do.
 */
using Oravine.Core;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Six articles about the science behind the game: titles on the left, the chosen one on the right.</summary>
public sealed class ArchivesPanel(Action closed) : TitlePanel("THE ARCHIVES", closed)
{
    private const float ListShare = 0.4f, Gap = 4, Margin = 16, PaneTitleHeight = 26, TextTop = 82;

    private static readonly Lettering PaneTitle = new("Montserrat-ExtraLight", 16, 14);

    private Node? pane;
    /// <summary>
    /// Null until the first tap; until then no row is marked and the right side is empty.
    /// </summary>
    private ArchiveArticle? open;

    protected override void OnCreated()
    {
        base.OnCreated();
        var height = Frame.Height - HeaderHeight;
        var rows = ArchiveArticles.All.Length;
        var list = RowsTable.Add(new Rect(0, HeaderHeight, ListShare * Frame.Width, height), Node, () =>
        [
            [
                .. from article in ArchiveArticles.All
                   select new ListRow(StringForKey(article.Title))
                   {
                       // The rows and the gaps between them fill the height exactly: at 320 with
                       // six articles, (320 - 5 * 4) / 6 = 50 each. This holds as long as the
                       // list's spacing is the same Gap.
                       Key = article, Length = (height - (rows - 1) * Gap) / rows, IsChosen = () => open == article, Tapped = () => Read(article),
                   },
            ],
        ]);
        list.Spacing = Gap;
    }

    private void Read(ArchiveArticle article)
    {
        // A second tap on the open article neither builds the pane again nor reports another
        // visit.
        if (open == article) return;
        open = article;
        pane?.Destroy();
        pane = Node.AddChild("Article");
        var left = ListShare * Frame.Width + Margin;
        UIKit.SetToRect(left, HeaderHeight, Frame.Width - left - Margin, Frame.Height - HeaderHeight, pane);

        var title = UIKit.AddLabel(0, 0, pane.Width(), PaneTitleHeight, pane);
        // The number is cut off after translation, so the title must begin with a number of
        // NumberLength characters in every language. Capitals follow the rules of the player's
        // language.
        title.Text = LMLocalization.Language.Upper(StringForKey(article.Title)[ArchiveArticle.NumberLength..]);
        title.Align = Align.MiddleLeft;
        PaneTitle.SetOn(title);

        var text = Prefabs.ScrollTextView(pane);
        // TextTop counts from the top of the panel, but the pane begins below the header, hence
        // the difference. The text reaches down to the panel's lower edge.
        UIKit.SetToRect(0, TextTop - HeaderHeight, pane.Width(), Frame.Height - TextTop, text.Node);
        text.Label.Text = StringForKey(article.Text);
        Run(UIKit.FadeIn(pane, FadeSeconds, 0, null));
        Report(article);
    }

    private void Report(ArchiveArticle article)
    {
        var services = AppDelegate.Instance.Services;
        // The title goes out untranslated, so that an article has the same name whatever the
        // language, which is reported beside it. Going from one article to another and back counts
        // as three visits.
        services.Surroundings.Events.LogCustom("Accessed Archive", new()
        {
            ["Article"] = article.Title[ArchiveArticle.NumberLength..],
            ["Prior Games"] = services.Archive.CountGames(),
            ["Language"] = SystemLanguage(),
        });
    }
}
