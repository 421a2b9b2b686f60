using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>The limited-time event that comes with the program, as a player goes through it.</summary>
public sealed class MarsAwakensTests : PlayedStory
{
    private static readonly TimeSpan Moment = TimeSpan.FromSeconds(10);

    [Theory]
    [MemberData(nameof(Languages))]
    public void Another_Mars_is_woken_and_left_with_all_rewards(string language) => Play(language);

    [Theory]
    [MemberData(nameof(Languages))]
    public void What_was_reached_is_collected_after_the_end_too(string language) => ComeLate(language, size: null);

    [Theory]
    [MemberData(nameof(Languages))]
    public void The_end_is_seen_in_its_window(string language)
    {
        PlayedGame.SkipWithoutPictures();
        ComeLate(language, (1280, 720));
    }

    [Fact]
    public void Who_closes_the_program_before_he_has_read_of_his_victory_is_paid_once_and_reads_of_it_later()
    {
        using var game = new PlayedGame("English");
        Prepare(game, text => text);
        var home = game.World.GameID;
        Touch(game, "Start Event");
        game.Wait(2);
        foreach (var milestone in game.World.LimitedTimeEvent!.Milestones) (milestone.IsComplete, milestone.SubGoals) = (true, []);
        foreach (var milestone in game.World.LimitedTimeEvent.Milestones) milestone.CollectReward(game.World);
        game.World.LimitedTimeEvent.CollectTotalReward(game.World);
        var (points, wallet) = (game.World.Surroundings.Account.LumoraPoints, Purse.Shared(game.World).Balance);

        game.Leave(Moment);
        game.Wait(2);
        Assert.True(game.Hand.Shows("Mars is awake!"));
        Touch(game, "Ok");
        game.Wait(2);
        Assert.Equal((home, points, wallet),
            (game.World.GameID, game.World.Surroundings.Account.LumoraPoints, Purse.Shared(game.World).Balance));
    }

    [Fact]
    public void With_a_slip_there_is_no_event_and_all_else_goes_on()
    {
        using var game = new PlayedGame("English");
        Prepare(game, text => text.Replace("ChangePressure", "ChangePresure"));

        Assert.False(game.Hand.Shows("Start Event"));
        Assert.Null(game.World.Surroundings.EventOnOffer);
        Assert.Equal(1, game.App.Archive.CountGames());
        game.Hand.Tap("Assignment");
    }

    [Fact]
    public void Whoever_plays_into_the_new_year_finds_its_event()
    {
        using var game = new PlayedGame("English");
        game.World.TutorialStep = TutorialStep.Infinity;
        game.Leave(new DateTime(2030, 12, 31, 23, 59, 50) - game.Stage.Clock.UtcNow, folder => File.Delete(Path.Combine(folder, "event.txt")));
        game.Wait(1);
        Assert.Equal("mars_awakens_2030", EventDoors.EventOutside(game.World)?.Id);

        game.Wait(12);
        Assert.Equal("mars_awakens_2031", EventDoors.EventOutside(game.World)?.Id);
    }

    private protected override void Play(PlayedGame game)
    {
        Prepare(game, text => text);
        var home = game.World;
        game.Photograph("Invitation");
        Touch(game, "Cancel");
        game.Photograph("Home with the event's plate");

        TapPlate(game);
        Touch(game, "Start Event");
        game.Wait(2);
        Assert.Equal((true, "Mars"), (game.World.IsLTE, game.World.PlanetName));
        Assert.True(game.Hand.Shows(StringForKey("Under Pressure")));
        game.Photograph("The other Mars");
        Touch(game, "Assignment");
        game.Photograph("First goal");
        Touch(game, "Ok");

        game.World.AirPressure = 25_000;
        game.Wait(3);
        game.Photograph("Milestone completed");
        Touch(game, "Collect Reward");
        game.Photograph("A reward waits");
        Touch(game, "Collect Reward Now!");
        game.Photograph("Reward");
        var points = game.World.Surroundings.Account.LumoraPoints;
        Touch(game, "Collect Reward");
        Assert.Equal(points + 100, game.World.Surroundings.Account.LumoraPoints);
        CloseAll(game);

        TapPlate(game);
        Touch(game, "Return to Previous World");
        Assert.Equal(home.GameID, game.World.GameID);
        CloseAll(game);
        TapPlate(game);
        game.Photograph("Way back");
        Touch(game, "Load Game");
        CloseAll(game);

        game.World.ChangeHeat(30_000);
        game.Wait(3);
        CloseAll(game);
        game.World.Biomass = 6_000;
        TapPlate(game);
        game.Photograph("Milestones");
        Touch(game, "Collect Reward Now!");
        Touch(game, "Collect Reward");
        CloseAll(game);
        game.World.Biomass = 12_000;
        game.Wait(3);
        CloseAll(game);
        TapPlate(game);
        Touch(game, "Collect Reward Now!");
        Touch(game, "Collect Reward");
        Assert.True(game.Hand.Shows(StringForKey("Governor Cards Received")));
        CloseAll(game);

        TapPlate(game);
        game.Photograph("All collected");
        Touch(game, "500");
        game.Photograph("Last reward");
        var wallet = Purse.Shared(game.World).Balance;
        Touch(game, "Complete Event");
        Assert.Equal(wallet + 1000, Purse.Shared(game.World).Balance);
        game.Wait(3);
        CloseAll(game, but: "Mars Awakens");
        Assert.Single(game.Stage.All<TRPopupView>());
        game.Photograph("Victory");
        BringHomeWhatWasEarned(game);
        Assert.Equal((home.GameID, 1), (game.World.GameID, game.App.Archive.CountGames()));
        game.Photograph("Home again");

        CloseAll(game);
        TapPlate(game);
        Assert.True(game.Hand.Shows(StringForKey("You've beat this event! Great job.")));
    }

    private static void ComeLate(string language, (int, int)? size)
    {
        using var game = new PlayedGame(language, size);
        Prepare(game, text => text.Replace("governor_host_id = -1", "governor_host_id = 5"));
        var home = game.World.GameID;
        game.Photograph("A governor invites");
        Touch(game, "Start Event");
        game.Wait(2);
        game.Stage.Show(new PauseSwitch(game.World).Toggle()!);
        game.Photograph("Pause");
        game.World.AirPressure = 25_000;
        game.World.SaveGame();

        game.Leave(TimeSpan.FromDays(60));
        game.Wait(2);
        Assert.True(game.World is { IsLTE: true, Paused: true });
        CloseAll(game, but: "Limited Time Event Over");
        game.Photograph("Over with a reward left");
        Touch(game, "Collect Reward");
        game.Photograph("Reward after the end");
        Touch(game, "Collect Reward Now!");
        Touch(game, "Collect Reward");
        CloseAll(game, but: "Limited Time Event Over");
        game.Photograph("Farewell");
        BringHomeWhatWasEarned(game);
        Assert.Equal((home, 1), (game.World.GameID, game.App.Archive.CountGames()));
    }

    /// <summary>Nobody can fetch it later: the event's world is gone.</summary>
    private static void BringHomeWhatWasEarned(PlayedGame game)
    {
        game.World.Money = 500;
        var wallet = Purse.Shared(game.World).Balance;
        Touch(game, "Ok");
        game.Wait(2);
        Assert.Equal(wallet + 500, Purse.Shared(game.World).Balance);
        Assert.True(game.Shows("Successful collection"));
    }

    /// <summary>A player who is past the tutorial finds the event at his next start, on days that suit the test's clock.</summary>
    private static void Prepare(PlayedGame game, Func<string, string> change)
    {
        game.World.TutorialStep = TutorialStep.Infinity;
        game.World.SaveGame();
        var shipped = File.ReadAllText(Path.Combine(game.Stage.Assets.Folder, "event.txt"));
        var fitting = shipped.Replace("{year}_12_31", "2030_02_09");
        File.WriteAllText(Path.Combine(game.App.Archive.ArchivePath, "event.txt"), change(fitting));
        game.Leave(Moment);
        game.Wait(1);
    }

    private static void TapPlate(PlayedGame game)
    {
        game.Wait(0.6);
        game.Hand.Tap(game.Stage.First<SideStrip>()!.Node.FindBelow("Globe")!);
        game.Wait(1);
    }

    /// <summary>Taps what stands in a popup, too.</summary>
    private static void Touch(PlayedGame game, string text)
    {
        game.Wait(0.7);
        game.Hand.Tap(StringForKey(text));
        game.Wait(1);
    }

    /// <summary>Whatever comes by itself, too: it waits until the hand has rested for a moment.</summary>
    /// <param name="but">The title of a popup that stays.</param>
    private static void CloseAll(PlayedGame game, string but = "")
    {
        while (game.Stage.All<TRPopupView>().Where(MustGo).ToArray() is { Length: > 0 } open)
        {
            foreach (var popup in open) popup.DismissPopupAnimated(animated: false);
            game.Wait(1.2);
        }

        bool MustGo(TRPopupView popup) =>
            but == "" || popup is not LMContentPopup content || content.TitleLabel.Text != StringForKey(but);
    }
}
