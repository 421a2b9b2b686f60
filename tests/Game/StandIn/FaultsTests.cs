using Oravine.Engine;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

public sealed class FaultsTests
{
    [Theory]
    [InlineData("silence", WebOutcome.TimedOut, 0)]
    [InlineData("slow", WebOutcome.TimedOut, 0)]
    [InlineData("error 500", WebOutcome.Refused, 500)]
    [InlineData("a hotel's login page", WebOutcome.Answered, 200)]
    [InlineData("somebody else's JSON", WebOutcome.Answered, 200)]
    [InlineData("an empty object", WebOutcome.Answered, 200)]
    [InlineData("an empty success", WebOutcome.Answered, 200)]
    [InlineData("redirection", WebOutcome.Refused, 307)]
    [InlineData("half an answer", WebOutcome.NoConnection, 0)]
    [InlineData("100 MB", WebOutcome.NoConnection, 0)]
    [InlineData("lost answer", WebOutcome.TimedOut, 0)]
    public async Task A_path_misbehaves_as_often_as_it_is_told_to(string name, WebOutcome outcome, int status)
    {
        using var server = new StandInServer();
        var time = new StandingTime();
        using var web = new Web(time: time);
        server.Faults.Set("/bridge/", Fault.Known[name] with { Times = 1 });

        var isDone = name is "lost answer" or "half an answer" or "slow"; // only its answer goes wrong
        var asking = Redeem("ann");
        if (outcome == WebOutcome.TimedOut)
        {
            Assert.True(SpinWait.SpinUntil(() => !server.Faults.All.Any() && server.Bridge.SpentCodes.Any() == isDone, TimeSpan.FromMinutes(1)));
            time.RunOut();
        }

        var faulty = await asking;
        Assert.Equal((outcome, status), (faulty.Outcome, faulty.Status));
        Assert.Empty(server.Received.At(Faults.Elsewhere));

        var next = await Redeem("bob");
        Assert.Equal(isDone ? "TakenBySomebodyElse" : "Gift", next.Text.Split('"')[3]);

        Task<WebAnswer> Redeem(string player) => web.Post(
            $"{server.Address}bridge/redeem", [new("code", "MARS-7K2M-48DQ"), new("playerID", player)], TimeSpan.FromSeconds(20));
    }

    /// <summary>Nobody loses his patience until all do.</summary>
    private sealed class StandingTime : TimeProvider
    {
        private readonly List<ITimer> limits = [];

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            var limit = base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, period);
            limits.Add(limit);
            return limit;
        }

        public void RunOut() => limits.ForEach(limit => limit.Change(TimeSpan.Zero, Timeout.InfiniteTimeSpan));
    }
}
