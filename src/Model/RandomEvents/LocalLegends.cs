using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>No city tells the same legend twice.</summary>
internal static class LocalLegends
{
    private static readonly ImmutableArray<(string Hero, string Catastrophe, string Legend)> Heroes =
    [
        ("a heroic firefighter", "a catastrophic industrial fire", "Heroic Firefighter"),
        ("a heroic engineer", "a massive structural collapse", "Heroic Engineer"),
        ("a heroic doctor", "a devastating pandemic", "Heroic Doctor"),
        ("a heroic nurse", "a devastating pandemic", "Heroic Nurse"),
        ("a heroic pilot", "a mid-flight engine failure", "Heroic Pilot"),
        ("a heroic engineer", "a terrible earthquake", "Heroic Engineer"),
    ];

    public static Happening? Draw(LMGame game, Chance chance)
    {
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        return chance.TRRand(2) switch
        {
            0 => city is LMMoon || game.CanSupportFauna() ? null : Legend("Local Legend: The Hiker", [], StringForKey("The Hiker"),
                StringForKey("%@ is buzzing with rumors that a person, or something very much like one, has been seen walking the surface without "
                    + "any protection. By now everybody knows somebody who has met the so-called \"Hiker\": a recluse, human or alien, who has "
                    + "learned to survive alone out there on %@.", city.Name, game.LocalizedPlanetName())),
            1 => city is LMMoon || game.AirPressure <= 300 ? null : Legend("Local Legend: Stone Face", [], StringForKey("Faces in a Storm"),
                StringForKey("During an intense dust storm, over a dozen travelers saw a huge face of stone, carved into the mountains near %@. When "
                    + "the sky cleared they went back with cameras and drones, but nobody has been able to find it again.", city.Name)),
            _ => city.Population <= 1000 ? null : Hero(),
        };

        Happening? Hero()
        {
            var (hero, catastrophe, legend) = chance.Any(Heroes);
            return Legend("Local Legend: %@", [legend], StringForKey("Hero of the Hour"), chance.TRRand(1) == 1
                ? StringForKey("%@ is buzzing with news of %@ who saved hundreds of lives during %@. The city is already collecting money for a "
                    + "statue in his honor, and we expect his name to be a part of the local culture for generations.",
                    city.Name, StringForKey(hero), StringForKey(catastrophe))
                : StringForKey("%@ is buzzing with news of %@ who saved hundreds of lives during %@. The city is already collecting money for a "
                    + "statue in her honor, and we expect her name to be a part of the local culture for generations.",
                    city.Name, StringForKey(hero), StringForKey(catastrophe)));
        }

        Happening? Legend(string mark, string[] words, string title, string text) =>
            city.Effects.EntryWithNameInAnyLanguage(mark, words) is not null ? null : new(title, text)
            {
                Effect = () => city.Effects.Leave(game, StringForKey(mark, [.. words.Select(word => StringForKey(word))])),
            };
    }
}
