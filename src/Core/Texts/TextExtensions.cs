using System.Text;

namespace Oravine.Core;

public static class TextExtensions
{
    /// <summary>
    /// With a capital first letter, the same in every language: what comes out may be looked up. See also <see cref="Language.Capitalized"/>.
    /// </summary>
    public static string CapitalizedString(this string stringToConvert) =>
        stringToConvert == "" ? "" : char.ToUpperInvariant(stringToConvert[0]) + stringToConvert[1..];

    /// <summary>"SkyFarm" becomes "Sky Farm".</summary>
    public static string InsertSpaceBeforeUpperCase(this string str)
    {
        var spaced = new StringBuilder();
        foreach (var letter in str)
        {
            if (char.IsUpper(letter) && spaced.Length > 0 && spaced[^1] != ' ') spaced.Append(' ');
            spaced.Append(letter);
        }

        return spaced.ToString();
    }

    /// <summary>The letters with another text between each two.</summary>
    public static string StringByInterspersingString(this string inputString, string interspersedString) =>
        string.Join(interspersedString, inputString.AsEnumerable());

    /// <summary>Day and time as the current language writes them.</summary>
    public static string ToLocalizedString(this DateTime dateTime)
    {
        var language = LMLocalization.Language;
        return dateTime.ToString($"{language.LongDate} {language.ShortTime}", language.Dates);
    }
}
