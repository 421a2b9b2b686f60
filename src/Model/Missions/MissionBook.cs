using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>The player's missions as he reads them, the newest first, and the one that he has pinned to the header.</summary>
public sealed class MissionBook(LMGame game)
{
    public IEnumerable<LMMission> Current => game.CurrentMissions.AsEnumerable().Reverse();
    public IEnumerable<LMMission> Completed => game.CompletedMissions.AsEnumerable().Reverse();

    /// <summary>One alone needs no pin.</summary>
    public bool CanPin => game.CurrentMissions.Count > 1;

    /// <summary>Saved on its own, it is found again among the current ones.</summary>
    public LMMission? Pinned => game.PriorityMission is { } pinned ? game.CurrentMissions.Find(pinned.IsSameAs) : null;

    /// <summary>Pins a mission in place of the last one, or lets it go.</summary>
    public void TogglePin(LMMission mission)
    {
        game.PriorityMission = mission == Pinned ? null : mission;
        game.SaveChange();
    }

    /// <summary>How far it has come, or when it was reached.</summary>
    public string StateOf(LMMission mission) => mission.IsComplete
        ? mission.CompletionDate
        : StringForKey("%@%% Complete", PercentOf(mission));

    /// <summary>How much of the way is done, in short.</summary>
    public string ShareOf(LMMission mission) => NumberText.InPercent(PercentOf(mission));

    private string PercentOf(LMMission mission) => NumberText.Of(Math.Min(1, mission.PercentComplete(game)) * 100);
}
