using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Whether a governor can give his best now.</summary>
public enum GovernorPower
{
    /// <summary>He has nothing that could be boosted.</summary>
    None,

    Boosting,
    Resting,

    /// <summary>He could, if he had a city.</summary>
    Unassigned,

    Ready,
}

// Now and then a governor gives his best for a while, and rests afterwards. Neither stops while the game is closed.
public sealed partial class LMGovernor
{
    public static int CooldownMinutes => OVRemoteResources.Instance.Governors.ActivatedCooldownMinutes;

    public GovernorPower PowerState(LMGame game) =>
        !HasActivatedPower() ? GovernorPower.None
        : IsPowerActive(game) ? GovernorPower.Boosting
        : IsCoolingDown(game) ? GovernorPower.Resting
        : AssignedCity(game) is null ? GovernorPower.Unassigned
        : GovernorPower.Ready;

    public bool HasActivatedPower()
    {
        foreach (var skill in Rule.Skills)
        {
            if (skill.Rule().HasPower) return true;
        }

        return false;
    }

    public bool IsPowerActive(LMGame game) => LiesAhead(game, PowerBoostTimestamp);

    public bool IsCoolingDown(LMGame game) => !IsPowerActive(game) && LiesAhead(game, PowerCooldownTimestamp);

    public bool CanActivatePower(LMGame game) => PowerState(game) == GovernorPower.Ready;

    /// <summary>By the computer's clock.</summary>
    public DateTime BoostEnd => DateTime.FromFileTimeUtc(PowerBoostTimestamp);

    /// <summary>When he has rested enough.</summary>
    public DateTime CooldownEnd => DateTime.FromFileTimeUtc(PowerCooldownTimestamp);

    public void ActivatePower(LMGame game, bool shouldShowPopup)
    {
        if (!BeginBoost(game)) return;

        Save(game);
        if (!shouldShowPopup) return;

        game.Surroundings.Screens.Show(new Popup(
            StringForKey("Power Boost Activated"),
            StringForKey("%@ has activated their power boost! Their effects will now be increased by %@%% for the next %@ min.",
                StringForKey(Rule.Name), NumberText.Of((Figures.Power - 1) * 100), NumberText.Of(Figures.PowerSeconds / 60)),
            Portrait()));
    }

    /// <summary>Saving is up to the caller.</summary>
    internal bool BeginBoost(LMGame game)
    {
        if (!CanActivatePower(game))
        {
            Log.Write("Can't Activate Power");
            return false;
        }

        var start = game.Surroundings.Clock.UtcNow;
        var end = start.AddSeconds(Figures.PowerSeconds);
        (PowerStartTimestamp, PowerBoostTimestamp) = (start.ToFileTimeUtc(), end.ToFileTimeUtc());
        PowerCooldownTimestamp = end.AddMinutes(CooldownMinutes).ToFileTimeUtc();
        Event(game, "Governor Power Boost", "governor.power_boost");
        return true;
    }

    /// <summary>
    /// How much of the time that the game is making up the boost ran; else all or nothing. All games share a governor: fired in
    /// one of them, it must not lift the days in which another lay closed.
    /// </summary>
    private float BoostedShare(LMGame game)
    {
        if (PowerBoostTimestamp == 0) return 0;
        if (game.TimeMadeUp is not var (from, to) || to <= from) return IsPowerActive(game) ? 1 : 0;

        var shared = Math.Min(to, PowerBoostTimestamp) - Math.Max(from, PowerStartTimestamp);
        return (float)Math.Clamp((double)shared / (to - from), 0, 1);
    }

    /// <summary>Whoever gave his best under a date yet to come is neither at it nor tired.</summary>
    private bool LiesAhead(LMGame game, long timestamp) =>
        game.Surroundings.Clock.UtcNow.ToFileTimeUtc() is var now && now >= PowerStartTimestamp && now < timestamp;
}
