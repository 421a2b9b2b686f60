using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class PropertyEditorTests
{
    [Fact]
    public void Makers_change_their_game_and_fire_an_event()
    {
        using var ui = new OpenGameScreen();
        ui.CloseNews();
        Assert.Null(ui.Stage.Find(nameof(TesterButton)));
        ui.App.IsTesterDevice = true;
        ui.Return();
        ui.StopDays();
        ui.Hand.Tap(ui.Stage.Find(nameof(TesterButton))!);
        ui.Hand.Wait(0.5);
        Assert.Equal(nameof(PropertyEditorViewController), ui.Screen);

        foreach (var (typed, expected) in new[] { ("250000", 250_000), ("NaN", 250_000), ("1e39", 250_000), ("", 250_000), ("2.5e5", 250_000), ("-5", -5) })
        {
            ui.Stage.All<InputField>().ElementAt(2).Text = typed;
            ui.Hand.Tap(ui.Stage.Find("Set Base heat, mK")!);
            Assert.Equal(expected, ui.Game.BaseHeat);
        }

        ui.Hand.Tap(ui.Stage.First<LMToggleButton>()!.Node);
        Assert.Equal((true, 1), (ui.Game.HasBeenVictorious, ui.Game.Independence));
        ui.Hand.Tap(ui.Stage.First<LMToggleButton>()!.Node);
        Assert.Equal((false, 0), (ui.Game.HasBeenVictorious, ui.Game.Independence));

        var (deck, experienced) = (ui.Game.Eris.Events.Count, ui.Game.EventsExperienced);
        ui.Stage.First<TableView>()!.ScrollY = 10_000;
        ui.Hand.Wait(0.2);
        ui.Hand.Tap("other Did You Know Tips");
        Assert.NotNull(ui.Stage.First<TRPopupView>());
        Assert.Equal((deck, experienced + 1), (ui.Game.Eris.Events.Count, ui.Game.EventsExperienced));
    }

    [Fact]
    public void It_is_seen_in_its_window()
    {
        PlayedGame.SkipWithoutPictures();
        using var game = new PlayedGame("English", (1280, 720));
        (game.App.IsTesterDevice, game.World.TutorialStep) = (true, TutorialStep.Infinity);
        game.Stage.Open<GameViewController>();
        game.Wait(1);
        game.Photograph("Tester button");
        game.Stage.Open<PropertyEditorViewController>();
        game.Wait(1);
        game.Photograph("Workshop");
    }
}
