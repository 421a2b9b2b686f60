using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Hunts for worlds that are lost, and for credits that are lost or paid twice, on all ways between games.</summary>
public sealed class WaysBetweenGamesTests : IDisposable
{
    private const int Steps = 12;

    private static readonly string[] Worlds = ["Mars", "Venus", "Io"];

    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly ManualClock clock = new();
    private readonly List<Death> deaths = [];
    private HashSet<string> alive = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The program is killed after each step, both at once and when all is written.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void What_was_not_deleted_opens_again_and_no_credit_is_paid_twice(int seed)
    {
        var chance = new Chance(seed);
        using (var run = new Run(Path.Combine(folder, "game"), clock))
        {
            run.App.CurrentGame!.TutorialStep = TutorialStep.Infinity;
            var twin = new NewGame("Mars").Begin(run.App.Services.Surroundings);
            twin.HasStarted = true;
            twin.SaveGame();
            run.App.CurrentGame.SaveGame();
            run.App.Archive.Flush();
            alive = [run.App.CurrentGame.GameID, twin.GameID];
            for (var step = 0; step < Steps; step++) Step(run, chance, step);
        }

        Assert.All(deaths, Reopen);
    }

    private void Step(Run run, Chance chance, int step)
    {
        var (app, before, owned) = (run.App, alive.ToHashSet(), Owned(run.App));
        var done = chance.Integer(0, 6) switch
        {
            0 or 1 => Begin(app, Worlds[chance.Integer(0, Worlds.Length)]),
            2 => Earn(app, 10 + step),
            3 => Open(app, alive.ElementAt(chance.Integer(0, alive.Count))),
            4 when alive.Count > 1 => Delete(app, alive.ElementAt(chance.Integer(0, alive.Count))),
            _ => Collect(app),
        };

        // New games may not be there yet, and deleted ones may still be.
        Die($"{step}: {done}, at once", before.Intersect(alive), owned, Owned(app));
        run.Wait(0.05);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            run.Wait(0.02);
            return alive.SetEquals(app.Archive.LoadAll().GameIDEntries);
        }, TimeSpan.FromSeconds(10)), $"{done}, but the list says otherwise");
        app.Archive.Flush();
        Die($"{step}: {done}", alive, Owned(app));
    }

    private string Begin(AppDelegate app, string world)
    {
        var former = app.FormerGameOn(world);
        app.Begin(new NewGame(world));
        alive.Add(app.CurrentGame!.GameID);
        if (former is not null) alive.Remove(former.GameID);
        return $"began {world}, {(former is null ? "the first one" : "in place of another")}";
    }

    private static string Earn(AppDelegate app, double money)
    {
        if (app.CurrentGame is not { } game) return "earned nothing";
        game.Money += money;
        game.SaveGame();
        return "earned";
    }

    private static string Open(AppDelegate app, string id)
    {
        Assert.True(app.ContinueGame(id));
        return "opened";
    }

    private string Delete(AppDelegate app, string id)
    {
        var isOpen = app.CurrentGame?.GameID == id;
        app.DeleteGame(id);
        alive.Remove(id);
        return isOpen ? "deleted the open game" : "deleted";
    }

    private static string Collect(AppDelegate app)
    {
        Purses(app).CollectGalaxies();
        return "collected";
    }

    private void Die(string when, IEnumerable<string> left, params double[] owned)
    {
        var copy = Path.Combine(folder, $"{deaths.Count}");
        Directory.CreateDirectory(copy);
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "game")).Where(file => !file.Contains("temp")))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        deaths.Add(new Death(when, copy, [.. left], owned));
    }

    private void Reopen(Death death)
    {
        using var run = new Run(death.Folder, clock);
        Assert.Contains(Owned(run.App), death.Owned);
        foreach (var id in death.Alive)
        {
            Assert.Contains(id, run.App.Services.Games.SavedGamesList().Select(game => game.GameID));
            Assert.True(run.App.ContinueGame(id), death.When);
        }

        Assert.Contains(Owned(run.App), death.Owned);
    }

    /// <summary>Nobody earns anything by himself here.</summary>
    private static double Owned(AppDelegate app) => Math.Round(Purses(app).Total(), 3);

    private static WorldPurses Purses(AppDelegate app) => new(app.Services.Games, app.Services.Fleet, () => app.CurrentGame);

    private sealed record Death(string When, string Folder, string[] Alive, double[] Owned);
}
