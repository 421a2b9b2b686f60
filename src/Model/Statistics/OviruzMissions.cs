using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>One of the two who want the player on their side. All texts as the player reads them.</summary>
public sealed record OviruzMission(string Heading, string Aim, ImmutableArray<ZoneGauge> Gauges, StatsSum Won);

/// <summary>Whom the player helps in the ages of the Earth: one wants to keep the planet as it is, the other to make a paradise of it.</summary>
public sealed record OviruzMissions(OviruzMission Keeping, OviruzMission Changing, StatsSum Victory, string Simulation)
{
    private const string FirstWorld = "Vaalbara";
    private const float Low = 0.95f, High = 1.05f;

    public static OviruzMissions Of(LMGame game)
    {
        var isReds = game.PlanetName is FirstWorld or "Rodinia" or "Cambria";
        var number = WorldBundles.All[(int)LMWorldBundle.HistoricalEarths].Worlds.IndexOf(game.PlanetName) + 1;
        return new(
            new(StringForKey(isReds ? "RED'S MISSION" : "ZODO'S MISSION"), StringForKey("preserve natural starting conditions"),
                Gauges(game, LMFaction.Sons), Won(game, isReds ? "sided with Red" : "sided with Zodo", LMFaction.Sons)),
            new(StringForKey("DURUV'S MISSION"), StringForKey("achieve Paradise habitability"),
                Gauges(game, LMFaction.Gaians), Won(game, "sided with Duruv", LMFaction.Gaians)),
            new(StringForKey("victory"), game.Paused ? StringForKey("(paused)") : NumberText.Percent(game.Independence * 100)),
            StringForKey("Simulation %@ of 7", NumberText.Of(number)));
    }

    private static ImmutableArray<ZoneGauge> Gauges(LMGame game, LMFaction side) =>
    [
        .. from zone in new[] { LMFacilityZone.Heat, LMFacilityZone.Pressure, LMFacilityZone.Oxygen, LMFacilityZone.Water }
           let goal = (float)game.FactionGoalStats(zone, side)
           select ZoneGauge.Of(game, zone, goal * Low, goal * High),
    ];

    /// <summary>On the first of these worlds nobody has chosen a side yet.</summary>
    private static StatsSum Won(LMGame game, string caption, LMFaction side)
    {
        if (game.PlanetName == FirstWorld) return new("", "");

        var count = game.ProjectOviruzPreviousWorldCount(side);
        return new(StringForKey(caption), count == 1 ? StringForKey("1 world") : StringForKey("%@ worlds", NumberText.Of(count)));
    }
}
