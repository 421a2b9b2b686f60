/*
 * Holds the project's own translation files to Program.Check and to the exact output of PoWriter,
 * then tries writing, reading and Rules.Faults on made-up entries. The first two tests read the
 * files in the project folder, so an edit there can fail them without any change of code.
 */
using System.Text;
using Oravine.Core;

namespace Oravine.Texts.Tests;

public class TranslationTests
{
    private readonly TextFiles files = new(Program.Root());

    [Fact]
    public void All_translations_keep_their_marks_and_all_texts_are_listed() => Assert.Empty(Program.Check(files));

    [Fact]
    public void Every_file_is_as_the_program_writes_it() => Assert.All(Language.All, language =>
    {
        var entries = files.Read(files.PathOf(language));

        // Write keeps entries with equal keys, so the comparison of whole files wouldn't show
        // them.
        Assert.Equal(entries.Count, entries.DistinctBy(entry => entry.Key).Count());
        Assert.Equal(File.ReadAllText(files.PathOf(language)), PoWriter.Write(language.Code, entries));
    });

    [Fact]
    public void Texts_survive_their_file()
    {
        // Write sorts by key, so these must stand in ordinal order to come back equal.
        PoEntry[] entries = [new("\n\n\"Quoted\"\t", "C:\\new\n", "# note\n"), new("one", "line\n"), new("open", "")];

        // The first entry read is the header that Write puts in front.
        Assert.Equal(entries, PoFile.Read(Encoding.UTF8.GetBytes(PoWriter.Write("de", entries))).Skip(1));
    }

    [Theory]
    [InlineData("%@ of %d", "%d von %@", true)]
    [InlineData("%@ of %d", "%2$d: %1$@", true)]
    [InlineData("%@ of %d", "%2$d: %2$@", false)]
    [InlineData("%@ of %d", "%1$@: %@", false)]
    [InlineData("%@ earned %@", "+%@", false)]
    [InlineData("%@%% full", "%@%% voll", true)]
    [InlineData("%@%% full", "%@% voll", false)]
    [InlineData("\n\nCost", "\nPreis", false)]
    [InlineData("Done in @time", "Fertig", false)]
    [InlineData("Done in @time", "", true)]
    public void Lost_marks_are_told(string key, string text, bool sound) =>
        Assert.Equal(sound, !Rules.Faults(new PoEntry(key, text)).Any());
}
