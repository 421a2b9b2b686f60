using System.Runtime.InteropServices;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>All governors as cards, known and unknown. The player chooses their order, and it stays.</summary>
/// <param name="chosen">Gets the governor whose card was tapped.</param>
public sealed class GovernorsSectionViewController(LMGame game, Action<LMGovernor> chosen) : LMBaseTableViewController
{
    private const string SortKey = "LMGovernorsSortStyle";
    private const float Gap = 11;
    private const int CardsInAFrame = 2;

    /// <summary>While the list opens, cards take turns: all at once would hold up a frame.</summary>
    private readonly Queue<Node> waiting = new();

    private readonly List<long> looks = [];
    private IReadOnlyCollection<ListRow> rows = [];
    private bool hasOpened;
    private Length columns;
    private int shownColumns;

    private SettingsStore Settings => game.Surroundings.Settings;

    /// <summary>In the order in which they are seen.</summary>
    public List<LMGovernor> Governors => game.Surroundings.Account.GovernorRoster.Sorted(game, SortStyle);

    public GovernorsSortStyle SortStyle => Settings.Exists(SortKey) ? (GovernorsSortStyle)Settings.LoadInt(SortKey) : GovernorsSortStyle.Unlocked;

    public void ToggleSort()
    {
        Settings.Save((int)(SortStyle + 1) % (int)GovernorsSortStyle.Count, SortKey);
        TableView.FollowSoon();
    }

    /// <summary>As many side by side as the room allows, in its middle.</summary>
    /// <returns>Where the first card stands.</returns>
    public Length Fill(Area room, Node parent)
    {
        columns = Length.Max(1, Length.Floor((room.Width + Gap) / (GovernorCard.Width + Gap)));
        var width = columns * (GovernorCard.Width + Gap) - Gap;
        var left = room.X + (room.Width - width) / 2;
        SetupTableView(left, room.Y, width, room.Height, parent);
        TableView.Spacing = Gap;
        return left;
    }

    protected override void OnStep()
    {
        if (hasOpened || waiting.Count == 0 || TableView.Node.GetAbove<Group>() is { Opacity: 0 }) return;

        for (var i = 0; i < CardsInAFrame && waiting.TryDequeue(out var card); i++) card.IsOn = true;
        hasOpened = waiting.Count == 0;
    }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var governors = Governors;
        if (HaveChanged(governors) || shownColumns != (int)columns)
        {
            shownColumns = (int)columns;
            rows = new Grid(shownColumns, GovernorCard.Height, Gap).Rows(governors, governor => GovernorCard.KeyOf(game, governor), AddCard);
        }

        return [rows];
    }

    /// <summary>The list asks every second, and there is much to make anew.</summary>
    private bool HaveChanged(List<LMGovernor> governors)
    {
        var isNew = looks.Count != governors.Count;
        CollectionsMarshal.SetCount(looks, governors.Count);
        for (var i = 0; i < governors.Count; i++)
        {
            var look = GovernorCard.KeyOf(game, governors[i]);
            isNew |= looks[i] != look;
            looks[i] = look;
        }

        return isNew;
    }

    private void AddCard(LMGovernor governor, Node cell)
    {
        var card = cell.Add(new GovernorCard(game, governor));
        var button = cell.Add<TRButton>();
        (button.Target, button.ClickKey) = (card.Node.Get<Image>(), governor);
        button.Clicked += () => chosen(governor);
        if (hasOpened) return;

        cell.IsOn = false;
        waiting.Enqueue(cell);
    }
}
