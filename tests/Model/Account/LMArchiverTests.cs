using Oravine.Core;

namespace Oravine.Model.Tests;

public sealed class LMArchiverTests : IDisposable
{
    private readonly Disk disk = new();

    public void Dispose() => disk.Dispose();

    [Fact]
    public void A_generated_world_is_kept_under_its_name_until_it_is_deleted()
    {
        var natives = new LMNatives { speciesType = NativeSpeciesType.Avian, heatTolerance = new(140_000, 260_000) };
        natives.villages.Add(new LMVillage { name = "Dessel", aggressionLevel = NativeAggressionLevel.Pacifist, population = 80 });
        var world = new LMGeneratedWorld { planetName = "Ulorn", moons = [new LMMoon { size = LMPlanetSize.Large }], natives = natives };
        disk.Archive.Save(world, "Ulorn");
        disk.Reopen();

        var read = disk.Archive.LoadWorld("Ulorn")!;
        Assert.Equal(Json.Write(world), Json.Write(read));
        Assert.Equal((new Tolerance(140_000, 260_000), 80), (read.natives.heatTolerance, read.natives.totalPopulation()));
        Assert.True(disk.Archive.Exists("Ulorn"));

        disk.Archive.DeleteGeneratedWorld("Ulorn");
        disk.Reopen();
        Assert.Empty(disk.Archive.AllWorlds());
        Assert.Equal(["Ulorn"], disk.Archive.LoadAll().deletedGames);
    }

    [Fact]
    public void The_account_comes_back_with_everything_it_owns()
    {
        var account = disk.Archive.LoadAll();
        Assert.Equal(100, account.lumoraPoints);

        account.ChangeLumoraPoints(-130, disk.Clock);
        account.governorRoster.roster.Add(new LMGovernor(LMGovernorType.Rare3) { shards = 8, level = 2 });
        account.ltePackPurchases["spring"] = 2;
        account.dailyRewards.AddDailyRewards(5, 3, "2030-01-01");
        account.victoryHistory.Add(new LMVictory(disk.Game()));
        disk.Archive.SaveIndex();
        disk.Reopen();

        var read = disk.Archive.LoadAll();
        Assert.Equal((0, disk.Clock.UtcNow), (read.lumoraPoints, read.lpChange.value));
        Assert.Equal((2, 2), (read.ltePackPurchases["spring"], read.dailyRewards.upcomingDeliveries.Count));
        Assert.Equal("Mars", read.victoryHistory.history.Single().planetName);
        Assert.Equal(44, read.governorRoster.roster.Count);
        Assert.Equal(2, LMGovernor.GovernorForType(read.governorRoster, LMGovernorType.Rare3).level);
    }
}
