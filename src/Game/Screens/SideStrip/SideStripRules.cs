using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A round plate beside the resting planet.</summary>
/// <param name="Icon">Its picture, unless <see cref="World"/> names one.</param>
/// <param name="Caption">In the current language. It follows the game.</param>
public sealed record SideStripRule(string Icon, Func<LMGame, string> Caption, Action<GameViewController> Tapped)
{
    public Func<GameViewController, bool> IsShown { get; init; } = _ => true;

    /// <summary>A red dot: something waits to be collected.</summary>
    public Func<LMGame, bool> HasNews { get; init; } = _ => false;

    /// <summary>A globe in place of the icon.</summary>
    public Func<LMGame, string>? World { get; init; }

    /// <summary>Nobody has played on that globe, whatever the player did elsewhere on a world of its name.</summary>
    public Func<LMGame, bool> IsStrangeWorld { get; init; } = _ => false;

    /// <summary>Leads to a panel.</summary>
    public static SideStripRule To(string panel, string icon, Func<LMGame, string> caption) => new(icon, caption, screen => screen.OpenPanel(panel));
}

public static class SideStripRules
{
    /// <summary>From top to bottom.</summary>
    public static readonly ImmutableArray<SideStripRule> All =
    [
        new("Icon_Store", _ => StringForKey("OV Store"), screen => screen.Stage.ShowStore(StorePage.Featured))
        {
            IsShown = _ => OVRemoteResources.Instance.Store.FrontpageIconEnabled,
        },
        new("oneYuan", _ => StringForKey("Gift Pack"), screen => screen.Stage.ShowStore(StorePage.LumoraPoints))
        {
            IsShown = screen => screen.Stage.SellsPoints() && AppDelegate.Instance.Services.Goods.HasGift,
            HasNews = _ => true,
        },
        new("Icon_Radio", _ => StringForKey("Radio"), screen => TransmissionPopup.Open(screen.Stage, screen.Planet, AdLocation.RadioButton))
        {
            IsShown = screen => OVRemoteResources.Instance.Ads.RadioButtonEnabled && !screen.Planet.Paused,
        },
        SideStripRule.To("Achievements", "AchievementIcon", _ => StringForKey("Achievement")) with
        {
            HasNews = CanReceive,
        },
        SideStripRule.To("Missions", "Task", _ => StringForKey("Assignment")) with { Tapped = EventDoors.OpenTasks },
        new("Icon_FastForward", FastForwardEstimate.CaptionOf, screen => FastForwardPopup.Open(screen.Stage, screen.Planet))
        {
            IsShown = screen => FastForwardEstimate.IsOffered(screen.Planet),
        },
        new("", TimeLeft, screen => screen.Stage.OpenLimitedTimeEvent())
        {
            World = game => game.IsLTE ? game.PlanetName : EventDoors.EventOutside(game)!.World.PlanetName,
            IsStrangeWorld = game => !game.IsLTE,
            IsShown = screen => screen.Planet.IsLTE || EventDoors.EventOutside(screen.Planet) is not null,
            HasNews = game => game is { IsLTE: true, LimitedTimeEvent: { } running } && running.AnyAvailableUncollectedRewards(),
        },
    ];

    /// <summary>For an achievement, or for coming today.</summary>
    private static bool CanReceive(LMGame game)
    {
        var (account, today) = (game.Surroundings.Account, game.Surroundings.Epoch.CurrentDateString());
        return account.CanReceiveAny() || account.CheckIn.CanReceive(today) || account.Calendar.IsWaiting(today);
    }

    /// <summary>Until the game's event is over, or the one that is offered.</summary>
    private static string TimeLeft(LMGame game)
    {
        var end = game.IsLTE ? game.LimitedTimeEvent?.EndDate.Value : EventDoors.EventOutside(game)?.EndDate;
        var left = end - game.Surroundings.Epoch.UtcNow() ?? default;
        return left > TimeSpan.Zero
            ? TRConstants.StringWithDurationAndStyle((long)left.TotalSeconds, TRDurationStringStyle.Clock, hideZeroes: false)
            : StringForKey("Event Complete");
    }
}
