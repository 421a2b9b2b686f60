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
        home.WaitUntil(() => home.App.Cloud is { Work: CloudWork.None, LastUpload: not null });
        home.Wait(1);
        home.Photograph("Cloud, uploaded");
        home.Close();

        using var away = new PlayedGame(home.Language, home.Size, Services);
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
            return !away.App.Services.CloudSaves.IsUploadDue;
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
        OpenCloudPage(home);
        home.Tap("Sign In");
        home.WaitUntil(() => home.App.Cloud is { Work: CloudWork.None, IsSignedIn: true });
        home.Tap("Upload Now");
        home.WaitUntil(() => home.App.Cloud is { Work: CloudWork.None, LastUpload: not null });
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
