using Oravine.Core;

namespace Oravine.Game;

/// <summary>
/// How long a minor has played today, on all his computers. The archive service keeps it. What it may not have heard lies here, too: so no
/// time is lost when it doesn't answer.
/// </summary>
internal sealed class MinorsDay
{
    private const string Root = "AntiAddiction";
    private const int MostSeconds = PlayTimeRules.MinorsMinutes * 60;

    private readonly string id;
    private readonly GameArchive? archive;
    private readonly SettingsStore device;
    private readonly Task<AntiAddict?> pull;

    /// <summary>What the service is known to have.</summary>
    private AntiAddict heard;

    private AntiAddict played, pushed = new();
    private Task<bool>? push;

    /// <summary>Asks the service.</summary>
    public MinorsDay(string id, GameConfig services, SettingsStore device)
    {
        (this.id, this.device) = (id, device);
        archive = services.Settings.ArchiveServer is null ? null : new GameArchive(services, id);
        (played, heard) = (Kept("played"), Kept("heard"));
        pull = Pull();
    }

    /// <summary>Its days begin at midnight in Greenwich.</summary>
    private static long DayOf(DateTime utc) => (long)(utc - DateTime.UnixEpoch).TotalDays;

    public int Minutes => played.TodayTime / 60;
    public bool HasAnswer => pull.IsCompleted;

    /// <summary>The service has told what was played elsewhere.</summary>
    public bool IsKnown { get; private set; }

    /// <summary>To be called once, when the answer is there. A day that has come since the last time begins with nothing.</summary>
    public void Begin(DateTime utcNow)
    {
        var today = DayOf(utcNow);
        var seconds = played.On(today);
        if (pull is { IsCompletedSuccessfully: true, Result: { } told })
        {
            IsKnown = true;
            seconds = AntiAddict.Together(told.On(today), seconds, heard.On(today));
            heard = told;
        }

        Keep(new AntiAddict { TodayTime = Math.Min(seconds, MostSeconds), LastTime = today });
    }

    /// <summary>A day that begins meanwhile takes the time over.</summary>
    public void Add(int seconds, DateTime utcNow) =>
        Keep(new AntiAddict { TodayTime = Math.Min(played.TodayTime + seconds, MostSeconds), LastTime = DayOf(utcNow) });

    /// <summary>Tells the service once it has answered the last time. Whatever failed then is in the new count.</summary>
    public void Push()
    {
        if (!IsKnown || push is { IsCompleted: false }) return;

        if (push is { IsCompletedSuccessfully: true, Result: true }) heard = pushed;
        push = null;
        if (heard != played) push = Push(pushed = played);
    }

    private async Task<AntiAddict?> Pull()
    {
        if (archive is null) return new AntiAddict();

        var kept = await archive.PullData(new AntiAddict(), Root).ConfigureAwait(false);
        return kept.IsAnswered ? kept.Record ?? new AntiAddict() : null;
    }

    private async Task<bool> Push(AntiAddict count) => archive is null || await archive.PushData(count, Root).ConfigureAwait(false);

    private AntiAddict Kept(string part) => device.Load($"{Root} {part} {id}") is { } json && Json.Read<AntiAddict>(json) is { } kept ? kept : new();

    private void Keep(AntiAddict count)
    {
        played = count;
        device.SaveTogether(() =>
        {
            device.Save(Json.Write(played), $"{Root} played {id}");
            device.Save(Json.Write(heard), $"{Root} heard {id}");
        });
    }
}
