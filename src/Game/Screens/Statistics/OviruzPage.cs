/*
 * Shows two missions as columns of gauges, and their results at the foot. Build sets headings,
 * aims and note once, while Tell fetches the missions anew.
 */
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The two missions between which the player chooses in the ages of the Earth.</summary>
internal sealed class OviruzPage : GaugesPage
{
    private OviruzMissions missions = null!;

    protected override void Build()
    {
        missions = OviruzMissions.Of(Game);
        AddTitle(StringForKey(Rule.Title), Rule.Icon);
        AddNote().Text = missions.Simulation;
        // The functions read the field and not a local copy, so the gauges follow each fetch in
        // Tell.
        AddColumns(
            new(missions.Keeping.Heading, missions.Keeping.Aim, () => missions.Keeping.Gauges),
            new(missions.Changing.Heading, missions.Changing.Aim, () => missions.Changing.Gauges));
    }

    protected override void Tell()
    {
        missions = OviruzMissions.Of(Game);
        Foot.Show(missions.Keeping.Won, missions.Victory, missions.Changing.Won);
    }
}
