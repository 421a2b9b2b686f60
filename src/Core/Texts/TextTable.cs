namespace Oravine.Core;

/// <summary>All translations into one language, by their English text.</summary>
public sealed class TextTable
{
    private readonly Dictionary<string, string> texts;

    public TextTable(Language language, IReadOnlyCollection<PoEntry> entries)
    {
        Language = language;
        texts = new(entries.Count);
        foreach (var entry in entries)
            if (entry.Text != "") texts[entry.Key] = entry.Text;
    }

    public Language Language { get; }

    /// <summary>Nothing where the text is not translated.</summary>
    public string? Find(string key) => texts.GetValueOrDefault(key);

    /// <summary>
    /// Reads the language's file; that of English only holds what reads otherwise than its key. Without one, everything stays as the keys say.
    /// </summary>
    /// <param name="folder">Of all languages' files, or nothing.</param>
    public static TextTable Read(string folder, Language language)
    {
        if (folder == "") return new TextTable(language, []);

        try
        {
            return new TextTable(language, PoFile.Read(File.ReadAllBytes(Path.Combine(folder, language.Name + ".po"))));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Texts in {language.Name}", error);
            return new TextTable(language, []);
        }
    }
}
