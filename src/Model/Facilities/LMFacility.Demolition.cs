namespace Oravine.Model;

// Switching off, and tearing down.
public sealed partial class LMFacility
{
    /// <summary>In thousands of credits, for each level and tier.</summary>
    private const int DemolitionCost = 100;

    public Price DemolitionPrice(LMGame game) => Price.Credits(DemolitionCost * DemolishPrice(game));

    public Purchase Demolish(LMGame game, Price? agreed = null)
    {
        if (City(game) is not { } city || !city.Facilities.Contains(this)) return Purchase.NotPossible;

        var price = DemolitionPrice(game);
        var answer = price.Pay(game, agreed);
        if (answer != Purchase.Done) return answer;

        RemoveFromCity(game);
        game.ReportDeal("demolish_facility", Type, price);
        game.SaveGame();
        return Purchase.Done;
    }

    public void SetDisabled(LMGame game, bool isDisabled)
    {
        IsDisabled = isDisabled;
        game.ReportDeal(isDisabled ? "disable_facility" : "enable_facility", Type);
        game.SaveGame();
    }
}
