using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Leads the player to the page on which he pays, and asks the shop what has come of it.</summary>
internal sealed class Checkout(Storefront shop, ShopNotice notice) : Component
{
    private const double SecondsBetweenQuestions = 3;

    private Routine? ordering;

    /// <summary>He has paid.</summary>
    public event Action? Ordered;

    public event Action? ReturnToCart;

    /// <summary>An earlier order is forgotten. This one is followed as long as the shop is open, wherever the player looks meanwhile.</summary>
    public void Begin(ShopCart cart)
    {
        ordering?.Stop();
        Cancel(nameof(Follow));
        notice.ShowLoading(Back());
        ordering = this.Await(shop.Order(cart.Lines), order =>
        {
            if (order is null) RenderError(StringForKey("The shop could not take your order. Nothing has been charged."));
            else if (notice.Node.IsOn) Lead(order);
        });
    }

    private void Lead(ShopOrder order)
    {
        var isOpen = shop.OpenPage(order.Page);
        ShowWay();
        Follow(order, ShowWay);

        void ShowWay()
        {
            if (isOpen)
            {
                notice.ShowCart(StringForKey("Please pay on the page that has opened in your browser. Then come back here."),
                    Back(), (StringForKey("Open Page Again"), () => shop.OpenPage(order.Page)));
            }
            else
            {
                notice.ShowCart($"{StringForKey("Your browser could not be opened. This is the page on which you can pay:")}\n{order.Page}",
                    Back(), (StringForKey("Copy Address"), () => Clipboard.Text = order.Page));
            }
        }
    }

    /// <param name="showWay">Tells the player again what to do, once the shop answers after a silence.</param>
    private void Follow(ShopOrder order, Action showWay, bool wasSilent = false) => After(SecondsBetweenQuestions, () =>
        ordering = this.Await(shop.Follow(order), now =>
        {
            switch (now?.Progress)
            {
                case ShopOrderState.Paid:
                    Ordered?.Invoke();
                    return;
                case ShopOrderState.Cancelled:
                    RenderError(StringForKey("The order was cancelled. Your cart is as it was."));
                    return;
                case ShopOrderState.Failed:
                    RenderError($"{StringForKey("The payment failed.")}\n{now.Fault}");
                    return;
                case null when !wasSilent:
                    RenderError(StringForKey("The shop doesn't answer at the moment. Your browser shows whether your order is complete."));
                    break;
                case ShopOrderState.Open when wasSilent:
                    showWay();
                    break;
            }

            Follow(order, showWay, wasSilent: now is null);
        }), nameof(Follow));

    private void RenderError(string text) => notice.ShowError(text, Back());

    private (string Caption, Action Tapped) Back() => (StringForKey("Back to Cart"), () => ReturnToCart?.Invoke());
}
