using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>The road to a world's victory, which takes twenty culture points. It reads the game anew each time.</summary>
public sealed class VictoryTrack(LMGame game)
{
    /// <summary>On Expert, a point may be spent every two hours.</summary>
    private const int TicksBetweenPoints = 3600, TicksPerMinute = 30;

    private TrackStory Story => TrackStories.Of(game);

    /// <summary>Whether the world has a story of its own.</summary>
    private bool IsTold => Story != TrackStories.Independence && Story != TrackStories.Unity;

    public string Start => StringForKey(Story.Start);
    public string End => StringForKey(Story.End);

    /// <summary>From 0 to 1, and never quite empty.</summary>
    public double Progress => Math.Max(0.01, game.Independence);

    /// <summary>What victory requires, in one sentence. Whoever has won isn't asked for it again.</summary>
    public string Sentence => (game.HasBeenVictorious, VictoryGoal.Of(game)) switch
    {
        (true, _) => StringForKey("You have led this world to victory.\nWhat becomes of it now is up to you."),
        (_, { } goal) => StringForKey("To achieve victory, spend 20 Culture Points toward %@,\nand %@.", StringForKey(Story.Term), goal.Text),
        _ => StringForKey("To achieve victory,\nspend 20 Culture Points toward %@.", StringForKey(Story.Term)),
    };

    public string PointsText => game.CulturePointsAvailable() == 1
        ? StringForKey("1 CULTURE POINT AVAILABLE")
        : StringForKey("%d CULTURE POINTS AVAILABLE", NumberText.Of(game.CulturePointsAvailable()));

    /// <summary>Empty when there is no point left to earn.</summary>
    public string NextPointText => game.CultureNextThreshold() is > 0 and var people
        ? StringForKey("Next Point: %@ population", LMConstants.LMFormatPopulation(people))
        : "";

    // How the player is asked for a point.

    public bool CanSpend => game.CulturePointsAvailable() >= 1 && game.CulturePointsUntilIndependence() >= 1;

    public string Title => StringForKey(Story.Title);
    public string Text => IsTold ? StringForKey(Story.Summary) : StringForKey(Story.Summary, VictoryCondition.TextFor(game));

    public string Answer(int points = 1)
    {
        if (points == 1) return StringForKey(Story.Answer);

        var percent = NumberText.Of(points * LMGame.IndependencePerPoint * 100);
        return Story == TrackStories.Unity ? StringForKey("+%@%% Unity", percent) : StringForKey("+%@%% Independence", percent);
    }

    /// <summary>How many may be spent at once. Where a story is told, it goes step by step.</summary>
    public int MostPoints
    {
        get
        {
            var most = IsTold || game.Difficulty == LMGameDifficulty.Expert ? 1 : game.CulturePointsUntilIndependence();
            return Math.Min(most, game.CulturePointsAvailable());
        }
    }

    /// <summary>On Expert, why the next point can't be spent yet.</summary>
    public Popup? Wait()
    {
        if (TicksToWait <= 0) return null;

        var minutes = (int)MathF.Round(MathF.Max(1, TicksToWait / (float)TicksPerMinute));
        return new Popup(StringForKey("Expert Mode"), StringForKey(
            "In Expert mode, only 1 Culture Point may be spent toward victory every two hours.\n\nYour next point will be available in %d %@.",
            NumberText.Of(minutes), StringForKey(minutes == 1 ? "minute" : "minutes")), game.FactionIcon());
    }

    /// <summary>Before the last point of a simulation: what it has taught. <paramref name="confirmed"/> may then spend it.</summary>
    public Popup? LastQuestion(Action confirmed) => Story != TrackStories.Simulation || game.CulturePointsUntilIndependence() != 1
        ? null
        : new Popup(StringForKey("Are You Sure?"), StringForKey(
            "After this point is spent, the latest Zavurad Oviruz simulation will be complete. The lessons you have taught the terraforming A.I. "
            + "will be incorporated permanently into its memory.\n\n%@\n\nAre you sure you want to finish the simulation now?",
            StringForKey(Verdict())),
            "Icon_Oviruz", null, new PopupButton(StringForKey("Confirm"), confirmed), new PopupButton(StringForKey("Cancel")))
        {
            Size = (580, 275),
        };

    /// <summary>All the points or none. What they bring to light is told at once.</summary>
    public Purchase Spend(int points = 1)
    {
        if (game.Paused || game.TutorialStep < Tutorial.CultureFrom || points < 1 || TicksToWait > 0) return Purchase.NotPossible;
        if (points > game.CulturePointsAvailable()) return Purchase.TooExpensive;
        if (points > MostPoints) return Purchase.NotPossible;

        var story = Story;
        for (; points > 0; points--) game.ChangeCultureIndependence(LMGame.IndependencePerPoint);
        if (story == TrackStories.Plague && Story == TrackStories.Cure) TellOfPlague();

        game.UpdateMissions();
        game.SaveGame();
        game.Surroundings.Events.AdjustTrackCustomEvent("planet.progress", new() { ["action"] = "planet_level_up" });
        return Purchase.Done;
    }

    /// <summary>Now and then, whether to remind a new player of this track. To be drawn when culture opens and after a spent point.</summary>
    public bool DrawReminder() => game.CultureSpent > 0 && game.CultureSpent % 5 == 0 && game.Independence < 0.1f && CanSpend
        && game.Surroundings.Account.VictoryHistory.History.Count == 0 && game.Surroundings.Chance.TRRandPercent(50);

    private long TicksToWait => game.Difficulty == LMGameDifficulty.Expert
        ? TicksBetweenPoints - (game.Increments - game.LastIndependenceIncrement)
        : 0;

    private string Verdict()
    {
        if (game.IsParadiseForFaction(LMFaction.Sons))
        {
            return game.PlanetName is "Vaalbara" or "Rodinia" or "Cambria"
                ? "Currently your simulation favors Red, and advocates the preservation of the planet against terraforming efforts, regardless of "
                    + "human habitability."
                : "Currently your simulation favors Zodo, and advocates the preservation of the planet against terraforming efforts, regardless of "
                    + "human habitability.";
        }

        return game.IsParadiseForFaction(LMFaction.Gaians)
            ? "Currently your simulation favors Duruv, and advocates the terraformation of the planet to human ideals, regardless of its original "
                + "nature."
            : "Currently your simulation does not favor either side of the terraforming debate, teaching the A.I. neither to terraform completely "
                + "nor to avoid it outright.";
    }

    private void TellOfPlague() => game.Surroundings.Screens.Show(new Popup(StringForKey("The Fate of Lethe"), StringForKey(
        "While digging through a mountainside village on the outskirts of Neo Tokyo, your scientists have made a major discovery: the frozen "
        + "body of one of the original settlers, preserved in the ice. They rush it to a lab for tests, and what they discover is absolutely "
        + "horrifying.\n\nA form of infection, apparently native to Lethe, which slowly but inexorably eats away at higher brain function. "
        + "Similar in symptoms to Alzheimer's but with a much shorter timeframe, the infection seems to have utterly destroyed the original "
        + "Lethe colony, as settlers simply wandered away from their homes and died of exposure, their bodies consumed in the wilds of the "
        + "local biosphere.\n\nYou've placed a quarantine around the planet, but that won't hold forever: you need a cure, and you need it now."),
        game.FactionIcon())
    {
        Size = (580, 250),
    });
}
