namespace Oravine.Model;

/// <summary>What games had reached before achievements were kept.</summary>
public sealed class EarlierAchievements(LMArchiver archive)
{
    /// <summary>Goes through the whole files, which takes a while. Any thread may do that.</summary>
    public List<int> In(IEnumerable<string> gameIDs) =>
        [.. gameIDs.Select(id => archive.LoadRecord<SavedFile>(id)?.Game).OfType<SavedPart>().SelectMany(Reached).Distinct()];

    private static IEnumerable<int> Reached(SavedPart game)
    {
        if (game.ResourceLog.Contains(LMMineResource.Rhodium)) yield return AchievementRules.Rhodium;
        if (Tutorial.HasCompletedTutorial(game.PlanetName, game.TutorialStep)) yield return AchievementRules.Novice;
        foreach (var (type, achievement) in ResearchGoals.Achievements)
        {
            if (game.ResearchLog.Contains(type)) yield return achievement;
        }
    }

    /// <summary>Only these members are needed: the rest of the game is not built.</summary>
    private sealed class SavedFile
    {
        public SavedPart Game { get; set; } = new();
    }

    private sealed class SavedPart
    {
        public string PlanetName { get; set; } = "";
        public TutorialStep TutorialStep { get; set; } = TutorialStep.Infinity;
        public List<LMFacilityType> ResearchLog { get; set; } = [];
        public List<LMMineResource> ResourceLog { get; set; } = [];
    }
}
