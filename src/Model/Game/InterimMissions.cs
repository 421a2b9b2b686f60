namespace Oravine.Model;

internal static class InterimMissions
{
    public static LMMission? NewCurrentMission(this LMGame game) => null;
    public static void AddMission(this LMGame game, LMMission mission) => game.currentMissions.Add(mission);
    public static void RefreshLPPerDayTracker(this LMGame game) { }
}
