namespace Oravine.Model.Tests;

/// <summary>What an answer does, when the colony has lived on since the question came.</summary>
public class AnswersTests
{
    private const string Investment = "You chose the 10% investment.";

    private readonly TestWorld world = new();
    private readonly LMGame game;
    private readonly LMCity city = new() { SiteID = "city", Name = "Corwick", Population = 1000 };

    public AnswersTests()
    {
        world.Clock.SetDate(new DateTime(2030, 3, 1)); // no holiday
        game = world.Game();
        game.FactionID = LMFaction.Horizon;
        game.Cities.Add(city);
    }

    private double Wallet
    {
        get => world.Surroundings.Fleet.FleetData.TotalResources;
        set => world.Surroundings.Fleet.FleetData.TotalResources = value;
    }

    [Fact]
    public void An_answer_is_paid_done_noted_and_saved()
    {
        Wallet = 1000;
        Tap(Ask(), "10% Investment");

        Assert.InRange(Wallet, 200, 800);
        Assert.Equal("Local Investment", city.Effects.Effects.Single().ValueForKey("name"));
        Assert.EndsWith("\n\n" + Investment, game.History.Single().ValueForKey("message"));
        Assert.Single(world.Saved);
    }

    [Fact]
    public void Who_has_spent_the_money_meanwhile_is_asked_again()
    {
        Wallet = 1000;
        var question = Ask();
        Wallet = 10;
        world.Popups.Clear();
        Tap(question, "10% Investment");

        var again = Assert.Single(world.Popups);
        Assert.Equal([("Not Enough Credits", true), ("Not Enough Credits", true), ("Pass Altogether", false)], Answers());
        Assert.Equal(10, Wallet);
        Assert.Empty(game.History);

        // He may earn it before he reads on.
        Wallet = 100_000;
        Assert.DoesNotContain(Answers(), answer => answer.IsOff);

        IEnumerable<(string Caption, bool IsOff)> Answers() => again.Buttons.Select(button => (button.Current.Caption, button.Current.IsOff));
    }

    [Fact]
    public void What_is_gone_costs_nothing_but_the_log_keeps_the_choice()
    {
        Wallet = 1000;
        var question = Ask();
        game.Cities.Remove(city);
        Tap(question, "10% Investment");

        Assert.Equal(1000, Wallet);
        Assert.Empty(city.Effects.Effects);
        Assert.EndsWith(Investment, game.History.Single().ValueForKey("message"));
    }

    [Fact]
    public void Passing_leaves_no_trace()
    {
        Tap(Ask(), "Pass Altogether");

        Assert.Empty(game.History);
    }

    [Fact]
    public void Words_that_stand_alone_are_repeated_without_a_picture()
    {
        game.Eris.Fire(game, RandomEvents.Named("halloweenMoonsHaunted")!);
        Tap(world.Popups[0], "What?");

        Assert.Equal(2, world.Popups.Count);
        Assert.All(world.Popups, popup => Assert.Equal(("Moon's haunted.", "", true), (popup.Text, popup.Picture, popup.IsCentred)));
        Assert.Equal("Moon's haunted.", game.History.Single().ValueForKey("message"));
    }

    [Fact]
    public void Water_tells_how_high_the_sea_will_rise_before_it_is_released()
    {
        (game.AirPressure, game.BaseHeat) = (50_000, 270_000);
        var outpost = new LMOutpost { SiteID = "gate" };
        outpost.Modules.Add(new LMMine());
        game.Outposts.Add(outpost);
        game.Eris.Fire(game, RandomEvents.Named("chooseMineTappedAquifer")!);
        var (question, sea) = (world.Popups.Single(), game.SeaLevel());
        Tap(question, "Release the Water");

        var metres = (game.SeaLevel(forceRefresh: true) - sea) / 100;
        Assert.Equal($"The sea rises by {metres:N0} m", question.Buttons[0].Line);
    }

    private Popup Ask()
    {
        while (world.Popups.Count == 0)
        {
            game.Eris.Events = ["factionHorizonChooseCompanyAcquisition", .. Enumerable.Repeat("unknown", 19)];
            game.Eris.EventOccurence(game);
        }

        return world.Popups[^1];
    }

    private static void Tap(Popup popup, string caption) => popup.Buttons.Single(button => button.Caption == caption).Tapped!();
}
