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
    public static TextTable Read(string folder, Language language) => new(language, PoFile.Read(FileOf(folder, language)));

    /// <summary>A single text of a language that the player doesn't read, in a tenth of the time.</summary>
    public static string? Find(string key, string folder, Language language) => PoFile.Find(key, FileOf(folder, language));

    private static byte[] FileOf(string folder, Language language)
    {
        if (folder == "") return [];

        try
        {
            return File.ReadAllBytes(Path.Combine(folder, language.Name + ".po"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Texts in {language.Name}", error);
            return [];
        }
    }
}
