using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>What the maker of a limited-time event lets happen, on a world with one city of 300 people and three facilities.</summary>
public class TimedEventsTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;
    private readonly LMCity city;

    public TimedEventsTests()
    {
        game = world.Game();
        (game.IsLTE, game.LimitedTimeEvent) = (true, new LMLimitedTimeEvent { Title = "Spring", EndDate = new(world.Clock.UtcNow.AddDays(1)) });
        city = new LMCity { SiteID = "city", Name = "Dawnreach", Population = 300, Habitations = 300 };
        game.Cities.Add(city);
        for (var level = 1; level <= 3; level++) city.AddFacilityOfLevel(game, LMFacilityType.HeatIncrease1HeatingCluster, level);
        (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel, game.Biomass) = (218_000, 610.5, 1740, 0, 50);
        world.Surroundings.Fleet.FleetData.TotalResources = 3;
        world.Surroundings.Account.ErisHolidaysRefreshed = BKDateTime.Now(world.Clock);
        world.Popups.Clear();
    }

    [Theory]
    [InlineData("lteStatChange/100/-5000/-5000/Thieves!/money", "Our cash reserves have changed by -3,000\u00A0Credits.")]
    [InlineData("lteStatChange/100/5000/5000/Gifts!/MONEY", "Our cash reserves have changed by +5,000\u00A0Credits.")]
    [InlineData("lteStatChange/100/-900/-900/Wind!/pressure", "Our pressure has changed by -610 Pa.")]
    [InlineData("lteStatChange/100/-900/-900/Frost!/heat", "Our temperature has changed by -900 mk.")]
    [InlineData("lteStatChange/100/-900/-900/Drought!/water", null)] // there is none
    [InlineData("lteStatChange/100/900/900/Seeds!/biomass", null)] // nothing can grow
    [InlineData("lteStatChange/100/900/900/Guests!/population", null)] // no room, and no air
    [InlineData("lteStatChange/0/-900/-900/Frost!/heat", null)]
    [InlineData("lteFacilityDestroyed/100/5/5/Fire!", "3 of our facilities have been destroyed:")]
    [InlineData("lteFacilityDestroyed/100/1/1/Fire!", "One of our facilities has been destroyed:")]
    public void It_applies_as_far_as_there_is_something_to_lose(string written, string? told)
    {
        Play(written);

        if (told is null) Assert.Empty(world.Popups);
        else Assert.Equal(("Spring", true), (Assert.Single(world.Popups).Title, world.Popups[0].Text.Contains($"!\n\n{told}")));
        Assert.Equal(told is null ? 0 : 1, game.History.Count);
    }

    [Fact]
    public void Everything_can_be_lost_but_not_more()
    {
        Play("lteStatChange/100/-900/-900/Wind!/pressure");
        Play("lteStatChange/100/-5000/-5000/Thieves!/money");
        Play("lteFacilityDestroyed/100/5/5/Fire!");
        Play("lteStatChange/100/-500/-500/Fever!/population");
        Assert.Equal((0.5, 0, 0), (game.AirPressure, Purse.Shared(game).Balance, city.Facilities.Count));
        Assert.Contains(city.Population, new[] { 150.0, 200, 225 });

        var told = game.History.Count;
        game.BaseHeat = -40;
        Play("lteStatChange/100/-900/-900/Frost!/heat");
        Play("lteStatChange/100/-5000/-5000/Thieves!/money");
        Assert.Equal(told, game.History.Count);
        Assert.Equal(-40, game.BaseHeat);
    }

    private void Play(string written)
    {
        game.LimitedTimeEvent!.RandomEvents = [.. LMLimitedTimeEventRandomEvent.ReadAll(written)];
        game.ClearPopulationCaches();
        world.Popups.Clear(); // who reads much hears of nothing new
        if (RandomEvents.Named("lteRootEvent")!.Draw(game, game.Surroundings.Chance) is null) return;

        game.Eris.Events = ["lteRootEvent"];
        game.Eris.EventOccurence(game);
    }
}
