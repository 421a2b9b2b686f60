using Oravine.Engine;
using Oravine.Model;
using Oravine.StandIn;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>Codes and films of the publisher, whom a server of our own plays.</summary>
public sealed class GiftsTests : PlayedStory, IDisposable
{
    private const string Survey = "Survey results";

    private readonly StandInServer server = new();

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(Languages))]
    public void Codes_and_films_pay(string language) => Play(language);

    protected override string Services => server.Settings;

    private protected override void Play(PlayedGame game)
    {
        game.Terraform();
        game.Leave(TimeSpan.FromMinutes(61));
        game.App.Services.Online.IsAllowed = true;
        game.Wait(2);
        game.World.Paused = true; // news would come between
        game.ForgetNews();

        game.Stage.ShowStore(StorePage.Featured);
        game.Wait(1);
        game.Photograph("Store");
        game.Tap("Exchange gift bag");
        EnterCodes(game);
        game.Tap("<");
        game.Tap("<");
        game.ForgetNews();
        Explore(game);
    }

    private static void EnterCodes(PlayedGame game)
    {
        var account = game.World.Surroundings.Account;
        var points = account.LumoraPoints;
        foreach (var (code, bag) in Bridge.Codes.OrderBy(entry => entry.Value))
        {
            Enter(game, code.ToLowerInvariant(), GiftBags.Of(bag)!.Title);
            game.Photograph($"Bag {bag}");
            Assert.Equal(GiftBags.Of(bag)!.Contents(), TextOf(game, GiftBags.Of(bag)!.Title));
            game.Answer("Ok");
        }

        Assert.Equal(points + 200 + 400 + 5000, account.LumoraPoints);
        Assert.True(game.App.Services.Galaxies.IsOpen(LMWorldBundle.HistoricalEarths));

        Refused("MARS-7K2M-48DQ", "You have already received the gift of this code.");
        Refused("MARS-7K2M-48D0", "Nobody knows this code. Please compare it letter by letter.");
        Assert.Equal(points + 5600, account.LumoraPoints);

        void Refused(string code, string why)
        {
            Enter(game, code, why);
            game.Photograph(code);
            game.CloseNews();
        }
    }

    /// <summary>The answer comes over a real network, in its own time.</summary>
    private static void Enter(PlayedGame game, string code, string expected)
    {
        game.Stage.First<InputField>()!.Focus();
        game.Hand.Type(code);
        game.Wait(0.2);
        if (game.Stage.First<InputField>()!.Text == "mars-7k2m-48dq") game.Photograph("Code");
        game.Tap("Confirm");
        game.Hand.WaitUntil(() => game.Hand.Shows(StringForKey(expected)), code);
        game.Wait(0.5);
    }

    /// <summary>The first film is left, and costs nothing but the time.</summary>
    private static void Explore(PlayedGame game)
    {
        game.TapSign("DriftingFind");
        game.Answer("Explore");
        var found = TextOf(game, Survey);
        game.Photograph("Survey");
        game.Answer("Advertising collection");
        Assert.Equal(nameof(VisualizationLaterStage), game.Screen);
        game.Wait(5);
        game.Photograph("Film");
        game.Hand.Strike(Key.Escape);
        game.Wait(3);
        Assert.Equal((found, true), (TextOf(game, Survey), game.App.Services.Visits.IsFindWaiting));

        game.Answer("Advertising collection");
        Assert.True(game.Hand.WaitFor(() => game.Screen == nameof(GameViewController), 30));
        game.Wait(1);
        game.Photograph("Reward");
        Assert.True(game.Hand.Shows(StringForKey("Reward Received")));
        Assert.False(game.App.Services.Visits.IsFindWaiting);
    }

    private static string TextOf(PlayedGame game, string title) =>
        game.Stage.All<LMContentPopup>().Single(popup => popup.Source?.Title == StringForKey(title)).Source!.Text;
}
