using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public class CollectionViewTests
{
    private readonly Headless ui;
    private readonly List<int> pages = [];
    private CollectionView view = null!;

    public CollectionViewTests() => ui = Headless.Open(root =>
    {
        root.AddChild("SafeArea").Add<Canvas>();
        var controller = root.AddChild("Pages").Add<TestPages>();
        controller.SetupCollectionView(0, 0, 720, 405);
        view = controller.CollectionView;
        view.ShouldSnap = true;
        view.PageChanged += pages.Add;
    });

    [Theory]
    [InlineData(0, -60, 1)]
    [InlineData(2, 60, 1)]
    [InlineData(0, 60, 0)]
    [InlineData(4, -60, 4)]
    public void A_drag_turns_one_page_in_its_direction_and_never_leaves_the_book(int from, float drag, int to)
    {
        view.DirectTileOpen(from * 720);
        ui.Hand.Wait(1);

        ui.Hand.Drag(new Vector2(300, 200), new Vector2(300 + drag, 200));
        ui.Hand.Wait(3);

        Assert.Equal(to * 720, view.ScrollX);
        Assert.Equal(to, view.Page);
    }

    [Fact]
    public void Buttons_and_the_wheel_turn_pages_and_each_is_told_once()
    {
        view.ButtonClickScrollTo(1440);
        ui.Hand.Wait(3);
        ui.Hand.Wheel(new Vector2(300, 200), -1);
        ui.Hand.Wait(3);
        view.ButtonClickScrollTo(99_999);
        ui.Hand.Wait(3);

        Assert.Equal(4 * 720, view.ScrollX);
        Assert.Equal([2, 3, 4], pages);
        Assert.True(ui.Hand.Shows("Page 5"));
    }
}
