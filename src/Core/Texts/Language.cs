using System.Collections.Immutable;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Oravine.Core;

/// <summary>A language that the game can be shown in, and how it writes numbers and dates.</summary>
public sealed record Language(
    string Name, string Code, string GroupMark, string DecimalMark, string LongDate, string ShortTime, string MonthNames)
{
    private const string NoBreak = "\u00A0";
    private const string BetweenIdeographs = @"(?<=\p{IsCJKUnifiedIdeographs}) (?=\p{IsCJKUnifiedIdeographs})";

    public static readonly Language English = new("English", "en", ",", ".", "MMMM d, yyyy", "h:mm tt",
        "January February March April May June July August September October November December");

    public static readonly Language ChineseSimplified = new("ChineseSimplified", "zh-Hans", ",", ".", "yyyy年M月d日", "HH:mm",
        "一月 二月 三月 四月 五月 六月 七月 八月 九月 十月 十一月 十二月");

    public static readonly ImmutableArray<Language> All =
    [
        English,
        ChineseSimplified,
        new("ChineseTraditional", "zh-Hant", ",", ".", "yyyy年M月d日", "HH:mm", "1月 2月 3月 4月 5月 6月 7月 8月 9月 10月 11月 12月"),
        new("French", "fr", NoBreak, ",", "d MMMM yyyy", "HH:mm",
            "janvier février mars avril mai juin juillet août septembre octobre novembre décembre"),
        new("German", "de", ".", ",", "d. MMMM yyyy", "HH:mm",
            "Januar Februar März April Mai Juni Juli August September Oktober November Dezember"),
        new("Italian", "it", ".", ",", "d MMMM yyyy", "HH:mm",
            "gennaio febbraio marzo aprile maggio giugno luglio agosto settembre ottobre novembre dicembre"),
        new("Japanese", "ja", ",", ".", "yyyy年M月d日", "H:mm", "1月 2月 3月 4月 5月 6月 7月 8月 9月 10月 11月 12月"),
        new("Korean", "ko", ",", ".", "yyyy년 M월 d일", "H:mm", "1월 2월 3월 4월 5월 6월 7월 8월 9월 10월 11월 12월"),
        new("Portuguese", "pt", ".", ",", "d 'de' MMMM 'de' yyyy", "HH:mm",
            "janeiro fevereiro março abril maio junho julho agosto setembro outubro novembro dezembro"),
        new("Russian", "ru", NoBreak, ",", "d MMMM yyyy 'г.'", "HH:mm",
            "января февраля марта апреля мая июня июля августа сентября октября ноября декабря"),
        new("Spanish", "es", ".", ",", "d 'de' MMMM 'de' yyyy", "H:mm",
            "enero febrero marzo abril mayo junio julio agosto septiembre octubre noviembre diciembre"),
        new("Turkish", "tr", ".", ",", "d MMMM yyyy", "HH:mm",
            "Ocak Şubat Mart Nisan Mayıs Haziran Temmuz Ağustos Eylül Ekim Kasım Aralık"),
    ];

    private readonly ImmutableArray<WorldArticles> articles = WorldArticles.Of(Code);

    /// <summary>What else a filled place changes in the words and signs beside it. Patterns are read when they are first needed.</summary>
    private readonly ImmutableArray<(string Wrong, string Right)> neighbours = Code switch
    {
        "en" =>
        [
            (@"\bin Moon\b(?! \p{Lu})", "on the Moon"),
            (@"(?<=\b\p{Ll}+,? )(?<!\bthe )Moon\b(?! \p{Lu})", "the Moon"),
            (@"(?<=^|\n|[.!?] )Moon(?= \p{Ll})", "The Moon"),
            (@"\ba (?=8|1[18]\b|iron\b)", "an "),
        ],

        // After a noun, "von" says whose it is: "die Oberfläche des Mars".
        "de" =>
        [
            (@"(?<=\b\p{Lu}\w+ )von (Mars|Merkur)\b", "des $1"),
            (@"(?<=\b\p{Lu}\w+ )von Mond\b", "des Mondes"),
            (@"(?<=\b\p{Lu}\w+ )von (Erde|Venus)\b", "der $1"),
        ],
        "fr" =>
        [
            (@"\b([Pp]rès|autour|approche|dangereusement) de (?=Afrique|Amérique|Asie|Europe de|Océanie)", "$1 de l'"),
            (@"\b([Dd]|[Qq]u)e (?=[AEIOUÉÈÊÎÔ])", "$1'"),
            (@"(?<=\d)%", NoBreak + "%"),
        ],
        "es" => [(@"(?<=\d)%", NoBreak + "%")],
        "it" =>
        [
            (@"\b([Vv]icino|intorno|avvicina|pensare) a (?=Africa|America|Asia|Europa o|Oceania)", "$1 all'"), // elsewhere "in Asia"
            (@"\b([Vv]icino|intorno|avvicina|pensare) a (?=Medio Oriente)", "$1 al "),
            (@"\b([Aa]) (?=A(?!frica|merica|sia))", "$1d "),
            (@"\b([Dd]e|[Dd]a|[Aa])l (?=8|11?(?![\d.]))", "$1ll'"), // "dell'8%"
            (@"\bil (?=8|11?(?![\d.]))", "l'"),
        ],
        "tr" => [(@"%([+-])(?=\d)", "$1%"), (@"(\d[\d.,]*)%", "%$1")], // "-%5", "%5"
        "zh-Hant" => [(BetweenIdeographs, "")], // texts have room for a figure there
        _ => [],
    };

    /// <summary>Labels scroll and choose their sizes by it.</summary>
    public bool IsLatinBased => Code is not ("zh-Hans" or "zh-Hant" or "ja" or "ko" or "ru");

    /// <summary>Between two parts of a line, with the room that follows it.</summary>
    public string Comma => Code switch { "zh-Hans" or "zh-Hant" => "，", "ja" => "、", _ => ", " };

    /// <summary>Between the parts of a list. Chinese has a comma of its own for them.</summary>
    public string ListComma => Code is "zh-Hans" or "zh-Hant" ? "、" : Comma;

    public string List(IEnumerable<string> parts) => string.Join(ListComma, parts);

    public NumberFormatInfo Numbers { get; } =
        new() { NumberGroupSeparator = GroupMark, NumberDecimalSeparator = DecimalMark };

    public DateTimeFormatInfo Dates => new()
    {
        // The calendar counts a thirteenth month, which has no name here.
        MonthNames = [.. MonthNames.Split(' '), ""],
        MonthGenitiveNames = [.. MonthNames.Split(' '), ""],
    };

    /// <summary>English for a name that stands in no row.</summary>
    public static Language Named(string name) => All.FirstOrDefault(language => language.Name == name) ?? English;

    /// <summary>A day in any year, also one that no calendar of the machine knows.</summary>
    public string DateOf(DateTime day, long year) => day.ToString(LongDate.Replace("yyyy", $"'{year}'"), Dates);

    /// <summary>The text in capitals, to be shown. Capitals that look something up are made with the invariant rules.</summary>
    public string Upper(string text) => (Code switch
    {
        "tr" => text.Replace('i', 'İ').Replace('ı', 'I'),
        "de" => text.Replace("ß", "SS"),
        _ => text,
    }).ToUpperInvariant();

    /// <summary>Values that go into a text. Blanks in a city's or a folder's name aren't the text's own.</summary>
    public ReadOnlySpan<string> WithOwnBlanks(ReadOnlySpan<string> values)
    {
        if (Code != "zh-Hant") return values;

        var kept = values.ToArray();
        foreach (ref var value in kept.AsSpan()) value = Regex.Replace(value, BetweenIdeographs, NoBreak);
        return kept;
    }

    /// <summary>A text whose places were just filled.</summary>
    public string Smooth(string text)
    {
        if (Code == "ko") return KoreanParticles.Choose(text);
        if (Code == "en" && !text.Contains("Moon", StringComparison.Ordinal) && !text.Contains(" a ", StringComparison.Ordinal))
            return text; // nothing else bends in English

        foreach (var (wrong, right) in neighbours) text = Regex.Replace(text, wrong, right);
        foreach (var row in articles) text = row.SetIn(text);
        return text;
    }

    /// <summary>A translated text at the beginning of a line.</summary>
    public string Capitalized(string text) => text == "" ? "" : Upper(text[..1]) + text[1..];

    /// <summary>For the middle of a sentence. There a German noun keeps its capital, and only the word before it loses its own.</summary>
    public string Lower(string text) => Code switch
    {
        "de" => text.Contains(' ') ? char.ToLowerInvariant(text[0]) + text[1..] : text,
        "tr" => text.Replace('I', 'ı').Replace('İ', 'i').ToLowerInvariant(),
        _ => text.ToLowerInvariant(),
    };
}
