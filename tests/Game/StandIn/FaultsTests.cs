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
        using var web = new Web();
        server.Faults.Set("/bridge/", Fault.Known[name] with { Times = 1 });

        var faulty = await Redeem("ann", outcome == WebOutcome.TimedOut ? 0.3 : 20);
        Assert.Equal((outcome, status), (faulty.Outcome, faulty.Status));
        Assert.Empty(server.Received.At(Faults.Elsewhere));

        // Only a lost answer has burnt the code.
        var next = await Redeem("bob", 20);
        Assert.Equal(name is "lost answer" or "half an answer" or "slow" ? "TakenBySomebodyElse" : "Gift", next.Text.Split('"')[3]);

        Task<WebAnswer> Redeem(string player, double seconds) => web.Post(
            $"{server.Address}bridge/redeem", [new("code", "MARS-7K2M-48DQ"), new("playerID", player)], TimeSpan.FromSeconds(seconds));
    }
}
