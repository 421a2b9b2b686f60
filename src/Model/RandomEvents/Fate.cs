using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>What many events have in common: what they find, how they draw, and the marks they leave.</summary>
internal static class Fate
{
    /// <summary>Texts to be looked up, of one small word each: named here, they are found among the sources.</summary>
    public static ImmutableArray<string> SmallWords(params ImmutableArray<string> words) => words;

    /// <summary>Whether it is still part of the game, whatever others remember of it.</summary>
    public static bool StillHas(this LMGame game, object target) => target switch
    {
        LMMoon moon => game.Orbit.Moons.Contains(moon),
        LMCity city => game.Cities.Contains(city),
        LMOutpost outpost => game.Outposts.Contains(outpost),
        LMVillage village => game.Natives.Villages.Contains(village),
        LMFacility facility => game.Cities.Concat(game.Orbit.Moons).Any(city => city.Facilities.Contains(facility)),
        LMMine mine => game.Outposts.Exists(outpost => outpost.Modules.Contains(mine)),
        LZIdoveism species => game.Biosphere.AllOrganisms().Contains(species),
        _ => throw new ArgumentException($"Nobody knows where to look for a {target.GetType().Name}"),
    };

    /// <summary>Any of a table's rows, the first and the last half as often as the others.</summary>
    public static T Any<T>(this Chance chance, ImmutableArray<T> rows) => rows[chance.TRRand(rows.Length - 1)];

    /// <summary>A whole number of people. Cities outgrow the draws of whole numbers.</summary>
    public static double People(this Chance chance, double from, double to) => Math.Round(chance.Real((float)from, (float)to));

    /// <summary>Leaves a lasting entry, which may change a zone by so much per game month.</summary>
    public static void Leave(this LMBackgroundEffects effects, LMGame game, string name, string? zone = null, double amount = 0) =>
        effects.AddEntryWithEffects(game, name, Entry(zone, amount));

    /// <summary>Leaves an entry of that name, to be looked up, unless there is one already.</summary>
    public static void LeaveOnce(this LMBackgroundEffects effects, LMGame game, string key)
    {
        if (effects.EntryWithNameInAnyLanguage(key) is null) effects.Leave(game, LMLocalization.StringForKey(key));
    }

    public static string Numeral(this LMFacility facility) => TRConstants.StringWithRomanNumeral(facility.LevelMax);

    public static string CityName(this LMFacility facility, LMGame game) => facility.City(game)?.Name ?? "";

    private static LMDictionary Entry(string? zone, double amount) => zone is null ? new() : new(zone, StoredText.Of(amount));
}
