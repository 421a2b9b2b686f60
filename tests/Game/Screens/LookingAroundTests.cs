using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class LookingAroundTests
{
    [Fact]
    public void No_world_changes_because_somebody_looks_at_it()
    {
        using var screen = new OpenGameScreen();
        Assert.All(WorldRules.All, rule =>
        {
            var game = new LMGame(screen.Game.Surroundings, rule.Name) { TutorialStep = TutorialStep.Infinity };
            game.SetupPlanetSpecifics();
            game.SetFaction(LMFaction.FFI);
            (game.Orbit.HasBuiltSoletta, game.Orbit.SolettaGoal) = (true, game.Heat());
            screen.App.SetCurrentGame(game, savePreviousGame: false);
            screen.Return();
            screen.StopDays();
            var before = StateOf(game);

            screen.OpenPanel("Satellites");
            screen.Tap("Soletta");
            screen.Planet.ClosePanel();
            foreach (var page in StatsPages.Of(game))
            {
                screen.Stage.Open(() => new StatsPageViewController(page.Page));
                screen.Hand.Wait(0.1);
            }

            Assert.Equal(before, StateOf(game));
        });
    }

    /// <summary>Each time it is saved, a game gets another number.</summary>
    private static string StateOf(LMGame game)
    {
        game.SaveID = 0;
        return Json.Write(game);
    }
}
