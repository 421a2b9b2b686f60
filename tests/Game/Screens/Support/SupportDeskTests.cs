using System.Text;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game.Tests;

public sealed class SupportDeskTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly OpenGameScreen game = new();
    private readonly SmallDesk desk = new();
    private readonly Solvane support;

    public SupportDeskTests()
    {
        game.StopDays();
        support = game.App.Services.Online.Support = desk.Serve(folder, game.Stage.Clock);
    }

    private Hand Hand => game.Hand;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_ticket_takes_along_what_the_player_has_read()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        foreach (var line in new[]
        {
            "The pumps run 热", $"No access to '/media/ann/My Games/x.dat', {home}/a", "ann@sea.example.org", game.App.PlayerID, new string('x', 300),
        }) game.App.Journal.Add(new LogMessage { Message = line });

        OpenForm("Bug");
        Hand.Type("Mira");
        Fill("Message:", "My harbour is dry.");
        game.Answer("View Report");
        Hand.WaitUntil(() => game.Shows("PLAYER STATS"));
        var read = AllRows(game.Stage.All<TableView>().Last());
        game.Answer("Done");
        game.Answer("Submit");
        Hand.WaitUntil(() => desk.Received.Count == 3 && game.Shows("Sent Diagnostics!"));

        var (letter, report) = (desk.Received[0], desk.Received[1]);
        Assert.Equal(["Bug", "Harbour", "Mira", "My harbour is dry."], new[] { "IssueCategory", "Subject", "Nickname", "body" }.Select(name => letter[name]));
        Assert.Equal("1", report["hiddenFromPlayer"]);
        var device = string.Concat(new[] { "AppVersion", "DeviceType", "OSVersion", "Platform", "FirebaseID" }.Select(name => $"{name}: {report[name]}\n"));
        var parts = new[] { device, Sent(report["body"]), Sent(report["logs"]) };
        var sheets = parts.SelectMany(part => ReportLines.Sheets(Encoding.UTF8.GetBytes(part), columns: 131)).ToArray();
        Assert.Equal(string.Join("\n", sheets.Select(sheet => sheet.Shown)), read);
        Assert.Equal(string.Concat(parts), string.Concat(sheets.Select(sheet => sheet.Text)));
        Assert.Contains("The pumps run 热\n", parts[2]);
        foreach (var secret in new[] { "ann", "My Games", home, game.App.PlayerID, "Dawnreach" }) Assert.DoesNotContain(secret, string.Concat(parts));
    }

    [Fact]
    public void A_photo_goes_along_made_anew()
    {
        const string MovedBy = "ORAVINE_FOLDER";
        var before = Environment.GetEnvironmentVariable(MovedBy);
        Environment.SetEnvironmentVariable(MovedBy, folder);
        using (var wide = new SKBitmap(4000, 100))
        using (var png = wide.Encode(SKEncodedImageFormat.Png, 100))
            PlayerFolder.SavePhoto(png.AsSpan(), game.Stage.Clock.LocalNow);

        OpenForm("Question");
        Hand.Type("Mira");
        Fill("Message:", "What is this?");
        Hand.Tap(game.Stage.All<Image>().Last(image => image.PictureName == "PaperClip").Node);
        Hand.WaitUntil(() => game.Stage.Find("Cell") is not null);
        Environment.SetEnvironmentVariable(MovedBy, before);
        Hand.Tap(game.Stage.Find("Cell")!);
        Hand.WaitUntil(() => game.Shows("File Attached"));
        game.Answer("Submit");
        Hand.WaitUntil(() => desk.Received.Count == 2);

        using var sent = SKBitmap.Decode(Encoding.Latin1.GetBytes(desk.Received[1]["screenshot"]));
        Assert.Equal((2560, 64, "Attachment Uploaded!"), (sent.Width, sent.Height, desk.Received[1]["body"]));
    }

    [Fact]
    public void The_player_may_leave_the_report_out()
    {
        OpenForm("Purchase");
        Hand.Type("Mira");
        Fill("Message:", "No points came.");
        game.Tap("Diagnostics");
        game.Answer("Submit");
        Hand.WaitUntil(() => game.Screen == nameof(ChatViewController) && game.Shows("No points came."));

        Assert.Single(desk.Received);
        Assert.True(game.Game.Paused);
    }

    [Fact]
    public void A_refused_ticket_keeps_its_texts_and_the_next_one_has_to_wait()
    {
        OpenForm("Question");
        Assert.False(game.Shows("View Report"));
        game.Answer("Submit");
        Assert.Empty(desk.Heard);

        desk.Fault = NetFault.NoNetwork;
        Hand.Type("Mira");
        Fill("Message:", "Where is the sea?");
        game.Answer("Submit");
        Hand.WaitUntil(() => game.Shows("Failed to create new issue"));
        game.Answer("Failed to create new issue");
        Assert.True(game.Shows("Where is the sea?"));

        game.Answer("Cancel");
        NewTicket.Begin(game.Stage);
        Hand.Wait(1);
        Assert.True(game.Shows("Please wait a little longer before creating a new thread."));
        game.Answer("Please Wait");
        game.Skip(TimeSpan.FromSeconds(31));
        NewTicket.Begin(game.Stage);
        Hand.Wait(1);
        game.Answer("Confirm");
        Assert.True(game.Shows("Select Issue Type"));
        Hand.Strike(Key.Escape);
        Hand.Wait(0.5);
        Assert.False(game.Shows("Select Issue Type"));
    }

    [Fact]
    public void Enter_sends_a_message_but_not_one_whose_last_word_it_ends()
    {
        OpenChat(desk.Open("Lights", (false, "Since when?")));
        Hand.Type("从");
        Hand.Strike(Key.Enter);
        Hand.Type("昨天");
        Hand.Wait(1);
        Assert.Equal((0, true), (desk.Received.Count, game.Shows("从昨天")));

        Hand.Strike(Key.Enter);
        Hand.WaitUntil(() => desk.Received.Count == 1 && support.Outgoing(support.Threads[0].ThreadID) is null);
        Assert.Equal("从昨天", desk.Received[0]["body"]);
        Assert.Equal("", Field.Text);
    }

    [Fact]
    public void What_could_not_be_sent_is_back_in_the_field()
    {
        OpenChat(desk.Open("Lights", (false, "Since when?")));
        var answer = new TaskCompletionSource<HttpResponseMessage>();
        desk.Trouble = (_, _) => answer.Task;
        Hand.Type("Since yesterday.");
        game.Tap("Send");
        Assert.Equal(("", true), (Field.Text, game.Shows("Since yesterday.")));

        Hand.Type("Hello?");
        answer.SetException(new HttpRequestException("unreachable"));
        Hand.WaitUntil(() => game.Shows("Failed to send message."));
        Assert.Equal("Since yesterday.\nHello?", Field.Text);

        // What is typed now isn't meant for the letter behind the news.
        Hand.Type("?");
        Hand.Strike(Key.Enter);
        Hand.Wait(1);
        Assert.Equal(("Since yesterday.\nHello?", true), (Field.Text, game.Shows("Failed to send message.")));
        Hand.Strike(Key.Escape);
        Hand.Wait(1);
        Assert.Equal((nameof(ChatViewController), false), (game.Screen, game.Shows("Failed to send message.")));
        Hand.Type("?");
        Assert.Equal("Since yesterday.\nHello??", Field.Text);

        // Also on another evening.
        game.Return();
        game.Stage.OpenSupportThread(support.Threads[0]);
        Hand.Wait(1);
        Assert.Equal("Since yesterday.\nHello??", Field.Text);
    }

    [Theory]
    [InlineData("""See\n<a href="https://help.example/dark">here</a>.""", "See\nhere.", "https://help.example/dark")]
    [InlineData("""<a href="file:///bin/sh">Run</a> <b>this</b> <link="file:///x">now</link>""", "Run <b>this</b> <link=\"file:///x\">now</link>", null)]
    public void Only_links_to_pages_are_live(string body, string read, string? address)
    {
        using var ui = Headless.Open(root =>
        {
            var label = root.AddChild("Text").Add<Label>();
            label.Frame.Size = new(400, 100);
            label.Style = label.Style with { Align = Align.UpperLeft };
            label.Text = StaffText.ForLabel(body);
        });
        var layout = ui.Stage.First<Label>()!.Layout;

        Assert.Equal(read, layout.Letters.Replace("\u2060", ""));
        var links = from x in Enumerable.Range(0, 80) from y in Enumerable.Range(0, 10) select layout.LinkAt(new(x * 5, y * 5));
        Assert.Equal(address, links.FirstOrDefault(link => link is not null));
    }

    [Fact]
    public void An_answer_is_told_when_the_game_is_at_rest()
    {
        var lights = desk.Open("Lights", (true, "They are gone."), (false, "Since when?"));
        desk.Open("Harbour", (true, "It is dry."));
        game.App.SetCurrentGame(game.Game, savePreviousGame: false);
        Hand.WaitUntil(() => game.Shows("New Support Message Received"));
        game.Answer("Yes");
        Hand.WaitUntil(() => game.Shows("Lights") && game.Shows("New Reply") && game.Shows("Sent"));
        game.Tap("Lights");
        Hand.WaitUntil(() => game.Shows("Since when?"));
        Assert.Equal(0, support.NumberOfUnseenThreads);

        // Back from the conversation to the tickets, to the questions, to the planet.
        for (var steps = 0; steps < 3; steps++)
        {
            game.Tap("<");
            Hand.Wait(1);
        }

        Assert.Equal((nameof(GameViewController), false), (game.Screen, game.Game.Paused));

        // Found before it was told.
        desk.Reply(lights.ThreadID, "Are you there?");
        game.OpenPanel("Sites");
        Hand.WaitUntil(() =>
        {
            game.App.SetCurrentGame(game.Game, savePreviousGame: false); // asks again if the desk was too slow
            return support.NumberOfUnseenThreads == 1;
        });
        support.MarkSeen(support.ThreadByID(lights.ThreadID)!);
        Hand.Wait(3);
        game.Return();
        Hand.Wait(3);
        Assert.False(game.Shows("New Support Message Received"));
    }

    /// <summary>The numbers of messages say nothing about when they arrive.</summary>
    [Fact]
    public void An_answer_in_a_second_ticket_is_told_too()
    {
        var (first, second) = (desk.Open("Lights", (false, "Since when?")), desk.Open("Harbour", (false, "How dry?")));
        desk.Trouble = (request, end) => Task.FromResult(request.RequestUri!.Query.Contains($"threadid={first.ThreadID}")
            ? new(System.Net.HttpStatusCode.InternalServerError)
            : new HttpResponseMessage { Content = new StringContent(Answer(request)) });
        Ask();
        game.Answer("No");
        Hand.Wait(1);

        desk.Trouble = null;
        Ask();

        string Answer(HttpRequestMessage request) => request.RequestUri!.AbsolutePath.Contains("LastMessage")
            ? $"{first.ThreadID},{first.LastMessageID};{second.ThreadID},{second.LastMessageID};"
            : Core.Json.Write(second);

        void Ask()
        {
            game.App.SetCurrentGame(game.Game, savePreviousGame: false);
            Hand.WaitUntil(() => game.Shows("New Support Message Received"));
        }
    }

    [Fact]
    public void Without_an_address_nothing_leads_there()
    {
        game.App.Services.Online.Support = null;

        Assert.False(game.Stage.HasSupport());
        Assert.Empty(SupportRows.Threads(game.Stage));
        Assert.Empty(SupportRows.Contact(game.Stage));
    }

    private WritingField Field => game.Stage.First<WritingField>()!;

    private void OpenForm(string type)
    {
        NewTicket.Begin(game.Stage, "Harbour");
        Hand.Wait(1);
        Hand.Tap(game.Stage.Find(type)!);
        game.Answer("Confirm");
        Hand.Wait(1);
    }

    private void OpenChat(SolvaneThread thread)
    {
        support.UpdateSupport();
        Hand.WaitUntil(() => support.ThreadByID(thread.ThreadID) is not null);
        game.Stage.OpenSupportThread(thread);
        Hand.Wait(1);
    }

    private void Fill(string caption, string text)
    {
        Assert.True(game.Shows(caption));
        Hand.Tap(Field.Node);
        Hand.Type(text);
    }

    /// <summary>Every text of a long list, from top to bottom, but for its headings.</summary>
    private string AllRows(TableView list)
    {
        List<string> rows = [];
        for (var row = 0; row < list.Plan.Count; row++)
        {
            list.ScrollY = list.Plan.StartOf(row);
            Hand.Wait(0.05);
            var label = list.GetCellAtRow(row)!.Node.FindChild("Content")!.GetBelow<Label>()!;
            if (label.Font.StartsWith("FiraCode")) rows.Add(label.Text);
        }

        return string.Join("\n", rows);
    }

    /// <summary>The desk tells bytes.</summary>
    private static string Sent(string bytes) => Encoding.UTF8.GetString(Encoding.Latin1.GetBytes(bytes));

}
