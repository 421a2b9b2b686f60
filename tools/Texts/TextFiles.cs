using Oravine.Core;

namespace Oravine.Texts;

/// <summary>The files of translations, and the list of all texts that the game shows.</summary>
public sealed class TextFiles(string root)
{
    private readonly string folder = Path.Combine(root, "assets/texts");

    public string TemplatePath => Path.Combine(folder, "template.pot");

    public string PathOf(Language language) => PathOf(language, folder);

    public string PathOf(Language language, string inFolder) => Path.Combine(inFolder, language.Name + ".po");

    public List<PoEntry> Read(string path) =>
        File.Exists(path) ? PoFile.Read(File.ReadAllBytes(path)).Where(entry => entry.Key != "").ToList() : [];

    /// <summary>Every text in use, with the files that hold it as comments.</summary>
    public List<PoEntry> Template()
    {
        var texts = Collector.Collect(root);
        foreach (var language in Language.All) texts.TryAdd(language.Name, []);
        foreach (var line in File.ReadLines(Path.Combine(root, "tools/Texts/exceptions.txt")))
        {
            var text = line.Length > 2 ? line[2..].Replace("\\n", "\n") : "";
            if (line.StartsWith("+ ")) texts.TryAdd(text, []);
            if (line.StartsWith("- ")) texts.Remove(text);
        }

        return texts.Select(text => new PoEntry(text.Key, "", string.Concat(text.Value.Select(file => $"#: {file}\n")))).ToList();
    }

    public void Save(string path, string languageCode, IEnumerable<PoEntry> entries) =>
        File.WriteAllText(path, PoWriter.Write(languageCode, entries));

    /// <summary>What is translated stays, used or not: other work may need it. Of the rest, only what is in use.</summary>
    public void Merge(Language language)
    {
        var translated = Read(PathOf(language)).Where(entry => entry.Text != "");
        Save(PathOf(language), language.Code, [.. translated, .. Missing(language).Select(entry => entry with { Comments = "" })]);
    }

    /// <summary>Translations from another file in place of those that stand here.</summary>
    public void Take(Language language, string path)
    {
        var fresh = Read(path).Where(entry => entry.Text != "").ToDictionary(entry => entry.Key);
        var kept = Read(PathOf(language)).Where(entry => !fresh.ContainsKey(entry.Key));
        Save(PathOf(language), language.Code, kept.Concat(fresh.Values.Select(entry => entry with { Comments = "" })));
    }

    /// <summary>By language, what is translated although the game doesn't look it up.</summary>
    public IEnumerable<(Language Language, List<PoEntry> Entries)> Unused()
    {
        var shown = Template().Select(entry => entry.Key).ToHashSet();
        return Language.All.Select(language => (language, Read(PathOf(language)).FindAll(entry => !shown.Contains(entry.Key))));
    }

    public void Drop(Language language, IEnumerable<PoEntry> entries) =>
        Save(PathOf(language), language.Code, Read(PathOf(language)).Except(entries));

    /// <summary>An English text is its own translation. That language's file only holds the few that read otherwise.</summary>
    public IEnumerable<PoEntry> Missing(Language language)
    {
        if (language == Language.English) return [];

        var translated = Read(PathOf(language)).Where(entry => entry.Text != "").Select(entry => entry.Key).ToHashSet();
        return Template().Where(entry => !translated.Contains(entry.Key));
    }
}
