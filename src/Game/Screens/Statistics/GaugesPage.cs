/*
 * Lays out two columns of gauges under headings, with a divider between them and the foot left
 * free. Both columns share one top and one row height, so that their rows line up across the page.
 * A derived page calls AddColumns once and hands over functions for the gauges, which the columns
 * ask again later.
 */
using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A page with two columns of gauges.</summary>
internal abstract class GaugesPage : StatsPageView
{
    private const float HeadingTop = 48, AimHeight = 14, Gap = 16, ButtonMargin = 6;

    /// <param name="Aim">Below the heading; may be empty.</param>
    protected sealed record Column(string Heading, string Aim, Func<ImmutableArray<ZoneGauge>> Gauges);

    protected void AddColumns(Column left, Column right)
    {
        // Only the left aim decides whether there is room for that line: the gauges begin at 68
        // without it and at 82 with it.
        var top = HeadingTop + HeadingHeight + 4 + (left.Aim == "" ? 0 : AimHeight);
        var height = Node.Height() - FootHeight - top;
        // The longer column sets the height: with three and four gauges, every row gets a quarter.
        var rowHeight = height / Math.Max(left.Gauges().Length, right.Gauges().Length);
        Add(left, Gap);
        Add(right, Width / 2 + Gap);

        var divider = UIKit.AddImage(Width / 2, HeadingTop + 4, 0.75f, Node.Height() - FootHeight - HeadingTop - 12, Node);
        (divider.Colour, divider.TakesTouches) = (LMColors.LMColorBlueGlow.WithAlpha(0.45f), false);

        void Add(Column column, Length x)
        {
            AddHeading(x, HeadingTop, column.Heading);
            var aim = AddText(x, HeadingTop + HeadingHeight, Width / 2 - 2 * Gap, AimHeight, column.Aim, Lettering.SectionLine);
            (aim.Align, aim.Wraps) = (Align.MiddleLeft, false);

            var gauges = Node.AddChild("Gauges").Add(new GaugeColumn(column.Gauges, Screen.PageTapped));
            // Widened by the margin on both sides so that a lit row reaches beyond its gauge; Fill
            // takes the margin off again, which keeps gauges in line with the heading.
            UIKit.SetToRect(x - ButtonMargin, top, Width / 2 - 2 * Gap + 2 * ButtonMargin, height, gauges.Node);
            gauges.Fill(rowHeight, ButtonMargin);
        }
    }
}
