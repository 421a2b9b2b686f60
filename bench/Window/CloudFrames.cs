/*
 * Measures the slowest frame of the running game while its worlds go to the cloud, and the slowest
 * without an upload. Open starts a small HTTP server on this machine, points the game's services
 * at it, sets 25 long games one after the other and lets the screen settle. Upload then begins the
 * transfer through the game's own frame tasks and draws frames until it has ended. Both results of
 * a round go into lists, from which Close tells the fastest and the slowest round.
 */
using System.Diagnostics;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: no frame takes longer than 20 ms while worlds of 25 MB are packed and sent. Where no graphics card draws the planet that frame
/// takes longer anyway, so the same time without an upload stands beside it. Other work on the machine makes frames longer: the fastest round counts.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 1, iterationCount: 5), MinColumn]
public class CloudFrames
{
    private const int Games = 25, Size = 1_000_000;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private readonly List<double> longest = [], longestAtRest = [];
    private readonly HttpListener server = new();
    /// <summary>
    /// The "data" of the last push, empty until one has come. Only the loop in Listen touches it,
    /// one request after the other, and hands it back on /pulldata.
    /// </summary>
    private string note = "";
    private readonly WindowTest ui = new(_ => { });
    private AppDelegate app = null!;

    [GlobalSetup]
    public void Open()
    {
        // The server comes first, since its address goes into services.txt, which is written
        // before the program opens.
        var address = Listen();
        File.WriteAllText(Path.Combine(folder, "services.txt"),
            $"bridge = {address}\naccount_server = {address}\narchive_server = {address}\nsigning_key = key\n");
        app = AppDelegate.Open(ui.Stage, folder, "English");
        ui.Hand.Wait(0.1);
        app.Services.Online.IsAllowed = true;
        app.Services.Account.GoOnAs(new PlayerState(1, "", "", "", "", ""));
        for (var i = 0; i < Games; i++) app.SetCurrentGame(LongGame(), savePreviousGame: false);
        app.CurrentGame!.TutorialStep = TutorialStep.Infinity;
        ui.Stage.Open<GameViewController>();
        while (app.CurrentWorldSphere.World is null) ui.Hand.Wait(0.1);
        ui.Hand.Wait(5);
    }

    [Benchmark]
    public void Upload()
    {
        // Stays null while the upload runs, which is what keeps the first loop drawing.
        UploadEnd? end = null;
        var frames = 0;
        app.Node.Get<FrameTasks>()!.Begin(async () => end = await app.Services.CloudSaves.Upload(isTapped: false));
        longest.Add(LongestFrame(() =>
        {
            frames++;
            return end is not null;
        }));
        if (end != UploadEnd.Done) throw new InvalidOperationException($"The upload has ended with {end}.");

        // The condition above was asked once more than a frame was drawn: after 3 frames of upload
        // the count is 4, and 4 frames are drawn here.
        longestAtRest.Add(LongestFrame(() => frames-- == 0));
    }

    private double LongestFrame(Func<bool> isOver)
    {
        var slowest = 0d;
        while (!isOver())
        {
            var start = Stopwatch.GetTimestamp();
            ui.Frame(Hand.FrameSeconds);
            var passed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            slowest = Math.Max(slowest, passed);
            // Waits for the rest of the frame's time, outside the measured span. A slow frame
            // leaves a negative rest, which must become 0, because Thread.Sleep takes -1 as a wait
            // without end.
            Thread.Sleep((int)Math.Clamp(1000 * Hand.FrameSeconds - passed, 0, 16));
        }

        return slowest;
    }

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// The longest frame: {longest.Min():0} to {longest.Max():0} ms, "
            + $"without an upload {longestAtRest.Min():0} to {longestAtRest.Max():0} ms.");
        ui.Dispose();
        server.Close();
        Directory.Delete(folder, recursive: true);
    }

    private LMGame LongGame()
    {
        var game = LateGame.On("Mars", app.Services.Surroundings);
        game.HasStarted = true;
        // The game is written out anew after each 1000 entries, so it ends at 1,000,000 bytes or
        // somewhat above.
        while (Json.WriteBytes(game).Length < Size)
        {
            for (var i = 0; i < 1000; i++) game.AddHistoryEntry("A city has grown", "Another thousand settlers have found a home here.");
        }

        return game;
    }

    /// <summary>Takes everything and remembers the last note.</summary>
    private string Listen()
    {
        var address = $"http://127.0.0.1:{Random.Shared.Next(20000, 60000)}/";
        server.Prefixes.Add(address);
        server.Start();
        Task.Run(async () =>
        {
            while (server.IsListening)
            {
                var request = await server.GetContextAsync();
                var path = request.Request.Url!.AbsolutePath;
                if (path == "/pushdata") note = (string)JsonNode.Parse(await new StreamReader(request.Request.InputStream).ReadToEndAsync())!["data"]!;
                else await request.Request.InputStream.CopyToAsync(Stream.Null);
                var answer = new JsonObject { ["error"] = 0, ["msg"] = "", ["data"] = path == "/pulldata" ? note : "" };
                request.Response.Close(Encoding.UTF8.GetBytes(answer.ToJsonString()), willBlock: false);
            }
        });
        return address;
    }
}
