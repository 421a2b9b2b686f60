using Oravine.Core;

namespace Oravine.Model;

/// <summary>What something costs: thousands of credits from the shared wallet, or Lumora Points.</summary>
public readonly record struct Price(double Amount, bool IsInPoints)
{
    public static readonly Price Free = new(0, false);

    public static Price Credits(double thousands) => new(thousands, false);
    public static Price Points(int points) => new(points, true);

    public double Balance(LMGame game) => Balance(game.Surroundings);
    public double Balance(Surroundings player) => IsInPoints ? player.Account.LumoraPoints : new Purse(player).Balance;

    public bool CanBePaid(LMGame game) => Amount <= Balance(game);

    /// <summary>What has become cheaper may be had without another word.</summary>
    public bool IsAbove(Price agreed) => IsInPoints != agreed.IsInPoints || Amount > agreed.Amount;

    /// <summary>Why it can't be paid now. None when it can.</summary>
    /// <param name="agreed">What the player has read, if he was asked.</param>
    public Purchase? Refusal(LMGame game, Price? agreed) =>
        agreed is { } read && IsAbove(read) ? Purchase.PriceChanged
        : CanBePaid(game) ? null
        : Purchase.TooExpensive;

    /// <summary>Pays in full or not at all.</summary>
    /// <param name="agreed">What the player has read, if he was asked.</param>
    public Purchase Pay(LMGame game, Price? agreed = null)
    {
        if (Refusal(game, agreed) is { } refusal) return refusal;

        if (IsInPoints) game.ChangeLumoraPoints(-(int)Amount, saveGame: false);
        else Purse.Shared(game).Add(-Amount);
        return Purchase.Done;
    }

    /// <summary>As the player reads it.</summary>
    public override string ToString() => TextOf(Amount);

    /// <summary>An amount of the same kind.</summary>
    public string TextOf(double amount) => IsInPoints
        ? LMLocalization.StringForKey(amount == 1 ? "%@ Lumora Point" : "%@ Lumora Points", NumberText.Of(amount))
        : LMConstants.LMFormatCurrency(amount);
}
