using Oravine.Core;
using Oravine.Model;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>A small world's way to the publisher's archive and back, on good lines and on bad ones.</summary>
public sealed class CloudSavesTests : IDisposable
{
    /// <summary>A sound answer, and often a true one.</summary>
    private const string EmptySuccess = "an empty success";

    private static readonly TimeSpan Soon = TimeSpan.FromMilliseconds(400);

    private readonly StandInServer server = new();
    private readonly ManualClock clock = new();
    private readonly List<IDisposable> open = [];

    public static TheoryData<string> Faults => [.. Fault.Known.Keys.Where(name => name != EmptySuccess)];

    public void Dispose()
    {
        foreach (var one in open.AsEnumerable().Reverse()) one.Dispose();
        server.Dispose();
    }

    [Fact]
    public async Task A_world_travels_and_nobody_replaces_what_he_has_not_seen()
    {
        var (home, away) = (new Device(this), new Device(this));
        Assert.Equal(FetchEnd.Nothing, (await home.Cloud.Fetch()).End);
        Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: false));
        Assert.Equal(clock.UtcNow, home.Cloud.LastUpload);

        Assert.Equal((UploadEnd.Wait, UploadEnd.Choose), (await away.Cloud.Upload(isTapped: false), await away.Cloud.Upload(isTapped: true)));
        var found = await away.Cloud.Fetch();
        Assert.Equal((FetchEnd.Found, "Mars"), (found.End, found.Set!.Games.Single().PlanetName));
        Assert.Equal((false, true), (await home.Cloud.HasNews(), await away.Cloud.HasNews()));

        Assert.Equal(UploadEnd.Done, await away.Cloud.Upload(isTapped: true, replacesAll: true));
        Assert.True(await home.Cloud.HasNews());
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public async Task Every_wait_ends_and_nothing_is_lost(string name)
    {
        var (home, away) = (new Device(this), new Device(this));
        Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: true));
        var worlds = home.Worlds;
        foreach (var path in new[] { "/pulldata", "/pushdata", "/pusharchive", "/pullarchive" })
        {
            server.Faults.Set(path, Fault.Known[name]);
            if (path == "/pullarchive") Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: true));
            else Assert.Equal(UploadEnd.Failed, await home.HastyCloud.Upload(isTapped: true));
            if (path is "/pulldata" or "/pullarchive") Assert.Equal(FetchEnd.Failed, (await away.HastyCloud.Fetch()).End);

            server.Faults.Set(path, null);
            Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: true));
            Assert.Equal(worlds, (await away.Cloud.Fetch()).Set!.Games.Select(game => game.GameId));
            Assert.Equal(worlds, home.Worlds);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("no note at all")]
    public async Task Where_the_note_is_gone_the_save_itself_is_asked(string note)
    {
        var (home, away) = (new Device(this), new Device(this));
        Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: true));
        Assert.Equal(UploadEnd.Done, await away.Cloud.Upload(isTapped: true, replacesAll: true));

        var (gone, newest) = (Fault.Known[EmptySuccess] with { Body = $$"""{"error":0,"data":"{{note}}"}""" }, server.Archives.ArchiveOf("1001"));
        server.Faults.Set("/pulldata", gone);
        Assert.Equal((UploadEnd.Wait, UploadEnd.Choose), (await home.Cloud.Upload(isTapped: false), await home.Cloud.Upload(isTapped: true)));
        Assert.Equal((true, false), (await home.Cloud.HasNews(), await away.Cloud.HasNews()));
        Assert.Equal(newest, server.Archives.ArchiveOf("1001"));

        // Of a save that has always been there, silence is no answer. A new player may have none.
        server.Faults.Set("/pullarchive", Fault.Known[EmptySuccess]);
        Assert.Equal((UploadEnd.Failed, FetchEnd.Failed), (await away.Cloud.Upload(isTapped: true), (await away.Cloud.Fetch()).End));
        Assert.Equal(FetchEnd.Nothing, (await new Device(this).Cloud.Fetch()).End);

        // Where nothing lies any more there is nothing to replace, and the upload goes on by itself.
        server.Faults.Set("/pulldata", gone with { Times = 2 });
        server.Faults.Set("/pullarchive", Fault.Known[EmptySuccess] with { Body = """{"error":0,"archive":""}""" });
        Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: false));
    }

    [Fact]
    public async Task Nobody_waits_for_an_upload_that_was_given_up()
    {
        var (home, away) = (new Device(this), new Device(this));
        Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: true));
        server.Faults.Set("/pusharchive", Fault.Known["error 500"]);
        Assert.Equal(UploadEnd.Failed, await home.Cloud.Upload(isTapped: true));
        Assert.Equal(FetchEnd.OnItsWay, (await away.Cloud.Fetch()).End);

        await home.Cloud.GiveUp();
        var found = await away.Cloud.Fetch();
        Assert.Equal((FetchEnd.Found, null), (found.End, found.Uploaded));

        server.Faults.Set("/pusharchive", null);
        Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: true));
        await home.Cloud.GiveUp(); // too late
        Assert.Equal(clock.UtcNow, (await away.Cloud.Fetch()).Uploaded);
    }

    [Fact]
    public async Task A_first_upload_that_broke_off_holds_up_no_other_device()
    {
        var (home, away) = (new Device(this), new Device(this));
        server.Faults.Set("/pusharchive", Fault.Known["error 500"]);
        Assert.Equal(UploadEnd.Failed, await home.Cloud.Upload(isTapped: true));
        server.Faults.Set("/pusharchive", null);
        Assert.Equal((UploadEnd.Wait, FetchEnd.OnItsWay), (await away.Cloud.Upload(isTapped: false), (await away.Cloud.Fetch()).End));

        clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal(FetchEnd.Nothing, (await away.Cloud.Fetch()).End);
        Assert.Equal(UploadEnd.Done, await away.Cloud.Upload(isTapped: false));
    }

    /// <summary>The clock of the other device is an hour ahead.</summary>
    [Fact]
    public async Task A_first_upload_that_arrives_after_all_is_not_replaced_unseen()
    {
        var (home, away) = (new Device(this), new Device(this));
        server.Faults.Set("/pullarchive", Fault.Known[EmptySuccess] with { Body = """{"error":0,"archive":""}""" });
        Assert.Equal(UploadEnd.Done, await home.Cloud.Upload(isTapped: true));
        clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal(FetchEnd.Nothing, (await away.Cloud.Fetch()).End);

        server.Faults.Set("/pullarchive", null);
        Assert.Equal((UploadEnd.Wait, UploadEnd.Choose), (await away.Cloud.Upload(isTapped: false), await away.Cloud.Upload(isTapped: true)));
    }

    [Theory]
    [InlineData("Tm8gemlw")]
    [InlineData("not even Base64!")]
    public async Task What_is_no_save_is_recognised(string archive)
    {
        var home = new Device(this);
        Assert.True((await home.Publisher.Ask(
            home.Publisher.Settings.ArchiveServer, "pusharchive", TimeSpan.FromSeconds(20), ("target", home.Publisher.Target!), ("archive", archive))).IsSuccess);
        Assert.Equal(FetchEnd.Damaged, (await home.Cloud.Fetch()).End);
        Assert.True(await home.Cloud.HasNews()); // though no note tells of it
    }

    [Fact]
    public async Task The_second_store_takes_what_a_demonstration_sends()
    {
        var home = new Device(this);
        var store = new ReadJsondata(home.Online, home.Settings, "5.12");
        Assert.Equal("No cloud data, please upload first and then pull!", (await store.GetDataToService("Bea")).Notice);

        Assert.True(await store.SetDataToService("Bea", Convert.ToBase64String([1, 2, 3, 250])));
        Assert.Equal([1, 2, 3, 250], (await store.GetDataToService("Bea")).Save);
        Assert.Equal("5.12.1", home.Settings.Load(DeviceData.CurrentVersion));

        server.Faults.Set("/", Fault.Known["error 500"]);
        Assert.False(await store.SetDataToService("Bea", ""));
        Assert.Equal("5.12.1", home.Settings.Load(DeviceData.CurrentVersion));
    }

    /// <summary>A computer on which Ann has signed in, with one world.</summary>
    private sealed class Device
    {
        private readonly LMArchiver archive;

        public Device(CloudSavesTests test)
        {
            var folder = new Folder();
            var saves = new SaveFolder(folder.Path, test.clock, new Encryption());
            archive = new LMArchiver(saves, test.clock, () => folder.Path);
            Online = new OnlineServices(ServiceSettings.Read(test.server.Settings)) { IsAllowed = true };
            test.open.AddRange([folder, archive, Online]);

            Publisher = new GameConfig(Online, "device") { Target = "1001" };
            Settings = new DeviceSettings(archive);
            Settings.Data.Join(Publisher.Target, archive.LoadAll(), new());
            Cloud = Through(new GameArchive(Publisher));
            HastyCloud = Through(new GameArchive(Publisher) { Silence = Soon, Patience = Soon });
            new LMGame(new Surroundings
            {
                Clock = test.clock, Chance = new Chance(1), Settings = archive, Account = archive.LoadAll(), Fleet = new FleetDataSaveLoad(archive),
                SaveGame = game => archive.Save(game, game.GameID),
            }, "Mars") { HasStarted = true }.SaveGame();

            CloudSaves Through(GameArchive cloud) => new(saves, archive, Settings, cloud, () => "player", "1.0.0", test.clock);
        }

        public OnlineServices Online { get; }
        public GameConfig Publisher { get; }
        public DeviceSettings Settings { get; }
        public CloudSaves Cloud { get; }

        /// <summary>Waits for bad servers only as long as a test may.</summary>
        public CloudSaves HastyCloud { get; }

        public List<string> Worlds => [.. archive.LoadAll().GameIDEntries];
    }

    private sealed class Folder : IDisposable
    {
        public string Path { get; } = Directory.CreateTempSubdirectory("oravine").FullName;
        public void Dispose() => Directory.Delete(Path, recursive: true);
    }
}
