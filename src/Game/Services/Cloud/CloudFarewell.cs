using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// What the cloud has to do once the window is closed: the last upload, or what came from elsewhere goes into the folder for the next start.
/// By then nobody else works there.
/// </summary>
public sealed class CloudFarewell
{
    private static readonly TimeSpan UntilCancelled = TimeSpan.FromSeconds(1);

    private readonly PlayerServices former;
    private readonly FetchedSaves? arrived;
    private readonly string folder;
    private readonly string? target;

    /// <param name="arrived">From the cloud, too late for this run.</param>
    internal CloudFarewell(PlayerServices former, FetchedSaves? arrived) =>
        (this.former, this.arrived, folder, target) = (former, arrived, former.Archive.ArchivePath, former.Publisher.Target);

    /// <param name="limit">Whatever isn't done by then is left for another time.</param>
    public void Run(TimeSpan limit) => Log.Guard("Leaving the cloud", () =>
    {
        if (arrived is { Set: { } set })
        {
            new CloudExchange(set.Folder.Beside(folder), former.Surroundings.Clock).Take(set, CloudOption.CombineData, arrived.Note);
            return;
        }

        using var archive = former.OpenArchive();
        var (device, end) = (new DeviceSettings(archive), UploadEnd.Failed);
        Try(async cloud => end = await cloud.Upload(isTapped: false), limit);
        if (end is UploadEnd.Failed or UploadEnd.TooLarge) Try(cloud => cloud.GiveUp(), UntilCancelled);

        void Try(Func<CloudSaves, Task> step, TimeSpan limit)
        {
            using var online = new OnlineServices(former.Online.Settings, former.Network) { IsAllowed = true };
            var services = new GameConfig(online, former.Publisher.DeviceID) { Target = target };
            var work = Task.Run(() => step(former.SavesThrough(archive, device, services)));
            if (work.Wait(limit)) return;

            online.Dispose();
            work.Wait(UntilCancelled);
        }
    });
}
