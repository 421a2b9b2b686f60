using Oravine.Engine;
using Oravine.Model;
using Oravine.StandIn;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A mother and her daughter play in turn, without closing the game: each keeps her own hours.</summary>
public sealed class SharedComputerTests : PlayedStory, IDisposable
{
    private const string SoFar = "You are a minor. By the rules you can play for 90 minutes today. Time so far: %@ min.";

    private readonly StandInServer server = new();

    protected override string Services => $"{server.Settings}channel = BaiDu";
    protected override bool ShowsSplash => true;

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(Languages))]
    public void Whoever_has_signed_in_plays_by_her_own_hours(string language) => Play(language);

    /// <summary>She hasn't seen them yet, and may have others in her own cloud.</summary>
    [Fact]
    public void Nobody_gets_the_worlds_of_another_who_only_looks_in()
    {
        using var game = new PlayedGame("English", services: Services, showsSplash: true);
        BeginAsMother(game);
        LetIn("Daughter");
        game.App.Cloud!.SignIn();
        game.WaitUntil(() => game.Shows("Real-Name Verification"));
        game.Close();
        Assert.False(server.Received.At("/pusharchive").Any());
    }

    /// <summary>The payment's answer got lost, and the desk hasn't answered yet.</summary>
    [Fact]
    public void What_one_has_paid_for_or_written_is_not_the_others()
    {
        using var game = new PlayedGame("English", services: Services, showsSplash: true);
        BeginAsMother(game);
        var (id, desk) = (game.App.PlayerID, game.App.Services.Online.Support!);
        game.Stage.ShowStore(StorePage.LumoraPoints);
        game.WaitUntil(() => game.App.Payments.Prices is not null);
        server.Faults.Set("/bridge/pay", Fault.Known["half an answer"]);
        server.Faults.Set("/bridge/paid", Fault.Known["error 500"]);
        game.App.Payments.Ask(PaidProducts.All.First(product => product.Kind == PaidKind.Supplies));
        game.Answer("Buy for %@");
        game.WaitUntil(() => game.Shows("Payment Failed"));
        Await(desk.Begin(IssueType.Purchase, "Paid", "Mum", "Nothing has come."));
        desk.KeepDraft(0, "And another thing");
        var ticket = server.Support.Tickets.Single().ID;

        SignInAs("Daughter", "110101201611240017");
        server.Faults.Set("/bridge/paid", null);
        server.Support.Answer(ticket, "It will.");
        desk = game.App.Services.Online.Support!;
        Await(desk.UpdateSupport());
        Assert.Equal(("", 0), (desk.TakeDraft(0), desk.Threads.Count));
        Await(desk.Begin(IssueType.Bug, "Lights", "Girl", "They are gone."));
        game.Stage.ShowStore(StorePage.LumoraPoints);
        game.Pass(TimeSpan.FromMinutes(2)); // open payments are asked for again and again
        Assert.NotEqual(id, game.App.PlayerID);
        Assert.DoesNotContain(game.App.Services.Surroundings.Account.Receipts, receipt => receipt.IsPurchase);

        SignInAs("Mother");
        Assert.Equal(id, game.App.PlayerID);
        game.WaitUntil(() => server.Bridge.Receipts.Single().IsDelivered);
        desk = game.App.Services.Online.Support!;
        Await(desk.UpdateSupport());
        Assert.Equal((ticket, 1, "And another thing"), (desk.Threads.Single().ThreadID, desk.NumberOfUnseenThreads, desk.TakeDraft(0)));

        void Await(Task task) => game.WaitUntil(() => task.IsCompleted);

        void SignInAs(string name, string? number = null)
        {
            game.ForgetNews();
            Rest(game);
            game.App.Cloud!.SignOut();
            Rest(game);
            LetIn(name);
            OpenCloudPage(game);
            game.Tap("Sign In");
            if (number is not null) Verify(game, number);
            else LeaveWorldsAsTheyAre(game, () => game.App.Cloud is { Work: CloudWork.None, IsSignedIn: true });
        }
    }

    [Fact]
    public void A_login_that_ends_behind_the_start_picture_keeps_nobody_there()
    {
        using var game = new PlayedGame("English", services: Services, showsSplash: true);
        BeginAsMother(game);
        game.App.Services.Device.Data.CloudAccount = ""; // as if she hadn't signed in here before
        game.App.Services.Device.SaveIndex();
        game.Leave(TimeSpan.FromHours(1));
        game.WaitUntil(() => game.Stage.First<SplashScreen>() is { IsAwake: true });
        game.Wait(0.1);
        _ = game.App.Services.Account.SignOut();
        Assert.True(SpinWait.SpinUntil(() => !game.App.Services.Account.IsLogined, TimeSpan.FromSeconds(10)));

        game.WaitUntil(() => game.Screen == nameof(GameViewController));
    }

    private protected override void Play(PlayedGame game)
    {
        BeginAsMother(game);
        var mother = game.App.Services.PlayTime.Player!;
        var world = game.World;

        // Who only signs out is still the same.
        OpenCloudPage(game);
        game.Tap("Sign Out");
        game.Answer("Yes");
        Rest(game);
        Assert.Equal((false, mother), (game.App.Cloud!.IsSignedIn, game.App.Services.PlayTime.Player));

        // Her daughter has never played before.
        LetIn("Daughter");
        OpenCloudPage(game);
        game.Tap("Sign In");
        Verify(game, "110101201611240017");
        var daughter = game.App.Services.PlayTime.Player!;
        Assert.Same(world, game.World);
        Assert.Equal(daughter.Id, game.App.Services.Device.Data.CloudAccount);
        ReadHours(game, "0");
        game.ForgetNews();
        game.Pass(TimeSpan.FromMinutes(20));
        game.ForgetNews();

        SignInAs("Mother");
        Assert.Equal(mother, game.App.Services.PlayTime.Player);
        game.Pass(TimeSpan.FromMinutes(100));
        Assert.False(game.App.Services.PlayTime.IsOver);

        game.ForgetNews();
        SignInAs("Daughter");
        Assert.Equal(daughter, game.App.Services.PlayTime.Player);
        ReadHours(game, "20");

        void SignInAs(string name)
        {
            Rest(game); // nobody signs out in the midst of an upload
            game.App.Cloud!.SignOut();
            Rest(game);
            LetIn(name);
            OpenCloudPage(game);
            game.Tap("Sign In");
            LeaveWorldsAsTheyAre(game, () => game.App.Cloud is { Work: CloudWork.None, IsSignedIn: true });
            Assert.Equal(nameof(GameViewController), game.Screen);
        }
    }

    private void BeginAsMother(PlayedGame game)
    {
        game.Leave(TimeSpan.FromHours(12));
        game.Tap("I have read and accept both texts.");
        game.Tap("I Agree & Acknowledge");
        game.WaitUntil(() => game.Shows("Log In"));
        LetIn("Mother");
        game.Tap("Log In");
        Verify(game, "110101199003070017");
        game.Terraform(green: 0.5);
        game.World.Paused = true; // news would come between
    }

    /// <summary>The publisher's program asks who plays.</summary>
    private void LetIn(string name)
    {
        var (account, code) = server.Accounts.SignIn(name);
        server.Faults.Set("/bridge/login", new Fault(Reply.Other) { Body = $$"""{"playerID":"{{account.PlayerID}}","loginCode":"{{code}}"}""" });
    }

    private static void Verify(PlayedGame game, string number)
    {
        game.WaitUntil(() => game.Shows("Real-Name Verification"));
        game.Wait(1);
        game.Photograph("Real name");
        foreach (var (field, text) in game.Stage.All<InputField>().Zip(["安然", number])) field.Text = text;
        game.Answer("Confirm");
        LeaveWorldsAsTheyAre(game, () => game.Screen == nameof(GameViewController));
    }

    /// <summary>Those here are another's, or in the cloud, too: nobody decides about them today.</summary>
    private static void LeaveWorldsAsTheyAre(PlayedGame game, Func<bool> isDone)
    {
        game.WaitUntil(() => game.Stage.First<CloudChoice>() is not null || isDone());
        game.Stage.First<CloudChoice>()?.Node.DestroyNow(); // an answer would first read all news
        game.WaitUntil(isDone);
    }

    private static void Rest(PlayedGame game) => game.WaitUntil(() => game.App.Cloud!.Work == CloudWork.None);

    private static void OpenCloudPage(PlayedGame game)
    {
        game.ForgetNews();
        game.Stage.ShowControlPanel();
        game.Wait(1);
        game.Tap("Cloud Save");
    }

    private static void ReadHours(PlayedGame game, string minutes)
    {
        game.WaitUntil(() => game.Hand.Shows(StringForKey(SoFar, minutes)));
        game.Wait(1);
        game.Photograph($"{minutes} minutes");
    }
}
