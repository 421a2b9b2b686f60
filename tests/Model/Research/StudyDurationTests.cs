using Oravine.Core;

namespace Oravine.Model.Tests;

public sealed class StudyDurationTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly ManualClock clock = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(0, 7, 4)]
    [InlineData(2, 7, 2)]
    [InlineData(5, 7, 0)]
    [InlineData(24 * 60, 0, 0)]
    public void The_count_lasts_a_day_and_the_pause_some_minutes(int minutesLater, int count, long pause)
    {
        Assert.True(new StudyDuration(folder, clock) { ResearchVideoRewardSecond = 7 }.DataStorage());
        clock.Advance(TimeSpan.FromMinutes(minutesLater));

        var read = new StudyDuration(folder, clock);
        read.DataFetch();

        Assert.Equal((count, pause), (read.ResearchVideoRewardSecond, read.IntervalDuration));
    }
}
