using System.Diagnostics;
using Oravine.Core;

namespace Oravine.Game.Tests;

/// <summary>Remote strings, events and the server's clock, each run with the same player's folder.</summary>
public sealed class ServerTalkTests : IDisposable
{
    private const string Variables = "server_quilletVariables.php", NewField = "server_quilletNewField.php", Upload = "server_lanternisUpload.php";
    private const string Days = "BKRater_days_required";

    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly SmallServer server = new();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Remote_strings_are_asked_once_and_what_the_server_lacks_is_told_to_it()
    {
        using (var run = new Talk(folder, server))
        {
            Assert.Equal((3, true), (run.Quillet.GetValue(Days, 3), run.Quillet.GetValue("ssod_detection_enabled", true)));
            Assert.Equal(60, run.Quillet.GetValue("time", 60f));
        }

        Assert.Empty(server.Heard);
        server.Answers[Variables] =
            "\uFEFF" + $$"""{"version":"7","entries":[{"name":"{{Days}}","value":"12"},{"name":"ssod_detection_enabled","value":"false"}]}""";
        using (var run = new Talk(folder, server))
        {
            run.Quillet.RefreshDatabase();
            server.WaitFor(NewField);
            Assert.Equal((12, false), (run.Quillet.GetValue(Days, 3), run.Quillet.GetValue("ssod_detection_enabled", true)));
        }

        Assert.Equal(["time"], server.Fields(NewField, "key"));
        Assert.Equal(["60"], server.Fields(NewField, "value"));
        Assert.Equal(["7"], server.Fields(Variables, "trackID"));

        using var next = new Talk(folder, server);
        Assert.Equal(12, next.Quillet.GetValue(Days, 3));
    }

    [Theory]
    [InlineData("abc")]
    [InlineData("NaN")]
    [InlineData("99999999999999999999")]
    public void A_value_of_the_wrong_type_gives_the_default(string value)
    {
        server.Answers[Variables] = $$"""{"entries":[{"name":"setting","value":"{{value}}"}]}""";
        using var run = new Talk(folder, server);
        run.Quillet.RefreshDatabase();
        Assert.True(SpinWait.SpinUntil(() => run.Quillet.GetValue("setting", "") == value, TimeSpan.FromSeconds(20)));

        Assert.Equal((10, true), (run.Quillet.GetValue("setting", 10), run.Quillet.GetValue("setting", true)));
        if (value != "99999999999999999999") Assert.Equal(60f, run.Quillet.GetValue("setting", 60f));
    }

    [Fact]
    public void Ten_events_go_together_and_say_what_they_must()
    {
        using var run = new Talk(folder, server);
        run.Report(9);
        Assert.Empty(server.Heard);
        run.Events.Event("City Abandoned", new Dictionary<string, object> { ["Planet Name"] = "Mars", ["title"] = "another", ["Share"] = 0.5 });
        server.WaitFor(Upload);

        var last = Sent().Last();
        Assert.Equal(
            ["trackID", "playerID", "title", "AppVersion", "Platform", "DeviceType", "OSVersion", "Language", "Timestamp", "Planet Name", "Share"],
            last.Entries.Select(entry => entry.Key));
        Assert.Equal(("7", "City Abandoned", "1.2.3", "0.5"),
            (last.StringForKey("trackID"), last.StringForKey("title"), last.StringForKey("AppVersion"), last.StringForKey("Share")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("server = http://127.0.0.1:1\ntrack_id = 7")]
    [InlineData("server = http://127.0.0.1:1\nlanternis_enabled = true")]
    [InlineData("server = http://127.0.0.1:1\ntrack_id = 7\nlanternis_enabled = true", false)]
    public void Who_has_not_asked_for_events_or_not_agreed_has_none(string settings, bool hasAgreed = true)
    {
        using (var run = new Talk(folder, server, settings))
        {
            run.Online.IsAllowed = hasAgreed;
            run.Report(30);
        }

        Assert.Empty(server.Heard);
        Assert.Empty(Directory.GetFiles(folder, "lanternis*"));
    }

    [Fact]
    public void A_thousand_events_are_kept_without_a_network_the_newest()
    {
        using (var run = new Talk(folder, server))
        {
            server.Fault = NetFault.Broken;
            run.Report(LanternisEvents.MostKept + 5);
        }

        server.Fault = NetFault.None;
        using (var run = new Talk(folder, server))
        {
            var before = server.Heard.Length;
            run.Report(1);
            server.WaitFor(Upload, before + 1);
        }

        Assert.Equal(LanternisEvents.MostKept, Sent().Count);
        Assert.Equal("Event 7", Sent()[0].StringForKey("title"));
    }

    /// <summary>Every request that goes out by itself, against every kind of bad server.</summary>
    [Theory]
    [MemberData(nameof(SmallServer.Faults), MemberType = typeof(SmallServer))]
    public void A_bad_server_holds_nobody_up_and_costs_nothing(NetFault fault)
    {
        server.Answers[Variables] = $$"""{"entries":[{"name":"{{Days}}","value":"12"}]}""";
        using (var run = new Talk(folder, server))
        {
            run.Quillet.RefreshDatabase();
            Assert.True(SpinWait.SpinUntil(() => run.Quillet.GetValue(Days, 3) == 12, TimeSpan.FromSeconds(20)));
        }

        server.Fault = fault;
        var isAccepted = fault == NetFault.Slow;
        server.Answers["timestamp.php"] = "1900000000";
        var closing = new Stopwatch();
        using (var run = new Talk(folder, server))
        {
            run.Quillet.RefreshDatabase();
            run.Epoch.Validate();
            run.Report(10);
            server.WaitFor(Upload);
            server.WaitFor("timestamp.php");
            server.WaitFor(Variables, 2);
            if (isAccepted)
            {
                run.WaitUntilKept(0);
                SpinWait.SpinUntil(() => run.Epoch.HasValidated, TimeSpan.FromSeconds(20));
            }

            Assert.Equal((12, isAccepted), (run.Quillet.GetValue(Days, 3), run.Epoch.HasValidated));
            closing.Start();
        }

        Assert.InRange(closing.Elapsed.TotalSeconds, 0, 8);
        var first = server.Heard.Count(request => request.Path == Upload);
        server.Fault = NetFault.None;
        using (var run = new Talk(folder, server))
        {
            Assert.Equal(12, run.Quillet.GetValue(Days, 3));
            run.Report(10, from: 11);
            server.WaitFor(Upload, first + 1);
            run.WaitUntilKept(9);
        }

        // What a server has refused comes again, what it has taken doesn't.
        var titles = server.Fields(Upload, "json").Skip(isAccepted ? 0 : first).SelectMany(Titles).ToArray();
        Assert.Equal(Enumerable.Range(1, titles.Length).Select(i => $"Event {i}"), titles);
        Assert.InRange(titles.Length, 11, 20);
    }

    private static IEnumerable<string?> Titles(string json) => Json.Read<LanternisBuffer>(json)!.Entries.Select(entry => entry.StringForKey("title"));

    private List<BKDictionary> Sent() => Json.Read<LanternisBuffer>(server.Fields(Upload, "json")[^1])!.Entries;

    /// <summary>One run of the services.</summary>
    private sealed class Talk : IDisposable
    {
        private readonly Archiver files;

        public Talk(string folder, SmallServer server, string settings = "server = http://127.0.0.1:1\ntrack_id = 7\nlanternis_enabled = true")
        {
            files = new Archiver(folder, new Encryption());
            Online = new OnlineServices(ServiceSettings.Read(settings), server.Line()) { IsAllowed = true };
            Quillet = new Quillet(files, Online);
            Epoch = new Epoch(new ManualClock(), Online.Time);
            Events = new LanternisEvents(files, Online, Quillet, Epoch, "1.2.3");
        }

        public OnlineServices Online { get; }
        public Quillet Quillet { get; }
        public Epoch Epoch { get; }
        public LanternisEvents Events { get; }

        public void Report(int count, int from = 1)
        {
            for (var i = from; i < from + count; i++) Events.Event($"Event {i}");
        }

        public void WaitUntilKept(int atMost) => Assert.True(SpinWait.SpinUntil(() =>
        {
            Thread.Sleep(5);
            var json = files.SyncLoadFile(Path.Combine(files.ArchivePath, "lanternisBuffer.json"), files.PlayerID());
            return json is not null && Json.Read<LanternisBuffer>(json)!.Entries.Count <= atMost;
        }, TimeSpan.FromSeconds(20)));

        public void Dispose()
        {
            Online.Dispose();
            Events.Dispose();
            Quillet.Dispose();
        }
    }
}
