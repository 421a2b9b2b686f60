using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Who comes back after a day reads little before he can play on.</summary>
public sealed class DayAwayTests
{
    private const int Few = 4;

    [Fact]
    public void After_a_day_away_a_few_popups_are_closed_and_none_returns()
    {
        using var game = new PlayedGame("English");
        Settle(game.World);
        for (var day = 1; day <= 2; day++)
        {
            game.Leave(TimeSpan.FromDays(1));
            var read = new HashSet<Popup>(ReferenceEqualityComparer.Instance);
            for (var second = 0; second < 20; second++)
            {
                game.Wait(1);
                read.UnionWith(game.Stage.All<LMContentPopup>().Select(view => view.Source).OfType<Popup>());
                game.Hand.Strike(Key.Escape);
            }

            var titles = string.Join(" / ", read.Select(popup => popup.Title));

            // The first day goes by until the cities have filled.
            if (day > 1) Assert.Contains("Welcome Back", titles, StringComparison.Ordinal);
            Assert.True(read.Count <= Few, titles);
            Assert.True(game.World.UnclaimedWelcomeBackMoney <= 0, "All that was earned has been collected.");
            game.World.SaveGame();
        }
    }

    private static void Settle(LMGame world)
    {
        for (var i = 0; i < 4; i++)
        {
            var city = new LMCity { SiteID = $"city{i}", Name = $"Dawnreach {i}", X = 0.2 + i * 0.1, Y = 0.42, Elevation = 0.6, Population = 48_210 };
            world.Cities.Add(city);
            city.AddFacilityOfLevel(world, LMFacilityType.Habitations3HabDome, 5);
            city.AddFacilityOfLevel(world, LMFacilityType.Population3Spaceport, 1);
        }

        world.TutorialStep = TutorialStep.Infinity;
        world.HasStarted = true;
        world.SaveGame();
    }
}
