using System.Text;
using Oravine.Core;

namespace Oravine.Game.Tests;

public sealed class SolvaneTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly ManualClock clock = new(new DateTime(2031, 4, 5, 6, 7, 8));
    private readonly SmallDesk desk = new();
    private readonly Solvane support;

    public SolvaneTests() => support = desk.Serve(folder, clock);

    public void Dispose()
    {
        support.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Only_answers_are_news_and_all_is_found_again()
    {
        var lights = desk.Open("Lights", (true, "They are gone."));
        await support.UpdateSupport();
        Assert.Equal(0, support.NumberOfUnseenThreads);

        desk.Reply(lights.ThreadID, "Since when?");
        desk.Open("Empty");
        await support.UpdateSupport();
        Assert.Equal(1, support.NumberOfUnseenThreads);
        Assert.Equal(["Lights", "Empty"], support.Threads.Select(thread => thread.Subject));

        support.MarkSeen(support.Threads[0]);
        support.Dispose();
        Assert.DoesNotContain("gone", Encoding.UTF8.GetString(File.ReadAllBytes(Path.Combine(folder, "solvaneSupport.json"))));
        using var next = desk.Serve(folder, clock);
        Assert.Equal((2, 0, 2), (next.Threads.Count, next.NumberOfUnseenThreads, next.Threads[0].Messages.Count));
    }

    [Fact]
    public void Letters_that_an_older_version_kept_stay_his_who_wrote_them()
    {
        var (ids, kept) = (new Archiver(folder, new Encryption()), new SolvaneSupport());
        kept.UpdateThread(new SolvaneThread { ThreadID = 7 });
        ids.SyncSaveFile(Path.Combine(folder, "solvaneSupport.json"), Json.Write(kept), ids.PlayerID());
        Assert.Equal(ids.PlayerID(), support.Threads.Single().PlayerID);

        using var next = desk.Serve(Directory.CreateDirectory(Path.Combine(folder, "joined")).FullName, clock);
        next.GoOnFrom(support);
        Assert.Equal(ids.PlayerID(), next.Threads.Single().PlayerID);
    }

    [Fact]
    public async Task One_poll_runs_at_a_time()
    {
        desk.Open("Lights");
        var polls = Enumerable.Range(0, 5).Select(_ => support.UpdateSupport()).ToArray();
        await Task.WhenAll(polls);

        Assert.Equal(2, desk.Heard.Length);
    }

    [Fact]
    public async Task What_is_sent_during_a_download_stays()
    {
        var lights = desk.Open("Lights", (true, "They are gone."));
        await support.UpdateSupport();
        desk.Reply(lights.ThreadID, "Since when?");

        var (asked, goOn) = (new TaskCompletionSource(), new TaskCompletionSource());
        var old = Json.Write(lights with { Messages = [.. lights.Messages, new SolvaneMessage { Body = "Since when?", MessageID = 900 }] });
        desk.Trouble = async (request, _) =>
        {
            if (!request.RequestUri!.AbsolutePath.Contains("Thread")) return Text("102,900");
            desk.Trouble = null;
            asked.SetResult();
            await goOn.Task;
            return Text(old);
        };
        var poll = support.UpdateSupport();
        await Task.WhenAny(asked.Task, poll);
        Assert.True(await support.Write(support.Threads[0], "Since yesterday."));
        goOn.SetResult();
        await poll;

        Assert.Contains(support.Threads[0].Messages, message => message.Body == "Since yesterday.");
    }

    [Theory]
    [InlineData("12,40;13,7;", "12=40 13=7")]
    [InlineData("5,6,7;5,\n", "5=0")]
    [InlineData("", null)]
    [InlineData("12,40;13,x", null)]
    [InlineData("<html>1,2;</html>", null)]
    public void A_poll_is_read_whole_or_not_at_all(string answer, string? expected)
    {
        var newest = SupportAnswers.Newest(answer);

        Assert.Equal(expected, newest is null ? null : string.Join(' ', newest.Select(pair => $"{pair.Key}={pair.Value}")));
    }

    [Theory]
    [MemberData(nameof(SmallServer.Faults), MemberType = typeof(SmallServer))]
    public async Task A_bad_server_costs_no_word(NetFault fault)
    {
        var lights = desk.Open("Lights", (true, "They are gone."), (false, "Since when?"));
        await support.UpdateSupport();
        desk.Fault = fault;
        var report = new SupportReport("", "report", [1, 2, 3]);
        var limit = TimeSpan.FromSeconds(20);

        await support.UpdateSupport().WaitAsync(limit);
        Assert.Null(await support.Begin(IssueType.Bug, "Harbour", "Mira", "It is dry.").WaitAsync(limit));
        Assert.False(await support.Write(lights, "Since yesterday.").WaitAsync(limit));
        Assert.False(await support.SendPicture(lights, [1]).WaitAsync(limit));
        Assert.False(await support.SendReport(lights, report).WaitAsync(limit));

        Assert.Equal((1, 1, null), (support.NumberOfUnseenThreads, support.Threads.Count, support.Outgoing(lights.ThreadID)));
        Assert.Equal(lights.Messages, support.Threads[0].Messages);
        Assert.Equal("Since yesterday.", support.TakeDraft(lights.ThreadID));
    }

    [Fact]
    public async Task What_was_on_its_way_when_the_game_closed_is_a_draft()
    {
        var lights = desk.Open("Lights");
        desk.Trouble = async (_, end) => { await Task.Delay(Timeout.Infinite, end); return Text(""); };
        var sending = support.Write(lights, "Since yesterday.");
        support.KeepDraft(lights.ThreadID, "Are you there?");
        support.Dispose();

        using var next = desk.Serve(folder, clock);
        Assert.Equal("Since yesterday.\nAre you there?", next.TakeDraft(lights.ThreadID));
        Assert.False(await sending);
    }

    [Fact]
    public async Task Only_a_thread_with_a_number_is_one()
    {
        desk.Trouble = (_, _) => Task.FromResult(Text("{\"threadID\":0,\"subject\":\"Harbour\"}"));
        Assert.Null(await support.Begin(IssueType.Bug, "Harbour", "Mira", "It is dry."));

        desk.Trouble = null;
        var thread = await support.Begin(IssueType.Bug, "Harbour & \"co\"", "米拉", "It is dry.\n<b>");
        Assert.Equal(("Harbour & \"co\"", "It is dry.\n<b>"), (thread!.Subject, thread.Messages.Single().Body));
        Assert.Equal(
            "trackID playerID threadID body requiresTranslation hiddenFromPlayer AppVersion DeviceType OSVersion Platform FirebaseID "
            + "Language IssueCategory Subject Nickname",
            string.Join(' ', desk.Received.Single().Keys));
        Assert.Equal(("7", "Bug", "米拉"), (desk.Received[0]["trackID"], desk.Received[0]["IssueCategory"], desk.Received[0]["Nickname"]));
    }

    private static HttpResponseMessage Text(string text) => new() { Content = new StringContent(text) };
}
