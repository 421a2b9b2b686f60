using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public class TableViewTests
{
    [Fact]
    public void Ten_thousand_rows_need_a_handful_of_cells()
    {
        var (ui, table) = TestTable.Open(Enumerable.Range(1, 10_000).Select(number => $"Town {number}"));
        var content = table.TableView.Scroll.Content!;

        for (var turn = 0; turn < 200; turn++) ui.Hand.Wheel(new Vector2(100, 100), -3);
        Assert.True(ui.Hand.Shows("Town 500"), string.Join(", ", ui.Hand.Texts()));

        table.TableView.ScrollY = float.MaxValue;
        ui.Hand.Wait(0.1);
        Assert.True(ui.Hand.Shows("Town 10000"));
        Assert.True(ui.Hand.Shows("Others"));
        Assert.InRange(table.TableView.Node.AllBelow<ListCell>().Count(), 5, 10);
        Assert.Equal(10_003 * 48 - 10 - 4, content.Height, 1f);
    }

    [Fact]
    public void The_row_that_was_pressed_is_chosen_although_the_list_changes()
    {
        var (ui, table) = TestTable.Open("Rome", "Oslo", "Lima");
        var oslo = MiddleOf(table, new TSIndexPath(0, 2));

        ui.Hand.Press(oslo);
        table.Names.Insert(0, "Bern");
        table.TableView.ReloadData();
        ui.Hand.Release(oslo);
        Assert.Equal(["Oslo"], table.Chosen);

        ui.Hand.Press(oslo);
        table.Names.Remove("Rome");
        ui.Hand.Release(oslo);
        Assert.Equal(["Oslo"], table.Chosen);
    }

    [Theory]
    [InlineData(0, "Rome")]
    [InlineData(9, "Rome")]
    [InlineData(11, null)]
    [InlineData(60, null)]
    public void A_swipe_is_no_tap_even_where_nothing_can_scroll(float travel, string? chosen)
    {
        var (ui, table) = TestTable.Open("Rome");
        var rome = MiddleOf(table, new TSIndexPath(0, 1));

        ui.Hand.Drag(rome, rome + new Vector2(0, travel));

        Assert.Equal(chosen, table.Chosen.SingleOrDefault());
    }

    [Fact]
    public void Headings_and_gaps_are_not_chosen_and_what_covers_the_list_protects_it()
    {
        var (ui, table) = TestTable.Open("Rome", "Oslo");
        ui.Hand.Tap("Towns");
        ui.Hand.Tap(MiddleOf(table, new TSIndexPath(0, 1)) - new Vector2(0, 24));
        Assert.Empty(table.Chosen);

        var rome = MiddleOf(table, new TSIndexPath(0, 1));
        ui.Hand.Press(rome);
        var cover = ui.Stage.Find("SafeArea")!.AddChild("Cover").Add<Image>();
        cover.Frame.FillParent();
        ui.Hand.Release(rome);
        Assert.Empty(table.Chosen);

        cover.Node.Destroy();
        ui.Hand.Tap("+ New Town");
        Assert.Equal(["new"], table.Chosen);
    }

    [Fact]
    public void What_the_pointer_lights_stays_with_its_row()
    {
        var (ui, table) = TestTable.Open(Enumerable.Range(1, 50).Select(number => $"Town {number}"));
        var place = MiddleOf(table, new TSIndexPath(0, 1));
        ui.Hand.Wheel(place, 0);
        ui.Hand.Wait(0.5);
        Assert.Equal(["Town 1"], Lit());

        ui.Hand.Wheel(place, -20);
        ui.Stage.Input.ReportMove(default);
        ui.Hand.Wait(0.05);
        Assert.Empty(Lit());

        IEnumerable<string> Lit() => table.TableView.Node.AllBelow<ListCell>()
            .Where(cell => cell.Node.IsActive && cell.Node.FindBelow("Light")!.Get<Image>()!.Colour.A > 0.5f)
            .Select(cell => cell.Row.Title());
    }

    [Fact]
    public void A_row_tells_where_it_is_seen()
    {
        var (ui, table) = TestTable.Open(Enumerable.Range(1, 20).Select(number => $"Town {number}"));

        Assert.Equal(new Rect(0, -100 - 2 * 48, 360, 44), table.GetRectForRowAtIndexPath(table.TableView, new TSIndexPath(0, 2)));
        table.TableView.ScrollY = 30;
        Assert.Equal(-100 - 2 * 48 + 30, table.GetRectForRowAtIndexPath(table.TableView, new TSIndexPath(0, 2)).Y);
        Assert.Throws<ArgumentOutOfRangeException>(() => table.GetRectForRowAtIndexPath(table.TableView, new TSIndexPath(0, 22)));
    }

    [Fact]
    public void A_list_opens_where_its_screen_has_scrolled_it()
    {
        using var ui = Headless.Open(root =>
        {
            var area = root.AddChild("SafeArea").Add<Canvas>().Node;
            RowsTable.Add(new Rect(0, 0, 360, 300), area, () => [[.. Enumerable.Range(1, 50).Select(number => new ListRow($"Town {number}"))]])
                .ScrollY = 1000;
        });
        ui.Hand.Wait(0.1);

        Assert.False(ui.Hand.Shows("Town 1"));
        Assert.True(ui.Hand.Shows("Town 25"));
    }

    [Theory]
    [InlineData(0, "Town 2", 0)]
    [InlineData(0, "Town 6", 14)]
    [InlineData(100, "Town 3", 84)]
    public void A_chosen_row_leaves_the_fading_edges(float scroll, string town, float expected)
    {
        TableView table = null!;
        using var ui = Headless.Open(root =>
        {
            var area = root.AddChild("SafeArea").Add<Canvas>().Node;
            table = RowsTable.Add(new Rect(0, 0, 360, 300), area,
                () => [[.. Enumerable.Range(1, 50).Select(number => new ListRow($"Town {number}") { IsChosen = () => false })]]);
        });
        table.ScrollY = scroll;
        ui.Hand.Wait(0.1);

        ui.Hand.Tap(town);
        ui.Hand.Wait(1);

        Assert.Equal(expected, table.ScrollY, 0.01f);
    }

    [Fact]
    public void A_list_that_fades_out_takes_its_controller_along()
    {
        var (ui, table) = TestTable.Open("Rome");
        table.FadeTableOut(0.2f);
        ui.Hand.Wait(0.1);
        Assert.True(table.IsAlive);
        ui.Hand.Wait(0.3);
        Assert.False(table.IsAlive);
    }

    private static Vector2 MiddleOf(TestTable table, TSIndexPath path) =>
        table.TableView.GetCellAtRow(table.TableView.Plan.RowOf(path))!.Frame.OnCanvas.Centre;
}
