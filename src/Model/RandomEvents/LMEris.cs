using Oravine.Core;

namespace Oravine.Model;

/// <summary>What happens to the colony out of the blue, and when: events lie in a deck, and from time to time one is drawn.</summary>
public sealed partial class LMEris : IPartOfGame
{
    /// <summary>The part of the usual wait that is over when the player has been welcomed back.</summary>
    private const float WaitAfterAbsence = 0.9f;

    private const int MostDraws = 20, MostOpen = 3;

    /// <summary>Shorter than the time between any two holidays, longer than one of them.</summary>
    private static readonly TimeSpan BetweenHolidays = TimeSpan.FromDays(6);

    public LMEris()
    {
        Countdown = new TRVariableCountdown { TimeInterval = LMConstants.LMErisTimeInterval, Repeats = true, ShouldCatchUp = false };
        Countdown.StartCountdown();
    }

    public TRVariableCountdown Countdown { get; set; }

    /// <summary>The deck, by the names of the events. The first is drawn next.</summary>
    public List<string> Events { get; set; } = [];

    // Older files hold these two. A firing is over before anything is saved, so they say nothing any more.
    public int Attempts { get; set; }
    public bool ReturnType { get; set; }

    public void Attach(LMGame game)
    {
        Countdown.TimeInterval = LMConstants.LMErisTimeInterval;
        Countdown.RandRadius = LMConstants.LMErisRandRadius;
        Countdown.Chance = game.Surroundings.Chance;
        Countdown.TargetAction = () => EventOccurence(game);
    }

    /// <summary>Lets the next event follow soon.</summary>
    public void BringNextEventNear() => Countdown.IncrementWithCount(
        (int)MathF.Round(Countdown.IterationThreshold * WaitAfterAbsence) - Countdown.Iterations);

    /// <summary>Draws until an event applies, unless the player has enough to read or is busy. The tick saves what it did.</summary>
    public void EventOccurence(LMGame game)
    {
        open.RemoveAll(popup => !game.Surroundings.Notices.IsOpen(popup));
        if (game.Population() < 1 || open.Count >= MostOpen) return;

        if (Events.Count == 0) RefreshEventsList(game);
        PutHolidayOnTop(game);
        if (!MaySomethingHappen(game)) return;

        for (var draws = 0; draws < MostDraws; draws++)
        {
            if (Events.Count == 0) RefreshEventsList(game);
            var card = RandomEvents.Named(Events[0]);
            Events.RemoveAt(0);
            if (card is null || !card.Place.IsOpen(game) || card.Draw(game, game.Surroundings.Chance) is not { } happening) continue;

            Begin(game, card, happening, waits: true);
            return;
        }
    }

    /// <summary>Lets this event happen now, out of turn, wherever the player is. False where it doesn't apply.</summary>
    public bool Fire(LMGame game, RandomEvent card)
    {
        if (card.Draw(game, game.Surroundings.Chance) is not { } happening) return false;
        Begin(game, card, happening, waits: false);
        return true;
    }

    private static bool MaySomethingHappen(LMGame game) =>
        game.TutorialStep >= TutorialStep.GoodLuck && !game.Paused && game.HasPassedWelcomeBack && game.Surroundings.Screens.MaySomethingHappen;

    private void RefreshEventsList(LMGame game)
    {
        Events = [.. RandomEvents.All.SelectMany(row => Enumerable.Repeat(row.Name, row.Place.Copies(game)))];
        Events.Shuffle(game.Surroundings.Chance);
    }

    /// <summary>Once for all games of the account, and never for a clock that was set back before its beginning.</summary>
    private void PutHolidayOnTop(LMGame game)
    {
        var (account, clock) = (game.Surroundings.Account, game.Surroundings.Clock);
        var isDue = (clock.LocalNow - account.ErisHolidaysRefreshed.Value).Duration() > BetweenHolidays
            && account.FirstInstalled < clock.UtcNow.ToFileTimeUtc();
        if (!isDue || RandomEvents.All.Where(row => row.Place.IsHoliday(clock)).Select(row => row.Name).ToList() is not { Count: > 0 } cards) return;

        Events.InsertRange(0, cards);
        account.ErisHolidaysRefreshed = BKDateTime.Now(clock);
        game.Surroundings.Settings.SaveIndex();
    }
}
