using System.Text;

namespace Oravine.Core;

public static class TextExtensions
{
    /// <summary>With a capital first letter, as the current language writes it.</summary>
    public static string CapitalizedString(this string stringToConvert) => stringToConvert == ""
        ? ""
        : LMLocalization.Language.Upper(stringToConvert[..1]) + stringToConvert[1..];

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

    /// <summary>"January 5" or "January 5, 2031" with the month in the current language; or its own long form with the time.</summary>
    public static string ToLocalizedString(this DateTime dateTime, bool isLong, bool includeYear)
    {
        var language = LMLocalization.Language;
        var pattern = isLong ? $"{language.LongDate} {language.ShortTime}" : includeYear ? "MMMM d, yyyy" : "MMMM d";
        return dateTime.ToString(pattern, language.Dates);
    }
}
