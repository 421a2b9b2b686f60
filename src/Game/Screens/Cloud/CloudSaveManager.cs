using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What of the cloud is under way. One thing at a time.</summary>
public enum CloudWork { None, SignIn, Upload, Resync }

/// <summary>
/// Lets the player's worlds follow him: signs in and out, uploads, and asks him before anything here is replaced. There is one only where the
/// makers have a server for it.
/// </summary>
public sealed partial class CloudSaveManager(AppDelegate app) : Component
{
    private const string UploadUnderWay = "Cloud Save is in the middle of an upload. Please wait and try again.";
    private const string ResyncUnderWay = "Cloud Save is in the middle of a resync. Please wait and try again.";

    private const string TooLarge =
        "Your worlds need more room than the cloud has. On this computer they are safe. Delete some that you don't need any more, and try again.";

    private const string NotInTheCloud =
        "What you have played since the last upload isn't in the cloud. This computer keeps your points and credits until you sign in here again.";

    private FrameTasks tasks = null!;

    public CloudWork Work { get; private set; }

    /// <summary>The last upload that the player has asked for in this run, unless one has succeeded since.</summary>
    public bool HasUploadFailed { get; private set; }

    public DateTime? LastUpload => Saves.LastUpload;

    /// <summary>He has still to say what shall become of the worlds here and in the cloud. Until then both stay as they are.</summary>
    public bool AwaitsChoice => IsSignedIn && Device.AwaitsChoice;

    /// <summary>He has signed in and not out again.</summary>
    public bool IsSignedIn => app.Services.Account.HasLogin;

    public bool AutoSyncEnabled
    {
        get => app.Archive.LoadBool(LMConstants.AutoSyncEnabledKey);
        set => app.Archive.Save(value, LMConstants.AutoSyncEnabledKey);
    }

    private CloudSaves Saves => app.Services.CloudSaves;
    private AccountState Account => app.Services.Account;
    private DeviceData Device => app.Services.Device.Data;

    /// <summary>Without an account there is no cloud: its saves belong to a player, not to a computer.</summary>
    public static bool IsThere(OnlineServices online) => OVRemoteResources.Instance.CloudSave.CloudSaveEnabled
        && online.Settings is { AccountServer: not null, ArchiveServer: not null } && online.Bridge.LogsIn;

    /// <summary>The player wants to sign in. What his account holds is offered to him.</summary>
    public void SignIn()
    {
        if (Work == CloudWork.None) Begin(CloudWork.SignIn, SignInAndLook);
        else TellToWait();
    }

    /// <summary>
    /// His worlds in the cloud stay there, also those that were on their way. Somebody else may sign in next, so what he has played since the
    /// last upload goes up first, whatever happens by itself at other times. If it doesn't arrive, he decides.
    /// </summary>
    public void SignOut()
    {
        if (Work != CloudWork.None) TellToWait();
        else Begin(CloudWork.Upload, async () =>
        {
            if (MayUpload && !await UploadLast()) return;

            arrived = null;
            await Account.SignOut();
        });
    }

    public void UploadNow()
    {
        var (summary, code) = Work switch
        {
            CloudWork.Upload => (UploadUnderWay, 121),
            CloudWork.SignIn => ("Cloud Save is stuck in the login state. Please contact support.", 122),
            CloudWork.Resync => (ResyncUnderWay, 123),
            _ => IsSignedIn ? ("", 0) : ("You are not signed into the cloud.", 124),
        };
        if (code == 0) Begin(CloudWork.Upload, Upload);
        else Refuse(summary, code);
    }

    /// <returns>Whether worlds come from the cloud: then the program begins anew.</returns>
    internal async Task<bool> SignInAndLook()
    {
        ServiceReply? reply;
        using (new SyncWindow(Stage)) reply = await Account.SignIn(app.Services.Online.Bridge);
        if (reply is { IsSuccess: true }) return app.Admit(reply) && await Look();

        await Stage.ShowErrorPopup("Failed to sign into the cloud. You can try again or if the issue persists please contact support. Thank you!",
            reply is null ? 110 : 103).Closed();
        return false;
    }

    protected override void OnCreated() => tasks = Node.Add<FrameTasks>();

    /// <summary>What the account holds is offered to whoever has just signed in.</summary>
    /// <returns>Whether worlds come from the cloud: then the program begins anew.</returns>
    internal async Task<bool> Look()
    {
        FetchedSaves? found = new(FetchEnd.Failed);
        using (new SyncWindow(Stage))
        {
            if (await IsKnown()) found = await Saves.HasNews() != false ? await Saves.Fetch() : null;
        }

        if (found is null || found.End == FetchEnd.Nothing && !Device.HasOthersWorlds)
        {
            Device.Claim();
            app.Services.Device.SaveIndex();
            return false;
        }

        if (found.End is FetchEnd.Found or FetchEnd.Nothing) return await Offer(found);

        // Who can't see what lies there has to sign in again before anything is sent. What nobody can open is replaced only if he wants that.
        if (found.End == FetchEnd.Failed) await Account.SignOut();
        if (found.End == FetchEnd.Damaged) PutOff();
        await Tell(found.End).Closed();
        return false;
    }

    private async Task Upload()
    {
        var end = await UploadVisibly(replacesAll: false);
        if (end == UploadEnd.Choose)
        {
            if (!await MayReplace()) return;
            end = await UploadVisibly(replacesAll: true);
        }

        HasUploadFailed = end != UploadEnd.Done;
        if (!HasUploadFailed)
        {
            Stage.Show(new Popup(
                StringForKey("Reminder"), StringForKey("Upload successful"), "Icon_Cloud", null, new PopupButton(StringForKey("Ok"))));
            return;
        }

        Refuse(end == UploadEnd.TooLarge ? TooLarge : Restart.NothingChanged, Account.IsLogined ? 114 : 115);
        await Saves.GiveUp();
    }

    /// <summary>Somebody else has uploaded. Only what is of no use to anybody is replaced; all other worlds are offered to the player.</summary>
    private async Task<bool> MayReplace()
    {
        FetchedSaves found;
        using (new SyncWindow(Stage)) found = await Saves.Fetch();
        switch (found.End)
        {
            case FetchEnd.Nothing when !Device.HasOthersWorlds:
                return true;
            case FetchEnd.Found or FetchEnd.Nothing:
                await Offer(found);
                return false;
            case FetchEnd.Damaged:
                if (!await Stage.Ask(StringForKey("Cloud Data Corrupted"),
                    StringForKey("Nobody can open the worlds in the cloud any more. Replace them with those on this device?"), "Error",
                    StringForKey("Replace"), StringForKey("Cancel"))) return false;

                if (Device.HasOthersWorlds) Restart.With(app, found, CloudOption.CombineData);
                return !Device.HasOthersWorlds;
            default:
                await Tell(found.End).Closed();
                return false;
        }
    }

    private async Task<UploadEnd> UploadVisibly(bool replacesAll)
    {
        using var window = UploadWindow();
        return await Send(isTapped: true, replacesAll);
    }

    /// <returns>Whether he can sign out.</returns>
    private async Task<bool> UploadLast()
    {
        using (UploadWindow())
        {
            if (await SendByItself() == UploadEnd.Done) return true;
        }

        return !IsSignedIn || await Stage.Ask(StringForKey("Cloud Save"), StringForKey(NotInTheCloud), "Icon_Cloud",
            StringForKey("Sign Out"), StringForKey("Cancel"));
    }

    private SyncWindow UploadWindow() => new(Stage, "Uploading Data", "Uploading Data - Do Not Turn Off Your Device");

    private async Task<UploadEnd> Send(bool isTapped, bool replacesAll = false)
    {
        if (!await IsKnown()) return UploadEnd.Failed;

        app.CurrentGame?.SaveGame();
        var end = await Saves.Upload(isTapped, replacesAll);
        HasUploadFailed &= end != UploadEnd.Done;
        return end;
    }

    /// <summary>The player decides what becomes of the worlds here and there.</summary>
    private async Task<bool> Offer(FetchedSaves found)
    {
        app.CurrentGame?.SaveGame();
        var here = app.Services.Games.SavedGamesList();
        var isNothingThere = here.Count == 0 && found.Set!.Games.IsEmpty; // but perhaps points
        var option = isNothingThere ? CloudOption.CombineData : await CloudChoice.Ask(Stage, here, found, Device.HasOthersWorlds);
        if (option != CloudOption.Cancel)
        {
            Restart.With(app, found, option);
            return true;
        }

        PutOff();
        return false;
    }

    private void PutOff()
    {
        (Device.IsPutOff, arrived) = (true, null);
        app.Services.Device.SaveIndex();
    }

    /// <summary>After a start without a connection he is signed in as soon as there is one.</summary>
    private async Task<bool> IsKnown()
    {
        if (!Account.IsLogined)
        {
            var reply = await Account.Resume();
            if (reply?.Kind == ReplyKind.Refused && IsSignedIn) await EndLogin();
            if (reply is not { IsSuccess: true }) return false;
        }

        Join();
        return true;
    }

    /// <summary>The service doesn't take his login any more. Unless he hears of it, he believes that his worlds still follow him.</summary>
    private async Task EndLogin()
    {
        await Account.SignOut();
        app.Services.Surroundings.Screens.Show(new Popup(
            StringForKey("Cloud Save"), StringForKey("You are not signed into the cloud."), "Icon_Cloud", null,
            new PopupButton(StringForKey("Sign In"), SignIn), new PopupButton(StringForKey("Cancel"))) { Waits = true });
    }

    private void Join()
    {
        var (former, account) = (Device.CloudAccount, app.Services.Publisher.Target!);
        if (former != account) arrived = null; // from another account's cloud
        Device.Join(account, app.Archive.LoadAll(), app.Services.Fleet.FleetData);
        if (former != "" && former != account) app.Services.ChangePlayer(former);
        app.Services.Device.SaveIndex();
    }

    private void Begin(CloudWork work, Func<Task> steps) => tasks.Begin(async () =>
    {
        Work = work;
        try
        {
            await steps();
        }
        finally
        {
            Work = CloudWork.None;
        }
    });

    private void TellToWait() =>
        Stage.ShowErrorPopup(Work switch { CloudWork.Upload => UploadUnderWay, CloudWork.Resync => ResyncUnderWay, _ => null }, 111);

    private void Refuse(string summary, int code)
    {
        Log.Write($"CLOUD: Manual upload attempt failed ({code}).");
        Stage.ShowErrorPopup(summary, code);
    }

    private TRPopupView Tell(FetchEnd end) => end switch
    {
        FetchEnd.OnItsWay => Stage.Show(new Popup(
            StringForKey("Reminder"), StringForKey("Another of your devices is just uploading its worlds. Please try again in a few minutes."),
            "Icon_Cloud", null, new PopupButton(StringForKey("Ok")))),
        FetchEnd.Damaged => Stage.ShowErrorPopup("Cloud Save detected corrupted save files.", 105),
        _ => Stage.ShowErrorPopup(
            "A network error occured when downloading your saved games. You can try again or if the issue persists please contact support. Thank you!", 104),
    };
}
