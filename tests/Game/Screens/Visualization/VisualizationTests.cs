using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Pictures as for the first colony.</summary>
[Collection("Languages")]
public sealed class VisualizationTests
{
    [Fact]
    public void A_film_ends_by_itself_or_at_a_press_and_leads_back()
    {
        using var ui = new OpenGameScreen();
        ui.CloseNews();
        ui.StopDays();

        ui.Stage.PlayFilm();
        ui.Hand.Wait(1);
        Assert.Equal(nameof(VisualizationLaterStage), ui.Screen);
        ui.Hand.Strike(Key.Escape);
        Assert.True(ui.Hand.WaitFor(() => ui.Screen == nameof(GameViewController), 1.5));

        ui.Stage.PlayFilm();
        ui.Hand.Wait(15);
        Assert.Equal(nameof(VisualizationLaterStage), ui.Screen);
        Assert.True(ui.Hand.WaitFor(() => ui.Screen == nameof(GameViewController), 10));
    }

    [Fact]
    public void A_double_click_ends_neither_a_film_nor_a_departure()
    {
        using var ui = new OpenGameScreen();
        ui.CloseNews();
        ui.StopDays();
        var sky = new Vector2(300, 100);
        foreach (var begin in new Action[] { ui.Stage.PlayFilm, () => ui.Stage.Open(() => new GoToWarViewController(WarshipKind.Vanguard, 1)) })
        {
            ui.Hand.Tap(sky);
            begin();
            ui.Hand.Wait(0.3);
            ui.Hand.Tap(sky);
            ui.Hand.Wait(2);
            Assert.NotEqual(nameof(GameViewController), ui.Screen);

            ui.Hand.Tap(sky);
            Assert.True(ui.Hand.WaitFor(() => ui.Screen == nameof(GameViewController), 2));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Ships_pass_for_who_wants_to_see_them(bool isWanted)
    {
        using var ui = new OpenGameScreen();
        ui.App.Archive.Save(isWanted, LMConstants.LMSpaceshipsEnabledUDKey);
        ui.Stage.PlayFilm();
        ui.Hand.Wait(6);
        Assert.Equal(isWanted, ui.Stage.First<ShipFlight>() is not null);
    }

    [Fact]
    public void Every_world_has_films()
    {
        Assert.Equal(13, Film.All.Length);
        foreach (var (word, films) in new[] { ("Paradise", 4), ("Habitable", 4), ("Plantlife", 2), ("Barren", 3) })
            Assert.Equal(films, Film.All.Count(film => film.Habitability == word));
    }

    [Fact]
    public void The_films_are_seen_in_their_window()
    {
        PlayedGame.SkipWithoutPictures();
        using var game = new PlayedGame("English", (1280, 720));
        var world = game.World;
        foreach (var (film, number) in Film.All.Select((film, i) => (film, i + 1)))
        {
            (world.BaseHeat, world.AirPressure, world.OxygenContent, world.BaseSeaLevel, world.Biomass) = film.Habitability switch
            {
                "Barren" => (210_000, 2_000, 2_000, 0, 0),
                "Plantlife" => (270_000, 50_000, 60_000, world.IdealSeaLevel * 0.6, 200_000),
                "Habitable" => (280_000, 80_000, 180_000, world.IdealSeaLevel * 0.9, 500_000),
                _ => (283_000, 100_000, 210_000, world.IdealSeaLevel, 900_000),
            };
            game.Stage.Open(() => new VisualizationLaterStage(film));
            game.Wait(film.Seconds / 2);
            game.Photograph($"Film {film.Habitability} {number}");
        }
    }
}
