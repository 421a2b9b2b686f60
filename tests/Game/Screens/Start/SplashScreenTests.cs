using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Pictures as for the first colony.</summary>
[Collection("Languages")]
public sealed class SplashScreenTests : IDisposable
{
    private const string Question = "I have read and accept both texts.";

    private readonly string folder = SmallMars.InNewFolder();
    private readonly ManualClock clock = new();
    private readonly SmallServer server = new();
    private Headless? host;
    private Hand hand = null!;
    private AppDelegate app = null!;
    private bool hasQuit;

    private string Screen => app.Stage.Scenes.Active;

    public void Dispose()
    {
        host?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_new_player_is_asked_once_and_then_any_press_leads_home()
    {
        Start();
        Assert.Equal((nameof(SplashScreen), true), (Screen, hand.Shows(Question)));
        hand.Wait(10);
        Assert.Equal(nameof(SplashScreen), Screen);

        hand.Tap("I Agree & Acknowledge");
        Assert.True(hand.Shows("Please tick first"));
        hand.Wait(1.1);
        Assert.False(hand.Shows("Please tick first"));

        Agree();
        Assert.True(hand.Shows("Tip:"));
        hand.Tap("ORAVINE");
        hand.Wait(0.2);
        Assert.Equal((nameof(GameViewController), 0), (Screen, app.CurrentGame!.Increments));

        Start();
        Assert.Equal((nameof(SplashScreen), false), (Screen, hand.Shows(Question)));
        hand.Strike(Key.Space);
        Assert.True(hand.WaitFor(() => Screen == nameof(GameViewController), 1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_there_is_a_cloud_a_tip_speaks_of_it(bool isThere)
    {
        var chance = new Chance(1);
        Assert.Equal(isThere, Enumerable.Range(0, 100).Any(_ => Tips.Any(chance, isThere).Contains("Cloud", StringComparison.Ordinal)));
    }

    [Fact]
    public void Nobody_is_asked_anything_before_the_player_agrees_to_what_is_sent()
    {
        Start();
        Agree();
        Start();
        Assert.False(hand.Shows(Question));

        SetServices("server = http://127.0.0.1:1\ntrack_id = 7");
        Start();
        Assert.True(hand.Shows("Welcome Back") && hand.Shows(Question));
        app.OnFocus(true);
        hand.Wait(10);
        Assert.Equal((nameof(SplashScreen), 0), (Screen, server.Heard.Length));

        Agree();
        server.WaitFor("server_quilletVariables.php");
        server.WaitFor("timestamp.php");
        Start();
        Assert.False(hand.Shows(Question));

        // More is sent than he has agreed to.
        SetServices("server = http://127.0.0.1:1\ntrack_id = 7\nlanternis_enabled = true");
        Start();
        Assert.True(hand.Shows(Question));

        SetServices("");
        Start();
        Assert.False(hand.Shows(Question));
    }

    [Fact]
    public void A_dead_server_holds_up_neither_start_nor_end()
    {
        SetServices("server = http://127.0.0.1:1\ntrack_id = 7\nlanternis_enabled = true");
        server.Fault = NetFault.Silent;
        Start();
        Agree();
        hand.Tap("ORAVINE");
        hand.Wait(0.2);
        Assert.Equal(nameof(GameViewController), Screen);
    }

    [Fact]
    public void Who_refuses_leaves_the_program_and_is_asked_again()
    {
        Start();
        hand.Tap("Refuse");
        Assert.True(hasQuit);

        Start();
        Assert.True(hand.Shows(Question));
    }

    [Fact]
    public void Who_cannot_read_the_question_finds_his_language()
    {
        Start("ChineseSimplified");
        Assert.False(hand.Shows(Question));
        hand.Tap(app.Stage.Find("LanguageSign")!);
        hand.Wait(1);
        hand.Tap("English");
        hand.Wait(1);
        hand.Tap("Confirm");
        hand.Wait(1);
        Assert.Equal((nameof(SplashScreen), true), (Screen, hand.Shows(Question)));
    }

    [Theory]
    [InlineData("Terms of Service", "You need no account")]
    [InlineData("Privacy Policy", "Nothing that you do in Oravine leaves your computer.")]
    [InlineData("Privacy Policy", "By itself, the game sends your player ID", "server = https://help.example")]
    [InlineData("Privacy Policy", "Only when you open the shop", "shop = https://shop.example")]
    public void Both_texts_can_be_read_and_closed(string title, string part, string services = "")
    {
        SetServices(services);
        Start();
        hand.Tap(title);
        hand.Wait(1);
        Assert.True(hand.Shows(part));

        hand.Tap("X");
        hand.Wait(1);
        Assert.False(hand.Shows(part));
    }

    [Fact]
    public void It_leaves_by_itself_and_what_an_absence_has_brought_is_told_at_home()
    {
        using (var run = new Run(folder, clock))
        {
            run.App.CurrentGame!.TutorialStep = TutorialStep.Infinity;
            run.App.CurrentGame.UnclaimedWelcomeBackMoney = 500;
            Consent.Give(run.App.Services.Device, ServiceSettings.None);
        }

        clock.Advance(TimeSpan.FromHours(1));
        Start();
        var days = app.CurrentGame!.Increments;
        hand.Wait(4);
        Assert.Equal((nameof(SplashScreen), days), (Screen, app.CurrentGame.Increments));

        hand.Wait(4);
        Assert.Equal(nameof(GameViewController), Screen);
        Assert.InRange(app.CurrentGame.Increments, days + 1800, days + 1810);
        Assert.True(hand.Shows("Welcome Back"));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void It_is_seen_in_its_window(string language)
    {
        PlayedGame.SkipWithoutPictures();
        using var game = new PlayedGame(language, (1280, 720), showsSplash: true);
        game.Wait(1); // the planet glides to its place
        game.Photograph("Consent");
        game.Tap(LegalText.PrivacyPolicy.Title);
        game.Photograph("Reader");
        game.Tap("X");
        game.Tap(Question);
        game.Tap("I Agree & Acknowledge");
        game.Wait(2);
        game.Photograph("Start");
        game.Hand.Tap("ORAVINE");
        game.Photograph("On its way");
        game.Photograph("Home");
    }

    private void Agree()
    {
        hand.Tap(Question);
        hand.Tap("I Agree & Acknowledge");
    }

    private void SetServices(string lines) => File.WriteAllText(Path.Combine(folder, "services.txt"), lines);

    /// <summary>Closes the program first, if it runs.</summary>
    private void Start(string language = "English")
    {
        host?.Dispose();
        host = new Headless(clock: clock);
        hand = host.Hand;
        app = AppDelegate.Open(host.Stage, AppDelegate.Prepare(host.Stage, folder, language, network: server.Line()), showsSplash: true);
        app.Quit = () => hasQuit = true;
        hand.WaitUntil(() => app.CurrentGame is not null);
        hand.Wait(0.05);
    }
}
