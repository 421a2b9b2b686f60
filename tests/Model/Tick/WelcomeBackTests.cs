using Oravine.Core;

namespace Oravine.Model.Tests;

public class WelcomeBackTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public WelcomeBackTests()
    {
        game = world.Game();
        game.TutorialStep = TutorialStep.GoodLuck;
        var city = new LMCity { Elevation = 0.9, Population = 1, Habitations = 1 };
        city.Facilities.Add(new LMFacility(game, city) { Type = LMFacilityType.Habitations1HabUnit, Level = 0, LevelMax = 1 });
        city.Effects.AddEntryWithEffects(game, "Trade", new LMDictionary("money", "30"));
        game.Cities.Add(city);
    }

    private double Wallet => world.Surroundings.Fleet.FleetData.TotalResources;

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
        Assert.Equal("While you were gone, your citizens on Mars earned &value\u00A0Credits!", welcome.Text);
        Assert.Equal(100_000, welcome.CountsTo);
        Assert.False(game.HasPassedWelcomeBack);

        var before = Wallet;
        Tap(welcome, "Collect");
        Tap(welcome, "Collect");
        Assert.Equal((before + 100, true), (Wallet, game.HasPassedWelcomeBack));
        Pass(1);
        Assert.Empty(Welcomes());
    }

    /// <summary>The newest popup lies on top.</summary>
    [Fact]
    public void Whoever_returns_is_greeted_first_and_reads_the_oldest_news_next()
    {
        game.CurrentMissions.Add(new LMMission(game, "", LMMissionType.ConstructCity, 0, 1));
        game.Cities[0].PurchasedFacilities = 2;
        Assert.Equal(Purchase.Done, LMFacility.Build(game, game.Cities[0], LMFacilityType.Habitations1HabUnit));
        Pass(24 * 1800);

        Assert.Equal(["Mission Complete", "Construction Complete", "Welcome Back"], world.Popups.Select(popup => popup.Title));
    }

    [Fact]
    public void What_was_paid_on_another_computer_is_not_paid_again()
    {
        Pass(1);
        world.Surroundings.Fleet.RecordOf(game).LastTick = world.Clock.UtcNow.AddSeconds(150);
        Pass(100);
        Assert.Equal(25_000, Welcomes().Single().CountsTo);
    }

    [Theory]
    [InlineData(4, 400, 0)]
    [InlineData(3, 100, 3)] // spent meanwhile: the plain income, for nothing
    public void Premium_points_multiply_the_income(int points, double income, int left)
    {
        Pass(100);
        var (welcome, before) = (Welcomes().Single(), Wallet);
        world.Surroundings.Account.LumoraPoints = points;
        Tap(welcome, "4 LP for 4x");
        Assert.Equal((before + income, left), (Wallet, world.Surroundings.Account.LumoraPoints));

        Pass(100);
        Assert.Single(Welcomes().Single().Buttons); // nothing left to offer
    }

    [Fact]
    public void Who_lacks_the_points_finds_them_in_the_store_and_is_greeted_again()
    {
        world.Surroundings.Account.LumoraPoints = 3;
        world.Surroundings.ShowPointStore = () => world.Place = PlayersPlace.Store;
        Pass(100);
        Tap(Welcomes().Single(), "Get More Lumora Points");
        Pass(1);
        Assert.Empty(Welcomes());

        (world.Place, world.Surroundings.Account.LumoraPoints) = (PlayersPlace.Planet, 18);
        var before = Wallet;
        Pass(1);
        Tap(Welcomes().Single(), "4 LP for 4x");
        Assert.Equal((before + 400, 14), (Wallet, world.Surroundings.Account.LumoraPoints));

        world.Place = PlayersPlace.Store;
        Pass(100); // left and came back with the store open
        Assert.Single(Welcomes());
    }

    [Fact]
    public void Who_returns_to_a_loss_reads_why_also_with_an_empty_purse()
    {
        game.Cities[0].Effects.AddEntryWithEffects(game, "Feast", new LMDictionary("money", "-90"));
        game.Money = 150;
        Pass(60);
        Assert.Contains("they lost 120,000\u00A0Credits", Welcomes().Single().Text);
        Assert.True(game.HasPassedWelcomeBack);

        Pass(60);
        Assert.Contains("they lost 30,000\u00A0Credits", Welcomes().Last().Text); // all that was left
        Pass(60); // his settlers go on spending
        Assert.Contains("purse is empty", Welcomes().Last().Text);
        Assert.Equal((0, 3), (game.Money, Welcomes().Count()));
    }

    [Fact]
    public void Where_nobody_lives_the_world_itself_has_earned()
    {
        game.Cities.Clear();
        var outpost = new LMOutpost { SiteID = "post", Elevation = 0.9 };
        game.Outposts.Add(outpost);
        outpost.Modules.Add(new LMMine(game, outpost, 0.5, -0.5) { Elevation = 0.9, ResourceQuantity = 1_000_000, ResourceScarcity = 1 });
        Pass(100);

        Assert.Equal("While you were gone, Mars earned &value\u00A0Credits!", Welcomes().Single().Text);
    }

    [Fact]
    public void Other_planets_earned_too_what_they_last_earned_in_a_tick()
    {
        game.TutorialStep = TutorialStep.Infinity;
        game.Cities.Clear();
        var other = new LMGame(world.Surroundings, "Venus") { HasStarted = true };
        other.Outposts.Add(new LMOutpost { Elevation = 0.9 });
        world.Wait(600);
        other.Money = 0;
        world.Surroundings.Fleet.RecordOf(other).Income = 2;
        Pass(1);

        Pass(300);
        Assert.Equal(20, game.UnclaimedWelcomeBackMoney, 6);
        Assert.Equal("While you were gone, your worlds earned &value\u00A0Credits!", Welcomes().Single().Text);
        Assert.Equal(0, world.Surroundings.Fleet.RecordOf(game).Income);
    }

    [Fact]
    public void After_an_absence_the_record_still_tells_what_one_tick_earns()
    {
        game.TutorialStep = TutorialStep.Infinity;
        game.Cities.Clear();
        var outpost = new LMOutpost { SiteID = "post", Elevation = 0.9 };
        game.Outposts.Add(outpost);
        outpost.Modules.Add(new LMMine(game, outpost, 0.5, -0.5)
            { ResourceID = LMMineResource.Silver, Elevation = 0.9, ResourceQuantity = 1_000_000, ResourceScarcity = 1 });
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
        game.IncrementResourcesFromLast();
    }
}
