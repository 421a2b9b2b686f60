/*
 * Follows a facility through its paid timers: Build takes the price and adds an empty site, the
 * ticks of its timer turn that site into the chosen type, and an upgrade does the same for the
 * level. The tests drive the timers by hand with IncrementWithCount instead of waiting. Around
 * this they check refunds, hurrying with points, removal and the notes kept in the settings. Every
 * test starts from a new Colony with 100,000 in its wallet.
 */
using Oravine.Core;
using static Oravine.Model.LMFacilityType;

namespace Oravine.Model.Tests;

public class ConstructionTests
{
    /// <summary>
    /// One tick is two seconds, so 900 ticks make 1800 seconds.
    /// </summary>
    private const int BuildTicks = 900; // half an hour

    private readonly Colony colony = new();

    /// <summary>
    /// The economy policy alters construction speed, so it is held at the middle to keep the tick
    /// counts below exact.
    /// </summary>
    public ConstructionTests() => colony.Game.Economy = 0;

    [Fact]
    public void A_facility_is_paid_for_built_and_announced()
    {
        // The price of 250 is taken at once, but the site stays Empty until its last tick.
        var site = Begin(OxygenIncrease1OxygenPlant);
        Assert.Equal((Empty, true, 99_750), (site.Type, site.IsBuilding(), colony.Wallet));

        site.ConstructionTimer.IncrementWithCount(BuildTicks - 1);
        Assert.Equal(Empty, site.Type);

        site.ConstructionTimer.IncrementWithCount(1);
        Assert.Equal((OxygenIncrease1OxygenPlant, 1, 1, false), (site.Type, site.Level, site.LevelMax, site.IsBuilding()));
        Assert.Equal("Construction Complete", colony.LastNews);
    }

    [Fact]
    public void Construction_goes_on_after_the_game_was_closed()
    {
        Begin(OxygenIncrease1OxygenPlant);
        // This site was read from JSON, so finishing it shows that the timer still knows what to
        // do at its end after loading.
        var site = colony.Reopened().Cities[0].Facilities[0];

        site.ConstructionTimer.IncrementWithCount(BuildTicks);

        Assert.Equal(OxygenIncrease1OxygenPlant, site.Type);
    }

    [Fact]
    public void Who_cannot_pay_for_all_gets_none()
    {
        // Three plants cost 750 and two cost 500. With 740 the order for three fails as a whole
        // instead of building two.
        colony.Wallet = 740;

        Assert.Equal(Purchase.TooExpensive, LMFacility.Build(colony.Game, colony.City, HeatDecrease1CoolingPlant, count: 3));
        Assert.Equal((0, 740), (colony.City.Facilities.Count, colony.Wallet));

        Assert.Equal(Purchase.Done, LMFacility.Build(colony.Game, colony.City, HeatDecrease1CoolingPlant, count: 2));
        Assert.Equal((2, 240), (colony.City.Facilities.Count, colony.Wallet));
    }

    [Fact]
    public void Nothing_is_built_where_places_closed_while_the_player_chose()
    {
        // With 60 people the city has room for the first plant but not for three more, and with 20
        // not even for one. Only the first plant is ever paid for.
        colony.City.Population = 60;
        Begin(HeatDecrease1CoolingPlant);
        Assert.Equal(Purchase.NotPossible, LMFacility.Build(colony.Game, colony.City, HeatDecrease1CoolingPlant, count: 3));

        colony.City.Population = 20;
        Assert.Equal(Purchase.NotPossible, LMFacility.Build(colony.Game, colony.City, HeatDecrease1CoolingPlant));
        Assert.Equal((1, 99_750), (colony.City.Facilities.Count, colony.Wallet));
    }

    [Fact]
    public void What_falls_with_its_city_leaves_no_notes_in_the_settings()
    {
        var plant = colony.Facility(HeatIncrease2Borehole);
        plant.BeginUpgrade(colony.Game);
        // The notes are keyed by facility ID and live in the settings, outside the game, so
        // dropping the city from the game would not clear them by itself. The IDs are gathered
        // before the removal.
        string[] notes = [$"Build_{Begin(OxygenIncrease1OxygenPlant).FacilityID}", $"Upgrade_{plant.FacilityID}"];
        Assert.All(notes, note => Assert.True(colony.Game.Surroundings.Settings.Exists(note)));

        colony.City.Remove(colony.Game);

        Assert.All(notes, note => Assert.False(colony.Game.Surroundings.Settings.Exists(note)));
    }

    [Fact]
    public void The_guides_first_homes_take_what_is_there_and_give_back_no_more()
    {
        // At this tutorial step the first homes cost whatever the wallet holds, here 40, while an
        // oxygen plant still asks its full price.
        colony.Game.TutorialStep = TutorialStep.CityScreen;
        colony.Wallet = 40;
        Assert.Equal(Purchase.TooExpensive, LMFacility.Build(colony.Game, colony.City, OxygenIncrease1OxygenPlant));
        Assert.Equal(Purchase.Done, LMFacility.Build(colony.Game, colony.City, Habitations1HabUnit));
        var site = colony.City.Facilities.Single();
        Assert.Equal((0, 0), (colony.Wallet, site.HurryConstructionCost(colony.Game)));

        site.CancelConstruction(colony.Game);
        // The second call must not pay the 40 again.
        site.CancelConstruction(colony.Game);

        Assert.Equal(40, colony.Wallet);
        Assert.Empty(colony.City.Facilities);
    }

    /// <summary>
    /// Each begun block of 600 ticks costs a point: 900 left makes 2, 600 left makes 1, 601 left
    /// makes 2, and a single tick still costs 1.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(300, 1)] // 20 minutes are left
    [InlineData(299, 2)]
    [InlineData(899, 1)]
    public void A_point_hurries_twenty_minutes(int ticks, int cost)
    {
        var site = Begin(OxygenIncrease1OxygenPlant);
        site.ConstructionTimer.IncrementWithCount(ticks);
        colony.Account.LumoraPoints = cost - 1;

        // One point short, the call changes neither the site nor the account.
        site.HurryConstruction(colony.Game);
        Assert.Equal((Empty, cost - 1), (site.Type, colony.Account.LumoraPoints));

        colony.Account.LumoraPoints = cost;
        site.HurryConstruction(colony.Game);
        Assert.Equal((OxygenIncrease1OxygenPlant, 0), (site.Type, colony.Account.LumoraPoints));
    }

    [Fact]
    public void New_homes_bring_a_ghost_town_back()
    {
        colony.City.Population = 0;

        colony.Facility(Habitations1HabUnit);

        Assert.Equal(100, colony.City.Population);
        Assert.Equal(["Construction Complete", "City Online"], colony.Game.NotificationHistory.Select(news => news.ValueForKey("title")));
    }

    [Fact]
    public void An_upgrade_raises_the_level_or_is_partly_refunded()
    {
        var plant = colony.Facility(HeatIncrease2Borehole, level: 2);
        Assert.Equal((500, 3600), (plant.UpgradePrice(colony.Game), plant.UpgradeTime(colony.Game)));

        Assert.Equal(Purchase.Done, plant.BeginUpgrade(colony.Game));
        Assert.Equal(Purchase.NotPossible, plant.BeginUpgrade(colony.Game));
        // 450 of 1800 ticks is a quarter of the hour, so three quarters of the 500 come back:
        // 100,000 - 500 + 375 = 99,875. The second cancel adds nothing.
        plant.UpgradeTimer.IncrementWithCount(450);
        plant.CancelUpgrade(colony.Game);
        plant.CancelUpgrade(colony.Game);
        Assert.Equal((2, 99_875), (plant.LevelMax, colony.Wallet));

        plant.BeginUpgrade(colony.Game);
        plant.UpgradeTimer.IncrementWithCount(1800);
        Assert.Equal((3, 3), (plant.Level, plant.LevelMax));
    }

    /// <summary>
    /// A level equal to the built one moves with it, as the upgrade above shows from 2 to 3. A
    /// lower one is the player's choice and stays, unless the new built level falls beneath it: 3
    /// of 4 becomes 2 of 2.
    /// </summary>
    [Theory]
    [InlineData(4, 4, 2, 2, 2)]
    [InlineData(1, 4, 2, 1, 2)]
    [InlineData(3, 4, 2, 2, 2)]
    [InlineData(2, 4, 5, 2, 5)]
    public void The_player_s_own_level_follows_the_built_one(int level, int built, int newBuilt, int expectedLevel, int expectedBuilt)
    {
        var plant = colony.Facility(HeatIncrease2Borehole, built);
        plant.Level = level;

        plant.ChangeLevelMax(colony.Game, newBuilt);
        Assert.Equal((expectedLevel, expectedBuilt), (plant.Level, plant.LevelMax));

        // A built level of 0 takes the facility out of its city.
        plant.ChangeLevelMax(colony.Game, 0);
        Assert.Empty(colony.City.Facilities);
    }

    [Fact]
    public void Calling_off_an_empty_timer_gives_nothing() =>
        Assert.Equal((0, 0), (new PaidTimer(1000, new TRCountdown()).Refund, new PaidTimer(1000, 5, 0).Refund));

    /// <summary>
    /// Build appends the new site, so the last facility is the one just begun.
    /// </summary>
    private LMFacility Begin(LMFacilityType type)
    {
        Assert.Equal(Purchase.Done, LMFacility.Build(colony.Game, colony.City, type));
        return colony.City.Facilities[^1];
    }
}
