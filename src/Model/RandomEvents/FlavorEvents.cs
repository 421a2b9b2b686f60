/*
 * Gives cities lasting marks of culture: communities, games, styles and ways of speaking. The
 * table All ties each event to a draw function, two of which live in GovernorStories and
 * LocalLegends. The functions here pick a random city, moons included, return null if there is
 * none, and otherwise build a Happening whose Effect writes a mark into city.Effects.
 * Architecture, Cuisine and Fashion share NewStyle, which adds the Effect to the text they supply.
 * Speech reads the marks of earlier draws, so its outcome depends on what has been left in the
 * city before.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Small stories, after which a city isn't quite like any other.</summary>
internal static class FlavorEvents
{
    /// <summary>
    /// The functions are stored, not called, while this table is built. They read the lists below
    /// only when an event is drawn, so it does no harm that those are initialized after it.
    /// </summary>
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("flavorCulturalHotspot", DeckPlace.Usual(), Community),
        new("flavorGovernorEvent", DeckPlace.Usual(), GovernorStories.Draw),
        new("flavorLocalLegend", DeckPlace.Usual(), LocalLegends.Draw),
        new("flavorOlympicGames", DeckPlace.Usual(), Games),
        new("flavorUniqueArchitectureStyle", DeckPlace.Usual(), Architecture),
        new("flavorUniqueCuisine", DeckPlace.Usual(), Cuisine),
        new("flavorUniqueFashion", DeckPlace.Usual(), Fashion),
        new("flavorUniquePatternOfSpeech", DeckPlace.Usual(), Speech),
    ];

    /// <summary>
    /// Word goes into the city's mark and Text into the news, so a single draw keeps the two in
    /// agreement. Both are keys for StringForKey, and the bracket in "Average (games)" is part of
    /// the key.
    /// </summary>
    private static readonly ImmutableArray<(string Word, string Text)> Outcomes =
    [
        ("Triumph",
            "From its breathtaking opening ceremony to the incredible feats of athleticism on display, this event will go down in history as a "
            + "triumph!"),
        ("Success", "With tight planning and creative execution, this was a particularly successful competition."),
        ("Average (games)", "While the competition was entertaining enough, audiences largely agreed that overall it was an unremarkable event."),
        ("Disappointment", "Unfortunately, a series of delays and frustrations resulted in the entire event being something of a disappointment."),
        ("Disaster",
            "After being rocked by a series of major scandals and embarrasments, though, this competition will go down in history as a particularly "
            + "infamous event."),
    ];

    /// <summary>
    /// Name becomes the mark left in the city. Basis completes the sentence after "with an emphasis
    /// on", so it has to be a phrase in lower case without a full stop.
    /// </summary>
    private static readonly ImmutableArray<(string Name, string Basis)> Styles =
    [
        ("Brutal Architecture Style", "rough surfaces and uncomfortable edges"),
        ("Elegant Architecture Style", "clean lines and elegant curves"),
        ("Classical Architecture Style", "stone surfaces and geometric proportions"),
        ("Modern Architecture Style", "fashionable lines and open layouts"),
        ("Opulent Architecture Style", "expensive materials and hyper-detailing"),
        ("Industrial Architecture Style", "unrefined edges and exposed elements"),
        ("Artistic Architecture Style", "colorful patterns and experimental forms"),
        ("Cozy Architecture Style", "comforting enclosures and communal spaces"),
        ("Quaint Architecture Style", "pastel colors and small-town designs"),
        ("Professional Architecture Style", "clean lines and straightforward layouts"),
        ("Futuristic Architecture Style", "seamless surfaces and hidden light sources"),
    ];

    /// <summary>
    /// Basis follows "based on" in the middle of a sentence here, so a new entry has to read well
    /// in that place.
    /// </summary>
    private static readonly ImmutableArray<(string Name, string Basis)> Cuisines =
    [
        ("Elegant Local Cuisine", "expensive ingredients and complex compositions"),
        ("Classical Local Cuisine", "old-fashioned flavors re-imagined"),
        ("Artistic Local Cuisine", "unexpected flavors and creative presentations"),
        ("Spicy Local Cuisine", "exotic spices and intense flavors"),
        ("Bland Local Cuisine", "uninteresting flavors used in boring ways"),
        ("Heavy Local Cuisine", "heavy ingredients and dense flavors"),
        ("Light Local Cuisine", "light and airy ingredients"),
        ("Comforting Local Cuisine", "full flavors that evoke home and comfort"),
        ("Simple Local Cuisine", "common ingredients in straightforward recipes"),
    ];

    private static readonly ImmutableArray<(string Name, string Basis)> Fashions =
    [
        ("Elegant Local Fashion", "perfectly-tailored clothes and subtle cosmetics"),
        ("Sexy Local Fashion", "seductive colors and scandalous reveals"),
        ("Boring Local Fashion", "drab colors worn in unflattering ways"),
        ("Psychedelic Local Fashion", "intense colors and wild patterns"),
        ("Formal Local Fashion", "expensive materials and professional designs"),
        ("Casual Local Fashion", "relaxed designs and comfortable materials"),
        ("Conservative Local Fashion", "dark colors and modest layers"),
        ("Intense Local Fashion", "surprising patterns and counter-culture messaging"),
        ("Rugged Local Fashion", "practical materials and utilitarian designs"),
        ("Excessive Local Fashion", "opulent materials and extravagant designs"),
    ];

    /// <summary>
    /// Each fills the gap after "described as". The choice colors the news only: the mark is "Local
    /// Accent" whichever is drawn.
    /// </summary>
    private static readonly ImmutableArray<string> Accents =
    [
        "harsh and guttural", "light and melodious", "quick and airy", "slow and drawling", "warm and friendly", "cold and aloof",
        "precise and clear", "soft and gentle",
    ];

    private static Happening? Community(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        // With at least one native village the choice is made from Communities.WithNatives instead
        // of Communities.All. Each entry is a pair: the description goes into the news, the name
        // into the city's mark.
        var (description, name) = chance.Any(game.Natives.Villages.Count > 0 ? Communities.WithNatives : Communities.All);
        return new(StringForKey("Cultural Hotspot"),
            StringForKey("A recent influx of immigrants into %@ have formed %@. Mixing local traditions with their own, these settlers have enriched "
                + "the native landscape and left a permanent mark on the culture of %@.", city.Name, StringForKey(description), city.Name))
        {
            Effect = () => city.Effects.Leave(game, StringForKey(name)),
        };
    }

    private static Happening? Games(LMGame game, Chance chance)
    {
        // The host needs more than 10,000 people, so a city of exactly 10,000 is refused, and the
        // game needs at least four cities. Only the one drawn city is tested: if it is too small,
        // no other is tried and the event is off.
        if (game.RandomCity(includeMoons: true) is not { Population: > 10_000 } city || game.Cities.Count < 4) return null;

        var (word, text) = Outcomes.RandomObject(chance);
        // Read once, so that the news and the mark carry the same year and planet name although
        // the mark is written later, in Effect.
        string year = $"{game.CurrentYear()}", planet = game.LocalizedPlanetName();
        return new(StringForKey("Spirit of Competition"),
            StringForKey("The %d %@ Games has taken place in %@!\n\n%@", year, planet, city.Name, StringForKey(text)))
        {
            // The mark is made of year, planet and outcome, as in "2300 Mars Games: Triumph". With
            // the year in it, games of different years leave different marks.
            Effect = () => city.Effects.Leave(game, StringForKey("%d %@ Games: %@", year, planet, StringForKey(word))),
        };
    }

    /// <summary>
    /// Supplies the wording alone. NewStyle picks the city and the style, and hands over the basis
    /// already translated.
    /// </summary>
    private static Happening? Architecture(LMGame game, Chance chance) => NewStyle(game, chance, Styles, (city, basis) => new(
        StringForKey("Building the Future"),
        StringForKey("A new style of architecture is developing in %@, with an emphasis on %@. Visitors already photograph the first buildings from "
            + "every side, and before long nobody will be able to think of %@ without it.", city.Name, basis, city.Name)));

    private static Happening? Cuisine(LMGame game, Chance chance) => NewStyle(game, chance, Cuisines, (city, basis) => new(
        StringForKey("Local Flavor"),
        StringForKey("A new style of cuisine has developed in %@, based on %@. Already a staple of the local diet, it is becoming popular elsewhere "
            + "on %@ as well and we expect it to spread to other worlds soon!", city.Name, basis, game.LocalizedPlanetName())));

    private static Happening? Fashion(LMGame game, Chance chance) => NewStyle(game, chance, Fashions, (city, basis) => new(
        StringForKey("In Style"),
        StringForKey("A new sense of fashion is spreading in %@, based on %@. At first seen as a passing fad, it is quickly becoming a staple on "
            + "catwalks and shops across %@, and even on other worlds as well!", city.Name, basis, game.LocalizedPlanetName())));

    /// <summary>A city may come back to a style, but has it once.</summary>
    private static Happening? NewStyle(
        LMGame game, Chance chance, ImmutableArray<(string Name, string Basis)> styles, Func<LMCity, string, Happening> tell)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        var (name, basis) = styles.RandomObject(chance);
        // The with expression copies the happening that tell returns and sets its Effect, so an
        // Effect set within tell would be replaced. LeaveOnce gets the untranslated name, whereas
        // the calls of Leave in this class pass translated text.
        return tell(city, StringForKey(basis)) with { Effect = () => city.Effects.LeaveOnce(game, name) };
    }

    /// <summary>An accent becomes a dialect, and that a language.</summary>
    private static Happening? Speech(LMGame game, Chance chance)
    {
        // These keys are both the headline of a stage and the mark by which later draws recognize
        // it. If one is renamed, the mark that a city got under the old name is no longer found,
        // and its speech falls back a stage.
        const string Accent = "Local Accent", Dialect = "Local Dialect", OwnLanguage = "Local Language";
        // A language is the last stage, so a city that has one gets no more news of this kind. Has
        // may use city here because the || reaches it only after a city was found.
        if (game.RandomCity(includeMoons: true) is not { } city || Has(OwnLanguage)) return null;

        // Stages are tested from the highest down. Nothing here removes the earlier marks, so a
        // city with a dialect may still carry its accent, and asking for the accent first would
        // announce the dialect again and never reach the language.
        if (Has(Dialect))
        {
            // Only this last step brings a Culture Point. The with adds it to what Stage has built
            // and leaves the Effect as it is.
            return Stage(OwnLanguage, StringForKey(
                "It's official: the local dialect of %@ has been classified as a language of its own! Children learn it in school, poets already "
                + "swear by it, and it has been adopted as one of the official languages of %@.\n\nSuch a landmark in the development of our culture "
                + "earns us a free Culture Point.", city.Name, game.LocalizedPlanetName())) with { Gain = new(CulturePoints: 1) };
        }

        // A city without any of the marks ends up in the second branch. If four draws in a row hit
        // the same new city, it gets an accent, a dialect, a language and then nothing.
        return Has(Accent)
            ? Stage(Dialect, StringForKey(
                "As the people of %@ continue to grow together, their accent has evolved into a dialect of its own, with words and turns of phrase "
                + "that are heard nowhere else. Foreigners understand about half of it, and nod politely at the rest.", city.Name))
            : Stage(Accent, StringForKey(
                "The citizens of %@ have begun to develop a recognizable regional accent, a pattern of speech that is being described as %@. This "
                + "unique accent is already becoming a part of the local identity of %@.",
                city.Name, StringForKey(Accents.RandomObject(chance)), city.Name));

        // The search isn't tied to the current language, so a mark can be found by its key
        // whatever language it was left in.
        bool Has(string stage) => city.Effects.EntryWithNameInAnyLanguage(stage) is not null;

        // The title is used in two forms: translated as the headline, and as the bare key for
        // LeaveOnce, which is the same key that Has asks for later.
        Happening Stage(string title, string text) => new(StringForKey(title), text)
        {
            Effect = () => city.Effects.LeaveOnce(game, title),
        };
    }
}
