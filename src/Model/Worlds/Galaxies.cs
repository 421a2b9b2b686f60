namespace Oravine.Model;

/// <summary>Which galaxies the player may enter. Once open, they stay so.</summary>
public sealed class Galaxies(Surroundings surroundings, ICustomer customer)
{
    /// <summary>Paid from the account, so it is the account that remembers them. The fleet's file may hear of it too late.</summary>
    private const string PaidKey = "LMUnlockedGalaxies";

    private FleetData Fleet => surroundings.Fleet.FleetData;

    public bool IsOpen(LMWorldBundle galaxy) =>
        Fleet.IsPurchaseSection.ElementAtOrDefault((int)galaxy) == 1
        || surroundings.Settings.LoadList(PaidKey)?.Contains(galaxy.ToString()) == true;

    public Price PriceOf(LMWorldBundle galaxy) => Price.Points(IsOpen(galaxy) ? 0 : galaxy.Rule()?.Price ?? 0);

    /// <summary>Pays and opens it, or changes nothing and says why. It needs no game in play.</summary>
    public Purchase Unlock(LMWorldBundle galaxy, Price agreed)
    {
        if (galaxy.Rule() is null || IsOpen(galaxy)) return Purchase.NotPossible;

        var price = PriceOf(galaxy);
        if (price.IsAbove(agreed)) return Purchase.PriceChanged;
        if (price.Amount > surroundings.Account.LumoraPoints) return Purchase.TooExpensive;

        surroundings.Settings.SaveTogether(() =>
        {
            surroundings.Settings.SaveListEntry(galaxy.ToString(), PaidKey);
            customer.ChangeLumoraPoints(-(int)price.Amount, wasPurchase: false, fromAds: false);
        });
        Open(galaxy);
        return Purchase.Done;
    }

    /// <summary>For nothing. Whoever gives it writes the account.</summary>
    public void Give(LMWorldBundle galaxy)
    {
        surroundings.Settings.SaveListEntry(galaxy.ToString(), PaidKey);
        Open(galaxy);
    }

    /// <summary>Whoever has begun a game on a world finds the way back to it.</summary>
    /// <returns>The part of the list in which the world stands; made-up worlds count with the first one.</returns>
    public int Admit(string planetName)
    {
        var galaxy = GalaxyRules.OfWorld(planetName)?.Id ?? LMWorldBundle.Terrestrial;
        if (!IsOpen(galaxy)) Open(galaxy);
        return (int)galaxy;
    }

    private void Open(LMWorldBundle galaxy)
    {
        Fleet.IsPurchaseSection[(int)galaxy] = 1;
        surroundings.Fleet.SaveByJson();
    }
}
