/*
 * Checks the track on which culture points are turned into progress toward a world's victory: its
 * words, its limits, the waiting time of experts and what spending sets off elsewhere. Most tests
 * take a game with a chosen number of points from the Game helper, wrap it in a VictoryTrack and
 * call Spend. The track changes the game it was given, so results are read from that game and from
 * the Reports, Popups and Delivered that TestWorld collects.
 */
namespace Oravine.Model.Tests;

public class VictoryTrackTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData("Mars", 0, "COLONY-INDEPENDENT", "toward Independence,\nand research", "The Road to Independence", "+15% Independence", 4)]
    [InlineData("Earth", 0, "DIVIDED-UNITED", "toward Unification,\nand", "The Road to Unification", "+15% Unity", 4)]
    [InlineData("Lethe", 0.3, "LANDFALL-INVESTIGATION", "toward Investigation,\nand", "The Lost Colony of Lethe", "", 1)]
    [InlineData("Lethe", 0.35, "LANDFALL-CURE", "toward the Cure,\nand", "The Race for a Cure", "", 1)]
    [InlineData("Huanca", 0.35, "LANDFALL-DECRYPTION", "toward Decryption.", "Decrypting the Device", "", 1)]
    [InlineData("Damu", 0, "LANDFALL-DECRYPTION", "toward Decryption.", "Emergency Decryption", "", 1)]
    [InlineData("Ultima", 0, "INITIALIZATION-COMPLETION", "toward Completion.", "Zavurad Oviruz", "", 1)]
    public void Each_world_has_its_own_road(
        string planet, double independence, string words, string sentence, string title, string answer, int most)
    {
        var game = Game(planet, points: 4, independence);
        game.FactionID = LMFaction.FFI;
        var track = new VictoryTrack(game);

        // With four points at hand Mars and Earth offer all four at once, the other worlds only
        // one at a time.
        Assert.Equal((words, title, most), ($"{track.Start}-{track.End}", track.Title, track.MostPoints));
        Assert.Contains(sentence, track.Sentence);
        Assert.DoesNotContain("%@", track.Text);
        // Three points make 15%, thus 5% for each. Rows with an empty answer leave this unchecked.
        if (answer != "") Assert.Equal(answer, track.Answer(3));
    }

    [Theory]
    [InlineData(LMFaction.Gaians, 5)]
    [InlineData(LMFaction.Sons, 4)]
    [InlineData(LMFaction.UNSA, 0)]
    [InlineData(LMFaction.Horizon, 0)]
    [InlineData(LMFaction.FFI, 0)]
    public void A_factions_goal_is_shown_as_it_is_judged(LMFaction faction, int zones)
    {
        var game = Game("Mars", points: 0);
        game.SetupPlanetSpecifics();
        game.FactionID = faction;
        game.Cities.Add(new LMCity { Population = 250_000_000 });
        (game.Money, world.Surroundings.Fleet.FleetData.TotalResources) = (0, 500_000);
        var goal = VictoryGoal.Of(game)!;

        Assert.Equal(zones, goal.Zones.Length);
        // The zones shown must be met together exactly when the game judges the goal as met. UNSA
        // and Horizon have no zones but a progress, here one half: for UNSA 250 million people are
        // half of 500 million. The progress of FFI is not checked.
        if (zones > 0) Assert.Equal(game.MeetsFactionVictoryRequirement(), goal.Zones.All(zone => zone.IsMet));
        else if (faction != LMFaction.FFI) Assert.Equal(0.5, goal.Progress);
    }

    [Fact]
    public void Points_are_spent_together_or_not_at_all()
    {
        var game = Game("Mars", points: 7, independence: 0.8);
        var track = new VictoryTrack(game);

        // From 0.8 to 1 there is room for four steps of 0.05. Five points could be paid but lead
        // past the end, so they are NotPossible; eight are more than the seven at hand, and that
        // is judged first, so they are TooExpensive.
        Assert.Equal((4, Purchase.NotPossible, Purchase.TooExpensive), (track.MostPoints, track.Spend(5), track.Spend(8)));
        // A refused purchase must leave both the points and the independence untouched, with no
        // part of it carried out.
        Assert.Equal((7, 0.8), (game.CulturePointsAvailable(), game.Independence));

        Assert.Equal(Purchase.Done, track.Spend(4));
        Assert.Single(world.Reports, "planet_level_up");
        // Three points are left over, but the road is at its end, so it is no longer money that
        // stands in the way.
        Assert.Equal((3, false, Purchase.NotPossible), (game.CulturePointsAvailable(), track.CanSpend, track.Spend()));

        game.CultureBonus = 0;
        // Without points the answer is TooExpensive even at the end of the road, which shows again
        // that the price is judged before the room.
        Assert.Equal(Purchase.TooExpensive, new VictoryTrack(game).Spend());
    }

    [Theory]
    [InlineData(0, 120)]
    [InlineData(3525, 2)] // two and a half
    [InlineData(3599, 1)]
    [InlineData(3600, null)]
    public void Experts_wait_two_hours_for_the_next_point(long ticks, int? minutes)
    {
        var game = Game("Mars", points: 3);
        (game.Difficulty, game.Increments) = (LMGameDifficulty.Expert, 100_000);
        // The two hours are 3600 ticks, so a tick is two seconds. After 3525 ticks 75 are left,
        // which is 150 seconds or two and a half minutes, told as 2. With a single tick left the
        // text still says 1 and not 0.
        game.LastIndependenceIncrement = game.Increments - ticks;
        var track = new VictoryTrack(game);

        // The expected phrase ends with "minute" so that it fits the singular and the plural.
        if (minutes is null) Assert.Null(track.Wait());
        else Assert.Contains($" in {minutes} minute", track.Wait()!.Text);
        Assert.Equal(minutes is null ? Purchase.Done : Purchase.NotPossible, track.Spend());
    }

    [Fact]
    public void What_a_point_brings_to_light_is_told_once()
    {
        // Between 0.3 and 0.35 the road of Lethe passes from investigation to cure. Both points
        // are spent around that change, and only one popup with this title may come of it.
        var game = Game("Lethe", points: 3, independence: 0.3);
        var track = new VictoryTrack(game);
        track.Spend();
        track.Spend();

        Assert.Single(world.Popups, popup => popup.Title == "The Fate of Lethe");
    }

    [Fact]
    public void The_last_point_of_a_simulation_is_asked_for_twice()
    {
        var game = Game("Chibania", points: 2, independence: 0.9);
        game.SetupPlanetSpecifics();
        var track = new VictoryTrack(game);
        // At 0.9 two points are still missing, so the next one is not the last and there is
        // nothing to ask.
        Assert.Null(track.LastQuestion(() => { }));

        track.Spend();
        // The spending is handed over as an action for the question's first button, so the test
        // has to tap it before no point is missing any more.
        var question = track.LastQuestion(() => track.Spend())!;
        Assert.Contains("favors Zodo", question.Text); // nothing was changed
        question.Buttons[0].Tapped!();
        Assert.Equal(0, game.CulturePointsUntilIndependence());
    }

    /// <summary>However quickly the player goes on, no tick is needed between the guide's last words.</summary>
    [Fact]
    public void The_lessons_are_paid_for_once_the_first_point_is_spent()
    {
        var game = Game("Mars", points: 1);
        game.TutorialStep = TutorialStep.ExitCultureSection;
        game.Cities.Add(new LMCity { Population = 100, Habitations = 100 });
        game.Outposts.Add(new LMOutpost());

        new VictoryTrack(game).Spend();
        // The step moves on before the game has ticked once. The payment must therefore follow
        // from the point that was spent, not from finding ExitCultureSection at the next tick.
        game.TutorialStep = TutorialStep.GovernorWelcome;
        game.IncrementResources(1, 1);

        Assert.Contains("credits.5000000", world.Delivered);
    }

    /// <summary>
    /// CultureBonus sets the points at hand: with 7 here and CultureSpent at 100,
    /// CulturePointsAvailable gives 7. Setting the bonus to 0 later takes them away again.
    /// </summary>
    private LMGame Game(string planet, int points, double independence = 0)
    {
        var game = world.Game(planet);
        (game.CultureBonus, game.CultureSpent, game.Independence) = (points, 100, independence);
        return game;
    }
}
