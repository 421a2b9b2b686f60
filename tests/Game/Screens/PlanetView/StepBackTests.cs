using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>All that one does with a planet from a step back, station by station. With ORAVINE_PICTURES set also in the real window.</summary>
[Collection("Languages")]
public sealed class StepBackTests
{
    [Theory]
    [InlineData("English", 1280, 720, 600)]
    [InlineData("ChineseSimplified", 1280, 720, 600)]
    [InlineData("ChineseSimplified", 1280, 1024, 720)]
    [InlineData("English", 1720, 720, 1500)]
    public void Texts_fit_and_buttons_keep_apart_at_every_size(string language, int width, int height, int units)
    {
        using var game = new PlayedGame(language);
        game.Stage.Screen.Resize(width, height);
        LookAround(game, units);
    }

    [Fact]
    public void They_are_seen_in_a_tall_window()
    {
        PlayedGame.SkipWithoutPictures();
        using var game = new PlayedGame("ChineseSimplified", (1280, 1024));
        LookAround(game, units: 720);
    }

    private static void LookAround(PlayedGame game, int units)
    {
        game.Stage.Screen.WantedUnits = units;
        game.Terraform(green: 0.8);
        Settle(game.World);
        game.World.HasStarted = false;
        game.Wait(3);
        game.ForgetNews();
        LookAt("Rest");

        TapSign("WorldButton");
        LookAt("Planet view");
        TapSign("Icon_Gear");
        LookAt("Control panel");
        game.Answer("Settings");
        LookAt("Settings");
        Back();

        TapSign("Icon_Map");
        LookAt("Map");
        Back();

        TapSign("Button_Share");
        LookAt("Photo mode");
        game.Stage.First<PhotoPanel>()!.Compose(() => LookAt("Photo"));
        Back();

        TapSign("Button_History");
        game.Hand.Tap("2061 - Overflow");
        game.Wait(1);
        LookAt("Diary");

        game.Stage.Open(() => new ExamineCityViewController(game.World.Cities[0]));
        game.Wait(1);
        game.Hand.Tap("DAWNREACH");
        game.Wait(1);

        // Its header answers under the panel, too, so that only its picture tells.
        game.Photograph("Site");
        game.Hand.Tap(LMLocalization.StringForKey("View from Orbit"));
        game.Wait(0.5);
        LookAt("From orbit");

        void TapSign(string name)
        {
            game.Hand.Tap(game.Stage.Find(name)!);
            game.Wait(1.5);
        }

        void Back()
        {
            game.Hand.Strike(Key.Escape);
            game.Wait(1.5);
        }

        void LookAt(string station)
        {
            Assert.Equal([], GalleryFaults.In(game.Stage).Select(fault => $"{station}: {fault}"));
            game.Photograph(station);
        }
    }

    private static void Settle(LMGame world)
    {
        world.Cities.Add(new LMCity { SiteID = "gate", Name = "Meridian Gate", X = 0.56, Y = 0.42, Elevation = 0.6, Population = 1_210_000 });
        world.Cities.Add(new LMCity { SiteID = "harbour", Name = "Low Harbour", X = 0.38, Y = 0.58, Elevation = 0.6, Population = 210_000 });
        world.Outposts.Add(new LMOutpost { SiteID = "shelf", Name = "Red Shelf", X = 0.29, Y = 0.65, Elevation = 0.6 });
        var entry = new LMDictionary("title", "Overflow");
        entry.Add("message", "A river has left its bed near Low Harbour, and the lower quarters stand under water.");
        entry.Add("year", "2061");
        entry.Add("timestamp", "December 22, 2026, 9:14 PM");
        world.History.Add(entry);
    }
}
