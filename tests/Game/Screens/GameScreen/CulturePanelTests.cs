using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class CulturePanelTests : IDisposable
{
    private readonly OpenGameScreen screen = new();

    public CulturePanelTests()
    {
        PassNews();
        (Game.CultureSpent, Game.CultureBonus, Game.Economy) = (100, 0, 0);
    }

    private LMGame Game => screen.Game;

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_point_earned_while_the_panel_is_open_can_be_spent_at_once()
    {
        screen.OpenPanel("Culture");
        screen.Tap("ECONOMY");
        Assert.False(screen.Shows("Adjust Economy"));

        Game.CultureBonus = 1;
        screen.Hand.Wait(0.5);
        Assert.True(screen.Shows("1 CULTURE POINT AVAILABLE"));
        screen.Tap("ECONOMY");
        screen.Answer("+5% Ecological");

        Assert.Equal((0, -0.1), (Game.CulturePointsAvailable(), Math.Round(Game.Economy, 6)));
        Assert.True(screen.Shows("-5% construction speed, +5% biomass growth"));
    }

    [Fact]
    public void Several_points_go_towards_victory_at_once_but_not_in_a_game_that_stands_still()
    {
        (Game.CultureBonus, Game.Independence) = (7, 0.8);
        screen.OpenPanel("Culture");
        screen.Tap("VICTORY");
        screen.Stage.First<LMPermissionPopup>()!.Node.GetBelow<Slider>()!.Value = 3;
        screen.Answer("+15% Independence");
        Assert.Equal((4, 0.95), (Game.CulturePointsAvailable(), Math.Round(Game.Independence, 6)));

        screen.Hand.Wait(1);
        Game.Paused = true;
        screen.Tap("VICTORY");
        Assert.True(screen.Shows("Game Paused"));
    }

    [Fact]
    public void With_an_academy_in_orbit_the_mark_is_dragged_to_what_one_wants_and_the_title_still_asks()
    {
        Game.Orbit.HasBuiltAcademy = true;
        screen.OpenPanel("Culture");
        var slider = screen.Stage.First<PolicyCard>()!.Node.GetBelow<Slider>()!.Frame.OnCanvas;

        screen.Hand.Drag(slider.Centre, slider.Centre with { X = slider.X + 0.3f * slider.Width });
        Assert.Equal((0.4, 0), (Math.Round(Game.Economy, 6), Game.CulturePointsAvailable()));
        Assert.Null(screen.Stage.First<TRPopupView>());

        screen.Tap("ECONOMY");
        Assert.True(screen.Shows("Adjust Economy"));
    }

    /// <summary>The guide waits for the point that he has given, and shows the way back to those who leave without spending it.</summary>
    [Fact]
    public void The_first_point_is_spent_with_the_guide()
    {
        Game.TutorialStep = TutorialStep.CultureSection;
        screen.OpenPanel("Culture");
        Listen();
        screen.Tap("VICTORY");
        screen.Answer("Cancel");
        Listen();
        screen.Planet.ClosePanel();
        screen.Hand.Wait(1.5);

        Assert.NotNull(screen.Stage.First<TutorialHighlight>());
        screen.Tap("CULTURE");
        screen.Hand.Wait(1);
        Listen();
        screen.Tap("VICTORY");
        screen.Answer("+5% Independence");

        Assert.Equal((TutorialStep.GoodLuck, 0.05, 0), (Game.TutorialStep, Math.Round(Game.Independence, 6), Game.CulturePointsAvailable()));
        Listen();
        screen.Stage.Screen.Resize(2560, 1080); // the way back keeps to the window's corner, and the guide's mark to it
        PassNews();
        var mark = screen.Stage.First<TutorialHighlight>()!.Node.FindBelow("Mark")!;
        Assert.True(mark.GetAbove<IClip>()?.ClipArea.Contains(mark.Frame.OnCanvas.Centre)); // else nothing of it is drawn beside the field
        screen.Hand.Tap(screen.Stage.Find("CloseButton")!);
        screen.Hand.Wait(1);
        Assert.Equal(GameState.Rest, screen.Planet.State);
    }

    [Fact]
    public void Another_language_cuts_no_lesson_short()
    {
        Game.TutorialStep = TutorialStep.CultureSection;
        screen.OpenPanel("Culture");
        Listen();
        screen.Tap("VICTORY");
        screen.Answer("+5% Independence");
        LanguageSelectionTable.SetSelectedLanguage(screen.Stage, "English");
        screen.Hand.Wait(2);

        Assert.True(screen.Shows("You have basically mastered"));
        Listen();
        screen.Hand.Tap(screen.Stage.Find("CloseButton")!);
        screen.Hand.Wait(1);
        Assert.True(screen.Shows("your facilities cost money"));
    }

    /// <summary>Whoever reads of his faction first, or shakes off the guide and tries a policy, hears again what the point is for.</summary>
    [Fact]
    public void The_guide_speaks_again_until_his_point_is_spent()
    {
        Game.TutorialStep = TutorialStep.CultureSection;
        screen.OpenPanel("Culture");
        Listen();
        screen.Hand.Tap(screen.Stage.First<VictoryCard>()!.Node.GetBelow<LMHexButton>()!.Node);
        screen.Hand.Wait(1);
        Assert.Null(screen.Stage.First<TutorialHighlight>());
        screen.Answer("Ok");
        Listen();
        Assert.NotNull(screen.Stage.First<TutorialHighlight>());

        screen.Hand.Strike(Key.Escape);
        screen.Hand.Wait(0.5);
        Assert.Null(screen.Stage.First<TutorialHighlight>());
        screen.Tap("ECONOMY");
        Listen();
        Assert.NotNull(screen.Stage.First<TutorialHighlight>());
        Assert.Equal(1, Game.CulturePointsAvailable());
    }

    /// <summary>The colony reaches its first goals, and is paid for them.</summary>
    private void PassNews()
    {
        screen.Hand.Wait(3);
        foreach (var news in screen.Stage.All<TRPopupView>().Where(popup => popup is not LMMultipleMessagePopup).ToArray()) news.Node.DestroyNow();
    }

    private void Listen()
    {
        screen.Hand.Wait(1);
        for (var taps = 0; taps < 10 && screen.Stage.First<LMMultipleMessagePopup>() is { IsFinished: false }; taps++)
        {
            screen.Hand.Tap("(Tap to Continue)");
            screen.Hand.Wait(0.5);
        }
    }
}
