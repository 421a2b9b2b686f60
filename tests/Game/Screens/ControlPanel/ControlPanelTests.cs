using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class ControlPanelTests : IDisposable
{
    private readonly PlayedGame game = new("English");

    public ControlPanelTests()
    {
        game.World.TutorialStep = TutorialStep.Infinity;
        game.Stage.Open<GameViewController>();
        game.Wait(1);
    }

    private float Units => game.Stage.Screen.Units.X;

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_the_player_sets_outlasts_the_program()
    {
        OpenPanel("Settings");
        game.Tap("Music: ON");
        game.Tap("Beeps: ON");
        game.Tap("Ships: ON");
        game.Tap("Performance: Fantastic");
        game.Tap("Performance: Fastest");

        // The question comes again after each step, with the same answers at the same places.
        game.Tap("Resolution");
        game.Answer("Larger");
        Assert.Equal(620, Units);
        game.Answer("Larger");
        game.Answer("Larger");
        Assert.Equal(600, Units);
        game.Answer("Done");

        game.Leave(TimeSpan.FromMinutes(1));
        game.Wait(1);
        Assert.Equal((600, GlobeDetail.Middle), (Units, game.App.Services.Planets.Detail));
        OpenPanel("Settings");
        Assert.Superset(new HashSet<string> { "Music: OFF", "Beeps: OFF", "Ships: OFF", "Performance: Simple" }, game.Hand.Texts().ToHashSet());
    }

    /// <summary>The usual size is in everybody's settings, so a player who wants it has to be remembered.</summary>
    [Fact]
    public void A_chosen_size_outlasts_the_program_on_a_large_screen_too()
    {
        Assert.Equal(848, UnitsOnLargeScreen());
        game.App.Archive.Save(820, LMConstants.LMScreenResolution);
        game.Leave(TimeSpan.FromMinutes(1));
        Assert.Equal(820, UnitsOnLargeScreen());

        OpenPanel("Settings");
        game.Tap("Resolution");
        game.Answer("Larger");
        game.Answer("Done");
        game.Leave(TimeSpan.FromMinutes(1));
        Assert.Equal(720, UnitsOnLargeScreen());

        float UnitsOnLargeScreen()
        {
            game.Stage.Screen.Resize(1920, 1080);
            game.Stage.Open<GameViewController>();
            game.Wait(1);
            return Units;
        }
    }

    [Fact]
    public void A_paused_world_shows_the_same_day_an_hour_later()
    {
        OpenPanel("Main");
        game.Tap("Paused: OFF");
        game.Answer("Confirm");
        Assert.True(game.Hand.Shows("Paused: ON"));
        var day = game.World.Increments;

        game.Wait(10);
        game.Leave(TimeSpan.FromHours(1));
        game.Wait(10);
        Assert.Equal(day, game.World.Increments);

        OpenPanel("Main");
        game.Tap("Paused: ON");
        Assert.True(game.Hand.Shows("Paused: OFF"));
        game.Wait(10);
        Assert.InRange(game.World.Increments - day, 4, 7);
    }

    [Fact]
    public void The_cache_is_cleared_once_the_player_has_confirmed()
    {
        var cleared = 0;
        game.App.ClearCache = () => cleared++;
        OpenPanel("Settings");

        game.Tap("Clear Cache");
        game.Answer("Cancel");
        Assert.Equal(0, cleared);
        game.Tap("Clear Cache");
        game.Answer("Confirm");

        Assert.Equal(1, cleared);
    }

    [Fact]
    public void Four_corners_in_their_order_lead_to_the_diagnostics()
    {
        OpenPanel("Main");
        foreach (var corner in new[] { 2, 4, 1, 4, 2, 3 }) game.TapSign($"SecretButton{corner}");
        Assert.False(game.Hand.Shows("Player ID"));
        game.TapSign("SecretButton4");
        Assert.True(game.Hand.Shows(game.App.PlayerID));

        game.TapSign("PlayerID");
        Assert.Equal(game.App.PlayerID, Clipboard.Text);

        // Nobody is there to get it, but it can be read.
        game.Answer("View Report");
        game.WaitUntil(() => game.Hand.Shows("PLAYER STATS"));
        Assert.False(game.Hand.Shows("Send"));
    }

    [Theory]
    [InlineData("ChineseSimplified", 600)]
    [InlineData("English", 600)]
    [InlineData("German", 720)]
    [InlineData("English", 1500)]
    public void Panel_map_and_diary_fit_at_every_size(string language, float units)
    {
        using var view = new OpenGameScreen(language);
        view.Stage.Screen.WantedUnits = units;
        view.App.ClearCache = () => { };
        Action[] openers =
        [
            view.Stage.ShowControlPanel,
            () => view.Tap(StringForKey("Settings")),
            () => view.Tap(StringForKey("Resolution")),
            view.Stage.ShowMap,
            view.Stage.TogglePause,
            view.Stage.Open<HistoryViewController>,
        ];

        view.Return();
        view.Game.HasStarted = false;
        foreach (var open in openers)
        {
            open();
            view.Hand.Wait(1);
            Assert.Equal([], GalleryFaults.In(view.Stage));
        }
    }

    private void OpenPanel(string tab)
    {
        game.Stage.First<GameViewController>()!.OpenPanel("Planet View");
        game.Wait(1);
        game.Hand.Tap(game.Stage.Find("Icon_Gear")!);
        game.Wait(1);
        game.Tap(tab);
    }
}
