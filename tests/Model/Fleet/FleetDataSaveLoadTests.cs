using Oravine.Core;

namespace Oravine.Model.Tests;

public sealed class FleetDataSaveLoadTests : IDisposable
{
    private readonly Disk disk = new();

    public void Dispose() => disk.Dispose();

    [Fact]
    public void The_wallet_outlasts_every_game()
    {
        var fleet = new FleetDataSaveLoad(disk.Archive);
        Assert.Equal(10_000, fleet.FleetData.TotalResources);

        fleet.FleetData.TotalResources = 123_456_789.25;
        fleet.FleetData.IsPurchaseSection[3] = 1;
        fleet.SaveByJson();
        disk.Reopen();

        var read = new FleetDataSaveLoad(disk.Archive).FleetData;
        Assert.Equal((123_456_789.25, 1), (read.TotalResources, read.IsPurchaseSection[3]));
    }

    [Theory]
    [InlineData("[]", 1)]
    [InlineData("[1,0,1]", 1, 0, 1)]
    public void A_file_from_before_some_galaxies_has_room_for_all(string sections, params int[] open)
    {
        var read = Json.Read<FleetData>($$"""{"TotalResources":5,"IsPurchaseSection":{{sections}}}""")!;

        Assert.Equal([.. open, .. new int[(int)LMWorldBundle.Count - open.Length]], read.IsPurchaseSection);
    }

    [Theory]
    [InlineData(-50, 0)]
    [InlineData(double.NaN, 10_000)]
    [InlineData(double.PositiveInfinity, 10_000)]
    public void Impossible_balances_are_never_saved(double wallet, double saved)
    {
        var fleet = new FleetDataSaveLoad(disk.Archive);
        fleet.FleetData.TotalResources = wallet;
        fleet.SaveByJson();

        Assert.Equal((saved, saved), (fleet.FleetData.TotalResources, new FleetDataSaveLoad(disk.Archive).FleetData.TotalResources));
    }

    [Fact]
    public void Every_game_has_one_record_of_its_own()
    {
        var fleet = new FleetDataSaveLoad(disk.Archive);
        LMGame mars = disk.Game(), venus = disk.Game("Venus");
        fleet.RecordOf(mars).Income = 12.5;
        fleet.RecordOf(venus).LastTick = new DateTime(2031, 5, 6, 7, 8, 9);
        fleet.RecordOf(mars).Income++;
        fleet.SaveByJson();
        disk.Reopen();

        fleet = new FleetDataSaveLoad(disk.Archive);
        Assert.Equal(2, fleet.Records.Count);
        Assert.Equal((13.5, disk.Clock.UtcNow), (fleet.RecordOf(mars).Income, fleet.RecordOf(mars).LastTick));
        Assert.Equal((0, new DateTime(2031, 5, 6, 7, 8, 9)), (fleet.RecordOf(venus).Income, fleet.RecordOf(venus).LastTick));

        fleet.DeleteSaveGameDate(mars, mars.GameID);
        fleet.DeleteSaveGameDate(mars, venus.GameID);
        Assert.Equal(mars.GameID, new FleetDataSaveLoad(disk.Archive).Records.Single().GameID);
    }

    [Fact]
    public void Records_that_belong_to_nobody_are_dropped_and_the_others_kept_as_they_are()
    {
        string[] own = [.. new FleetRecord("own", disk.Clock.UtcNow).Texts()];
        own[3] = "Gaians";
        string[] again = [.. new FleetRecord("own", disk.Clock.UtcNow).Texts()], nobody = [.. new FleetRecord("", default).Texts()];
        disk.Archive.Save(new FleetData { PlanetNameAppID = [.. nobody, .. own, .. again, "cut", "off"] });

        Assert.Equal(own, new FleetDataSaveLoad(disk.Archive).Records.Single().Texts());
    }

    [Fact]
    public void A_game_whose_last_visit_cannot_be_read_gets_nothing_from_the_others()
    {
        var mars = disk.Game();
        string[] own = [.. new FleetRecord(mars.GameID, default).Texts()];
        own[^1] = "the day before yesterday";
        disk.Archive.Save(new FleetData { PlanetNameAppID = [.. own, .. new FleetRecord("other", default) { Income = 2 }.Texts()] });
        mars.Attach(disk.Surroundings());

        Assert.Equal(0, mars.GetUnclaimedWelcomeBackMoneyPlanetAll());
        mars.Surroundings.Fleet.RecordOf(mars).LastTick = disk.Clock.UtcNow.AddMinutes(-5);
        Assert.Equal(10, mars.GetUnclaimedWelcomeBackMoneyPlanetAll(), 6);
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_put_aside()
    {
        var file = Path.Combine(disk.Folder, "FleetInfo.json");
        File.WriteAllText(file, "a wallet that somebody opened in a text editor");

        var fleet = new FleetDataSaveLoad(disk.Archive);
        fleet.SaveByJson();
        disk.Archive.Flush();

        Assert.StartsWith("a wallet", File.ReadAllText(file + ".damaged"));
        Assert.True(File.Exists(file));
    }
}
