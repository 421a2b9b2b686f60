using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Looks after the fleet while the planet is seen, and lets its hexagon tell how things are: grey before there is a fleet, a dot for news,
/// and how long the ships are still busy.
/// </summary>
public sealed class FleetWatch : ScreenPart
{
    private const float DotSize = 7, DotLeft = 59, DotTop = 15;

    private WorldFleet fleet = null!;
    private LMHexButton hexagon = null!;
    private Image dot = null!;

    /// <summary>What the player reads in place of the fleet: that there is none yet, or what happened to it.</summary>
    public static Popup? WhyNot(LMGame game)
    {
        var fleet = new WorldFleet(game);
        return fleet.Record.IsOpen
            ? fleet.News()
            : new Popup(StringForKey("Reminder"), StringForKey("A world gets a fleet as soon as it is a paradise."), game.FactionIcon(),
                Buttons: new PopupButton(StringForKey("Ok")));
    }

    protected override void OnStarted()
    {
        fleet = new WorldFleet(Game);
        hexagon = Screen.Hexagon("Fleet");
        dot = UIKit.AddImage(DotLeft, DotTop, DotSize, DotSize, hexagon.Node);
        (dot.IsRound, dot.Colour, dot.TakesTouches) = (true, LMColors.RedDot, false);
        Repeat(nameof(Look), 0, 1, Look);
    }

    private void Look()
    {
        if (fleet.Open()) Celebrate();
        fleet.Settle();
        hexagon.IsLocked = !fleet.Record.IsOpen;
        dot.Node.IsOn = fleet.HasNews;
        hexagon.Caption.Text = LMLocalization.Language.Upper(fleet.Running is var (_, end) ? TimeUntil(end) : StringForKey("FLEET"));
    }

    /// <summary>Nobody is counted down: whole hours, and at last minutes.</summary>
    private string TimeUntil(DateTime end)
    {
        var left = end - Game.Surroundings.Clock.UtcNow;
        return left.TotalHours < 1
            ? StringForKey("%@ min", NumberText.Of(Math.Max(1, Math.Ceiling(left.TotalMinutes))))
            : StringForKey("%@ h", NumberText.Of(left.TotalHours));
    }

    /// <summary>Who does something else meanwhile finds the news with the hexagon.</summary>
    private void Celebrate() => Screen.AddToSky("Comet").Add(new Comet(AppDelegate.Instance.Sky)).Gone += () =>
    {
        if (Screen.State == GameState.Rest && Stage.First<TRPopupView>() is null && fleet.News() is { } news) Stage.Show(news);
    };
}
