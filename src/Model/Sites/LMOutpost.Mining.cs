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
    /// <summary>What a mine costs in credits, whatever the player has.</summary>
    public Price MineCredits(LMMineResource resource) => Price.Credits(NewModulePrice() * ((int)resource + 1));

    /// <summary>In credits, or in points for those who are short of them.</summary>
    public Price MinePrice(LMGame game, LMMineResource resource)
    {
        var credits = MineCredits(resource);
        return credits.CanBePaid(game) || Lessons.IsMine(game) ? credits : Price.Points((int)resource + 1);
    }

    public MinePlacement CanPlaceMine(LMGame game, Deposit deposit)
    {
        if (deposit.Elevation < game.OceanTotalRatio()) return MinePlacement.UnderWater;
        if (deposit.Elevation < game.LavaRatio()) return MinePlacement.UnderLava;
        return Modules.Exists(mine => IsNear(deposit.X, mine.X) && IsNear(deposit.Y, mine.Y))
            ? MinePlacement.TooClose
            : MinePlacement.Allowed;
    }

    /// <summary>Pays for a mine and founds it, or changes nothing and says why.</summary>
    public Purchase EstablishMine(LMGame game, Deposit deposit, Price? agreed = null)
    {
        if (!game.Outposts.Contains(this) || CanPlaceMine(game, deposit) != MinePlacement.Allowed) return Purchase.NotPossible;

        var price = MinePrice(game, deposit.Resource);
        if (Lessons.IsMine(game)) Purse.Shared(game).Charge(price.Amount, isLesson: true);
        else if (price.Pay(game, agreed) is not Purchase.Done and var refusal) return refusal;

        var quantity = LMMine.MaxKgPerMine(game) * deposit.Richness;
        Modules.Add(new LMMine(game, this, deposit.X, deposit.Y)
        {
            Elevation = deposit.Elevation, ResourceID = deposit.Resource, ResourceScarcity = deposit.Richness,
            ResourceQuantity = quantity, InitialResourceQuantity = quantity,
        });

        game.Surroundings.Events.LogCustom("Mine Built", new() { ["Resource Type"] = $"{deposit.Resource}" });
        game.ReportDeal("build_new_mine", deposit.Resource, price);
        game.SaveGame();
        return Purchase.Done;
    }

    private static bool IsNear(double a, double b) => Math.Abs((float)a - (float)b) < (float)MinMineRadius;
}
