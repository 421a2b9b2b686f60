using Oravine.Model;

namespace Oravine.Game;

/// <summary>One thing on sale. What costs nothing is handed over without a question.</summary>
/// <param name="Title">In the current language, like all its texts.</param>
/// <param name="Line">Below the title.</param>
public sealed record StoreCard(string Title, string Line, string Picture, Offer Offer)
{
    /// <summary>Above the button.</summary>
    public Func<string>? Note { get; init; }

    /// <summary>Behind a small "i".</summary>
    public Func<string>? Info { get; init; }

    /// <summary>When somebody else takes its place, in local time.</summary>
    public DateTime? Ends { get; init; }

    /// <summary>Behind the picture; it grows with the offer.</summary>
    public float Light { get; init; }

    /// <summary>By which the list sees that a card has changed.</summary>
    public object Key => (Title, Line, Offer.Price(), Ends);
}
