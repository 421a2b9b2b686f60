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
/// Promised: no frame takes longer than 20 ms while worlds of 25 MB are packed and sent. Nothing is drawn, which takes as long as without that.
/// Other work on the machine makes frames longer, so the fastest round counts.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 1, iterationCount: 5), MinColumn]
public class CloudFrames
{
    private const int Games = 25, Size = 1_000_000;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine-bench").FullName;
    private readonly List<double> longest = [];
    private readonly HttpListener server = new();
    private string note = "";
    private readonly Headless ui = new();
    private AppDelegate app = null!;

    [GlobalSetup]
    public void Open()
    {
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
        ui.Hand.Wait(5);
    }

    [Benchmark]
    public void Upload()
    {
        UploadEnd? end = null;
        var slowest = 0d;
        app.Node.Get<FrameTasks>()!.Begin(async () => end = await app.Services.CloudSaves.Upload(isTapped: false));
        while (end is null)
        {
            var start = Stopwatch.GetTimestamp();
            ui.Frame(Hand.FrameSeconds);
            var passed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            slowest = Math.Max(slowest, passed);
            Thread.Sleep((int)Math.Clamp(1000 * Hand.FrameSeconds - passed, 0, 16));
        }

        if (end != UploadEnd.Done) throw new InvalidOperationException($"The upload has ended with {end}.");
        longest.Add(slowest);
    }

    [GlobalCleanup]
    public void Close()
    {
        Console.WriteLine($"// The longest frame: {longest.Min():0} ms in the fastest round, {longest.Max():0} ms in the slowest.");
        ui.Dispose();
        server.Close();
        Directory.Delete(folder, recursive: true);
    }

    private LMGame LongGame()
    {
        var game = LateGame.On("Mars", app.Services.Surroundings);
        game.HasStarted = true;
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
