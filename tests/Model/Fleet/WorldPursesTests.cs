namespace Oravine.Model.Tests;

public sealed class WorldPursesTests : IDisposable
{
    private readonly Disk disk = new();
    private Surroundings surroundings;
    private LMGame? open;

    public WorldPursesTests() => surroundings = disk.Surroundings();

    public void Dispose() => disk.Dispose();

    private double Wallet => surroundings.Fleet.FleetData.TotalResources;

    private WorldPurses Purses => new(new SavedGameStatsController(disk.Archive), surroundings.Fleet, () => open);

    [Theory]
    [InlineData(100_000, 100_000, "Received in total: 100,000,000")]
    [InlineData(400_000, 200_000, "Pirates attacked the transports and took 200,000,000")]
    public void Pirates_take_their_share_of_more_than_a_hundred_million(double earned, double arrived, string report)
    {
        open = Played("Mars", earned / 4);
        Played("Venus", earned / 4);
        Played("Venus", earned / 2);
        var before = Wallet;

        var collection = Purses.Collect()!;
        Assert.Equal((arrived, earned - arrived, before + arrived), (collection.Arrived, collection.Lost, Wallet));
        Assert.Contains(report, collection.Notice().Text);

        Assert.Null(Purses.Collect());
        Assert.Equal(before + arrived, Wallet);
    }

    [Fact]
    public void The_section_and_the_open_game_are_emptied_and_stay_so()
    {
        open = Played("Io", 10);
        open.Money = 11; // earned since it was saved
        var venus = Played("Venus", 20);
        Played("Venus", 30);
        Played("Europa", 40);
        var old = Played("Earth", 50);
        disk.Archive.Save(new LMSavedGame { Game = old, GameID = old.GameID, PlanetName = "Earth" }, old.GameID); // as older versions did

        Assert.Equal([("Mercury", null), ("Venus", 50), ("Earth", 50), ("Moon", null), ("Mars", null)],
            Purses.Worlds().Select(purse => (purse.World, purse.Money)));
        Assert.Equal(Wallet + 151, Purses.Total());
        Assert.Equal(111, Purses.Collect()!.Arrived);
        Assert.Equal(Wallet + 40, Purses.Total());

        Assert.Equal((0, 0), (open.Money, Reopened(venus).Money));
        surroundings.Fleet.FleetData.SelectedSection = (int)LMWorldBundle.Jupiter;
        Assert.Equal([0, 40, null, null], Purses.Worlds().Select(purse => purse.Money));
    }

    /// <summary>What the last save hasn't seen yet is earned anew once the game has caught up.</summary>
    [Theory]
    [InlineData(false, false, 500)]
    [InlineData(true, false, 500)]
    [InlineData(false, true, 600)]
    [InlineData(true, true, 600)]
    public void A_crash_between_the_two_files_neither_loses_nor_repeats_a_credit(bool hasWallet, bool hasGame, double owned)
    {
        open = Played("Mars", 500);
        var before = Wallet;
        var older = Files();
        open.Money = 600;
        Purses.Collect();
        var newer = Files();

        disk.Reopen();
        Put(hasWallet ? newer : older, "FleetInfo.json");
        Put(hasGame ? newer : older, Path.GetFileName(newer.Keys.Single(file => file.Contains(open.GameID[^32..]) && !file.Contains("backup"))));
        surroundings = disk.Surroundings();
        open = Reopened(open);

        Assert.Equal(before + owned, Wallet + open.Money);

        void Put(Dictionary<string, byte[]> files, string name) => File.WriteAllBytes(Path.Combine(disk.Folder, name), files[name]);
    }

    [Fact]
    public void Nothing_is_fetched_before_the_tutorial_is_over()
    {
        open = Played("Mars", 500);
        open.TutorialStep = TutorialStep.GoodLuck;

        Assert.False(Purses.CanCollect);
        Assert.Null(Purses.Collect());
        Assert.Equal(500, open.Money);
    }

    private LMGame Played(string planet, double money)
    {
        var game = new LMGame(surroundings, planet) { HasStarted = true, Money = money };
        game.SaveGame();
        return game;
    }

    private LMGame Reopened(LMGame game)
    {
        var read = disk.Archive.LoadGame(game.GameID)!.Game;
        read.Attach(surroundings);
        return read;
    }

    private Dictionary<string, byte[]> Files()
    {
        disk.Archive.Flush();
        return Directory.GetFiles(disk.Folder).ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
    }
}
