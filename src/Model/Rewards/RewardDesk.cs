using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Pays what the player was promised, for nothing or for money: here, and nowhere else.</summary>
public sealed class RewardDesk(Surroundings surroundings, PurchaseController purchases)
{
    private LMData Account => surroundings.Account;
    private string Today => surroundings.Epoch.CurrentDateString();

    /// <returns>False, and nothing changes, if it isn't reached or was paid already.</returns>
    public bool Receive(AchievementRule achievement) => Pay(
        () => Account.ClaimStatusOf(achievement) == ClaimStatus.Available && Account.AchievementsReceived.Add(achievement.Number),
        achievement.Rewards);

    /// <param name="isDoubled">The player has seen a film for it.</param>
    public bool CheckIn(bool isDoubled = false) =>
        Pay(() => Account.CheckIn.Receive(Today), isDoubled ? [DailyCheck.Reward, DailyCheck.FilmReward] : [DailyCheck.Reward]);

    /// <summary>Signs today's day of the calendar.</summary>
    /// <param name="isDoubled">The player has seen a film for it.</param>
    public bool SignIn(bool isDoubled = false)
    {
        var day = Account.Calendar.Today;
        if (day is <= 0 or > MonthlySignIn.Length) return false;

        var rewards = ConfigurationTable.Days[day - 1].Rewards;
        if (!isDoubled) return Pay(Account.Calendar.Sign, rewards);

        // A signed day stands for its usual reward; what came on top of that has a receipt.
        var extra = LMReceipt.For($"film for day {day}", rewards);
        return Pay(() => Account.Calendar.Sign() && Account.Take(extra), [.. rewards.Select(reward => reward.Doubled)]);
    }

    /// <summary>Signs a missed day, for which the player has seen a film.</summary>
    public bool MakeUp(int day) => Pay(() => Account.Calendar.MakeUp(day), ConfigurationTable.Days[day - 1].Rewards);

    /// <summary>One write of the account holds both, so that no crash falls between them.</summary>
    /// <param name="mark">Notes that it was received, or says that it can't be.</param>
    /// <param name="isTold">Whether the player has already read what he gets.</param>
    /// <param name="isPurchase">Whether he has paid for it.</param>
    /// <param name="isFind">Its points count towards those that strangers may still offer him today.</param>
    public bool Pay(Func<bool> mark, ImmutableArray<Reward> rewards, bool isTold = false, bool isPurchase = false, bool isFind = false)
    {
        var isPaid = false;
        surroundings.Settings.SaveTogether(() =>
        {
            isPaid = mark();
            if (!isPaid) return;

            if (!isTold) Tell(rewards);
            foreach (var reward in rewards) Deliver(reward, isPurchase, isFind);
            if (rewards.Any(reward => reward.Governor is not null)) surroundings.Screens.ShowGovernorCardReceipts();
        });
        return isPaid;
    }

    /// <summary>Cards tell of themselves.</summary>
    private void Tell(ImmutableArray<Reward> rewards)
    {
        var lines = rewards.Where(reward => reward.Kind != RewardKind.GovernorCards).Select(reward => reward.ToString()).ToArray();
        if (lines.Length == 0) return;

        surroundings.Screens.Show(new Popup(
            StringForKey("Reward Received"), StringForKey("Congratulations! You have received:\n\n%@", string.Join('\n', lines)), rewards[0].Picture)
        {
            IsGoodNews = true,
        });
    }

    private void Deliver(Reward reward, bool isPurchase, bool isFind)
    {
        switch (reward.Kind)
        {
            case RewardKind.Credits:
                purchases.DeliverCredits(reward.Amount / 1000, showPopup: false);
                break;
            case RewardKind.LumoraPoints:
                purchases.DeliverLumoraPointsWasPurchase(reward.Amount, isPurchase, wasFromAd: isFind, allowPopup: false);
                break;
            case RewardKind.FastForwardHours:
                purchases.DeliverFastForwardHours(reward.Amount, showPopup: false);
                break;
            case RewardKind.GovernorCards when reward.Governor is { } type:
                var governor = LMGovernor.GovernorForType(Account.GovernorRoster, type);
                governor.ChangeShards(reward.Amount);
                Account.GovernorRoster.LogCardReceipt(governor, reward.Amount);
                break;
            case RewardKind.GovernorCards:
                purchases.DeliverGovernors(reward.Governors, reward.Amount);
                break;
        }
    }
}
