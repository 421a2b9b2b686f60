using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Something to see in a large city, which visitors pay for.</summary>
internal static class Attractions
{
    private const double LargeCity = 10_000;
    private const long YearsOfPioneers = 200;

    public static Happening? Draw(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { Population: > LargeCity } city) return null;

        var (name, planet, isMan) = (city.Name, game.LocalizedPlanetName(), chance.TRRand(1) == 1);
        switch (chance.Integer(0, 5))
        {
            case 0:
                var library = StringForKey("Great Library of %@", planet);
                return Opening(library, library, 5, 15, isMan
                    ? StringForKey("The richest man on %@, among other things a famous book collector, has died in %@. In his will, he allocated "
                        + "funds for the construction of an enormous library, the largest ever built on this planet. Once complete, this will "
                        + "transform %@ into a powerful center for cutting-edge thought and culture on %@.", planet, name, name, planet)
                    : StringForKey("The richest woman on %@, among other things a famous book collector, has died in %@. In her will, she allocated "
                        + "funds for the construction of an enormous library, the largest ever built on this planet. Once complete, this will "
                        + "transform %@ into a powerful center for cutting-edge thought and culture on %@.", planet, name, name, planet));
            case 1:
                return Opening(StringForKey("Lights, Camera, Action!"), StringForKey("Film Studio"), 15, 25, isMan
                    ? StringForKey("An enterprising young man has opened a film studio in %@. Having secured financial backing and demonstrating a "
                        + "clear vision, his first few releases have already been big hits! Without a doubt, this will help stimulate the %@ "
                        + "economy.",
                        name, name)
                    : StringForKey("An enterprising young woman has opened a film studio in %@. Having secured financial backing and demonstrating a "
                        + "clear vision, her first few releases have already been big hits! Without a doubt, this will help stimulate the %@ "
                        + "economy.",
                        name, name));
            case 2:
                var isFound = game.PlanetName != "Earth" && !game.IsInBundle(LMWorldBundle.HistoricalEarths); // by explorers
                if (!isFound || game.MissionYear() > YearsOfPioneers) return null;

                return Opening(StringForKey("Echoes of the Past"), StringForKey("%@ Museum", planet), 10, 20,
                    StringForKey("One of the original explorers to land on %@ has begun gathering artifacts from those early days after landfall, "
                        + "with plans to build a museum around the collection in %@. When it opens it should bring in some welcome revenue, as well "
                        + "as encouraging interest in the science behind space exploration.", planet, name));
            case 3:
                var park = StringForKey("Genetic Park");
                return Opening(park, park, 15, 25,
                    StringForKey("%@ is happy to announce the opening of its new Genetic Park, a sprawling tourist attraction featuring "
                        + "genetically-engineered specimens of extinct animal species, as well as creatures pulled from classical mythology and "
                        + "medieval fantasy. The park is already pulling in huge crowds, and we expect absolutely nothing to go wrong.", name));
            default:
                return Opening(StringForKey("Ready to Rumble"), StringForKey("Sports Stadium"), 5, 15,
                    StringForKey("Sports fans all across %@ are pouring into %@ for the opening of its brand new, state-of-the-art sports stadium, "
                        + "the largest ever built on %@. With such an incredible facility to enjoy, it's certain that %@ will be a worldwide sports "
                        + "hub for years to come.", planet, name, planet, name));
        }

        // The revenue lies between the two numbers, in tenths.
        Happening Opening(string title, string mark, int least, int most, string text)
        {
            var revenue = chance.TRRandBetween(least, most) / 10.0;
            return new(title, text) { Effect = () => city.Effects.Leave(game, mark, "money", revenue) };
        }
    }
}
