namespace Oravine.Model.Tests;

public class RescueTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(new[] { 0, 1, 1, 1, 0 }, 0.75, 20_000, 32_400)]
    [InlineData(new[] { 0, 2, 2, 2, 2 }, 1, 93_750, 50_625)]
    [InlineData(new[] { 1, 0, 0, 0, 0 }, 0.10546875, 5625, 6075)]
    [InlineData(new[] { 2, 1, 1, 1, 1 }, 0.625, 100_000, 21_600)]
    public void A_plan_has_its_chance_its_price_and_its_time(int[] choices, float chance, double price, int seconds)
    {
        var plan = new RescuePlan([.. choices]);

        Assert.Equal((chance, Price.Credits(price), seconds), (plan.Chance, plan.Price, plan.Seconds));
    }

    [Fact]
    public void A_mission_starts_paid_and_planned_or_not_at_all()
    {
        var game = Threatened(seconds: 40_000);
        var plan = RescuePlan.Usual.With(0, 0);
        game.Orbit.HasBuiltShield = false;
        Assert.Equal(Purchase.NotPossible, game.LaunchRescue(plan));
        game.Orbit.HasBuiltShield = true;
        Assert.Equal(Purchase.NotPossible, game.LaunchRescue(RescuePlan.Usual));
        Wallet = 19_999;
        Assert.Equal(Purchase.TooExpensive, game.LaunchRescue(plan));
        Assert.Equal((19_999, false), (Wallet, game.WorldkillerRescueTimer.IsActive()));

        Wallet = 20_000;
        Assert.Equal(Purchase.Done, game.LaunchRescue(plan, plan.Price));
        Assert.Equal(Purchase.NotPossible, game.LaunchRescue(plan));
        Assert.Equal((0, 0.75f, 32_400), (Wallet, game.WorldkillerRescueChance, game.WorldkillerRescueTimer.SecondsLeft()));

        Assert.Equal(Purchase.Done, game.AbortRescue());
        Assert.Equal((0, false), (Wallet, game.WorldkillerRescueTimer.IsActive()));
    }

    /// <summary>Everything ends while the player is away.</summary>
    [Theory]
    [InlineData(32_400, 20_000, 1, 0)]
    [InlineData(32_398, 0, 0, 1)]
    public void The_countdown_that_ends_first_decides(int secondsToImpact, double paid, int averted, int impacts)
    {
        var game = Threatened(secondsToImpact);
        game.LaunchRescue(RescuePlan.Usual.With(0, 0));
        game.WorldkillerRescueChance = 1;
        game = world.Reopened(game);
        game.IncrementResources(100_000, 100_000);

        Assert.Equal((1_000_000 - paid, averted, impacts), (Wallet, game.WorldkillersCompleted, game.WorldkillersFailed));
    }

    [Fact]
    public void Only_a_mission_under_way_can_be_hurried()
    {
        var game = Threatened(seconds: 40_000);
        game.LaunchRescue(RescuePlan.Usual.With(0, 0));
        game.WorldkillerRescueChance = 1;
        world.Surroundings.Account.LumoraPoints = 100;
        var read = game.PriceOfHurriedRescue();
        Assert.Equal(Price.Points(27), read); // of 1200 seconds each

        Assert.Equal(Purchase.Done, game.HurryRescue(read));
        Assert.Equal(Purchase.NotPossible, game.HurryRescue(read));
        Assert.Equal((73, 1), (world.Surroundings.Account.LumoraPoints, game.WorldkillersCompleted));
        Assert.Single(world.Popups, popup => popup is { Title: "Asteroid Averted", ClosesBeside: false });
    }

    private double Wallet
    {
        get => world.Surroundings.Fleet.FleetData.TotalResources;
        set => world.Surroundings.Fleet.FleetData.TotalResources = value;
    }

    private LMGame Threatened(int seconds)
    {
        var game = world.Game();
        game.TutorialStep = TutorialStep.Infinity;
        game.Orbit.HasBuiltShield = true;
        game.StartWorldkiller();
        game.WorldkillerTimer.IncrementWithCount((int)(game.WorldkillerTimer.SecondsLeft() - seconds) / 2);
        Assert.Equal(seconds, game.WorldkillerTimer.SecondsLeft());
        Wallet = 1_000_000;
        return game;
    }
}
