using Oravine.Core;
using static Oravine.Model.Tests.PreparedFleet;

namespace Oravine.Model.Tests;

public class FleetSettlementTests
{
    private static readonly DateTime Now = new ManualClock().UtcNow;

    public static TheoryData<int, string, int, int> Absences
    {
        get
        {
            var all = new TheoryData<int, string, int, int>();
            foreach (var hours in new[] { 1, 7 * 24, 365 * 24 })
            foreach (var camp in new[] { "Gaians", "Sons", "UNSA", "Horizon" })
            foreach (var style in new[] { 1, 2 })
            foreach (var level in new[] { 1, 2, 3 }) all.Add(hours, camp, style, level);
            return all;
        }
    }

    [Theory]
    [MemberData(nameof(Absences))]
    public void Whoever_comes_back_finds_everything_settled_once(int hours, string camp, int style, int level)
    {
        var left = Now.AddHours(-hours);
        using var world = new PreparedFleet(money: 5_000, (Camp, camp), (Style, style), (RaidsFrom, left),
            (VanguardLocked, "false"), (CreatorLocked, "false"), (VanguardLevel, level), (CreatorLevel, level),
            (VanguardAway, "true"), (VanguardHome, left.AddHours(8)), (CreatorUpgrade, left.AddMinutes(80)));
        var untouched = world.State;
        var points = world.Points;

        world.Fleet.Settle();
        var settled = world.State;
        world.Fleet.Settle();
        Assert.Equal(settled, world.State);
        world.Reopen();
        Assert.Equal(settled, world.State);
        if (camp == "Horizon")
        {
            Assert.Equal(untouched, settled);
            return;
        }

        var raids = world.Data.Events.Find(one => one.Kind == FleetEventKind.Raids);
        var mission = world.Data.Events.Find(one => one.Kind == FleetEventKind.MissionDone);
        Assert.Equal((hours / 12, hours >= 8), (raids?.Raids ?? 0, mission is not null));
        Assert.Equal(left.AddHours(hours / 12 * 12), world.Record.RaidsFrom);
        Assert.Equal(5_000 - (raids?.Money ?? 0), world.Game.Money, 6);
        Assert.InRange(world.Game.Money, 0, 5_000);
        Assert.Equal(points + (int)(mission?.Energy ?? 0), world.Points);
        Assert.Equal(hours < 2 ? level : Math.Min(level + 1, 3), world.Record.Ship(WarshipKind.Creator).Level);
    }

    /// <summary>The upgrade ends after the raids, so it doesn't help against them.</summary>
    [Theory]
    [InlineData("Sons", 1, 1, 0, 3, 2, 100)]
    [InlineData("Gaians", 1, 1, 0, 3, 3, 100)]
    [InlineData("UNSA", 1, 3, 0, 3, 3, 36)]
    [InlineData("Sons", 2, 2, 0, 3, 3, 15)]
    [InlineData("Gaians", 2, 2, 0, 3, 3, 9)]
    [InlineData("Sons", 1, 1, 100, 1, 0, 100)]
    public void The_guard_ship_fights_until_it_is_a_wreck(string camp, int style, int level, int damage, int raids, int defended, int damageThen)
    {
        using var world = new PreparedFleet(money: 5_000, (Camp, camp), (Style, style), (RaidsFrom, Now.AddHours(-12 * raids)),
            (CreatorLocked, "false"), (CreatorLevel, level), (CreatorDamage, damage));

        world.Fleet.Settle();

        Assert.Equal((raids, defended), (world.Last.Raids, world.Last.Defended));
        Assert.Equal(damageThen, world.Record.Ship(WarshipKind.Creator).Damage);
        Assert.Equal(style == 1 && defended == raids, world.Last.Money == 0);
        Assert.Contains(world.Fleet.News()!.Text.Split("\n\n"), line => line.Contains("repaired") == damageThen is 100);
    }

    [Fact]
    public void Pirates_take_no_more_than_the_purse_holds_and_never_from_the_wallet()
    {
        using var world = new PreparedFleet(money: 40, (RaidsFrom, Now.AddHours(-24 * 7)));
        world.Data.TotalResources = 1e9;

        world.Fleet.Settle();

        Assert.Equal((0, 40, 1e9), (world.Game.Money, world.Last.Money, world.Data.TotalResources));
        Assert.Contains("40,000\u00A0Credits", world.Fleet.News()!.Text);
    }

    [Fact]
    public void What_cannot_be_read_stops_nothing_else()
    {
        using var world = new PreparedFleet(money: 5_000, (RaidsFrom, "once upon a time"), (VanguardLocked, "false"),
            (VanguardUpgrade, "soon"), (WatcherAway, "true"), (WatcherHome, "never"));

        world.Fleet.Settle();

        Assert.Equal((Now, 2), (world.Record.RaidsFrom, world.Record.Ship(WarshipKind.Vanguard).Level));
        Assert.Null(world.Record.Ship(WarshipKind.Watcher).Mission);
        Assert.Equal(5_000, world.Game.Money);
    }

    [Fact]
    public void What_began_under_a_date_yet_to_come_takes_no_longer_than_usual()
    {
        var later = Now.AddYears(1);
        using var world = new PreparedFleet(money: 0, (VanguardLocked, "false"), (CreatorLocked, "false"), (CreatorUpgrade, later),
            (VanguardAway, "true"), (VanguardMission, 2), (VanguardHome, later), (RaidsFrom, later));
        world.Fleet.Settle();

        Assert.Equal(Now, world.Record.RaidsFrom);
        Assert.Equal(Now.AddMinutes(80), world.Record.Ship(WarshipKind.Creator).UpgradeEnd);
        Assert.Equal(Now.AddHours(8), world.Record.Ship(WarshipKind.Vanguard).Mission?.End);
    }

    /// <summary>A computer without a battery starts years ago, until it has asked for the time.</summary>
    [Fact]
    public void A_clock_that_was_years_behind_brings_no_raids_of_all_these_years()
    {
        using var world = new PreparedFleet(money: 5_000, (RaidsFrom, Now.AddHours(-6)));
        foreach (var date in new[] { Now, Now.AddYears(-6), Now.AddMinutes(1) })
        {
            world.Disk.Clock.SetDate(date);
            world.Fleet.Settle(); // looks more often than the game ticks
            world.Game.IncrementResourcesFromLast();
            world.Fleet.Settle();
            world.Game.Surroundings.Fleet.SaveByJson(); // as a purchase does, and then the program is killed
            world.Reopen();
        }

        Assert.Empty(world.Data.Events);

        world.Disk.Clock.Advance(TimeSpan.FromHours(12));
        world.Game.IncrementResourcesFromLast();
        world.Fleet.Settle();
        Assert.Equal(1, world.Last.Raids);
    }

    /// <summary>Pirates would come before the money that the same absence has earned.</summary>
    [Fact]
    public void The_game_catches_up_first_and_a_pause_keeps_pirates_away()
    {
        using var world = new PreparedFleet(money: 5_000, (RaidsFrom, Now));
        world.Disk.Clock.Advance(TimeSpan.FromDays(2));
        world.Fleet.Settle();
        Assert.Empty(world.Data.Events);

        new PauseSwitch(world.Game).Pause();
        world.Game.IncrementResourcesFromLast();
        world.Fleet.Settle();
        new PauseSwitch(world.Game).Unpause();
        world.Fleet.Settle();
        Assert.Empty(world.Data.Events);
    }

    /// <summary>Three files change: the fleet's, the game's and the account's. Each may still be the old one.</summary>
    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    [InlineData(true, true, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(false, false, false)]
    public void A_crash_neither_repeats_nor_loses_anything(bool hasFleet, bool hasGame, bool hasAccount)
    {
        using var world = new PreparedFleet(money: 5_000, (RaidsFrom, Now.AddHours(-30)),
            (VanguardLocked, "false"), (VanguardAway, "true"), (VanguardMission, 1), (VanguardHome, Now.AddHours(-1)));
        var points = world.Points;
        var older = Files();
        world.Fleet.Settle();
        var newer = Files();

        world.Reopen(folder =>
        {
            foreach (var (name, content) in older)
                File.WriteAllBytes(Path.Combine(folder, name), IsNewer(name) ? newer[name] : content);
        });
        world.Fleet.Settle();

        var raids = world.Data.Events.Single(one => one.Kind == FleetEventKind.Raids);
        var mission = world.Data.Events.Single(one => one.Kind == FleetEventKind.MissionDone);
        Assert.Equal(5_000 - raids.Money, world.Game.Money, 6);
        Assert.Equal(points + (int)mission.Energy, world.Points);
        Assert.Equal(Now.AddHours(-6), world.Record.RaidsFrom);

        bool IsNewer(string name) => name.StartsWith("FleetInfo") ? hasFleet : name.StartsWith("data.") ? hasAccount : hasGame;

        Dictionary<string, byte[]> Files()
        {
            world.Disk.Archive.Flush();
            return Directory.GetFiles(world.Disk.Folder).Where(file => !file.Contains("backup"))
                .ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
        }
    }
}
