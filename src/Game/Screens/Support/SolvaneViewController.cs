/*
 * Shows the help screen as one list, made anew for each page: groups of questions, the questions
 * of a group, an answer, the player's conversations or a search. OnStarted reads the questions and
 * builds title, field and signs. After that a change of page ends in Show(PageState), which sets
 * the top bar and has AddList replace the table. The table asks Rows for its content, and Rows
 * reads page, category, entry and the search field, so these must be set before Show(PageState) is
 * called.
 */
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Help: what players ask, with answers, and behind them the way to a person. While it is open the world stands still.</summary>
/// <param name="first">The page on which it opens.</param>
public sealed class SolvaneViewController(SolvaneViewController.PageState first) : ViewController, IHearsBack
{
    /// <summary>
    /// FAQCategory needs category and FAQEntry needs entry, so the Show overloads set those before
    /// they change the page. As an opening page, SupportThreads and Search have their own branch in
    /// OnStarted; the others lead to the groups.
    /// </summary>
    public enum PageState { FAQ, FAQCategory, FAQEntry, SupportThreads, Search }

    private const float Corner = 44, IconSize = 18, IconsRight = 2, DotSize = 7, DotLeft = 27, DotTop = 7;
    private const float FieldHeight = 27, ListTop = 46, Margin = 10, ThreadsGap = 8, WidestList = 362;
    private const int LongestQuery = 64, LetterSize = 14;

    private QuestionRows questions = null!;
    private Label title = null!;
    private InputField field = null!;
    private TRButton search = null!, threads = null!, newThread = null!;
    private TableView? table;
    private PageState page;

    /// <summary>Stays open behind the answer to one of its questions.</summary>
    private FAQCategory? category;

    private FAQEntry? entry;

    /// <summary>
    /// For OpenHelp, which names just the type of the screen.
    /// </summary>
    public SolvaneViewController() : this(PageState.FAQ) { }

    /// <summary>It ends before the globe.</summary>
    private Length ListWidth => Length.Min(WidestList, SafeArea.Width() / 2);

    protected override GlobePlace? Sky => PlaceOf(first);

    /// <summary>
    /// An answer goes back to its group if it was opened from one. Search and the conversations
    /// clear category, so an answer found by searching goes back to the groups, as do the remaining
    /// pages. From the groups the screen is left.
    /// </summary>
    public bool OnBack()
    {
        switch (page)
        {
            case PageState.FAQ: Leave(); break;
            case PageState.FAQEntry when category is not null: Show(PageState.FAQCategory); break;
            default: ShowGroups(); break;
        }

        return true;
    }

    protected override void OnStarted()
    {
        var file = Stage.Assets.PathOf("help", "FAQ.txt") ?? throw new FileNotFoundException("FAQ.txt");
        questions = new QuestionRows(FAQ.Read(File.ReadAllText(file)), Game, ListWidth, Show);
        Roads.AddBackButton(SafeArea, () => OnBack());
        // Two icons' room, 88, stays free on either side, enough for both signs on the right.
        title = UIKit.AddLabel(2 * Corner, 0, SafeArea.Width() - 4 * Corner, Corner, SafeArea);
        title.Wraps = false;
        AddField();

        // Without a support desk the chat sign stays hidden, and search moves into its place at
        // the edge. The last query is kept here, while a new letter begins with an empty one.
        search = AddSign("Search", Stage.HasSupport() ? 2 : 1, () => Search("Enter search terms..."));
        threads = AddSign("Chat", 1, ShowThreads);
        AddDot(threads);
        // Shares place 1 with the chat sign; Show hides that one while this is on. It leads
        // through the search, so that the player meets fitting answers before the row that
        // contacts support.
        newThread = AddSign("NewThread", 1, () =>
        {
            field.Text = "";
            Search("How can we help?");
        }, "EditIcon");

        // Must come last, because Show touches the title, the field and all three signs. If
        // conversations are wanted but there is no desk, the groups open.
        if (first == PageState.SupportThreads && Stage.HasSupport()) ShowThreads();
        else if (first == PageState.Search) Search("Enter search terms...");
        else ShowGroups();
    }

    private void ShowGroups()
    {
        newThread.Node.IsOn = false;
        category = null;
        Show(PageState.FAQ);
    }

    private void ShowThreads()
    {
        field.Text = ""; // the open page reads its rows anew
        // Must precede Show, which hides the search and chat signs while this one is on. It stays
        // on through a search begun here, until ShowGroups puts it out.
        newThread.Node.IsOn = true;
        category = null;
        Show(PageState.SupportThreads);
    }

    private void Search(string invitation)
    {
        category = null;
        field.Placeholder.Text = StringForKey(invitation);
        Show(PageState.Search);
        field.Focus();
    }

    private void Show(FAQCategory group)
    {
        category = group;
        Show(PageState.FAQCategory);
    }

    private void Show(FAQEntry question)
    {
        // Logged before the page changes, because "Searching" tells whether the player came from
        // the search page.
        Game.Surroundings.Events.LogCustom("FAQ Entry Visited", new()
        {
            ["Title"] = StringForKey(question.Question), ["Searching"] = page == PageState.Search ? "True" : "False",
        });
        entry = question;
        Show(PageState.FAQEntry);
    }

    private void Show(PageState next)
    {
        page = next;
        (field.Node.IsOn, title.Node.IsOn) = (next == PageState.Search, next != PageState.Search);
        (search.Node.IsOn, threads.Node.IsOn) = (!newThread.Node.IsOn, !newThread.Node.IsOn && Stage.HasSupport());
        (next == PageState.FAQ ? Lettering.ScreenTitleInCapitals : Lettering.ScreenTitle).SetOn(title);
        title.Colour = Tint.White;
        title.Text = StringForKey(next switch
        {
            PageState.FAQCategory => category!.Title,
            PageState.FAQEntry => entry!.Question,
            PageState.SupportThreads => "Oravine Support",
            _ => "FAQ",
        });
        // At the first call there is no table yet, and Sky has already named the place for the
        // opening page.
        if (table is not null) App.Sky.MoveTo(PlaceOf(next));
        AddList();
    }

    private void AddList()
    {
        table?.Node.DestroyNow();
        var isWide = page == PageState.SupportThreads;
        var width = isWide ? SafeArea.Width() - 2 * Margin : ListWidth;
        table = RowsTable.Add(new(Margin, ListTop, width, SafeArea.Height() - ListTop), SafeArea, Rows);
        table.Spacing = isWide ? ThreadsGap : 0;

        var none = UIKit.AddLabel(0, 0, width, table.Frame.Height * 0.8f, table.Node);
        Lettering.Dialog.SetOn(none);
        (none.Colour, none.TakesTouches) = (LMColors.LMColorBlueGlow, false);
        // Given as a function, because the rows can change under the same table while the player
        // types. An empty query gets no words, since nothing has been looked for yet.
        none.Following(() => !table.IsEmpty ? "" : StringForKey(page switch
        {
            PageState.SupportThreads => "No Open Issues",
            PageState.Search => field.Text == "" ? "" : "No Results",
            _ => "No Entries Yet",
        }));
    }

    /// <summary>
    /// Each inner collection is a section of the list. A query without search terms gives no
    /// sections, and so no way to support either; otherwise the query itself becomes the subject of
    /// a letter, as the question does below an answer.
    /// </summary>
    private IEnumerable<IReadOnlyCollection<ListRow>> Rows() => page switch
    {
        PageState.FAQCategory => [questions.Of(category!)],
        PageState.FAQEntry => [questions.Answer(entry!, SafeArea), .. Contact(StringForKey(entry!.Question))],
        PageState.SupportThreads => [SupportRows.Threads(Stage)],
        PageState.Search when new FAQSearch(field.Text) is { Terms.Count: > 0 } wanted => [questions.Found(wanted), .. Contact(field.Text)],
        PageState.Search => [],
        _ => [questions.Groups(Show)],
    };

    /// <summary>Below every answer there is a way to a person.</summary>
    private IEnumerable<IReadOnlyCollection<ListRow>> Contact(string subject) =>
        SupportRows.Contact(Stage, () => subject) is { Count: > 0 } contact ? [[QuestionRows.Space()], contact] : [];

    private void AddField()
    {
        field = Prefabs.InputField(SafeArea);
        var width = SafeArea.Width() / 2;
        UIKit.SetToRect(width / 2, (Corner - FieldHeight) / 2, width, FieldHeight, field.Node);
        foreach (var words in new[] { field.Label, field.Placeholder }) UIKit.SetLabelSize(words, LetterSize);
        field.Limit = LongestQuery;
        // The table is still missing when ShowThreads empties the field during the start.
        field.Changed += _ => table?.ReloadData();
    }

    /// <param name="place">From the right.</param>
    private TRButton AddSign(string name, int place, Action tapped, string? picture = null)
    {
        // In a safe area 800 wide, place 1 begins at 800 - 2 - 44 = 754 and place 2 at 710.
        var button = UIKit.AddIconButton(SafeArea.Width() - IconsRight - place * Corner, 0, Corner, picture ?? name, IconSize, SafeArea);
        button.Node.Name = name;
        button.Clicked += tapped;
        return button;
    }

    /// <summary>Somebody has answered.</summary>
    private static void AddDot(TRButton sign)
    {
        var dot = UIKit.AddImage(DotLeft, DotTop, DotSize, DotSize, sign.Node);
        (dot.IsRound, dot.Colour, dot.TakesTouches) = (true, LMColors.RedDot, false);
        // Without a support desk the pattern does not match, and the dot stays off.
        sign.Node.EachMoment(() => dot.Node.IsOn = App.Services.Online.Support is { NumberOfUnseenThreads: > 0 });
    }

    private static GlobePlace PlaceOf(PageState page) => page == PageState.SupportThreads ? GlobePlace.Horizon : GlobePlace.Whole;
}
