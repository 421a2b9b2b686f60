/*
 * Describes the numbers of a game that can be changed by hand, each with a name, a way to read it
 * and a way to set it. The workshop goes through All, shows Written in a field and hands what was
 * typed to Take, which checks it before calling Set. Both use the invariant culture, so what
 * Written gives can be read back on a device of any language.
 */
using System.Collections.Immutable;
using System.Globalization;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A value of the open game that makers may set as they like.</summary>
/// <param name="Set">Gets a finite number.</param>
/// <param name="IsWhole">Nothing else is taken.</param>
public sealed record TesterValue(string Name, Func<LMGame, double> Get, Action<LMGame, float> Set, bool IsWhole = false)
{
    /// <summary>
    /// The order here is the order on the screen. A setter that casts to int belongs with IsWhole,
    /// so that no fraction is cut off unseen.
    /// </summary>
    public static readonly ImmutableArray<TesterValue> All =
    [
        new("Money of this world", game => game.Money, (game, value) => game.Money = value),
        new("Lumora Points", game => game.Surroundings.Account.LumoraPoints, SetPoints, IsWhole: true),
        new("Base heat, mK", game => game.BaseHeat, (game, value) => game.BaseHeat = value),
        new("Air pressure, Pa", game => game.AirPressure, (game, value) => game.AirPressure = value),
        new("Base sea level, cm", game => game.BaseSeaLevel, (game, value) => game.BaseSeaLevel = value),
        new("Oxygen, ppm", game => game.OxygenContent, (game, value) => game.OxygenContent = value),
        new("Biomass, Mt", game => game.Biomass, (game, value) => game.Biomass = value),
        new("Culture bonus", game => game.CultureBonus, (game, value) => game.CultureBonus = (int)value, IsWhole: true),
    ];

    /// <summary>
    /// At most three decimals: 1234.5678 becomes "1234.568".
    /// </summary>
    public string Written(LMGame game) => Get(game).ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>False, and nothing changes, for what is no such number.</summary>
    public bool Take(LMGame game, string typed)
    {
        // Refuses "2.5" and "1e3", which the next check would let through; "-3" passes.
        if (IsWhole && !int.TryParse(typed, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _)) return false;
        // "1e3" is taken as 1000. "NaN" can be parsed and is therefore refused by the test for a
        // finite number.
        if (!float.TryParse(typed, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) || !float.IsFinite(value)) return false;
        Set(game, value);
        return true;
    }

    private static void SetPoints(LMGame game, float wanted)
    {
        var account = game.Surroundings.Account;
        // The account takes a difference, not a total: to get from 80 points to 50 it is given
        // -30.
        account.ChangeLumoraPoints((int)wanted - account.LumoraPoints, game.Surroundings.Clock);
    }
}
