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
    public double MinePrice(LMMineResource resource) => newModulePrice() * ((int)resource + 1);

    /// <summary>In Lumora Points, for players who are short of credits.</summary>
    public static int MinePriceInPoints(LMMineResource resource) => (int)resource + 1;

    public MinePlacement CanPlaceMine(LMGame game, Deposit deposit)
    {
        if (deposit.Elevation < game.oceanTotalRatio()) return MinePlacement.UnderWater;
        if (deposit.Elevation < game.lavaRatio()) return MinePlacement.UnderLava;
        return modules.Exists(mine => IsNear(deposit.X, mine.x) && IsNear(deposit.Y, mine.y))
            ? MinePlacement.TooClose
            : MinePlacement.Allowed;
    }

    /// <summary>Pays for a mine and founds it, or changes nothing and says why.</summary>
    public Purchase EstablishMine(LMGame game, Deposit deposit, bool withLumoraPoints)
    {
        if (!game.outposts.Contains(this) || CanPlaceMine(game, deposit) != MinePlacement.Allowed) return Purchase.NotPossible;

        var (price, points) = (MinePrice(deposit.Resource), MinePriceInPoints(deposit.Resource));
        var canPay = withLumoraPoints
            ? game.Surroundings.Account.lumoraPoints >= points
            : Purse.ForConstruction(game).Charge(price);
        if (!canPay) return Purchase.TooExpensive;

        var quantity = LMMine.maxKgPerMine(game) * deposit.Richness;
        modules.Add(new LMMine(game, this, deposit.X, deposit.Y)
        {
            elevation = deposit.Elevation, resourceID = deposit.Resource, resourceScarcity = deposit.Richness,
            resourceQuantity = quantity, initialResourceQuantity = quantity,
        });

        var events = game.Surroundings.Events;
        events.LogCustom("Mine Built", new() { ["Resource Type"] = $"{deposit.Resource}" });
        events.AdjustTrackCustomEvent("orva.update", new()
        {
            ["action"] = "build_new_mine",
            ["item_name"] = $"{deposit.Resource}",
            [withLumoraPoints ? "lp" : "credits"] = withLumoraPoints ? -points : -(long)price,
        });

        if (withLumoraPoints) game.changeLumoraPoints(-points);
        else game.saveGame();
        return Purchase.Done;
    }

    private static bool IsNear(double a, double b) => Math.Abs((float)a - (float)b) < (float)MinMineRadius;
}
