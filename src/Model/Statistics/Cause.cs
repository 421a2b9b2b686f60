namespace Oravine.Model;

/// <summary>Something that changes a figure of the planet, for as long as it stands or lasts.</summary>
/// <param name="Site">None for what concerns the whole planet.</param>
/// <param name="Source">
/// A facility, a mine, the orbit, a village that trades, a species, lasting effects, or the name of something else in English.
/// </param>
/// <param name="Amount">Per game month.</param>
public readonly record struct Cause(LMSite? Site, object Source, double Amount)
{
    /// <summary>What running a facility or protecting a species costs, not what it brings.</summary>
    public bool IsUpkeep { get; init; }

    /// <summary>Told on the sheet, but no part of its growth: those who flee arrive elsewhere, and where all homes are full nobody comes.</summary>
    public bool IsOnlyTold { get; init; }
}
