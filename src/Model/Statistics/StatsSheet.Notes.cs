using Oravine.Core;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// What a sheet says beside and above its lists.
public sealed partial record StatsSheet
{
    /// <summary>For beginners, whose facilities run for nothing.</summary>
    private const string MoneyWithoutUpkeep =
        "No matter what planet you're on, building things costs money. What this planet earns waits in its own purse until you collect it. Do you "
        + "need more? Research a richer mineral and dig for it.";

    private static string StateOfWater(LMGame game)
    {
        if (game.BaseSeaLevel < 1) return "";

        var heat = game.Heat();
        if (heat < 200_000) return StringForKey("100% Ice");
        if (heat > 400_000) return StringForKey("100% Vapor");

        var liquid = Math.Truncate(game.SeaLevel() / game.BaseSeaLevel * 100);
        return StringForKey(heat > 300_000 ? "%@%% Liquid, %@%% Vapor" : "%@%% Liquid, %@%% Ice",
            NumberText.Of(liquid), NumberText.Of(100 - liquid));
    }

    private static StatsCover? CoverOf(LMGame game, StatsPage page)
    {
        var hasAir = Math.Round(game.AirPressure) > 0;
        return page switch
        {
            StatsPage.Oxygen when !hasAir => new(StringForKey("(insufficient pressure)")),
            StatsPage.Water when !hasAir => new(StringForKey("(surface water requires at least\n600 pascals of pressure)")),
            StatsPage.Biomass when game.IsUsingBiospheres =>
                new(StringForKey("BIOSPHERES ENABLED\n(Tap here to visit\nthe Biospheres section)"), LeadsToBiosphere: true),
            StatsPage.Biomass when !game.CanSupportFlora() => new(WhyNoPlants(game)),
            _ => null,
        };
    }

    /// <summary>The first thing that plants lack.</summary>
    private static string WhyNoPlants(LMGame game) => (game.Heat(), game.AirPressure, game.OxygenContent) switch
    {
        ( < LMToleranceFloraHeatMinimum, _, _) => StringForKey("(plantlife requires at least\n200,000 mK of heat)"),
        ( > LMToleranceFloraHeatMaximum, _, _) => StringForKey("(plantlife requires no more than\n374,000 mK of heat)"),
        (_, < LMToleranceFloraPressureMinimum, _) => StringForKey("(plantlife requires at least\n10,000 pascals of pressure)"),
        (_, > LMToleranceFloraPressureMaximum, _) => StringForKey("(plantlife requires no more than\n190,000 pascals of pressure)"),
        (_, _, < LMToleranceFloraOxygenMinimum) => StringForKey("(plantlife requires at least\n100,000 ppm of oxygen)"),
        (_, _, > LMToleranceFloraOxygenMaximum) => StringForKey("(plantlife requires no more than\n320,000 ppm of oxygen)"),
        _ => StringForKey("(plantlife requires a sea level\nof at least %@ cm)", NumberText.Of(game.IdealSeaLevel * LMMinSeaLevelPercentForFlora)),
    };
}
