using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>All that a player gets for nothing, as he finds it.</summary>
public sealed class RewardsTests : PlayedStory
{
    private static readonly TimeSpan ABitMoreThanAnHour = TimeSpan.FromMinutes(61);

    [Theory]
    [MemberData(nameof(Languages))]
    public void Achievements_calls_finds_and_days_pay(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        Prepare(game.World);
        game.Leave(ABitMoreThanAnHour);
        game.Wait(2);
        game.ReadNews();
        var account = game.World.Surroundings.Account;

        game.Photograph("At rest");
        BringBoost(game);
        game.TapSign("IncomingTransmission");
        game.Wait(1.5);
        game.Photograph("Transmission");
        game.Answer("Revenue Boost");
        game.ReadNews();
        Assert.InRange(game.World.MineBoostSecondsRemaining, 3500, 3600);

        game.TapSign("DriftingFind");
        game.Photograph("Find");
        game.Answer("Explore");
        game.Photograph("Survey");
        game.Answer("Collect");
        Assert.False(game.App.Services.Visits.IsFindWaiting);

        game.WaitUntil(() => account.HasSearchedAchievements); // a worker does
        game.TapSign("TellOfPoints");
        game.Photograph("Points");
        game.Tap("Achievement");
        game.Photograph("Achievements");
        var points = account.LumoraPoints;
        Receive(game);
        game.Photograph("Reward");
        game.ReadNews();
        Assert.Equal((1, points + 5), (account.AchievementsReceived.Count, account.LumoraPoints));

        game.Tap("Check-in");
        game.Photograph("Check-in");
        Receive(game);
        game.Photograph("Card");
        game.Answer("Ok");
        game.Photograph("Checked in");
        Assert.Equal(4, account.CheckIn.Received);
        game.Tap("X");

        game.Tap("Monthly Sign-in");
        game.Photograph("Calendar");
        game.Answer("Sign in");
        game.ReadNews();
        game.Photograph("Signed in");
        Assert.Equal(SignInState.Received, account.Calendar.StateOf(12));
    }

    private static void LiveThrough(int day, LMData account)
    {
        var today = $"2029-12-{day:00}";
        account.Calendar.Open(today);
        if (day is not (5 or 9)) account.Calendar.Sign();
        if (day <= 3) account.CheckIn.Receive(today);
    }

    /// <summary>Of all these buttons, the one that isn't grey.</summary>
    private static void Receive(PlayedGame game)
    {
        game.Wait(0.6);
        game.Hand.Tap(game.Stage.All<TRButton>().First(button => button.CanPress && button.Text == StringForKey("Receive")).Node);
        game.Wait(1);
    }

    /// <summary>The longest of all offers.</summary>
    private static void BringBoost(PlayedGame game)
    {
        var (strangers, chance) = (new AdManager(game.World, game.App.Services.Purchases), game.World.Surroundings.Chance);
        for (var state = 1L; ; state++)
        {
            chance.State = state;
            var isBoost = strangers.Draw(AdLocation.IncomingTransmission).Reward == AdReward.CreditBoostBoth;
            chance.State = state;
            if (isBoost) return;
        }
    }

    /// <summary>Past the lessons, with a city, and with something achieved long ago.</summary>
    private static void Prepare(LMGame world)
    {
        world.Cities.Add(new LMCity { SiteID = "city", Name = "Dawnreach", X = 0.19, Y = 0.42, Elevation = 0.6, Population = 48_210, Habitations = 60_000 });
        world.TutorialStep = TutorialStep.Infinity;
        world.HasStarted = true;
        world.ResearchLog.Add(LMFacilityType.Population3Spaceport);
        world.Surroundings.Account.HasSearchedAchievements = false; // as before they were kept
        for (var day = 1; day <= 11; day++) LiveThrough(day, world.Surroundings.Account);
        world.SaveGame();
    }
}
