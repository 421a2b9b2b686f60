using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// What the cloud does behind the start picture, which waits as long as this lives. A new player may bring his worlds along before his first
/// game is made; who plays elsewhere, too, gets what he has done there.
/// </summary>
internal sealed class CloudStart(AppDelegate app, CloudSaveManager cloud, Action loadGame) : Component
{
    /// <summary>The first picture comes first. Then nobody waits longer than the picture usually stays.</summary>
    private const double SecondsBefore = 0.5, Patience = 5;

    private const string FirstWorld = "Mars";

    private bool isNew, hasBegun;

    private bool SignsInByItself => app.Services.Online.Settings.Channel == Channel.BaiDu;

    private DeviceData Device => app.Services.Device.Data;

    /// <summary>Before the start picture, and this computer doesn't know his account yet.</summary>
    private bool HasJustSignedIn => app.Services.Account.IsLogined && Device.CloudAccount != app.Services.Publisher.Target;

    /// <summary>Loads the game, or lets the player decide first whether he has others.</summary>
    public static void Begin(AppDelegate app, Action loadGame)
    {
        if (app.Cloud is { } cloud) app.Node.AddChild(nameof(CloudStart)).Add(new CloudStart(app, cloud, loadGame));
        else loadGame();
    }

    protected override void OnCreated()
    {
        isNew = app.Archive.CountGames() == 0;
        if (isNew) app.Sky.ShowWorld(FirstWorld, WorldPreset.StartOf(FirstWorld), isRetrograde: false);
        else loadGame();
    }

    protected override void OnStep()
    {
        if (hasBegun || Stage.First<SplashScreen>() is not { IsAwake: true }) return;

        hasBegun = true;
        After(SecondsBefore, isNew ? AskNewPlayer : HasJustSignedIn ? Look : Resync);
    }

    private void AskNewPlayer() => Node.GetOrAdd<FrameTasks>().Begin(async () =>
    {
        if ((HasJustSignedIn || cloud.AwaitsChoice) && await cloud.Look()) return; // or he had closed the window instead of choosing

        while (!SignsInByItself && !cloud.IsSignedIn && await Stage.Ask(StringForKey("Cloud Save"),
            StringForKey("Do you already have worlds on another computer? Sign in, and they come here."), "Icon_Cloud",
            StringForKey("Sign In"), StringForKey("New Game")))
        {
            if (await cloud.SignInAndLook()) return;

            // The worlds here are his as soon as it is sure that there are no others, not while some are just on their way.
            if (cloud is { IsSignedIn: true, AwaitsChoice: false })
            {
                await Stage.Show(new Popup(StringForKey("Cloud Save"), StringForKey("This account has no worlds yet. A new game begins."),
                    "Icon_Cloud", null, new PopupButton(StringForKey("Ok")))).Closed();
            }
        }

        loadGame();
        Node.Destroy();
    });

    private void Look() => Node.GetOrAdd<FrameTasks>().Begin(async () =>
    {
        var beginsAnew = false;
        try
        {
            beginsAnew = HasJustSignedIn && await cloud.Look(); // his login may have ended meanwhile
        }
        finally
        {
            if (!beginsAnew) Node.Destroy(); // else the start picture would never go
        }
    });

    private void Resync()
    {
        if (!cloud.IsSignedIn || !cloud.AutoSyncEnabled)
        {
            Node.Destroy();
            return;
        }

        After(Patience, Node.Destroy);
        cloud.ResyncSaveDataWithCloud(isStarting: () => IsAlive, ended: () =>
        {
            if (IsAlive) Node.Destroy();
        });
    }
}
