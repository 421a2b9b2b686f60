namespace Oravine.Model.Tests;

public class AdviceEventsTests
{
    [Fact]
    public void Tips_leave_out_what_the_player_knows_or_cannot_do()
    {
        const string Call = "Somebody is calling!", Cloud = "Your worlds can follow you", Victory = "Victory in Oravine";
        var world = new TestWorld();
        var game = world.Game();
        Assert.Equal([Call, Victory], Told());

        (game.VideosWatched, game.Independence, world.Surroundings.CouldUseCloud) = (5, 0.21, () => true);
        Assert.Equal([Cloud], Told());

        IEnumerable<string> Told()
        {
            var tips = Enumerable.Range(0, 500).Select(_ => RandomEvents.Named("otherDidYouKnowTips")!.Draw(game, world.Surroundings.Chance)!.Text).ToHashSet();
            return new[] { Call, Cloud, Victory }.Where(start => tips.Any(tip => tip.StartsWith(start)));
        }
    }
}
