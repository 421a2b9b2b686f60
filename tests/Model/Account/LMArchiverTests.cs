using Oravine.Core;

namespace Oravine.Model.Tests;

public sealed class LMArchiverTests : IDisposable
{
    private readonly Disk disk = new();

    public void Dispose() => disk.Dispose();

    [Fact]
    public void A_generated_world_is_kept_under_its_name_until_it_is_deleted()
    {
        var natives = new LMNatives { SpeciesType = NativeSpeciesType.Avian, HeatTolerance = new(140_000, 260_000) };
        natives.Villages.Add(new LMVillage { Name = "Dessel", AggressionLevel = NativeAggressionLevel.Pacifist, Population = 80 });
        var world = new LMGeneratedWorld { PlanetName = "Ulorn", Moons = [new LMMoon { Size = LMPlanetSize.Large }], Natives = natives };
        disk.Archive.Save(world, "Ulorn");
        disk.Reopen();

        var read = disk.Archive.LoadWorld("Ulorn")!;
        Assert.Equal(Json.Write(world), Json.Write(read));
        Assert.Equal((new Tolerance(140_000, 260_000), 80), (read.Natives.HeatTolerance, read.Natives.TotalPopulation()));
        Assert.True(disk.Archive.Exists("Ulorn"));

        disk.Archive.DeleteGeneratedWorld("Ulorn");
        disk.Reopen();
        Assert.Empty(disk.Archive.AllWorlds());
        Assert.Equal(["Ulorn"], disk.Archive.LoadAll().DeletedGames);
    }

    [Fact]
    public void A_file_without_its_world_gives_way_to_an_older_copy()
    {
        var game = disk.Game();
        for (var money = 1; money <= 2; money++)
        {
            game.Money = money;
            game.SaveGame();
            disk.Archive.Flush();
        }

        var folder = new SaveFolder(disk.Folder, disk.Clock, new Encryption());
        File.WriteAllBytes(folder.DataPath(game.GameID), new Encryption().Encipher(Json.WriteBytes(new LMSavedGameSummary { GameID = game.GameID })));
        disk.Reopen();

        Assert.Equal(1, disk.Archive.LoadGame(game.GameID)!.Game.Money);
    }

    [Fact]
    public void The_account_comes_back_with_everything_it_owns()
    {
        var account = disk.Archive.LoadAll();
        Assert.Equal(100, account.LumoraPoints);

        account.ChangeLumoraPoints(-130, disk.Clock);
        account.GovernorRoster.Roster.Add(new LMGovernor(LMGovernorType.Rare3) { Shards = 8, Level = 2 });
        account.LtePackPurchases["spring"] = 2;
        account.DailyRewards.AddDailyRewards(5, 3, "2030-01-01");
        account.VictoryHistory.Add(new LMVictory(disk.Game()));
        disk.Archive.SaveIndex();
        disk.Reopen();

        var read = disk.Archive.LoadAll();
        Assert.Equal((0, disk.Clock.UtcNow), (read.LumoraPoints, read.LpChange.Value));
        Assert.Equal((2, 2), (read.LtePackPurchases["spring"], read.DailyRewards.UpcomingDeliveries.Count));
        Assert.Equal("Mars", read.VictoryHistory.History.Single().PlanetName);
        Assert.Equal(44, read.GovernorRoster.Roster.Count);
        Assert.Equal(2, LMGovernor.GovernorForType(read.GovernorRoster, LMGovernorType.Rare3).Level);
    }
}
