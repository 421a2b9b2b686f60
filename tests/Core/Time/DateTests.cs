using System.Net;

namespace Oravine.Core.Tests;

public class DateTests
{
    private readonly ManualClock clock = new(new DateTime(2030, 5, 1, 12, 0, 0));

    private sealed class Server(HttpStatusCode status, string text) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            Task.FromResult(new HttpResponseMessage(status) { Content = new StringContent(text) });
    }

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
        Assert.Equal(BKDateTime.MinValue, Json.Read<BKDateTime>("""{"ticks":-5,"dateTimeKind":9}"""));
    }

    [Theory]
    [InlineData(HttpStatusCode.OK, "3600", "https", 3600)]
    [InlineData(HttpStatusCode.NotFound, "3600", "https", 0)]
    [InlineData(HttpStatusCode.OK, "3600", "http", 0)]
    [InlineData(HttpStatusCode.OK, "-1900000000", "https", 0)]
    [InlineData(HttpStatusCode.OK, "99000000000", "https", 0)]
    [InlineData(HttpStatusCode.OK, "letters", "https", 0)]
    public async Task Only_a_sound_answer_corrects_the_clock(HttpStatusCode status, string ahead, string scheme, long offset)
    {
        var device = new Epoch(clock).Timestamp(validated: false);
        var body = long.TryParse(ahead, out var seconds) ? $"{device + seconds}" : ahead;
        var epoch = new Epoch(clock, new Uri($"{scheme}://time.example"), new Server(status, body));

        await epoch.Validate();

        Assert.Equal((offset, offset != 0), (epoch.OffsetFromServerTimestamp, epoch.HasValidated));
        Assert.Equal(clock.LocalNow.AddSeconds(offset), epoch.Now());
        Assert.Equal(device + offset, epoch.Timestamp(validated: true));
    }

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
