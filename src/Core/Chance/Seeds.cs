namespace Oravine.Core;

/// <summary>Numbers made from names, from which generated worlds and mine fields grow again as they were.</summary>
public static class Seeds
{
    // "v" stands twice, and its first place counts: saved worlds were drawn that way.
    private const string Letters = "abcdefghijklmnopqrvstuvwxyz";

    /// <summary>The places of the name's letters written one after another; 0 for a name without letters.</summary>
    public static int ConvertToSeed(this string stringToConvert, int maxDigits = 9)
    {
        var digits = "";
        foreach (var letter in stringToConvert)
        {
            if (digits.Length >= maxDigits) break;

            var place = Letters.IndexOf(char.ToLowerInvariant(letter));
            if (place >= 0) digits += place;
        }

        if (digits.Length > maxDigits) digits = digits[..maxDigits];
        return digits == "" ? 0 : int.Parse(digits);
    }
}
