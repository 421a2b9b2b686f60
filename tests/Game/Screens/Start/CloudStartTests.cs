using Oravine.Engine;
using Oravine.Model;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>What the start picture does for a player who has another computer.</summary>
[Collection("Languages")]
public sealed class CloudStartTests : IDisposable
{
    private readonly StandInServer server = new();
    private readonly PlayedGame home;

    public CloudStartTests()
    {
        home = new PlayedGame("English", services: server.Settings, showsSplash: true);
        Agree(home);
        home.WaitUntil(() => home.Hand.Shows("New Game"));
        Assert.Null(home.App.CurrentGame);
        home.Answer("New Game");
        EnterGame(home);
        home.World.TutorialStep = TutorialStep.Infinity;
        home.World.SaveGame();
        home.App.Cloud!.SignIn();
        Rest(home);
    }

    public void Dispose()
    {
        home.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_new_player_brings_his_worlds_along_before_a_game_is_made()
    {
        home.Close(); // which uploads

        using var away = new PlayedGame("English", services: server.Settings, showsSplash: true);
        Agree(away);
        away.WaitUntil(() => away.Hand.Shows("New Game"));
        away.Answer("Sign In");
        away.WaitUntil(() => away.Hand.Shows("Cloud Data Found"));
        Assert.Equal(0, away.App.Archive.CountGames());
        away.Answer("Yes");
        away.WaitUntil(() => away.App?.CurrentGame is not null);

        Assert.Equal(home.Worlds, away.Worlds);
        Assert.True(away.App.Cloud!.IsSignedIn);
    }

    /// <summary>Else his first lessons would begin, and nobody tells him there that his worlds are still in the cloud.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_player_who_closes_the_window_at_the_question_is_asked_again(bool nobodyAnswers)
    {
        home.Close();
        using var away = new PlayedGame("English", services: server.Settings, showsSplash: true);
        Agree(away);
        away.WaitUntil(() => away.Hand.Shows("New Game"));
        away.Answer("Sign In");
        away.WaitUntil(() => away.Hand.Shows("Cloud Data Found"));
        if (nobodyAnswers) server.Faults.Set("/login", Fault.Known["error 500"]);
        away.Leave(TimeSpan.FromHours(1));
        if (nobodyAnswers)
        {
            away.WaitUntil(() => away.Hand.Shows("Error"));
            server.Faults.Set("/login", null);
            away.Answer("Error");
            away.Answer("Sign In");
        }

        away.WaitUntil(() => away.Hand.Shows("Cloud Data Found"));
        away.Answer("Yes");
        away.WaitUntil(() => away.App?.CurrentGame is not null);
        Assert.Equal(home.Worlds, away.Worlds);
    }

    [Fact]
    public void Whose_account_is_empty_reads_that_before_his_new_game()
    {
        using var away = new PlayedGame("English", services: server.Settings, showsSplash: true);
        server.Bridge.Player = "Ben";
        Agree(away);
        away.WaitUntil(() => away.Hand.Shows("New Game"));
        away.Answer("Sign In");
        away.WaitUntil(() => away.Hand.Shows("This account has no worlds yet."));
        Assert.Null(away.App.CurrentGame);
        away.Answer("Ok");
        EnterGame(away);
        Assert.True(away.App.Cloud!.IsSignedIn);
    }

    [Fact]
    public void Whose_worlds_are_just_on_their_way_there_never_reads_that_he_has_none()
    {
        var arrival = new TaskCompletionSource();
        server.Faults.Set("/pusharchive", new Fault(Reply.Other) { Wait = arrival.Task });
        home.App.Cloud!.UploadNow();
        home.WaitUntil(() => server.Received.At("/pusharchive").Any());

        using var away = new PlayedGame("English", services: server.Settings, showsSplash: true);
        Agree(away);
        away.WaitUntil(() => away.Hand.Shows("New Game"));
        away.Answer("Sign In");
        away.WaitUntil(() => away.Hand.Shows("Another of your devices is just uploading its worlds."));
        away.Answer("Ok");
        EnterGame(away);
        arrival.SetResult();
    }

    [Fact]
    public void Whoever_leaves_them_in_the_cloud_begins_anew_and_replaces_nothing_there()
    {
        home.Close();
        using var away = new PlayedGame("English", services: server.Settings, showsSplash: true);
        Agree(away);
        away.WaitUntil(() => away.Hand.Shows("New Game"));
        away.Answer("Sign In");
        away.WaitUntil(() => away.Hand.Shows("Cloud Data Found"));
        away.Wait(1);
        away.Hand.Strike(Key.Escape);
        EnterGame(away);
        Assert.NotEqual(home.Worlds, away.Worlds);

        var uploads = server.Received.At("/pusharchive").Count();
        away.Leave(TimeSpan.FromHours(1));
        EnterGame(away);
        Assert.Equal((1, uploads), (away.Worlds.Length, server.Received.At("/pusharchive").Count()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(true, true)]
    public void What_was_played_elsewhere_is_there_before_the_game_opens_or_else_at_the_next_start(bool isLate, bool signsOut = false)
    {
        home.Close();
        PlayElsewhere();
        var gameIsOpen = new TaskCompletionSource();
        if (isLate) server.Faults.Set("/pullarchive", new Fault(Reply.Usual) { Wait = gameIsOpen.Task });
        home.Return(TimeSpan.FromHours(1));
        if (isLate)
        {
            EnterGame(home);
            Assert.Single(home.Worlds);
            gameIsOpen.SetResult();
            Rest(home);
            if (signsOut)
            {
                home.App.Cloud!.SignOut();
                home.WaitUntil(() => home.Hand.Shows("isn't in the cloud"));
                home.Answer("Sign Out");
                Rest(home);
            }

            home.Leave(TimeSpan.FromHours(1));
        }
        else WaitForBothWorlds(home);

        EnterGame(home);
        Assert.Equal(signsOut ? 1 : 2, home.Worlds.Length);
        if (signsOut) return;

        // The cloud learns of it as soon as his hand rests.
        home.WaitUntil(() =>
        {
            home.ForgetNews();
            return !home.App.Services.Device.Data.IsUploadDue;
        });
    }

    /// <summary>Nothing lay in the cloud when he signed in, on neither of the two.</summary>
    [Fact]
    public void Worlds_of_two_computers_that_began_before_any_upload_come_together()
    {
        using var away = new PlayedGame("English", services: server.Settings);
        away.AgreeToAll();
        away.World.SaveGame();
        away.App.Cloud!.SignIn();
        Rest(away);
        away.Close();

        home.Leave(TimeSpan.FromHours(1));
        WaitForBothWorlds(home);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_closes_the_window_instead_of_choosing_has_still_to_choose(bool closesBeforeHeIsAsked)
    {
        home.App.Cloud!.UploadNow();
        Rest(home);

        using var away = new PlayedGame("English", services: server.Settings);
        away.AgreeToAll();
        var (answer, looks) = (new TaskCompletionSource(), server.Received.At("/pullarchive").Count());
        if (closesBeforeHeIsAsked) server.Faults.Set("/pullarchive", new Fault(Reply.Usual) { Wait = answer.Task });
        away.App.Cloud!.SignIn();
        away.WaitUntil(() => closesBeforeHeIsAsked ? server.Received.At("/pullarchive").Count() > looks : away.Hand.Shows("Choose An Option"));
        away.Leave(TimeSpan.FromHours(1));
        answer.SetResult();
        Assert.True(away.App.Cloud!.AwaitsChoice);
    }

    /// <summary>Then there is nothing to choose, and his worlds go up like anybody's.</summary>
    [Fact]
    public void Whoever_closed_the_window_before_it_was_sure_that_nothing_lies_in_the_cloud_uploads_after_the_next_start()
    {
        using var away = new PlayedGame("English", services: server.Settings, showsSplash: true);
        Agree(away);
        away.WaitUntil(() => away.Hand.Shows("New Game"));
        away.Answer("New Game");
        EnterGame(away);
        var answer = new TaskCompletionSource();
        server.Faults.Set("/pullarchive", new Fault(Reply.Usual) { Wait = answer.Task });
        var looks = server.Received.At("/pullarchive").Count();
        away.App.Cloud!.SignIn();
        away.WaitUntil(() => server.Received.At("/pullarchive").Count() > looks);
        away.Leave(TimeSpan.FromHours(1));
        answer.SetResult();
        server.Faults.Set("/pullarchive", null);

        EnterGame(away);
        Rest(away);
        away.Close();
        Assert.Single(server.Received.At("/pusharchive"));
    }

    /// <summary>The other one's upload never arrives.</summary>
    [Fact]
    public void Whoever_signed_in_while_another_device_was_uploading_has_still_to_choose_until_he_signs_in_again()
    {
        var arrival = new TaskCompletionSource();
        server.Faults.Set("/pusharchive", new Fault(Reply.Other) { Wait = arrival.Task });
        home.App.Cloud!.UploadNow();
        home.WaitUntil(() => server.Received.At("/pusharchive").Any());

        using var away = new PlayedGame("English", services: server.Settings);
        away.AgreeToAll();
        away.App.Cloud!.SignIn();
        away.WaitUntil(() => away.Hand.Shows("Another of your devices is just uploading its worlds."));
        away.Leave(TimeSpan.FromHours(1));
        Assert.True(away.App.Cloud!.AwaitsChoice);

        away.App.Cloud.SignOut();
        Rest(away);
        away.App.Cloud.SignIn();
        Rest(away);
        Assert.Equal((true, false), (away.App.Cloud.IsSignedIn, away.App.Cloud.AwaitsChoice));
        arrival.SetResult();
    }

    /// <summary>Here his worlds were his own before.</summary>
    [Fact]
    public void Whoever_signs_in_again_while_another_device_is_uploading_finds_all_worlds_at_the_next_start()
    {
        home.App.Cloud!.SignOut(); // which uploads
        Rest(home);
        using var away = new PlayedGame("English", services: server.Settings);
        away.AgreeToAll();
        away.World.TutorialStep = TutorialStep.Infinity;
        away.App.Cloud!.SignIn();
        away.WaitUntil(() => away.Hand.Shows("Choose An Option"));
        away.Answer("Combine Data");
        WaitForBothWorlds(away);

        var (arrival, uploads) = (new TaskCompletionSource(), server.Received.At("/pusharchive").Count());
        server.Faults.Set("/pusharchive", new Fault(Reply.Other) { Wait = arrival.Task });
        away.App.Cloud!.UploadNow();
        away.WaitUntil(() => server.Received.At("/pusharchive").Count() > uploads);
        home.App.Cloud.SignIn();
        home.WaitUntil(() => home.Hand.Shows("Another of your devices is just uploading its worlds."));
        server.Faults.Set("/pusharchive", null);
        arrival.SetResult();
        Rest(away);
        away.Close(); // which uploads anew

        home.Leave(TimeSpan.FromHours(1));
        WaitForBothWorlds(home);
    }

    /// <summary>The file with the points or the one with the credits is gone, with all its copies. What would go up next is an empty one.</summary>
    [Theory]
    [InlineData(false, "data.dat", "data_backup*")]
    [InlineData(true, "data.dat", "data_backup*")]
    [InlineData(false, "FleetInfo*")]
    [InlineData(true, "FleetInfo*")]
    public void Whose_balance_was_lost_here_gets_back_what_the_cloud_knows_of_it(bool isLate, params string[] files)
    {
        Account().ChangeLumoraPoints(3000, home.Stage.Clock);
        home.App.Services.Fleet.FleetData.TotalResources += 200_000;
        home.App.Services.Fleet.SaveByJson();
        home.App.Cloud!.UploadNow();
        Rest(home);

        var gameIsOpen = new TaskCompletionSource();
        if (isLate) server.Faults.Set("/pullarchive", new Fault(Reply.Usual) { Wait = gameIsOpen.Task });
        home.Leave(TimeSpan.FromHours(1), folder =>
        {
            foreach (var file in files.SelectMany(name => Directory.GetFiles(folder, name))) File.Delete(file);
        });
        if (isLate)
        {
            EnterGame(home);
            Account().ChangeLumoraPoints(-1, home.Stage.Clock);
            home.App.Services.Fleet.FleetData.TotalResources--;
            gameIsOpen.SetResult();
            Rest(home);
            home.Leave(TimeSpan.FromHours(1));
        }

        home.WaitUntil(() => home.App?.CurrentGame is not null && Account().LumoraPoints >= 3099 && home.App.Services.Purses.Total() >= 209_999);
        Assert.Single(home.Worlds);
        Assert.Null(home.App.Services.EarlierSaves); // of his world nothing was left behind

        LMData Account() => home.App.Services.Surroundings.Account;
    }

    /// <summary>Before that a new one has begun here, and must not replace it there.</summary>
    [Fact]
    public void A_world_that_cannot_be_read_here_comes_back_from_the_cloud()
    {
        home.App.Cloud!.UploadNow();
        Rest(home);
        var world = Assert.Single(home.Worlds);
        home.Leave(TimeSpan.FromHours(1), folder =>
        {
            foreach (var file in Directory.GetFiles(folder, $"*{world.Split('-')[1]}*")) File.WriteAllText(file, "");
        });
        EnterGame(home);
        Assert.DoesNotContain(world, home.Worlds);

        home.Leave(TimeSpan.FromHours(1));
        WaitForBothWorlds(home);
        Assert.Contains(world, home.Worlds);
    }

    [Fact]
    public void Whoever_says_not_now_is_left_alone_until_he_chooses()
    {
        home.App.Cloud!.UploadNow();
        Rest(home);
        home.App.Cloud.AutoSyncEnabled = false;
        home.Close();
        PlayElsewhere();
        home.Return(TimeSpan.FromHours(1));
        EnterGame(home);
        Choose("Cancel");
        Rest(home);

        var uploads = server.Received.At("/pusharchive").Count();
        home.App.Cloud!.AutoSyncEnabled = true;
        home.Leave(TimeSpan.FromHours(1));
        EnterGame(home);
        home.Wait(3700);
        Rest(home);
        Assert.Equal((true, 1, uploads), (home.App.Cloud!.AwaitsChoice, home.Worlds.Length, server.Received.At("/pusharchive").Count()));

        Choose("Combine Data");
        home.WaitUntil(() => home.App?.CurrentGame is not null && home.Worlds.Length == 2);
        Assert.False(home.App.Cloud!.AwaitsChoice);

        void Choose(string answer)
        {
            home.ForgetNews();
            home.App.Cloud!.UploadNow();
            home.WaitUntil(() => home.Stage.First<CloudChoice>() is not null);
            home.Answer(answer);
        }
    }

    private static void WaitForBothWorlds(PlayedGame game) => game.WaitUntil(() =>
    {
        Thread.Sleep(TimeSpan.FromSeconds(Hand.FrameSeconds)); // the start picture waits five seconds, and a busy server needs real ones
        return game.App?.CurrentGame is not null && game.Worlds.Length == 2;
    });

    /// <summary>Another of his computers gets all worlds, and uploads them with its own.</summary>
    private void PlayElsewhere()
    {
        using var away = new PlayedGame("English", services: server.Settings);
        away.AgreeToAll();
        away.World.TutorialStep = TutorialStep.Infinity;
        away.App.Cloud!.SignIn();
        away.WaitUntil(() => away.Hand.Shows("Choose An Option"));
        away.Answer("Combine Data");
        away.WaitUntil(() => away.App?.CurrentGame is not null);
        away.Close();
    }

    private static void Agree(PlayedGame game)
    {
        game.Hand.Tap("I have read and accept both texts.");
        game.Hand.Tap("I Agree & Acknowledge");
    }

    private static void EnterGame(PlayedGame game) => game.WaitUntil(() => game.Screen == nameof(GameViewController));

    private static void Rest(PlayedGame game) => game.WaitUntil(() => game.App.Cloud!.Work == CloudWork.None);
}
