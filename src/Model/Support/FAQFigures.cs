/*
 * Turns the names that stand in braces in the questions' text into current, formatted figures.
 * FAQ.Read checks each name against Names while it parses, and FAQParagraph.Read later calls Of
 * once per name, in the order of their places in the text. Both go through one table of names and
 * functions, so a name that passes the check can also be answered. Nothing is cached here: each
 * call works its figure out anew from constants, tuning values or the game it is given.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What answers tell in figures. They come from where the game itself looks, so no answer grows old.</summary>
public static class FAQFigures
{
    /// <summary>Parts per million in one percent.</summary>
    private const double PartsInPercent = 10_000;

    /// <summary>
    /// A paragraph that says {seaNow} keeps a place %@ in its text and gets this entry's result
    /// when it is read. Once an entry is renamed, FAQ.Read throws for a file that still uses the
    /// old name.
    /// </summary>
    private static readonly ImmutableArray<(string Name, Func<LMGame, string> Value)> All =
    [
        ("nextCityPrice", game => Price.Credits(game.PriceOfSite(isCity: true)).ToString()),
        ("nextOutpostPrice", game => Price.Credits(game.PriceOfSite(isCity: false)).ToString()),
        ("safeTransport", _ => Price.Credits(WorldPurses.SafeTransport).ToString()),
        ("highestMineLevel", _ => NumberText.Of(LMModuleMaximumLevel)),
        ("plantPoints", _ => LMFormatLumoraPoints(Points.HabitabilityBonusFlora)),
        ("animalPoints", _ => LMFormatLumoraPoints(Points.HabitabilityBonusFauna)),
        ("minutesPerPoint", game => NumberText.Of(
            (game.Difficulty == LMGameDifficulty.Expert ? Points.ExpertTimeInterval : Points.NormalTimeInterval) / 60)),

        ("plantHeat", _ => Band(LMToleranceFloraHeatMinimum, LMToleranceFloraHeatMaximum, " mK")),
        ("plantPressure", _ => Band(LMToleranceFloraPressureMinimum, LMToleranceFloraPressureMaximum, " Pa")),
        ("plantOxygen", _ => Share(LMToleranceFloraOxygenMinimum, LMToleranceFloraOxygenMaximum)),
        ("plantSea", game => Sea(game.IdealSeaLevel * LMMinSeaLevelPercentForFlora)),
        ("peopleHeat", _ => Band(LMToleranceFaunaHeatMinimum, LMToleranceFaunaHeatMaximum, " mK")),
        ("peoplePressure", _ => Band(LMToleranceFaunaPressureMinimum, LMToleranceFaunaPressureMaximum, " Pa")),
        ("peopleOxygen", _ => Share(LMToleranceFaunaOxygenMinimum, LMToleranceFaunaOxygenMaximum)),
        ("peopleSea", game => Sea(game.IdealSeaLevel * LMMinSeaLevelPercentForFauna)),
        ("peopleLife", _ => NumberText.Percent(100 * LMMinBiomassPercentForFauna)),
        ("seaNow", game => Sea(game.SeaLevel())),
        ("bestSea", game => Sea(game.IdealSeaLevel)),
        ("frozenSea", _ => $"{NumberText.Of(LMToleranceFloraHeatMinimum)}{StringForKey(" mK")}"), // any colder, plants die and all water is ice

        ("labPrice", _ => LMResearch.LabPrice.ToString()),
        ("labTime", _ => LMResearch.LabDuration),
        ("independencePerPoint", _ => NumberText.Percent(100 * LMGame.IndependencePerPoint)),
        ("nextCulturePoint", game => LMFormatPopulation(game.CultureNextThreshold())),
        ("restMinutes", _ => NumberText.Of(LMGovernor.CooldownMinutes)),
    ];

    public static IEnumerable<string> Names => All.Select(figure => figure.Name);

    /// <summary>
    /// A property and not a field, so the tuning values are fetched at each use and a later change
    /// of them shows in the next answer.
    /// </summary>
    private static Tuning.LumoraPoints Points => OVRemoteResources.Instance.LumoraPoints;

    /// <summary>
    /// Throws InvalidOperationException for a name outside the table, which FAQ.Read has refused
    /// before. Upper and lower case count.
    /// </summary>
    public static string Of(string name, LMGame game) => All.First(figure => figure.Name == name).Value(game);

    /// <summary>
    /// The unit is looked up together with its leading space, so a translation has to bring the
    /// space along.
    /// </summary>
    private static string Band(double least, double most, string unit = "") => $"{NumberText.Of(least)}–{NumberText.Of(most)}{StringForKey(unit)}";

    /// <param name="least">In parts per million.</param>
    private static string Share(double least, double most) => NumberText.InPercent(Band(least / PartsInPercent, most / PartsInPercent));

    private static string Sea(double centimetres) => $"{NumberText.Of(centimetres)}{StringForKey(" cm")}";
}
