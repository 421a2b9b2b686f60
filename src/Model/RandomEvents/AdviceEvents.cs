using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Voices that speak to the player himself.</summary>
internal static class AdviceEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("otherDidYouKnowTips", DeckPlace.Usual(), Tip),
        new("otherHistoricalEarthsHacker", new DeckPlace(HackerCopies), Hacker.Draw),
    ];

    /// <summary>Whoever has accepted so many offers knows where they come from.</summary>
    private const int WellKnownCalls = 5;

    private static readonly ImmutableArray<(Func<LMGame, bool> IsOfUse, string Text)> Tips =
    [
        (Always,
            "You can change the timeframe of the Stats screen! Tap the per-minute figure at the bottom of a panel, and it counts by the hour, and "
            + "then by the day.\n\nWhere something moves by less than one a minute, the screen takes the longer timeframe by itself."),
        (game => game.HasCompletedTutorial, // until then the guide keeps the player here
            "Why stop at one world? You can play several at the same time! Tap the planet's name at the top of the screen, choose another world "
            + "from the list of galaxies, and start a game there.\n\nTo go from one to the next, tap the small planet at the top right, then the "
            + "gear, and then Switch Games."),
        (Always,
            "Dismissed a popup before you could read it? It isn't lost! Random events and notifications are kept in the Event Log.\n\nTo open "
            + "it, tap the small planet at the top right, and then the clock at the bottom of the screen."),
        (Always,
            "Not sure what to do next? Tap Assignment at the right edge of the main screen! It shows your current missions, and what each of them "
            + "still needs.\n\nIf there are several, you can pin one: it then stands below the date."),
        (Always,
            "Proud of your world? Take its picture! Tap the small planet at the top right, and then the arrow that points out of a box.\n\nThere you "
            + "can turn the planet and move its sun, hide the stars, and lay all kinds of facts about your world over the picture."),
        (Always,
            "Water in Oravine can exist in three states: as a liquid, as ice and as vapor. It depends on the temperature.\n\nKeep an eye on Frozen "
            + "in Ice and Vapor in Atmosphere on the Water page of the Stats screen. When the temperature changes fast, enough of it can melt or "
            + "rain down to flood your whole world!"),
        (Always,
            "Different worlds in Oravine come in different sizes! Earth is larger than Mars, and Mars is larger than the Moon.\n\nA large world "
            + "takes more work until people can live on it. A small one leaves less room for cities and outposts."),
        (game => game.Difficulty == LMGameDifficulty.Normal,
            "The Soletta (in the Satellites section) isn't just good for a pleasant climate. If your world has been flooded, let it freeze the water "
            + "into ice, and build your cities anew on dry land!"),
        (game => game.VideosWatched < WellKnownCalls,
            "Somebody is calling! Now and then a ship flies past your planet, and a round button with a dish appears beside it.\n\nTap it for an "
            + "Incoming Transmission, which may bring you free Lumora Points or more credits for a while. Nobody minds if you don't answer."),
        (game => game.Independence <= 0.2,
            "Victory in Oravine is achieved by declaring independence from Earth. Spend your Culture Points in the top section of the Culture "
            + "screen: with 20 of them, and with your faction's own goal achieved, you win the game!"),
        (Always,
            "You can pause the game at any time! Tap the small planet at the top right, and then the Pause button at the bottom left. The "
            + "Control Panel behind the gear can do it, too.\n\nIt costs nothing, and there is no limit: your world will wait for you."),
        (game => game.Surroundings.CouldUseCloud(),
            "Your worlds can follow you to another computer! Tap the small planet at the top right, then the gear, and sign in under Cloud "
            + "Save.\n\nFrom then on the game keeps them safe in the cloud by itself."),
    ];

    private static Happening? Tip(LMGame game, Chance chance)
    {
        var isBeginner = game.Difficulty == LMGameDifficulty.Beginner || game.Surroundings.Account.CountGames() <= 1;
        if (!isBeginner) return null;

        var tip = Tips.Where(tip => tip.IsOfUse(game)).ToList().RandomObject(chance).Text;
        return new(StringForKey("Did You Know?"), StringForKey(tip)) { IsLarge = true, IsNoted = false, Picture = "Icon_Outpost" };
    }

    private static bool Always(LMGame game) => true;

    private static int HackerCopies(LMGame game)
    {
        if (!game.IsInBundle(LMWorldBundle.HistoricalEarths)) return 0;
        return game.Difficulty == LMGameDifficulty.Expert ? 2 : 1;
    }
}
