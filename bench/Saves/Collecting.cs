using BenchmarkDotNet.Attributes;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Game;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>
/// Promised: collecting from twelve late games of 1 MB lets no frame take longer than 20 ms. Measured are all frames in which
/// the list opens, and in which it is answered, together.
/// </summary>
[SimpleJob(launchCount: 1, warmupCount: 20, iterationCount: 50, invocationCount: 1), GcForce(false)]
public class Collecting
{
    private const int Games = 12, Size = 1_000_000, Earned = 5_000;

    private static readonly string[] Worlds = ["Mercury", "Venus", "Earth", "Moon", "Mars"];

    private readonly string folder = Directory.CreateTempSubdirectory("purses").FullName;
    private readonly Headless ui = new();
    private AppDelegate app = null!;

    /// <summary>Files of earlier versions tell what a game has earned only within the game.</summary>
    [Params(false, true)] public bool AreOld { get; set; }

    private GameViewController Screen => ui.Stage.First<GameViewController>()!;

    [GlobalSetup]
    public void Open()
    {
        app = AppDelegate.Open(ui.Stage, folder, "English");
        ui.Hand.Wait(0.1);
        for (var i = 0; i < Games; i++) app.SetCurrentGame(LateGameOn(Worlds[i % Worlds.Length]), savePreviousGame: true);
        ui.Stage.Open<GameViewController>();
        ui.Hand.Wait(2);
        app.Archive.Flush();
    }

    [GlobalCleanup]
    public void Close()
    {
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What was fetched the last time lies there again.</summary>
    [IterationSetup(Target = nameof(OpenList))]
    public void Earn()
    {
        Screen.ClosePanel();
        ui.Hand.Wait(2);
        foreach (var popup in ui.Stage.All<TRPopupView>().ToArray()) popup.DismissPopupAnimated(animated: false);
        app.Services.Fleet.FleetData.MoneyFetched.Clear();
        foreach (var saved in app.Services.Games.SavedGamesList()) saved.Money = AreOld ? null : Earned;
        ui.Hand.Wait(0.5);
    }

    [IterationSetup(Target = nameof(Collect))]
    public void EarnAndOpenList()
    {
        Earn();
        OpenList();
        while (ui.Stage.First<TableView>() is null) ui.Frame(Hand.FrameSeconds);
        ui.Hand.Wait(2);
    }

    [Benchmark]
    public void OpenList()
    {
        Screen.OpenPanel("Collect");
        ui.Frame(Hand.FrameSeconds);
        ui.Frame(Hand.FrameSeconds);
    }

    [Benchmark]
    public void Collect() => ui.Hand.Tap("Collect");

    private LMGame LateGameOn(string world)
    {
        var game = LateGame.On(world, app.Services.Surroundings);
        (game.Money, game.HasStarted) = (Earned, true);
        while (Json.WriteBytes(game).Length < Size)
        {
            for (var i = 0; i < 1000; i++) game.AddHistoryEntry("A city has grown", "Another thousand settlers have found a home here.");
        }

        return game;
    }
}
