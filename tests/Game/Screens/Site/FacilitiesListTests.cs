using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public class FacilitiesListTests
{
    private readonly LMGame game = ListGame.New();

    [Fact]
    public void The_best_of_each_kind_comes_first_and_building_sites_before_all()
    {
        var city = City(population: 10_000);
        Add(city, LMFacilityType.Habitations1HabUnit, 1);
        var worse = Add(city, LMFacilityType.HeatDecrease1CoolingPlant, 1);
        var better = Add(city, LMFacilityType.HeatDecrease1CoolingPlant, 3);
        city.Facilities.Add(new LMFacility { CityID = city.SiteID, ConstructionType = LMFacilityType.HeatDecrease1CoolingPlant });

        using var ui = Open(city, out var list);

        Assert.True(ui.Hand.Shows("Under Construction: Cooling Plant"));
        Assert.Same(better, list.TableView.KeyAt(new TSIndexPath(0, 1)));
        Assert.Same(worse, list.TableView.KeyAt(new TSIndexPath(0, 2)));
        Assert.True(ui.Hand.Shows("+ Build New Facility (6 spaces available)"), string.Join(" | ", ui.Hand.Texts()));
    }

    [Theory]
    [InlineData(1, "or spend 1 Lumora Point now")]
    [InlineData(3, "or spend 2 Lumora Points now")]
    public void A_full_city_tells_what_the_next_place_takes(int facilities, string offer)
    {
        var city = City(population: 1);
        for (var i = 0; i < facilities; i++) Add(city, LMFacilityType.HeatDecrease1CoolingPlant, 1);

        using var ui = Open(city, out _);

        Assert.True(ui.Hand.Shows("Next Facility at pop."));
        Assert.True(ui.Hand.Shows(offer), string.Join(" | ", ui.Hand.Texts()));
    }

    [Fact]
    public void A_full_moon_offers_nothing_and_an_outpost_shows_its_mines()
    {
        using (var moon = Open(new LMMoon { Name = "Phobos" }, out _)) Assert.True(moon.Hand.Shows("(All Spaces Filled)"));

        var outpost = new LMOutpost(game, "Red Shelf", 0.5, 0.5);
        game.Outposts.Add(outpost);
        outpost.Modules.Add(new LMMine(game, outpost, 0.5, -0.5) { ResourceID = LMMineResource.Iron, Level = 2 });
        using var ui = Open(outpost, out _);

        Assert.Contains("Fe", ui.Hand.Texts());
        Assert.Contains("Alpha II", ui.Hand.Texts());
        Assert.Contains("+ Build New Mine", ui.Hand.Texts());
    }

    private LMCity City(double population)
    {
        var city = new LMCity(game, "Corwick", 0.5, 0.5) { Population = population };
        game.Cities.Add(city);
        return city;
    }

    private LMFacility Add(LMCity city, LMFacilityType type, int level) => city.AddFacilityOfLevel(game, type, level);

    private Headless Open(LMSite site, out FacilitiesListTableViewController list)
    {
        list = new FacilitiesListTableViewController(game, site);
        return ListGame.Open(list);
    }
}
