using Oravine.Core;

namespace Oravine.Model;

/// <summary>The answers to "Choose An Option", in their order there.</summary>
public enum CloudOption { CombineData, UseCloudData, Cancel }

/// <summary>
/// Puts what came from the cloud into the player's folder. A restore is a start: save, close everything that works in the folder, call
/// <see cref="Take"/>, and put it together anew, which begins with <see cref="FinishHalfDone"/>.
/// </summary>
public sealed class CloudExchange(SaveFolder saves, Clock clock)
{
    private readonly SaveExchange exchange = new(saves.ArchivePath, LMArchiver.FleetFile);

    /// <summary>Before anything in the folder is read. Tells of an earlier set of saves that stays; none if there was no exchange.</summary>
    public EarlierSet? FinishHalfDone() => exchange.FinishHalfDone();

    /// <summary>Keeps, replaces or joins the worlds here. The cloud isn't changed, so after joining them an upload should follow.</summary>
    /// <param name="note">That lay in the cloud when the set was fetched.</param>
    /// <returns>False when nothing has changed: so the player wished it, or the disk refused.</returns>
    public bool Take(CloudSet cloud, CloudOption option, UploadNote? note = null)
    {
        if (option == CloudOption.Cancel) return false;

        try
        {
            var local = CloudSet.Read(saves);
            var device = saves.Read<DeviceData>(DeviceData.File) ?? new();
            device.TakeOver(local.Account);
            var merged = option == CloudOption.CombineData
                ? CloudMerger.MergeData(local, cloud, device, clock.UtcNow)
                : CloudMerger.UseCloudData(local, cloud, device, clock.UtcNow);

            string[] ids = [.. merged.Games.Select(game => game.Info.GameId)];
            foreach (var gone in local.Games.Where(game => !ids.Contains(game.GameId)))
            {
                foreach (var key in saves.Read<LMSavedGame>(gone.GameId)?.Game.Notes() ?? []) merged.Account.Remove(key);
            }

            var prepared = saves.Beside(exchange.Prepare());
            device.Agree(note?.UploadId ?? cloud.UploadId, cloud);
            device.Purchases.Remove(device.CloudAccount);
            var wasKept = device.Kept.Remove(device.CloudAccount);
            device.IsUploadDue = option == CloudOption.CombineData || wasKept || merged.Account.Receipts.Count > cloud.Account.Receipts.Count;
            if (!Write(merged, device, prepared)) return false;

            // Of copies that don't go on, the local ones stay in the earlier set by themselves.
            foreach (var other in merged.Others.Where(other => other.Home == cloud)) cloud.Folder.CopyTo(saves.Beside(exchange.OtherCopies), other.Info.GameId);

            var lost = local.Games.Where(game => !ids.Contains(game.GameId)).Concat(merged.Others.Select(other => other.Info));
            var earlierStays = merged.Others.Length > 0 || saves.GamesBut(ids).Count > 0 || merged.IsWithoutLocalAccount && local.Games.Length > 0;
            exchange.Commit(clock.LocalNow, earlierStays, lost.Select(game => game.PlanetName).Distinct());
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Taking over saved games from the cloud", error);
            return false;
        }
    }

    /// <summary>Writes the new set and opens all of it again.</summary>
    private static bool Write(MergedSet merged, DeviceData device, SaveFolder prepared)
    {
        foreach (var game in merged.Games)
        {
            if (!game.Home.Folder.CopyTo(prepared, game.Info.GameId)) return false;
        }

        prepared.Write("", Json.WriteBytes(merged.Account));
        prepared.Write(LMArchiver.FleetFile, Json.WriteBytes(merged.Fleet));
        prepared.Write(DeviceData.File, Json.WriteBytes(device));
        var written = CloudSet.Read(prepared);
        return written.Fleet is not null && written.Games.SequenceEqual(merged.Games.Select(game => game.Info));
    }
}
