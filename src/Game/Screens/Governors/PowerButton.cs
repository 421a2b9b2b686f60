using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>How a button asks for a governor's best, or tells why it can't.</summary>
internal static class PowerButton
{
    private const float Margin = 6;

    public static void Set(TRButton button, LMGame game, LMGovernor governor, Action boost)
    {
        var state = governor.PowerState(game);
        button.SetEnabled(state == GovernorPower.Ready);
        button.Text = state switch
        {
            GovernorPower.None => StringForKey("Cannot Boost"),
            GovernorPower.Unassigned => StringForKey("Unassigned"),
            GovernorPower.Ready => StringForKey("Power Boost"),
            _ => "",
        };
        if (state == GovernorPower.Ready) button.Clicked += boost;
        else if (state == GovernorPower.Boosting) AddCountdown(button, "Boosting for @time", governor.BoostEnd);
        else if (state == GovernorPower.Resting) AddCountdown(button, "Cooldown for @time", governor.CooldownEnd);
    }

    /// <summary>It goes on while the game is paused.</summary>
    private static void AddCountdown(TRButton button, string text, DateTime end)
    {
        var label = button.Node.AddChild("CountdownLabel").Add<TRCountdownLabel>();
        UIKit.SetToRect(Margin, 0, button.Node.Width() - 2 * Margin, button.Node.Height(), label.Node);
        label.ShouldWorkWhenPaused = true;
        label.SetBaseTextAndTargetDateWithStyle(StringForKey(text), end, TRDurationStringStyle.Clock);
        UIKit.SetLabelSize(label, button.Label!.MaxSize);
        (label.Wraps, label.Colour, label.TakesTouches) = (false, Tint.White, false);
    }
}
