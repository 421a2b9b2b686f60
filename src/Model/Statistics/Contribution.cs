namespace Oravine.Model;

/// <summary>
/// A row that another subject adds to a sheet, such as a species or a treaty. Its amount is part of the sheet's growth,
/// so the tick has to pay the same.
/// </summary>
/// <param name="Key">Tells it from all others of its subject, and stays the same.</param>
/// <param name="Heading">As the player reads it. Rows that follow each other under one heading stand together; empty for none.</param>
/// <param name="Name">As the player reads it.</param>
/// <param name="Amount">Per game month, money in thousands of credits. At 0 there is no row.</param>
public readonly record struct Contribution(string Key, string Heading, string Name, double Amount)
{
    /// <summary>Where a tap leads, if anywhere.</summary>
    public LMSite? Site { get; init; }

    /// <summary>Of all subjects, in the order of the sheets. This is where a new one joins.</summary>
    internal static IEnumerable<Contribution> To(LMGame game, FacilityFigure figure) =>
    [
        .. game.Natives.Contributions(figure),
        .. game.Biosphere.Contributions(game, figure),
    ];
}
