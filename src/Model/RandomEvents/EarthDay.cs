/*
 * Offers the events of 22 April: a park, a treaty, a concert and a gift. Three of them need a city
 * to name and return null without one, while the gift can be given in any game. The park and the
 * treaty change the game through an Effect that leaves an entry with the city, whereas the concert
 * states its reward as a Gain. The date is checked by DeckPlace and not here.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

internal static class EarthDay
{
    /// <summary>
    /// Must stay above All, which reads it while static fields are being set in the order they are
    /// written.
    /// </summary>
    private static readonly DeckPlace Day = DeckPlace.On(4, 22);

    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("earthDayNationalPark", Day, Park),
        new("earthDayAgreement", Day, Agreement),
        new("earthDayConcert", Day, Concert),
        new("earthDayGift", Day, Gift),
    ];

    private static Happening? Park(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        // Serves both as the headline and as the name of the entry left with the city, so the
        // player can recognize one by the other.
        var title = StringForKey("National Park");
        return new(title, StringForKey("A new national park has opened near %@! It protects a landscape that is found nowhere but on %@, and the "
            + "first tourists are already spending money at its gates.", city.Name, game.LocalizedPlanetName()))
        {
            IsNoted = false,
            Effect = () => city.Effects.Leave(game, title, "money", 5),
        };
    }

    private static Happening? Agreement(LMGame game, Chance chance)
    {
        // A treaty to preserve the ecosystem needs a world that can support flora; elsewhere the
        // card comes to nothing.
        if (game.RandomCity(includeMoons: true) is not { } city || !game.CanSupportFlora()) return null;

        var title = StringForKey("The %@ Agreement", city.Name);
        return new(title, StringForKey("A new international treaty has been signed in %@, in which communities from all across %@ promise to "
            + "preserve their local ecosystem. The press already calls it the %@ Agreement, and our environmental effort will be the better for it.",
            city.Name, game.LocalizedPlanetName(), city.Name))
        {
            IsLarge = true, IsNoted = false,
            Effect = () =>
            {
                // Tested when the effect runs. A game that uses biospheres still gets the news,
                // but no biomass entry.
                if (!game.IsUsingBiospheres) city.Effects.Leave(game, title, "biomass", 20);
            },
        };
    }

    private static Happening? Concert(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        var planet = game.LocalizedPlanetName();
        return new(StringForKey("We Are The World"),
            StringForKey("A group of musicians and performers from across %@ have converged on %@ for a one-time-only concert to help raise "
                + "awareness of environmentalism and conservation efforts.\n\nNot only did it succeed in its original mission, the event ended up "
                + "being so popular that it left a permanent mark on the culture of %@, giving us a free Culture Point to "
                + "spend!", planet, city.Name, planet))
        {
            IsLarge = true, IsNoted = false, Gain = new(CulturePoints: 1),
        };
    }

    /// <summary>
    /// Earth and the worlds of the HistoricalEarths bundle get 50 points, the usual 25 and 25
    /// extra. The other branch names no number and relies on the default of Present, which has to
    /// agree with the 25 in its text. One of the two applies to any game, so this handler has no
    /// null to return.
    /// </summary>
    private static Happening Gift(LMGame game, Chance chance) => game.PlanetName == "Earth" || game.IsInBundle(LMWorldBundle.HistoricalEarths)
        ? HolidayEvents.Present("A Mysterious Package",
            "When you got to the office today, a mysterious package was waiting on your desk, wrapped in leaves. Inside you found 50 Lumora Points "
            + "and a note:\n\n\"Happy Earth Day, from Brakmoor Entertainment!\n\nP.S. It is your own planet's day, so there are 25 "
            + "extra.\"", points: 50)
        : HolidayEvents.Present("A Mysterious Package",
            "When you got to the office today, a mysterious package was waiting on your desk, wrapped in leaves. Inside you found 25 Lumora Points "
            + "and a note:\n\n\"Happy Earth Day, from Brakmoor Entertainment!\"");
}
