/*
 * Strikes a city with a quake whose magnitude decides everything else. Draw picks the city and the
 * magnitude, and from them gets a Damage: a text, the facilities hit with their remaining levels,
 * and the dead. Minor and Major work out the middle range, while the weakest and the strongest
 * quakes are settled in Draw itself. The game changes only when the Effect applies that Damage, so
 * text and outcome agree.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Small quakes are frequent, great ones rare.</summary>
internal static class Earthquake
{
    private const int FewestCities = 4;

    /// <param name="Hits">The facilities struck, with the levels that are left of them. From 0 on they are gone.</param>
    private sealed record Damage(string Text, List<(LMFacility Facility, int Level)> Hits, double Killed = 0);

    public static Happening? Draw(LMGame game, Chance chance)
    {
        // Moons take part in the draw, but one that is drawn ends the event instead of leading to
        // another pick.
        if (game.Cities.Count < FewestCities || game.RandomCity(includeMoons: true) is not { } city || city is LMMoon) return null;

        // The root favors small quakes. Of the numbers 1 to 64, the 28 from 37 up give less than
        // 4, and 1 alone gives 9, which destroys the city; 16 gives 10 - 4 = 6, a Major one.
        var magnitude = 10 - MathF.Sqrt(chance.TRRandBetween(1, 64));
        var damage = magnitude switch
        {
            < 4 => new(StringForKey("While some citizens felt the shaking, it went largely unnoticed."), []),
            < 5 => new(StringForKey("A few people experienced damage to unsecured items, but no significant property damage has been reported."), []),
            < 6 => Minor(game, chance, city),
            < 7 => Major(chance, city, level => level - 1, kills: false),
            < 8 => Major(chance, city, level => level < 3 ? 0 : chance.TRRandBetween(1, level - 1), kills: true),
            < 9 => Major(chance, city, level => level < 4 ? 0 : 1, kills: true),
            _ => new Damage(
                StringForKey("The world is in mourning as %@, home to %@ people, has been completely destroyed.",
                    city.Name, NumberText.Of(city.Population)),
                city.Facilities.ConvertAll(facility => (facility, 0)), city.Population),
        };

        return new(StringForKey("Rumble & Roll"),
            StringForKey("An unexpected %@quake has struck near %@, measuring %.1f on the Richter scale. %@",
                WorldOf(game), city.Name, NumberText.Of(magnitude, 1), damage.Text))
        {
            Effect = () =>
            {
                foreach (var (facility, level) in damage.Hits) facility.ChangeLevelMax(game, level);
                city.ChangePopulation(-damage.Killed);
                // Homes are cleared along with the last inhabitant.
                if (city.Population == 0) city.Habitations = 0;
            },
        };
    }

    /// <summary>English makes one word of world and quake.</summary>
    private static string WorldOf(LMGame game) => LMLocalization.Language == Core.Language.English
        ? game.LocalizedPlanetName().ToLowerInvariant()
        : game.LocalizedPlanetName();

    private static Damage Minor(LMGame game, Chance chance, LMCity city)
    {
        // Facilities at Level 1 are passed over, so a minor quake doesn't destroy any. If the city
        // has no other, the text speaks of repairs and nothing is hit.
        if (city.Facilities.ShuffledCopy(chance).Find(facility => facility.LevelMax > 1) is not { } hit)
            return new(StringForKey("Some minor damage was reported to a few structures, but repairs are already underway."), []);

        var level = hit.LevelMax - 1;
        return new(
            StringForKey("Some minor damage was done to the Level %@ %@, which has dropped its rating to Level %@.",
                hit.Numeral(), hit.Name(game), TRConstants.StringWithRomanNumeral(level)),
            [(hit, level)]);
    }

    /// <summary>Strikes every second facility.</summary>
    /// <param name="left">The level that is left of another.</param>
    private static Damage Major(Chance chance, LMCity city, Func<int, int> left, bool kills)
    {
        // ToList fixes the draws. Without it, each pass over the hits would roll again, and the
        // counts, the text and the effect would disagree.
        var hits = city.Facilities.Where(_ => chance.TRRand(1) == 1).Select(facility => (facility, Math.Max(0, left(facility.LevelMax)))).ToList();
        var destroyed = hits.Count(hit => hit.Item2 == 0);
        var damaged = hits.Count - destroyed;
        // The cap matters in tiny cities, where the lower bound of 2 may exceed the population.
        var killed = kills ? Math.Min(Math.Round(city.Population), chance.People(2, 0.25 * city.Population)) : 0;

        var text = damaged == 1
            ? StringForKey("Significant damage was done to 1 facility")
            : StringForKey("Significant damage was done to %d facilities", NumberText.Of(damaged));
        // One destroyed facility has its own wording, while zero shares the plural.
        var end = (destroyed, kills) switch
        {
            (1, false) => StringForKey(", and 1 was destroyed entirely."),
            (_, false) => StringForKey(", and %d were destroyed entirely.", NumberText.Of(destroyed)),
            (1, true) => StringForKey(", 1 was destroyed entirely, and %@ people were killed.", NumberText.Of(killed)),
            _ => StringForKey(", %d were destroyed entirely, and %@ people were killed.", NumberText.Of(destroyed), NumberText.Of(killed)),
        };
        return new(text + end, hits, killed);
    }
}
