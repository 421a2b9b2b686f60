using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What the worlds have sent home, in thousands of credits.</summary>
/// <param name="Arrived">What the wallet got.</param>
/// <param name="Lost">What pirates took on the way.</param>
public sealed record Collection(double Arrived, double Lost)
{
    /// <summary>What was added for galaxies that are won; <see cref="Arrived"/> and <see cref="Lost"/> hold it, too.</summary>
    public double Bonus { get; init; }

    /// <summary>The whole report.</summary>
    public Popup Notice() => Reminder(string.Join("\n\n", Lines())) with { IsGoodNews = true };

    /// <summary>In its place when there was nothing to fetch.</summary>
    public static Popup NoticeOfNothing() => Reminder(StringForKey("There are no resources to collect at the moment"));

    private static Popup Reminder(string text) =>
        new(StringForKey("Reminder"), text, "Currency_Credits", null, new PopupButton(StringForKey("Ok"))) { ClosesBeside = false };

    private IEnumerable<string> Lines()
    {
        yield return StringForKey("Successful collection");
        if (Bonus > 0) yield return StringForKey("Bonus for perfect galaxies: %@", LMConstants.LMFormatCurrency(Bonus));
        if (Lost > 0) yield return StringForKey("Pirates attacked the transports and took %@.", LMConstants.LMFormatCurrency(Lost));
        yield return StringForKey("Received in total: %@", LMConstants.LMFormatCurrency(Arrived));
    }
}
