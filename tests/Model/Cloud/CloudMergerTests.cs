using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>What two computers bring together, read from the disk again afterwards.</summary>
public sealed class CloudMergerTests : IDisposable
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    private readonly ManualClock clock = new();
    private readonly Computer here, there;

    public CloudMergerTests() => (here, there) = (new(clock, new Chance(1)), new(clock, new Chance(2)));

    public void Dispose()
    {
        here.Dispose();
        there.Dispose();
    }

    [Fact]
    public void Whoever_was_idle_gets_just_what_the_other_has()
    {
        var mars = here.Begin("Mars", money: 500).GameID;
        there.Take(here);
        here.Take(there);

        clock.Advance(Day);
        there.Play(mars, earned: 300);
        there.Purses.Collect();
        there.Receive(AchievementRules.All.Single(rule => rule.Number == 8));
        there.Receive(AchievementRules.All[AchievementRules.Rhodium]);
        there.Account.ChangeLumoraPoints(-25, clock);
        there.Account.DailyRewards.AddDailyRewards(20, 5, "2030-01-02");
        there.Surroundings.Fleet.FleetData.TotalResources -= 321;
        there.Load(mars).FastForward(2, watchedAd: false);
        there.Play(mars, earned: 7);

        var expected = Owned(there);
        here.Take(there);
        Assert.Equal(expected, Owned(here));
        there.Take(here);
        Assert.Equal(expected, Owned(there));

        (int, string?, double, double, int, double) Owned(Computer computer) =>
            (computer.Account.LumoraPoints, computer.Archive.Load(LMConstants.LMFastForwardTokens), computer.Surroundings.Fleet.FleetData.TotalResources,
                computer.Purses.Total(), computer.Account.DailyRewards.UpcomingDeliveries.Count, computer.Load(mars).Money);
    }

    /// <summary>When they first meet, the larger balance; then the one that changed last.</summary>
    [Theory]
    [InlineData(false, 100, 5000, 5000)]
    [InlineData(false, 5000, 100, 5000)]
    [InlineData(true, 100, 5000, 100)]
    [InlineData(true, 5000, 100, 5000)]
    public void One_balance_holds(bool haveMet, int newer, int older, int expected)
    {
        if (haveMet)
        {
            there.Take(here);
            here.Take(there);
        }

        foreach (var (computer, sum) in new[] { (there, older), (here, newer) })
        {
            clock.Advance(Day);
            computer.Account.ChangeLumoraPoints(1, clock);
            computer.Account.ChangeLumoraPoints(sum - computer.Account.LumoraPoints, clock);
            computer.Surroundings.Fleet.FleetData.TotalResources = sum;
            computer.Surroundings.Fleet.SaveByJson();
        }

        here.Take(there);
        Assert.Equal((expected, expected), (here.Account.LumoraPoints, here.Surroundings.Fleet.FleetData.TotalResources));
        there.Take(here);
        Assert.Equal((expected, expected), (there.Account.LumoraPoints, there.Surroundings.Fleet.FleetData.TotalResources));
    }

    [Fact]
    public void What_was_free_here_costs_no_points_that_came_there()
    {
        there.Take(here);
        here.Take(there);
        clock.Advance(Day);
        there.Account.ChangeLumoraPoints(50, clock);
        clock.Advance(Day);
        here.Account.ChangeLumoraPoints(0, clock); // the price of a free pack

        here.Take(there);
        Assert.Equal(150, here.Account.LumoraPoints);
    }

    /// <summary>An event may pay with cards, and their receipt names a tier where others have a number.</summary>
    [Fact]
    public void Cards_that_came_there_stand_in_nobodys_way()
    {
        there.Take(here);
        there.Account.Take(new LMReceipt("event", "governorcards.rare.2,pack.governor.1,LP.5"));
        there.Account.ChangeLumoraPoints(5, clock);
        here.Account.ChangeLumoraPoints(1000, clock);
        Assert.True(here.Take(there));
        Assert.Equal(1105, here.Account.LumoraPoints);
    }

    /// <summary>As a mission pays them.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 0)]
    [InlineData(0, 5)]
    public void Credits_got_here_and_there_add_up(int pointsHere, int pointsThere)
    {
        there.Take(here);
        here.Take(there);
        there.Take(here);
        var before = here.Surroundings.Fleet.FleetData.TotalResources;
        foreach (var (computer, credits, points) in new[] { (there, 20, pointsThere), (here, 300, pointsHere) })
        {
            clock.Advance(Day);
            computer.Account.ChangeLumoraPoints(points, clock);
            computer.Customer.ChangeMoney(credits);
        }

        for (var again = 0; again < 2; again++)
        {
            here.Take(there);
            there.Take(here);
            foreach (var computer in new[] { here, there }) Assert.Equal(before + 320, computer.Surroundings.Fleet.FleetData.TotalResources);
        }
    }

    /// <summary>Two computers have met, and a third one, which has only ever uploaded, earns a little before it hears of that.</summary>
    [Fact]
    public void What_a_new_computer_earns_on_the_way_is_no_match_for_years_elsewhere()
    {
        here.Account.ChangeLumoraPoints(4900, clock);
        here.Surroundings.Fleet.FleetData.TotalResources = 5_000_000;
        here.Surroundings.Fleet.SaveByJson();
        clock.Advance(Day);
        there.Account.ChangeLumoraPoints(10, clock);
        var uploaded = there.Pack("from the train");
        there.Device.Data.Agree(uploaded);
        there.Device.SaveIndex();
        here.Take(here.Fetch(uploaded.Zip)!, CloudOption.CombineData);

        clock.Advance(Day);
        there.Account.ChangeLumoraPoints(1, clock);
        there.Surroundings.Fleet.FleetData.TotalResources++;
        there.Surroundings.Fleet.SaveByJson();
        there.Take(here);
        here.Take(there);
        foreach (var computer in new[] { here, there })
            Assert.Equal((5000, 5_000_000), (computer.Account.LumoraPoints, computer.Surroundings.Fleet.FleetData.TotalResources));
    }

    [Fact]
    public void What_was_paid_for_good_is_paid_into_the_balance_that_holds_and_only_once()
    {
        there.Take(here);
        here.Take(there);
        var order = new LMReceipt("order 7", "LP.500,credits.2000000,fastforward.3,governor.4.1");
        there.Receive(order);
        foreach (var computer in new[] { there, here }) computer.Receive(AchievementRules.All.Single(rule => rule.Number == 9));
        clock.Advance(Day);
        here.Account.ChangeLumoraPoints(1, clock);

        for (var again = 0; again < 2; again++)
        {
            here.Take(there);
            there.Take(here);
            foreach (var computer in new[] { here, there })
            {
                Assert.Equal((100 + 50 + 1 + 500, 168 + 3), (computer.Account.LumoraPoints, computer.Archive.LoadInt(LMConstants.LMFastForwardTokens)));
                Assert.Equal(12_000, computer.Surroundings.Fleet.FleetData.TotalResources);
                Assert.False(computer.Receive(order));
            }
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Points_for_first_life_come_along_and_once(bool isOnBoth)
    {
        var bacchus = here.Begin("Bacchus").GameID;
        there.Take(here);
        here.Take(there);
        Green(there);
        clock.Advance(Day);
        if (isOnBoth) Green(here);
        here.Account.ChangeLumoraPoints(1, clock);

        here.Take(there);
        Assert.Equal(100 + 10 + 1, here.Account.LumoraPoints);

        void Green(Computer computer)
        {
            var game = computer.Load(bacchus);
            (game.AirPressure, game.OxygenContent, game.BaseSeaLevel) = (100_000, 210_000, game.IdealSeaLevel);
            game.BaseHeat = 290_000 - game.NaturalHeatFromPressure();
            game.IncrementResources(1, 1);
            game.SaveGame();
            Assert.True(game.HasAchievedFlora);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_purse_that_both_have_fetched_comes_once(bool isPlayedOnThere)
    {
        var mars = here.Begin("Mars", money: 500).GameID;
        there.Take(here);
        here.Take(there);
        foreach (var computer in new[] { here, there })
        {
            clock.Advance(Day);
            computer.Purses.Collect();
        }

        (isPlayedOnThere ? there : here).Play(mars, earned: 20);
        here.Take(there);
        Assert.Equal(10_000 + 500 + 20, here.Purses.Total(), 3);
        Assert.Equal(20, here.Load(mars).Money, 3);
    }

    /// <summary>The income of an absence never lay in a purse. Who was away from both has been paid for the same days.</summary>
    [Theory]
    [InlineData(0, 0, 300)]
    [InlineData(200, 0, 300)]
    [InlineData(450, 0, 450)]
    [InlineData(0, 100, 200)]
    [InlineData(200, 50, 250)]
    [InlineData(200, 200, 200)]
    public void What_worlds_paid_into_one_wallet_comes_along_and_once(int earnedHere, int spentThere, int joined)
    {
        here.Begin("Mars");
        there.Take(here);
        here.Take(there);
        new Purse(there.Surroundings).Earn(300);
        new Purse(there.Surroundings).Add(-spentThere);
        there.Surroundings.Fleet.SaveByJson();
        clock.Advance(Day);
        new Purse(here.Surroundings).Earn(earnedHere);
        new Purse(here.Surroundings).Add(3);
        here.Surroundings.Fleet.SaveByJson();

        for (var again = 0; again < 2; again++)
        {
            here.Take(there);
            there.Take(here);
            Assert.Equal((10_003 + joined, 10_003 + joined), (here.Purses.Total(), there.Purses.Total()));
        }
    }

    /// <summary>What was bought with it stands, though the wallet that paid doesn't hold. The rest comes into the one that does.</summary>
    [Theory]
    [InlineData(500, true)]
    [InlineData(200, true)]
    [InlineData(200, false)]
    public void A_purse_that_was_fetched_elsewhere_is_not_full_again(int spent, bool isPlayedOn)
    {
        var mars = here.Begin("Mars", money: 500).GameID;
        there.Take(here);
        here.Take(there);
        there.Purses.Collect();
        there.Surroundings.Fleet.FleetData.TotalResources -= spent;
        there.Surroundings.Fleet.SaveByJson();
        if (isPlayedOn) there.Play(mars);
        clock.Advance(Day);
        here.Surroundings.Fleet.FleetData.TotalResources += 3;
        here.Surroundings.Fleet.SaveByJson();

        for (var again = 0; again < 2; again++)
        {
            here.Take(there);
            Assert.Equal((10_003 + 500 - spent, 0), (here.Purses.Total(), here.Load(mars).Money));
            there.Take(here);
        }
    }

    /// <summary>As when an event ends.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_came_home_from_a_world_that_is_gone_comes_along_and_once(bool isGoneOnBoth)
    {
        var mars = here.Begin("Mars", money: 500).GameID;
        there.Take(here);
        here.Take(there);
        End(there);
        clock.Advance(Day);
        if (isGoneOnBoth) End(here);
        here.Surroundings.Fleet.FleetData.TotalResources += 3;
        here.Surroundings.Fleet.SaveByJson();

        for (var again = 0; again < 2; again++)
        {
            here.Take(there);
            there.Take(here);
            Assert.Equal((10_503, 10_503, 0), (here.Purses.Total(), there.Purses.Total(), here.Worlds.Count));
        }

        void End(Computer computer)
        {
            Assert.NotNull(computer.Purses.CollectFrom(mars));
            computer.Delete(mars);
        }
    }

    [Fact]
    public void Three_hours_of_play_are_more_than_half_a_day_left_alone()
    {
        var mars = here.Begin("Mars").GameID;
        there.Take(here);
        for (var ticks = 0; ticks < 5400; ticks += 30) here.Play(mars, ticks: 30);
        there.Play(mars, ticks: 21_600);
        var played = here.Load(mars).Increments;

        Assert.True(there.Load(mars).Increments > played);
        there.Take(here);
        Assert.Equal((5400, played), (there.Load(mars).TicksPlayed, there.Load(mars).Increments));
    }

    [Fact]
    public void Settings_stay_and_what_was_reached_is_joined()
    {
        const string history = "LMPurchaseHistoryUDKey", music = LMConstants.LMMusicPreferenceUDKey;
        var (rare, common) = (LMGovernorType.Rare3, LMGovernorType.Common2);
        foreach (var (computer, isOn) in new[] { (here, false), (there, true) })
        {
            computer.Account.GovernorRoster.Repopulate();
            computer.Archive.Save(isOn, music);
            computer.Archive.Save(isOn, LMConstants.LMHasVisitedStoreUDKey);
        }

        here.Archive.Save(["pack", "pack"], history);
        there.Archive.Save(["pack", "worlds", "worlds"], history);
        there.Archive.Save(["an event"], "CollectedEventRewards");
        there.Account.GovernorRoster.Roster.Reverse();
        (LMGovernor.GovernorForType(here.Account.GovernorRoster, rare).Shards, LMGovernor.GovernorForType(here.Account.GovernorRoster, rare).Level) = (9, 2);
        (LMGovernor.GovernorForType(there.Account.GovernorRoster, rare).Shards, LMGovernor.GovernorForType(there.Account.GovernorRoster, rare).Level) = (12, 1);
        LMGovernor.GovernorForType(there.Account.GovernorRoster, common).Shards = 5;
        there.Account.VictoryHistory.Add(new LMVictory { GameID = "won", PlanetName = "Mars" });

        here.Take(there);

        Assert.Equal((false, true), (here.Archive.LoadBool(music), here.Archive.LoadBool(LMConstants.LMHasVisitedStoreUDKey)));
        Assert.Equal(["pack", "pack", "worlds", "worlds"], here.Archive.LoadList(history));
        Assert.Equal(["an event"], here.Archive.LoadList("CollectedEventRewards"));
        var governors = here.Account.GovernorRoster;
        Assert.Equal((12, 2, 5), (LMGovernor.GovernorForType(governors, rare).Shards, LMGovernor.GovernorForType(governors, rare).Level,
            LMGovernor.GovernorForType(governors, common).Shards));
        Assert.Equal(governors.Roster.Count, governors.Roster.DistinctBy(governor => governor.Type).Count());
        Assert.True(here.Account.VictoryHistory.Contains("won"));
        Assert.Equal("player", here.Archive.Load(LMConstants.LMPlayerIDUDKey));
    }

    [Fact]
    public void Fleets_come_with_their_games_and_no_night_is_paid_twice()
    {
        var mars = here.Begin("Mars").GameID;
        there.Take(here);
        there.Play(mars);
        new WorldFleet(there.Load(mars)).Defend(DefenseStyle.Moderate);
        clock.Advance(Day);
        var morning = clock.UtcNow;
        here.Surroundings.Fleet.RecordOf(here.Load(mars)).LastTick = morning;
        here.Surroundings.Fleet.SaveByJson();

        here.Take(there);
        var record = here.Surroundings.Fleet.Records.Single();
        Assert.Equal((DefenseStyle.Moderate, morning), (record.Style, record.LastTick));
    }

    /// <summary>Meanwhile the other one has stood open in the same pause.</summary>
    [Fact]
    public void What_was_changed_in_a_pause_comes_along()
    {
        var game = here.Begin("Mars");
        game.Outposts.Add(new LMOutpost { SiteID = "outpost", Name = "Old" });
        new PauseSwitch(game).Pause();
        there.Take(here);
        here.Take(there);

        var changed = there.Load(game.GameID);
        Assert.Equal(SiteName.Allowed, changed.Outposts.Single().Rename(changed, "New"));
        here.Play(game.GameID);

        here.Take(there);
        Assert.Equal("New", here.Load(game.GameID).Outposts.Single().Name);
    }

    /// <summary>In a pause no time tells which copy is the newer one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ship_bought_for_a_world_that_stands_still_comes_along(bool isBoughtOnBoth)
    {
        var mars = here.Begin("Mars");
        string[] record = [.. new FleetRecord(mars.GameID, clock.UtcNow).Texts()];
        record[PreparedFleet.Camp] = $"{FleetCamp.Gaians}";
        here.Surroundings.Fleet.FleetData.PlanetNameAppID = [.. record];
        here.Archive.Save(here.Surroundings.Fleet.FleetData);
        there.Take(here);
        here.Take(there);
        Buy(here, WarshipKind.Watcher);
        clock.Advance(Day);
        if (isBoughtOnBoth) Buy(there, WarshipKind.Creator);

        there.Take(here);
        here.Take(there);
        foreach (var fleet in new[] { here, there }.Select(computer => computer.Surroundings.Fleet.Records.Single()))
            Assert.Equal((true, isBoughtOnBoth), (fleet.Ship(WarshipKind.Watcher).IsOwned, fleet.Ship(WarshipKind.Creator).IsOwned));

        void Buy(Computer computer, WarshipKind kind) =>
            Assert.Equal(Purchase.Done, new WorldFleet(computer.Load(mars.GameID)).Buy(kind, Price.Credits(WarshipRule.Price)));
    }

    [Fact]
    public void A_deletion_wins_but_a_made_up_world_in_use_stays()
    {
        var (game, city) = (here.Begin("Ulorn"), new LMCity { SiteID = "city", Population = 60 });
        game.Cities.Add(city);
        Assert.Equal(Purchase.Done, LMFacility.Build(game, city, LMFacilityType.Habitations1HabUnit));
        game.SaveGame();
        var (old, note) = (game.GameID, $"Build_{city.Facilities.Single().FacilityID}");
        Assert.True(here.Archive.Exists(note));
        here.Archive.Save(new LMGeneratedWorld { PlanetName = "Ulorn", BaseHeat = 1 }, "Ulorn");
        there.Take(here);
        there.Delete(old);
        there.Archive.DeleteGeneratedWorld("Ulorn");
        here.Play(old);
        var anew = there.Begin("Ulorn").GameID;
        there.Archive.Save(new LMGeneratedWorld { PlanetName = "Ulorn", BaseHeat = 2 }, "Ulorn");

        here.Take(there);
        Assert.Equal([anew], here.Worlds);
        Assert.Equal(2, here.Archive.LoadWorld("Ulorn")!.BaseHeat);
        Assert.Equal(["Ulorn"], here.Earlier!.Worlds);
        Assert.False(here.Archive.Exists(note));
    }
}
