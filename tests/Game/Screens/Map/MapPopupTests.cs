using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class MapPopupTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Neighbours_names_keep_apart()
    {
        game.Game.HasStarted = false;
        game.Game.Outposts.Add(new LMOutpost { SiteID = "near", Name = "Dawnreach Gate", X = game.City.X + 0.02, Y = game.City.Y + 0.02 });
        game.Stage.ShowMap();
        game.Hand.Wait(1);
        Assert.False(PlaceOf("Dawnreach").Overlaps(PlaceOf("Dawnreach Gate")));

        Rect PlaceOf(string name) => game.Stage.First<MapPopup>()!.Node.AllBelow<Label>().Single(label => label.Text == name).Frame.OnCanvas;
    }

    [Fact]
    public void Names_can_be_hidden_and_only_cross_and_escape_close_the_map()
    {
        // No news may come meanwhile.
        game.Game.HasStarted = false;
        game.Stage.ShowMap();
        game.Hand.Wait(1);
        Assert.True(game.Shows("Dawnreach"));
        var map = game.Stage.First<GameMap>()!.Frame;
        Assert.Equal(2, map.Width / map.Height, 3);

        // The second tap comes while the names still fade.
        var sign = game.Stage.First<MapPopup>()!.TitleBar.FindBelow("IconButton")!;
        game.Hand.Tap(sign);
        game.Hand.Tap(sign);
        game.Hand.Wait(1);
        Assert.False(game.Shows("Dawnreach"));

        game.Hand.Tap(map.OnCanvas.Centre);
        game.Hand.Wait(1);
        Assert.NotNull(game.Stage.First<MapPopup>());
        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(1);
        Assert.Null(game.Stage.First<MapPopup>());
    }
}
