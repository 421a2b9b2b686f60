using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>What comes of two sets. Nothing of it is on disk yet.</summary>
/// <param name="Games">The copy of each game that goes on.</param>
/// <param name="Others">Copies that somebody has played since the two last agreed, and that don't go on.</param>
/// <param name="IsWithoutLocalAccount">Settings, balances and marks that were here are not in it.</param>
public sealed record MergedSet(
    LMData Account, FleetData Fleet, ImmutableArray<ChosenGame> Games, ImmutableArray<ChosenGame> Others, bool IsWithoutLocalAccount);

/// <param name="Home">The set in which this copy lies.</param>
public sealed record ChosenGame(GameInfo Info, CloudSet Home);

/// <summary>Brings together what a player has done on two computers, so that no world is lost and no sum comes twice.</summary>
public static class CloudMerger
{
    /// <summary>Changes neither of the two.</summary>
    /// <param name="device">Knows how things stood when they last agreed.</param>
    public static MergedSet MergeData(CloudSet local, CloudSet cloud, DeviceData device, DateTime utcNow)
    {
        if (device.Kept.TryGetValue(device.CloudAccount, out var kept)) return Rejoin(kept, local, cloud, device, utcNow);

        HashSet<string> deleted = [.. device.HasOthersWorlds ? [] : local.Account.DeletedGames, .. cloud.Account.DeletedGames];
        var (games, others) = (ImmutableArray.CreateBuilder<ChosenGame>(), ImmutableArray.CreateBuilder<ChosenGame>());
        foreach (var (own, theirs) in Pairs(local, cloud))
        {
            if (deleted.Contains((own ?? theirs)!.Info.GameId)) continue;

            var isCloud = own is null || theirs is not null && IsFurther(theirs, own);
            games.Add(isCloud ? theirs! : own!);
            if (own is not null && theirs is not null && HaveParted(own.Info, theirs.Info, device)) others.Add(isCloud ? own : theirs);
        }

        var chosen = games.ToImmutable();
        if (device.HasOthersWorlds) return CopyWorlds(local, cloud, device, utcNow, chosen, others.ToImmutable());

        var balance = new BalanceMerger(local, cloud, device, utcNow);
        var account = AccountMerger.Merge(local.Account, cloud.Account, chosen);
        balance.Settle(account);
        var fleet = balance.Fleet(chosen);
        TakePurchases(device.PurchasesIn(local.Account), account, fleet, utcNow);
        return new(account, fleet, chosen, others.ToImmutable(), IsWithoutLocalAccount: false);
    }

    /// <summary>In place of the local set, but for what suits this computer, and what was paid for here.</summary>
    public static MergedSet UseCloudData(CloudSet local, CloudSet cloud, DeviceData device, DateTime utcNow)
    {
        ImmutableArray<ChosenGame> others =
        [
            .. from pair in Pairs(local, cloud)
               where pair is { Own: not null, Theirs: not null } && HaveParted(pair.Own.Info, pair.Theirs.Info, device)
               select pair.Own,
        ];
        if (device.Kept.TryGetValue(device.CloudAccount, out var kept))
            return Rejoin(kept, local with { Games = [] }, cloud, device, utcNow) with { Others = others };

        var (account, fleet) = (SuitedTo(local, cloud.AccountToKeep()), cloud.Fleet ?? new());
        TakePurchases(device.PurchasesIn(local.Account), account, fleet, utcNow);
        return new(account, fleet, [.. cloud.Games.Select(game => new ChosenGame(game, cloud))], others, IsWithoutLocalAccount: true);
    }

    /// <summary>
    /// Another account has played here since. What this one had is joined with its cloud, as if it came from a computer of its own, and of the
    /// worlds here it gets copies.
    /// </summary>
    private static MergedSet Rejoin(KeptAccount kept, CloudSet local, CloudSet cloud, DeviceData device, DateTime utcNow)
    {
        var (account, fleet) = (SuitedTo(local, kept.Account.Copy()), kept.Fleet.Copy());
        (fleet.PlanetNameAppID, fleet.Events) = (local.Fleet?.PlanetNameAppID ?? [], local.Fleet?.Events ?? []);
        foreach (var game in local.Games)
        {
            // What others have fetched from its purse is theirs.
            var fetched = local.Fleet?.MoneyFetched.GetValueOrDefault(game.GameId, game.MoneyFetched) ?? game.MoneyFetched;
            fleet.MoneyFetched[game.GameId] = Math.Max(fetched, fleet.MoneyFetched.GetValueOrDefault(game.GameId));
            if (local.Account.WorldForKey(game.PlanetName) is { } world) account.Add(game.PlanetName, world);
        }

        if (cloud is { Fleet: null, Games: [] }) cloud = cloud with { Account = account, Fleet = fleet }; // nothing lies there
        var merged = MergeData(local with { Account = account, Fleet = fleet }, cloud, kept.Standing, utcNow);
        TakePurchases(device.PurchasesIn(local.Account), merged.Account, merged.Fleet, utcNow);
        return merged with { IsWithoutLocalAccount = true };
    }

    /// <summary>Another account's worlds come along, but its balances and marks stay with it: there they count already.</summary>
    private static MergedSet CopyWorlds(CloudSet local, CloudSet cloud, DeviceData device, DateTime utcNow,
        ImmutableArray<ChosenGame> games, ImmutableArray<ChosenGame> others)
    {
        var (account, fleet) = (SuitedTo(local, cloud.AccountToKeep()), new BalanceMerger(local, cloud).Fleet(games));
        account.GameIDEntries.Clear();
        account.GameIDEntries.AddRange(games.Select(game => game.Info.GameId));
        account.WorldEntries =
        [
            .. games.Select(game => game.Home.Account.WorldEntries.Of(game.Info.PlanetName)).OfType<LMGeneratedWorldEntry>()
                .Concat(account.WorldEntries).DistinctBy(entry => entry.Key),
        ];
        TakePurchases(device.PurchasesIn(local.Account), account, fleet, utcNow);
        return new(account, fleet, games, others, IsWithoutLocalAccount: true);
    }

    /// <summary>What suits this computer stays as it is here.</summary>
    private static LMData SuitedTo(CloudSet local, LMData account)
    {
        foreach (var key in DeviceData.KeysOfIndex)
        {
            account.Remove(key);
            if (local.Account.ValueForKey(key) is { } own) account.Add(key, own);
        }

        return account;
    }

    /// <summary>Worlds can make way, but goods for real money that the kept balance never got are paid into it.</summary>
    private static void TakePurchases(List<LMReceipt> purchases, LMData account, FleetData fleet, DateTime utcNow)
    {
        // The wallet follows the account when its file is next read.
        account.CreditsBought ??= fleet.CreditsBought ?? 0;
        fleet.CreditsBought ??= account.CreditsBought;
        LMReceipt[] missing = [.. purchases.Where(receipt => !account.HasReceipt(receipt.Id))];
        if (missing.Length == 0) return;

        account.Receipts.AddRange(missing);
        account.LumoraPoints = (int)Math.Min(account.LumoraPoints + Sum(RewardKind.LumoraPoints), int.MaxValue);
        account.Add(LMConstants.LMFastForwardTokens, StoredText.Of((int)Math.Min(
            StoredText.ToInt(account.ValueForKey(LMConstants.LMFastForwardTokens)) + Sum(RewardKind.FastForwardHours), int.MaxValue)));

        account.CreditsBought += Sum(RewardKind.Credits) / LMConstants.LMCurrencyModifier;
        account.LpChange = new(Math.Max(utcNow.Ticks, account.LpChange.Ticks + 1), DateTimeKind.Utc);

        long Sum(RewardKind kind) =>
            missing.SelectMany(receipt => receipt.Rewards()).Where(reward => reward.Kind == kind).Sum(reward => (long)reward.Amount);
    }

    /// <summary>The local games in their order, then what is only in the cloud.</summary>
    private static IEnumerable<(ChosenGame? Own, ChosenGame? Theirs)> Pairs(CloudSet local, CloudSet cloud) =>
        local.Games.Concat(cloud.Games).Select(game => game.GameId).Distinct().Select(id => (In(local, id), In(cloud, id)));

    private static ChosenGame? In(CloudSet set, string id) => set.Games.FirstOrDefault(game => game.GameId == id) is { } game ? new(game, set) : null;

    /// <summary>In a world that stands still only the fleet is at work: there the copy goes on in which something has happened to it last.</summary>
    private static bool IsFurther(ChosenGame theirs, ChosenGame own) => theirs.Info.IsFurtherThan(own.Info)
        || !own.Info.IsFurtherThan(theirs.Info) && LastOfFleet(theirs) > LastOfFleet(own);

    private static DateTime LastOfFleet(ChosenGame game) =>
        game.Home.Fleet?.Events.LastOrDefault(one => one.GameID == game.Info.GameId)?.Time ?? default;

    /// <summary>Whether both were played since they last agreed.</summary>
    private static bool HaveParted(GameInfo own, GameInfo theirs, DeviceData device) =>
        own.SessionId != theirs.SessionId && !IsAsAgreed(own, device) && !IsAsAgreed(theirs, device);

    private static bool IsAsAgreed(GameInfo game, DeviceData device) =>
        device.Agreed.TryGetValue(game.GameId, out var then) && then == game.Progress;
}
