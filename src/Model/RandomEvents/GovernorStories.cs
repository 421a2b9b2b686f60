/*
 * Writes one piece of news about the governor of a random city. Draw picks the city, collects the
 * names that the stories need and lets a random number choose the story. Monuments and Breakfasts
 * supply the words that vary within two of them. None of the happenings has an Effect, a Gain or
 * an answer, so they are there to be read and change nothing in the game.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What the papers write about a city's governor.</summary>
internal static class GovernorStories
{
    /// <summary>
    /// The chosen dish stands alone between quotation marks as the governor's answer, so singular
    /// and plural can be mixed freely. The entries are keys, translated only when one is drawn.
    /// </summary>
    private static readonly ImmutableArray<string> Breakfasts = Fate.SmallWords(
        "pancakes", "oatmeal", "yogurt", "congee", "omelettes", "cinnamon rolls", "doughnuts", "toast", "muffins", "croissants", "bread and cheese",
        "breakfast sandwich", "banchan", "cake", "miso", "steak and eggs", "roasted sweet potatoes", "ice cream", "breakfast burrito", "waffles",
        "fresh fruit", "protein shakes", "bagels and cream cheese", "cereal", "hardboiled eggs", "sausage", "natto", "churros and hot chocolate",
        "croque monsieur", "kedgeree", "masala dosa", "arepas", "zopf", "black coffee");

    public static Happening? Draw(LMGame game, Chance chance)
    {
        // A governor of type Unknown gives no story, because each of the texts has to name the
        // governor. No second city is tried.
        if (game.RandomCity(includeMoons: true) is not { } city || city.Governor(game).Type == LMGovernorType.Unknown) return null;

        // The governor's name comes from the rule as a key and is translated here once for all
        // stories, while the names of city and planet are used as they come.
        string name = city.Name, governor = StringForKey(city.Governor(game).Rule.Name), planet = game.LocalizedPlanetName();
        // Each branch returns, so once a governor is found there is always a story. Placeholders
        // are filled from left to right, and the stories name city, governor and planet in
        // different orders, so the arguments have to move along when a sentence is rearranged.
        switch (chance.TRRand(6))
        {
            case 0:
                // The choice depends on the game's faction: for Gaians it is a cathedral or an
                // arboretum. The story uses the word twice, so it is drawn once and kept.
                var monument = StringForKey(Monuments(game.FactionID).RandomObject(chance));
                return new(StringForKey("In Their Honor"),
                    StringForKey("The citizens of %@ are delighted to unveil their new %@, named after %@. The %@ stands for all that they hope for "
                        + "on %@, and on its opening day even the weather was in a good mood.", name, monument, governor, monument, planet));
            case 1:
                return new(StringForKey("What's In a Name?"),
                    StringForKey("Citizens of %@ have taken such a liking to the name of %@ that it has come back into fashion. Midwives report that "
                        + "every third newborn on %@ is now named after our governor.", name, governor, planet));
            case 2:
                return new(StringForKey("Greasy Spoon"),
                    StringForKey("A local restaurant has become quite the tourist attraction since %@ was seen there with a food journalist, "
                        + "ordering the signature dish and wiping the plate clean. The citizens of %@ have booked every table for months to "
                        + "come.", governor, name));
            case 3:
                return new(StringForKey("Breakfast of Champions"),
                    StringForKey("In a recent light-hearted interview, %@ was asked about breakfast. The answer: \"%@!\" The citizens of %@ were "
                        + "delighted, and by the end of the week the dish had become a favorite all across %@.",
                        governor, StringForKey(Breakfasts.RandomObject(chance)), name, planet));
            case 4:
                return new(StringForKey("Relief Aid"),
                    StringForKey("After a particularly devastating industrial accident that left hundreds of people without a home, %@ was among the "
                        + "first to arrive, handing out water and comforting the victims. Weeks later it became known who had quietly paid for their "
                        + "long-term care. No governor has ever been more popular.", governor));
            case 5:
                return new(StringForKey("Behind the Scenes"),
                    StringForKey("A documentary discussing the life of %@ with footage that nobody had seen before has been released. At the "
                        + "premiere the citizens of %@ rose from their seats and applauded until the credits were over.", governor, name));
            default:
                return new(StringForKey("Bestseller"),
                    StringForKey("A new book written by %@ has been sold out within minutes. The printers work through the night, and whoever wants "
                        + "to have a say at dinner must have read it: no home on %@ is complete without a copy.", governor, planet));
        }
    }

    /// <summary>
    /// Any faction without an arm of its own gets the shopping mall or the bank, so a new faction
    /// works here without an entry.
    /// </summary>
    private static ImmutableArray<string> Monuments(LMFaction faction) => faction switch
    {
        LMFaction.Gaians => Fate.SmallWords("cathedral", "arboretum"),
        LMFaction.Sons => Fate.SmallWords("factory complex", "heavy freighter"),
        LMFaction.UNSA => Fate.SmallWords("library", "hospital"),
        _ => Fate.SmallWords("shopping mall", "bank"),
    };
}
