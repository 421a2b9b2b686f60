namespace Oravine.Model;

public enum Purchase { Done, TooExpensive, NotPossible }

/// <summary>Where credits come from, in thousands: the game's own money, or the wallet that all games share.</summary>
public readonly record struct Purse(LMGame Game, bool IsShared)
{
    public static Purse Shared(LMGame game) => new(game, IsShared: true);

    /// <summary>During the tutorial, construction is paid from the game's own money.</summary>
    public static Purse ForConstruction(LMGame game) => new(game, IsShared: game.HasCompletedTutorial);

    public double Balance => IsShared ? Game.Surroundings.Fleet.FleetData.TotalResources : Game.Money;

    public bool CanPay(double price) => price <= Balance;

    /// <summary>Pays in full or not at all.</summary>
    public bool Charge(double price)
    {
        if (!CanPay(price)) return false;

        Refund(-price);
        return true;
    }

    public void Refund(double amount)
    {
        if (IsShared) Game.Surroundings.Fleet.FleetData.TotalResources += amount;
        else Game.Money += amount;
    }
}
