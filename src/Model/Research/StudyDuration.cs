using Oravine.Core;

namespace Oravine.Model;

/// <summary>How often research was sped up today, and the pause until the next time.</summary>
/// <param name="folder">Where the player's saved records lie.</param>
public sealed class StudyDuration(string folder, Clock clock)
{
    private static readonly TimeSpan Pause = TimeSpan.FromMinutes(3), Grace = TimeSpan.FromMinutes(1);

    /// <summary>Month and day of writing, the end of the pause, the count.</summary>
    private readonly StateFile file = new(Path.Combine(folder, "StudyDuration.txt"), ["0", "0", "", "0"]);

    /// <summary>Counts for the calendar day on which it was stored.</summary>
    public int ResearchVideoRewardSecond { get; set; }

    /// <summary>Whole minutes, as they were when the file was read.</summary>
    public long IntervalDuration { get; private set; }

    public void DataFetch()
    {
        if (!file.Exists) return;

        var (lines, now) = (file.Read(), clock.LocalNow);
        var isOfToday = StoredText.ToInt(lines[0]) == now.Month && StoredText.ToInt(lines[1]) == now.Day;
        ResearchVideoRewardSecond = isOfToday ? StoredText.ToInt(lines[3]) : 0;
        IntervalDuration = StoredText.ToDate(lines[2]) is { } end ? Math.Max(0, (end + Grace - now).Minutes) : 0;
    }

    public bool DataStorage()
    {
        var now = clock.LocalNow;
        return file.Write(
            [StoredText.Of(now.Month), StoredText.Of(now.Day), StoredText.Of(now + Pause), StoredText.Of(ResearchVideoRewardSecond)]);
    }
}
