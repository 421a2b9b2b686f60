namespace Oravine.Model;

/// <param name="End">In UTC.</param>
public sealed record FleetMission(FleetMissionKind Kind, DateTime End);

/// <summary>One of a world's three warships, bought or not.</summary>
public sealed class Warship(WarshipKind kind)
{
    public WarshipRule Rule { get; } = kind.Rule();

    public bool IsOwned { get; internal set; }

    /// <summary>From 1 to <see cref="WarshipRules.HighestLevel"/>.</summary>
    public int Level { get; internal set; } = 1;

    /// <summary>In percent.</summary>
    public int Damage { get; internal set; }

    /// <summary>In UTC; none while nobody works on it.</summary>
    public DateTime? UpgradeEnd { get; internal set; }

    /// <summary>None while it is at home.</summary>
    public FleetMission? Mission { get; internal set; }

    public bool IsWrecked => Damage >= 100;

    public bool IsComplete => Level >= WarshipRules.HighestLevel;

    /// <summary>By what was paid for it.</summary>
    internal (bool, int, bool) Worth => (IsOwned, Level, UpgradeEnd is not null);

    public Price UpgradePrice => IsComplete ? Price.Free : Price.Credits(Rule.Upgrades[Level - 1]);

    public Price RepairPrice => Price.Credits(Rule.Repairs[Level - 1] * Damage);

    internal void TakeDamage(int percent) => Damage = Math.Clamp(Damage + percent, 0, 100);

    /// <summary>The yard mends it on the way.</summary>
    internal void FinishUpgrade()
    {
        Level = Math.Min(Level + 1, WarshipRules.HighestLevel);
        (Damage, UpgradeEnd) = (0, null);
    }
}
