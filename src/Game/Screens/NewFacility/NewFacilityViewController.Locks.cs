using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Why a hexagon is grey.
public sealed partial class NewFacilityViewController
{
    private static readonly Notice
        ColonyIsMoon = new("Lunar City", "Icon_Moon",
            "Lunar cities can support people in Habs, but they cannot contribute to the terraforming of the planet below."),
        ColonyAbandoned = new("City Abandoned", "Zone_5",
            "This city has been abandoned. To get settlers to return and get the city back online, first build a Hab facility."),
        ResearchComesLater = new("Facility Unavailable", "Icon_Science",
            "This has to be researched first. Your guide will show you the labs once your first mine is running.");

    private bool IsResearchStillClosed => Game.TutorialStep < Tutorial.ResearchFrom;

    private Notice? WhyLocked(LMFacilityZone zone)
    {
        if (zone != LMFacilityZone.Population && city is LMMoon) return ColonyIsMoon;
        if (zone != LMFacilityZone.Population && !city.IsErisable()) return ColonyAbandoned;

        var isResearched = Game.ResearchLog.Exists(type => LMFacility.ZoneIDForType(type) == zone);
        return isResearched ? null : IsResearchStillClosed ? ResearchComesLater : new("No Facilities Available", ZoneIcon(zone),
            "You haven't unlocked any of these facilities yet. To begin construction, first complete the necessary research from the Research "
            + "section of the main menu.");
    }

    /// <summary>The right column needs people.</summary>
    private Notice? WhyLocked(LMFacilityType type, LMHexPosition place)
    {
        if (place >= LMHexPosition.LMHexPositionRightTop && !city.IsErisable())
        {
            return city is LMMoon ? new("Hab Facilities Required", ZoneIcon(LMFacility.ZoneIDForType(type)),
                "To increase your population you need to have a place for your settlers to live. Build a hab facility first before building this "
                + "facility.") : ColonyAbandoned;
        }

        return LMResearch.HasResearchedType(Game, type) ? null : IsResearchStillClosed ? ResearchComesLater : new("Facility Unavailable", ZoneIcon(LMFacility.ZoneIDForType(type)),
            "You haven't unlocked this facility yet. To begin construction, first research the facility from the Research section of the main "
            + "menu.");
    }

    /// <param name="Title">In English, to be looked up, like the <paramref name="Text"/>.</param>
    private sealed record Notice(string Title, string Picture, string Text);

    private void Show(Notice notice) => Stage.Show(new Popup(StringForKey(notice.Title), StringForKey(notice.Text), notice.Picture));
}
