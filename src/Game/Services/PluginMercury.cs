namespace Oravine.Game;

/// <summary>How a code was answered.</summary>
public enum Redeemed
{
    /// <summary>It brings a gift. Whoever asks again gets the same answer.</summary>
    Gift,
    Unknown,
    TakenBySomebodyElse,
    NoAnswer,
}

/// <param name="Bag">The number of the gift bag.</param>
public sealed record Redemption(Redeemed Answer, int Bag = 0);

/// <summary>
/// The publisher's program on this computer, where there is one. Whoever asks it for something waits for the answer; what it can't do
/// isn't offered to the player.
/// </summary>
public partial class PluginMercury
{
    public virtual bool ShowsVideos => false;
    public virtual bool TakesCodes => false;

    /// <summary>Plays a film for which the player is rewarded.</summary>
    /// <returns>Whether it was seen to its end.</returns>
    public virtual Task<bool> ActiveRewardVideo() => Task.FromResult(false);

    /// <param name="player">Who has it, by the id he had when he first asked.</param>
    public virtual Task<Redemption> Redeem(string code, string player) => Task.FromResult(new Redemption(Redeemed.NoAnswer));
}
