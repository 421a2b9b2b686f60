/*
 * Checks when a victory is due and that its reward is paid once, even if the program stops between
 * two steps. VictoryDay.HasCome is asked of a prepared game, while the other tests run Begin and
 * Complete on a game that Open creates or loads again from the Disk folder. Open hands back
 * another LMGame after a restart, so a test has to go on with its result.
 */
namespace Oravine.Model.Tests;

public sealed class VictoryDayTests : IDisposable
{
    private readonly Disk disk = new();

    public void Dispose() => disk.Dispose();

    private LMVictoryHistory History => disk.Archive.LoadAll().VictoryHistory;

    [Theory]
    [InlineData("Mars", 1, 500_000_000, true)]
    [InlineData("Mars", 1, 400_000_000, false)] // the faction's own goal
    [InlineData("Mars", 0.95, 500_000_000, false)]
    [InlineData("Damu", 1, 2, true)]
    [InlineData("Damu", 1, 0, false)]
    public void Victory_comes_when_the_road_is_at_its_end(string planet, double independence, double people, bool hasCome)
    {
        var game = disk.Game(planet);
        (game.FactionID, game.Independence) = (LMFaction.UNSA, independence);
        // One city carries the whole population. For UNSA on Mars 500 million people suffice and
        // 400 million do not; on Damu two are enough.
        game.Cities.Add(new LMCity { Population = people });

        Assert.Equal(hasCome, new VictoryDay(game).HasCome);
    }

    [Fact]
    public void Who_leaves_before_the_end_sees_it_again_and_is_paid_once()
    {
        var game = Open(null);
        new VictoryDay(game).Begin();
        game = Open(game);
        // Begin alone leaves the game unmarked and the account at 100 points. Complete then adds
        // 20, and the second Complete adds nothing.
        Assert.Equal((false, 100), (game.HasBeenVictorious, Points));

        new VictoryDay(game).Begin();
        new VictoryDay(game).Complete();
        new VictoryDay(game).Complete();
        game = Open(game);
        Assert.Equal((true, 120), (game.HasBeenVictorious, Points));
        Assert.Single(History.History);
    }

    /// <summary>The game says whether it is won, the account whether that was paid.</summary>
    [Theory]
    [InlineData("data.dat")]
    [InlineData("data_")]
    public void A_crash_between_mark_and_reward_costs_nothing_and_pays_nothing_twice(string lost)
    {
        var game = Open(null);
        new VictoryDay(game).Begin();
        disk.Archive.Flush();
        // The prefix chooses which files fall back to their state before Complete, while the
        // others keep the newer one. Flush comes first so that the copies hold what Begin has
        // changed.
        var older = Directory.GetFiles(disk.Folder, lost + "*").ToDictionary(file => file, File.ReadAllBytes);
        new VictoryDay(game).Complete();

        disk.Reopen();
        foreach (var (file, content) in older) File.WriteAllBytes(file, content);
        game = Open(game);
        new VictoryDay(game).Complete();

        Assert.Equal((true, 120), (game.HasBeenVictorious, Points));
    }

    private int Points => disk.Archive.LoadAll().LumoraPoints;

    /// <summary>As the program does it, with a store that delivers into the account.</summary>
    private LMGame Open(LMGame? game)
    {
        if (game is not null) disk.Reopen();

        LMGame? open = null;
        // The lambda reads the variable only when a product is delivered, so it can be made before
        // the game exists. A product "LP.20" adds 20 points.
        var surroundings = disk.Surroundings(products => open!.ChangeLumoraPoints(int.Parse(products["LP.".Length..])));
        open = game is null ? new LMGame(surroundings, "Mars") { HasStarted = true } : disk.Archive.LoadGame(game.GameID)!.Game;
        // Saving at once lets LoadGame find the game by its GameID after a restart.
        if (game is null) open.SaveGame();
        else open.Attach(surroundings);
        return open;
    }
}
