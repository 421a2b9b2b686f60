using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Hunts for lost worlds and for purses that fill again: the program is killed after every step.</summary>
public sealed class LostWorldsTests : IDisposable
{
    private const int Steps = 25;
    private const double Earned = 120;

    private static readonly string[] Worlds = ["Mars", "Venus", "Idiroi"];

    private readonly string root = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly ManualClock clock = new();

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_was_not_deleted_opens_again_and_nothing_is_earned_twice(int seed)
    {
        var chance = new Chance(seed);
        var expected = new HashSet<string>();
        double? wealth = null;
        for (var step = 0; step <= Steps; step++)
        {
            var folder = Path.Combine(root, $"{step}");
            using var run = new Run(folder, clock);
            var app = run.App;
            var purses = new WorldPurses(app.Services.Games, app.Services.Fleet, () => app.CurrentGame);
            if (step == 0)
            {
                app.CurrentGame!.TutorialStep = TutorialStep.Infinity;
                app.CurrentGame.SaveGame();
                expected.Add(app.CurrentGame.GameID);
            }

            Assert.Equal(expected.Order(), app.Archive.LoadAll().GameIDEntries.Order());
            Assert.All(expected, id => Assert.Equal(id, app.Archive.LoadGame(id)?.Game.GameID));
            if (wealth is { } known) Assert.Equal(known, purses.Total(), 3);

            var any = expected.Order().ToList().RandomObject(chance)!;
            switch (chance.Integer(0, 5))
            {
                case 0 when expected.Count > 1:
                    app.DeleteGame(any);
                    expected.Remove(any);
                    break;
                case 1:
                    Assert.True(app.ContinueGame(any));
                    break;
                case 2:
                    purses.Collect();
                    break;
                default:
                    expected.Add(BeginOn(Worlds.RandomObject(chance)!, app));
                    break;
            }

            run.Wait(0.1);
            wealth = purses.Total();
            clock.Advance(TimeSpan.FromMinutes(1));
            app.Archive.Flush();
            Copy(folder, Path.Combine(root, $"{step + 1}"));
        }
    }

    private static string BeginOn(string world, AppDelegate app)
    {
        var game = new NewGame(world, world == "Idiroi" ? MadeUpWorlds.Of(world) : null).Begin(app.Services.Surroundings);
        game.HasStarted = true;
        game.Money = Earned;
        app.SetCurrentGame(game, savePreviousGame: true);
        return game.GameID;
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }
}
