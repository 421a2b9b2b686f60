using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What plants and animals would have to bear here, and how far the planet is on its way.</summary>
internal sealed class SummaryPage : GaugesPage
{
    private StatsSummary summary = null!;

    protected override void Build()
    {
        summary = StatsSummary.Of(Game);
        AddTitle(StringForKey("%@: %@", StringForKey(Rule.Title), Game.LocalizedPlanetName()), icon: null);
        AddIcon(Width - Margin - IconSize, Game.FactionIcon());
        AddColumns(
            new(StringForKey("PLANTS/MICROBES"), "", () => summary.Plants),
            new(StringForKey("ANIMALS/HUMANS"), "", () => summary.Animals));
    }

    protected override void Tell()
    {
        summary = StatsSummary.Of(Game);
        Foot.Show(summary.Habitability, summary.Victory, summary.Population);
    }
}
