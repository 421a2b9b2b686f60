using System.Collections.Frozen;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>Translations that arrive with the definition of a limited-time event, written as "English" = "translation";</summary>
public sealed class EventTexts
{
    private const string Between = "\" = \"";

    private Table table = new("", FrozenDictionary<string, string>.Empty);

    /// <summary>For <see cref="LMLocalization.EventTexts"/>. They know no languages.</summary>
    public string? Find(string key)
    {
        var source = OVRemoteResources.Instance.LimitedTimeEvents.LteLocalization;
        if (source != table.Source) table = new(source, Read(source));
        return table.Texts.GetValueOrDefault(key);
    }

    private static FrozenDictionary<string, string> Read(string source)
    {
        var texts = new Dictionary<string, string>();
        foreach (var piece in source.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (piece.Trim('"').Split(Between, StringSplitOptions.RemoveEmptyEntries) is [var key, var text]) texts[key] = text;
            else Log.Write($"LTE Localization Parsing Error: {piece}");
        }

        return texts.ToFrozenDictionary();
    }

    private sealed record Table(string Source, FrozenDictionary<string, string> Texts);
}
