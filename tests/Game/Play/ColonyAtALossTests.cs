using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A player finds out where his money goes, and takes the planet's warmth into his own hands.</summary>
public sealed class ColonyAtALossTests : PlayedStory
{
    [Theory]
    [MemberData(nameof(Languages))]
    public void A_loss_is_found_and_mended_and_a_soletta_warms_the_planet(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        Settle(game.World);
        game.Stage.Open<GameViewController>();
        game.Wait(6);
        game.CloseNews();

        MendTheLoss(game);
        LookAround(game);
        BuildSoletta(game);
    }

    private static void MendTheLoss(PlayedGame game)
    {
        game.Photograph("At rest");
        game.Hand.Tap(game.Stage.Find("StatisticsButton")!);
        game.Wait(1);
        game.Photograph("Summary");
        TurnTo(game, StatsPage.Money);
        game.Photograph("Money");
        var loss = Loss(game);
        Assert.True(loss < -6, $"{loss}");

        game.Tap($"- {game.World.Cities[0].Facilities[0].FullName(game.World, includeOperatingLevel: true)}");
        Assert.Equal(nameof(ExamineCityViewController), game.Screen);
        game.Tap("Borehole");
        var levels = game.Stage.First<Slider>()!.Node.Frame.OnCanvas;
        game.Hand.Tap(levels.Centre with { X = levels.X + 1 });
        game.Wait(0.5);
        game.Tap("X");

        Assert.Equal(nameof(StatsPageViewController), game.Screen);
        Assert.Equal(loss + 2, Loss(game), 0.001);
        Assert.True(game.Hand.Shows(NumberText.Of(Loss(game) * LMConstants.LMCurrencyModifier)));
        game.Photograph("Less loss");
    }

    private static void LookAround(PlayedGame game)
    {
        foreach (var page in StatsPages.Of(game.World))
        {
            TurnTo(game, page.Page);
            game.Photograph(page.Title);
        }

        game.Tap("X");
    }

    private static void BuildSoletta(PlayedGame game)
    {
        game.Tap("SATELLITES");
        Assert.True(game.Hand.Shows(StringForKey("Spaceport Required")));
        game.Photograph("No way up");
        game.CloseNews();

        game.World.Cities[0].AddFacilityOfLevel(game.World, LMFacilityType.Population3Spaceport, 1);
        game.Wait(2.5);
        game.CloseNews();
        game.Tap("SATELLITES");
        game.Tap("Soletta");
        game.Photograph("Satellites");
        game.Tap("Begin Construction");
        game.Photograph("Question");
        game.Answer("Confirm");
        game.Photograph("Under construction");
        game.Tap("Hurry");
        game.Answer("Confirm");
        game.CloseNews();
        Assert.True(game.World.Orbit.HasBuiltSoletta);

        game.Stage.First<InputField>()!.Focus();
        game.Hand.Type("287000");
        game.Hand.Strike(Key.Enter);
        game.Wait(0.5);
        Assert.Equal(287_000, game.World.Orbit.SolettaGoal);
        game.Photograph("Soletta");

        game.Hand.Tap(game.Stage.Find("StatisticsButton")!);
        game.Wait(1);
        TurnTo(game, StatsPage.Temperature);
        Assert.True(game.Hand.Shows(StringForKey("SOLETTA")));
        game.Photograph("Warmth");
        game.Tap("X");
        Assert.True(game.Hand.Shows(StringForKey("Artificial Satellites")));
    }

    private static void TurnTo(PlayedGame game, StatsPage page)
    {
        game.Hand.Tap(game.Stage.Find("PageControl")!.Children[(int)page]);
        game.Wait(1.5);
    }

    private static double Loss(PlayedGame game) => StatsSheet.Of(game.World, StatsPage.Money).Growth.PerMinute;

    /// <summary>A young colony whose facilities cost more than it earns.</summary>
    private static void Settle(LMGame game)
    {
        game.TutorialStep = TutorialStep.Infinity;
        (game.Difficulty, game.Surroundings.Fleet.FleetData.TotalResources) = (LMGameDifficulty.Normal, 200_000);
        (game.AirPressure, game.BaseHeat, game.OxygenContent, game.BaseSeaLevel) = (64_000, 272_000, 190_000, 600_000);
        game.Biomass = 220_000;
        var north = Found(game, "Dawnreach", 0.19, 0.42, 48_210);
        north.AddFacilityOfLevel(game, LMFacilityType.HeatIncrease2Borehole, 3);
        north.AddFacilityOfLevel(game, LMFacilityType.PressureIncrease1ThermalDust, 2);
        var south = Found(game, "Low Harbour", 0.6, 0.7, 4_100);
        south.AddFacilityOfLevel(game, LMFacilityType.HeatIncrease1HeatingCluster, 3);
        south.AddFacilityOfLevel(game, LMFacilityType.OxygenIncrease2CyanoVats, 1);
        south.AddFacilityOfLevel(game, LMFacilityType.HeatDecrease1CoolingPlant, 1).IsDisabled = true;
        game.Outposts.Add(new LMOutpost { SiteID = "gate", Name = "Meridian Gate", X = 0.35, Y = 0.55, Elevation = 0.6 });
        game.CurrentMissions.Clear();
    }

    private static LMCity Found(LMGame game, string name, double x, double y, double population)
    {
        var city = new LMCity
        {
            SiteID = name, Name = name, X = x, Y = y, Elevation = 0.9, Population = population, Habitations = population * 1.25,
        };
        game.Cities.Add(city);
        return city;
    }
}
