/*
 * Maps the reasons for which a place is refused to sentences for the player, in one wording for
 * cities and one for outposts. The placement screen asks for a text once a place has been judged
 * unfit, and passes it through StringForKey. The sentences are therefore localization keys as
 * well: a changed wording needs the same change wherever its translations are kept.
 */
using System.Collections.Immutable;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Why a site can't stand somewhere, as the player reads it.</summary>
internal static class PlacementRefusals
{
    /// <summary>
    /// Holds both wordings of one reason side by side, so that neither can be left out when a
    /// reason is added.
    /// </summary>
    private sealed record Refusal(SitePlacement Reason, string City, string Outpost);

    private static readonly ImmutableArray<Refusal> All =
    [
        new(SitePlacement.UnderWater,
            "Cities can't be built underwater. Choose a location for your city that is above the current sea level.",
            "Outposts can't be built underwater. Choose a location for your outpost that is above the current sea level."),
        new(SitePlacement.TooClose,
            "Cities and outposts can't be built too close together. Choose a location for your city that isn't so close to any other sites.",
            "Cities and outposts can't be built too close together. Choose a location for your outpost that isn't so close to any other sites."),
        new(SitePlacement.TooCloseToVillage,
            "Cities and outposts can't be built too close to native villages. Choose a location for your city that isn't so close to any other sites, or free up space by forcing the natives out of the area.",
            "Cities and outposts can't be built too close to native villages. Choose a location for your outpost that isn't so close to any other sites, or free up space by forcing the natives out of the area."),
        new(SitePlacement.UnderLava,
            "Cities can't be built beneath lava. Choose a location for your city that is above the current lava level.",
            "Outposts can't be built beneath lava. Choose a location for your outpost that is above the current lava level."),
    ];

    public static string Text(SitePlacement reason, bool isCity)
    {
        // Exactly one entry must match: Single throws for a reason that is missing here, such as
        // Allowed, and for one listed twice. A new kind of refusal needs its entry before it can
        // be shown.
        var refusal = All.Single(refusal => refusal.Reason == reason);
        return isCity ? refusal.City : refusal.Outpost;
    }
}
