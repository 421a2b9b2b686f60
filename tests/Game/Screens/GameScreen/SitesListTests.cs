using Oravine.Model;

namespace Oravine.Game.Tests;

public class SitesListTests
{
    private readonly LMGame game = ListGame.New();

    [Fact]
    public void A_new_planet_offers_a_city_and_an_outpost_and_the_first_village_opens_its_section()
    {
        var list = new SitesListTableViewController(game);
        using var ui = ListGame.Open(list);
        Assert.Equal(["Cities", "+ Found New City", "Outposts", "+ Found New Outpost"], Titles(list));

        game.Natives.Villages.Add(new LMVillage { Name = "Old Well", Population = 120 });
        ui.Hand.Wait(1.1);

        Assert.Equal(["Villages", "Old Well"], Titles(list).TakeLast(2));
        Assert.True(ui.Hand.Shows("pop. 120"));
    }

    [Fact]
    public void Figures_follow_the_game_without_a_reload_and_names_are_shown_as_typed()
    {
        var city = new LMCity(game, "<b>Rome</b>", 0.5, 0.5) { Population = 1200 };
        game.Cities.Add(city);
        using var ui = ListGame.Open(new SitesListTableViewController(game));
        Assert.True(ui.Hand.Shows("<b>Rome</b>"));
        Assert.True(ui.Hand.Shows("pop. 1,200"));

        city.Population = 1300;
        ui.Hand.Wait(0.5);
        Assert.True(ui.Hand.Shows("pop. 1,300"));
    }

    private static IEnumerable<string> Titles(LMBaseTableViewController list) =>
        Enumerable.Range(0, list.TableView.Plan.Count).Select(row => list.TableView.Plan[row].Title());
}
