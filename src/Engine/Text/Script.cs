namespace Oravine.Engine;

/// <summary>What writing systems ask of a line: where it may end, and which marks cling to their neighbours.</summary>
internal static class Script
{
    private const char WordJoiner = '\u2060';
    private const string Opening = "([{<«“‘（〔［｛〈《「『【〖";
    private const string Closing = ")]}>»”’!?.,:;%…·）〕］｝〉》」』】〗、。，．：；！？％～ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ";

    public static bool IsHangul(int letter) =>
        letter is >= 0xAC00 and <= 0xD7A3 or >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F;

    /// <summary>Chinese letters and Japanese syllables, with the marks that are as wide.</summary>
    public static bool IsIdeographic(int letter) =>
        letter is >= 0x2E80 and <= 0x312F or >= 0x3190 and <= 0xA4CF or >= 0xF900 and <= 0xFAFF
            or >= 0xFE30 and <= 0xFE4F or >= 0xFF00 and <= 0xFFEF or >= 0xD840 and <= 0xD8FF;

    /// <summary>No-break spaces are letters here.</summary>
    public static bool IsSpace(char letter) => letter is ' ' or '\t' or '\u3000' or '\u200B';

    /// <summary>Whether a line may end between two letters. Spaces stay at the end of the line they follow.</summary>
    public static bool MayBreak(char before, char after)
    {
        if (before == WordJoiner || after == WordJoiner) return false;
        if (IsSpace(after) || char.IsLowSurrogate(after)) return false;
        if (IsSpace(before)) return true;
        if (Closing.Contains(after) || Opening.Contains(before)) return false;
        if (IsIdeographic(before) || IsIdeographic(after)) return true;
        return before is '-' or '–' or '—' && !char.IsDigit(after) && after != before;
    }
}
