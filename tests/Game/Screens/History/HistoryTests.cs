using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class HistoryTests : IDisposable
{
    private readonly OpenGameScreen game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_newest_entry_stands_first_and_tells_its_story()
    {
        foreach (var title in new[] { "Harbour", "Comet" }) game.Game.AddHistoryEntry(title, $"The <b>{title}</b> story");
        game.Game.History[0].Remove("year");
        game.Game.NotificationHistory.Clear();
        Open();
        Assert.Equal(["2035 - Comet", "Harbour"], game.Hand.Texts().Where(text => text.EndsWith("Comet") || text.EndsWith("Harbour")));

        // One story at a time, and none beside another page.
        game.Tap("Harbour");
        game.Tap("2035 - Comet");
        Assert.Equal((true, false), (game.Shows("The <b>Comet</b> story"), game.Shows("The <b>Harbour</b> story")));
        game.Tap("Notifications");
        Assert.Equal((false, true), (game.Shows("Comet"), game.Shows("No notifications have occurred yet.")));
    }

    [Fact]
    public void During_the_tutorial_only_the_cross_leads_back()
    {
        game.Game.TutorialStep = TutorialStep.TapResearch;
        Open();
        Escape();
        Assert.Equal(nameof(HistoryViewController), game.Screen);
        game.Tap("X");
        Assert.Equal(nameof(GameViewController), game.Screen);

        game.Game.TutorialStep = TutorialStep.Infinity;
        Open();
        Escape();
        Assert.Equal(nameof(GameViewController), game.Screen);
    }

    private void Open()
    {
        game.Stage.Open<HistoryViewController>();

        // No news may come meanwhile.
        game.Game.HasStarted = false;
        game.Hand.Wait(1);
    }

    private void Escape()
    {
        game.Hand.Strike(Key.Escape);
        game.Hand.Wait(0.3);
    }
}
