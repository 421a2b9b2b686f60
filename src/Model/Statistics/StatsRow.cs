using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>A line in one of a sheet's two lists.</summary>
/// <param name="Key">Stays the same from tick to tick, and is found once in its list.</param>
/// <param name="Name">As the player reads it, like <paramref name="Text"/>.</param>
/// <param name="Text">The amount; empty for a line that only heads others.</param>
public sealed record StatsRow(string Key, string Name, string Text)
{
    /// <summary>Where a tap leads, if anywhere.</summary>
    public LMSite? Site { get; init; }

    /// <summary>What stands at that site, a facility or a mine, if the line is about one alone.</summary>
    public object? Thing { get; init; }

    /// <summary>Per game month, money in thousands of credits.</summary>
    public double Amount { get; init; }

    /// <summary>Whether the amount is part of the sheet's growth. Other lines only tell.</summary>
    public bool Counts { get; init; }

    /// <summary>The name of a place, above what belongs to it.</summary>
    public bool IsHeading { get; init; }

    /// <summary>Whether a gap parts it from the line above.</summary>
    public bool BeginsGroup { get; init; }

    /// <summary>For a facility that is switched off.</summary>
    public bool IsResting { get; init; }

    /// <summary>What a tap explains, one message after the other under the line's name. In English, to be looked up.</summary>
    public ImmutableArray<string> Help { get; init; } = [];
}
