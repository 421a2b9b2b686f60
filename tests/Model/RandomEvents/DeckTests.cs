namespace Oravine.Model.Tests;

public class DeckTests
{
    private readonly TestWorld world = new();

    public DeckTests() => world.Clock.SetDate(new DateTime(2030, 3, 1)); // no holiday

    [Fact]
    public void An_hour_brings_two_dozen_events_every_third_of_them_a_question()
    {
        const int Hours = 10;
        var settlement = new Settlement("Mars");
        settlement.World.Clock.SetDate(new DateTime(2030, 3, 1));
        settlement.Game.LastIncrement = settlement.World.Clock.UtcNow;
        for (var i = 0; i < 4; i++) settlement.Game.FoundSite(isCity: true, $"City {i}", 0.2 * i, 0.2);
        settlement.Play(days: 1000);

        var (questions, before) = (0, settlement.Game.EventsExperienced);
        for (var tick = 0; tick < Hours * 1800; tick++)
        {
            settlement.World.Wait(2);
            settlement.Game.IncrementResourcesFromLast();
            questions += settlement.World.Popups.Count(popup => popup is { Waits: true, ClosesBeside: false });
            settlement.World.Popups.Clear();
        }

        var events = settlement.Game.EventsExperienced - before;
        Assert.InRange(events, 22 * Hours, 26 * Hours);
        Assert.InRange(questions / (double)events, 0.25, 0.45);
    }

    [Fact]
    public void At_most_three_events_wait_for_the_player_and_an_absence_adds_one()
    {
        var game = Colony();
        for (var i = 0; i < 10; i++) game.Eris.EventOccurence(game);
        Assert.Equal(3, world.Popups.Count(popup => popup.Waits));

        world.Popups.Clear();
        game.Eris.Countdown.IncrementWithCount(14_400);
        Assert.Single(world.Popups, popup => popup.Waits);
    }

    [Fact]
    public void Nothing_happens_while_the_player_is_busy_and_no_card_is_lost()
    {
        var game = Colony();
        game.Eris.Events = [.. Enumerable.Repeat("flavorUniqueCuisine", 2)];

        world.Place = PlayersPlace.Elsewhere;
        game.Eris.EventOccurence(game);
        world.Place = PlayersPlace.Planet;
        game.HasPassedWelcomeBack = false;
        game.Eris.EventOccurence(game);
        game.HasPassedWelcomeBack = true;
        game.TutorialStep = TutorialStep.ExitCultureSection;
        game.Eris.EventOccurence(game);
        Assert.Equal((2, 0), (game.Eris.Events.Count, game.EventsExperienced));

        game.TutorialStep = TutorialStep.GoodLuck;
        game.Eris.EventOccurence(game);
        Assert.Equal((1, 1), (game.Eris.Events.Count, game.EventsExperienced));
    }

    [Fact]
    public void A_holiday_comes_first_once_for_all_games_and_outlasts_a_break()
    {
        var game = Colony();
        world.Clock.SetDate(new DateTime(2030, 12, 25, 10, 0, 0));
        game.Eris.EventOccurence(game);
        Assert.Equal("christmasRudolphRetelling", game.Eris.Events[0]);

        game = world.Reopened(game);
        var points = world.Surroundings.Account.LumoraPoints;
        for (var i = 0; i < 6; i++)
        {
            world.Popups.Clear();
            game.Eris.EventOccurence(game);
        }

        Assert.Equal(points + 25, world.Surroundings.Account.LumoraPoints);
        Assert.DoesNotContain(game.Eris.Events, card => card.StartsWith("christmas"));

        var other = Colony();
        other.Eris.EventOccurence(other);
        Assert.DoesNotContain(other.Eris.Events, card => card.StartsWith("christmas"));
    }

    [Theory]
    [InlineData(LMGameDifficulty.Normal, LMFaction.Gaians, "avoidPlagueStrike", 1)]
    [InlineData(LMGameDifficulty.Expert, LMFaction.Gaians, "avoidPlagueStrike", 2)]
    [InlineData(LMGameDifficulty.Expert, LMFaction.Gaians, "disasterEarthquake", 3)]
    [InlineData(LMGameDifficulty.Expert, LMFaction.Gaians, "disasterWorldkillerDetected", 2)]
    [InlineData(LMGameDifficulty.Normal, LMFaction.Gaians, "disasterNewBackgroundEffect", 0)]
    [InlineData(LMGameDifficulty.Normal, LMFaction.Gaians, "factionGaianChooseSpyReturn", 1)]
    [InlineData(LMGameDifficulty.Normal, LMFaction.Sons, "factionGaianChooseSpyReturn", 0)]
    [InlineData(LMGameDifficulty.Normal, LMFaction.Sons, "flatPlanetRailings", 0)]
    public void Every_game_has_a_deck_of_its_own(LMGameDifficulty difficulty, LMFaction faction, string card, int copies)
    {
        var game = Colony();
        (game.Difficulty, game.FactionID) = (difficulty, faction);

        Assert.Equal(copies, RandomEvents.Named(card)!.Place.Copies(game));
    }

    private LMGame Colony()
    {
        var game = world.Game();
        game.Cities.Add(new LMCity { SiteID = "city", Name = "Corwick", Population = 1000 });
        return game;
    }
}
