using System.Text;
using Oravine.Core;

namespace Oravine.Game.Tests;

public sealed class LanternisTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lanternis").FullName;
    private readonly ManualClock clock = new(new DateTime(2031, 4, 5, 6, 7, 8));

    private string LogFile => Path.Combine(folder, "logs.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Lines_of_all_sessions_are_found_again()
    {
        using (new Lanternis(folder, clock)) Log.Write("The pumps run \ud800 热");
        using var second = new Lanternis(folder, clock);

        var text = TextOf(second);
        Assert.Contains("04/05/2031 06:07:08 - Log: The pumps run \ufffd 热\n", text);
        Assert.True(text.LastIndexOf("===== New Session =====") > text.IndexOf("The pumps run"));
    }

    [Fact]
    public void Saves_at_once_and_then_every_half_a_minute_but_failures_sooner()
    {
        using var lanternis = new Lanternis(folder, clock);
        lanternis.Update();
        WaitFor("New Session");

        Log.Write("A second line");
        clock.Advance(TimeSpan.FromSeconds(30));
        lanternis.Update();
        Assert.DoesNotContain("A second line", File.ReadAllText(LogFile));

        clock.Advance(TimeSpan.FromSeconds(0.1));
        WaitFor("A second line", lanternis.Update);

        Log.Error("Digging", new InvalidOperationException("No ground"));
        clock.Advance(TimeSpan.FromSeconds(3.1));
        WaitFor("No ground", lanternis.Update);
    }

    [Theory]
    [InlineData("no json")]
    [InlineData("""{"buffer":[null,{"message":null},{"message":"kept"}]}""")]
    public void A_damaged_file_costs_no_more_than_its_lines(string content)
    {
        File.WriteAllText(LogFile, content);

        using (new Lanternis(folder, clock)) Log.Write("written anyway");

        Assert.Contains("written anyway", File.ReadAllText(LogFile));
        Assert.Equal(content.Contains("kept"), File.ReadAllText(LogFile).Contains("kept"));
    }

    [Fact]
    public void An_uncaught_exception_is_on_disk_at_once()
    {
        using var lanternis = new Lanternis(folder, clock);

        lanternis.HandleException(new InvalidOperationException("No sea level"));

        Assert.Contains("No sea level", File.ReadAllText(LogFile));
        Assert.Contains("Exception: InvalidOperationException: No sea level\nStackTrace: N/A\n", TextOf(lanternis));
    }

    [Fact]
    public void The_oldest_lines_make_room()
    {
        var log = new LogMessageBuffer();
        var megabyte = new string('x', 512 * 1024);
        for (var i = 0; i < 8; i++) log.Add(new LogMessage { Message = i + megabyte });

        Assert.Equal(['3', '4', '5', '6', '7'], log.NewCopy().Select(line => line.Message[0]));

        log.AddEarlier([new LogMessage { Message = "1" + megabyte }, new LogMessage { Message = "2" + megabyte }]);
        Assert.Equal(['3', '4', '5', '6', '7'], log.NewCopy().Select(line => line.Message[0]));
    }

    [Fact]
    public void Nothing_personal_is_kept()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

        Assert.Equal("No access to ~/saves", Redaction.Redact($"No access to {home}/saves"));
        Assert.Equal("Mail to (address), 50%@", Redaction.Redact("Mail to ann.b@sea.example.org, 50%@"));
        Assert.Equal("GET https://a.example/b?(hidden) failed?", Redaction.Redact("GET https://a.example/b?key=1&c=2 failed?"));
    }

    [Theory]
    [InlineData("No access to '/media/ann/My Games/Oravine/x.dat'.", "No access to '…/x.dat'.")]
    [InlineData("   at Sea.Rise() in /data/ann/src/Sea.cs:line 3", "   at Sea.Rise() in …/Sea.cs:line 3")]
    [InlineData(@"Could not find C:\Users\Ann\x.dat or \\disk\ann\y.dat", "Could not find …/x.dat or …/y.dat")]
    [InlineData("04/05/2031: 3/4 of https://a.example/b/c/d and/or +2/min", "04/05/2031: 3/4 of https://a.example/b/c/d and/or +2/min")]
    public void No_folder_is_named(string line, string kept) => Assert.Equal(kept, Redaction.Redact(line));

    private static string TextOf(Lanternis lanternis) => Encoding.UTF8.GetString(lanternis.GetLogMessageBuffer().GetTextFile());

    private void WaitFor(string line, Action? eachTime = null)
    {
        var found = SpinWait.SpinUntil(() =>
        {
            eachTime?.Invoke();
            return File.Exists(LogFile) && File.ReadAllText(LogFile).Contains(line);
        }, TimeSpan.FromSeconds(20));
        Assert.True(found, $"\"{line}\" was never written");
    }
}
