/*
 * Checks the descriptions of the built-in worlds and the order in which a story opens them.
 * ClosedUntil and DescriptionForPlanet both judge by the victories handed to them, so each case
 * builds its own history from a list of won worlds.
 */
namespace Oravine.Model.Tests;

public class WorldCatalogueTests
{
    [Fact]
    public void Every_built_in_world_is_described_and_no_other()
    {
        var none = new LMVictoryHistory();
        // Both lists are sorted and compared in full, so a missing tale, a superfluous one and a
        // double one would each be noticed.
        Assert.Equal(WorldBundles.BuiltInPlanets.Order(), WorldTales.All.Select(tale => tale.World).Order());
        Assert.All(WorldTales.All, tale => Assert.NotEmpty(WorldCatalogue.DescriptionForPlanet(tale.World, none)));
        Assert.Equal(("", ""), (WorldCatalogue.DifficultyForPlanet("Calune"), WorldCatalogue.DescriptionForPlanet("mars", none)));
    }

    [Theory]
    [InlineData("Vaalbara", "", null, "3.6 - 2.7")]
    [InlineData("Rodinia", "", "COMPLETE VAALBARA", "1.3 Billion")]
    [InlineData("Rodinia", "Vaalbara", null, "1.3 Billion")]
    [InlineData("Huanca", "", null, "Our new home")]
    [InlineData("Aja", "", "COMPLETE HUANCA", "We hope eventually")]
    [InlineData("Aja", "Huanca", null, "Even from the surface")]
    [InlineData("Ostara", "Damu Aja Ruaumoko Asintmah Aranyani", "COMPLETE HUANCA", "We hope eventually")]
    [InlineData("Ostara", "Huanca Damu Aja Ruaumoko Asintmah", "COMPLETE OTHER WORLDS", "Even after all")]
    [InlineData("Ostara", "Huanca Damu Aja Ruaumoko Asintmah Aranyani", null, "The Rezozozid has been")]
    [InlineData("Europa", "", null, "If life exists")]
    public void A_story_opens_its_worlds_one_after_the_other(string world, string won, string? closed, string text)
    {
        var victories = new LMVictoryHistory();
        foreach (var planet in won.Split(' ')) victories.Add(new LMVictory { GameID = planet, PlanetName = planet });

        // Null means open. Ostara names Huanca first while that is not won, even if the five
        // others are; with Huanca won and only Aranyani missing it asks for the other worlds.
        Assert.Equal(closed, WorldCatalogue.ClosedUntil(world, victories));
        // Aja and Ostara tell another text while they are closed, whereas Rodinia keeps the same
        // one.
        Assert.StartsWith(text, WorldCatalogue.DescriptionForPlanet(world, victories));
    }
}
