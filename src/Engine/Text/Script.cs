namespace Oravine.Engine;

/// <summary>What writing systems ask of a line: where it may end, and which marks cling to their neighbours.</summary>
internal static class Script
{
    private const char WordJoiner = '\u2060', NoBreakSpace = '\u00A0', WideSpace = '\u3000', NameDot = '·';
    private const string Opening = "([{<«“‘（〔［｛〈《「『【〖";
    private const string Closing = ")]}>»”’!?.,:;%…·）〕］｝〉》」』】〗、。，．：；！？％～ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ";

    // Among ideographs these are as wide as a letter, and half of that is empty.
    private const string EmptyOnTheLeft = "“‘（〔［｛〈《「『【〖", EmptyOnTheRight = "”’）〕］｝〉》」』】〗、。，．";

    /// <summary>So are these, but they need the air behind them.</summary>
    private const string Airy = "：；！？";

    /// <summary>In letters, as in "ppm".</summary>
    private const int LongestUnit = 3;

    /// <summary>French puts a space before them, and after «, which holds as fast as a letter. No line begins with a dash that goes on.</summary>
    private const string MarksAfterSpace = "?!:;»–—";

    // The commonest words of two letters, which read badly in two lines. Chinese has no spaces to tell all the others by.
    private const string Pairs =
        "资源 能源 城市 设施 研究 建造 建设 建立 世界 星球 行星 火星 地球 卫星 轨道 生物 居住 居民 矿区 据点 氧气 大气 气压 温度 人口 人类 " +
        "升级 解锁 完成 继续 选择 确定 取消 文化 社会 点数 卡包 费用 时间 小时 分钟 需要 无法 可以 我们 你们 他们 它们 " +
        "資源 設施 建設 軌道 礦區 據點 氧氣 大氣 氣壓 溫度 人類 升級 解鎖 繼續 選擇 確定 社會 點數 費用 時間 小時 分鐘 無法 我們";

    public static bool IsHangul(int letter) =>
        letter is >= 0xAC00 and <= 0xD7A3 or >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F;

    /// <summary>Chinese letters and Japanese syllables, with the marks that are as wide.</summary>
    public static bool IsIdeographic(int letter) =>
        letter is >= 0x2E80 and <= 0x312F or >= 0x3190 and <= 0xA4CF or >= 0xF900 and <= 0xFAFF
            or >= 0xFE30 and <= 0xFE4F or >= 0xFF00 and <= 0xFFEF or >= 0xD840 and <= 0xD8FF;

    /// <summary>No-break spaces are letters here.</summary>
    public static bool IsSpace(char letter) => letter is ' ' or '\t' or WideSpace or '\u200B';

    /// <summary>At a line's start its empty half hangs out, or the line would seem to begin too far right.</summary>
    public static bool HangsLeft(char mark) => EmptyOnTheLeft.Contains(mark);

    /// <summary>The same at the end of a line.</summary>
    public static bool HangsRight(char mark) => EmptyOnTheRight.Contains(mark) || Airy.Contains(mark);

    /// <summary>Beside a space or another mark, an opening one gives up its empty half, or there would be a hole in the line.</summary>
    public static bool ClingsLeft(string text, int at) => at > 0 && HangsLeft(text[at]) && (HangsLeft(text[at - 1]) || IsGap(text[at - 1]));

    /// <summary>The same for a closing one. Before one that opens it keeps it: the other gives up its own.</summary>
    public static bool ClingsRight(string text, int at) =>
        at + 1 < text.Length && (EmptyOnTheRight.Contains(text[at]) && IsGap(text[at + 1]) || Airy.Contains(text[at]) && text[at + 1] == WideSpace);

    private static bool IsGap(char letter) => IsSpace(letter) || HangsRight(letter);

    /// <summary>A paragraph that begins with a dash is a point of a list: its other lines stand below its first word.</summary>
    public static bool IsPoint(ReadOnlySpan<char> paragraph) => paragraph is ['-' or '–' or '—' or '•', ' ', ..];

    /// <summary>Whether a line may end before this letter. Spaces stay at the end of the line they follow.</summary>
    public static bool MayBreak(string text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        if (before is WordJoiner or NoBreakSpace || after is WordJoiner or NoBreakSpace) return false;
        if (IsSpace(after) || char.IsLowSurrogate(after)) return false;
        if (IsSpace(before)) return !MarksAfterSpace.Contains(after) && (at < 2 || text[at - 2] != '«' && !IsUnit(text, at));
        if (Closing.Contains(after) || Opening.Contains(before)) return false;
        if (IsIdeographic(after)) return !char.IsAsciiDigit(before) && !IsPair(before, after) && !IsInName(text, at);
        if (IsIdeographic(before)) return true;
        return before is '-' or '–' or '—' && !char.IsDigit(after) && after != before;
    }

    /// <summary>A short word or a sign behind a figure: "610 Pa", "90 分钟" and "5 %" are read at once. In Turkish "%5" begins something new.</summary>
    private static bool IsUnit(string text, int at)
    {
        if (!char.IsAsciiDigit(text[at - 2])) return false;
        if (IsIdeographic(text[at])) return true;
        if (text[at] == '%') return at + 1 == text.Length || !char.IsAsciiDigit(text[at + 1]);
        var end = at;
        while (end < text.Length && char.IsLetter(text[end]) && !IsIdeographic(text[end])) end++;
        return end - at is > 0 and <= LongestUnit;
    }

    /// <summary>Of a foreign name in Chinese, whose parts have a dot between them. None of them has a single letter.</summary>
    private static bool IsInName(string text, int at) => at > 1 && text[at - 2] == NameDot || at + 1 < text.Length && text[at + 1] == NameDot;

    private static bool IsPair(char before, char after) => Pairs.AsSpan().IndexOf([before, after]) >= 0;
}
