using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class BiospherePanelTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_world_with_a_single_biomass_only_hears_why()
    {
        game.Tap("BIOSPHERE");
        Assert.True(game.Shows("Biospheres Not Supported"));
        Assert.Equal(GameState.Rest, game.Planet.State);
    }

    [Fact]
    public void A_worksheet_takes_the_place_of_the_other_terrain_until_the_player_goes_back_or_the_species_is_lost()
    {
        var moss = Enliven();
        game.OpenPanel("Biosphere");
        Choose(moss);
        Assert.Equal((false, true, true), (game.Shows("AQUATIC"), game.Shows("TERRESTRIAL"), game.Shows("ENVIRONMENT")));

        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(1);
        Assert.Equal((true, false), (game.Shows("AQUATIC"), game.Shows("ENVIRONMENT")));

        Choose(moss);
        game.Game.Biosphere.RemoveOrganism(moss);
        game.Hand.Wait(3);
        Assert.Equal((true, false), (game.Shows("AQUATIC"), game.Shows("ENVIRONMENT")));

        game.Hand.Strike(Key.Escape);
        Assert.Equal(GameState.Rest, game.Planet.State);
    }

    [Fact]
    public void Who_drags_the_slider_over_its_left_end_and_back_has_hurt_nobody()
    {
        var moss = Enliven();
        game.OpenPanel("Biosphere");
        Choose(moss);
        var sheet = game.Stage.First<OrganismTableViewController>()!.TableView;
        while (game.Stage.First<Slider>()?.Frame.OnCanvas is not { Y: > 60 }) game.Hand.Wheel(sheet.Frame.OnCanvas.Centre, -1);
        var slider = game.Stage.First<Slider>()!.Frame.OnCanvas;

        game.Hand.Press(slider.Centre);
        game.Stage.Input.ReportMove(game.Stage.Screen.ToPixels(new Vector2(slider.X, slider.Centre.Y)));
        game.Hand.Wait(3);
        Assert.True(game.Shows("Culling: -100% Health"));
        Assert.Equal(0, moss.Conservation);
        game.Hand.Release(slider.Centre + new Vector2(slider.Width * 0.02f, 0));
        Assert.Equal((0, true), (moss.Conservation, game.Shows("NO CONSERVATION")));

        // Who scrolls on doesn't touch it either, not even at the knob's edge.
        var knob = game.Stage.First<Slider>()!.Knob!.OnCanvas;
        game.Hand.Wheel(new Vector2(knob.Centre.X, knob.Y + 1), -1);
        Assert.Equal((0, true), (moss.Conservation, game.Stage.First<Slider>()!.Frame.OnCanvas.Y > slider.Y));
    }

    [Fact]
    public void Escape_closes_what_lies_on_top_and_then_leaves_the_laboratory()
    {
        Enliven();
        game.Stage.Open(() => new OrganismCreationViewController(LZIdoveismTerrainType.Land, LZIdoveismTier.Plant));
        game.Hand.Wait(1);
        game.Tap("Grass");
        game.Hand.Wait(1);
        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(1);
        Assert.Equal((false, "OrganismCreationViewController"), (game.Shows("Add Gene"), game.Screen));

        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(1);
        Assert.Equal("GameViewController", game.Screen);
    }

    private void Choose(LZIdoveism species)
    {
        game.Tap(species.Name);
        game.Hand.Wait(1);
    }

    /// <summary>A mild world with a single species on land.</summary>
    private LZIdoveism Enliven()
    {
        var world = game.Game;
        (world.BaseHeat, world.AirPressure, world.OxygenContent, world.BaseSeaLevel) = (282_400, 100_000, 210_000, 700_000);
        world.IsUsingBiospheres = true;
        var species = new LZIdoveism(world, "Grey Crust", LZIdoveismTerrainType.Land, LZIdoveismTier.Micro, LZIdoveismGeneType.PhylumLandMicroLichen,
            LZIdoveismGeneType.AttributeSmall, LZIdoveismGeneType.AttributeSmall, LZIdoveismGeneType.AttributeSmall);
        world.Biosphere.AddOrganism(species);

        // What the planet has to say about its new climate.
        game.Hand.Wait(3);
        foreach (var popup in game.Stage.All<TRPopupView>().ToArray()) popup.DismissPopupAnimated(animated: false);
        return species;
    }
}
