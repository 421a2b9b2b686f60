using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class NewFacilityTests : IDisposable
{
    private readonly Colony colony = new();

    public void Dispose() => colony.Dispose();

    [Fact]
    public void What_is_chosen_is_built_and_paid()
    {
        colony.ChooseFacility();
        colony.Hand.Tap("Temperature");
        colony.Hand.Wait(0.6);
        colony.Hand.Tap("Heating Cluster");
        colony.Answer("Build");

        var facility = Assert.Single(colony.City.Facilities);
        Assert.Equal(LMFacilityType.HeatIncrease1HeatingCluster, facility.ConstructionType);
        Assert.Equal(1_000_000 - facility.BuildPrice(colony.Game), colony.Fleet.TotalResources);
        Assert.Equal("ExamineCityViewController", colony.Screen);
    }

    [Fact]
    public void Several_are_built_side_by_side()
    {
        colony.ChooseFacility();
        colony.Hand.Tap("Temperature");
        colony.Hand.Wait(0.6);
        colony.Hand.Tap("Heating Cluster");
        colony.Answer("Build Multiple");
        colony.Stage.First<Slider>()!.Value = 3;
        colony.Answer("Build 3");

        Assert.Equal(3, colony.City.Facilities.Count);
    }

    [Theory]
    [InlineData(48_210, "Water", "No Facilities Available")]
    [InlineData(0.2, "Temperature", "City Abandoned")]
    public void A_locked_zone_tells_why(double population, string zone, string reason)
    {
        colony.City.Population = population;
        colony.ChooseFacility();
        colony.Hand.Tap(zone);
        colony.Hand.Wait(0.2);

        Assert.True(colony.Hand.Shows(reason));
    }

    [Fact]
    public void An_empty_city_builds_homes_first()
    {
        colony.City.Population = 0;
        colony.ChooseFacility();
        colony.Hand.Tap("Population");
        colony.Hand.Wait(0.6);
        colony.Hand.Tap("Spaceport");
        colony.Hand.Wait(0.7);
        Assert.True(colony.Hand.Shows("City Abandoned"));

        colony.Hand.Tap("City Abandoned");
        colony.Hand.Wait(0.3);
        colony.Hand.Tap("Hab Unit");
        colony.Answer("Build");
        Assert.Single(colony.City.Facilities);
    }

    [Fact]
    public void A_place_that_was_bought_and_stays_empty_is_paid_back_once()
    {
        colony.Build(LMFacilityType.Habitations1HabUnit);
        colony.City.Population = 20;
        colony.Visit(colony.City);
        colony.Hand.Tap("or spend 1 Lumora Point now");
        colony.Answer("Confirm");
        Assert.Equal("NewFacilityViewController", colony.Screen);
        Assert.Equal((19, 1), (colony.Game.Surroundings.Account.LumoraPoints, colony.City.PurchasedFacilities));

        var picker = colony.Stage.First<NewFacilityViewController>()!;
        picker.GoBack();
        picker.GoBack();
        colony.Hand.Wait(0.1);

        Assert.Equal((20, 0), (colony.Game.Surroundings.Account.LumoraPoints, colony.City.PurchasedFacilities));
        Assert.Equal("ExamineCityViewController", colony.Screen);
    }

    [Fact]
    public void A_bought_place_is_built_on_though_most_people_have_gone()
    {
        for (var i = 0; i < 4; i++) colony.Build(LMFacilityType.Habitations1HabUnit);
        colony.City.Population = 20;
        colony.Visit(colony.City);
        colony.Hand.Tap("or spend 2 Lumora Points now");
        colony.Answer("Confirm");
        colony.Hand.Tap("Population");
        colony.Hand.Wait(0.6);
        colony.Hand.Tap("Hab Unit");
        colony.Answer("Build");

        Assert.Equal((5, 18), (colony.City.Facilities.Count, colony.Game.Surroundings.Account.LumoraPoints));
        Assert.Equal("ExamineCityViewController", colony.Screen);
    }

    [Fact]
    public void A_place_that_opened_during_the_question_is_not_sold()
    {
        colony.Build(LMFacilityType.Habitations1HabUnit);
        colony.City.Population = 20;
        colony.Visit(colony.City);
        colony.Hand.Tap("or spend 1 Lumora Point now");
        colony.City.Population = 30;
        colony.Answer("Confirm");

        Assert.Equal("NewFacilityViewController", colony.Screen);
        Assert.Equal((20, 0), (colony.Game.Surroundings.Account.LumoraPoints, colony.City.PurchasedFacilities));
    }

    [Fact]
    public void The_tutorial_leaves_a_way_back()
    {
        colony.Game.TutorialStep = TutorialStep.UpgradingFacilitiesWithLP;
        colony.ChooseFacility();
        TutorialHighlight.Clear(colony.Stage);
        colony.Hand.Strike(Key.Escape);
        colony.Hand.Wait(0.1);

        Assert.Equal("ExamineCityViewController", colony.Screen);
    }
}
