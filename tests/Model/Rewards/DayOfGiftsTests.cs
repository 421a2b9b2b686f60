using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>Gifts are a kindness, not the way to get rich.</summary>
public sealed class DayOfGiftsTests(ITestOutputHelper output) : IDisposable
{
    private const int Hours = 24, TicksPerMinute = 30;

    private readonly Disk disk = new();

    public void Dispose() => disk.Dispose();

    /// <param name="hours">That the player sits there and takes all that he is offered.</param>
    /// <param name="most">What gifts may add to a day's income, in parts of what a small colony earns by itself.</param>
    [Theory]
    [InlineData(3, 0.5, 40)]
    [InlineData(24, 1.5, 200)]
    public void A_small_colony_still_lives_on_its_mines(int hours, double most, int mostPoints)
    {
        var alone = Play(hoursOfGifts: 0).Credits;
        var (credits, points, fastForward) = Play(hours);
        output.WriteLine($"{hours} hours: the world earns {alone:N0}, gifts add {credits - alone:N0}, {points} points and {fastForward} hours.");

        Assert.InRange(credits - alone, 0, most * alone);
        Assert.InRange(points, 1, mostPoints);
    }

    private (double Credits, int Points, int Hours) Play(int hoursOfGifts)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Account", "FirstSaves")))
            File.Copy(file, Path.Combine(disk.Folder, Path.GetFileName(file)), overwrite: true);
        disk.Reopen();
        var surroundings = disk.Surroundings();
        var game = disk.Archive.LoadGame(disk.Archive.AllSummaries().Single().GameID)!.Game;
        game.LastIncrement = disk.Clock.UtcNow;
        game.Attach(surroundings);
        foreach (var facility in game.Cities.SelectMany(city => city.Facilities)) facility.IsDisabled = true; // the colony lives on its mines

        var customer = new Customer(surroundings, new SavedGameStatsController(disk.Archive), () => game);
        var daily = new DailyRewards(customer, surroundings.Screens, disk.Archive, surroundings.Epoch, () => { });
        var purchases = new PurchaseController(customer, surroundings.Screens, disk.Archive, surroundings.Events, daily, surroundings.Chance);
        var visits = new Visits(surroundings);
        var finds = new SpecialAdvertisement(surroundings, visits, new RewardDesk(surroundings, purchases));
        var strangers = new AdManager(game, purchases);

        var before = Owned();
        for (var minute = 0; minute < Hours * 60; minute++)
        {
            disk.Clock.Advance(TimeSpan.FromMinutes(1));
            game.IncrementResources(TicksPerMinute, TicksPerMinute);
            if (minute >= hoursOfGifts * 60) continue;
            if (visits.IsCallWaiting)
            {
                visits.AnswerCall();
                strangers.Accept(strangers.Draw(AdLocation.IncomingTransmission));
            }

            if (finds.Here is not null) finds.Result().Buttons[0].Tapped!();
        }

        var after = Owned();
        return (after.Credits - before.Credits, after.Points - before.Points, after.Hours - before.Hours);

        (double Credits, int Points, int Hours) Owned() => (surroundings.Fleet.FleetData.TotalResources + game.Money,
            surroundings.Account.LumoraPoints, surroundings.Settings.LoadInt(LMConstants.LMFastForwardTokens));
    }
}
