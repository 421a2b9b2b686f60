using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>Files as the first players have them. They must open for ever, so never write them anew.</summary>
public sealed class FirstSavesTests : IDisposable
{
    private readonly Disk disk = new();

    public void Dispose() => disk.Dispose();

    [Fact]
    public void The_first_saved_game_and_account_open_with_all_that_they_hold()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Account", "FirstSaves")))
            File.Copy(file, Path.Combine(disk.Folder, Path.GetFileName(file)));
        disk.Reopen();

        var account = disk.Archive.LoadAll();
        Assert.Equal(142, account.LumoraPoints);
        Assert.Equal(2, account.DailyRewards.UpcomingDeliveries.Count);
        Assert.Equal(2, LMGovernor.GovernorForType(account.GovernorRoster, LMGovernorType.Rare3).Level);
        Assert.Equal("ChineseSimplified", disk.Archive.Load(LMConstants.LMLanguageSelectionUDKey));
        Assert.Equal("Dessel", disk.Archive.LoadWorld("Ulorn")!.Natives.Villages.Single().Name);
        Assert.Equal(12_345, disk.Archive.LoadFleet()!.TotalResources);

        var game = disk.Archive.LoadGame(disk.Archive.AllSummaries().Single().GameID)!.Game;
        game.Attach(disk.Surroundings());
        Assert.Equal(("Mars", 100L, LMFaction.Gaians), (game.PlanetName, game.Increments, game.FactionID));
        Assert.Equal((3, 36, 4), (game.Cities.Count, game.Cities.Sum(city => city.Facilities.Count), game.Outposts.Single().Modules.Count));
        Assert.Equal("Tall Reeds", game.Natives.Villages.Single().Name);
        Assert.Equal(282_821.3388802275, game.BaseHeat);
        game.IncrementResources(1, 1);
        Assert.Equal(101, game.Increments);
    }
}
