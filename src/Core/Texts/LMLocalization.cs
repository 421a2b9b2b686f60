using System.Collections.Concurrent;

namespace Oravine.Core;

/// <summary>Every text that the player reads is asked for here by its English wording.</summary>
public static class LMLocalization
{
    private static readonly Lock Gate = new();
    private static string folder = "";
    private static Func<string?> load = () => Language.English.Name;
    private static Action<string> store = _ => { };
    private static volatile TextTable? table;

    /// <summary>Names given in another language are looked for in all of them, often several at once.</summary>
    private static readonly ConcurrentDictionary<(string Key, string Language), string> others = [];

    /// <summary>Texts that arrive with limited-time events: asked for what the language's table lacks.</summary>
    public static Func<string, string?>? EventTexts { get; set; }

    /// <summary>The language itself: its marks in numbers, its dates and capitals.</summary>
    public static Language Language => Table().Language;

    /// <summary>Says where the translations lie and where the player's choice is kept. Before that, all is English.</summary>
    public static void Open(string textsFolder, Func<string?> loadChoice, Action<string> storeChoice)
    {
        lock (Gate) (folder, load, store, table) = (textsFolder, loadChoice, storeChoice, null);
        others.Clear();
    }

    /// <summary>To be called once another choice is stored: the next text is looked up in that language.</summary>
    public static void ForgetLanguage() => table = null;

    public static string CurrentLanguage() => Language.Name;

    public static bool CurrentLanguageIsLatinBased() => Language.IsLatinBased;

    /// <summary>This edition starts in Simplified Chinese on every computer whose language the game speaks.</summary>
    public static string SystemLanguage() => SystemLanguage(DeviceLanguage.Code());

    /// <param name="code">As in "de"; empty when the computer does not say.</param>
    public static string SystemLanguage(string code)
    {
        if (code == "" || Language.All.Any(language => language.Code[..2] == code)) return Language.ChineseSimplified.Name;

        Log.Write("Language not supported so setting default language to english");
        return Language.English.Name;
    }

    /// <summary>The text in the current language, or the key itself, with the values in their places.</summary>
    public static string StringForKey(string? key, params ReadOnlySpan<string> variables)
    {
        if (string.IsNullOrEmpty(key)) return "";

        var texts = Table();
        var text = texts.Find(key);
        if (text == null && texts.Language != Language.English) text = EventTexts?.Invoke(key);
        var filled = Placeholders.Fill(string.IsNullOrEmpty(text) ? key : text, texts.Language.WithOwnBlanks(variables));
        return variables.IsEmpty ? filled : texts.Language.Smooth(filled);
    }

    /// <summary>The bare text in a given language, as the list of languages shows it.</summary>
    public static string StringForKeyAndLanguage(string key, string language)
    {
        var texts = Table();
        return texts.Language.Name == language
            ? texts.Find(key) ?? key
            : others.GetOrAdd((key, language), static asked => TextTable.Find(asked.Key, folder, Language.Named(asked.Language)) ?? asked.Key);
    }

    private static TextTable Table()
    {
        if (table is { } ready) return ready;

        lock (Gate) return table ??= TextTable.Read(folder, Language.Named(Choice()));
    }

    private static string Choice()
    {
        if (load() is { Length: > 0 } chosen) return chosen;

        var first = SystemLanguage();
        store(first);
        return first;
    }
}
