using System.Collections.Immutable;
using System.Text.RegularExpressions;

namespace Oravine.Core;

/// <summary>
/// In many languages some worlds have an article, which may melt into the word before it: "auf dem Mars", "sulla Luna". So have parts of the
/// Earth. No translation begins a sentence with a world, where no such word stands.
/// </summary>
internal sealed record WorldArticles(string Language, string Worlds, Dictionary<string, string> Words)
{
    // "Terra Nova" and "Luna Base" are cities.
    private static readonly ImmutableArray<WorldArticles> All =
    [
        new("de", "Mars|Mond|Merkur", new() { ["auf"] = "auf dem", ["über"] = "über dem", ["von"] = "vom", ["nach"] = "zum", ["mit"] = "mit dem" }),
        new("de", "Erde|Venus", new() { ["auf"] = "auf der", ["über"] = "über der", ["von"] = "von der", ["nach"] = "zur", ["mit"] = "mit der" }),
        new("fr", "Terre|Lune", new() { ["sur"] = "sur la", ["vers"] = "vers la", ["de"] = "de la", ["avec"] = "avec la" }),
        new("fr", "Afrique|Amérique|Asie|Europe de|Océanie", new() { ["à"] = "en" }),
        new("fr", "Moyen-Orient", new() { ["à"] = "au", ["de"] = "du" }),
        new("es", "Tierra|Luna(?! Base)", new()
        {
            ["en"] = "en la", ["sobre"] = "sobre la", ["hacia"] = "hacia la", ["de"] = "de la", ["a"] = "a la", ["con"] = "con la",
        }),
        new("it", "Terra(?! Nova)|Luna(?! Base)", new()
        {
            ["su"] = "sulla", ["di"] = "della", ["da"] = "dalla", ["a"] = "alla", ["con"] = "con la", ["per"] = "per la", ["verso"] = "verso la",
        }),
        new("it", "Africa|America|Asia|Europa o|Medio Oriente|Oceania", new() { ["a"] = "in" }),
        new("pt", "Terra(?! Nova)|Lua", new()
        {
            ["em"] = "na", ["de"] = "da", ["a"] = "à", ["para"] = "para a", ["com"] = "com a", ["sobre"] = "sobre a",
        }),
        new("pt", "América|Ásia|Europa Ocidental|Oceania", new() { ["em"] = "na", ["de"] = "da", ["a"] = "à" }),
        new("pt", "Leste|Norte|Oriente Médio|Sul", new() { ["em"] = "no", ["de"] = "do", ["a"] = "ao" }),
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
