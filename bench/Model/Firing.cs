using BenchmarkDotNet.Attributes;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Bench;

/// <summary>Promised: it takes 1 ms at most to find out that none of twenty random events applies to a late game.</summary>
public class Firing
{
    private LMGame game = null!;

    [GlobalSetup]
    public void Settle()
    {
        var clock = new ManualClock(new DateTime(2030, 3, 1)); // no holiday
        game = LateGame.On(clock);
        game.Attach(new Surroundings
        {
            Clock = clock, Chance = new Chance(1), Settings = game.Surroundings.Settings, Account = game.Surroundings.Account,
            Fleet = game.Surroundings.Fleet, Screens = new GameScreen(),
        });
    }

    /// <summary>Each looks through the cities for a facility, and then finds the planet too cold to melt it.</summary>
    [Benchmark]
    public int TwentyDraws()
    {
        game.Eris.Events = [.. Enumerable.Repeat("disasterFacilityMelted", 20)];
        game.Eris.EventOccurence(game);
        return game.Eris.Events.Count;
    }

    private sealed class GameScreen : IScreens
    {
        public PlayersPlace Place => PlayersPlace.Planet;
        public bool IsInformationOpen => false;
        public void Show(Popup popup) => throw new InvalidOperationException("Nothing shall happen.");
        public void ShowGovernorCardReceipts() { }
        public void PostNotification(string name) { }
    }
}
