/*
 * Supplies the events for worlds in DeckPlace.FlatPlanet as a table of draw functions. Each gets
 * the game and a source of chance, and returns a finished Happening, or null when the event
 * doesn't fit the game. Four are news only, written as lambdas in the table; Cats also costs the
 * player a facility. Drawing just builds the text: the loss waits in Effect until the happening is
 * carried out.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>News from a world with an edge.</summary>
internal static class FlatPlanetEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("flatPlanetExpeditionToEdge", DeckPlace.FlatPlanet, (game, _) => new(StringForKey("To The Edge"),
            StringForKey("An intrepid group of explorers have begun a trip to the Edge of the World.\n\nOutfitted with gear for climbing the ice "
                + "wall, they aim to be among the only humans to stand on the rim of %@.", game.LocalizedPlanetName()))),
        new("flatPlanetGlobalists", DeckPlace.FlatPlanet, (game, _) => new(StringForKey("Globalists"),
            StringForKey("An eccentric celebrity has begun trying to spread the idea that the world is a sphere. The 'Globalists', as the followers "
                + "call themselves, have become the laughingstock of both surfaces of %@.", game.LocalizedPlanetName()))),
        new("flatPlanetCatAstrophe", DeckPlace.FlatPlanet, Cats),
        new("flatPlanetRailings", DeckPlace.FlatPlanet, (game, _) => new(StringForKey("Safety Measures"),
            StringForKey("After a tragic accident at the Edge of the World, people from all across %@ are pushing for new legislation to build a "
                + "safety railing around the planet's rim, to prevent anyone from falling off again.", game.LocalizedPlanetName()))),
        new("flatPlanetDigToChina", DeckPlace.FlatPlanet, (game, _) => !game.CanSupportFauna() ? null : new(StringForKey("The Hole"),
            StringForKey("After being told to go play outside, a class of schoolchildren took their shovels and dug a hole right through to the "
                + "other side of the world. Experts are checking whether %@ will hold together.\n\nMeanwhile travelers have discovered the shortcut, "
                + "and the children have begun to charge a toll.", game.LocalizedPlanetName()))),
    ];

    private static Happening? Cats(LMGame game, Chance chance)
    {
        // Only Expert games lose a facility this way, and a game in which no enabled facility is
        // found gets no event.
        if (game.RandomFacility(isDisabled: false) is not { } facility || game.Difficulty != LMGameDifficulty.Expert) return null;

        return new(StringForKey("Cat-Astrophe"),
            StringForKey("In a shocking turn of events, millions of cats from all across %@ have spontaneously come together to push our Level %@ %@ "
                + "in %@ off the edge of the world!", game.LocalizedPlanetName(), facility.Numeral(), facility.Name(game), facility.CityName(game)))
        {
            // Level, name and city are already written into the text above when this runs, so the
            // story can still name the facility after it has left the city.
            Effect = () => facility.RemoveFromCity(game),
        };
    }
}
