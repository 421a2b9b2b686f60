namespace Oravine.Model;

/// <summary>The order in which the player sees his governors. Saved by number.</summary>
public enum GovernorsSortStyle { Index, Unlocked, Level, Assigned, Count }

// All governors at once.
public sealed partial class LMGovernorRoster
{
    /// <param name="mustBeUnlocked">Leaves out those who wait to be unlocked.</param>
    public int GovernorsAwaitingUpgrade(bool mustBeUnlocked) =>
        Roster.Count(governor => governor.CanBeUpgraded() && (!mustBeUnlocked || governor.Level > 0));

    /// <summary>Who serves a city of this game and has a power, rested or not.</summary>
    public int BoostableGovernors(LMGame game) =>
        Roster.Count(governor => governor.HasActivatedPower() && governor.HasBeenAssigned(game));

    public List<LMGovernor> UnlockedGovernors() => Roster.FindAll(governor => governor.Level > 0);

    /// <summary>For letters to the support desk: number, cards, and an "A" for whoever serves a city.</summary>
    public string DiagnosticsSummary(LMGame game) => string.Join(", ", Roster.Select(governor =>
        $"{(int)governor.Type}/{governor.Shards}{(governor.HasBeenAssigned(game) ? "/A" : "")}"));

    /// <summary>Who waits for an upgrade always comes first; then by style, tier and number.</summary>
    public List<LMGovernor> Sorted(LMGame game, GovernorsSortStyle style)
    {
        Repopulate();
        var sorted = new List<LMGovernor>(Roster);
        sorted.Sort((one, other) => Rank(one).CompareTo(Rank(other)));
        return sorted;

        (bool, int, LMGovernorTier, LMGovernorType) Rank(LMGovernor governor) => (!governor.CanBeUpgraded(), -(style switch
        {
            GovernorsSortStyle.Unlocked => governor.HasBeenUnlocked() ? 1 : 0,
            GovernorsSortStyle.Level => governor.Level,
            GovernorsSortStyle.Assigned => governor.HasBeenAssigned(game) ? 1 : 0,
            _ => 0,
        }), governor.Tier, governor.Type);
    }

    /// <summary>Each by one level, but nobody is unlocked.</summary>
    public void UpgradeAll(LMGame game) =>
        Together(game, governor => governor.Level > 0 && governor.RaiseLevel(game));

    /// <returns>How many began to give their best.</returns>
    public int ActivateAll(LMGame game) =>
        Together(game, governor => governor.CanActivatePower(game) && governor.BeginBoost(game));

    /// <summary>Saves once, whatever has changed.</summary>
    private int Together(LMGame game, Func<LMGovernor, bool> change)
    {
        var changed = Roster.Count(change);
        if (changed > 0) LMGovernor.Save(game);
        return changed;
    }
}
