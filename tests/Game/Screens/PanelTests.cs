using Xunit;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class PanelTests
{
    [Fact]
    public void Every_panel_opens_by_its_name_and_gives_the_planet_back()
    {
        using var game = new OpenGameScreen();
        foreach (var rule in PanelRules.All.Where(rule => rule.WhyNotNow(game.Game) is null))
        {
            game.OpenPanel(rule.Name);
            Assert.Equal((rule.State, rule.Name), (game.Planet.State, game.App.LastPanel));

            game.Planet.ClosePanel();
            game.Hand.Wait(1);
            Assert.Equal((GameState.Rest, ""), (game.Planet.State, game.App.LastPanel));
            Assert.Null(game.Stage.First<PlanetPanel>());
        }
    }
}
