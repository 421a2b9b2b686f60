namespace Oravine.Model;

/// <summary>The chats that lead into the ages of the Earth.</summary>
public static class OviruzChats
{
    public const string File = "HistoricalEarths";

    /// <summary>Where a world's chat begins. On the second one both speakers know what the player did on the first.</summary>
    public static string BeginningOn(string world, LMVictoryHistory victories)
    {
        if (world != "Rodinia") return world;
        if (victories.HasAchievedVictoryOnWorld("Vaalbara", LMFaction.Gaians)) return "Rodinia_SidedwithDuruv";
        return victories.HasAchievedVictoryOnWorld("Vaalbara", LMFaction.Sons) ? "Rodinia_SidedwithRed" : "Rodinia_CasebyCase";
    }
}
