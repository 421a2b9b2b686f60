namespace Oravine.Model;

/// <summary>
/// The wallet in the header, in thousands of credits. All games share it, and everything is paid from it. A world's own
/// money is what it has earned and nobody has fetched yet.
/// </summary>
public readonly record struct Purse(Surroundings Player)
{
    public static Purse Shared(LMGame game) => new(game.Surroundings);

    public double Balance => Player.Fleet.FleetData.TotalResources;

    public bool CanPay(double price) => price <= Balance;

    /// <summary>Pays in full or not at all.</summary>
    public bool Charge(double price)
    {
        if (!CanPay(price)) return false;

        Add(-price);
        return true;
    }

    /// <summary>What the guide asks for is never refused: it takes what is there. Calling it off gives back no more than that.</summary>
    /// <returns>What was paid, or nothing if the player is too poor.</returns>
    public double? Charge(double price, bool isLesson)
    {
        var paid = isLesson ? Math.Clamp(price, 0, Math.Max(0, Balance)) : price;
        return Charge(paid) ? paid : null;
    }

    /// <summary>Income that goes past the world's own money. The player's other computers hear of it.</summary>
    public void Earn(double amount)
    {
        Add(amount);
        if (amount is > 0 and < double.PositiveInfinity) Player.Fleet.FleetData.MoneyEarned += amount;
    }

    public void Add(double amount) => Player.Fleet.FleetData.TotalResources += amount;
}
