using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>
/// Sums can't be joined, for both may hold the same money. If only one side's balance has changed since they last agreed, that one holds; if
/// both have, the later change does. What the other side got once and for all, and this one never did, is paid into it, and so is what its worlds
/// have brought it and it hasn't spent. But when computers meet for the first time the larger balance holds: what a new one did today says
/// nothing about what another has gathered in years.
/// </summary>
internal sealed class BalanceMerger
{
    private readonly CloudSet local, cloud;

    /// <summary>Whether every computer that had a hand in the cloud's set is known here.</summary>
    private readonly bool haveMet;

    private readonly DateTime utcNow;

    /// <summary>Whose balance of each kind holds. Credits that came as goods go with the points that may have paid for them.</summary>
    private readonly CloudSet points, hours, credits, wallet;

    /// <summary>Credits that the side whose sum doesn't hold got for nothing since the two last agreed.</summary>
    private readonly double creditsElsewhere;

    /// <summary>By how much the wallet that doesn't hold has grown since then, apart from goods and from what both were paid for the same days.</summary>
    private readonly double grownElsewhere;

    /// <summary>The local account has begun anew. What it was paid before it doesn't know, but nothing that is there now is taken from it.</summary>
    private readonly bool isAccountNew;

    /// <summary>The local balances are another account's, and it has them in its cloud.</summary>
    private readonly bool isCloudAlone;

    /// <summary>Unless a balance is what one side had, it is a new one for both.</summary>
    private readonly (bool Account, bool Wallet) keepsDates;

    /// <param name="device">Knows when they last agreed.</param>
    public BalanceMerger(CloudSet local, CloudSet cloud, DeviceData device, DateTime utcNow)
    {
        (this.local, this.cloud, this.utcNow) = (local, cloud, utcNow);
        haveMet = cloud.Account.DeviceIDs.TrueForAll(local.Account.DeviceIDs.Contains);
        var purse = device.HasNewWallet ? null : Changed(WalletOf, device.HasAgreed ? device.WalletAgreed : null);
        wallet = purse ?? Larger(set => set.Fleet?.TotalResources ?? -1);
        isAccountNew = device.HasNewAccount;
        var account = isAccountNew ? cloud : Changed(AccountOf, device.HasAgreed ? device.PointsAgreed : null);
        points = account ?? Larger(set => set.Account.LumoraPoints);
        hours = account ?? Larger(set => HoursOf(set));
        credits = account ?? (haveMet ? Larger(set => set.Account.CreditsBought ?? 0) : wallet);
        creditsElsewhere = GotForNothing(credits == local ? cloud : local, device);
        grownElsewhere = Growth(wallet == local ? cloud : local, device);
        keepsDates = (account is not null || AccountOf(local) == AccountOf(cloud), purse is not null || WalletOf(local) == WalletOf(cloud));
    }

    /// <summary>All balances of the cloud hold, whatever lies here.</summary>
    public BalanceMerger(CloudSet local, CloudSet cloud)
    {
        (this.local, this.cloud, isCloudAlone) = (local, cloud, true);
        points = hours = credits = wallet = cloud;
    }

    public void Settle(LMData merged)
    {
        var kept = points.Account;
        merged.LumoraPoints = (int)Math.Clamp((long)kept.LumoraPoints + PaidElsewhere(points, RewardKind.LumoraPoints),
            (long)Least(local.Account.LumoraPoints), int.MaxValue);
        merged.Add(LMConstants.LMFastForwardTokens, StoredText.Of((int)Math.Max(
            Least(HoursOf(local)), HoursOf(hours) + PaidElsewhere(hours, RewardKind.FastForwardHours))));
        merged.CreditsBought = CreditsBought;
        (merged.DailyRewards, merged.FleetPoints) = (kept.Copy().DailyRewards, kept.FleetPoints);
        merged.LpChange = keepsDates.Account && merged.LumoraPoints == kept.LumoraPoints ? kept.LpChange : After(AccountOf);
    }

    /// <summary>The wallet, and the fleet of each game as it was where that was played.</summary>
    public FleetData Fleet(ImmutableArray<ChosenGame> games)
    {
        var fleet = wallet.Fleet?.Copy() ?? new();
        fleet.CreditsBought ??= wallet.Account.CreditsBought;
        fleet.PointsEarned = points.Fleet?.PointsEarned;
        fleet.PlanetNameAppID = [.. games.SelectMany(game => RecordOf(game)?.Texts() ?? [])];
        fleet.Events = [.. games.SelectMany(EventsOf).OrderBy(one => one.Time)];
        var other = isCloudAlone ? null : (wallet == local ? cloud : local).Fleet;
        foreach (var (id, fetched) in other?.MoneyFetched ?? []) fleet.MoneyFetched[id] = Math.Max(fetched, fleet.MoneyFetched.GetValueOrDefault(id));
        foreach (var game in games) fleet.MoneyFetched[game.Info.GameId] = FetchedFrom(game);
        if (isCloudAlone) return fleet;

        // What never came into this wallet. Both may have been paid for the same days: the larger income counts.
        var fetchedElsewhere = fleet.MoneyFetched.Sum(game => Math.Max(0, game.Value - (wallet.Fleet?.MoneyFetched.GetValueOrDefault(game.Key) ?? 0)));
        var earned = Math.Max(fleet.MoneyEarned, other?.MoneyEarned ?? 0);
        var unspent = Math.Min(grownElsewhere, fetchedElsewhere + earned - fleet.MoneyEarned);
        fleet.MoneyEarned = earned;
        fleet.TotalResources += unspent;
        for (var section = 0; section < fleet.IsPurchaseSection.Length; section++)
            fleet.IsPurchaseSection[section] = Math.Max(SectionOf(local, section), SectionOf(cloud, section));

        // The wallet follows the account's credits when its file is next read, and isn't what either device had.
        if (!keepsDates.Wallet || unspent > 0 || fleet.CreditsBought != CreditsBought) fleet.WalletChange = After(WalletOf);
        return fleet;
    }

    private double CreditsBought => Math.Max(Least(local.Account.CreditsBought ?? 0), (credits.Account.CreditsBought ?? 0)
        + Math.Max(creditsElsewhere, PaidElsewhere(credits, RewardKind.Credits) / LMConstants.LMCurrencyModifier));

    private double Least(double here) => isAccountNew ? here : 0;

    /// <summary>Whoever's points haven't changed has paid for nothing with them.</summary>
    private static double GotForNothing(CloudSet set, DeviceData device) =>
        device is { HasAgreed: true, IsUploadOpen: false, CreditsAgreed: { } agreed } && AccountOf(set) == device.PointsAgreed
            ? Math.Max(0, (set.Account.CreditsBought ?? 0) - agreed)
            : 0;

    private double Growth(CloudSet set, DeviceData device)
    {
        if (device is not { HasAgreed: true, WalletSumAgreed: { } agreed }) return 0;

        var goods = Math.Max(0, (set.Account.CreditsBought ?? 0) - (device.CreditsAgreed ?? 0));
        var twice = Math.Max(0, Math.Min(local.Fleet?.MoneyEarned ?? 0, cloud.Fleet?.MoneyEarned ?? 0) - device.EarnedAgreed);
        return Math.Max(0, (set.Fleet?.TotalResources ?? 0) - agreed - goods - twice);
    }

    private static int HoursOf(CloudSet set) => StoredText.ToInt(set.Account.ValueForKey(LMConstants.LMFastForwardTokens));

    private static int SectionOf(CloudSet set, int section) => set.Fleet?.IsPurchaseSection.ElementAtOrDefault(section) ?? 0;

    private CloudSet Larger(Func<CloudSet, double> sum) => sum(cloud) > sum(local) ? cloud : local;

    private static BKDateTime AccountOf(CloudSet set) => set.Account.LpChange;

    private static BKDateTime WalletOf(CloudSet set) => set.Fleet?.WalletChange ?? BKDateTime.MinValue;

    /// <summary>The side whose balance has changed, or changed last. None when the dates don't tell.</summary>
    private CloudSet? Changed(Func<CloudSet, BKDateTime> date, BKDateTime? agreed)
    {
        var (own, theirs, never) = (date(local), date(cloud), BKDateTime.MinValue);
        if (own == theirs) return null;
        if (own == agreed || theirs == agreed) return own == agreed ? cloud : local;
        if (!haveMet || own == never || theirs == never) return null;
        return own > theirs ? local : cloud;
    }

    /// <summary>Later than both, so that every device takes over what was made of them.</summary>
    private BKDateTime After(Func<CloudSet, BKDateTime> date) =>
        new(Math.Max(utcNow.Ticks, Math.Max(date(local).Ticks, date(cloud).Ticks) + 1), DateTimeKind.Utc);

    /// <summary>
    /// All that was ever taken from a game's purse. A wallet that has got less of it than the game has given has lost a collection: were that in
    /// the purse again it would come twice, for what was bought with it stands.
    /// </summary>
    private double FetchedFrom(ChosenGame game) => new[] { local, cloud }.Where(set => set == wallet || set.Games.Contains(game.Info))
        .Max(set => set.Fleet?.MoneyFetched.GetValueOrDefault(game.Info.GameId, game.Info.MoneyFetched) ?? game.Info.MoneyFetched);

    /// <summary>
    /// It was last looked after when either of the two was: what the other planets earned until then is paid. So are ships, wherever they were bought.
    /// </summary>
    private FleetRecord? RecordOf(ChosenGame game)
    {
        var (record, other) = (In(game.Home), In(game.Home == local ? cloud : local));
        if (record is null || other is null) return record ?? other;

        if (other.LastTick > record.LastTick) record.LastTick = other.LastTick;
        record.TakeShips(other);
        return record;

        FleetRecord? In(CloudSet set) => set.Fleet?.Records().FirstOrDefault(record => record.GameID == game.Info.GameId);
    }

    private static IEnumerable<FleetEvent> EventsOf(ChosenGame game) =>
        game.Home.Fleet?.Events.Where(one => one.GameID == game.Info.GameId) ?? [];

    /// <summary>What the other side got for good, and the one whose balance holds never did.</summary>
    private int PaidElsewhere(CloudSet holds, RewardKind kind)
    {
        var (kept, other) = (holds.Account, (holds == local ? cloud : local).Account);
        var achievements = AchievementRules.All
            .Where(rule => other.AchievementsReceived.Contains(rule.Number) && !kept.AchievementsReceived.Contains(rule.Number))
            .SelectMany(rule => rule.Rewards);
        var days = other.Calendar.Signed.Except(kept.Calendar.Signed).Where(day => day is > 0 and <= MonthlySignIn.Length)
            .SelectMany(day => ConfigurationTable.Days[day - 1].Rewards);
        var victories = other.VictoryHistory.History
            .Where(victory => victory.WasRewarded && kept.VictoryHistory.Of(victory.GameID) is not { WasRewarded: true })
            .Select(_ => Reward.Points(OVRemoteResources.Instance.NewGame.StartingLumoraPoints));
        var receipts = other.Receipts.ExceptBy(kept.Receipts.Select(receipt => receipt.Id), receipt => receipt.Id).SelectMany(receipt => receipt.Rewards());
        return (int)Math.Min(int.MaxValue, achievements.Concat(days).Concat(victories).Concat(receipts)
            .Where(reward => reward.Kind == kind).Sum(reward => (long)reward.Amount));
    }
}
