namespace Oravine.Core;

/// <summary>Fills finished texts of the second widget kit, and gives East Asian marks room behind them.</summary>
public static class Localization
{
    private static readonly (string Mark, string Spaced)[] Marks =
    [
        ("、", "、 "), ("，", ", "), ("。", "。 "), ("！", "! "), ("？", "? "), ("ー", "ー "),
    ];

    public static string StringForKey(string? key, params ReadOnlySpan<string> variables)
    {
        var text = Placeholders.Fill(key ?? "", variables);
        foreach (var (mark, spaced) in Marks) text = text.Replace(mark, spaced);
        return text;
    }
}
