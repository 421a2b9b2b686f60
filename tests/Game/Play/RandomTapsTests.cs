using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>
/// Plays without sense or aim. ORAVINE_MINUTES sets how long, in the game's time; a fault is told with the last taps.
/// </summary>
[Collection("Languages")]
public sealed class RandomTapsTests
{
    private const string Home = "GameViewController";
    private const double SecondsPerTap = 0.35, LongestStay = 180;

    private static readonly double Minutes = double.Parse(Environment.GetEnvironmentVariable("ORAVINE_MINUTES") ?? "1");

    private readonly Queue<string> done = new();

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Nothing_breaks_traps_or_overdraws(int seed, bool isPastTutorial)
    {
        var chance = new Random(seed);
        var errors = new List<string>();
        void Note(string line)
        {
            if (line.Contains("Exception")) errors.Add(line);
        }

        using var game = new PlayedGame("English");
        if (isPastTutorial)
        {
            game.World.TutorialStep = TutorialStep.Infinity;
            game.App.Services.Fleet.FleetData.TotalResources = 100_000;
        }

        Log.Written += Note;
        try
        {
            var (screen, since) = (game.Screen, 0d);
            for (var seconds = 0d; seconds < 60 * Minutes; seconds += SecondsPerTap)
            {
                Act(game, chance);
                game.Wait(SecondsPerTap);
                if (game.Screen != screen || game.Screen == Home) (screen, since) = (game.Screen, seconds);

                var wallet = game.App.Services.Fleet.FleetData.TotalResources;
                Assert.True(errors.Count == 0, Tell(game, string.Join("\n", errors)));
                Assert.True(wallet >= 0, Tell(game, $"The wallet holds {wallet}."));
                Assert.True(seconds - since < LongestStay, Tell(game, "There is no way out."));
            }
        }
        finally
        {
            Log.Written -= Note;
        }
    }

    /// <summary>Wherever someone else has led the game, the guide finds a way on.</summary>
    [Fact]
    public void After_random_taps_at_any_lesson_the_guide_still_leads_on()
    {
        for (var lesson = TutorialStep.CitiesSection; lesson <= TutorialStep.GoodLuck; lesson++)
        {
            var chance = new Random((int)lesson);
            using var game = new PlayedGame("English");
            var player = new GuidedPlayer(game);
            Assert.True(player.Reach(lesson), $"On the way to {lesson}: {player.Story}");
            for (var seconds = 0d; seconds < 60 * Minutes; seconds += SecondsPerTap)
            {
                Act(game, chance);
                game.Wait(SecondsPerTap);
            }

            var left = $"{game.Screen}, {game.World.TutorialStep}";
            if (LMLocalization.CurrentLanguage() != "English") LanguageSelectionTable.SetSelectedLanguage(game.Stage, "English");
            game.Wait(1);
            player.DeclineQuestions();
            Assert.True(player.Reach(TutorialStep.GovernorWelcome), $"Left at {left}: {player.Story}");
        }
    }

    /// <summary>Mostly on what is seen; sometimes anywhere, along a line or on Escape.</summary>
    private void Act(PlayedGame game, Random chance)
    {
        var kind = chance.Next(20);
        if (kind == 0)
        {
            Remember("Escape");
            game.Hand.Strike(Key.Escape);
            return;
        }

        var anywhere = new Vector2(chance.NextSingle(), chance.NextSingle()) * game.Stage.Screen.Units;
        Rect[] things = [.. game.Stage.Interface.Shown().Where(shown => shown.Opacity > 0).Select(shown => shown.Graphic.Frame.OnCanvas)];
        var at = kind < 4 || things.Length == 0 ? anywhere : things[chance.Next(things.Length)].Centre;
        var node = game.Stage.Interface.Under(at).FirstOrDefault()?.Node;
        Remember($"{(kind == 1 ? "from" : "on")} {at} {node?.Path} \"{node?.GetAbove<Button>()?.Node.GetBelow<Label>()?.Text}\"");
        if (kind == 1) game.Hand.Drag(at, anywhere + new Vector2(40), steps: 4);
        else game.Hand.Tap(at);
    }

    private void Remember(string act)
    {
        done.Enqueue(act);
        if (done.Count > 15) done.Dequeue();
    }

    private string Tell(PlayedGame game, string fault) =>
        $"{fault}\n{game.Screen}, {game.App.CurrentGame?.TutorialStep}\n{string.Join("\n", done)}\nThere is: {string.Join(" | ", game.Hand.Texts())}";
}
