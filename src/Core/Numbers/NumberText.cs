namespace Oravine.Core;

/// <summary>Writes every number that the player reads, with the marks of the current language.</summary>
public static class NumberText
{
    /// <summary>Halves go to the even neighbour, and what rounds to nothing has no sign.</summary>
    public static string Of(double value, int decimals = 0) =>
        Rounded(value, decimals).ToString("N" + decimals, LMLocalization.Language.Numbers);

    /// <summary>With a plus sign unless it is negative as shown: "+0", never "-0".</summary>
    public static string WithPlus(double value, int decimals = 0) =>
        (Rounded(value, decimals) >= 0 ? "+" : "") + Of(value, decimals);

    public static string Percent(double value) => InPercent(Of(value));

    /// <param name="figure">As it is shown; the sign stands where the language puts it.</param>
    public static string InPercent(string figure) => LMLocalization.StringForKey("%@%%", figure);

    private static double Rounded(double value, int decimals)
    {
        var rounded = Math.Round(value, decimals);
        return rounded == 0 ? 0 : rounded;
    }
}
