using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Between consent and the start picture, in the channels that want to know who plays. Whoever is known from last time only sees the channel's
/// name; others sign in.
/// </summary>
public sealed class LoginSceneViewController(PlayerCheck check) : FrontDoorViewController(check)
{
    private const float NameTop = 48, NameSize = 58;
    private const float ButtonLeft = 270, ButtonTop = 318.5f, ButtonWidth = 180, ButtonHeight = 37;
    private const float NoticeLeft = 628, NoticeTop = 12, NoticeWidth = 80, NoticeHeight = 20, NoticeSize = 10;

    /// <summary>The first picture comes before the first question.</summary>
    private const double SecondsBeforeLogin = 2;

    /// <summary>For whoever has agreed that something is sent.</summary>
    /// <returns>False where nobody wants to know who plays, or it is known.</returns>
    public static bool Open(AppDelegate app)
    {
        if (app.Services.PlayTime.Player is not null || PlayerCheck.Of(app.Services) is not { } check) return false;
        app.Stage.Open(() => new LoginSceneViewController(check));
        return true;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        var answer = new Lazy<Task<Identity>>(() => Begin(Check.Recognise));
        After(SecondsBeforeLogin, () => _ = answer.Value);
        SafeArea.AddChild(nameof(ChannelSplash)).Add(new ChannelSplash(App.Services.Online.Settings.Channel, ended: () => Welcome(answer.Value)));
    }

    protected override void Follow(Identity who)
    {
        if (who is Stranger) AddButton();
        else base.Follow(who);
    }

    private void Welcome(Task<Identity> answer)
    {
        if (answer is { IsCompletedSuccessfully: true, Result: Known known })
        {
            Follow(known);
            return;
        }

        Wordmark.Add(NameTop, NameSize, Wordmark.WidestSpacing, SafeArea);
        AddAgeNotice();
        Ask(Busy(), () => answer);
    }

    private static string Busy() => StringForKey("Logging in, please wait...");

    private void AddButton()
    {
        var place = SafeArea.AddChild("LogIn");
        UIKit.SetToRect(ButtonLeft, ButtonTop, ButtonWidth, ButtonHeight, place);
        var button = UIKit.AddButtonOnPlanet(0, 0, ButtonWidth, ButtonHeight, place);
        button.Text = StringForKey("Log In");
        button.Clicked += () =>
        {
            place.Destroy();
            Ask(Busy(), Check.SignIn);
        };
    }

    private void AddAgeNotice()
    {
        var button = Prefabs.LMButton(SafeArea, ButtonLook.Clear);
        UIKit.SetToRect(NoticeLeft, NoticeTop, NoticeWidth, NoticeHeight, button.Node);
        button.Text = StringForKey("Age Notice");
        UIKit.SetLabelSize(button.Label!, NoticeSize);
        button.Clicked += () => Stage.ShowAgeNotice(App.Quit);
    }
}
