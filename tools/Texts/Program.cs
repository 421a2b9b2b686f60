/*
 * Command-line upkeep of the game's translation files: the first argument picks the task, the
 * second may name a language or a folder. Main finds the project through Root, hands that folder
 * to TextFiles and leaves the reading and writing of translations to it. Check and Root also serve
 * the tests, which expect Check to yield nothing. The exit code is 1 for faults found or arguments
 * that fit no case, otherwise 0.
 */
using Oravine.Core;

namespace Oravine.Texts;

public static class Program
{
    private const string Usage = """
        merge [LANGUAGE]       collects the game's texts and adds the new ones to the language's file, or to all of them
        missing [LANGUAGE]     prints what is not translated, as a file to fill in; without a name, into Simplified Chinese
        take LANGUAGE FILE     puts the translations of such a file into the language's own
        take FOLDER            does so with every file there that is named after a language
        unused [drop]          lists translations of texts that nobody looks up any more, or takes them out of all files
        check                  tells translations that lost a mark or are missing, and texts that are new since the last merge

        Languages are named as their files in assets/texts.
        """;

    public static int Main(string[] args)
    {
        var files = new TextFiles(Root());
        // Null stands both for no second argument and for one that matches no language, so the
        // cases below count the arguments too: "merge" alone means all languages, while "merge"
        // with a misspelt name ends at the usage text.
        var named = Language.All.FirstOrDefault(language => language.Name == args.ElementAtOrDefault(1));

        switch (args)
        {
            case ["merge", .. var names] when names.Length == 0 || named != null:
                files.Save(files.TemplatePath, "", files.Template());
                foreach (var language in named == null ? Language.All : [named])
                {
                    // Merge adds missing texts with an empty translation, and Missing still counts
                    // those, so the number printed includes the ones just added.
                    files.Merge(language);
                    Console.WriteLine($"{files.Missing(language).Count()} texts are not translated into {language.Name}.");
                }

                return 0;
            case ["missing", .. var names] when names.Length == 0 || named != null:
                var asked = named ?? Language.ChineseSimplified;
                Console.Write(PoWriter.Write(asked.Code, files.Missing(asked)));
                return 0;
            case ["take", _, var file] when named != null:
                files.Take(named, file);
                return 0;
            case ["take", var folder] when Directory.Exists(folder):
                // A language without a file in the folder reads as an empty list, so its present
                // translations stay.
                foreach (var language in Language.All) files.Take(language, files.PathOf(language, folder));
                return 0;
            case ["unused"] or ["unused", "drop"]:
                foreach (var (language, unused) in files.Unused())
                {
                    unused.ForEach(entry => Console.WriteLine($"{language.Name}: {entry.Key}"));
                    if (args is [_, "drop"]) files.Drop(language, unused);
                }

                return 0;
            case ["check"]:
                var faults = Check(files).ToList();
                faults.ForEach(Console.WriteLine);
                return faults.Count == 0 ? 0 : 1;
            default:
                Console.WriteLine(Usage);
                return 1;
        }
    }

    public static IEnumerable<string> Check(TextFiles files)
    {
        var listed = files.Read(files.TemplatePath).Select(entry => entry.Key).ToHashSet();
        var unlisted = files.Template().Where(entry => !listed.Contains(entry.Key)).Select(entry => $"Not in the template: {entry.Key}");

        // Only entries in a language's file are looked at, so a new text is told as untranslated
        // once merge has put it there.
        return unlisted.Concat(
            from language in Language.All
            from entry in files.Read(files.PathOf(language))
            from fault in entry.Text == "" ? ["Not translated"] : Rules.Faults(entry)
            select $"{language.Name}: {fault}: {entry.Key} = {entry.Text}");
    }

    /// <summary>The folder of the whole project, from wherever in it the program is called.</summary>
    public static string Root()
    {
        // The search starts where the built program lies, not in the working directory, so the
        // build output must stay inside the project. Above the topmost folder Parent is null,
        // which ends the loop.
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder != null && !File.Exists(Path.Combine(folder.FullName, "Oravine.slnx"))) folder = folder.Parent;
        return folder?.FullName ?? throw new DirectoryNotFoundException("Not inside the project.");
    }
}
