using System.Text.RegularExpressions;
using Oravine.Engine;

namespace Oravine.Game.Tests;

public sealed class LaunchWatchTests : IDisposable
{
    private const string Letters = "server_newSolvaneMessage.php", Trouble = "Something has gone wrong", Question = "I have read and accept both texts.";

    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly SmallServer server = new();
    private readonly Headless ui = new();

    public void Dispose()
    {
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_start_that_never_ends_leads_to_its_log_and_sends_nothing()
    {
        File.WriteAllText(Path.Combine(folder, "services.txt"), "server = http://127.0.0.1:1\nsupport_mail = help@sea.example");
        ui.Stage.Scenes.StandIn(nameof(SplashScreen), root => root.AddChild("Frozen"));
        using var log = new Lanternis(folder, ui.Stage.Clock);
        Open();

        ui.Hand.Wait(59);
        Assert.False(ui.Hand.Shows(Trouble));
        ui.Hand.Wait(2);
        Assert.True(ui.Hand.Shows(Trouble) && ui.Hand.Shows(Path.Combine(folder, "logs.json")) && ui.Hand.Shows("help@sea.example"));
        Assert.Matches("AppVersion: .+ Frozen - ", string.Join(' ', log.GetLogMessageBuffer().NewCopy().Select(line => line.Message)));

        ui.Hand.Tap("Keep Waiting");
        ui.Hand.Wait(120);
        Assert.False(ui.Hand.Shows(Trouble));
        Assert.Empty(server.Heard);
    }

    [Fact]
    public void Whoever_has_agreed_may_read_the_report_and_send_it()
    {
        File.WriteAllText(Path.Combine(folder, "services.txt"), "server = http://127.0.0.1:1");
        server.Answers["server_newSolvaneMessage.php"] = """{"threadID":12,"messages":[]}""";
        ui.Stage.Scenes.StandIn(nameof(SplashScreen), root => root.AddChild("Frozen"));
        Open().Services.Online.IsAllowed = true;
        ui.Hand.Wait(61);
        Assert.Equal([], GalleryFaults.In(ui.Stage));
        ui.Hand.Tap("Send Diagnostics");
        ui.Hand.WaitUntil(() => ui.Hand.Shows("PLAYER STATS"));
        Assert.DoesNotContain(server.Heard, request => request.Path == Letters);

        ui.Hand.Wait(0.6);
        ui.Hand.Tap("Send");
        ui.Hand.WaitUntil(() => ui.Hand.Shows("Sent Diagnostics!"));
        Assert.Equal(["0", "12", "12"], server.Heard.Where(request => request.Path == Letters).Select(request => ThreadOf(request.Body)));
    }

    [Fact]
    public void Its_minute_does_not_run_while_the_player_reads()
    {
        Open();
        ui.Hand.Wait(90);
        Assert.True(ui.Hand.Shows(Question) && !ui.Hand.Shows(Trouble));
    }

    private static string ThreadOf(string form) => Regex.Match(form, @"threadID(=|""\s+)(\d+)").Groups[2].Value;


    private AppDelegate Open() =>
        AppDelegate.Open(ui.Stage, AppDelegate.Prepare(ui.Stage, folder, "English", network: server.Line()), showsSplash: true);
}
