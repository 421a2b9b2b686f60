/*
 * Checks the web client against small servers on the loopback address that send hand-written HTTP.
 * Serve starts one and gives back its address and a task with the request it heard; a test passes
 * the address to Web and compares outcome, status and text. Failures come back as a WebOutcome,
 * not as exceptions.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Oravine.Engine;

namespace Oravine.EngineTests;

public class WebTests
{
    private static readonly TimeSpan Long = TimeSpan.FromSeconds(20);

    /// <summary>Answers one request with these bytes, or never when there are none.</summary>
    private static (string Address, Task<string> Heard) Serve(string? answer)
    {
        // Port 0 lets the system choose a free one, which is read back for the address.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ($"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/x", Answer());

        async Task<string> Answer()
        {
            // The listener closes after one caller, so a test needs a new server for each request.
            using var ends = listener;
            using var caller = await listener.AcceptTcpClientAsync();
            var buffer = new byte[4096];
            var length = await caller.GetStream().ReadAsync(buffer);
            if (answer is null) await Task.Delay(Long);
            else await caller.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
            return Encoding.UTF8.GetString(buffer, 0, length);
        }
    }

    [Fact]
    public async Task An_answer_brings_status_and_text()
    {
        using var web = new Web();
        // The length counts bytes: 你 takes three in UTF-8 and ok two.
        var (address, heard) = Serve("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\n你ok");

        var answer = await web.Post(address, [new("name", "a b&c")], Long);

        Assert.Equal((WebOutcome.Answered, 200, "你ok"), (answer.Outcome, answer.Status, answer.Text));
        Assert.StartsWith("POST /x ", await heard);
    }

    [Fact]
    public async Task Every_failure_is_an_outcome_of_its_own()
    {
        using var web = new Web();
        var refused = await web.Get(Serve("HTTP/1.1 503 Busy\r\nContent-Length: 4\r\n\r\nbusy").Address, Long);
        Assert.Equal((WebOutcome.Refused, 503, "busy"), (refused.Outcome, refused.Status, refused.Text));

        // This server keeps the connection open without a word, so the 200 ms run out.
        var late = await web.Get(Serve(null).Address, TimeSpan.FromMilliseconds(200));
        Assert.Equal(WebOutcome.TimedOut, late.Outcome);

        // The connection ends before the text does.
        var half = await web.Get(Serve("HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\nhalf").Address, Long);
        Assert.Equal(WebOutcome.NoConnection, half.Outcome);

        // Starting and stopping a listener finds a port where nobody listens any more.
        var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        var port = ((IPEndPoint)free.LocalEndpoint).Port;
        free.Stop();
        Assert.Equal(WebOutcome.NoConnection, (await web.Get($"http://127.0.0.1:{port}/", Long)).Outcome);
        Assert.Equal(WebOutcome.NoConnection, (await web.Get("no address", Long)).Outcome);
    }

    [Fact]
    public async Task Nothing_leads_a_request_elsewhere()
    {
        using var web = new Web();
        var (elsewhere, heard) = Serve("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");

        var sent = await web.Get(Serve($"HTTP/1.1 302 Found\r\nLocation: {elsewhere}\r\nContent-Length: 0\r\n\r\n").Address, Long);

        Assert.Equal((WebOutcome.Refused, 302), (sent.Outcome, sent.Status));
        // No request has reached the second server: the redirect is reported as it is, not
        // followed.
        Assert.False(heard.IsCompleted);
        // Plain HTTP is refused for this host, though the loopback addresses of the test servers
        // are accepted.
        Assert.Equal("the address isn't safe", (await web.Get("http://plain.example/", Long)).Fault);
    }

    [Fact]
    public async Task No_server_knows_the_player_again()
    {
        using var web = new Web();
        await web.Get(Serve("HTTP/1.1 200 OK\r\nSet-Cookie: player=7; Path=/\r\nContent-Length: 2\r\n\r\nok").Address, Long);
        // Cookies aren't bound to a port, so a client that kept them would send player=7 to this
        // second server too.
        var (address, heard) = Serve("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
        await web.Get(address, Long);

        Assert.DoesNotContain("player=7", await heard);
    }

    [Fact]
    public async Task An_endless_answer_is_none()
    {
        using var web = new Web();
        // Without a Content-Length the text lasts until the connection closes, so its size shows
        // only as the bytes come in.
        var (address, _) = Serve("HTTP/1.1 200 OK\r\n\r\n" + new string('x', 5000));

        var answer = await web.Send(() => new HttpRequestMessage(HttpMethod.Get, address), Long, mostBytes: 1000);

        Assert.Equal(WebOutcome.NoConnection, answer.Outcome);
    }

    [Fact]
    public async Task What_is_long_may_take_its_time_as_long_as_something_moves()
    {
        const int Parts = 6;
        // Six parts with 1.2 seconds before each take 7.2 in all, more than the 6 seconds of
        // silence allowed, yet no single pause is that long.
        var (silence, pause) = (TimeSpan.FromSeconds(6), TimeSpan.FromMilliseconds(1200));
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        _ = Task.Run(async () =>
        {
            using var ends = listener;
            // The first caller gets all six parts, the second just one of them, so the order of
            // the two requests below matters.
            foreach (var parts in new[] { Parts, 1 })
            {
                using var caller = await listener.AcceptTcpClientAsync();
                var line = caller.GetStream();
                _ = await line.ReadAsync(new byte[4096]);
                // Closing makes the second request come over a new connection, which the loop
                // waits for.
                await line.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {Parts}\r\n\r\n"));
                for (var part = 0; part < parts; part++)
                {
                    await Task.Delay(pause);
                    await line.WriteAsync("x"u8.ToArray());
                }

                // The line stays open but silent; closing it here would break the answer off
                // instead of letting the time run out.
                if (parts < Parts) await Task.Delay(Long);
            }
        });

        using var web = new Web();
        Assert.Equal("xxxxxx", (await web.SendLong(() => new(HttpMethod.Post, address) { Content = new StringContent("a") }, silence, 100)).Text);
        Assert.Equal(WebOutcome.TimedOut, (await web.SendLong(() => new(HttpMethod.Get, address), silence, 100)).Outcome);
    }
}
