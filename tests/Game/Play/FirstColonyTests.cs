using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>From the first start to a growing colony, as a player goes.</summary>
public sealed class FirstColonyTests : PlayedStory
{
    [Theory]
    [MemberData(nameof(Languages))]
    public void The_first_colony_grows_and_outlasts_the_program(string language) => Play(language);

    protected override (int Width, int Height) SizeIn(string language) => language == "English" ? (1280, 720) : (2560, 1440);

    private protected override void Play(PlayedGame game)
    {
        FoundCity(game);
        BuildLivingUnit(game);
        FoundOutpost(game);

        LeaveForAnHour(game);
        Assert.Equal("MinePlacementViewController", game.Screen);
        EstablishMine(game);
        BeginResearch(game);
        SpendFirstPoint(game);
        BeginFreePlay(game);
        LookAtMissions(game);
        DigForSilver(game);
        LookAtTheNight(game);

        LeaveForAnHour(game);
        Assert.Equal("GameViewController", game.Screen);
        game.ReadNews();
        game.Wait(2); // the sum counts up
        game.Photograph("Welcome back");
        var wallet = game.App.Services.Fleet.FleetData.TotalResources;
        game.Answer("Collect");
        Assert.True(game.App.Services.Fleet.FleetData.TotalResources > wallet);
        game.Wait(2); // so does the purse in the header, from the next tick on
        game.Photograph("Home");
        CollectEarnings(game);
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

    private static void BeginResearch(PlayedGame game)
    {
        game.Listen();
        game.Photograph("Way to the labs");
        game.TapSign("leftButton");
        game.Listen();
        game.Photograph("Labs");
        game.Tap("Cooling Plant");
        game.Photograph("Research offer");
        game.Answer("Research");
        game.Listen();
        game.Photograph("Research begun");
        Assert.Equal(TutorialStep.CultureSection, game.World.TutorialStep);

        // Lessons are free, and the lab will be needed.
        TutorialHighlight.Clear(game.Stage);
        game.TapSign("Icon_Hurry");
        game.Answer("Confirm");
        Assert.Contains(LMFacilityType.HeatDecrease1CoolingPlant, game.World.ResearchLog);
    }

    private static void SpendFirstPoint(PlayedGame game)
    {
        game.ReadNews();
        game.TapSign("rightButton");
        game.Listen();
        game.Photograph("Culture");
        game.Tap("VICTORY");
        game.Photograph("First point");
        game.Stage.First<LMPermissionPopup>()!.YesButton.Click();
        game.Wait(1);
        game.ReadNews();
        game.Listen();
        Assert.Equal(TutorialStep.GoodLuck, game.World.TutorialStep);
    }

    /// <summary>The view opens to the other worlds, but the first one still needs its settler.</summary>
    private static void BeginFreePlay(PlayedGame game)
    {
        game.TapSign("CloseButton");
        game.Listen();
        game.Photograph("Now let's really start!");
        Assert.True(game.World.HasCompletedTutorial, string.Join(" | ", game.Hand.Texts()));
        game.WaitUntil(() => game.Shows("NEW GAME"));
        game.Wait(3);
        game.ReadNews();
        game.Photograph("Other worlds");
        Assert.True(game.Hand.Shows(StringForKey("Earth").ToUpperInvariant()));
        game.Tap("<");
        game.Photograph("Line of worlds");
        game.Tap("X");
        game.Wait(4);
        game.ReadNews();
        game.Photograph("Side strip");
    }

    private static void LookAtMissions(PlayedGame game)
    {
        game.Tap("Assignment");
        game.Photograph("Missions");
        game.TapSign("CloseButton");
        game.Wait(1);
        game.Tap("%@ Free Hours");
        game.Photograph("Fast-forward");
        game.Answer("Cancel");
    }

    private static void DigForSilver(PlayedGame game)
    {
        game.World.Eris.Countdown.StartCountdown(); // a question out of the blue would take one of the taps
        game.Tap("RESEARCH");
        foreach (var mineral in new[] { "Iron", "Silver" })
        {
            game.TapFurtherDown(mineral);
            game.Photograph($"{mineral} offer");
            game.Answer("Research");
        }

        game.Photograph("Minerals");
        game.TapSign("centerButton");
        game.Tap(game.World.Outposts[0].Name);
        game.Tap("Examine %@");
        game.Tap("+ Build New Mine");
        game.Tap("Carbon");
        game.Answer("Silver");
        MoveToRichestPlace(game);
        game.Photograph("Silver");
        game.Tap("Establish Mine\n(%@)");
        game.Answer("Confirm");

        // With silver the income may reach its goal, which the next tick tells.
        game.Wait(3);
        game.ReadNews();
        game.Photograph("Silver mine");
        game.Tap("X");
    }

    /// <summary>Focuses the scanner and searches the map for the highest peak, away from the first mine in the middle.</summary>
    private static void MoveToRichestPlace(PlayedGame game)
    {
        const int steps = 12;
        var slider = game.Stage.First<Slider>()!.Frame.OnCanvas;
        game.Hand.Drag(slider.Centre, new Vector2(slider.Centre.X, slider.Y));
        var (map, peak) = (game.Stage.Find("mapView")!.Frame.OnCanvas, game.Stage.First<ResultsView>()!);
        var places = from x in Enumerable.Range(1, steps - 1)
                     from y in Enumerable.Range(1, steps - 1)
                     where Math.Abs(x - steps / 2) > 2 || Math.Abs(y - steps / 2) > 2
                     select new Vector2(map.X, map.Y) + new Vector2(x, y) / steps * map.Size;
        game.Hand.Tap(places.MaxBy(place =>
        {
            game.Hand.Tap(place);
            return peak.Value;
        }));
    }

    private static void CollectEarnings(PlayedGame game)
    {
        var (wallet, earned) = (Purse.Shared(game.World).Balance, game.World.Money);
        Assert.True(earned > 0);
        game.TapSign("Collect");
        game.Photograph("Collect");
        game.Tap("Collect");
        game.Photograph("Collected");
        Assert.InRange(Purse.Shared(game.World).Balance - wallet, earned - 1, earned + 1);
        game.Answer("Ok");
    }

    private static void LookAtTheNight(PlayedGame game)
    {
        game.App.Sky.SunAngle = 150;
        game.Tap(game.World.Cities[0].Name);
        game.Photograph("Night");
    }
}
