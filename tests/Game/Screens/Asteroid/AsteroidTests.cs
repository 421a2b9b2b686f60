using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class AsteroidTests : IDisposable
{
    private readonly OpenGameScreen screen = new();

    private LMGame Game => screen.Game;

    public void Dispose() => screen.Dispose();

    [Fact]
    public void The_alarm_stands_beside_the_resting_planet_as_long_as_there_is_danger()
    {
        Assert.False(screen.Shows("ASTEROID INCOMING!"));
        Threaten();
        Assert.True(screen.Shows("ASTEROID INCOMING!"));

        screen.OpenPanel("Sites");
        Assert.False(screen.Shows("ASTEROID INCOMING!"));
        screen.Planet.ClosePanel();
        screen.Hand.Wait(1);
        Assert.True(screen.Shows("ASTEROID INCOMING!"));

        Game.WorldkillerAvoided();
        screen.Answer("Ok");
        screen.Hand.Wait(1);
        Assert.False(screen.Shows("ASTEROID INCOMING!"));
    }

    [Fact]
    public void The_alarm_stands_in_the_corner_unless_an_events_plate_needs_it()
    {
        Threaten();
        Assert.Equal(720, Right());

        (Game.IsLTE, Game.LimitedTimeEvent) = (true, new() { EndDate = new(DateTime.MaxValue) });
        screen.Hand.Wait(3);
        Assert.Equal(720 - SideStrip.Room, Right());

        float Right() => screen.Stage.First<AsteroidAlarm>()!.Node.GetBelow<TRButton>()!.Frame.OnCanvas.Right;
    }

    [Fact]
    public void A_mission_is_planned_paid_sent_and_called_off()
    {
        Threaten();
        screen.Tap("ASTEROID INCOMING!");
        screen.Hand.Wait(1);
        Assert.True(screen.Shows("we must build the Planetary Defense Network"));

        Game.Orbit.HasBuiltShield = true;
        screen.Hand.Wait(0.5);
        screen.Tap("Launch");
        Assert.True(screen.Shows("Finish Mission Planning"));

        screen.Tap("Break It Into Small Pieces");
        screen.Tap("2");
        Assert.True(screen.Shows("31% chance of success"));
        screen.Wallet = 19_999;
        screen.Tap("Launch");
        screen.Answer("Not Enough Money");
        screen.Wallet = 20_000;
        screen.Tap("Launch");
        Assert.Equal((0, true), (screen.Wallet, screen.Shows("MISSION PROGRESS")));

        screen.Tap("Abort");
        screen.Answer("Nevermind");
        Assert.True(screen.Shows("MISSION PROGRESS"));
        screen.Hand.Wait(0.5);
        screen.Tap("Abort");
        screen.Answer("Ok");
        Assert.Equal((0, true), (screen.Wallet, screen.Shows("Finish Mission Planning")));
    }

    [Fact]
    public void Who_insists_may_send_a_mission_that_comes_too_late()
    {
        Game.Orbit.HasBuiltShield = true;
        Threaten();
        Game.WorldkillerTimer.IncrementWithCount((int)(Game.WorldkillerTimer.SecondsLeft() - 3600) / 2);
        screen.Tap("ASTEROID INCOMING!");
        screen.Hand.Wait(1);
        screen.Tap("Vaporize It Entirely");
        screen.Tap("Launch");
        Assert.True(screen.Shows("Not Enough Time"));

        var wallet = screen.Wallet;
        screen.Answer("Launch");
        Assert.Equal((wallet, true), (screen.Wallet, Game.WorldkillerRescueTimer.IsActive()));
    }

    /// <summary>Whatever ends the threat, the news are read at home.</summary>
    [Theory]
    [InlineData(true, "Asteroid Averted")]
    [InlineData(false, "Asteroid Impact")]
    public void The_planner_closes_when_all_is_over(bool isAverted, string news)
    {
        Threaten();
        screen.Tap("ASTEROID INCOMING!");
        screen.Hand.Wait(1);
        Assert.Equal(nameof(WorldkillersViewController), screen.Screen);

        if (isAverted) Game.WorldkillerAvoided();
        else Game.WorldkillerImpact();
        screen.Hand.Wait(1);
        Assert.Equal((nameof(GameViewController), true), (screen.Screen, screen.Shows(news)));
        screen.Answer("Ok");
        Assert.False(screen.Shows(news));
    }

    [Fact]
    public void A_hurried_mission_that_fails_leads_home_and_leaves_the_danger()
    {
        Game.Orbit.HasBuiltShield = true;
        Threaten();
        Game.LaunchRescue(RescuePlan.Usual.With(0, 1));
        Game.WorldkillerRescueChance = 0;
        screen.Points = 100;
        screen.Tap("ASTEROID INCOMING!");
        screen.Hand.Wait(1);

        screen.Tap("Hurry");
        screen.Answer("Confirm");
        Assert.True(screen.Shows("Mission Failed"));
        screen.Answer("Ok");
        screen.Hand.Wait(1);
        Assert.Equal((nameof(GameViewController), 91, true), (screen.Screen, screen.Points, screen.Shows("ASTEROID INCOMING!")));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void Nothing_is_cut_or_covered_at_any_width(string language)
    {
        GalleryPage.Speak(language);
        Threaten();
        foreach (var width in new[] { 600, 720, 1500 })
        {
            screen.Stage.Screen.WantedUnits = width;
            Game.Orbit.HasBuiltShield = false;
            Game.AbortRescue();
            screen.Return();
            Check("alarm");
            screen.Stage.Open<WorldkillersViewController>();
            Check("missing network");
            Game.Orbit.HasBuiltShield = true;
            Check("planner");
            Game.LaunchRescue(RescuePlan.Usual.With(0, 1));
            Check("mission");

            void Check(string place)
            {
                screen.Hand.Wait(1);
                Assert.Equal([], GalleryFaults.In(screen.Stage).Select(fault => $"{place}, {width}: {fault}"));
            }
        }
    }

    private void Threaten()
    {
        screen.CloseNews();
        Game.StartWorldkiller();
        screen.Hand.Wait(3);
    }
}
