using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class OfferTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly Run run;
    private readonly Hand hand;
    private double price = 10;
    private int bought;

    public OfferTests()
    {
        run = new Run(folder, new ManualClock());
        hand = new Hand(run.App.Stage, run.Wait);
        Game.TutorialStep = TutorialStep.Infinity;
    }

    private LMGame Game => run.App.CurrentGame!;
    private Purse Purse => Purse.Shared(Game);

    private double Wallet
    {
        get => Purse.Balance;
        set => Game.Surroundings.Fleet.FleetData.TotalResources = value;
    }

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_double_tap_pays_once()
    {
        Wallet = 25;
        Ask();

        hand.Tap("Confirm");
        hand.Tap(run.App.Stage.Find("yesButton")!);

        Assert.Equal((1, 15), (bought, Wallet));
    }

    [Fact]
    public void A_price_that_has_risen_is_asked_anew()
    {
        Wallet = 25;
        Ask();
        price = 20;

        hand.Tap("Confirm");
        Assert.Equal(0, bought);
        hand.Wait(0.6);
        Assert.True(hand.Shows("For 20,000Credits?"));

        hand.Tap("Confirm");
        Assert.Equal((1, 5), (bought, Wallet));
    }

    [Fact]
    public void Without_enough_money_the_player_is_told_what_is_missing()
    {
        Wallet = 25;
        Ask();
        Wallet = 3;

        hand.Tap("Confirm");
        hand.Wait(0.6);

        Assert.True(hand.Shows("This would cost 10,000Credits, while you currently only have 3,000Credits."));
        Assert.True(hand.Shows("Get More Credits"));
        Assert.Equal(0, bought);
    }

    [Fact]
    public void In_the_tutorial_a_question_can_be_left_too()
    {
        Game.TutorialStep = TutorialStep.CityScreen;
        var question = TRPopupView.New<LMPermissionPopup>(run.App.Stage);
        question.Init();
        question.Show();
        hand.Wait(0.6);

        hand.Strike(Key.Escape);
        hand.Wait(0.2);

        Assert.False(question.IsAlive);
    }

    private void Ask()
    {
        new Offer("A thing", "Icon_Outpost", () => Price.Credits(price), cost => $"For {cost}?", Buy).Ask(run.App.Stage);
        hand.Wait(0.6);
    }

    private Purchase Buy(Price agreed)
    {
        var answer = Price.Credits(price).Pay(Game, agreed);
        if (answer == Purchase.Done) bought++;
        return answer;
    }
}
