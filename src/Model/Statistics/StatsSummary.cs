using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Where the planet stands as a whole, and where it is going.</summary>
public sealed record StatsSummary(
    ImmutableArray<ZoneGauge> Plants, ImmutableArray<ZoneGauge> Animals, StatsSum Habitability, StatsSum Victory, StatsSum Population)
{
    public static StatsSummary Of(LMGame game) => new(
        [.. ZoneGauge.OfPlants(game).Select(gauge => Judged(game, gauge))],
        [.. ZoneGauge.OfAnimals(game).Select(gauge => Judged(game, gauge))],
        new(StringForKey("habitability"), LMLocalization.Language.Upper(StringForKey(game.HabitabilityDesc()))),
        WayToVictory(game),
        new(StringForKey("population"), LMConstants.LMFormatPopulation(game.Population())));

    private static StatsSum WayToVictory(LMGame game)
    {
        var (caption, amount) = game.HasBeenVictorious
            ? (StringForKey("victory"), LMLocalization.Language.Upper(StringForKey("Achieved")))
            : (LMLocalization.Language.Lower(LMGame.VictoryTerm(game.PlanetName, game.Independence)), NumberText.Percent(game.Independence * 100));
        return new(caption, game.Paused ? StringForKey("(paused)") : amount);
    }

    /// <summary>By what most factions wish for, whichever plays.</summary>
    private static ZoneGauge Judged(LMGame game, ZoneGauge gauge) => gauge with
    {
        IsParadise = gauge.Zone == LMFacilityZone.Biomass
            ? game.IsParadiseBiomassForFaction(LMFaction.Gaians)
            : game.IsZoneParadise(gauge.Value, gauge.Zone),
    };
}
