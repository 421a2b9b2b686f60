using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Whoever leaves a lesson is led back to it.</summary>
[Collection("Languages")]
public sealed class LostPlayerTests
{
    [Fact]
    public void The_guide_finds_his_step_again_wherever_the_player_goes_back()
    {
        using var game = new PlayedGame("English");
        game.Listen();
        game.Tap("Population");
        game.Listen();
        game.Tap("+ Found New City");
        game.Answer("Cancel");
        Assert.True(game.Shows("Now let's build a new city."));
        game.Tap("+ Found New City");
        game.Answer("Confirm");
        game.Listen();
        GoBack(game);

        Assert.Equal("GameViewController", game.Screen);
        game.Listen();
        game.Tap("+ Found New City");
        game.Answer("Confirm");
        game.Listen();
        game.TapCrosshairs();
        game.Answer("Build");
        game.Listen();

        // Away from the city before its home is built.
        GoBack(game);
        var city = game.World.Cities.Single();
        game.Tap(city.Name);
        game.Tap($"Examine {city.Name}");
        game.Listen();
        game.Tap("+ Build New Facility (%@ available)");
        game.Tap("Population");
        game.Tap("Hab Unit");
        game.Answer("Build");
        game.Listen();

        Assert.Equal((2, TutorialStep.GoBackToOutposts), (city.Facilities.Count, game.World.TutorialStep));
    }

    [Fact]
    public void The_guide_stays_with_a_player_who_tries_other_ways()
    {
        using var game = new PlayedGame("English");
        game.Listen();
        game.Tap("Population");
        game.Listen();
        game.Hand.Strike(Key.Escape);
        game.Wait(1);
        foreach (var (panel, refusal) in new[] { ("Research", "Not Yet"), ("Fleet", "Reminder") })
        {
            game.Hand.Tap(game.Stage.First<GameViewController>()!.Hexagon(panel).Node);
            game.Wait(1);
            Assert.True(game.Shows(refusal));
            game.Hand.Strike(Key.Escape);
            game.Wait(1);
            Assert.True(game.Shows("Now let's build a new city."));
        }
    }

    /// <summary>With the menu at rest and, after a look at the cities, under the header.</summary>
    [Fact]
    public void Who_leaves_the_labs_without_research_is_led_there_again()
    {
        using var game = new OpenGameScreen();
        game.Game.TutorialStep = TutorialStep.ResearchBegun;
        game.Return();
        game.CloseNews();
        TapMark();
        Assert.Equal(("Research", TutorialStep.ResearchBegun), (game.App.LastPanel, game.Game.TutorialStep));
        Listen();
        TapMark();
        game.Answer("Cancel");
        Assert.NotNull(game.Stage.First<TutorialHighlight>());

        game.App.LastPanel = "Sites";
        game.Return();
        game.CloseNews();
        TapMark();
        Listen();
        TapMark();
        game.Answer("Research");
        Assert.Equal(TutorialStep.CultureSection, game.Game.TutorialStep);

        void TapMark()
        {
            game.Hand.Tap(game.Stage.First<TutorialHighlight>()!.Node.FindBelow("Mark")!);
            game.Hand.Wait(1);
        }

        void Listen()
        {
            while (game.Stage.First<LMMultipleMessagePopup>() is { IsFinished: false } dialog)
            {
                dialog.MessageTapped();
                game.Hand.Wait(0.1);
            }
        }
    }

    [Fact]
    public void The_mark_leaves_a_city_whose_home_was_finished_meanwhile()
    {
        using var game = new OpenGameScreen();
        game.City.AddFacilityOfLevel(game.Game, LMFacilityType.Habitations1HabUnit, 1);
        LMFacility.Build(game.Game, game.City, LMFacilityType.Habitations1HabUnit);
        game.Game.TutorialStep = TutorialStep.GoBackToOutposts;
        game.Return();
        game.CloseNews();
        game.OpenPanel("Sites");
        Assert.NotNull(game.Stage.First<TutorialHighlight>());

        game.City.Facilities[1].FinishConstruction(game.Game);
        game.CloseNews();
        game.Tap(game.City.Name);
        Assert.True(game.Shows($"Examine {game.City.Name}"));
        Assert.Null(game.Stage.First<TutorialHighlight>());
    }

    private static void GoBack(PlayedGame game)
    {
        TutorialHighlight.Clear(game.Stage);
        game.Wait(0.1);
        game.Tap("X");
        game.Wait(1);
    }
}
