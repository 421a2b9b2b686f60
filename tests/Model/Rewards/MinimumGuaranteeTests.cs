namespace Oravine.Model.Tests;

public sealed class MinimumGuaranteeTests : IDisposable
{
    private readonly Disk disk = new();
    private readonly Surroundings surroundings;
    private readonly LMGame game;

    public MinimumGuaranteeTests()
    {
        surroundings = disk.Surroundings();
        game = Game(money: 100);
        (Wallet, surroundings.Account.LumoraPoints) = (99, 9);
    }

    public void Dispose() => disk.Dispose();

    private double Wallet
    {
        get => surroundings.Fleet.FleetData.TotalResources;
        set => surroundings.Fleet.FleetData.TotalResources = value;
    }

    [Theory]
    [InlineData(99, 9, 0, true)]
    [InlineData(100, 9, 0, false)]
    [InlineData(99, 10, 0, false)]
    [InlineData(99, 9, 1, false)] // earned by another game on the same world
    public void Only_who_has_run_out_of_everything_gets_a_gift(double wallet, int points, double elsewhere, bool isPoor)
    {
        (Wallet, surroundings.Account.LumoraPoints) = (wallet, points);
        if (elsewhere > 0) Game(elsewhere);
        Open();

        Assert.Equal(isPoor ? wallet + 10_000 : wallet, Wallet);
    }

    [Fact]
    public void It_comes_once_a_day()
    {
        Open();
        Wallet = 0;
        Open();
        Assert.Equal(0, Wallet);

        disk.Clock.Advance(TimeSpan.FromDays(1));
        Open();
        Assert.Equal(10_000, Wallet);
    }

    private void Open() =>
        new MinimumGuarantee(new WorldPurses(new SavedGameStatsController(disk.Archive), surroundings.Fleet, () => game)).MinimumTrigger(game);

    private LMGame Game(double money)
    {
        var played = new LMGame(surroundings, "Mars") { HasStarted = true, Money = money };
        played.SaveGame();
        return played;
    }
}
