using Oravine.Core;

namespace Oravine.Game;

/// <summary>How long minors and visitors may play. Nobody else has limits.</summary>
/// <param name="device">Keeps what belongs to this computer.</param>
public sealed class PlayTimeLimits(GameConfig services, SettingsStore device, Clock clock)
{
    /// <summary>A computer that sleeps isn't played on.</summary>
    private static readonly TimeSpan LongestFrame = TimeSpan.FromSeconds(5);

    private readonly VisitorsHour visitorsHour = new(device);
    private MinorsDay? day;
    private bool isVisitor, goesOn, isOwedGreeting;
    private TimeSpan last, uncounted;

    /// <summary>Whose time runs from now on.</summary>
    public KnownPlayer? Player { get; private set; }

    /// <summary>What he is to be told now.</summary>
    public PlayTimeNotice Notice { get; private set; }

    /// <summary>He can only close the game. Any thread may ask.</summary>
    public bool IsOver => Notice.EndsPlay();

    /// <summary>It is known how long he has played before, or that nobody can tell.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>That a minor has played today.</summary>
    public int Minutes => day?.Minutes ?? 0;

    /// <summary>Whoever is the same as before has no second clock.</summary>
    public void Begin(KnownPlayer player)
    {
        if (player == Player) return;

        (Player, Notice, isVisitor) = (player, PlayTimeNotice.None, player.IsVisitor);
        (goesOn, isOwedGreeting) = (false, false);
        day = player.IsMinor(DateOnly.FromDateTime(clock.LocalNow)) ? new MinorsDay(player.Id, services, device) : null;
        (HasBegun, last, uncounted) = (day is null, clock.Running, TimeSpan.Zero);
    }

    /// <summary>Somebody else has come, and nobody knows yet who. Until he begins no time runs.</summary>
    public void Forget() => (Player, Notice, day, isVisitor) = (null, PlayTimeNotice.None, null, false);

    /// <summary>The game has only begun anew round him: he is greeted once, and may play on after the night has come.</summary>
    public void GoOnFrom(PlayTimeLimits former)
    {
        if (former.Player is not { } player) return;

        Begin(player);
        (goesOn, isOwedGreeting) = (former is { HasBegun: true, IsOver: false }, former.Notice == PlayTimeNotice.SoFar);
    }

    /// <summary>He has read it.</summary>
    public void Told()
    {
        if (!IsOver) Notice = PlayTimeNotice.None;
    }

    /// <summary>To be called in every frame of the game. What passes until the service has answered counts, too.</summary>
    public void Pass()
    {
        if (day is null && !isVisitor) return;

        var passed = clock.Running - last;
        last += passed;
        if (passed <= LongestFrame) uncounted += passed;
        if (!HasBegun && day is { HasAnswer: true }) BeginDay(day);
        if (!HasBegun || uncounted < TimeSpan.FromSeconds(1)) return;

        var seconds = (int)uncounted.TotalSeconds;
        uncounted -= TimeSpan.FromSeconds(seconds);
        if (!IsOver) Count(seconds);
        day?.Push();
    }

    private void BeginDay(MinorsDay begun)
    {
        HasBegun = true;
        begun.Begin(clock.UtcNow);
        if (begun.IsKnown) Notice = goesOn ? PlayTimeRules.After(begun.Minutes) : PlayTimeRules.AtStart(clock.LocalNow.Hour, begun.Minutes);
        else if (services.Settings.Channel == Channel.BaiDu) (isVisitor, Notice) = (true, PlayTimeNotice.Unread);
        if (isOwedGreeting && Notice == PlayTimeNotice.None) Notice = PlayTimeNotice.SoFar;
    }

    private void Count(int seconds)
    {
        if (isVisitor && !visitorsHour.Take(seconds, DateOnly.FromDateTime(clock.LocalNow)))
        {
            Notice = PlayTimeNotice.VisitorsHourIsOver;
            return;
        }

        var before = Minutes;
        day?.Add(seconds, clock.UtcNow);
        if (day is { IsKnown: true } && Minutes > before && PlayTimeRules.After(Minutes) is not PlayTimeNotice.None and var notice) Notice = notice;
    }
}
