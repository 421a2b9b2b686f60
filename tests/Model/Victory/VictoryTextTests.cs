/*
 * Checks the closing text of a won game and the caption of its picture. VictoryText.Of chooses the
 * text by the game's world, and for simulations also by the victories in the account or by what
 * has changed on the planet. The text tests look only for telling passages, whereas the caption is
 * compared in full.
 */
namespace Oravine.Model.Tests;

public class VictoryTextTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData("Mars", "Independence.", "Human life is still not possible", "Under your leadership, the Daughters of Gaia")]
    [InlineData("Earth", "Unity.", "Looking back on your life", "Under your leadership")]
    [InlineData("Lethe", "Salvation.", "With the crisis over", "Under your leadership")]
    [InlineData("Huanca", "Aliens.", "And most breathtaking of all", "the Rezozozid is ready for launch")]
    [InlineData("Ostara", "Home.", "To the disappointment", "the story never really ends")]
    [InlineData("Aja", "Victory.", "Qelsetk", "Our engineers")]
    public void Each_world_has_its_own_ending(string planet, params string[] parts)
    {
        var text = VictoryText.Of(world.Game(planet));

        // Each search starts where the last part was found, so the parts have to appear in the
        // order given and not just somewhere in the text.
        var at = 0;
        foreach (var part in parts)
        {
            Assert.Contains(part, text[at..]);
            at = text.IndexOf(part, at, StringComparison.Ordinal);
        }

        // A %@ left in the text would be a placeholder that nobody filled.
        Assert.DoesNotContain("%@", text);
        Assert.EndsWith("Commander?", text);
    }

    /// <summary>G for a victory of the Gaians, S for one of the Sons, in the order of the worlds.</summary>
    [Theory]
    [InlineData("GGGG---", "The Gaians want to offer you")]
    [InlineData("GGGSSSS", "The Sons of Hephaestus want to acknowledge")]
    [InlineData("GG-SSSG", "Life in our solar system")]
    [InlineData("SS-GGGS", "Life in our solar system")]
    [InlineData("SS-GG-S", "My life has turned upside down")]
    public void Seven_simulations_teach_one_lesson(string winners, string opening)
    {
        var worlds = WorldBundles.All[(int)LMWorldBundle.HistoricalEarths].Worlds;
        for (var i = 0; i < worlds.Length; i++)
        {
            // A dash leaves the world unwon. The letters are read by the index of the world, so a
            // row needs at least as many letters as the bundle has worlds.
            if (winners[i] == '-') continue;
            world.Surroundings.Account.VictoryHistory.Add(new LMVictory
            {
                GameID = worlds[i], PlanetName = worlds[i], Faction = winners[i] == 'G' ? LMFaction.Gaians : LMFaction.Sons,
            });
        }

        // In these rows four victories of one side bring that side's opening, as in GGGSSSS with
        // three against four. Three each bring the text about the solar system, and three against
        // two the one about a life turned upside down.
        var text = VictoryText.Of(world.Game("Ultima"));
        Assert.StartsWith("Simulation Complete.\n\n", text);
        Assert.Contains(opening, text);
    }

    [Fact]
    public void A_simulation_ends_with_a_report_on_what_was_made_of_the_planet()
    {
        var game = world.Game("Chibania");
        game.SetupPlanetSpecifics();
        Assert.Contains("SIMULATION: Chibania\nRESULT: Starting stats unchanged.", VictoryText.Of(game));

        // The same game is asked again after its heat was raised and time has passed, so the
        // report has to follow the present state and not the one it first saw.
        game.BaseHeat += 30_000;
        world.Wait(60);
        Assert.Contains("RESULT: Inconclusive.", VictoryText.Of(game));
    }

    [Fact]
    public void A_picture_says_whose_victory_it_was_and_what_made_it_harder()
    {
        var game = world.Game("Earth");
        game.SetFaction(LMFaction.UNSA);
        game.Difficulty = LMGameDifficulty.Expert;
        var caption = VictoryCaption.Of(game);

        Assert.Equal("Unification Achieved:", caption.Title);
        // No city was founded, hence the population of 0. The last line comes from the difficulty
        // set above.
        Assert.Equal(
            ["United Nations Space Administration", "Ecological - Conservation - Democracy - Knowledge", "Population: 0", "Status: Habitable", "Expert"],
            caption.Lines.AsEnumerable());
    }
}
