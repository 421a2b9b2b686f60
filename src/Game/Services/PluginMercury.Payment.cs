using System.Collections.Immutable;

namespace Oravine.Game;

public enum PaymentEnd
{
    Paid,
    CalledOff,

    /// <summary>Nothing was charged.</summary>
    Failed,

    /// <summary>It costs something else by now. Nothing was charged.</summary>
    PriceChanged,

    /// <summary>It may have been charged all the same.</summary>
    NoAnswer,
}

/// <summary>Says that money was taken, and for what.</summary>
public sealed record PaidReceipt(string Receipt, string Product);

/// <param name="Receipts">What is to be handed over.</param>
public sealed record Payment(PaymentEnd End, params ImmutableArray<PaidReceipt> Receipts);

// Real money, and pictures for friends.
public partial class PluginMercury
{
    public virtual bool TakesPayment => false;
    public virtual bool SharesPictures => false;

    /// <summary>As they are to be read, by the products' ids. None when there is no answer.</summary>
    public virtual Task<ImmutableDictionary<string, string>?> Prices() => Task.FromResult<ImmutableDictionary<string, string>?>(null);

    /// <param name="price">What the player has agreed to.</param>
    public virtual Task<Payment> Pay(string product, string price) => Task.FromResult(new Payment(PaymentEnd.Failed));

    /// <summary>What was paid for and not delivered yet. None when there is no answer.</summary>
    /// <param name="player">Who has paid, by the id he had then.</param>
    public virtual Task<ImmutableArray<PaidReceipt>?> Paid(string player) => Task.FromResult<ImmutableArray<PaidReceipt>?>(null);

    /// <summary>The player has his goods. Until this is heard, they count as owed.</summary>
    public virtual Task<bool> Delivered(string receipt) => Task.FromResult(false);

    /// <param name="picture">A PNG file.</param>
    /// <returns>Whether a friend can see it now.</returns>
    public virtual Task<bool> ShareGame(byte[] picture) => Task.FromResult(false);
}
