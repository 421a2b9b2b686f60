using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Invites to a new limited-time event, once, and tells when the open game's has ended.</summary>
public sealed class EventWatch : ScreenPart
{
    private const string LastInvitation = "LastLTEAutoInviteID";

    private bool mayInvite, hasBegun, hasToldOfEnd;

    private LMLimitedTimeEvent? Running => Game.IsLTE ? Game.LimitedTimeEvent : null;

    public override void Refresh()
    {
        if (!hasBegun) Begin();
        if (hasToldOfEnd || Running is not { TotalRewardCollected: false } running || !running.IsOver(Game, Game.Surroundings.Epoch)) return;

        hasToldOfEnd = true;
        EventDoors.TellOfEnd(Stage, Game, asksToCollect: true);
    }

    protected override void OnCreated() => mayInvite = !AppDelegate.Instance.HasGameScreenFinishedFirstLaunch;

    /// <summary>Who left the program before he had read of his victory reads of it now.</summary>
    private void Begin()
    {
        hasBegun = true;
        if (Running is { TotalRewardCollected: true } won) EventDoors.ShowVictory(Stage, won);
        else if (mayInvite) Invite();
    }

    private void Invite()
    {
        var settings = Game.Surroundings.Settings;
        if (Game.IsLTE || Game.TutorialStep != TutorialStep.Infinity || EventDoors.EventOutside(Game) is not { } offer) return;
        if (settings.Load(LastInvitation) == offer.Id || settings.LoadList(LMConstants.StartedLimitedTimeEvents)?.Contains(offer.Id) == true) return;

        settings.Save(offer.Id, LastInvitation);
        Stage.OpenLimitedTimeEvent();
    }
}
