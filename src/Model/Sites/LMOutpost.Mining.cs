using static Oravine.Core.LMConstants;

namespace Oravine.Model;

public enum MinePlacement { Allowed, Unclear, UnderWater, UnderLava, TooClose }

/// <summary>A spot for a mine as the scanner has found it, with the mine's own coordinates.</summary>
/// <param name="Elevation">Of the planet's height range.</param>
/// <param name="Richness">0..1.</param>
public sealed record Deposit(LMMineResource Resource, double X, double Y, double Elevation, double Richness);

// Founding mines.
public sealed partial class LMOutpost
{
    /// <summary>In thousands of credits.</summary>
    public double MinePrice(LMMineResource resource) => NewModulePrice() * ((int)resource + 1);

    /// <summary>In Lumora Points, for players who are short of credits.</summary>
    public static int MinePriceInPoints(LMMineResource resource) => (int)resource + 1;

    public MinePlacement CanPlaceMine(LMGame game, Deposit deposit)
    {
        if (deposit.Elevation < game.OceanTotalRatio()) return MinePlacement.UnderWater;
        if (deposit.Elevation < game.LavaRatio()) return MinePlacement.UnderLava;
        return Modules.Exists(mine => IsNear(deposit.X, mine.X) && IsNear(deposit.Y, mine.Y))
            ? MinePlacement.TooClose
            : MinePlacement.Allowed;
    }

    /// <summary>Pays for a mine and founds it, or changes nothing and says why.</summary>
    public Purchase EstablishMine(LMGame game, Deposit deposit, bool withLumoraPoints)
    {
        if (!game.Outposts.Contains(this) || CanPlaceMine(game, deposit) != MinePlacement.Allowed) return Purchase.NotPossible;

        var (price, points) = (MinePrice(deposit.Resource), MinePriceInPoints(deposit.Resource));
        var canPay = withLumoraPoints
            ? game.Surroundings.Account.LumoraPoints >= points
            : Purse.Shared(game).Charge(price, Lessons.IsMine(game)) is not null;
        if (!canPay) return Purchase.TooExpensive;

        var quantity = LMMine.MaxKgPerMine(game) * deposit.Richness;
        Modules.Add(new LMMine(game, this, deposit.X, deposit.Y)
        {
            Elevation = deposit.Elevation, ResourceID = deposit.Resource, ResourceScarcity = deposit.Richness,
            ResourceQuantity = quantity, InitialResourceQuantity = quantity,
        });

        var events = game.Surroundings.Events;
        events.LogCustom("Mine Built", new() { ["Resource Type"] = $"{deposit.Resource}" });
        events.AdjustTrackCustomEvent("orva.update", new()
        {
            ["action"] = "build_new_mine",
            ["item_name"] = $"{deposit.Resource}",
            [withLumoraPoints ? "lp" : "credits"] = withLumoraPoints ? -points : -(long)price,
        });

        if (withLumoraPoints) game.ChangeLumoraPoints(-points);
        else game.SaveGame();
        return Purchase.Done;
    }

    private static bool IsNear(double a, double b) => Math.Abs((float)a - (float)b) < (float)MinMineRadius;
}
