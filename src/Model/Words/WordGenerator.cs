using Oravine.Core;

namespace Oravine.Model;

/// <summary>
/// Pronounceable words that nobody has heard before, in lower case. The grammar "names" is for places and worlds,
/// "species" for living things.
/// </summary>
public sealed class WordGenerator(string grammarName, Chance chance)
{
    private const int ShortestKey = 4;

    // A rule lists its choices; a choice is a row of rules and letters.
    private static readonly Dictionary<string, string[]> Shared = new()
    {
        ["name"] = ["nameStart,nameMiddle0to3,nameEnd"],
        ["nameStart"] = ["nsCons,nsVowel", "nsVowel"],
        ["nameMiddle"] = ["nmCons,nmVowel"],
        ["nameEnd"] = ["neCons,neVowel", "neCons", "neCons"],
    };

    private static readonly Dictionary<string, string[]> Names = new(Shared)
    {
        ["nameMiddle0to3"] =
            ["nameMiddle", "nameMiddle", "nameMiddle", "nameMiddle,nameMiddle", "nameMiddle,nameMiddle"],
        ["nsCons"] = ["b", "d", "g", "gr", "k", "l", "m", "n", "p", "r", "s", "st", "t", "th", "v", "z"],
        ["nmCons"] =
            ["b", "d", "f", "g", "gr", "k", "l", "ll", "m", "n", "p", "r", "rs", "s", "st", "t", "th", "v", "w", "z"],
        ["neCons"] = ["d", "l", "n", "nt", "r", "s", "t"],
        ["nsVowel"] = ["a", "e", "i", "o", "u"],
        ["nmVowel"] = ["a", "e", "i", "o", "u"],
        ["neVowel"] = ["a", "e", "ey", "i", "o", "oi", "u", "y"],
    };

    private static readonly Dictionary<string, string[]> Species = new(Shared)
    {
        ["nameMiddle0to3"] =
            ["nameMiddle", "nameMiddle", "nameMiddle", "nameMiddle", "nameMiddle,nameMiddle"],
        ["nsCons"] = ["b", "d", "g", "gr", "l", "m", "n", "p", "ph", "r", "s", "sph", "st", "t", "tr", "v"],
        ["nmCons"] =
            ["b", "c", "d", "f", "g", "gr", "l", "m", "n", "p", "r", "rs", "s", "st", "t", "th", "tr", "v"],
        ["neCons"] = ["ns", "ns", "ns", "ns", "nx", "r", "s", "x"],
        ["nsVowel"] = ["a", "ae", "e", "iu", "o"],
        ["nmVowel"] = ["a", "e", "i", "o", "u", "y"],
        ["neVowel"] = ["a", "ae", "e", "i", "o", "u"],
    };

    private readonly Dictionary<string, string[]> grammar = grammarName switch
    {
        "names" => Names,
        "species" => Species,
        _ => throw new ArgumentException($"No grammar \"{grammarName}\""),
    };

    /// <summary>Of a species, in two words.</summary>
    public static string ScientificName(Chance chance)
    {
        var words = new WordGenerator("species", chance);
        return Profanity.Decent(() => $"{words.Name().CapitalizedString()} {words.Name()}");
    }

    public string Name() => ReplaceKey("name");

    /// <summary>Words out a row of rules and letters, from left to right.</summary>
    public string ReplaceKey(string input)
    {
        if (input.Contains(',')) return string.Concat(input.Split(',').Select(ReplaceKey));
        if (input.Length < ShortestKey) return input;

        var choices = grammar[input];
        return ReplaceKey(choices.Length == 1 ? choices[0] : choices[chance.TRRand(choices.Length - 1)]);
    }
}
