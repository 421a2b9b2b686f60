namespace Oravine.Model;

// What lies in the ground around an outpost.
public sealed partial class LMOutpost
{
    public static string ResourceMapFilename(LMGame game, LMMineResource resourceID, string siteID) =>
        $"ResourceDist_{siteID}_{(int)resourceID}_{game.GameID}.png";

    /// <summary>Made on the first visit, and again whenever its picture can't be read.</summary>
    public ResourceMap DistributionMapForResource(LMGame game, LMMineResource resourceID, IResourceMaps maps)
    {
        var file = ResourceMapFilename(game, resourceID, SiteID);
        if (maps.Read(file) is { Length: ResourceMap.Size * ResourceMap.Size } richness) return new ResourceMap(richness);

        var map = ResourceMap.Make(SiteID, resourceID);
        maps.Write(file, map.Richness);
        return map;
    }

    public static Price DemolitionPrice(LMMine mine) => Price.Credits(Math.Round(mine.DemolishPrice()));

    public Purchase Demolish(LMGame game, LMMine mine, IResourceMaps maps, Price? agreed = null)
    {
        if (!Modules.Contains(mine)) return Purchase.NotPossible;

        var price = DemolitionPrice(mine);
        var answer = price.Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        Modules.Remove(mine);
        game.ReportDeal("demolish_mine", mine.ResourceID, price);
        DepleteResources(game, mine, maps);
        game.SaveGame();
        return Purchase.Done;
    }

    public Price UpgradeAllPrice() => Price.Credits(UpgradableMines().Sum(mine => mine.UpgradePrice()));

    /// <summary>All or none.</summary>
    public Purchase UpgradeAll(LMGame game, Price? agreed = null)
    {
        if (UpgradeAllPrice().Refusal(game, agreed) is { } refusal) return refusal;

        foreach (var mine in UpgradableMines()) mine.Upgrade(game);
        return Purchase.Done;
    }

    /// <summary>For a mine that is given up: what it dug out is missing from then on.</summary>
    public void DepleteResources(LMGame game, LMMine mine, IResourceMaps maps)
    {
        if (mine.InitialResourceQuantity <= 0) return;

        var map = DistributionMapForResource(game, mine.ResourceID, maps);
        map.Deplete(mine.X, -mine.Y, (float)Math.Clamp(mine.ResourceQuantity / mine.InitialResourceQuantity, 0, 1));
        maps.Write(ResourceMapFilename(game, mine.ResourceID, SiteID), map.Richness);
    }

    /// <summary>The mean height, 0..1 of the planet's range, of a square on the outpost's own map.</summary>
    public double ElevationOf(LMGame game, double left, double top, double side)
    {
        const int Points = 3;
        var area = ViewArea(game);
        var sum = 0.0;
        for (var i = 0; i < Points * Points; i++)
        {
            var (across, down) = (left + side * (i % Points + 0.5) / Points, top + side * (i / Points + 0.5) / Points);
            sum += ElevationForXPositionAndYPosition(area.Left + across * area.Width, area.Top + down * area.Height, game);
        }

        return sum / (Points * Points);
    }
}
