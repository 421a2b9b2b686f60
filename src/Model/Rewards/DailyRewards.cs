using Oravine.Core;

namespace Oravine.Model;

/// <summary>Pays the daily premium currency to the player and tells of it.</summary>
/// <param name="extend">Offers the player a further pack.</param>
public sealed class DailyRewards(ICustomer customer, IScreens screens, SettingsStore settings, Epoch epoch, Action extend)
{
    private static Tuning.Store Store => OVRemoteResources.Instance.Store;

    /// <summary>Asked on every tick; pays on the first of a day.</summary>
    public void DeliverDailyRewards()
    {
        if (customer.DailyRewards.DeliverReward(epoch.CurrentDateString()) is not { } amount) return;

        ShowDailyRewardPopup(amount, customer.DailyRewards.UpcomingDeliveries.Count);
        Give(amount);
    }

    /// <summary>Adds days to the boost, or begins one with today's amount. The first-day bonus is only told of.</summary>
    public void AddDailyRewards(int amount, int days, int firstDayBonus)
    {
        ShowDailyRewardPurchasePopup(firstDayBonus, amount, days);
        if (customer.DailyRewards.AddDailyRewards(amount, days, epoch.CurrentDateString()) is { } first) Give(first);
        else settings.SaveIndex();
    }

    private void Give(int amount)
    {
        customer.ChangeLumoraPoints(amount, wasPurchase: true, fromAds: false);
        settings.SaveIndex();
    }

    private void ShowDailyRewardPopup(int amount, int daysLeft)
    {
        var days = NumberText.Of(Store.DailyRewardNumberOfDays);
        var bonus = NumberText.Of(Store.DailyOnPurchaseBonus);
        var text = daysLeft switch
        {
            0 => LMLocalization.StringForKey(
                "Welcome Back! You've got %@ LP ready to use, and today was the last day of your boost.\n\nWould you like to extend your boost for another %@ days, along with another %@ LP bonus today?",
                NumberText.Of(amount), days, bonus),
            1 => LMLocalization.StringForKey(
                "Welcome Back! You've got %@ LP ready to use, and 1 day left until your boost runs out.\n\nWould you like to extend your boost for another %@ days, along with another %@ LP bonus today?",
                NumberText.Of(amount), days, bonus),
            _ => LMLocalization.StringForKey(
                "Welcome Back! You've got %@ LP ready to use, and %@ days left until your boost runs out.",
                NumberText.Of(amount), NumberText.Of(daysLeft)),
        };

        Show(text, DailyPack.CanBePaidFrom(customer.LumoraPoints + amount)
            ? new PopupButton(LMLocalization.StringForKey("Add %@ Days", days), extend)
            : new PopupButton(LMLocalization.StringForKey("Not Enough Lumora Points")) { IsOff = true });
    }

    private void ShowDailyRewardPurchasePopup(int firstDayBonus, int dailyAmount, int daysAdded)
    {
        var queued = customer.DailyRewards.UpcomingDeliveries.Count;
        Show(queued > 0
            ? LMLocalization.StringForKey(
                "Congratulations! You've added another %@ days onto your LP Boost, for a total of %@ days remaining, plus a first-day bonus of %@ LP today!",
                NumberText.Of(daysAdded), NumberText.Of(daysAdded + queued), NumberText.Of(firstDayBonus))
            : LMLocalization.StringForKey(
                "Congratulations! You've received %@ LP plus a first-day bonus of %@ LP, (a total of %@ LP today), and you'll get another %@ LP every day for the next %@ days!",
                NumberText.Of(dailyAmount), NumberText.Of(firstDayBonus), NumberText.Of(dailyAmount + firstDayBonus),
                NumberText.Of(dailyAmount), NumberText.Of(daysAdded - 1)));
    }

    private void Show(string text, params ReadOnlySpan<PopupButton> more) => screens.Show(new Popup(
        LMLocalization.StringForKey("Daily Reward"), text, customer.FactionIcon, null,
        [new PopupButton(LMLocalization.StringForKey("Ok")), .. more]));
}
