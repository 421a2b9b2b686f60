namespace Oravine.Game;

// Films are our own and show the planet in play, codes are asked for at the server.
public sealed partial class DevelopmentMercury
{
    public override bool ShowsVideos => online.IsAllowed && AppDelegate.Instance.CurrentGame is not null;
    public override bool TakesCodes => online.IsAllowed;

    public override Task<bool> ActiveRewardVideo() => AppDelegate.Instance.Stage.PlayFilmForReward();

    public override async Task<Redemption> Redeem(string code, string player)
    {
        var answer = await AskAs<RedeemAnswer>(player, "redeem", new KeyValuePair<string, string>("code", code)).ConfigureAwait(false);
        return answer switch
        {
            { Answer: "Gift", Bag: > 0 } => new Redemption(Redeemed.Gift, answer.Bag),
            { Answer: "Unknown" } => new Redemption(Redeemed.Unknown),
            { Answer: "TakenBySomebodyElse" } => new Redemption(Redeemed.TakenBySomebodyElse),
            _ => new Redemption(Redeemed.NoAnswer),
        };
    }

    private sealed record RedeemAnswer(string Answer = "", int Bag = 0);
}
