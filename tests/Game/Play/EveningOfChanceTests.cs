using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A colony lives through news, questions and a holiday, trades by night, and at last meets an asteroid.</summary>
public sealed class EveningOfChanceTests : PlayedStory
{
    [Theory]
    [MemberData(nameof(Languages))]
    public void Fate_is_read_answered_and_averted(string language) => Play(language);

    private protected override void Play(PlayedGame played)
    {
        Settle(played);
        played.Photograph("At rest");

        Happen(played, "boonSportsLeague");
        played.Photograph("News");
        played.Answer("Ok");
        AnswerQuestions(played);
        UnwrapPresent(played);
        OpenRoute(played);
        StopAsteroid(played);
    }

    /// <summary>A mild world with five cities, past its first missions.</summary>
    private static void Settle(PlayedGame played)
    {
        var game = played.World;
        game.SetFaction(LMFaction.UNSA);
        (game.TutorialStep, game.Difficulty) = (TutorialStep.Infinity, LMGameDifficulty.Expert);
        (game.BaseHeat, game.AirPressure, game.OxygenContent) = (282_400, 100_000, 210_000);
        (game.BaseSeaLevel, game.Biomass) = (game.IdealSeaLevel, 400_000);
        (string, double, double)[] cities =
            [("Dawnreach", 0.42, 0.38), ("Corwick", 0.36, 0.6), ("Tarn", 0.55, 0.47), ("Ashby", 0.25, 0.3), ("Selby", 0.48, 0.62)];
        foreach (var (name, x, y) in cities)
            game.Cities.Add(new LMCity(game, name, x, y) { Elevation = 0.9, Population = 4_000_000, Habitations = 4_000_000 });
        game.Surroundings.Account.ErisHolidaysRefreshed = BKDateTime.Now(game.Surroundings.Clock);
        game.CultureBonus = 10;
        Wallet(played, 100_000);
        played.Stage.Open<GameViewController>();
        for (var missions = 0; missions < 5; missions++) SkipNews(played);
    }

    private static void SkipNews(PlayedGame played)
    {
        played.Wait(3);
        while (played.Stage.First<TRPopupView>() is { } news) news.Node.DestroyNow();
    }

    private static void AnswerQuestions(PlayedGame played)
    {
        Wallet(played, 1);
        Happen(played, "avoidPlagueStrike");
        played.Photograph("Too poor");
        played.Answer("Not Enough Credits");
        Assert.NotNull(played.Stage.First<LMPermissionPopup>());
        played.Answer("Decline");

        Happen(played, "chooseRoverDiscovered");
        played.Photograph("Question");
        var culture = played.World.CultureBonus;
        played.Answer("Donate to Museum");
        Assert.Equal(culture + 1, played.World.CultureBonus);

        Happen(played, "chooseMeteorImpact");
        played.Photograph("Longest story");
        played.Stage.First<LMPermissionPopup>()!.NoButton.Click();
        played.Wait(1);
    }

    /// <summary>On the first of January, on which it all happens.</summary>
    private static void UnwrapPresent(PlayedGame played)
    {
        var points = played.World.Surroundings.Account.LumoraPoints;
        Happen(played, "newYearGift");
        played.Photograph("Present");
        Assert.True(played.World.Surroundings.Account.LumoraPoints > points);
        played.Answer("Ok");
    }

    private static void OpenRoute(PlayedGame played)
    {
        Happen(played, "boonTradeRouteEstablished");
        played.Answer("Ok");
        SkipNews(played);
        var road = Assert.Single(played.App.Sky.Globe.Routes);
        (played.App.Sky.SunAngle, played.App.Sky.Globe.Longitude) = (150, (float)(road.From.X + road.To.X - 1) * 180 + 35);
        played.Photograph("Route by night");
    }

    private static void StopAsteroid(PlayedGame played)
    {
        Wallet(played, 100_000);
        played.App.Sky.SunAngle = -60;
        played.World.Orbit.HasBuiltShield = true;
        Happen(played, "disasterWorldkillerDetected");
        played.Photograph("Warning");
        played.Answer("Ok");
        SkipNews(played);
        played.Photograph("Countdown");
        played.Tap("ASTEROID INCOMING!");
        played.Photograph("Planner");

        played.Tap("Break It Into Small Pieces");
        foreach (var best in new[] { "Rigorous", "Cutting-Edge", "Custom-Made", "3" }) played.Tap(best);
        played.Photograph("Plan");
        played.Tap("Launch");
        played.World.WorldkillerRescueTimer.IncrementWithCount(4000);
        played.World.WorldkillerTimer.IncrementWithCount(4000);
        played.Wait(0.5);
        Assert.True(played.Hand.Shows(StringForKey("MISSION PROGRESS")));
        played.Photograph("Mission");

        played.World.WorldkillerRescueChance = 1;
        played.World.WorldkillerRescueTimer.IncrementWithCount(10_000);
        played.Wait(1);
        Assert.Equal((nameof(GameViewController), true), (played.Screen, played.Hand.Shows(StringForKey("Asteroid Averted"))));
        played.Photograph("Averted");
    }

    /// <summary>Draws until the event applies, and lets the hand rest until it is seen, after all other news.</summary>
    private static void Happen(PlayedGame played, string card)
    {
        played.ReadNews();
        var eris = played.World.Eris;
        var before = played.World.EventsExperienced;
        for (var tries = 0; played.World.EventsExperienced == before; tries++)
        {
            Assert.True(tries < 500, $"{card} never applies.");
            eris.Events = [.. Enumerable.Repeat(card, 20)];
            eris.EventOccurence(played.World);
        }

        played.Wait(1.5);
        while (played.Stage.First<LMPermissionPopup>() is not { Source.ShowsPlanet: true })
        {
            played.ReadNews();
            played.Wait(1.5);
        }
    }

    private static void Wallet(PlayedGame played, double thousands) => played.App.Services.Fleet.FleetData.TotalResources = thousands;
}
