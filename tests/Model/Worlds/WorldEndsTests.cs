/*
 * Checks which end of a world is due to be shown. Look only gives the answer and repeats it until
 * Show records that end, and the record has to outlast saving and loading.
 */
namespace Oravine.Model.Tests;

public class WorldEndsTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void Each_end_is_shown_once_and_also_not_again_after_the_next_start()
    {
        var game = world.Game();
        // The first Look meets the world as it was found; an end already present then would not
        // count, as the second test shows.
        Assert.Null(game.Ends.Look(game));

        (game.BaseHeat, game.AirPressure, game.BaseSeaLevel) = (300_000, 1000, game.ElevationRange * 1.1);
        Assert.Equal(WorldEnd.Flood, game.Ends.Look(game));
        Assert.Equal(WorldEnd.Flood, game.Ends.Look(game));
        game.Ends.Show(game, WorldEnd.Flood);
        Assert.Null(game.Ends.Look(game));

        game = world.Reopened(game);
        Assert.Null(game.Ends.Look(game));
        game.BaseHeat = 150_000;
        Assert.Equal(WorldEnd.Snow, game.Ends.Look(game));
        game.BaseHeat = 2_000_000;
        // Snow was never shown, but the answer follows the present heat and not an end that was
        // missed.
        Assert.Equal(WorldEnd.LavaScene, game.Ends.Look(game));
    }

    [Fact]
    public void A_world_that_was_found_so_has_not_come_to_an_end()
    {
        var game = world.Game();
        game.BaseHeat = 2_000_000;
        Assert.Null(game.Ends.Look(game));
    }
}
