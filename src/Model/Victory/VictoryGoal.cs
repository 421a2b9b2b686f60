/*
 * Describes what a faction asks for beside independence, as part of a sentence and as a measure of
 * how near it is. Of reads the game and returns either zones, which are met or not, or a bar with
 * its progress and a label at both ends. The result is a snapshot: it doesn't follow the game, so
 * it has to be made anew to show a change.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What a faction wants of its world beside independence: some of its figures in their place, or one that grows.</summary>
/// <param name="Text">Within the sentence on victory.</param>
public sealed record VictoryGoal(string Text)
{
    /// <summary>Without any, the goal is a bar.</summary>
    public ImmutableArray<(LMFacilityZone Zone, bool IsMet)> Zones { get; private init; } = [];

    /// <summary>
    /// The goal lies at 1. The value isn't capped here, so twice the credits asked for gives 2, and
    /// whoever draws the bar has to allow for that.
    /// </summary>
    public double Progress { get; private init; }

    // At both ends of the bar.
    public string From { get; private init; } = "";
    public string To { get; private init; } = "";

    /// <summary>None on worlds whose story asks for nothing else.</summary>
    public static VictoryGoal? Of(LMGame game)
    {
        if (LMGame.WinsByIndependenceAlone(game.PlanetName)) return null;

        switch (game.FactionID)
        {
            case LMFaction.Gaians:
                return new(StringForKey("achieve Paradise habitability")) { Zones = ZonesOf(game, LMFacilityZone.Biomass) };
            // The list stops at Water, so biomass doesn't count for the Sons, while the Gaians are
            // measured on it as well.
            case LMFaction.Sons:
                return new(StringForKey("maintain planetary starting stats")) { Zones = ZonesOf(game, LMFacilityZone.Water) };
            case LMFaction.UNSA:
                return new(StringForKey("reach %@ population", LMFormatPopulation(LMVictoryUNSAMinimumPopulation)))
                {
                    Progress = game.Population() / LMVictoryUNSAMinimumPopulation,
                    From = StringForKey("%@ pop.", LMFormatPopulation(game.Population())),
                    To = StringForKey("%@ pop.", LMFormatPopulation(LMVictoryUNSAMinimumPopulation)),
                };
            case LMFaction.Horizon:
                return new(StringForKey("earn %@", LMFormatCurrency(LMVictoryHorizonMinimumCredits)))
                {
                    Progress = Purse.Shared(game).Balance / LMVictoryHorizonMinimumCredits,
                    From = LMFormatCurrency(0),
                    To = LMFormatCurrency(LMVictoryHorizonMinimumCredits),
                };
            // Also catches a faction that has no case above.
            default:
                return new(StringForKey("research all technologies"))
                {
                    Progress = game.ScienceLevel(), From = NumberText.Percent(0), To = NumberText.Percent(100),
                };
        }
    }

    private static ImmutableArray<(LMFacilityZone, bool)> ZonesOf(LMGame game, LMFacilityZone last)
    {
        // The order must follow the numbers of LMFacilityZone, with Heat at 0, since the loop
        // below takes the zone as the index. All five are asked in any case; if the last zone is
        // Water, the answer on biomass is simply not used.
        ReadOnlySpan<bool> met =
        [
            game.IsParadiseHeatForFaction(game.FactionID), game.IsParadisePressureForFaction(game.FactionID),
            game.IsParadiseOxygenForFaction(game.FactionID), game.IsParadiseWaterForFaction(game.FactionID),
            game.IsParadiseBiomassForFaction(game.FactionID),
        ];

        var zones = ImmutableArray.CreateBuilder<(LMFacilityZone, bool)>();
        for (var zone = LMFacilityZone.Heat; zone <= last; zone++) zones.Add((zone, met[(int)zone]));
        return zones.ToImmutable();
    }
}
