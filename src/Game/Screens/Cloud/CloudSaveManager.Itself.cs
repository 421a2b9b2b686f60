using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// What happens without a tap, as long as the player wants that.
public sealed partial class CloudSaveManager
{
    private const double SecondsBetweenLooks = 10;

    private TimeSpan lastTry;
    private bool hasTried;

    /// <summary>Came too late for this start.</summary>
    private FetchedSaves? arrived;

    private TimeSpan Interval => TimeSpan.FromMinutes(OVRemoteResources.Instance.CloudSave.CloudSyncInterval);

    /// <summary>Whoever has only signed in at the front door never gets the worlds that lie here.</summary>
    private bool MayUpload => app.Services.Online.IsAllowed && IsSignedIn && !Device.AwaitsChoice && app.Archive.CountGames() > 0
        && (!Account.IsLogined || Device.CloudAccount == app.Services.Publisher.Target);

    /// <summary>An upload that the closing window cuts off begins anew behind it.</summary>
    private bool LeavesWithUpload =>
        MayUpload && Account.IsLogined && (Work == CloudWork.Upload || Work == CloudWork.None && AutoSyncEnabled);

    /// <summary>Brings together what another device has uploaded since and what is here.</summary>
    /// <param name="isStarting">Whether no game has been played yet in this run. What comes later waits for the next one.</param>
    /// <param name="ended">Runs when there is nothing more to wait for.</param>
    internal void ResyncSaveDataWithCloud(Func<bool> isStarting, Action ended) => Begin(CloudWork.Resync, async () =>
    {
        // Until the worlds here are his account's, he is asked first. They are at once if nothing lies there.
        var hasNews = await IsKnown() ? await Saves.HasNews() : null;
        if (hasNews == false && Device is { IsPutOff: false, HasOthersWorlds: false }) Device.Claim();
        if (hasNews != true || Device.AwaitsChoice || await Saves.Fetch() is not { End: FetchEnd.Found } found)
        {
            ended();
            return;
        }

        await app.Services.ReadLastGame();
        if (isStarting()) Restart.With(app, found, CloudOption.CombineData);
        else if (IsSignedIn) arrived = found;
    });

    /// <summary>What is left to do once the window is closed; often nothing.</summary>
    public CloudFarewell? Leave() => arrived is not null || LeavesWithUpload ? new CloudFarewell(app.Services, arrived) : null;

    protected override void OnStarted()
    {
        lastTry = Stage.Clock.Running;
        Saves.Clear();
        Repeat(nameof(UploadWhenDue), SecondsBetweenLooks, SecondsBetweenLooks, UploadWhenDue);
    }

    /// <summary>While the player only looks at his planet. Nothing of it is seen.</summary>
    private void UploadWhenDue()
    {
        var isDue = Device.IsUploadDue && !hasTried || AutoSyncEnabled && Stage.Clock.Running - lastTry >= Interval;
        if (!isDue || Work != CloudWork.None || !IsSignedIn || !app.Services.Online.IsAllowed || !WaitingPopups.IsIdle(Stage)) return;

        (lastTry, hasTried) = (Stage.Clock.Running, true);
        Begin(CloudWork.Upload, SendByItself);
    }

    private async Task<UploadEnd> SendByItself()
    {
        var end = await Send(isTapped: false);
        if (end is UploadEnd.Failed or UploadEnd.TooLarge) await Saves.GiveUp();
        return end;
    }
}
