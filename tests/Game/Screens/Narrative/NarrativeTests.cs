using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class NarrativeTests : IDisposable
{
    private readonly OpenGameScreen ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Voices_type_wait_for_answers_and_what_was_said_goes_into_the_event_log()
    {
        Open("Chibania");
        Assert.Contains("X, it's important that you", Heard());
        ui.Hand.Wait(2);
        Assert.DoesNotContain("Begin", Heard());
        Assert.False(ui.Shows(">>"));

        ui.App.Archive.LoadAll().VictoryHistory.Add(new LMVictory { GameID = "won", PlanetName = "Vaalbara" });
        Open("Vaalbara");
        ui.Hand.Wait(7);
        ui.Tap(">>");
        ui.Hand.Wait(2);
        ui.Tap("Not getting paid, huh?");
        for (var answers = 0; answers < 10 && !ui.Shows("Begin Vaalbara"); answers++)
        {
            ui.Hand.Wait(2);
            if (Answers().FirstOrDefault() is { } answer) ui.Tap(answer);
        }

        ui.Tap("Begin Vaalbara");
        ui.Hand.Wait(1);

        Assert.Equal(nameof(GameViewController), ui.Screen);
        var log = Assert.Single(ui.Game.History, entry => entry.ValueForKey("title") == "Zavurad Oviruz Chat Log");
        Assert.Contains("R: You're finally here!\n\n", log.ValueForKey("message"));
        Assert.Contains("X: Not getting paid, huh?\n\n", log.ValueForKey("message"));
    }

    private void Open(string world)
    {
        ui.App.SetCurrentGame(new NewGame(world) { Faction = LMFaction.UNSA }.Begin(ui.App.Services.Surroundings), savePreviousGame: true);
        ui.Stage.Open<HistoricalEarthsNarrativeViewController>();
        ui.Hand.Wait(0.5);
    }

    private string Heard() => string.Join("\n", ui.Hand.Texts());

    private IEnumerable<string> Answers() =>
        ui.Stage.Find("ButtonField")!.AllBelow<TRButton>().Where(button => button.IsAlive).Select(button => button.Text);
}
