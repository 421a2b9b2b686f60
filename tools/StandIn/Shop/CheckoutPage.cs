/*
 * Builds the checkout page from an order: a table row for each line, the total, and an ending that
 * depends on the order's state. It only reads the order; the buttons post the wish for a new state
 * back.
 */
namespace Oravine.StandIn;

/// <summary>What the player's browser shows of an order.</summary>
internal static class CheckoutPage
{
    public static IResult Of(ShopOrder order)
    {
        // A line knows only its variant, so the product is found by searching for the one that
        // contains it.
        var lines = string.Concat(
            from line in order.Lines
            let variant = Shop.Variants[line.Variant]
            let product = Merchandise.Products.First(product => product.Variants.Contains(variant))
            select $"""
                <tr><td><img src="/shop/images/{variant.ID}.png?width=96" alt="">
                <td>{Html.Text(product.Title.English)}<br><small>{Html.Text(variant.Title.English)}</small>
                <td>{line.Quantity} × ${Shop.Price(variant.Dollars)}
                """);
        // Only an open order offers buttons. The form has no action and so posts to the page's own
        // address, with "as" holding the name of an OrderState.
        var end = order.State switch
        {
            OrderState.Open => """
                <form method="post">
                <button name="as" value="Paid">Pay</button>
                <button name="as" value="Cancelled">Cancel</button>
                <button name="as" value="Failed">Have the card declined</button>
                </form>
                """,
            OrderState.Paid => "<p>Thank you! You may go back to the game.</p>",
            OrderState.Cancelled => "<p>Cancelled. You may go back to the game.</p>",
            _ => "<p>The card was declined.</p>",
        };
        return Html.Page("Checkout", $"""
            <table>{lines}</table>
            <p>Total: <b>${Shop.Price(order.Dollars)}</b></p>
            <p>No real money is asked for here.</p>
            {end}
            """);
    }
}
