/*
 * Checks two ways into a PO file: Read, which returns the entries in order, and Find, which looks
 * up the translation of one key in the raw bytes.
 */
namespace Oravine.Core.Tests;

public class PoFileTests
{
    [Fact]
    public void Reads_entries_with_comments_marks_and_several_lines()
    {
        // Raw strings keep backslashes, so the reader has to resolve the escapes; \\n in the file
        // is a backslash and an n, not a line break.
        var file = """
            msgid ""
            msgstr "Language: de\n"

            # from the title screen
            #, no-c-format
            msgid "Say \"Hi\"\t\\n"
            msgstr ""
            "Sag\n"
            "\"Hallo\""
            msgid "later"
            msgstr ""
            """u8;

        PoEntry[] expected =
        [
            new("", "Language: de\n"),
            new("Say \"Hi\"\t\\n", "Sag\n\"Hallo\"", "# from the title screen\n#, no-c-format\n"),
            new("later", ""),
        ];
        Assert.Equal(expected, PoFile.Read(file));
    }

    /// <summary>
    /// An untranslated entry gives null here, whereas Read keeps it as an empty string. Yes isn't
    /// found because the entry's quotes belong to its key.
    /// </summary>
    [Theory]
    [InlineData("\"Yes\"", "Ja")]
    [InlineData("Over two lines", "Auf zwei Zeilen")]
    [InlineData("later", null)]
    [InlineData("Yes", null)]
    public void A_single_text_is_found_wherever_it_stands(string key, string? text) => Assert.Equal(text, PoFile.Find(key, """
        msgid ""
        msgstr "Language: de\n"

        msgid "\"Yes\""
        msgstr "Ja"

        msgid ""
        "Over "
        "two lines"
        msgstr "Auf zwei Zeilen"

        msgid "later"
        msgstr ""
        """u8));
}
