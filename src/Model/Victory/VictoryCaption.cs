/*
 * Builds the text for a picture of the victory: a title by world, the date, and four or five lines
 * read from the game at the moment of the call.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What a picture of the victory says below the world's name.</summary>
public sealed record VictoryCaption(string Title, string Date, ImmutableArray<string> Lines)
{
    /// <summary>
    /// A policy shows its First side only above 0; at exactly 0 it shows the Second.
    /// </summary>
    public static VictoryCaption Of(LMGame game) => new(
        StringForKey(game.PlanetName switch
        {
            "Earth" => "Unification Achieved:",
            "Lethe" => "Plague Cured:",
            _ => game.IsTrappistWorld() ? "Victory Achieved:" : "Independence Achieved:",
        }),
        game.CurrentDate(),
        [
            game.LocalizedFactionName(),
            string.Join(" - ", PolicyRules.All.Select(policy => StringForKey((policy.Value(game) > 0 ? policy.First : policy.Second).Name))),
            StringForKey("Population: %@", NumberText.Of(game.Population())),
            StringForKey("Status: %@", StringForKey(game.HabitabilityDesc())),
            .. Rules(game),
        ]);

    /// <summary>What made it harder.</summary>
    private static IEnumerable<string> Rules(LMGame game)
    {
        // Empty names are dropped before the join, so Expert alone gives "Expert" and not "Expert
        // - ".
        var rules = string.Join(" - ",
            new[] { game.Difficulty == LMGameDifficulty.Expert ? "Expert" : "", game.IsUsingBiospheres ? "Biospheres" : "" }
                .Where(rule => rule != "").Select(rule => StringForKey(rule)));
        // Without rules nothing is yielded, which keeps an empty row out of the caption.
        if (rules != "") yield return rules;
    }
}
