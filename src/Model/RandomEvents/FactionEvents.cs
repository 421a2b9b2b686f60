using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Four events for each faction: a threat, a gift, a choice and a landmark.</summary>
internal static class FactionEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
        [.. GaianEvents.All, .. SonsEvents.All, .. UnsaEvents.All, .. HorizonEvents.All, .. FfiEvents.All];

    /// <summary>For the events that come every second time they are drawn.</summary>
    public static LMCity? CityHalfTheTime(LMGame game, Chance chance) => chance.TRRandPercent(50) ? game.RandomCity(includeMoons: true) : null;

    /// <summary>One of three things to build, each more likely than the one before.</summary>
    public static string Landmark(Chance chance, ImmutableArray<string> nouns) =>
        StringForKey(nouns[(int)MathF.Ceiling(MathF.Sqrt(chance.TRRandBetween(1, 9))) - 1]);
}
