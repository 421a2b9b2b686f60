using Oravine.Core;
using static Oravine.Model.Tests.PreparedFleet;

namespace Oravine.Model.Tests;

public class WorldFleetTests
{
    private static readonly DateTime Now = new ManualClock().UtcNow;

    [Fact]
    public void Every_paradise_gets_a_fleet_once()
    {
        var world = new TestWorld();
        foreach (var planet in new[] { "Mars", "Venus" })
        {
            var game = world.Game(planet);
            Assert.False(new WorldFleet(game).Open());

            (game.AirPressure, game.OxygenContent) = (100_000, 210_000);
            game.BaseHeat = 287_000 - game.NaturalHeatFromPressure();
            game.BaseSeaLevel = game.IdealSeaLevel / game.SeaLevelHeatModifier();
            game.Biomass = LMConstants.LMGameMaximumBiomass((int)game.PlanetSize);
            world.Wait(3); // figures are kept for a moment
            Assert.Equal("Paradise", game.HabitabilityDesc());
            Assert.Equal((true, false), (new WorldFleet(game).Open(), new WorldFleet(game).Open()));
            Assert.Equal(world.Clock.UtcNow, new WorldFleet(game).Record.RaidsFrom);
        }
    }

    /// <summary>A ship and its upgrade cost what the wallet holds; a repair needs more than that.</summary>
    [Fact]
    public void Ships_are_bought_upgraded_and_repaired_from_the_wallet()
    {
        using var world = new PreparedFleet(money: 0, (Camp, "Sons"), (WatcherLocked, "false"), (12, 85));
        var fleet = world.Fleet;

        Assert.Equal(Purchase.Done, Pay(10_000, price => fleet.Buy(WarshipKind.Creator, price)));
        Assert.Equal(Purchase.NotPossible, Pay(10_000, price => fleet.Buy(WarshipKind.Creator, price)));
        Assert.Equal(Purchase.TooExpensive, Pay(9_999, price => fleet.Buy(WarshipKind.Vanguard, price)));
        Assert.Equal(Purchase.Done, Pay(20_000, price => fleet.Upgrade(WarshipKind.Creator, price)));
        Assert.Equal(Purchase.NotPossible, Pay(20_000, price => fleet.Upgrade(WarshipKind.Creator, price)));
        Assert.Equal(Purchase.TooExpensive, Pay(85 * 25, price => fleet.Repair(WarshipKind.Watcher, price)));
        Assert.Equal(Purchase.Done, Pay(85 * 25 + 1, price => fleet.Repair(WarshipKind.Watcher, price), left: 1));
        Assert.Equal(Purchase.NotPossible, Pay(1e9, price => fleet.Repair(WarshipKind.Watcher, price)));

        world.Reopen();
        Assert.Equal(0, world.Record.Ship(WarshipKind.Watcher).Damage);
        Assert.Equal(Now.AddMinutes(80), world.Record.Ship(WarshipKind.Creator).UpgradeEnd);
        Assert.Equal([FleetEventKind.Bought, FleetEventKind.UpgradeBegun, FleetEventKind.Repaired], world.Data.Events.Select(one => one.Kind));
        Assert.Contains("20,000,000", world.Data.Events[1].Text()); // as the button said

        Purchase Pay(double wallet, Func<Price, Purchase> buy, double left = 0)
        {
            world.Data.TotalResources = wallet;
            var result = buy(Price.Credits(1e9));
            Assert.Equal(result == Purchase.Done ? left : wallet, world.Data.TotalResources);
            return result;
        }
    }

    [Theory]
    [InlineData("Sons", WarshipKind.Creator, "never leaves")]
    [InlineData("Sons", WarshipKind.Watcher, "bought")]
    [InlineData("Horizon", WarshipKind.Vanguard, "outside of time")]
    [InlineData("Sons", WarshipKind.Vanguard, "badly damaged", VanguardDamage, "100")]
    [InlineData("Sons", WarshipKind.Vanguard, "upgraded", VanguardUpgrade, "2031-01-01")]
    [InlineData("Sons", WarshipKind.Vanguard, "mission already", WatcherAway, "true")]
    [InlineData("Sons", WarshipKind.Vanguard, null, VanguardDamage, "99")]
    public void A_ship_sets_out_or_the_player_reads_why_not(string camp, WarshipKind ship, string? reason, int place = Camp, string? value = null)
    {
        using var world = new PreparedFleet(money: 0, (Camp, camp), (VanguardLocked, "false"), (CreatorLocked, "false"), (place, value ?? camp));
        world.Fleet.SetOut(ship, FleetMissionKind.Pirates);

        Assert.Equal(reason is null ? Now.AddHours(8) : null, world.Record.Ship(ship).Mission?.End);
        if (reason is not null) Assert.Contains(reason, world.Fleet.WhyNotSetOut(ship));
    }

    /// <summary>What the card promises, what the player reads and what he gets agree.</summary>
    [Theory]
    [InlineData(WarshipKind.Vanguard, "Sons", 1, 2, 1, 12)]
    [InlineData(WarshipKind.Vanguard, "Gaians", 1, 1, 1, 45)]
    [InlineData(WarshipKind.Vanguard, "UNSA", 3, 1, 0, 50)]
    [InlineData(WarshipKind.Vanguard, "Gaians", 3, 2, 1, 75)]
    [InlineData(WarshipKind.Watcher, "Sons", 3, 1, 0, 60)]
    [InlineData(WarshipKind.Watcher, "Gaians", 2, 2, 0, 3)]
    public void Missions_keep_their_promise(WarshipKind kind, string camp, int level, int mission, int least, int most)
    {
        var (away, number, home) = kind == WarshipKind.Vanguard
            ? (VanguardAway, VanguardMission, VanguardHome)
            : (WatcherAway, WatcherMission, WatcherHome);
        using var world = new PreparedFleet(money: 0, (Camp, camp), (VanguardLevel, level), (WatcherLevel, level));
        Assert.Equal((least, most), FleetMissionRules.Promise(world.Record.Ship(kind), (FleetMissionKind)mission, world.Record.Camp));

        var brought = new List<int>();
        for (var times = 0; times < 200; times++)
        {
            string[] row = [.. world.Record.Texts()];
            (row[away], row[number], row[home]) = ("true", $"{mission}", "2029-12-31");
            var ship = new FleetRecord(row);
            var came = new FleetSettlement(ship, "Mars", 0, 0, Now, world.Game.Surroundings.Chance).Mission(ship.Ship(kind), isWatched: false)!;
            Assert.Null(ship.Ship(kind).Mission);
            Assert.Equal((int)came.Damage, ship.Ship(kind).Damage);
            brought.Add((int)came.Energy);
        }

        Assert.All(brought, points => Assert.InRange(points, least, most));
        Assert.True(brought.Distinct().Count() > 1);
    }

    [Fact]
    public void The_player_reads_at_once_of_the_ship_that_he_looks_at()
    {
        using var world = new PreparedFleet(money: 0,
            (Camp, "UNSA"), (WatcherLocked, "false"), (WatcherAway, "true"), (WatcherMission, 2), (WatcherHome, Now));
        var points = world.Points;

        Assert.Null(world.Fleet.Settle(WarshipKind.Vanguard));
        var came = world.Fleet.Settle(WarshipKind.Watcher)!;

        Assert.Equal(came.Kind == FleetEventKind.MissionDone ? 4 : 0, came.Energy); // twice as much, for those who look
        Assert.Equal(points + (int)came.Energy, world.Points);
        Assert.Equal((false, null), (world.Fleet.HasNews, world.Fleet.Settle(WarshipKind.Watcher)));
    }

    [Theory]
    [InlineData(5_000, true, "from the planet's own purse.")]
    [InlineData(0, true, "They found nothing to take.")]
    [InlineData(5_000, false, "They took nothing.")]
    public void What_pirates_took_is_told(double money, bool isCreatorLocked, string told)
    {
        using var world = new PreparedFleet(money, (RaidsFrom, Now.AddHours(-13)), (CreatorLocked, isCreatorLocked), (Style, 1));
        world.Fleet.Settle();
        Assert.EndsWith(told, world.Fleet.News()!.Text.Split("\n\n")[^1]);
    }

    [Fact]
    public void News_stay_with_their_world_until_they_are_read()
    {
        using var world = new PreparedFleet(money: 5_000,
            (Camp, "Sons"), (VanguardLocked, "false"), (VanguardUpgrade, Now), (RaidsFrom, Now.AddHours(-13)));
        var venus = new LMGame(world.Game.Surroundings, "Venus");
        world.Fleet.Settle();

        world.Reopen();
        Assert.Null(new WorldFleet(venus).News());
        var news = world.Fleet.News()!;
        Assert.Contains("pirates have raided Mars while", news.Text);
        Assert.Contains("Vanguard has been upgraded to level 2", news.Text);
        news.Buttons[0].Tapped!();
        Assert.Null(world.Fleet.News());
        Assert.Equal(2, world.Data.Events.Count);
    }

    [Fact]
    public void Horizon_stops_a_world_for_good()
    {
        using var world = new PreparedFleet(money: 0);
        world.Fleet.Join(FleetCamp.Horizon);
        world.Fleet.Join(FleetCamp.Gaians);
        Assert.Equal((FleetCamp.Horizon, true), (world.Record.Camp, world.Game.Paused));

        new PauseSwitch(world.Game).Unpause();
        Assert.True(world.Game.Paused);
    }

    [Fact]
    public void The_oldest_events_are_forgotten()
    {
        using var world = new PreparedFleet(money: 0, (Camp, "Sons"), (VanguardLocked, "false"), (RaidsFrom, Now.AddHours(-13)));
        world.Fleet.Settle();
        for (var i = 0; i < 25; i++)
        {
            world.Data.TotalResources = 1e9;
            world.Fleet.Upgrade(WarshipKind.Vanguard, Price.Credits(1e9));
            string[] row = [.. world.Record.Texts()];
            row[VanguardUpgrade] = "time";
            world.Data.PlanetNameAppID = [.. row];
            world.Disk.Archive.Save(world.Data);
            world.Game.Surroundings.Fleet.LoadData();
        }

        Assert.Equal((20, FleetEventKind.Raids), (world.Data.Events.Count, world.Data.Events[0].Kind)); // nobody has read of them
    }
}
