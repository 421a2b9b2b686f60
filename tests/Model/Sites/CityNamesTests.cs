namespace Oravine.Model.Tests;

public class CityNamesTests
{
    public static TheoryData<string> Worlds => [.. WorldBundles.BuiltInPlanets, "Somewhere"];

    [Theory, MemberData(nameof(Worlds))]
    public void No_world_is_offered_a_name_twice_or_one_that_the_player_cannot_type(string world)
    {
        var names = CityNames.For(world).ToList();

        Assert.Equal(names.Count, names.Distinct().Count());
        Assert.All(names, name => Assert.True(name == name.Trim() && name.Length is > 0 and <= 32));
    }

    [Fact]
    public void Only_free_names_are_suggested()
    {
        var game = new TestWorld().Game();
        foreach (var name in CityNames.For("Mars").Where(name => name != "Kasei")) game.Outposts.Add(new LMOutpost { Name = name });
        Assert.Equal("Kasei", LMCity.CityNameSuggestion(game));

        game.Cities.Add(new LMCity { Name = "Kasei" });
        Assert.Null(LMCity.CityNameSuggestion(game));
    }
}
