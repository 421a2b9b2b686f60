namespace Oravine.Model;

/// <summary>What the guide asks for next. Nobody may be too poor for that, or the lessons would end there.</summary>
public static class Lessons
{
    private const int FirstFacilities = 2;

    public static bool IsSite(LMGame game, bool isCity) =>
        !game.HasCompletedTutorial && (isCity ? game.Cities.Count : game.Outposts.Count) == 0;

    public static bool IsFacility(LMGame game, LMCity city, LMFacilityType type) =>
        !game.HasCompletedTutorial && type == LMFacilityType.Habitations1HabUnit && city.Facilities.Count < FirstFacilities;

    public static bool IsMine(LMGame game) => !game.HasCompletedTutorial && game.Outposts.TrueForAll(outpost => outpost.Modules.Count == 0);

    public static bool IsResearch(LMGame game, LMFacilityType type) => !game.HasCompletedTutorial
        && type == LMFacilityType.HeatDecrease1CoolingPlant && game.Research.Projects.Count == 0;
}
