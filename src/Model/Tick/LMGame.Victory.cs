namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <param name="isRecovery">For a game that had been won before victories were counted.</param>
    public void RecordVictory(bool isRecovery)
    {
        var victory = new LMVictory(this) { wasRecovered = isRecovery };
        if (IsInBundle(LMWorldBundle.HistoricalEarths))
        {
            // There the planet says whose victory it was.
            var winner = isParadiseForFaction(LMFaction.Gaians) ? LMFaction.Gaians
                : isParadiseForFaction(LMFaction.Sons) ? LMFaction.Sons
                : LMFaction.None;
            if (winner != LMFaction.None) victory.faction = winner;
            Surroundings.Events.LogCustom("Vozudivare Ruzuza Victory", new()
            {
                ["Faction"] = winner switch { LMFaction.Gaians => "Gaians", LMFaction.Sons => "Hephaestians", _ => "Neither" },
                ["PlanetName"] = planetName,
            });
        }

        Surroundings.Account.victoryHistory.Add(victory);
    }

    public bool IsInBundle(LMWorldBundle bundle) => WorldBundles.IsPlanetInBundle(planetName, bundle);

    /// <summary>The ages of the Earth on which the faction has won.</summary>
    public int ProjectOviruzPreviousWorldCount(LMFaction faction) => WorldBundles.All[(int)LMWorldBundle.HistoricalEarths].Worlds
        .Count(world => Surroundings.Account.victoryHistory.HasAchievedVictoryOnWorld(world, faction));

    /// <summary>The cities in their order, then the moons.</summary>
    public List<LMCity> allCitiesAndMoons(bool onlySettledMoons) =>
        [.. cities, .. onlySettledMoons ? orbit.moons.FindAll(moon => moon.population > 0) : orbit.moons];

    public void clearMineValueCaches()
    {
        foreach (var mine in outposts.SelectMany(outpost => outpost.modules)) mine.clearValueCaches();
    }
}
