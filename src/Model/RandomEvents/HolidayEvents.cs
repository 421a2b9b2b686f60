using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Seven days of the player's calendar have news of their own, and a present.</summary>
internal static class HolidayEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        .. Christmas.All,
        .. Halloween.All,
        .. LunarNewYear.All,
        .. NewYear.All,
        .. EarthDay.All,
        new("brakmoorLumoraPointsPresent", DeckPlace.On(2, 9), (_, _) => Present("Thanks For Playing!",
            "Today is February 9th, the anniversary of our very first project! Without players like you there would never have been a second one, "
            + "and Oravine would still be a drawing on a napkin.\n\nThank you for playing, and please accept 25 free Lumora Points!\n\n-Brakmoor "
            + "Entertainment", isNoted: true)),
        new("moonLandingGift", DeckPlace.On(7, 20), (game, _) => game.PlanetName == "Moon"
            ? Present("One Small Step",
                "When you got to the office today, a mysterious package was waiting on your desk. Once security had let go of it, you found 50 "
                + "Lumora Points and a note:\n\n\"Happy anniversary of the Moon landing, from Brakmoor Entertainment!\n\nP.S. You are playing right "
                + "where it happened, so there are 25 extra.\"",
                points: 50)
            : Present("One Small Step",
                "When you got to the office today, a mysterious package was waiting on your desk. Once security had let go of it, you found 25 "
                + "Lumora Points and a note:\n\n\"Happy anniversary of the Moon landing, from Brakmoor Entertainment!\"")),
    ];

    public enum Spot { City, Planet }

    /// <summary>A story that changes nothing.</summary>
    /// <param name="title">In English, to be looked up, like the <paramref name="text"/>.</param>
    /// <param name="places">What the text names, in its order.</param>
    public static RandomEvent Story(string name, DeckPlace day, bool isNoted, string title, string text, params ImmutableArray<Spot> places) =>
        new(name, day, (game, _) =>
        {
            if (game.RandomCity(includeMoons: true) is not { } city) return null;

            string[] names = [.. places.Select(place => place == Spot.City ? city.Name : game.LocalizedPlanetName())];
            return new(StringForKey(title), StringForKey(text, names)) { IsLarge = true, IsNoted = isNoted };
        });

    public static Happening Present(string title, string text, int points = 25, bool isNoted = false) => new(StringForKey(title), StringForKey(text))
    {
        IsLarge = true, IsNoted = isNoted, Gain = new(LumoraPoints: points),
    };
}
