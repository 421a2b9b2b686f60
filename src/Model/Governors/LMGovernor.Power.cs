using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Now and then a governor gives his best for a while, and rests afterwards. Neither stops while the game is closed.
public sealed partial class LMGovernor
{
    public static int CooldownMinutes => OVRemoteResources.Instance.Governors.ActivatedCooldownMinutes;

    public bool HasActivatedPower() => Rule.Skills.Any(skill => skill.Rule().HasPower);

    public bool IsPowerActive(LMGame game) => LiesAhead(game, PowerBoostTimestamp);

    public bool IsCoolingDown(LMGame game) => !IsPowerActive(game) && LiesAhead(game, PowerCooldownTimestamp);

    public bool CanActivatePower(LMGame game) =>
        HasActivatedPower() && AssignedCity(game) is not null && !LiesAhead(game, PowerCooldownTimestamp);

    /// <summary>Saving is up to the caller.</summary>
    public void ActivatePower(LMGame game, bool shouldShowPopup)
    {
        if (!CanActivatePower(game))
        {
            Log.Write("Can't Activate Power");
            return;
        }

        var end = game.Surroundings.Clock.UtcNow.AddSeconds(Figures.PowerSeconds);
        PowerBoostTimestamp = end.ToFileTimeUtc();
        PowerCooldownTimestamp = end.AddMinutes(CooldownMinutes).ToFileTimeUtc();

        if (shouldShowPopup)
        {
            game.Surroundings.Screens.Show(new Popup(
                StringForKey("Power Boost Activated"),
                StringForKey("%@ has activated their power boost! Their effects will now be increased by %@%% for the next %@ min.",
                    StringForKey(Rule.Name), NumberText.Of((Figures.Power - 1) * 100), NumberText.Of(Figures.PowerSeconds / 60)),
                Headshot()));
        }

        Event(game, "Governor Power Boost", "governor.power_boost");
    }

    private static bool LiesAhead(LMGame game, long timestamp) =>
        timestamp > 0 && timestamp > game.Surroundings.Clock.UtcNow.ToFileTimeUtc();
}
