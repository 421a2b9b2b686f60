using Oravine.Core;

namespace Oravine.Model.Tests;

public class WelcomeBackTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public WelcomeBackTests()
    {
        OVRemoteResources.Instance.DefineResources();
        game = world.Game();
        game.tutorialStep = TutorialStep.GoodLuck;
        game.effects.addEntryWithEffects(game, "Trade", new LMDictionary("money", "30"));
    }

    private double Wallet => world.Surroundings.Fleet.fleetData.TotalResources;

    [Theory]
    [InlineData(30, 0)]
    [InlineData(31, 1)]
    public void More_than_a_minute_is_an_absence(int ticks, int greetings)
    {
        Pass(ticks);
        Assert.Equal(greetings, Welcomes().Count());
    }

    [Fact]
    public void Income_is_collected_once_into_the_wallet_of_all_games()
    {
        Pass(100);
        Pass(1);
        var welcome = Welcomes().Single();
        Assert.Equal("While you were gone, your citizens on Mars earned &valueCredits!", welcome.Text);
        Assert.Equal(100_000, welcome.CountsTo);
        Assert.False(game.hasPassedWelcomeBack);

        var before = Wallet;
        Tap(welcome, "Collect");
        Tap(welcome, "Collect");
        Assert.Equal((before + 100, true), (Wallet, game.hasPassedWelcomeBack));
        Pass(1);
        Assert.Empty(Welcomes());
    }

    [Theory]
    [InlineData(4, 400, 0)]
    [InlineData(3, 100, 3)] // spent meanwhile: the plain income, for nothing
    public void Premium_points_multiply_the_income(int points, double income, int left)
    {
        Pass(100);
        var (welcome, before) = (Welcomes().Single(), Wallet);
        world.Surroundings.Account.lumoraPoints = points;
        Tap(welcome, "4 LP for 4x");
        Assert.Equal((before + income, left), (Wallet, world.Surroundings.Account.lumoraPoints));

        Pass(100);
        Assert.Single(Welcomes().Single().Buttons); // nothing left to offer
    }

    [Fact]
    public void Other_planets_earned_too_what_they_last_earned_in_a_tick()
    {
        game.tutorialStep = TutorialStep.Infinity;
        game.effects = new LMBackgroundEffects();
        var other = new LMGame(world.Surroundings, "Venus") { hasStarted = true };
        other.outposts.Add(new LMOutpost { elevation = 0.9 });
        world.Wait(600);
        other.money = 0;
        world.Surroundings.Fleet.RecordOf(other).Income = 2;
        Pass(1);

        Pass(300);
        Assert.Equal(20, game.unclaimedWelcomeBackMoney, 6);
        Assert.Equal(0, world.Surroundings.Fleet.RecordOf(game).Income);
    }

    [Fact]
    public void After_an_absence_the_record_still_tells_what_one_tick_earns()
    {
        game.tutorialStep = TutorialStep.Infinity;
        var outpost = new LMOutpost { siteID = "post", elevation = 0.9 };
        game.outposts.Add(outpost);
        outpost.modules.Add(new LMMine(game, outpost, 0.5, -0.5)
            { resourceID = LMMineResource.Silver, elevation = 0.9, resourceQuantity = 1_000_000, resourceScarcity = 1 });
        var record = world.Surroundings.Fleet.RecordOf(game);

        Pass(1);
        var income = record.Income;
        Pass(100);

        Assert.InRange(income, 0.01, 100);
        Assert.Equal(income, record.Income, 4);
    }

    private IEnumerable<Popup> Welcomes() => world.Popups.Where(popup => popup.Title == "Welcome Back");

    private void Tap(Popup popup, string caption)
    {
        popup.Buttons.Single(button => button.Caption == caption).Tapped!();
        world.Popups.Remove(popup);
    }

    private void Pass(int ticks)
    {
        world.Wait(2 * ticks);
        game.incrementResourcesFromLast();
    }
}
