/*
 * Checks that dates survive a round trip through JSON and that Epoch corrects the device's clock
 * by a server's timestamp. A ManualClock stands at noon on 1 May 2030, so times can be compared
 * exactly.
 */
namespace Oravine.Core.Tests;

public class DateTests
{
    private readonly ManualClock clock = new(new DateTime(2030, 5, 1, 12, 0, 0));

    [Fact]
    public void A_date_survives_saving()
    {
        var date = BKDateTime.UtcNow(clock);

        var text = Json.Write(date);
        var read = Json.Read<BKDateTime>(text)!;

        Assert.Equal($$"""{"ticks":{{date.Ticks}},"dateTimeKind":1}""", text);
        Assert.Equal((date, DateTimeKind.Utc, date.GetHashCode()), (read, read.Value.Kind, read.GetHashCode()));
        Assert.Equal(90, read.AddSeconds(90).TimeIntervalSinceNow(clock));
        Assert.True(read > BKDateTime.MinValue && read != null);
        // Ticks and a kind out of range are read as MinValue instead of failing.
        Assert.Equal(BKDateTime.MinValue, Json.Read<BKDateTime>("""{"ticks":-5,"dateTimeKind":9}"""));
    }

    [Theory]
    [InlineData("3600", 3600)]
    [InlineData(null, 0)]
    [InlineData("-1900000000", 0)]
    [InlineData("99000000000", 0)]
    [InlineData("letters", 0)]
    public async Task Only_a_sound_answer_corrects_the_clock(string? ahead, long offset)
    {
        var device = new Epoch(clock).Timestamp(validated: false);
        // A number is sent as seconds ahead of the device, with a line break that parsing must
        // bear. Taking 1900000000 off lands in 1970, and adding 99000000000 goes past the year
        // 5000; both are numbers but aren't believed.
        var body = long.TryParse(ahead, out var seconds) ? $"{device + seconds}\n" : ahead;
        var epoch = new Epoch(clock, () => Task.FromResult(body));

        await epoch.Validate();

        Assert.Equal((offset, offset != 0), (epoch.OffsetFromServerTimestamp, epoch.HasValidated));
        Assert.Equal(clock.LocalNow.AddSeconds(offset), epoch.Now());
        Assert.Equal(clock.LocalNow, epoch.OnDevice(epoch.Now()));
        Assert.Equal(device + offset, epoch.Timestamp(validated: true));
    }

    /// <summary>
    /// Parts of a minute are cut toward zero: -90 seconds are -1, not -2, and 119 are 1.
    /// </summary>
    [Theory]
    [InlineData(-90, -1)]
    [InlineData(-30, 0)]
    [InlineData(119, 1)]
    public void Minutes_are_whole_and_run_toward_the_target(int seconds, float minutes)
    {
        var epoch = new Epoch(clock);

        Assert.Equal(minutes, epoch.MinutesElapsed(epoch.Timestamp(validated: true) + seconds));
        Assert.Equal("2030-05-01", epoch.CurrentDateString());
    }
}
