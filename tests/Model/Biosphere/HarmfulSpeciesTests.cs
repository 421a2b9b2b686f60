namespace Oravine.Model.Tests;

/// <summary>Where species kill off an expert's people. The Daughters of Gaia, under whom life grows fastest, have the least time.</summary>
public class HarmfulSpeciesTests
{
    private const int TicksPerMinute = 30, Evening = 120;

    [Theory]
    [InlineData("Earth", "Elephant")]
    [InlineData("Lethe", "Elephant")]
    [InlineData("Chibania", "Mastodon")]
    [InlineData("Rodinia", "Lyngbya")]
    public void Whoever_heeds_the_warning_within_ten_minutes_keeps_his_people(string planet, string culprit)
    {
        Assert.Equal(0, PeopleAfterEvening(planet, culprit, heeds: false));
        Assert.True(PeopleAfterEvening(planet, culprit, heeds: true) > 50);
    }

    [Theory]
    [InlineData(1_000_000, 0)]
    [InlineData(1000, 100)]
    public void Nobody_blames_species_for_whoever_else_dies_or_goes(double people, int immigrants)
    {
        var world = new TestWorld();
        var game = new NewGame("Rodinia") { HasBiospheres = true }.Begin(world.Surroundings);
        var city = new LMCity { Name = "North", Elevation = 1, Population = people };
        city.Effects.AddEntryWithEffects(game, "Homes", new("habitations", "2000000"));
        city.Effects.AddEntryWithEffects(game, "Promises", new("population", $"{immigrants}"));
        game.Cities.Add(city);
        game.IncrementResources(1, 1);
        city.ChangePopulation(-people / 100);
        game.IncrementResources(1, 1);
        city.Effects = new();
        game.IncrementResources(1, 1);

        Assert.True(game.Biosphere.PopulationGrowthFromBiosphere < -1);
        Assert.Contains(world.Popups, popup => popup.Title == "City Abandoned");
        Assert.DoesNotContain(world.Popups, popup => popup.Text.Contains("The deadliest"));
    }

    [Fact]
    public void Whoever_returns_hears_of_no_danger_that_is_over()
    {
        var world = new TestWorld { Elevation = 0.95f };
        world.Surroundings.Fleet.FleetData.TotalResources = 100_000;
        var game = new NewGame("Rodinia") { HasBiospheres = true }.Begin(world.Surroundings);
        game.FoundSite(isCity: true, "North", 0.5, 0.5);
        Assert.Equal(Purchase.Done, LMFacility.Build(game, game.Cities[0], LMFacilityType.Population1ChildrensCreche));
        var minutes = LMFacility.BuildTime(game, LMFacilityType.Population1ChildrensCreche, null) / 60 + 10;
        game.IncrementResources(minutes * TicksPerMinute, minutes * TicksPerMinute);

        Assert.True(game.Population() > 50);
        Assert.DoesNotContain(world.Popups, popup => popup.Text.Contains("The deadliest"));
    }

    [Fact]
    public void Many_cities_are_told_of_together_and_only_once_what_helps()
    {
        var world = new TestWorld { Elevation = 0.95f };
        world.Surroundings.Fleet.FleetData.TotalResources = 10_000_000;
        var game = new NewGame("Rodinia") { HasBiospheres = true }.Begin(world.Surroundings);
        foreach (var (name, x) in new[] { ("North", 0.1), ("South", 0.5), ("West", 0.9) }) game.FoundSite(isCity: true, name, x, 0.5);
        for (var minute = 0; minute < 3; minute++)
        {
            world.Wait(60);
            game.IncrementResourcesFromLast();
        }

        var warning = Assert.Single(world.Popups, popup => popup.Title == "City Threatened");
        var paragraphs = warning.Text.Split("\n\n");
        Assert.Equal(3 + 1, paragraphs.Length);
        Assert.Contains("Conservation", paragraphs[^1]);
    }

    private static double PeopleAfterEvening(string planet, string culprit, bool heeds)
    {
        var world = new TestWorld { Elevation = 0.95f };
        world.Surroundings.Fleet.FleetData.TotalResources = 100_000;
        var game = new NewGame(planet) { Faction = LMFaction.Gaians, Difficulty = LMGameDifficulty.Expert, HasBiospheres = true }
            .Begin(world.Surroundings);
        game.HasStarted = true;
        game.Eris.Countdown.StopCountdown();
        game.FoundSite(isCity: true, "North", 0.95, 0.5);

        var heard = 0;
        for (var minute = 1; minute <= Evening; minute++)
        {
            for (var i = 0; i < TicksPerMinute; i++)
            {
                world.Wait(2);
                game.IncrementResourcesFromLast();
            }

            if (heard == 0 && world.Popups.Exists(popup => popup.Text.Contains($": {culprit}."))) heard = minute;
            if (heeds && heard > 0 && minute == heard + 10)
                game.Biosphere.AllOrganisms().Find(species => species.Name == culprit)!.Conserve(game, -1);
        }

        Assert.InRange(heard, 1, Evening);
        return Math.Round(game.Population());
    }
}
