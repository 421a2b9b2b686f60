using System.Collections.Frozen;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>Translations that arrive with the definition of a limited-time event, written as "English" = "translation";</summary>
public static class EventTexts
{
    private const string Between = "\" = \"";

    /// <summary>What isn't a pair is left out, and the log says so.</summary>
    public static FrozenDictionary<string, string> Read(string source)
    {
        var texts = new Dictionary<string, string>();
        foreach (var piece in source.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (piece.Trim('"').Split(Between, StringSplitOptions.RemoveEmptyEntries) is [var key, var text]) texts[key] = text;
            else Log.Write($"LTE Localization Parsing Error: {piece}");
        }

        return texts.ToFrozenDictionary();
    }
}
