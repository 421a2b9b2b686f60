using System.Numerics;
using Oravine.Engine;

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

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_key_and_the_upper_right_corner_lead_home_from_every_panel(bool isKey)
    {
        const int mostSteps = 2;
        using var game = new OpenGameScreen();
        game.CloseNews();
        game.StopDays();
        var corner = game.Stage.Screen.Units - new Vector2(22);
        foreach (var rule in PanelRules.All.Where(rule => rule.WhyNotNow(game.Game) is null))
        {
            game.OpenPanel(rule.Name);
            for (var steps = 0; steps < mostSteps && game.Planet.State != GameState.Rest; steps++)
            {
                if (isKey) game.Hand.Strike(Key.Escape);
                else game.Hand.Tap(corner);
                game.Hand.Wait(1.5);
            }

            Assert.True(game.Planet.State == GameState.Rest, $"{rule.Name}, {game.Screen}: {string.Join(" | ", game.Hand.Texts())}");
        }
    }

    [Fact]
    public void No_text_is_cut_where_the_interface_is_largest()
    {
        using var game = new OpenGameScreen();
        game.Stage.Screen.WantedUnits = Screen.FewestUnits;
        game.Return();
        game.CloseNews();
        game.StopDays();
        foreach (var rule in PanelRules.All.Where(rule => rule.WhyNotNow(game.Game) is null))
        {
            game.OpenPanel(rule.Name);
            LookAt(rule.Name);
        }

        foreach (var screen in new[] { nameof(SarShipScene), nameof(BundleListViewController), nameof(HistoryViewController) })
        {
            game.Stage.Scenes.Load(screen);
            game.Hand.Wait(1);
            LookAt(screen);
        }

        void LookAt(string place) => Assert.Equal([], GalleryFaults.CutTexts(game.Stage).Select(fault => $"{place}: {fault}"));
    }
}
