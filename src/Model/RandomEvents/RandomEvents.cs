using System.Collections.Frozen;
using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>All that can happen out of the blue, a file for each family. On a holiday its events come in this order.</summary>
public static class RandomEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        .. AcceptEvents.All,
        .. AvoidEvents.All,
        .. BiosphereEvents.All,
        .. BoonEvents.All,
        .. ChoiceEvents.All,
        .. DisasterEvents.All,
        .. FactionEvents.All,
        .. FlatPlanetEvents.All,
        .. FlavorEvents.All,
        .. HolidayEvents.All,
        .. NativeEvents.All,
        .. AdviceEvents.All,
        .. TimedEvents.All,
    ];

    private static readonly FrozenDictionary<string, RandomEvent> ByName = All.ToFrozenDictionary(row => row.Name);

    /// <summary>None for a name that only another version knows.</summary>
    public static RandomEvent? Named(string name) => ByName.GetValueOrDefault(name);
}
