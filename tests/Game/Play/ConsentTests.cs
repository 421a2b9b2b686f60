using Oravine.Model;
using Oravine.StandIn;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A player whose worlds lie in the cloud reads once more what he has agreed to, and takes it back.</summary>
public sealed class ConsentTests : PlayedStory, IDisposable
{
    private readonly StandInServer server = new();

    protected override string Services => server.Settings;
    protected override bool ShowsSplash => true;

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(Languages))]
    public void Nothing_is_sent_until_he_agrees_again(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        Agree(game);
        game.Answer("New Game");
        game.WaitUntil(() => game.App.CurrentGame is not null && game.Screen == nameof(GameViewController));
        game.Terraform();
        game.App.Cloud!.SignIn();
        game.WaitUntil(() => game.App.Cloud!.IsSignedIn && game.App.Cloud.Work == CloudWork.None);
        game.ForgetNews();

        game.App.Archive.Save(int.MaxValue, DeviceData.Consent); // older versions have left it there
        var hasEnded = false;
        game.App.Quit = () => hasEnded = true;
        game.Stage.ShowControlPanel();
        game.Answer("Settings");
        game.Photograph("Settings");
        game.Tap("Terms & Privacy");
        game.Photograph("Terms and privacy");
        game.Answer("Privacy Policy");
        Assert.Contains(StringForKey("Oravine can reach its makers. This leaves your computer, and nothing else:"),
            game.Stage.All<LMPopup>().Last().SummaryLabel.Text);
        game.Tap("X");
        game.Answer("Take Back Consent");
        game.Photograph("Question");
        game.Answer("Cancel");
        Assert.False(hasEnded);

        game.Tap("Terms & Privacy");
        game.Answer("Take Back Consent");
        game.Answer("Confirm");
        Assert.True(hasEnded);
        game.Close();
        using var sockets = new Sockets();
        game.Return(TimeSpan.FromDays(1));
        game.Wait(20);
        game.Photograph("Asked again");
        Assert.True(game.Shows("Welcome Back"));
        Assert.Empty(sockets.Opened);

        Agree(game);
        game.WaitUntil(() => sockets.Opened.Length > 0 && game.Screen == nameof(GameViewController));
    }

    private static void Agree(PlayedGame game)
    {
        game.Tap("I have read and accept both texts.");
        game.Tap("I Agree & Acknowledge");
    }
}
