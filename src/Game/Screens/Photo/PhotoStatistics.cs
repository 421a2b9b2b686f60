using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <param name="Title">English, to be looked up; the first section stands below the planet's name and has none.</param>
public sealed record PhotoSection(string Title, IReadOnlyList<string> Lines);

/// <summary>What a photo tells of a planet and its people.</summary>
public static class PhotoStatistics
{
    public static IEnumerable<PhotoSection> Of(LMGame game) =>
    [
        new("",
        [
            StringForKey("%d (Mission Year %d)", $"{game.CurrentYear()}", $"{game.MissionYear()}"),
            game.LocalizedFactionName(),
            StringForKey("Population %@", NumberText.Of(game.Population())),
            ProgressOf(game),
            StringForKey(game.HabitabilityDesc()),
        ]),
        new("STATISTICS",
        [
            StringForKey("TEMPERATURE - %@ K", NumberText.Of(game.Heat() / 1000)),
            StringForKey("AIR PRESSURE - %@ Pa", NumberText.Of(game.AirPressure)),
            StringForKey("OXYGEN - %@ ppm", NumberText.Of(game.OxygenContent)),
            StringForKey("SEA LEVEL - %@ cm", NumberText.Of(game.SeaLevel())),
            .. game.IsUsingBiospheres ? [] : new[] { StringForKey("BIOMASS - %@ Mt", NumberText.Of(game.Biomass)) },
        ]),
        new("CULTURE",
        [
            StringForKey("ECONOMY - %@", PoleOf(PolicyRules.Economy, game)),
            StringForKey("ECO-POLICY - %@", PoleOf(PolicyRules.Environmentalism, game)),
            StringForKey("POLITICS - %@", PoleOf(PolicyRules.Politics, game)),
            StringForKey("VALUES - %@", PoleOf(PolicyRules.Values, game)),
        ]),
        new("BIOSPHERE", game.IsUsingBiospheres
            ?
            [
                StringForKey("AQUATIC - %lu species", SpeciesOf(game, LZIdoveismTerrainType.Sea)),
                StringForKey("TERRESTRIAL - %lu species", SpeciesOf(game, LZIdoveismTerrainType.Land)),
            ]
            : []),
        new("SATELLITES",
            [.. SatelliteRules.All.Where(rule => game.Orbit.HasBuiltSatelliteOfType(rule.Type)).Select(rule => StringForKey(rule.Name))]),
    ];

    public static IEnumerable<PhotoSection> SitesOf(LMGame game) =>
    [
        new("CITIES", [.. game.AllCitiesAndMoons(onlySettledMoons: true)
            .Select(city => StringForKey("%@ - pop. %@", city.Name, NumberText.Of(city.Population)))]),
        new("OUTPOSTS", [.. game.Outposts.Select(outpost => outpost.Name)]),
        new("Villages", [.. game.Natives.Villages.Select(village => village.Name)]),
    ];

    /// <summary>The wide colon of Chinese brings its own room.</summary>
    private static string ProgressOf(LMGame game)
    {
        var (title, share) = (VictoryCaption.Of(game).Title, NumberText.Percent(game.Independence * 100));
        return title.EndsWith('：') ? title + share : $"{title} {share}";
    }

    private static string PoleOf(PolicyRule policy, LMGame game) =>
        StringForKey((policy.Value(game) > 0 ? policy.First : policy.Second).Name);

    private static string SpeciesOf(LMGame game, LZIdoveismTerrainType terrain) =>
        NumberText.Of(game.Biosphere.AllOrganismsForTerrain(terrain, includeNativeSpecies: true).Count);
}
