using Oravine.Core;

namespace Oravine.Model;

/// <summary>Work that was paid for when it began: it can be finished at once for points, or called off for a part of its price.</summary>
public readonly record struct PaidTimer(double Price, double SecondsLeft, double Seconds)
{
    public PaidTimer(double price, TRCountdown countdown)
        : this(price, countdown.IsActive() ? countdown.SecondsLeft() : 0, countdown.TimeInterval) { }

    /// <summary>What calling it off gives back.</summary>
    public double Refund => Seconds > 0 ? Price * Math.Clamp(SecondsLeft / Seconds, 0, 1) : 0;

    /// <summary>In points, one for each interval begun. The tutorial hurries for free.</summary>
    public int HurryCost(LMGame game)
    {
        if (!game.HasCompletedTutorial) return 0;

        var points = OVRemoteResources.Instance.LumoraPoints;
        var interval = game.Difficulty == LMGameDifficulty.Expert
            ? points.ExpertTimeInterval
            : points.NormalTimeInterval;
        return (int)MathF.Ceiling((float)SecondsLeft / interval);
    }

    public Price HurryPrice(LMGame game) => Model.Price.Points(HurryCost(game));

    public bool CanHurry(LMGame game) => game.Surroundings.Account.LumoraPoints >= HurryCost(game);
}
