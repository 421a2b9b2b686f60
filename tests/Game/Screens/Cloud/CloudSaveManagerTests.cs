using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using Oravine.StandIn;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>The control panel's page while something is wrong with the cloud.</summary>
[Collection("Languages")]
public sealed class CloudSaveManagerTests : IDisposable
{
    private readonly StandInServer server = new();
    private readonly PlayedGame game;

    public CloudSaveManagerTests()
    {
        game = new PlayedGame("English", services: server.Settings);
        game.AgreeToAll();
        game.World.TutorialStep = TutorialStep.Infinity;
        game.Stage.Open<GameViewController>();
        game.Wait(5);
        game.ForgetNews();
    }

    private CloudSaveManager Cloud => game.App.Cloud!;

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData("/bridge/login", 110)]
    [InlineData("/login", 103)]
    [InlineData("/pulldata", 104)]
    public void Who_cannot_sign_in_hears_why_and_plays_on(string path, int code)
    {
        server.Faults.Set(path, Fault.Known["error 500"]);
        Cloud.SignIn();
        ReadError(code);
        game.WaitUntil(() => Cloud.Work == CloudWork.None);
        Assert.False(Cloud.IsSignedIn);

        var day = game.World.Increments;
        game.Wait(5);
        Assert.InRange(game.World.Increments, day + 1, day + 4);

        server.Faults.Set(path, null);
        SignIn();
        Assert.True(Cloud.IsSignedIn);
    }

    [Fact]
    public async Task A_failed_upload_and_a_broken_save_in_the_cloud_are_told_and_can_be_mended()
    {
        Cloud.UploadNow();
        ReadError(124);
        Assert.False(Cloud.HasUploadFailed); // for none was tried
        SignIn();
        server.Faults.Set("/pusharchive", Fault.Known["error 500"]);
        Cloud.UploadNow();
        ReadError(114, "There was a Cloud Save error.");
        Assert.True(Cloud.HasUploadFailed);
        game.WaitUntil(() => Cloud.Work == CloudWork.None);
        server.Faults.Set("/pusharchive", null);

        Assert.Equal(BKDateTime.MinValue, (await Note()).Begun); // so that no other device waits for it
        var archive = new GameArchive(game.App.Services.Publisher);
        var other = new UploadNote("1.0.0.7", "from elsewhere", new BKDateTime(game.Stage.Clock.UtcNow));
        Assert.True(await archive.PushData(other, "CloudSave") && await archive.PushArchive([1, 2, 3]));
        Cloud.UploadNow();
        game.WaitUntil(() => game.Hand.Shows("Cloud Data Corrupted"));
        game.Answer("Replace");
        game.WaitUntil(() => Cloud is { Work: CloudWork.None, LastUpload: not null, HasUploadFailed: false });
    }

    [Fact]
    public async Task What_cannot_be_opened_is_told_at_once_and_replaced_only_if_the_player_wants_that()
    {
        var archive = new GameArchive(game.App.Services.Publisher, "1001");
        Assert.True(await archive.PushArchive([1, 2, 3]));
        Cloud.SignIn();
        ReadError(105);
        game.WaitUntil(() => Cloud.Work == CloudWork.None);
        Assert.True(Cloud.AwaitsChoice);

        game.Close();
        Assert.Single(server.Received.At("/pusharchive"));
    }

    [Fact]
    public void Whose_worlds_are_too_many_for_the_cloud_reads_that_they_are_safe()
    {
        SignIn();
        game.App.Archive.Save(new Chance(1).StringOfLength(45 << 20), "a note");
        Cloud.UploadNow();
        ReadError(114, "On this computer they are safe.");
        Assert.Empty(server.Received.At("/pusharchive"));
    }

    /// <summary>Also when the last upload never arrives, with "Auto Sync" or without.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void Another_account_gets_copies_of_the_worlds_and_each_keeps_his_points(bool syncsByItself, bool isCutOff)
    {
        Cloud.AutoSyncEnabled = syncsByItself;
        SignIn();
        Cloud.UploadNow();
        game.WaitUntil(() => Cloud is { Work: CloudWork.None, LastUpload: not null });
        game.ForgetNews();
        game.App.Archive.LoadAll().ChangeLumoraPoints(4000, game.Stage.Clock);
        game.App.Services.Fleet.FleetData.TotalResources += 207_000;
        game.App.Services.Fleet.SaveByJson();
        var worlds = game.Worlds;

        if (isCutOff)
        {
            server.Faults.Set("/", Fault.Known["half an answer"]);
            AnswerTo("Cancel");
            Assert.True(Cloud.IsSignedIn);
            AnswerTo("Sign Out");
            Assert.False(Cloud.IsSignedIn);
            server.Faults.Set("/", null);
        }

        ChangeTo("Ben");
        Assert.Equal(isCutOff ? 1 : 2, server.Received.At("/pusharchive").Count()); // what has changed since the last upload stays hers
        game.WaitUntil(() => game.Hand.Shows("Another account was in use on this device."));
        Combine();
        Assert.Equal("Mars", game.Stage.First<PlanetView>()!.Globe.PlanetName); // no black screen while he waits
        game.WaitUntil(() => game.App?.CurrentGame is not null);

        Assert.Equal(worlds, game.Worlds);
        Assert.InRange(game.App.Archive.LoadAll().LumoraPoints, 100, 1000);
        Assert.InRange(game.App.Services.Fleet.FleetData.TotalResources, 0, 100_000);

        ChangeTo("Ann");
        game.WaitUntil(() => game.Stage.First<CloudChoice>() is not null);
        Combine();
        game.WaitUntil(() => game.App?.CurrentGame is not null);
        Assert.InRange(game.App.Archive.LoadAll().LumoraPoints, 4000, 5000);
        Assert.InRange(game.App.Services.Fleet.FleetData.TotalResources, 207_000, 300_000);

        // On a busy machine the program has begun anew before anybody looks.
        void Combine()
        {
            var former = game.App;
            game.Answer("Combine Data");
            game.WaitUntil(() => game.App != former);
        }

        void AnswerTo(string answer)
        {
            Cloud.SignOut();
            game.WaitUntil(() => game.Hand.Shows("isn't in the cloud"));
            game.Answer(answer);
            game.WaitUntil(() => Cloud.Work == CloudWork.None);
        }

        void ChangeTo(string player)
        {
            Cloud.SignOut();
            game.WaitUntil(() => Cloud is { Work: CloudWork.None, IsSignedIn: false });
            server.Bridge.Player = player;
            Cloud.SignIn();
        }
    }

    [Fact]
    public void After_an_hour_it_uploads_by_itself_unless_the_player_does_not_want_that()
    {
        SignIn();
        Cloud.AutoSyncEnabled = false;
        game.Wait(3700);
        game.ForgetNews();
        game.Wait(30);
        Assert.Empty(server.Received.At("/pusharchive"));

        Cloud.AutoSyncEnabled = true;
        game.WaitUntil(() =>
        {
            game.ForgetNews();
            return Cloud.LastUpload is not null;
        });
    }

    [Fact]
    public void Whose_login_is_not_taken_any_more_hears_of_it()
    {
        SignIn();
        game.Leave(TimeSpan.FromDays(30));
        server.Faults.Set("/login", new Fault(Reply.Other) { Body = """{"error":40003,"msg":"too old"}""" });
        game.World.Paused = true; // or news would come between
        game.Wait(5);
        game.ForgetNews();
        game.Wait(3600);
        game.WaitUntil(() => game.Shows("You are not signed into the cloud."));
        Assert.False(Cloud.IsSignedIn);

        server.Faults.Set("/login", null);
        game.Answer("Sign In");
        game.WaitUntil(() => Cloud is { IsSignedIn: true, Work: CloudWork.None });
    }

    [Fact]
    public void Whoever_closes_the_game_in_the_middle_of_an_upload_leaves_a_whole_one()
    {
        SignIn();
        server.Faults.Set("/pusharchive", Fault.Known["silence"] with { Times = 1 });
        Cloud.UploadNow();
        game.WaitUntil(() => server.Received.At("/pusharchive").Any());
        Assert.Null(Cloud.LastUpload);

        game.Leave(TimeSpan.FromHours(1));
        Assert.NotNull(Cloud.LastUpload);
    }

    [Fact]
    public async Task What_takes_too_long_at_closing_is_given_up()
    {
        SignIn();
        var account = game.App.Services.Publisher.Target;
        server.Faults.Set("/pusharchive", Fault.Known["silence"]);
        game.Close(TimeSpan.FromSeconds(5));
        Assert.NotEmpty(server.Received.At("/pusharchive"));

        game.Return(TimeSpan.FromMinutes(1));
        Assert.Equal(BKDateTime.MinValue, (await Note(account)).Begun);
    }

    /// <summary>The login is a secret, and so is what the publisher knows of the player.</summary>
    [Fact]
    public async Task The_login_stays_in_the_file_of_this_device()
    {
        var told = new List<string>();
        Log.Written += told.Add;
        SignIn();
        Cloud.UploadNow();
        game.WaitUntil(() => Cloud is { Work: CloudWork.None, LastUpload: not null });
        Log.Written -= told.Add;

        var code = game.App.Services.Device.Load("LoginCode")!;
        Assert.DoesNotContain(told, line => line.Contains(code) || line.Contains(game.App.Services.Account.Player!.Token));
        Assert.DoesNotContain(code, Json.Write(game.App.Archive.LoadAll()));
        var zip = await new GameArchive(game.App.Services.Publisher).PullArchive();
        using var files = new System.IO.Compression.ZipArchive(new MemoryStream(zip!));
        Assert.DoesNotContain(files.Entries, file => file.Name == DeviceData.File);

        // Once he has signed out, older copies of that file don't hold it either.
        game.Wait(60);
        game.App.Services.Device.Save("something", "A note");
        game.App.Archive.Flush();
        Assert.True(Holders() > 1);
        Cloud.SignOut();
        game.WaitUntil(() => Holders() == 0);

        int Holders()
        {
            var folder = new SaveFolder(game.App.Archive.ArchivePath, game.Stage.Clock, new Encryption());
            return Directory.GetFiles(folder.ArchivePath, "Device*").Count(file => folder.ReadFile<DeviceData>(file)?.ValueForKey("LoginCode") == code);
        }
    }

    [Theory]
    [InlineData("ChineseSimplified", 600)]
    [InlineData("English", 600)]
    [InlineData("English", 1500)]
    public void Page_and_choice_fit_at_every_size(string language, float units)
    {
        using var view = new OpenGameScreen(language, server.Settings);
        view.Stage.Screen.WantedUnits = units;
        view.Return();
        view.Game.HasStarted = false;
        view.Stage.ShowControlPanel();
        view.Hand.Wait(1);
        view.Tap(StringForKey("Cloud Save"));
        Assert.Equal([], GalleryFaults.In(view.Stage));

        // As for somebody who is signed in and has said "not now".
        view.App.Services.Device.Save("a secret", "LoginCode");
        view.App.Services.Device.Data.IsPutOff = true;
        view.Hand.Wait(1);
        Assert.True(view.Hand.Shows(StringForKey("Choose An Option")));
        Assert.Equal([], GalleryFaults.In(view.Stage));

        view.App.Archive.Flush();
        var set = CloudSet.Read(new SaveFolder(view.App.Archive.ArchivePath, view.Stage.Clock, new Encryption()));
        foreach (var here in new[] { view.App.Services.Games.SavedGamesList(), [] })
        {
            view.App.Node.Get<FrameTasks>()!.Begin(() => CloudChoice.Ask(view.Stage, here, new(FetchEnd.Found, set), areOthers: true));
            view.Hand.WaitUntil(() => view.Stage.First<CloudChoice>() is not null);
            view.Hand.Wait(1);
            Assert.Equal([], GalleryFaults.In(view.Stage));
            view.Stage.First<CloudChoice>()!.Node.DestroyNow();
        }
    }

    /// <summary>Of the upload announced last.</summary>
    private async Task<UploadNote> Note(string? account = null) =>
        (await new GameArchive(game.App.Services.Publisher, account).PullData(new UploadNote("", "", BKDateTime.MinValue), "CloudSave")).Record!;

    private void SignIn()
    {
        Cloud.SignIn();
        game.WaitUntil(() => Cloud.Work == CloudWork.None);
    }

    private void ReadError(int code, string text = "")
    {
        game.WaitUntil(() => game.Hand.Shows($"Error code: {code}"));
        Assert.True(game.Hand.Shows(text));
        game.Answer("Error code");
    }
}
