using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Game;

/// <summary>What is worth knowing and easily missed, one for each start. In English, to be looked up.</summary>
public static class Tips
{
    public static readonly ImmutableArray<string> All =
    [
        "The fleet sets out only from a planet that has become a paradise.",
        "Tap the planet's name at the top of the screen to choose another world.",
        "What a planet earns is stored on it. Tap your credits to collect it.",
        "If you run out of both credits and points, a guaranteed minimum helps you on.",
        "Better not join the space-time camp …",
        "Fast-forwarding doesn't shorten research.",
        "You can play on several planets at the same time.",
    ];

    private const string OnTheCloud = "Sign in under Cloud Save, and your worlds follow you to your other computers.";

    /// <param name="hasCloud">Whether there is one to sign in to.</param>
    public static string Any(Chance chance, bool hasCloud) => chance.Integer(0, All.Length + (hasCloud ? 1 : 0)) is var tip && tip < All.Length
        ? All[tip]
        : OnTheCloud;
}
