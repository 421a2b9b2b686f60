using System.Numerics;

namespace Oravine.Game.Tests;

/// <summary>Films of a publisher's program that may never say how they ended.</summary>
[Collection("Languages")]
public sealed class RewardFilmsTests : IDisposable
{
    private readonly OpenGameScreen game = new();
    private readonly Publisher publisher = new();
    private readonly List<string> heard = [];

    public RewardFilmsTests()
    {
        game.StopDays();
        game.App.Services.Online.Bridge = publisher;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Whoever_is_back_at_the_game_long_after_a_film_can_see_another()
    {
        Watch("first");
        game.Hand.Wait(60);
        MoveHand();
        Watch("too early");
        Assert.Equal(["too early: False"], heard);

        game.Hand.Wait(150);
        MoveHand();
        Watch("second");
        publisher.End(film: 0);
        publisher.End(film: 1);
        game.Hand.Wait(0.1);
        Assert.Equal(["too early: False", "first: False", "second: True"], heard);
    }

    [Fact]
    public void Nobody_is_hurried_who_has_not_come_back_from_his_film()
    {
        Watch("film");
        game.Hand.Wait(1200);
        Assert.Empty(heard);

        publisher.End(film: 0);
        MoveHand();
        Assert.Equal(["film: True"], heard);
    }

    private void Watch(string film) => game.App.Services.Surroundings.Films.Play(isSeen => heard.Add($"{film}: {isSeen}"));

    private void MoveHand()
    {
        game.Stage.Input.ReportMove(new Vector2(100 + heard.Count, 100));
        game.Hand.Wait(0.2);
    }

    private sealed class Publisher : PluginMercury
    {
        private readonly List<TaskCompletionSource<bool>> films = [];

        public override bool ShowsVideos => true;

        public override Task<bool> ActiveRewardVideo()
        {
            films.Add(new());
            return films[^1].Task;
        }

        public void End(int film) => films[film].SetResult(true);
    }
}
