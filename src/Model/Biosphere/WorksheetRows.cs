using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>One line of a worksheet. All texts are in the player's language.</summary>
public abstract record WorksheetRow;

/// <summary>What the species bears of a zone, and what the planet has.</summary>
public sealed record RangeRow(LMFacilityZone Zone, Tolerance Range, double Value, double Score) : WorksheetRow
{
    /// <summary>Where the planet stands between the two ends, from 0 to 1. Without a phylum there is no range.</summary>
    public double? Marker => Range.Y > Range.X ? Math.Clamp((Value - Range.X) / (Range.Y - Range.X), 0, 1) : null;
}

/// <param name="Sign">Stands before it and tells how it follows from the figure on its left, as in "×".</param>
/// <param name="Support">In place of a text.</param>
public sealed record WorksheetFigure(string Caption, string Text, Support? Support = null, string Sign = "");

/// <summary>A calculation from left to right, or a single result.</summary>
public sealed record FiguresRow(params ImmutableArray<WorksheetFigure> Figures) : WorksheetRow
{
    public bool Equals(FiguresRow? other) => other is not null && Figures.SequenceEqual(other.Figures);
    public override int GetHashCode() => Figures[0].GetHashCode();
}

/// <summary>Something that makes the species healthier or weaker.</summary>
/// <param name="Help">Explains it in these paragraphs when tapped, if there are any.</param>
public sealed record ModifierRow(string Name, string Effect, ImmutableArray<string> Help) : WorksheetRow;

/// <summary>What the colony does for the species, from -1 to 1.</summary>
public sealed record ConservationRow(double Value) : WorksheetRow
{
    /// <summary>Closer to nothing than this is nothing.</summary>
    private const double Nothing = 0.05;

    /// <summary>The value that counts where the slider stands.</summary>
    public static double Snapped(double slider) => Math.Abs(slider) < Nothing ? 0 : Math.Clamp(slider, -1, 1);

    /// <summary>Also for a slider that is still being dragged.</summary>
    public static string Title(double slider)
    {
        var percent = NumberText.Of(Snapped(slider) * 100);
        return Snapped(slider) switch
        {
            > 0 => StringForKey("Conservation: +%.0f%% Health", percent),
            < 0 => StringForKey("Culling: %.0f%% Health", percent),
            _ => StringForKey("NO CONSERVATION"),
        };
    }

    public static string Cost(double slider) =>
        StringForKey("%@/min", LMConstants.LMFormatCurrency(LZIdoveism.ConservationCost(Snapped(slider))));
}

/// <summary>Where the health stands on a scale from 0 to 200 %, and where it is going.</summary>
public sealed record HealthScaleRow(double Current, string CurrentWord, double Projected, string ProjectedWord) : WorksheetRow;

/// <summary>What the species does to its planet.</summary>
/// <param name="IsNothing">Exactly nothing; what is merely too little to be written stays lit.</param>
public sealed record EffectRow(string Icon, string Text, bool IsNothing) : WorksheetRow;

/// <param name="Kind">As in "Phylum".</param>
public sealed record GeneRow(GeneRule Gene, string Kind) : WorksheetRow;
