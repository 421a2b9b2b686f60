using System.Collections.Frozen;
using System.Globalization;
using System.Text;

namespace Oravine.Core;

/// <summary>Finds questions by what a player types. Every word must stand in them, if only as a part of a longer one.</summary>
public sealed class FAQSearch
{
    /// <summary>Words that tell nothing about the matter, and the same in Chinese, letter by letter.</summary>
    private static readonly FrozenSet<string> Common = """
        a about above across after again against all almost alone along already also although always among an and another any anybody
        anyone anything anywhere are area areas around as ask asked asking asks at away b back backed backing backs be became because
        become becomes been before began behind being beings best better between big both but by c came can cannot case cases certain
        certainly clear clearly come could d did differ different differently do does done down downed downing downs during e each early
        either el end ended ending ends enough even evenly ever every everybody everyone everything everywhere f face faces fact facts
        far felt few find finds first for four from full fully further furthered furthering furthers g gave general generally get gets
        give given gives go going good goods got great greater greatest group grouped grouping groups h had has have having he her here
        herself high higher highest him himself his how however i if important in interest interested interesting interests into is it
        its itself j just k keep keeps kind knew know known knows l la large largely last later latest least less let lets like likely
        long longer longest m made make making man many may me member members men might more most mostly mr mrs much must my myself n
        necessary need needed needing needs never new newer newest next no nobody non noone not nothing now nowhere number numbers o of
        off often old older oldest on once one only open opened opening opens or order ordered ordering orders other others our out over
        p part parted parting parts per perhaps place places point pointed pointing points possible present presented presenting
        presents problem problems put puts q qu que quite r rather really right room rooms s said same saw say says second seconds see
        seem seemed seeming seems sees several shall she should show showed showing shows side sides since small smaller smallest so
        some somebody someone something somewhere state states still such sure t take taken than that the their them then there
        therefore these they thing things think thinks this those though thought thoughts three through thus to today together too took
        toward turn turned turning turns two u under until up upon us use used uses v very w want wanted wanting wants was way ways we
        well wells went were wh what when where whether which while who whole whose why will with within without work worked working
        works would x y year years yet you young younger youngest your yours z
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        .Concat("的了吗呢吧啊呀我你是有在和与就都也还要想请问怎么样如何什为哪这那个把被会能可以没不太很".Select(letter => $"{letter}"))
        .ToFrozenSet();

    /// <param name="query">As it was typed.</param>
    public FAQSearch(string query)
    {
        string[] words = [.. WordsOf(query.ToLowerInvariant()).Distinct()];
        string[] telling = [.. words.Where(word => !Common.Contains(word))];
        Terms = telling.Length > 0 ? telling : words;
    }

    /// <summary>What is looked for. Common words count only where there is nothing else.</summary>
    public IReadOnlyList<string> Terms { get; }

    /// <returns>The text with the first place of each term between the two marks; none unless all of them are in it.</returns>
    public string? Mark(string text, string before, string after)
    {
        var isFound = new bool[text.Length + 2];
        foreach (var term in Terms)
        {
            var start = text.IndexOf(term, StringComparison.OrdinalIgnoreCase);
            if (start < 0) return null;
            Array.Fill(isFound, true, start + 1, term.Length);
        }

        var marked = new StringBuilder();
        for (var i = 0; i <= text.Length; i++)
        {
            if (isFound[i + 1] != isFound[i]) marked.Append(isFound[i] ? after : before);
            if (i < text.Length) marked.Append(text[i]);
        }

        return marked.ToString();
    }

    /// <summary>Chinese and Japanese have no blanks: there each letter is a word.</summary>
    private static IEnumerable<string> WordsOf(string text)
    {
        var word = "";
        foreach (var letter in text.EnumerateRunes())
        {
            var isWord = IsWord(letter);
            if (word != "" && (isWord || !IsPart(letter)))
            {
                yield return word;
                word = "";
            }

            if (isWord) yield return $"{letter}";
            else if (IsPart(letter)) word += letter;
        }

        if (word != "") yield return word;
    }

    private static bool IsPart(Rune letter) => Rune.IsLetterOrDigit(letter) || letter.Value == '\'' || Rune.GetUnicodeCategory(letter) is
        UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;

    /// <summary>Kana and ideographs.</summary>
    private static bool IsWord(Rune letter) =>
        Rune.IsLetter(letter) && letter.Value is (>= 0x3040 and <= 0x30FF) or (>= 0x3400 and <= 0x9FFF) or (>= 0xF900 and <= 0xFAFF) or >= 0x20000;
}
