using Oravine.Engine;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>What other channels ask at the start than the one of <see cref="SigningInTests"/>.</summary>
[Collection("Languages")]
public sealed class FrontDoorTests : IDisposable
{
    private readonly StandInServer server = new();

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData("None")]
    [InlineData("HuaWei")]
    public void Most_dont_ask_who_plays(string channel)
    {
        using var game = Start(channel);
        Assert.True(game.Shows("Tip:"));

        BeginNewGame(game);
        Assert.Null(game.App.Services.PlayTime.Player);
        Assert.Empty(server.Received.At("/login"));
    }

    [Fact]
    public void Where_the_national_service_checks_there_are_no_visitors()
    {
        using var game = Start("TapTap");
        game.WaitUntil(() => game.Shows("Real-Name Verification"));
        game.Answer("Confirm");
        Assert.True(game.Shows("Please enter your real name and your ID number."));
        game.Answer("Confirm");
        for (var attempts = 0; attempts < 4; attempts++)
        {
            Tell(game, "查无");
            game.WaitUntil(() => game.Shows("Verification failed. Please try again..."));
            game.Answer("Confirm");
        }

        Tell(game, "安然");
        BeginNewGame(game);
        var player = game.App.Services.PlayTime.Player;
        Assert.Equal((new DateOnly(2013, 11, 24), false), (player!.Born, player.IsVisitor));

        // Also without a network her age is known.
        server.Faults.Set("/", Fault.Known["error 500"]);
        game.Leave(TimeSpan.FromDays(1));
        game.WaitUntil(() => game.Screen == nameof(GameViewController));
        Assert.Equal(player, game.App.Services.PlayTime.Player);
    }

    /// <summary>Without worlds in the cloud.</summary>
    private static void BeginNewGame(PlayedGame game)
    {
        game.WaitUntil(() => game.Shows("New Game"));
        game.Answer("New Game");
        game.WaitUntil(() => game.Screen == nameof(GameViewController));
    }

    [Fact]
    public void Escape_asks_whether_to_leave()
    {
        using var game = Start("BaiDu");
        var hasQuit = false;
        game.App.Quit = () => hasQuit = true;
        game.WaitUntil(() => game.Shows("Log In"));
        game.Hand.Strike(Key.Escape);
        game.Answer("Cancel");
        Assert.False(hasQuit);

        game.Hand.Strike(Key.Escape);
        game.Answer("Quit Game");
        Assert.True(hasQuit);
    }

    private static void Tell(PlayedGame game, string name)
    {
        var fields = game.Stage.All<InputField>().ToArray();
        (fields[0].Text, fields[1].Text) = (name, "110101201311240017");
        game.Answer("Confirm");
    }

    /// <summary>Past consent.</summary>
    private PlayedGame Start(string channel)
    {
        var game = new PlayedGame("English", services: $"{server.Settings}channel = {channel}", showsSplash: true);
        game.Tap("I have read and accept both texts.");
        game.Tap("I Agree & Acknowledge");
        return game;
    }
}
