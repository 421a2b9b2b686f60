namespace Oravine.Model;

/// <summary>The end of a play-through: when it comes, what it leaves behind, and what it pays.</summary>
public sealed class VictoryDay(LMGame game)
{
    private LMVictoryHistory History => game.Surroundings.Account.VictoryHistory;

    /// <summary>Whether the world is won, and the player hasn't seen it yet.</summary>
    public bool HasCome => !game.HasBeenVictorious && game.Independence > 0.99f && game.Population() > 1
        && (LMGame.WinsByIndependenceAlone(game.PlanetName) || game.MeetsFactionVictoryRequirement());

    /// <summary>As its screen opens. Who leaves before <see cref="Complete"/> sees it again, but it stands in the history once.</summary>
    public void Begin()
    {
        if (game.PlanetName is "Mars") Unlock("Venus");
        if (game.PlanetName is "Venus") Unlock("Earth");
        game.RecordVictory(isRecovery: false);
        Report();
    }

    /// <summary>The game counts as won, and the player is paid. Call this before he can go on.</summary>
    public void Complete()
    {
        if (game.HasBeenVictorious) return;

        if (!History.Contains(game.GameID)) Begin();
        game.HasBeenVictorious = true;
        Reward();
        game.SaveGame();

        game.Surroundings.Achievements.Report("victory", 100);
        if (game.PlanetName == "Ostara") game.Surroundings.Achievements.Report("ostara", 100);
        game.Surroundings.Events.AdjustTrackCustomEvent("planet.progress", new() { ["action"] = "planet_complete" });
    }

    /// <summary>Points and the note that they are paid go into the account in one write.</summary>
    /// <param name="isLate">When the game opens, what a crash has left unpaid comes without a word.</param>
    internal void Reward(bool isLate = false)
    {
        if (!game.HasBeenVictorious || History.Of(game.GameID) is not { WasRewarded: false, WasRecovered: false } victory) return;

        victory.WasRewarded = true;
        var points = OVRemoteResources.Instance.NewGame.StartingLumoraPoints;
        if (isLate) game.ChangeLumoraPoints(points, saveGame: false);
        else if (points > 0) game.Surroundings.Deliver($"LP.{points}");
    }

    private void Report()
    {
        var (events, account) = (game.Surroundings.Events, game.Surroundings.Account);
        events.LogCustom("Victory", new()
        {
            ["Habitability"] = game.HabitabilityDesc(),
            ["Faction"] = game.FactionAdjective(),
            ["Research Percentage"] = Math.Round(100d * game.ResearchLog.Count / ((int)LMFacilityType.Count - 1)),
            ["Difficulty"] = $"{game.Difficulty}",
            ["Days Played"] = DaysSince(game.CreatedDateTimestamp),
            ["Eris Event Count"] = game.EventsExperienced,
            ["Videos Watched"] = game.VideosWatched,
            ["Planet"] = game.PlanetName,
            ["Increments"] = game.Increments,
        });
        if (game.PlanetName != "Ostara") return;

        events.LogCustom("TRAPPIST: Campaign Victory", new() { ["Days Since Install"] = DaysSince(account.FirstInstalled) });
    }

    private double DaysSince(long fileTime) =>
        Math.Round((double)(game.Surroundings.Clock.UtcNow.ToFileTimeUtc() - fileTime) / TimeSpan.TicksPerDay);

    private void Unlock(string world) => game.Surroundings.Settings.SaveListEntry(world, Core.LMConstants.LMAvailablePlanetsUDKey);
}
