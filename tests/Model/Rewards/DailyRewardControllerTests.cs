using Oravine.Core;

namespace Oravine.Model.Tests;

public class DailyRewardControllerTests
{
    private DailyRewardController rewards = new();

    [Fact]
    public void A_boost_pays_once_on_every_day_that_is_played()
    {
        Assert.Null(rewards.DeliverReward("2031-04-05"));
        Assert.Equal(5, rewards.AddDailyRewards(5, days: 3, "2031-04-05"));
        Assert.Null(rewards.DeliverReward("2031-04-05"));

        rewards = Json.Read<DailyRewardController>(Json.Write(rewards))!;

        Assert.Equal(5, rewards.DeliverReward("2031-04-20"));
        Assert.Null(rewards.DeliverReward("2031-04-20"));
        Assert.Equal(5, rewards.DeliverReward("2031-04-21"));
        Assert.Null(rewards.DeliverReward("2031-04-22"));
    }

    [Fact]
    public void A_further_pack_only_lengthens_the_boost()
    {
        rewards.AddDailyRewards(5, days: 3, "2031-04-05");

        Assert.Null(rewards.AddDailyRewards(6, days: 2, "2031-04-05"));
        Assert.Equal([5, 5, 6, 6], rewards.UpcomingDeliveries);
    }
}
