using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>The first life on a cold and nearly airless Mars, as a player designs it.</summary>
public sealed class FirstLifeTests : PlayedStory
{
    private const string Native = "Rust Bloom", Newcomer = "Firstborn";

    [Theory]
    [MemberData(nameof(Languages))]
    public void A_microbe_is_designed_named_and_protected(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        Prepare(game);
        game.Tap("BIOSPHERE");
        game.Photograph("Guide");
        Listen(game);
        game.Photograph("Empty seas");

        game.Tap("+ Create New Organism"); // on land, where nothing has made room yet
        game.Photograph("No slots");
        game.Answer("No Slots Available");

        TapIn(game, game.Stage.First<BiosphereTableViewController>()!.TableView, "+ Create New Organism");
        Assert.Equal("OrganismCreationViewController", game.Screen);
        Listen(game);
        game.Photograph("Laboratory");
        Design(game, "Plankton", "Large", "Large", "Large");
        game.Tap("CONFIRM ORGANISM");
        game.Photograph("Refusal");
        game.Answer("Organism Cannot Survive");

        game.Tap("Reset Organism");
        Design(game, "Archaea", "Cold Adapted", "Extremophile", "Extremophile");
        game.Photograph("Confirmation");
        game.Tap("CONFIRM ORGANISM");
        game.Photograph("Name");
        game.Hand.Type(Native);
        game.Answer("Confirm");
        Assert.True(game.Hand.Shows(StringForKey("One of your organisms already has that name.")));
        game.Photograph("Name taken");
        game.Hand.Type(Newcomer);
        game.Answer("Confirm");

        Assert.Equal("GameViewController", game.Screen);
        game.Photograph("Newcomer");
        Protect(game);
    }

    private static void Protect(PlayedGame game)
    {
        game.Tap(Newcomer);
        game.Photograph("Worksheet");
        game.Tap("ENVIRONMENT");
        game.Photograph("Help");
        Listen(game);

        var sheet = game.Stage.First<OrganismTableViewController>()!.TableView;
        while (game.Stage.First<Slider>()?.Frame.OnCanvas is not { Y: > 60 }) game.Hand.Wheel(sheet.Frame.OnCanvas.Centre, -1);
        var slider = game.Stage.First<Slider>()!.Frame.OnCanvas;
        game.Hand.Drag(slider.Centre, new Vector2(slider.Right, slider.Centre.Y));
        game.Wait(1);
        game.Photograph("Protected");

        var species = game.World.Biosphere.SeaMicros.Single();
        Assert.Equal((Newcomer, 1), (species.Name, species.Conservation));
        Assert.InRange(species.TotalProjectedHealth(game.World), 40, 50); // 23 % twice
    }

    /// <summary>Until the guide goes.</summary>
    private static void Listen(PlayedGame game)
    {
        game.Listen();
        game.Hand.Tap(game.Stage.First<LMMultipleMessagePopup>()!.PopupView);
        game.Wait(1);
    }

    private static void Design(PlayedGame game, params string[] genes)
    {
        foreach (var gene in genes)
        {
            TapIn(game, game.Stage.First<GeneSelectionTableViewController>()!.TableView, gene);
            if (gene == "Archaea") game.Photograph("Gene");
            game.Answer("Add Gene");
        }
    }

    /// <summary>The first row of that name, which may have to be scrolled to.</summary>
    private static void TapIn(PlayedGame game, TableView list, string row)
    {
        Label? found;
        while ((found = list.Node.AllBelow<Label>().FirstOrDefault(label => label.IsActive && label.Text == StringForKey(row))) is null)
            game.Hand.Wheel(list.Frame.OnCanvas.Centre, -2);
        game.Hand.Tap(found.Node);
        game.Wait(1);
    }

    /// <summary>A single city, with a place for one species of the sea. On land something has always lived.</summary>
    private static void Prepare(PlayedGame game)
    {
        var world = game.World;
        LMBiosphere.Begin(world);
        var city = new LMCity(world, "Dawnreach", 0.3, 0.5) { Population = 100, Elevation = 0.9 };
        world.Cities.Add(city);
        city.AddFacilityOfLevel(world, LMFacilityType.Habitations1HabUnit, level: 5);
        city.AddFacilityOfLevel(world, LMFacilityType.BiomassDecrease1AlgaeColony, level: 1);
        var native = new LZIdoveism(world, Native, LZIdoveismTerrainType.Land, LZIdoveismTier.Micro, LZIdoveismGeneType.PhylumLandMicroLichen,
            LZIdoveismGeneType.AttributeSmall, LZIdoveismGeneType.AttributeSmall, LZIdoveismGeneType.AttributeSmall);
        native.BecomeNative(world);
        world.Biosphere.AddOrganism(native);
        game.Stage.Open<GameViewController>();
        game.Wait(3);
        game.ReadNews(); // the city alone is worth a few congratulations
    }
}
