using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>Everything in the account but sums of money: settings stay as they are here, and marks of what was reached or paid are joined.</summary>
internal static class AccountMerger
{
    private const string PurchaseHistory = "LMPurchaseHistoryUDKey";

    private static readonly ImmutableArray<string> Marks = ["LMHas", "HasSeen", "LMPurchase"];

    public static LMData Merge(LMData local, LMData cloud, ImmutableArray<ChosenGame> games)
    {
        var merged = local.Copy();
        cloud = cloud.Copy();
        merged.GameIDEntries.Clear();
        merged.GameIDEntries.AddRange(games.Select(game => game.Info.GameId));
        merged.DeletedGames.AddObjectsIfAbsent(cloud.DeletedGames);
        merged.DeviceIDs.AddObjectsIfAbsent(cloud.DeviceIDs);
        merged.WorldEntries = Worlds(local, cloud, games);

        JoinSettings(merged, cloud);
        JoinGovernors(merged.GovernorRoster, cloud.GovernorRoster);
        JoinVictories(merged.VictoryHistory, cloud.VictoryHistory);
        JoinDays(merged, cloud);

        merged.AchievementsReached.UnionWith(cloud.AchievementsReached);
        merged.AchievementsReceived.UnionWith(cloud.AchievementsReceived);
        merged.HasSearchedAchievements &= cloud.HasSearchedAchievements;
        merged.Receipts.AddRange(cloud.Receipts.ExceptBy(merged.Receipts.Select(receipt => receipt.Id), receipt => receipt.Id));
        foreach (var (id, packs) in cloud.LtePackPurchases) merged.LtePackPurchases[id] = Math.Max(packs, merged.LtePackPurchases.GetValueOrDefault(id));
        return merged;
    }

    /// <summary>
    /// A deleted world is marked by its name, and a name can come again: a world in use stays, as it is where the game was played that goes on.
    /// </summary>
    private static List<LMGeneratedWorldEntry> Worlds(LMData local, LMData cloud, ImmutableArray<ChosenGame> games)
    {
        var inUse = games.Select(game => game.Info.PlanetName).ToHashSet();
        HashSet<string> deleted = [.. local.DeletedGames, .. cloud.DeletedGames];
        return
        [
            .. games.Select(game => game.Home.Account.WorldEntries.Of(game.Info.PlanetName)).OfType<LMGeneratedWorldEntry>()
                .Concat(local.WorldEntries).Concat(cloud.WorldEntries)
                .Where(entry => inUse.Contains(entry.Key) || !deleted.Contains(entry.Key))
                .DistinctBy(entry => entry.Key),
        ];
    }

    /// <summary>The player id follows the cloud.</summary>
    private static void JoinSettings(LMData merged, LMData cloud)
    {
        foreach (var (key, value) in cloud.StringEntries)
        {
            if (key == LMConstants.LMPlayerIDUDKey || value == StoredText.Of(true) && IsMark(key)) merged.Add(key, value);
        }

        foreach (var (key, texts) in cloud.ListEntries)
        {
            var own = merged.ListForKey(key) ?? [];
            merged.Add(key, key == PurchaseHistory ? WithRepeats(own, texts) : [.. own.Union(texts)]);
        }
    }

    /// <summary>All other flags are choices of the player.</summary>
    private static bool IsMark(string key) => Marks.Any(mark => key.StartsWith(mark, StringComparison.Ordinal)) && !DeviceData.Keys.Contains(key);

    /// <summary>How often something was bought counts: each as often as the list that knows more of it.</summary>
    private static List<string> WithRepeats(List<string> own, List<string> others)
    {
        var missing = new List<string>(others);
        missing.RemoveMultiple(own);
        return [.. own, .. missing];
    }

    /// <summary>By type, for a roster's order is no promise. Cards are never spent, and a level once reached stays.</summary>
    private static void JoinGovernors(LMGovernorRoster merged, LMGovernorRoster cloud)
    {
        foreach (var theirs in cloud.Roster)
        {
            var place = merged.Roster.FindIndex(own => own.Type == theirs.Type);
            if (place < 0)
            {
                merged.Roster.Add(theirs);
                continue;
            }

            var own = merged.Roster[place];
            var (further, other) = (theirs.Shards, theirs.Level).CompareTo((own.Shards, own.Level)) > 0 ? (theirs, own) : (own, theirs);
            further.Level = Math.Max(further.Level, other.Level);
            merged.Roster[place] = further;
        }

        if (!IsLater(cloud.LastFreePackDate, merged.LastFreePackDate, cloud.FreePacksRedeemedToday > merged.FreePacksRedeemedToday)) return;
        (merged.LastFreePackDate, merged.FreePacksRedeemedToday, merged.LastFreePackTime) =
            (cloud.LastFreePackDate, cloud.FreePacksRedeemedToday, cloud.LastFreePackTime);
    }

    private static void JoinVictories(LMVictoryHistory merged, LMVictoryHistory cloud)
    {
        foreach (var victory in cloud.History)
        {
            if (merged.Of(victory.GameID) is { } own) own.WasRewarded |= victory.WasRewarded;
            else merged.Add(victory);
        }
    }

    /// <summary>What comes once a day has come, on whichever computer.</summary>
    private static void JoinDays(LMData merged, LMData cloud)
    {
        if (IsLater(cloud.Logins.LastDay, merged.Logins.LastDay, cloud.Logins.Days > merged.Logins.Days)) merged.Logins = cloud.Logins;
        if (cloud.CheckIn.Received > merged.CheckIn.Received) merged.CheckIn = cloud.CheckIn;
        merged.Calendar.Join(cloud.Calendar);
        if (IsLater(cloud.MinimumDate, merged.MinimumDate, !cloud.MinimumIsAvailable))
            (merged.MinimumDate, merged.MinimumIsAvailable) = (cloud.MinimumDate, cloud.MinimumIsAvailable);
        if (cloud.LastTransmission > merged.LastTransmission) merged.LastTransmission = cloud.LastTransmission;
        if (cloud.LastFind > merged.LastFind) merged.LastFind = cloud.LastFind;
    }

    /// <summary>Of days such as "2030-01-31".</summary>
    private static bool IsLater(string day, string other, bool ifEqual) => day == other ? ifEqual : string.CompareOrdinal(day, other) > 0;
}
