using System.Text.RegularExpressions;

namespace Oravine.Core;

/// <summary>
/// Korean texts write both forms of a particle after a place that is filled: "%@이(가)". Once it is filled, its last sound says which one
/// is right. After Latin letters both stay.
/// </summary>
internal static partial class KoreanParticles
{
    public static string Choose(string text) => Pair().Replace(text, found =>
    {
        var (hasConsonant, isL) = Ending(found.Groups["before"].Value);
        return found.Groups["before"].Value + found.Groups["mark"].Value + found.Groups["pair"].Value switch
        {
            "이(가)" or "(이)가" => hasConsonant ? "이" : "가",
            "을(를)" => hasConsonant ? "을" : "를",
            "은(는)" => hasConsonant ? "은" : "는",
            "와(과)" => hasConsonant ? "과" : "와",
            "(으)로" => hasConsonant && !isL ? "으로" : "로",
            _ => hasConsonant ? "이" : "", // "(이)라는"
        };
    });

    /// <summary>Whether it is spoken with a consonant at its end, and whether that is an L.</summary>
    private static (bool HasConsonant, bool IsL) Ending(string before) => before switch
    {
        [.., >= '가' and <= '힣' and var letter] => ((letter - '가') % 28 != 0, (letter - '가') % 28 == 8),
        [.., '1' or '7' or '8'] => (true, true), // il, chil, pal
        [.., '0' or '3' or '6'] => (true, false), // yeong, sam, yuk
        "I" or "VII" or "VIII" => (true, true),
        "III" or "VI" or "X" => (true, false),
        _ => (false, false),
    };

    [GeneratedRegex(@"(?<before>[가-힣0-9]|(?<![A-Za-z])[IVX]+)(?<mark>['’)]?)(?<pair>이\(가\)|\(이\)가|을\(를\)|은\(는\)|와\(과\)|\(으\)로|\(이\)(?=라))")]
    private static partial Regex Pair();
}
