using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Whatever is bought, hurried or torn down on a site's screen.</summary>
public sealed class SiteDealsTests : IDisposable
{
    private readonly Colony colony = new();

    public void Dispose() => colony.Dispose();

    [Fact]
    public void An_upgrade_is_paid_once()
    {
        var borehole = colony.Build(LMFacilityType.HeatIncrease2Borehole);
        var price = borehole.UpgradePrice(colony.Game);
        var before = colony.Fleet.TotalResources;
        OpenPanel("Borehole I");

        colony.Hand.Tap("Upgrade");
        colony.Hand.Wait(0.6);
        var confirm = colony.Stage.First<LMPermissionPopup>()!.YesButton.Frame.OnCanvas.Centre;
        colony.Hand.Tap(confirm);
        colony.Hand.Tap(confirm);
        colony.Hand.Wait(0.5);

        Assert.Equal(before - price, colony.Fleet.TotalResources);
        Assert.True(colony.Hand.Shows("Upgrade in"));
    }

    [Fact]
    public void A_purse_that_was_emptied_during_the_question_pays_nothing()
    {
        var borehole = colony.Build(LMFacilityType.HeatIncrease2Borehole);
        OpenPanel("Borehole I");

        colony.Hand.Tap("Upgrade");
        colony.Fleet.TotalResources = 1;
        colony.Answer("Confirm");

        Assert.True(colony.Hand.Shows("Not Enough Credits"));
        Assert.False(borehole.IsUpgrading());
        Assert.Equal(1, colony.Fleet.TotalResources);
    }

    [Fact]
    public void All_mines_that_still_dig_can_be_upgraded_together()
    {
        var depleted = colony.Dig();
        depleted.IsDepleted = true;
        LMMine[] mines = [colony.Dig(), colony.Dig(LMMineResource.Silver)];
        var price = mines.Sum(mine => mine.UpgradePrice());
        var before = colony.Fleet.TotalResources;
        colony.Visit(colony.Outpost);
        colony.Hand.Tap("Beta I");
        colony.Hand.Wait(0.4);

        colony.Hand.Tap("Upgrade");
        colony.Answer("Upgrade All");
        colony.Answer("Confirm");

        Assert.All(mines, mine => Assert.Equal(2, mine.Level));
        Assert.Equal(1, depleted.Level);
        Assert.Equal(before - price, colony.Fleet.TotalResources, 6);
    }

    [Theory]
    [InlineData(20, true)]
    [InlineData(0, false)]
    public void Hurrying_costs_points(int points, bool isFinished)
    {
        colony.Game.Surroundings.Account.LumoraPoints = points;
        LMFacility.Build(colony.Game, colony.City, LMFacilityType.HeatIncrease2Borehole);
        var site = colony.City.Facilities[0];
        var cost = site.HurryConstructionCost(colony.Game);
        OpenPanel("Under Construction: Borehole");

        colony.Hand.Tap("Hurry");
        colony.Answer(isFinished ? "Confirm" : "Ok");

        Assert.Equal(isFinished, site.Type == LMFacilityType.HeatIncrease2Borehole);
        Assert.Equal(isFinished ? points - cost : points, colony.Game.Surroundings.Account.LumoraPoints);
    }

    [Fact]
    public void A_construction_that_is_called_off_leaves_its_place()
    {
        LMFacility.Build(colony.Game, colony.City, LMFacilityType.HeatIncrease2Borehole);
        OpenPanel("Under Construction: Borehole");

        colony.Hand.Tap("Cancel");
        colony.Answer("Confirm");

        Assert.Empty(colony.City.Facilities);
        Assert.False(colony.Hand.Shows("Complete in"));
    }

    [Fact]
    public void Homes_are_not_closed_without_a_question()
    {
        var home = colony.Build(LMFacilityType.Habitations1HabUnit);
        OpenPanel("Hab Unit I");

        colony.Hand.Tap("Disable");
        Assert.False(home.IsDisabled);
        colony.Answer("Confirm");

        Assert.True(home.IsDisabled);
    }

    [Fact]
    public void Demolition_costs_by_the_level_at_which_a_facility_runs()
    {
        var mirror = colony.Build(LMFacilityType.HeatIncrease3OrbitalMirror, level: 4);
        (mirror.Level, mirror.IsDisabled) = (2, true);
        colony.Fleet.TotalResources = 600;
        OpenPanel("Orbital Mirror IV");

        colony.Hand.Tap("Demolish");
        colony.Answer("Confirm");

        Assert.Empty(colony.City.Facilities);
        Assert.Equal(0, colony.Fleet.TotalResources);
    }

    [Fact]
    public void A_demolished_city_is_left_and_the_player_hears_what_fell_with_it()
    {
        (colony.Game.Orbit.HasBuiltSpaceElevator, colony.Game.Orbit.ElevatorBase) = (true, colony.City.SiteID);
        colony.Visit(colony.City);
        colony.Hand.Tap("DAWNREACH");
        colony.Hand.Wait(0.4);
        colony.Hand.Tap("Demolish");
        colony.Hand.Wait(0.6);
        Assert.True(colony.Hand.Shows("which will be lost with it"));
        colony.City.Population += 100; // while he reads
        colony.Answer("Confirm");

        Assert.DoesNotContain(colony.City, colony.Game.Cities);
        Assert.Equal(1_000_000 - 48_210, colony.Fleet.TotalResources);
        Assert.Equal("GameViewController", colony.Screen);
        colony.Hand.Wait(1);
        Assert.True(colony.Hand.Shows("Space Elevator Lost"));
    }

    [Fact]
    public void Nobody_pays_for_a_city_that_is_lost_during_the_question()
    {
        colony.Visit(colony.City);
        colony.Hand.Tap("DAWNREACH");
        colony.Hand.Wait(0.4);
        colony.Hand.Tap("Demolish");
        colony.Hand.Wait(0.6);
        colony.Game.Cities.Remove(colony.City);
        colony.Hand.Tap("Confirm");
        colony.Hand.Wait(2);

        Assert.Equal(1_000_000, colony.Fleet.TotalResources);
        Assert.Equal("GameViewController", colony.Screen);
    }

    [Fact]
    public void Nothing_is_sold_while_the_game_stands_still()
    {
        colony.Build(LMFacilityType.HeatIncrease2Borehole);
        colony.Game.Paused = true;
        OpenPanel("Borehole I");

        colony.Hand.Tap("Upgrade");
        colony.Hand.Wait(0.2);

        Assert.True(colony.Hand.Shows("Game Paused"));
        Assert.False(colony.Hand.Shows("Confirm"));
    }

    private void OpenPanel(string row)
    {
        colony.Visit(colony.City);
        colony.Hand.Tap(row);
        colony.Hand.Wait(0.4);
    }
}
