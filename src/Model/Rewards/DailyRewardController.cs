namespace Oravine.Model;

/// <summary>The amounts of premium currency still to come, one for each day on which the game is played.</summary>
public sealed class DailyRewardController
{
    /// <summary>The local day of the last attempt, "yyyy-MM-dd"; empty before the first.</summary>
    public string LastDeliveryDate { get; private set; } = "";

    public List<int> UpcomingDeliveries { get; private set; } = [];

    /// <summary>
    /// Takes today's amount off the queue, or nothing when there is none or the day had its turn. A day without an
    /// amount has had its turn as well. The caller hands the amount to the player.
    /// </summary>
    public int? DeliverReward(string today, bool forceDeliver = false)
    {
        if (today == LastDeliveryDate && !forceDeliver) return null;

        LastDeliveryDate = today;
        if (UpcomingDeliveries.Count == 0) return null;

        var amount = UpcomingDeliveries[0];
        UpcomingDeliveries.RemoveAt(0);
        return amount;
    }

    /// <summary>Lengthens the boost. A new one gives its first amount at once, whatever the day already brought.</summary>
    public int? AddDailyRewards(int amount, int days, string today)
    {
        var isNew = UpcomingDeliveries.Count == 0;
        UpcomingDeliveries.AddRange(Enumerable.Repeat(amount, days));
        return isNew ? DeliverReward(today, forceDeliver: true) : null;
    }
}
