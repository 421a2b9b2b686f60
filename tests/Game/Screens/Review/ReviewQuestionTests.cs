namespace Oravine.Game.Tests;

public sealed class ReviewQuestionTests : IDisposable
{
    private const string Question = "Are you enjoying Oravine?", Page = "store_page = http://127.0.0.1:1/oravine";

    private OpenGameScreen ui = new(services: Page);
    private BKRater Rater => ui.App.Services.Rater;

    public void Dispose() => ui.Dispose();

    [Fact]
    public void After_three_days_the_player_is_asked_at_his_planet_and_never_again()
    {
        ui.CloseNews();
        Rest();
        Assert.False(ui.Shows(Question));

        ui.Skip(TimeSpan.FromDays(3));
        ui.OpenPanel("Sites");
        Rest();
        Assert.False(ui.Shows(Question));

        ui.Planet.ClosePanel();
        Rest();
        Assert.True(ui.Shows(Question));
        ui.Answer("Yeah!");
        Assert.True(ui.Shows("Could you leave us a nice review?"));
        ui.Answer("No Thanks");
        Assert.True(ui.Shows("Thank you!"));
        Assert.Equal(BKRaterResponse.HappyDeclined, Rater.Info.Entries.Single().Response);

        ui.CloseNews();
        ui.Skip(TimeSpan.FromDays(30));
        ui.Return();
        Rest();
        Assert.False(ui.Shows(Question));
    }

    [Fact]
    public void Who_played_an_older_version_is_asked_for_the_new_one_and_led_to_support()
    {
        ui.Dispose();
        ui = new OpenGameScreen(services: $"{Page}\nserver = http://127.0.0.1:1");
        ui.CloseNews();
        Rater.Info.Entries.Insert(0, new BKRaterEntry { Version = "0.0.1", Response = BKRaterResponse.HappyAccepted });
        Rest();
        Assert.True(ui.Shows("Are you enjoying the new version of Oravine?"));
        ui.Answer("Not Really");
        ui.Answer("Send Feedback");

        Assert.Equal((nameof(SolvaneViewController), BKRaterResponse.UnhappyAccepted), (ui.Screen, Rater.Info.Entries[^1].Response));
        Assert.True(ui.Shows("Submit New Ticket") && !ui.Shows("Diagnostics")); // an idea needs no report
    }

    [Theory]
    [InlineData("")]
    [InlineData(Page, false)]
    public void Without_a_page_or_a_finished_tutorial_nobody_is_asked(string services, bool isThroughTutorial = true)
    {
        ui.Dispose();
        ui = new OpenGameScreen(services: services);
        if (!isThroughTutorial) ui.Game.TutorialStep = Model.TutorialStep.BuildFirstMine;
        ui.CloseNews();
        Rater.Info.Entries.Insert(0, new BKRaterEntry { Version = "0.0.1" });
        Rest();
        Assert.False(ui.Shows("Are you enjoying"));
    }

    private void Rest()
    {
        ui.StopDays();
        ui.Hand.Wait(4);
    }
}
