using System.Collections.Frozen;
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>All that can be undertaken towards a village, in the order in which it is offered.</summary>
public static class NativeMissionRules
{
    public static readonly ImmutableArray<NativeMissionRule> All =
        [.. FirstContactMissions.All, .. StealthMissions.All, .. DiplomacyMissions.All, .. ConquestMissions.All];

    private static readonly FrozenDictionary<string, NativeMissionRule> ByTitle = All.ToFrozenDictionary(rule => rule.Title);

    /// <summary>Nothing for a title that is no row.</summary>
    public static NativeMissionRule? Of(string title) => ByTitle.GetValueOrDefault(title);

    internal static bool Always(NativeOutlook outlook) => true;

    internal static int AtMost(int cap, float chance) => (int)MathF.Min(cap, chance);
    internal static int AtLeast(int floor, float chance) => (int)MathF.Max(floor, chance);
}
