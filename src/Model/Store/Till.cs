namespace Oravine.Model;

/// <summary>Where points are spent.</summary>
public static class Till
{
    /// <summary>
    /// Takes the price and hands over the goods, or changes nothing and says why. One write of the account holds both, so that no
    /// crash falls between them.
    /// </summary>
    /// <param name="agreed">What the player has read.</param>
    public static Purchase Sell(this LMGame game, Price price, Price agreed, Action deliver)
    {
        var result = Purchase.Done;
        game.Surroundings.Settings.SaveTogether(() =>
        {
            result = price.Pay(game, agreed);
            if (result != Purchase.Done) return;

            deliver();
            game.SaveGame();
        });
        return result;
    }
}
