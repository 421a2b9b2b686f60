using Oravine.Core;

namespace Oravine.Game.Tests;

/// <summary>A thirteen-year-old and a visitor play until their time is up, and lose nothing.</summary>
public sealed class PlayTimeTests : PlayedStory
{
    private const string ChannelWithoutAnswers = "channel = BaiDu\narchive_server = http://127.0.0.1:1/";

    private const string SoFar = "You are a minor. By the rules you can play for 90 minutes today. Time so far: %@ min.";

    private static readonly KnownPlayer Thirteen = new("7", new DateOnly(2016, 11, 24), IsVisitor: false);
    private static readonly TimeSpan HalfAnHour = TimeSpan.FromMinutes(30);

    [Theory]
    [MemberData(nameof(Languages))]
    public void The_game_says_good_night_after_ninety_minutes(string language) => Play(language);

    [Theory]
    [MemberData(nameof(Languages))]
    public void Who_is_not_found_is_a_visitor_for_an_hour(string language)
    {
        using var game = new PlayedGame(language, PlayedGame.WantsPictures ? SizeIn(language) : null, ChannelWithoutAnswers);
        game.Terraform();
        var isClosed = Begin(game);
        game.Photograph("Visitor");
        game.Answer("Ok");

        game.Pass(TimeSpan.FromMinutes(61));
        Assert.True(Reads(game, "Visitors can play for one hour a day. Today's hour is over, please come back tomorrow!"));
        game.Photograph("Visitor's hour is over");
        Assert.False(isClosed());
        game.Wait(31);
        Assert.True(isClosed());
    }

    [Fact]
    public void The_guide_waits_until_a_new_player_has_read_of_his_time()
    {
        using var game = new PlayedGame("English");
        game.Leave(TimeSpan.FromHours(12));
        Begin(game);
        game.Wait(3);
        game.Hand.Tap("Ok");
        game.Wait(1);
        Assert.False(Reads(game, SoFar, "0"));
        game.Listen();

        // An unread reminder makes room for the next, and the last for good.
        game.Pass(TimeSpan.FromMinutes(61));
        game.Wait(1);
        Assert.Single(game.Stage.All<LMPermissionPopup>());
        game.Pass(HalfAnHour);
        Assert.Single(game.Stage.All<LMPermissionPopup>());
    }

    private protected override void Play(PlayedGame game)
    {
        game.Terraform();
        var isClosed = Begin(game); // at midnight
        Assert.True(Reads(game, "By the health rules, minors cannot play between 22:00 and 8:00."));
        game.Photograph("Night");
        game.Answer("Ok");
        Assert.True(isClosed());

        game.Leave(TimeSpan.FromHours(19));
        isClosed = Begin(game);
        Assert.True(Reads(game, SoFar, "0"));
        game.Photograph("Beginning");
        game.Answer("Ok");
        for (var minutes = 30; minutes <= 60; minutes += 30)
        {
            game.Pass(HalfAnHour);
            Assert.True(Reads(game, SoFar, $"{minutes}"));
            game.Photograph($"{minutes} minutes");
            game.Answer("Ok");
        }

        game.World.Cities[^1].Name = "Annstown";
        game.Pass(HalfAnHour);
        Assert.True(Reads(game, "Good night!"));
        game.Photograph("Good night");

        // Nothing leads past it, and the world waits.
        var day = game.World.Increments;
        game.Stage.Open<StorePageViewController>();
        game.Wait(10);
        Assert.True(Reads(game, "Good night!"));
        Assert.Equal(day, game.World.Increments);
        Assert.False(isClosed());
        game.Answer("Ok");
        Assert.True(isClosed());

        game.Leave(TimeSpan.FromMinutes(5));
        Assert.Equal("Annstown", game.World.Cities[^1].Name);
        Begin(game);
        Assert.True(Reads(game, "Good night!"));

        game.Leave(TimeSpan.FromHours(12));
        Begin(game);
        Assert.True(Reads(game, SoFar, "0"));
    }

    private static Func<bool> Begin(PlayedGame game)
    {
        var isClosed = false;
        game.App.Quit = () => isClosed = true;
        game.App.Services.PlayTime.Begin(Thirteen);
        game.Wait(2);
        return () => isClosed;
    }

    private static bool Reads(PlayedGame game, string text, params string[] gaps) => game.Hand.Shows(LMLocalization.StringForKey(text, gaps));
}
