/*
 * Builds one row for each gauge: a clear image over the full width that acts as a button, with an
 * LMToleranceView inside. Fill counts the gauges and makes the rows; afterwards each row asks the
 * function again by its index, so readings follow the game without a rebuild. The node needs its
 * size before Fill, because the rows take their width from it.
 */
using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Gauges below each other. A tap on one leads to the page that tells why.</summary>
internal sealed class GaugeColumn(Func<ImmutableArray<ZoneGauge>> gauges, Action<StatsPage> tapped) : Component
{
    private static readonly Drawing Light = Shapes.Band(Glass.TouchedRow);

    /// <param name="rowHeight">The same for columns that stand side by side.</param>
    /// <param name="margin">On both sides of the gauges.</param>
    public void Fill(Length rowHeight, float margin)
    {
        for (var i = 0; i < gauges().Length; i++) Add(i, rowHeight, margin);
    }

    private void Add(int index, Length height, float margin)
    {
        var place = UIKit.AddImage(0, index * height, Node.Width(), height, Node);
        (place.Colour, place.KeepsAspect) = (Tint.Clear, false);
        var button = place.Node.Add<TRButton>();
        // Relies on zones being numbered in the order of the pages from Temperature on: zone 0
        // opens Temperature, zone 2 the page two places after it.
        button.Clicked += () => tapped(StatsPage.Temperature + (int)Gauge().Zone);
        button.StateChanged += state =>
        {
            var isLit = state is ButtonState.Highlighted or ButtonState.Pressed;
            (place.Drawing, place.Colour) = isLit ? (Light, Tint.White.WithAlpha(0.4f)) : (null, Tint.Clear);
        };

        // Reading and tint are functions and stay current, while caption and tier are chosen once,
        // when the row is made. A row lower than the view puts it at the row's top instead of
        // above it.
        place.Node.AddChild("Gauge").Add(new LMToleranceView($"Zone_{(int)Gauge().Zone}", () => Gauge().Reading)
        {
            IconTint = () => Gauge().IsParadise ? LMColors.LMParadiseGreen : LMColors.LMColorBlueGlow,
            Caption = Gauge().IsPlantSupport ? () => StringForKey("(terrestrial plant support)") : null,
            Tier = Gauge().IsPlantSupport ? LZIdoveismTier.Plant : null,
        }).At(margin, Length.Max(0, (height - LMToleranceView.UsualHeight) / 2), Node.Width() - 2 * margin);

        ZoneGauge Gauge() => gauges()[index];
    }
}
