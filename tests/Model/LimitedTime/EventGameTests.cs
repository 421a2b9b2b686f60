using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>An event's world from its first day to its last.</summary>
public class EventGameTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void A_milestone_that_waits_is_told_of_once_in_each_run()
    {
        var game = Begin("ChangePressure_900", "ChangePressure_900000");
        Live(game, 4);
        Assert.Empty(Told());

        game.AirPressure = 1000;
        Live(game, 6);
        Assert.Equal("It is done 0", Assert.Single(Told()).Text);

        world.Popups.Clear();
        game = world.Reopened(game);
        Live(game, 4);
        Assert.True(Assert.Single(Told()).Waits);

        game.LimitedTimeEvent!.Milestones[0].CollectReward(game);
        game.LimitedTimeEvent.Milestones[0].CollectReward(game);
        game.LimitedTimeEvent.Milestones[1].CollectReward(game);
        Assert.Equal(["LP.10"], world.Delivered);

        world.Popups.Clear();
        Live(world.Reopened(game), 4);
        Assert.Empty(Told());
    }

    [Theory]
    [InlineData("ReduceIce_0", 310_000, 1)] // met by the heat alone
    [InlineData("ChangePressure_900,ChangeTemperature_400000", 310_000, 0.75)]
    public void No_goal_makes_up_for_another_and_one_that_is_met_counts_in_full(string goals, double heat, float progress)
    {
        var game = Begin(goals);
        var milestone = game.LimitedTimeEvent!.Milestones[0];
        (game.AirPressure, game.BaseHeat) = (90_000, 0);
        game.BaseHeat = heat - game.Heat();
        if (progress < 1) milestone.SubGoals[1].BeginningThreshold = 220_000;
        Live(game, 2);

        Assert.Equal(progress, milestone.PercentComplete(game), 0.01);
        Assert.Equal(progress == 1, milestone.CanCollect());
    }

    [Fact]
    public void An_absence_beyond_the_end_counts_up_to_the_end_and_then_all_stands_still()
    {
        var game = Begin("ChangePressure_900");
        game.AirPressure = 1000;
        game.LimitedTimeEvent!.EndDate = new(world.Clock.UtcNow.AddHours(2));

        world.Wait(100 * 3600);
        Assert.False(game.LimitedTimeEvent.IsReadyToDelete(game, world.Surroundings.Epoch));
        game.IncrementResourcesFromLast();
        Assert.Equal(3600, game.Increments);
        Assert.True(game.Paused && game.LimitedTimeEvent.AnyAvailableUncollectedRewards());

        Live(game, 100);
        Assert.Equal(3600, game.Increments);

        game.LimitedTimeEvent.Milestones[0].CollectReward(game);
        Assert.False(game.LimitedTimeEvent.IsReadyToDelete(game, world.Surroundings.Epoch));
        game.LimitedTimeEvent.CollectTotalReward(game);
        Assert.True(game.LimitedTimeEvent.IsReadyToDelete(game, world.Surroundings.Epoch));
    }

    [Theory]
    [InlineData(500, false, EventEnd.NothingEarned, "Limited Time Event Over")]
    [InlineData(1000, false, EventEnd.RewardsWait, "Collect Your Rewards")]
    [InlineData(1000, true, EventEnd.RewardsCollected, "Limited Time Event Over")]
    public void After_its_end_an_event_speaks_of_rewards_only_where_there_are_any(double air, bool isCollected, EventEnd end, string header)
    {
        var game = Begin("ChangePressure_900", "ChangePressure_900000");
        var running = game.LimitedTimeEvent!;
        game.AirPressure = air;
        Live(game, 2);
        if (isCollected) running.Milestones[0].CollectReward(game);
        running.EndDate = new(world.Clock.UtcNow.AddSeconds(-1));

        Assert.Equal((end, header), (running.End, running.ProgressText(game)));
        Assert.Equal(end == EventEnd.RewardsWait, new PauseSwitch(game).Refusal()!.Text.Contains("rewards"));
    }

    [Fact]
    public void What_was_reached_before_the_end_stays_when_the_purse_is_emptied_later()
    {
        var game = Begin("ChangeCredits_1");
        game.Money = 5;
        game.LimitedTimeEvent!.EndDate = new(world.Clock.UtcNow.AddSeconds(10));
        Live(game, 20);
        game.Money = 0;

        var milestone = game.LimitedTimeEvent.Milestones[0];
        Assert.Equal((true, 1), (milestone.CanCollect(), milestone.PercentComplete(game)));
    }

    [Fact]
    public void The_total_reward_waits_for_a_collected_milestone_that_is_unmet_again()
    {
        var game = Begin("ChangePressure_900");
        var running = game.LimitedTimeEvent!;
        game.AirPressure = 1000;
        Live(game, 2);
        running.Milestones[0].CollectReward(game);
        Assert.Equal((true, 1), (running.CanComplete(), running.PercentComplete()));

        game.AirPressure = 500;
        Live(game, 2);
        running.CollectTotalReward(game);
        Assert.Equal((false, "Stage 0  500 / 900"), (running.TotalRewardCollected, running.ProgressText(game)));

        game.AirPressure = 1000;
        Live(game, 2);
        running.CollectTotalReward(game);
        running.CollectTotalReward(game);
        Assert.Equal(["LP.10", "LP.500"], world.Delivered);
        Assert.Equal([running.LeanplumEventId], world.Settings.LoadList(LMConstants.CompletedLimitedTimeEvents));
    }

    private List<Popup> Told() => world.Popups.FindAll(popup => popup.Title == "Milestone Completed");

    private void Live(LMGame game, double seconds)
    {
        for (var passed = 0; passed < seconds; passed += 2)
        {
            world.Wait(2);
            game.IncrementResourcesFromLast();
        }
    }

    private LMGame Begin(params string[] milestones)
    {
        var all = string.Join('+', milestones.Select((goals, i) => $"Stage {i}/Do it/It is done {i}/{goals}/LP.10"));
        var game = EventDefinition.Read($"""
            event_id = spring
            start_date = 2030_01_01_00_00_00
            end_date = 2031_01_01_00_00_00
            planet_name = Mars
            total_reward = LP.500
            milestones = {all}
            """).Begin(world.Surroundings);
        game.HasStarted = true;
        return game;
    }
}
