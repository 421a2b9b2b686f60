namespace Oravine.Model.Tests;

public class MissionBookTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void The_pinned_mission_is_found_again_after_a_load_and_let_go()
    {
        var game = world.Game();
        game.AddMission(new LMMission(game, "", LMMissionType.ConstructCity, 0, 1));
        Assert.False(new MissionBook(game).CanPin);

        game.AddMission(new LMMission(game, "", LMMissionType.ChangePressure, 510, 1510));
        new MissionBook(game).TogglePin(game.CurrentMissions[1]);
        game = world.Reopened(world.Saved[^1].Game);

        var book = new MissionBook(game);
        Assert.Same(book.Current.First(), book.Pinned);
        Assert.Equal(("10% Complete", "610 / 1,510"), (book.StateOf(book.Pinned!), book.Pinned!.ProgressString(game)));
        Assert.Equal("+20,000\u00A0Credits", book.Pinned.RewardString());

        book.TogglePin(book.Pinned);
        Assert.Null(book.Pinned);
    }

    [Theory]
    [InlineData(false, 0.25)]
    [InlineData(true, 0)]
    public void A_faction_counts_what_the_player_owns_and_an_event_what_its_world_earns(bool isEvent, double progress)
    {
        var game = world.Game();
        game.IsLTE = isEvent;
        (game.Money, world.Surroundings.Fleet.FleetData.TotalResources) = (0, 250_000);

        Assert.Equal(progress, new LMMission(game, "", LMMissionType.ChangeCredits, 0, 1_000_000).PercentComplete(game));
    }
}
