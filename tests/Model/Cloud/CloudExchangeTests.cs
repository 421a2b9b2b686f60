using Oravine.Core;

namespace Oravine.Model.Tests;

public sealed class CloudExchangeTests : IDisposable
{
    private readonly ManualClock clock = new();
    private readonly Computer here, there;

    public CloudExchangeTests() => (here, there) = (new(clock, new Chance(1)), new(clock, new Chance(2)));

    public void Dispose()
    {
        here.Dispose();
        there.Dispose();
    }

    [Fact]
    public void The_cloud_replaces_all_but_what_belongs_to_the_computer()
    {
        var (mars, venus) = (here.Begin("Mars").GameID, there.Begin("Venus").GameID);
        here.Archive.Save(1080, LMConstants.LMScreenResolution);
        there.Archive.Save(720, LMConstants.LMScreenResolution);
        here.Device.Save("secret", "login");
        there.Device.Save("another", "login");
        there.Archive.Save(1, DeviceData.Consent); // as older versions did

        Assert.False(here.Take(there, CloudOption.Cancel));
        Assert.Equal([mars], here.Worlds);

        Assert.True(here.Take(there, CloudOption.UseCloudData));
        Assert.Equal([venus], here.Worlds);
        Assert.Equal((1080, "secret"), (here.Archive.LoadInt(LMConstants.LMScreenResolution), here.Device.Load("login")));
        Assert.Null(here.Device.Load(DeviceData.Consent));
        Assert.Equal(["Mars"], here.Earlier!.Worlds);
        Assert.Equal([mars], CloudSet.Read(here.Saves.Beside(here.EarlierFolders.Single())).Games.Select(game => game.GameId));
    }

    [Fact]
    public void What_was_paid_for_here_outlives_the_worlds_that_make_way()
    {
        there.Receive(new LMReceipt("earlier order", "LP.7,fastforward.1") { Product = "pack" });
        here.Receive(new LMReceipt("order", "LP.50,fastforward.3,credits.2000000") { Product = "pack" });
        here.Receive(new LMReceipt("prize", "LP.1000"));
        var (points, credits) = (there.Account.LumoraPoints, there.Surroundings.Fleet.FleetData.TotalResources);
        for (var times = 0; times < 2; times++)
        {
            Assert.True(here.Take(there, CloudOption.UseCloudData));
            Assert.Equal((points + 50, credits + 2000, 4), (here.Account.LumoraPoints, here.Surroundings.Fleet.FleetData.TotalResources,
                here.Archive.LoadInt(LMConstants.LMFastForwardTokens)));
        }

        Assert.True(here.Device.Data.IsUploadDue);
        there.Take(here);
        Assert.Equal(points + 50, there.Account.LumoraPoints);
    }

    /// <summary>Ann has worlds and points here. Ben signs in on her computer; his own are in the cloud, or he has none yet.</summary>
    [Theory]
    [InlineData(CloudOption.CombineData, true)]
    [InlineData(CloudOption.CombineData, false)]
    [InlineData(CloudOption.UseCloudData, true)]
    public void What_was_bought_stays_with_its_buyer(CloudOption option, bool hasWorlds)
    {
        SignIn("Ann");
        var (mars, venus) = (here.Begin("Mars").GameID, there.Begin("Venus").GameID);
        here.Device.Data.Agree(here.Pack("of Ann"));
        here.Receive(new LMReceipt("order of Ann", "LP.500") { Product = "pack" });
        here.Receive(AchievementRules.All[0]);

        SignIn("Ben");
        Assert.Equal(UploadStep.Choose, UploadNote.Next(null, here.Device.Data, isTapped: true));
        here.Receive(new LMReceipt("order of Ben", "LP.30") { Product = "pack" }); // before he decides
        var cloud = hasWorlds ? here.Fetch(there.Pack("of Ben").Zip)! : CloudSet.Empty(here.Saves.Beside(Path.Combine(here.Folder, "Fetched")));
        Assert.True(here.Take(cloud, option));
        Assert.Equal(100 + 30, here.Account.LumoraPoints);
        Assert.Equal((option == CloudOption.CombineData, hasWorlds), (here.Worlds.Contains(mars), here.Worlds.Contains(venus)));
        Assert.Single(here.EarlierFolders);

        SignIn("Ann");
        here.Take(there, option); // where her order has never arrived
        Assert.Equal(100 + 500, here.Account.LumoraPoints);
        Assert.Equal(["order of Ann"], here.Account.Receipts.Select(receipt => receipt.Id));
    }

    [Fact]
    public void Who_only_looks_in_leaves_the_worlds_to_their_player()
    {
        var gift = new LMReceipt("gift of the day", "LP.10") { Product = PaidProducts.All.First(product => product.Kind == PaidKind.Gift).Id };
        SignIn("Ann");
        here.Begin("Mars");
        here.Device.Data.Agree(here.Pack("of Ann"));
        here.Receive(gift);
        SignIn("Ben");
        Assert.True(here.Take(there, CloudOption.CombineData));
        here.Receive(gift); // his own

        SignIn("Ann");
        Assert.True(here.Device.Data.HasOthersWorlds);
        SignIn("Ben");
        Assert.False(here.Device.Data.HasOthersWorlds);
    }

    /// <summary>Ann leaves without a connection, and Ben plays on her computer. Meanwhile she may have played on another one.</summary>
    [Theory]
    [InlineData(CloudOption.CombineData, CloudOption.CombineData, false)]
    [InlineData(CloudOption.CombineData, CloudOption.CombineData, true)]
    [InlineData(CloudOption.UseCloudData, CloudOption.CombineData, false)]
    [InlineData(CloudOption.CombineData, CloudOption.UseCloudData, false)]
    [InlineData(CloudOption.CombineData, CloudOption.UseCloudData, true)]
    public void What_an_account_never_uploaded_waits_for_it(CloudOption ofBen, CloudOption ofAnn, bool hasMovedOn)
    {
        SignIn("Ann");
        var mars = here.Begin("Mars", money: 50_000).GameID;
        var uploaded = here.Pack("of Ann");
        here.Device.Data.Agree(uploaded);
        there.Take(there.Fetch(uploaded.Zip)!, CloudOption.UseCloudData);
        clock.Advance(TimeSpan.FromHours(1));
        here.Purses.Collect();
        here.Receive(new LMReceipt("prize", "LP.40"));

        SignIn("Ben");
        Assert.True(here.Take(CloudSet.Empty(here.Saves.Beside(Path.Combine(here.Folder, "Fetched"))), ofBen));
        Assert.Equal((100, 10_000), (here.Account.LumoraPoints, here.Purses.Total()));
        if (ofBen == CloudOption.CombineData) here.Play(mars, earned: 7);
        here.Purses.Collect();

        clock.Advance(TimeSpan.FromHours(1));
        if (hasMovedOn) there.Customer.ChangeMoney(3);

        SignIn("Ann");
        var (points, credits) = (140, hasMovedOn ? 60_003 : 60_000);
        for (var again = 0; again < 2; again++)
        {
            Assert.True(here.Take(there, ofAnn));
            Assert.Equal((points, credits), (here.Account.LumoraPoints, here.Purses.Total()));
            there.Take(here);
            Assert.Equal((points, credits), (there.Account.LumoraPoints, there.Purses.Total()));
        }

        SignIn("Ben");
        Assert.Equal(["Ann", "Ben"], here.Device.Data.Kept.Keys.Order());
    }

    /// <summary>She has played here for long, signs in, says "not now" to her worlds elsewhere, and buys something. Then Ben signs in.</summary>
    [Fact]
    public void What_a_buyer_had_before_her_worlds_were_joined_stays_hers()
    {
        here.Begin("Mars");
        here.Receive(new LMReceipt("earlier order", "LP.7") { Product = "pack" });
        here.Receive(new LMReceipt("prize", "LP.3000"));
        here.Customer.ChangeMoney(500_000);
        SignIn("Ann");
        here.Device.Data.IsPutOff = true;
        here.Receive(new LMReceipt("order", "LP.50") { Product = "pack" });

        SignIn("Ben");
        Assert.True(here.Take(CloudSet.Empty(here.Saves.Beside(Path.Combine(here.Folder, "Fetched"))), CloudOption.CombineData));
        Assert.Equal((100, 10_000), (here.Account.LumoraPoints, here.Purses.Total()));

        SignIn("Ann");
        Assert.True(here.Take(there, CloudOption.CombineData));
        Assert.Equal((3157, 510_000), (here.Account.LumoraPoints, here.Purses.Total()));
    }

    /// <summary>After the last upload he has spent most of what he had. His purchase doesn't come twice, whatever begins anew.</summary>
    [Theory]
    [InlineData("", 150, 13_000 - 12_000)]
    [InlineData(LMArchiver.FleetFile, 10, 13_000)]
    [InlineData(DeviceData.File, 10, 13_000 - 12_000)]
    public void What_was_bought_comes_once_to_whoever_has_lost_a_file(string lost, int points, double credits)
    {
        here.Begin("Mars");
        here.Receive(new LMReceipt("order", "LP.50,credits.3000000,fastforward.2") { Product = "pack" });
        var uploaded = here.Pack("upload");
        here.Device.Data.Agree(uploaded);
        here.Device.SaveIndex();
        clock.Advance(TimeSpan.FromHours(1));
        here.Account.ChangeLumoraPoints(-140, clock);
        here.Surroundings.Fleet.FleetData.TotalResources -= 12_000;
        here.Surroundings.Fleet.SaveByJson();
        here.Lose(lost);

        Assert.True(here.Take(here.Fetch(uploaded.Zip)!, CloudOption.CombineData));
        Assert.Equal((points, credits, 2), (here.Account.LumoraPoints, here.Purses.Total(), here.Archive.LoadInt(LMConstants.LMFastForwardTokens)));
    }

    /// <summary>In his cloud lies only the note of an upload that broke off.</summary>
    [Fact]
    public void Whoever_joins_worlds_with_an_empty_cloud_may_upload_them()
    {
        SignIn("Ann");
        here.Begin("Mars");
        here.Device.Data.Agree(here.Pack("of Ann"));
        SignIn("Ben");
        var note = new UploadNote("1.0.0.1", "broken off", BKDateTime.MinValue);
        Assert.True(here.Take(CloudSet.Empty(here.Saves.Beside(Path.Combine(here.Folder, "Fetched"))), CloudOption.CombineData, note));
        Assert.Equal(UploadStep.Upload, UploadNote.Next(note, here.Device.Data, isTapped: false));
    }

    private void SignIn(string player)
    {
        here.Device.Data.Join(player, here.Account, here.Surroundings.Fleet.FleetData);
        here.Device.SaveIndex();
    }

    /// <summary>Both were played since they last agreed: one goes on, and the other isn't lost.</summary>
    [Theory]
    [InlineData(5, 9)]
    [InlineData(9, 5)]
    public void The_copy_that_does_not_go_on_stays_in_a_folder(int ticksHere, int ticksThere)
    {
        var mars = here.Begin("Mars").GameID;
        there.Take(here);
        here.Take(there);
        Assert.Empty(here.EarlierFolders);

        there.Play(mars, ticks: ticksThere);
        here.Play(mars, ticks: ticksHere);
        here.Take(there);

        Assert.Equal(9, here.Load(mars).TicksPlayed);
        Assert.Equal(["Mars"], here.Earlier!.Worlds);
        var folder = here.EarlierFolders.Single();
        var kept = ticksHere < ticksThere ? folder : Path.Combine(folder, "Cloud");
        Assert.Equal(5, here.Saves.Beside(kept).Read<LMSavedGame>(mars)!.Game.TicksPlayed);

        clock.Advance(TimeSpan.FromMinutes(1));
        here.Take(there);
        Assert.Null(here.Earlier); // told once
    }

    [Fact]
    public void The_zip_holds_what_opens_and_an_upload_changes_nothing()
    {
        var (mars, venus, earth) = (here.Begin("Mars").GameID, here.Begin("Venus").GameID, here.Begin("Earth").GameID);
        here.Archive.Flush();
        clock.Advance(TimeSpan.FromHours(1));
        here.Play(mars);
        here.Device.Save("secret", "login");
        here.Archive.Save(1, DeviceData.Consent);
        here.Archive.Flush();
        File.WriteAllText(here.Saves.DataPath(mars), "A program that tidies up has been here.");
        File.Delete(here.Saves.DataPath(venus));
        var files = here.Files();

        var zip = here.Pack("upload").Zip;
        Assert.Equal(files, here.Files());

        Assert.InRange(zip.Length, 1, files[Path.GetFileName(here.Saves.DataPath(earth))].Length); // all of it takes less room than one world here

        var cloud = there.Fetch(zip)!;
        Assert.Equal([earth, mars], cloud.Games.Select(game => game.GameId));
        Assert.Equal(["data.dat", .. new[] { earth, mars }.Select(id => $"data_{id[^32..]}.dat"), "FleetInfo.json"],
            new System.IO.Compression.ZipArchive(new MemoryStream(zip)).Entries.Select(entry => entry.Name));
        Assert.Equal((null, "upload"), (cloud.Account.ValueForKey(DeviceData.Consent), cloud.UploadId));
    }

    [Fact]
    public void An_account_that_cannot_be_read_does_not_pass_for_an_empty_one()
    {
        here.Begin("Mars");
        here.Archive.Flush();
        var cloud = here.Fetch(there.Pack("upload").Zip)!;
        foreach (var file in here.Saves.FilesOf("").ToArray()) File.WriteAllText(file, "A program that tidies up has been here.");
        var files = here.Files();

        Assert.Throws<IOException>(() => here.Pack("upload"));
        Assert.False(new CloudExchange(here.Saves, clock).Take(cloud, CloudOption.CombineData));
        Assert.Null(new CloudExchange(here.Saves, clock).FinishHalfDone());
        Assert.Equal(files, here.Files());
    }

    /// <summary>An id leads to a file, and whoever made the zip may have thought of another one.</summary>
    [Theory]
    [InlineData("playerID.txt")]
    [InlineData("Device.json")]
    [InlineData("Mars")]
    [InlineData("../../Mars-aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa.")]
    public async Task Ids_that_no_game_of_ours_has_count_for_nothing(string id)
    {
        var mars = there.Begin("Mars").GameID;
        var account = new LMData();
        account.Add(id, new LMGeneratedWorld { PlanetName = $"/../{id}" });
        account.GameIDEntries.AddRange([id, mars, "Venus-00000000000000000000000000000000"]);
        var made = there.Saves.Beside(Path.Combine(there.Folder, "made"));
        await there.Archive.CopyTo(made.ArchivePath);
        made.Write("", Json.WriteBytes(account));
        var zip = ZipMaster.CompressSaveGames(made.ArchivePath, ["data.dat", Path.GetFileName(made.DataPath(mars)), "FleetInfo.json"], clock);

        foreach (var option in new[] { CloudOption.UseCloudData, CloudOption.CombineData })
        {
            Assert.True(here.Take(here.Fetch(zip)!, option));
            Assert.Equal([mars], CloudSet.Read(here.Saves).Account.GameIDEntries);
            Assert.Empty(here.Account.WorldEntries);
        }
    }

    [Fact]
    public void A_game_in_the_place_of_another_is_noticed()
    {
        var (mars, venus) = (there.Begin("Mars").GameID, there.Begin("Venus").GameID);
        there.Archive.Flush();
        var made = Directory.CreateDirectory(Path.Combine(there.Folder, "made")).FullName;
        foreach (var (from, to) in new[] { ("", ""), (mars, venus), (venus, mars) })
            File.Copy(there.Saves.DataPath(from), there.Saves.Beside(made).DataPath(to));

        Assert.Null(here.Fetch(ZipMaster.CompressSaveGames(made, Directory.GetFiles(made).Select(file => Path.GetFileName(file)), clock)));
    }

    [Fact]
    public void Only_who_has_seen_the_last_upload_may_replace_it()
    {
        var (device, other, chance) = (new DeviceData(), new DeviceData(), new Chance(1));
        Assert.Equal(UploadStep.Upload, UploadNote.Next(null, device, isTapped: false));

        var first = UploadNote.After(null, "1.2.0", chance, clock);
        first = Json.Read<UploadNote>(Json.Write(first))!; // as it comes back from the cloud
        Assert.Null(Json.Read<UploadNote>("""{"version":"1.2.0.1"}""")); // or as it was damaged there
        device.UploadAnnounced = first.UploadId;
        Assert.Equal(("1.2.0.1", "1.2.0.2", "1.3.0.1"), (first.Version, UploadNote.After(first, "1.2.0", chance, clock).Version,
            UploadNote.After(first, "1.3.0", chance, clock).Version));
        Assert.Equal((UploadStep.Upload, UploadStep.Wait, UploadStep.Choose),
            (UploadNote.Next(first, device, false), UploadNote.Next(first, other, false), UploadNote.Next(first, other, true)));

        var fetched = here.Fetch(there.Pack("an older one").Zip)!;
        Assert.True(first.IsOnItsWay(fetched, clock));
        clock.Advance(TimeSpan.FromHours(1));
        Assert.False(first.IsOnItsWay(fetched, clock));
        here.Take(fetched, CloudOption.CombineData, first);
        Assert.Equal(UploadStep.Upload, UploadNote.Next(first, here.Device.Data, false));
        Assert.Equal(UploadStep.Wait, UploadNote.Next(UploadNote.Of(CloudSet.Empty(here.Saves)), here.Device.Data, false)); // nobody knows whose

        here.Device.Data.Join("another account", here.Account, here.Surroundings.Fleet.FleetData);
        Assert.Equal(UploadStep.Wait, UploadNote.Next(first, here.Device.Data, false));
    }
}
