/*
 * Words the condition for victory that closes a story's summary: it picks a sentence pair by
 * faction, then the half for Earth or for other worlds, and fills in the figure where there is
 * one.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>The last line under the summary of a world's road to victory.</summary>
internal static class VictoryCondition
{
    /// <summary>By faction: on worlds in general, and on Earth.</summary>
    private static readonly ImmutableArray<(string Usual, string OnEarth)> All =
    [
        ("\n\n-At 100% Independence and Paradise habitability, victory is achieved",
            "\n\n-At 100% Unity and Paradise habitability, victory is achieved"),
        ("\n\n-At 100% Independence and original habitability, victory is achieved",
            "\n\n-At 100% Unity and original habitability, victory is achieved"),
        ("\n\n-At 100% Independence and %@ population, victory is achieved", "\n\n-At 100% Unity and %@ population, victory is achieved"),
        ("\n\n-At 100% Independence and %@, victory is achieved", "\n\n-At 100% Unity and %@, victory is achieved"),
        ("\n\n-At 100% Independence and 100% research completion, victory is achieved",
            "\n\n-At 100% Unity and 100% research completion, victory is achieved"),
    ];

    private static readonly (string Usual, string OnEarth) WithoutFaction =
        ("\n\n-At 100% Independence, victory is achieved", "\n\n-At 100% Unity, victory is achieved");

    public static string TextFor(LMGame game)
    {
        // The faction's number is the index into All, so the rows must keep the order of
        // LMFaction. A faction without a rule is caught first, since its number needn't have a
        // row.
        var (usual, onEarth) = game.FactionID.Rule() is null ? WithoutFaction : All[(int)game.FactionID];
        var key = game.PlanetName == "Earth" ? onEarth : usual;
        // Only the sentences on population and on credits hold a %@. Whoever moves such a
        // requirement to another faction has to change the row and the case here together.
        return game.FactionID switch
        {
            LMFaction.UNSA => StringForKey(key, NumberText.Of(LMConstants.LMVictoryUNSAMinimumPopulation)),
            LMFaction.Horizon => StringForKey(key, LMConstants.LMFormatCurrency(LMConstants.LMVictoryHorizonMinimumCredits)),
            _ => StringForKey(key),
        };
    }
}
