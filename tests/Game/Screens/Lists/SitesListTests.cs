using Oravine.Model;

namespace Oravine.Game.Tests;

public class SitesListTests
{
    private readonly LMGame game = ListGame.New();

    [Fact]
    public void A_new_planet_offers_a_city_and_an_outpost_and_the_first_village_opens_its_section()
    {
        SitesListTableViewController list = null!;
        using var ui = ListGame.Open<SitesListTableViewController>(opened => (list = opened).game = game);
        Assert.Equal(["Cities", "+ Found New City", "Outposts", "+ Found New Outpost"], Titles(list));

        game.natives.villages.Add(new LMVillage { name = "Old Well", population = 120 });
        list.tableView.ReloadData();

        Assert.Equal(["Villages", "Old Well"], Titles(list).TakeLast(2));
        Assert.True(ui.Hand.Shows("pop. 120"));
    }

    [Fact]
    public void Figures_follow_the_game_without_a_reload_and_names_are_shown_as_typed()
    {
        var city = new LMCity(game, "<b>Rome</b>", 0.5, 0.5) { population = 1200 };
        game.cities.Add(city);
        using var ui = ListGame.Open<SitesListTableViewController>(list => list.game = game);
        Assert.True(ui.Hand.Shows("<b>Rome</b>"));
        Assert.True(ui.Hand.Shows("pop. 1,200"));

        city.population = 1300;
        ui.Hand.Wait(0.5);
        Assert.True(ui.Hand.Shows("pop. 1,300"));
    }

    private static IEnumerable<string> Titles(LMBaseTableViewController list) =>
        Enumerable.Range(0, list.tableView.Plan.Count).Select(row => list.tableView.Plan[row].Title());
}
