using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>An asteroid on its way to the planet, and the mission against it.</summary>
public sealed class WorldkillersViewController : ViewController, IHearsBack
{
    /// <summary>All is placed in a field of this size, which is as wide as the screen whatever its units.</summary>
    internal const float Width = 720, Height = 405;

    private const float CloseSize = 44;

    /// <summary>Nothing but stars behind the asteroid.</summary>
    private static readonly GlobePlace OutOfSight = new(new(0, 4), 1, 8, SunHeight: 28, Dusk: 0.5f);

    private readonly LMGame game = Game;
    private Node field = null!;
    private Node? mission;
    private (bool HasNetwork, bool IsUnderWay)? shown;

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationWorldkillerEnded) GoBack();
    }

    public bool OnBack()
    {
        if (game.HasCompletedTutorial) GoBack();
        return true;
    }

    protected override GlobePlace? Sky => OutOfSight;

    protected override void OnStarted()
    {
        field = SafeArea.AddChild("Asteroid");
        UIKit.FillAtUsualSize(field, isTall: true);

        AddTitle();
        LargeCountdown.Add(new Rect(0, 34, Width, 32), 23, LMColors.LMBarrenRed, game.WorldkillerTimer, field);
        field.AddChild("Track").Add(new AsteroidTrack(game, App.Services.Planets));
        field.EachMoment(Follow);
    }

    private void AddTitle()
    {
        var title = UIKit.AddLabel(CloseSize, 5, Width - 2 * CloseSize, 32, field);
        new Lettering("Montserrat-ExtraLight", 22, 42).SetOn(title);
        (title.Text, title.Colour) = (StringForKey("ASTEROID INCOMING!"), Tint.White);

        Roads.AddCloseButton(field, GoBack);
    }

    /// <summary>A mission may begin, fail or be called off, and the network may be finished meanwhile.</summary>
    private void Follow()
    {
        if (!game.WorldkillerTimer.IsActive())
        {
            GoBack();
            return;
        }

        var now = (game.Orbit.HasBuiltShield, game.WorldkillerRescueTimer.IsActive());
        if (now == shown) return;

        shown = now;
        mission?.Destroy();
        mission = field.AddChild("Mission");

        // In tall windows further below the track.
        UIKit.SetToRect(0, (field.Height() - Height) / 2, Width, Height, mission);
        switch (now)
        {
            case (false, _): mission.Add(new MissingNetwork(game)); break;
            case (_, true): mission.Add(new RescueProgress(game, GoBack)); break;
            default: mission.Add(new RescuePlanner(game)); break;
        }
    }

    /// <summary>Unless the player has gone already.</summary>
    private void GoBack()
    {
        if (!IsAlive) return;
        App.LastPanel = "";
        Leave();
    }
}
