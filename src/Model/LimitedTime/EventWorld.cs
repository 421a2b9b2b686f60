using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>The world of an event as its players find it, in the units of <see cref="LMGame"/>. What isn't given is as on any such world.</summary>
public sealed record EventWorld(string PlanetName, LMFaction Faction, LMGameDifficulty Difficulty)
{
    public bool HasBiospheres { get; init; }
    public LMPlanetSize Size { get; init; }
    public LMFaction Ships { get; init; }
    public double? Heat { get; init; }
    public double? Pressure { get; init; }
    public double? Oxygen { get; init; }
    public double? SeaLevel { get; init; }
    public double? Biomass { get; init; }
    public double? ElevationRange { get; init; }

    /// <summary>For the Sons: heat, pressure, oxygen, sea level and biomass that they want to keep.</summary>
    public ImmutableArray<double> Native { get; init; } = [];

    internal static EventWorld Read(KeyedLines lines) => new(
        lines.Take("planet_name", name => WorldRules.Of(name) is not null ? name : throw new FormatException($"There is no world {name}")),
        lines.Choice("faction", LMFaction.Gaians) is >= 0 and var faction ? faction : throw new FormatException("An event needs a faction"),
        lines.Choice("game_difficulty", LMGameDifficulty.Normal))
    {
        HasBiospheres = lines.Flag("is_biosphere", false),
        Size = lines.Choice("planet_size", LMPlanetSize.Normal),
        Ships = lines.Choice("spaceship_override", LMFaction.None),
        Heat = lines.Figure("start_temperature"),
        Pressure = lines.Figure("start_pressure"),
        Oxygen = lines.Figure("start_oxygen"),
        SeaLevel = lines.Figure("start_sea_level"),
        Biomass = lines.Figure("start_biomass"),
        ElevationRange = lines.Figure("start_elevation_range"),
        Native = lines.Take("hephaestian_stats", NativeValues, () => []),
    };

    internal LMGame Begin(Surroundings surroundings)
    {
        var game = new NewGame(PlanetName)
        {
            Faction = Faction, Difficulty = Difficulty, HasBiospheres = HasBiospheres, Prepare = Prepare,
        }.Begin(surroundings);
        if (Faction == LMFaction.Sons && Native is [var heat, var air, var oxygen, var sea, var life, ..])
        {
            (game.BaseHeatNative, game.AirPressureNative, game.OxygenContentNative) = (heat, air, oxygen);
            (game.BaseSeaLevelNative, game.BiomassNative) = (sea, life);
        }

        return game;
    }

    private void Prepare(LMGame game)
    {
        (game.IsLTE, game.IsUsingBiospheres) = (true, HasBiospheres);
        (game.PlanetSize, game.OrbitalShipOverride) = (Size, Ships);
        (game.BaseHeat, game.AirPressure) = (Heat ?? game.BaseHeat, Pressure ?? game.AirPressure);
        (game.OxygenContent, game.BaseSeaLevel) = (Oxygen ?? game.OxygenContent, SeaLevel ?? game.BaseSeaLevel);
        game.Biomass = Biomass ?? game.Biomass;
        if (ElevationRange > 1) game.ElevationRange = ElevationRange.Value;
    }

    /// <summary>Only zeros stand for nothing.</summary>
    private static ImmutableArray<double> NativeValues(string text)
    {
        ImmutableArray<double> values = [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(KeyedLines.Number)];
        return values.All(value => value == 0) ? [] : values;
    }
}
