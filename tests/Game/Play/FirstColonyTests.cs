using Oravine.Core;
using Oravine.Model;
using Xunit;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>
/// From the first start to a growing colony, as a player goes. With ORAVINE_PICTURES set, and on the build server, also in the
/// real window: then a picture of every station lies in artifacts/play.
/// </summary>
public sealed class FirstColonyTests
{
    [Theory]
    [InlineData("ChineseSimplified")]
    [InlineData("English")]
    public void The_first_colony_grows_and_outlasts_the_program(string language) => Play(language, size: null);

    [Theory]
    [InlineData("ChineseSimplified", 2560, 1440)]
    [InlineData("English", 1280, 720)]
    public void The_first_colony_is_seen_in_its_window(string language, int width, int height)
    {
        if (PlayedGame.WantsPictures) Play(language, (width, height));
    }

    private static void Play(string language, (int, int)? size)
    {
        using var game = new PlayedGame(language, size);
        FoundCity(game);
        BuildLivingUnit(game);
        FoundOutpost(game);

        LeaveForAnHour(game);
        Assert.Equal("MinePlacementViewController", game.Screen);
        EstablishMine(game);
        LookAtTheNight(game);

        // Carbon alone doesn't feed a city.
        game.World.Outposts[0].Modules[0].ResourceID = LMMineResource.Rhodium;
        LeaveForAnHour(game);
        Assert.Equal("GameViewController", game.Screen);
        game.ReadNews();
        game.Photograph("Welcome back");
        var wallet = game.App.Services.Fleet.FleetData.TotalResources;
        game.Answer("Collect");
        Assert.True(game.App.Services.Fleet.FleetData.TotalResources > wallet);
        game.Photograph("Home");
    }

    private static void LeaveForAnHour(PlayedGame game)
    {
        var days = game.World.Increments;
        game.Leave(TimeSpan.FromHours(1));
        game.Wait(2);
        Assert.InRange(game.World.Increments - days, 1799, 1803);
    }

    private static void FoundCity(PlayedGame game)
    {
        game.Photograph("Mars");
        game.Listen();
        game.Photograph("Guide");
        game.Tap("Population");
        game.Listen();
        game.Photograph("Sites");
        game.Tap("+ Found New City");
        game.Photograph("Question");
        game.Answer("Confirm");
        game.Listen();
        game.Photograph("Map");
        game.TapCrosshairs();
        game.Photograph("Name");
        game.Answer("Build");
        game.Listen();
        game.Photograph("City");
        Assert.True(game.Hand.Shows(StringForKey("pop. %@", "85")));
    }

    private static void BuildLivingUnit(PlayedGame game)
    {
        game.Tap("+ Build New Facility (%@ available)");
        game.Photograph("Zones");
        game.Tap("Population");
        game.Photograph("Facilities");
        game.Tap("Hab Unit");
        game.Photograph("Offer");
        game.Answer("Build");
        game.Listen();
        game.Photograph("Building");
        game.Tap("Under Construction: %@");
        game.Photograph("Building site");
        game.Tap("Hurry");
        game.Answer("Confirm");
        game.Photograph("Built");
        game.Listen();
        game.Photograph("Way back");
        Assert.True(game.Hand.Shows(StringForKey("pop. %@", "170")));
        game.Tap("X");
    }

    private static void FoundOutpost(PlayedGame game)
    {
        game.Listen();
        game.Photograph("Outposts");
        game.Tap("+ Found New Outpost");
        game.Answer("Confirm");
        game.Photograph("Map of outposts");
        game.TapCrosshairs();
        game.Answer("Build");
        game.Listen();
        game.Photograph("Outpost");
    }

    private static void EstablishMine(PlayedGame game)
    {
        game.Listen();
        game.Photograph("Scanner");
        game.Tap("Establish Mine\n(%@)");
        game.Answer("Confirm");
        game.Listen();
        game.Photograph("Mine");
        game.Tap("X");
    }

    private static void LookAtTheNight(PlayedGame game)
    {
        game.App.Sky.SunAngle = 150;
        game.Tap(game.World.Cities[0].Name);
        game.Photograph("Night");
    }
}
