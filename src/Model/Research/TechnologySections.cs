/*
 * Builds the list of technologies once, when the class is first used: one section for each
 * facility zone, filled with the types that belong to it, and a last one for the minerals. The
 * entries hold no game state, so all games can share them.
 */
using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Title">In English, to be looked up.</param>
public sealed record TechnologySection(string Title, string Icon, ImmutableArray<Technology> Technologies);

/// <summary>Everything that can be found out, in the order of the list.</summary>
public static class TechnologySections
{
    /// <summary>
    /// Indexed by the zone's number, so the order must match LMFacilityZone, and a zone without a
    /// title would make the lookup throw. It must stand above All, since static fields are
    /// initialized from top to bottom.
    /// </summary>
    private static readonly ImmutableArray<string> Zones = ["Temperature", "Pressure", "Oxygen", "Water", "Biomass", "Population"];

    public static readonly ImmutableArray<TechnologySection> All =
    [
        .. from zone in Enum.GetValues<LMFacilityZone>()
           select new TechnologySection(Zones[(int)zone], $"Zone_{(int)zone}",
           [
               .. from type in Enum.GetValues<LMFacilityType>()
                  where type is > LMFacilityType.Empty and < LMFacilityType.Count && LMFacility.ZoneIDForType(type) == zone
                  select new FacilityTechnology(type),
           ]),
        new("Mining Resources", "Icon_Outpost", [.. from rule in MineResourceRules.All select new MineralTechnology(rule.Resource)]),
    ];
}
