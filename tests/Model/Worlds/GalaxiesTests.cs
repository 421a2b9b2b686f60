/*
 * Checks how galaxies are opened, by paying points or by beginning a game in them, and how the
 * money lying on their worlds is collected. The Galaxies property builds its objects anew from the
 * current fields at each use, so a test can exchange the surroundings or the open game midway.
 * What has to last lies in the surroundings and in the Disk folder. After disk.Reopen a test needs
 * new surroundings before it goes on.
 */
namespace Oravine.Model.Tests;

public sealed class GalaxiesTests : IDisposable
{
    private readonly Disk disk = new();
    private Surroundings surroundings;
    private LMGame? open;

    public GalaxiesTests() => surroundings = disk.Surroundings();

    public void Dispose() => disk.Dispose();

    /// <summary>
    /// The open game is passed as a lambda, so Customer sees the field as it is at the time of the
    /// call.
    /// </summary>
    private Galaxies Galaxies => new(surroundings, new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => open));

    [Theory]
    [InlineData(99, 100, Purchase.TooExpensive, 99)]
    [InlineData(100, 100, Purchase.Done, 0)]
    [InlineData(150, 90, Purchase.PriceChanged, 150)]
    public void A_galaxy_is_paid_once_and_in_full_or_stays_closed(int points, int agreed, Purchase expected, int left)
    {
        surroundings.Account.LumoraPoints = points;
        Assert.True(Galaxies.IsOpen(LMWorldBundle.Terrestrial));

        // Jupiter costs 100 points. Whoever agreed to 90 gets PriceChanged and keeps all 150,
        // although they would have sufficed.
        Assert.Equal(expected, Galaxies.Unlock(LMWorldBundle.Jupiter, Price.Points(agreed)));
        Assert.Equal((left, expected == Purchase.Done), (surroundings.Account.LumoraPoints, Galaxies.IsOpen(LMWorldBundle.Jupiter)));
        // The account is now at 0, yet the answer is NotPossible and not TooExpensive: that a
        // galaxy is open is judged before the price.
        if (expected == Purchase.Done) Assert.Equal(Purchase.NotPossible, Galaxies.Unlock(LMWorldBundle.Jupiter, Price.Points(agreed)));
    }

    [Fact]
    public void What_was_paid_stays_open_even_if_the_fleets_file_never_heard_of_it()
    {
        open = new LMGame(surroundings, "Mars") { HasStarted = true };
        disk.Archive.Flush();
        // The fleet's file may not exist yet. Then the state before the purchase is no file at
        // all, and it is deleted below instead of written back.
        var fleet = File.Exists(Fleet) ? File.ReadAllBytes(Fleet) : null;
        Assert.Equal(Purchase.Done, Galaxies.Unlock(LMWorldBundle.Jupiter, Price.Points(100)));

        disk.Reopen();
        if (fleet is null) File.Delete(Fleet);
        else File.WriteAllBytes(Fleet, fleet);
        // Made only after the old fleet file is back, so that the purchase has to be known from
        // somewhere else. The 0 points below show that it was also paid.
        surroundings = disk.Surroundings();

        Assert.True(Galaxies.IsOpen(LMWorldBundle.Jupiter));
        Assert.Equal(0, surroundings.Account.LumoraPoints);
    }

    [Fact]
    public void Whoever_begins_a_game_elsewhere_finds_the_way_back()
    {
        // Admit opens the galaxy of the world and returns its index; for Calune, which is not one
        // of the built-in worlds, it returns 0.
        Assert.Equal((int)LMWorldBundle.Saturn, Galaxies.Admit("Titan"));
        Assert.True(Galaxies.IsOpen(LMWorldBundle.Saturn));
        Assert.Equal(0, Galaxies.Admit("Calune"));
    }

    [Fact]
    public void One_click_fetches_all_galaxies_and_rewards_those_that_are_won()
    {
        open = Played("Mars", 200);
        Played("Triton", 100);
        Played("Europa", -50);
        var calune = Played("Calune", 40);
        disk.Archive.LoadAll().VictoryHistory.Add(new LMVictory { GameID = "1", PlanetName = "Triton" });
        var purses = new WorldPurses(new SavedGameStatsController(disk.Archive), surroundings.Fleet, () => open);
        var before = surroundings.Fleet.FleetData.TotalResources;

        var collection = purses.CollectGalaxies()!;

        // Mars and Triton give 200 and 100, and the bonus adds 70, which makes 370. The debt on
        // Europa is not subtracted.
        Assert.Equal((70, 370, before + 370), (collection.Bonus, collection.Arrived, surroundings.Fleet.FleetData.TotalResources), new Nearly());
        Assert.Contains("70,000", collection.Notice().Text);
        // Calune keeps its 40 because it lies in no galaxy, and a debt such as Europa's shows as
        // 0.
        Assert.Equal((0, 0, 40), (purses.On("Mars", "Triton"), purses.On("Europa"), purses.On(calune.PlanetName)));
        Assert.Null(purses.CollectGalaxies());
    }

    private string Fleet => Path.Combine(disk.Folder, "FleetInfo.json");

    /// <summary>
    /// The game is saved at once, as the purses look for worlds through the archive.
    /// </summary>
    private LMGame Played(string planet, double money)
    {
        var game = new LMGame(surroundings, planet) { HasStarted = true, Money = money };
        game.SaveGame();
        return game;
    }

    private sealed class Nearly : IEqualityComparer<(double, double, double)>
    {
        /// <summary>
        /// Sums of doubles rarely match exactly, so the three differences together may reach almost
        /// 0.001.
        /// </summary>
        public bool Equals((double, double, double) a, (double, double, double) b) =>
            Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) + Math.Abs(a.Item3 - b.Item3) < 0.001;

        /// <summary>
        /// Values that are nearly equal need the same hash code, which only a constant can promise
        /// here.
        /// </summary>
        public int GetHashCode((double, double, double) value) => 0;
    }
}
