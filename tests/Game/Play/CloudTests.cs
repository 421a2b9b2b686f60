using Oravine.Model;
using Oravine.StandIn;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A player signs in at home, goes on his way with another computer, and finds all his worlds there.</summary>
public sealed class CloudTests : PlayedStory, IDisposable
{
    private readonly StandInServer server = new();

    protected override string Services => server.Settings;

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(Languages))]
    public void Worlds_follow_from_one_computer_to_the_next(string language) => Play(language);

    private protected override void Play(PlayedGame home)
    {
        Begin(home, green: 0.8);
        var mars = home.World.GameID;
        OpenCloudPage(home);
        home.Tap("Upload Now");
        Assert.True(home.Hand.Shows("124"));
        home.Answer("Error");
        home.Photograph("Cloud, nobody signed in");

        home.Tap("Sign In");
        home.WaitUntil(() => home.Hand.Shows(StringForKey("Sign Out")) && home.App.Cloud!.Work == CloudWork.None);
        home.Tap("Upload Now");
        home.WaitUntil(() => home.Shows("Upload successful"));
        home.Wait(1);
        home.Photograph("Cloud, told");
        home.Answer("Ok");
        home.Photograph("Cloud, uploaded");
        home.Close();

        using var away = new PlayedGame(home.Language, home.Size, Services, seed: 2);
        Begin(away, green: 0);
        var small = away.World.GameID;
        OpenCloudPage(away);
        away.Tap("Sign In");
        away.WaitUntil(() => away.Stage.First<CloudChoice>() is not null);
        away.Wait(1);
        away.Photograph("Choice");
        away.Answer("Combine Data");
        away.WaitUntil(() => away.App is { CurrentGame: not null } app && app.Archive.CountGames() == 2);
        Assert.Equal([small, mars], away.App.Archive.LoadAll().GameIDEntries);
        Assert.True(away.App.Cloud!.IsSignedIn);

        // The cloud learns of it by itself as soon as his hand rests.
        away.Wait(5);
        away.ForgetNews();
        away.Photograph("Both worlds");
        away.WaitUntil(() =>
        {
            away.ForgetNews();
            return !away.App.Services.Device.Data.IsUploadDue;
        });
        away.Close();

        home.Return(TimeSpan.FromHours(1));
        home.Wait(1);
        OpenCloudPage(home);
        home.Tap("Upload Now");
        home.WaitUntil(() => home.Stage.First<CloudChoice>() is not null);
        home.Answer("Use Cloud Data");
        home.WaitUntil(() => home.App is { CurrentGame: not null } app && app.Archive.CountGames() == 2);
        Assert.Equal([small, mars], home.App.Archive.LoadAll().GameIDEntries);
    }

    /// <summary>His shop signs him in before there is any game.</summary>
    [Fact]
    public void Whoever_signs_in_at_the_start_finds_his_worlds()
    {
        using var home = new PlayedGame("English", services: Services);
        Begin(home, green: 0);
        var mars = home.World.GameID;
        Upload(home);
        home.Close();

        using var away = new PlayedGame("English", services: $"{Services}channel = BaiDu", showsSplash: true);
        away.Tap("I have read and accept both texts.");
        away.Tap("I Agree & Acknowledge");
        away.WaitUntil(() => away.Shows("Log In"));
        away.Tap("Log In");
        away.WaitUntil(() => away.Shows("Real-Name Verification"));
        foreach (var (field, text) in away.Stage.All<Engine.InputField>().Zip(["安然", "110101199003070017"]))
        {
            away.Hand.Tap(field.Node);
            away.Hand.Type(text);
        }

        away.Answer("Confirm");
        away.WaitUntil(() => away.Stage.First<CloudChoice>() is not null);
        away.Answer("Yes");
        away.WaitUntil(() => away.App is { CurrentGame: not null });
        Assert.Equal([mars], away.Worlds);
        Assert.False(away.App.Services.PlayTime.Player!.IsVisitor);
    }

    /// <summary>The publisher has taken his money and knows his code, but the answers got lost, and his worlds bring another id of his.</summary>
    [Fact]
    public void What_is_owed_to_him_arrives_after_a_restore_and_once()
    {
        const string code = "MARS-7K2M-48DQ";
        using (var home = new PlayedGame("English", services: Services.Replace("lanternis_enabled = true", "")))
        {
            Begin(home, green: 0);
            Upload(home);
        }

        using var away = new PlayedGame("English", services: Services);
        Begin(away, green: 0);
        var former = away.App.PlayerID;
        away.Stage.ShowStore(StorePage.LumoraPoints);
        away.WaitUntil(() => away.App.Payments.Prices is not null);
        var pack = PaidProducts.All.First(product => product.Kind == PaidKind.Supplies);
        server.Faults.Set("/bridge/pay", Fault.Known["half an answer"]);
        server.Faults.Set("/bridge/paid", Fault.Known["error 500"]);
        away.App.Payments.Ask(pack);
        away.Answer("Buy for %@");
        away.WaitUntil(() => away.Shows("Payment Failed"));
        away.ForgetNews();
        server.Faults.Set("/bridge/redeem", Fault.Known["half an answer"] with { Times = 1 });
        Assert.False(Redeem());
        var letter = away.App.Services.Online.Support!.Begin(IssueType.Purchase, "Paid", "Ann", "Nothing has come.");
        away.WaitUntil(() => letter.IsCompleted);
        away.App.Services.Online.Support!.KeepDraft(0, "Nothing at all.");

        away.App.Cloud!.SignIn();
        away.WaitUntil(() => away.Stage.First<CloudChoice>() is not null);
        away.Answer("Use Cloud Data");
        away.WaitUntil(() => away.App is { CurrentGame: not null } app && app.PlayerID != former);
        server.Faults.Set("/bridge/paid", null);
        away.WaitUntil(() => server.Bridge.Receipts.All(receipt => receipt.IsDelivered));
        Assert.True(Redeem());
        Assert.True(Redeem());
        var account = away.World.Surroundings.Account;
        Assert.Single(server.Bridge.Receipts);
        Assert.Equal([pack.Id, ""], account.Receipts.Where(receipt => receipt.IsPurchase || receipt.Id.StartsWith("gift", StringComparison.Ordinal))
            .Select(receipt => receipt.Product));
        away.WaitUntil(() => !away.App.Services.Device.Exists("PaymentBegun"));

        // So does the answer to what he had written before.
        var desk = away.App.Services.Online.Support!;
        server.Support.Answer(server.Support.Tickets.Single().ID, "It will.");
        Assert.Equal("Nothing at all.", desk.TakeDraft(0));
        var poll = desk.UpdateSupport();
        away.WaitUntil(() => poll.IsCompleted);
        Assert.Equal(1, desk.NumberOfUnseenThreads);
        var reply = desk.Write(desk.Threads.Single(), "It has.");
        away.WaitUntil(() => reply.IsCompleted);
        Assert.Equal(3, server.Support.Tickets.Single().Messages.Length);

        // For the makers it was one session.
        for (var events = 0; events < 10; events++) AnalyticsController.Instance.LogCustom("Something");
        away.WaitUntil(() => server.Events.All.Count > 0);
        Assert.Single(server.Events.All, told => told["title"].StartsWith("New Session", StringComparison.Ordinal));

        bool Redeem()
        {
            bool? isDone = null;
            away.App.Redeem(code, answer => isDone = answer);
            away.WaitUntil(() => isDone is not null);
            away.ForgetNews();
            return isDone!.Value;
        }
    }

    private static void Upload(PlayedGame game)
    {
        OpenCloudPage(game);
        game.Tap("Sign In");
        game.WaitUntil(() => game.App.Cloud is { Work: CloudWork.None, IsSignedIn: true });
        game.Tap("Upload Now");
        game.WaitUntil(() => game.App.Cloud is { Work: CloudWork.None, LastUpload: not null });
    }

    private static void Begin(PlayedGame game, double green)
    {
        game.AgreeToAll();
        game.Terraform(green);
    }

    private static void OpenCloudPage(PlayedGame game)
    {
        game.ForgetNews();
        game.Stage.ShowControlPanel();
        game.Wait(1);
        game.Tap("Cloud Save");
    }
}
