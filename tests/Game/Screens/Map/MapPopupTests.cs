using Oravine.Engine;
using Xunit;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class MapPopupTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public void Dispose() => game.Dispose();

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
