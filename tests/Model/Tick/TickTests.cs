using Oravine.Core;

namespace Oravine.Model.Tests;

public class TickTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(2, 1, 1)]
    [InlineData(1, 1, 0)] // lost, not carried over
    [InlineData(3, 1, 2)]
    [InlineData(7200, 1, 3600)]
    [InlineData(2, 3, 3)]
    [InlineData(-86_400, 1, 0)] // the player set the clock back
    public void Real_time_becomes_days(double seconds, int speed, int days)
    {
        var game = world.Game();
        game.SpeedMultiplier = speed;
        world.Clock.SetDate(world.Clock.UtcNow.AddSeconds(seconds));
        game.IncrementResourcesFromLast();

        Assert.Equal(days, game.Increments);
        Assert.Equal(world.Clock.UtcNow, game.LastIncrement);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_clock_that_is_put_right_brings_no_day_twice(int yearsAheadBefore)
    {
        var (game, today) = (world.Game(), world.Clock.UtcNow);
        game.LastIncrement = today.AddYears(yearsAheadBefore);
        game.IncrementResourcesFromLast();
        world.Clock.SetDate(today.AddYears(-10));
        game.IncrementResourcesFromLast();
        Pass(game, 300);
        world.Clock.SetDate(today.AddSeconds(600 + 8)); // four days later
        world.Reopened(game).IncrementResourcesFromLast();

        Assert.Equal(300 + 4, world.Saved[^1].Game.Increments);
    }

    [Fact]
    public void While_paused_only_boosts_run_down_and_nothing_is_made_up_for()
    {
        var game = world.Game();
        game.Paused = true;
        game.MineBoostSecondsRemaining = 100;
        Pass(game, 20);
        Assert.Equal((0, 60), (game.Increments, game.MineBoostSecondsRemaining));

        game.Paused = false;
        Pass(game, 1);
        Assert.Equal(1, game.Increments);
    }

    [Fact]
    public void A_speedup_quickens_the_planet_but_no_countdown()
    {
        var game = world.Game();
        game.Effects.AddEntryWithEffects(game, "Sun", new LMDictionary("heat", "30"));
        game.StartWorldkiller();
        var heat = game.BaseHeat;
        game.IncrementResources(3, 1);

        Assert.Equal(heat + 3, game.BaseHeat, 6);
        Assert.Equal(1, game.WorldkillerTimer.Iterations);
    }

    [Fact]
    public void What_an_absence_brought_is_in_the_file_at_once()
    {
        var game = world.Game();
        game.Effects.AddEntryWithEffects(game, "Sun", new LMDictionary("heat", "30"));
        var written = 0.0;
        game.Attach(new Surroundings
        {
            Version = "1.0", Clock = world.Clock, Chance = new Chance(1), Settings = world.Surroundings.Settings,
            Account = new LMData(), Fleet = new FleetDataSaveLoad(), SaveGame = saved => written = saved.Game.BaseHeat,
        });
        Pass(game, 1000);

        Assert.Equal(218_000 + 1000, written, 6);
    }

    [Fact]
    public void Figures_stay_within_their_limits_and_nothing_breathes_without_air()
    {
        var game = world.Game();
        (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel, game.Biomass, game.Money) = (-5, 0, 500, -3, 70, -9);
        Pass(game, 1);
        Assert.Equal((0, 0, 0, 0, 0, 0), (game.BaseHeat, game.AirPressure, game.OxygenContent, game.BaseSeaLevel, game.Biomass, game.Money));
    }

    [Fact]
    public void A_sea_that_dries_up_ends_at_its_ground()
    {
        var game = world.Game();
        (game.BaseHeat, game.AirPressure, game.BaseSeaLevel) = (280_000, 100_000, 1);
        game.Effects.AddEntryWithEffects(game, "Drought", new LMDictionary("water", "-6000"));
        Pass(game, 1);
        Assert.Equal(0, game.SeaLevel());
    }

    [Fact]
    public void Life_is_told_of_every_time_it_comes_and_goes_but_paid_once()
    {
        var game = world.Game("Bacchus");
        game.AirPressure = 100_000;
        game.BaseHeat = 290_000 - game.NaturalHeatFromPressure();
        game.OxygenContent = 210_000;
        game.BaseSeaLevel = game.IdealSeaLevel;

        Pass(game, 1);
        game.OxygenContent = 0;
        Pass(game, 1);
        game.OxygenContent = 210_000;
        Pass(game, 1);

        Assert.Equal(["LP.10"], world.Delivered.Where(goods => goods.StartsWith("LP")));
        Assert.Equal(["LIFE TAKES ROOT", "BIOSPHERE COLLAPSE", "LIFE TAKES ROOT"],
            Titles(game).Where(title => title is "LIFE TAKES ROOT" or "BIOSPHERE COLLAPSE"));
    }

    [Fact]
    public void A_flood_leaves_beginners_a_world_to_go_on_with()
    {
        var game = world.Game();
        game.Difficulty = LMGameDifficulty.Beginner;
        (game.AirPressure, game.BaseHeat, game.BaseSeaLevel, world.Elevation) = (100_000, 295_400, game.ElevationRange, 0.8f);
        game.Cities.Add(new LMCity { Elevation = 2, Population = 10 });
        Pass(game, 1);
        Assert.Equal((1, 1), (game.Cities.Count, Math.Round(game.SeaLevel() / game.ElevationRange, 3)));

        game.Cities[0].Elevation = 0.8f;
        Pass(game, 1);
        Assert.Equal((0, 0.8), (game.Cities.Count, Math.Round(game.SeaLevel() / game.ElevationRange, 3)));
    }

    [Fact]
    public void A_beginners_sea_that_boils_away_leaves_as_much_water_as_there_was()
    {
        var game = world.Game();
        game.Difficulty = LMGameDifficulty.Beginner;
        (game.AirPressure, game.BaseHeat, game.BaseSeaLevel) = (100_000, 295_400, game.ElevationRange);
        var city = new LMCity { Elevation = 5, Population = 10 };
        city.Effects.AddEntryWithEffects(game, "Fire", new LMDictionary("heat", "3000000"));
        game.Cities.Add(city);
        Pass(game, 1);

        Assert.Equal((game.ElevationRange, 1), (game.BaseSeaLevel, game.Cities.Count));
    }

    [Fact]
    public void The_ground_is_asked_to_follow_lava_once_for_each_rise_and_says_itself_when_it_has()
    {
        var game = world.Game();
        foreach (var heat in new[] { 1_700_000, 1_710_000, 1_800_000 })
        {
            game.BaseHeat = heat;
            Pass(game, 1);
        }

        Assert.Equal(2, world.Posted.Count(name => name == "lava"));
        Assert.Equal(0, game.HighestLavaPercentage);
    }

    [Fact]
    public void A_new_version_advises_anew_and_old_points_move_to_the_account()
    {
        var game = world.Game();
        game.LatestVersion = "0.9";
        game.LumoraPoints = 7;
        game.CurrentMissions.Add(new LMMission());
        game.IncrementResources(0, 0);

        Assert.Equal(("1.0", 0, 107), (game.LatestVersion, game.LumoraPoints, world.Surroundings.Account.LumoraPoints));
        Assert.Empty(game.CurrentMissions);

        game.LumoraPoints = 7; // as in a copy from before
        game.IncrementResources(0, 0);
        Assert.Equal((0, 107), (game.LumoraPoints, world.Surroundings.Account.LumoraPoints));
    }

    private void Pass(LMGame game, int ticks)
    {
        world.Wait(2 * ticks);
        game.IncrementResourcesFromLast();
    }

    private static IEnumerable<string?> Titles(LMGame game) => game.NotificationHistory.Select(entry => entry.ValueForKey("title"));
}
