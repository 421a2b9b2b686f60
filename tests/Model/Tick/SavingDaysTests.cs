using Oravine.Core;

namespace Oravine.Model.Tests;

public class SavingDaysTests
{
    private readonly TestWorld world = new();

    public static readonly TheoryData<string, Action<LMGame>> Happenings = new()
    {
        { "an action that saves", game => game.SaveGame() },
        { "a line in the log", game => game.AddHistoryEntry("A comet", "It passed by.") },
        { "a popup", game => game.Surroundings.Screens.Show(new Popup("A comet", "It passed by.")) },
        { "a notice", game => game.Surroundings.Notices.Show(new Popup("A comet", "It passed by."), isTinted: false) },
    };

    /// <summary>The longer the event log, the longer the file.</summary>
    [Theory]
    [InlineData(0, 30)]
    [InlineData(5000, 430)]
    public void Bare_days_are_written_as_often_as_the_file_is_long(int entries, int seconds)
    {
        var game = Settled();
        for (var i = 0; i < entries; i++) game.AddHistoryEntry("A comet", "It passed by.");
        Pass(game, ticks: seconds / 2 - 1);
        Assert.Empty(world.Saved);

        Pass(game, ticks: 2);
        Assert.Single(world.Saved);

        game.Paused = true;
        Pass(game, ticks: 100);
        Assert.Equal(2, world.Saved.Count);
    }

    [Theory]
    [MemberData(nameof(Happenings))]
    public void What_happened_is_written_at_once_with_the_whole_day(string _, Action<LMGame> happens)
    {
        var game = Settled();
        game.TrappistTimer = new TRCountdown(2, () =>
        {
            happens(game);
            happens(game);
            game.Effects.AddEntryWithEffects(game, "Comet", new LMDictionary("pressure", "30000"));
        }, inputRepeats: false);
        game.TrappistTimer.StartCountdown();
        Pass(game, ticks: 1);

        Assert.Equal(1610, game.AirPressure, 6);
        Assert.Equal(game.AirPressureRatio(), world.Saved.Single().AtmosphereLevel);
        Pass(game, ticks: 1);
        Assert.Single(world.Saved);
    }

    [Fact]
    public void A_day_that_fails_does_not_end_saving()
    {
        var game = Settled();
        game.TrappistTimer = new TRCountdown(2, () => throw new InvalidOperationException("A fault in a rule"), inputRepeats: false);
        game.TrappistTimer.StartCountdown();
        Assert.Throws<InvalidOperationException>(() => Pass(game, ticks: 1));

        game.SaveGame();
        Assert.Single(world.Saved);
    }

    [Theory]
    [InlineData(double.NaN)]
    [InlineData(double.PositiveInfinity)]
    public void A_formula_that_fails_costs_no_planet(double result)
    {
        var game = Settled();
        var water = game.BaseSeaLevel;
        (game.BaseSeaLevel, game.BaseHeat) = (result, game.BaseHeat + 1);
        var heat = game.BaseHeat;
        game.SaveGame();

        Assert.Equal((water, heat), (game.BaseSeaLevel, game.BaseHeat));
    }

    /// <summary>A game that has just been saved, and whose next days bring nothing new.</summary>
    private LMGame Settled()
    {
        var game = world.Game();
        Pass(game, ticks: 2);
        game.SaveGame();
        world.Saved.Clear();
        return game;
    }

    private void Pass(LMGame game, int ticks)
    {
        for (var i = 0; i < ticks; i++)
        {
            world.Wait(2);
            game.IncrementResourcesFromLast();
        }
    }
}
