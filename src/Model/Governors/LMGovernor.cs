namespace Oravine.Model;

/// <summary>A governor's card and how far the player has brought it. All games share it; cities name the governor they have.</summary>
public sealed partial class LMGovernor
{
    private static readonly LMGovernor Nobody = new();

    public LMGovernor() { }

    public LMGovernor(LMGovernorType type) => Type = type;

    public LMGovernorType Type { get; set; } = LMGovernorType.Unknown;

    /// <summary>Cards collected; they are never spent.</summary>
    public int Shards { get; set; }

    /// <summary>0 until the player unlocks the governor, then up to 10.</summary>
    public int Level { get; set; }

    // Beginning and end of the last power boost, and the end of the rest that follows it, as UTC file times.
    public long PowerStartTimestamp { get; set; }
    public long PowerBoostTimestamp { get; set; }
    public long PowerCooldownTimestamp { get; set; }

    public GovernorRule Rule => Type.Rule();

    private GovernorLevel Figures => GovernorLevel.All[Math.Clamp(Level, 0, GovernorLevel.All.Length - 1)];

    public static LMGovernor GovernorForType(LMGame game, LMGovernorType type) =>
        GovernorForType(game.Surroundings.Account.GovernorRoster, type);

    /// <summary>The player's card, which joins the roster if it was missing. For no governor, one without any skill.</summary>
    public static LMGovernor GovernorForType(LMGovernorRoster roster, LMGovernorType type)
    {
        if (type is < 0 or >= LMGovernorType.Count) return Nobody;

        var cards = roster.Roster;
        if ((int)type < cards.Count && cards[(int)type].Type == type) return cards[(int)type]; // as they usually lie

        foreach (var governor in cards)
        {
            if (governor.Type == type) return governor;
        }

        var joined = new LMGovernor(type);
        roster.Roster.Add(joined);
        return joined;
    }

    /// <summary>"No governor" is one and the same for everybody, and stays as it is.</summary>
    public void ChangeShards(int amount)
    {
        if (this != Nobody) Shards += amount;
    }

    /// <summary>The level that the cards allow.</summary>
    public int CalculateLevel()
    {
        var level = 0;
        while (level + 1 < GovernorLevel.All.Length && GovernorLevel.All[level + 1].Shards <= Shards) level++;
        return level;
    }

    public bool HasBeenUnlocked() => CalculateLevel() > 0;
    public bool CanBeUpgraded() => Level < CalculateLevel();

    /// <summary>To the first level, however many cards there are.</summary>
    public void Unlock(LMGame game)
    {
        if (Level > 0 || !HasBeenUnlocked()) return;

        Level = 1;
        Event(game, "Governor Unlocked", "governor.unlocked");
        Save(game);
    }

    /// <summary>By one level, if the cards allow it.</summary>
    public void Upgrade(LMGame game)
    {
        if (RaiseLevel(game)) Save(game);
    }

    /// <summary>Saving is up to the caller.</summary>
    internal bool RaiseLevel(LMGame game)
    {
        if (!CanBeUpgraded()) return false;

        Level++;
        Event(game, "Governor Upgraded", "governor.upgraded");
        return true;
    }

    public int ShardsAboveThreshold() => Shards - Figures.Shards;

    /// <summary>From the present level to the next; -1 at the highest.</summary>
    public int ShardsNeededForNextThreshold() =>
        Level < GovernorLevel.All.Length - 1 ? GovernorLevel.All[Level + 1].Shards - Figures.Shards : -1;

    public float ProgressToNextLevel() => MathF.Min(1, (float)ShardsAboveThreshold() / ShardsNeededForNextThreshold());

    /// <summary>The game names who serves its cities, the account holds the rest.</summary>
    internal static void Save(LMGame game)
    {
        game.SaveGame();
        game.Surroundings.Settings.SaveIndex();
    }

    private void Event(LMGame game, string title, string eventName)
    {
        var key = $"{Type} - {Rule.Name}";
        game.Surroundings.Events.LogCustom(title, new() { ["Governor"] = key, ["Level"] = Level });
        game.Surroundings.Events.AdjustTrackCustomEvent(eventName, new() { ["governor_id"] = key, ["governor_level"] = Level });
    }
}
