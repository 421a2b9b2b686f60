namespace Oravine.Game;

/// <summary>One thing on sale.</summary>
/// <param name="Title">In the current language, like all its texts.</param>
/// <param name="Line">Below the title.</param>
public sealed record StoreCard(string Title, string Line, string Picture, CardButton Button)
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
    public object Key => (Title, Line, Button, Ends);
}
