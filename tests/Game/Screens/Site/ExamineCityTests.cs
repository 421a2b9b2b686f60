using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class ExamineCityTests : IDisposable
{
    private readonly Colony colony = new();

    public void Dispose() => colony.Dispose();

    [Fact]
    public void A_site_leads_round_to_all_others_and_back_to_the_game()
    {
        colony.Visit(colony.City);
        Assert.True(colony.Hand.Shows("<< MERIDIAN GATE"));

        colony.Hand.Tap("LOW HARBOUR >>");
        colony.Hand.Wait(0.1);
        Assert.True(colony.Hand.Shows("pop. 85"));

        colony.Hand.Tap("MERIDIAN GATE >>");
        colony.Hand.Wait(0.1);
        Assert.True(colony.Hand.Shows("0 mines"));
        Assert.True(colony.Hand.Shows("DAWNREACH >>"));

        colony.Hand.Tap("X");
        Assert.Equal("GameViewController", colony.Screen);
    }

    [Fact]
    public void With_two_sites_one_button_is_enough_and_with_one_there_is_none()
    {
        colony.Game.Outposts.Clear();
        colony.Visit(colony.City);
        Assert.True(colony.Hand.Shows("LOW HARBOUR >>"));
        Assert.False(colony.Hand.Shows("<<"));

        colony.Game.Cities.RemoveAll(city => city != colony.City);
        colony.Hand.Wait(2.1);
        Assert.False(colony.Hand.Shows(">>"));
    }

    [Fact]
    public void A_site_that_is_lost_closes_its_screen()
    {
        colony.Visit(colony.City);
        colony.Game.Cities.Remove(colony.City);
        colony.Hand.Wait(2.1);

        Assert.Equal("GameViewController", colony.Screen);
    }

    [Fact]
    public void A_panel_follows_its_facility_and_ends_with_it()
    {
        var farm = colony.Build(LMFacilityType.OxygenIncrease3KelpFarm, level: 3);
        colony.Visit(colony.City);
        colony.Hand.Tap("Kelp Farm III");
        colony.Hand.Wait(0.4);
        Assert.True(colony.Hand.Shows("Upgrade"));

        colony.Hand.Tap("Disable");
        colony.Hand.Wait(0.1);
        Assert.True(farm.IsDisabled);
        Assert.True(colony.Hand.Shows("Enable"));
        Assert.False(colony.Hand.Shows("Upgrade"));

        colony.City.Facilities.Remove(farm);
        colony.Hand.Wait(0.5);
        Assert.False(colony.Hand.Shows("Enable"));
    }

    [Fact]
    public void A_mine_counts_down_through_its_last_minute()
    {
        var mine = colony.Dig();
        colony.Visit(colony.Outpost);
        mine.ResourceQuantity = 10 * mine.StandardHarvestAmountForIterationCount(1);
        colony.Hand.Tap("Alpha I");
        colony.Hand.Wait(0.4);

        Assert.True(colony.Hand.Shows("Depletion in 20s"));
    }

    [Fact]
    public void Half_of_the_screen_is_for_what_there_is_to_tell()
    {
        colony.Visit(colony.City);
        Assert.False(colony.Hand.Shows("Local Culture"));

        colony.City.GovernorID = LMGovernorType.Common1;
        colony.Visit(colony.City);
        Assert.True(colony.Hand.Shows("Unassign"));

        colony.City.Population = 0;
        colony.Visit(colony.City);
        Assert.True(colony.Hand.Shows("CITY ABANDONED"));
    }

    [Theory]
    [InlineData("  New Rome ", "New Rome", "NEW ROME")]
    [InlineData("Low Harbour ", "Dawnreach", "Name Already Taken")]
    [InlineData("  ", "Dawnreach", "Name Required")]
    [InlineData("<b>Rome</b>", "<b>Rome</b>", "<B>ROME</B>")]
    public void A_new_name_is_trimmed_tested_and_shown_as_it_is(string typed, string name, string seen)
    {
        colony.Visit(colony.City);
        colony.Hand.Tap("DAWNREACH");
        colony.Hand.Wait(0.4);
        colony.Hand.Tap("Rename");
        colony.Hand.Type(typed);
        colony.Answer("Rename");

        Assert.Equal(name, colony.City.Name);
        Assert.True(colony.Hand.Shows(seen));
    }

    [Fact]
    public void The_tutorial_leads_from_the_first_home_to_the_first_outpost()
    {
        colony.Game.TutorialStep = TutorialStep.CityScreen;
        colony.Game.Money = 1000;
        colony.Build(LMFacilityType.Habitations1HabUnit);
        colony.Visit(colony.City);
        Assert.True(colony.Hand.Shows("Welcome to Dawnreach!"));
        Listen();

        colony.Hand.Tap("+ Build New Facility");
        colony.Hand.Wait(0.5);
        colony.Hand.Tap("Population");
        colony.Hand.Wait(0.6);
        colony.Hand.Tap("Hab Unit");
        colony.Answer("Build");
        Assert.True(colony.Hand.Shows("use Lumora Points to speed up"));
        Listen();

        colony.Hand.Tap("Under Construction: Hab Unit");
        colony.Hand.Wait(0.5);
        colony.Hand.Tap("Hurry");
        colony.Answer("Confirm");

        Assert.Equal(TutorialStep.TapToFoundAnOutpost, colony.Game.TutorialStep);
        Assert.Equal(20, colony.Game.Surroundings.Account.LumoraPoints);
        Assert.All(colony.City.Facilities, home => Assert.Equal(LMFacilityType.Habitations1HabUnit, home.Type));
        Listen();
        colony.Hand.Tap("X");
        Assert.Equal("GameViewController", colony.Screen);
    }

    /// <summary>As another language does while the guide speaks.</summary>
    [Fact]
    public void Where_the_screen_is_built_anew_the_way_to_the_first_outpost_is_told_again()
    {
        for (var home = 0; home < 2; home++) colony.Build(LMFacilityType.Habitations1HabUnit);
        colony.Game.TutorialStep = TutorialStep.GoBackToOutposts;
        colony.Visit(colony.City);
        Listen();

        colony.Hand.Tap(colony.Stage.First<TutorialHighlight>()!.Node.FindBelow("Mark")!);
        colony.Hand.Wait(0.5);
        Assert.Equal(nameof(GameViewController), colony.Screen);
    }

    /// <summary>Nor does he ask for homes there, although the city still lacks one.</summary>
    [Fact]
    public void Who_has_dug_before_the_guide_asks_for_it_is_led_on_and_buys_no_second_mine()
    {
        colony.Dig();
        colony.Game.TutorialStep = TutorialStep.BuildFirstMine;
        colony.Visit(colony.Outpost);
        Listen();

        Assert.Equal(TutorialStep.TapResearch, colony.Game.TutorialStep);
        colony.Hand.Tap(colony.Stage.First<TutorialHighlight>()!.Node.FindBelow("Mark")!);
        colony.Hand.Wait(0.5);
        Assert.Equal(nameof(GameViewController), colony.Screen);
    }

    /// <summary>To all that the guide has to say.</summary>
    private void Listen()
    {
        while (colony.Stage.First<LMMultipleMessagePopup>() is { IsFinished: false } guide)
        {
            guide.MessageTapped();
            colony.Hand.Wait(0.1);
        }

        colony.Hand.Wait(0.5);
    }
}
