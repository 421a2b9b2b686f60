using System.Collections.Immutable;
using System.Text.RegularExpressions;

namespace Oravine.Core;

/// <summary>
/// In many languages some worlds have an article, which may melt into the word before it: "auf dem Mars", "sulla Luna". No translation
/// begins a sentence with a world, where no such word stands.
/// </summary>
internal sealed record WorldArticles(string Language, string Worlds, Dictionary<string, string> Words)
{
    // "Terra Nova" and "Luna Base" are cities.
    private static readonly ImmutableArray<WorldArticles> All =
    [
        new("de", "Mars|Mond|Merkur", new() { ["auf"] = "auf dem", ["über"] = "über dem", ["von"] = "vom", ["nach"] = "zum", ["mit"] = "mit dem" }),
        new("de", "Erde|Venus", new() { ["auf"] = "auf der", ["über"] = "über der", ["von"] = "von der", ["nach"] = "zur", ["mit"] = "mit der" }),
        new("fr", "Terre|Lune", new() { ["sur"] = "sur la", ["vers"] = "vers la", ["de"] = "de la", ["avec"] = "avec la" }),
        new("es", "Tierra|Luna(?! Base)", new()
        {
            ["en"] = "en la", ["sobre"] = "sobre la", ["hacia"] = "hacia la", ["de"] = "de la", ["a"] = "a la", ["con"] = "con la",
        }),
        new("it", "Terra(?! Nova)|Luna(?! Base)", new()
        {
            ["su"] = "sulla", ["di"] = "della", ["da"] = "dalla", ["a"] = "alla", ["con"] = "con la", ["per"] = "per la", ["verso"] = "verso la",
        }),
        new("pt", "Terra(?! Nova)|Lua", new() { ["em"] = "na", ["de"] = "da", ["a"] = "à", ["para"] = "para a", ["com"] = "com a" }),
    ];

    private readonly string bare = $@"\b(?i:{string.Join('|', Words.Keys)})(?= (?:{Worlds})\b)";

    /// <summary>What a language needs, once for all its texts.</summary>
    public static ImmutableArray<WorldArticles> Of(string language) => [.. All.Where(row => row.Language == language)];

    public string SetIn(string text) => Regex.Replace(text, bare, found =>
    {
        var word = Words[found.Value.ToLowerInvariant()];
        return char.IsUpper(found.Value[0]) ? word.CapitalizedString() : word;
    });
}
