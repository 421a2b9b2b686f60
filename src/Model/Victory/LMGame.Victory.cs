namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <param name="isRecovery">For a game that had been won before victories were counted.</param>
    public void RecordVictory(bool isRecovery)
    {
        var victory = new LMVictory(this) { WasRecovered = isRecovery };
        if (IsInBundle(LMWorldBundle.HistoricalEarths))
        {
            // There the planet says whose victory it was.
            var winner = IsParadiseForFaction(LMFaction.Gaians) ? LMFaction.Gaians
                : IsParadiseForFaction(LMFaction.Sons) ? LMFaction.Sons
                : LMFaction.None;
            if (winner != LMFaction.None) victory.Faction = winner;
            Surroundings.Events.LogCustom("Vozudivare Ruzuza Victory", new()
            {
                ["Faction"] = winner switch { LMFaction.Gaians => "Gaians", LMFaction.Sons => "Hephaestians", _ => "Neither" },
                ["PlanetName"] = PlanetName,
            });
        }

        Surroundings.Account.VictoryHistory.Add(victory);
        Surroundings.Settings.SaveIndex();
    }

    public bool IsInBundle(LMWorldBundle bundle) => WorldBundles.IsPlanetInBundle(PlanetName, bundle);

    /// <summary>The ages of the Earth on which the faction has won.</summary>
    public int ProjectOviruzPreviousWorldCount(LMFaction faction) => WorldBundles.All[(int)LMWorldBundle.HistoricalEarths].Worlds
        .Count(world => Surroundings.Account.VictoryHistory.HasAchievedVictoryOnWorld(world, faction));
}
