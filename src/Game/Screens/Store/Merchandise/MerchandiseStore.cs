using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The makers' merchandise: a list of goods, a page for each, and a cart, which is forgotten when the player leaves.</summary>
public sealed class MerchandiseStore(Storefront shop) : ViewController, IHearsBack
{
    private const float Margin = 10, HeaderHeight = 44, PageTop = 42, PageGap = 8, ChooserTop = 8, ChooserWidth = 150, ChooserHeight = 26;
    private const float CartSide = 44, CartSignSize = 20, BadgeHeight = 13, BadgeWidth = 13, WideBadgeWidth = 19;

    private static readonly Drawing BadgeGround = Shapes.Disc(
        new Glass("Shop_Badge", LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow));

    private static readonly Lettering BadgeFigure = new("Montserrat-Regular", 8.5f);

    private readonly ShopCart cart = new();
    private CollectionChooser chooser = null!;
    private TRButton back = null!, viewCart = null!;
    private ProductsPanel products = null!;
    private ProductPanel product = null!;
    private CartPanel cartPanel = null!;
    private ShopNotice emptyCart = null!, order = null!;
    private Checkout checkout = null!;

    public bool OnBack()
    {
        if (chooser.IsOpen) chooser.Close();
        else if (order.Node.IsOn) ShowCart();
        else if (products.Node.IsOn) Close();
        else ShowPanel(products);
        return true;
    }

    protected override void OnStarted()
    {
        var pictures = new ShopPictures(shop);
        products = AddPanel(new ProductsPanel(shop, pictures));
        products.ShowProduct += chosen =>
        {
            ShowPanel(product);
            product.Show(chosen);
        };

        product = AddPanel(new ProductPanel(pictures));
        product.AddToCart += cart.Add;

        cartPanel = AddPanel(new CartPanel(cart, pictures));
        cartPanel.ReturnToProducts += () => ShowPanel(products);
        cartPanel.Checkout += Order;
        emptyCart = AddPanel(new ShopNotice());
        emptyCart.ShowCart(StringForKey("Your cart is empty."), (StringForKey("Continue Shopping"), () => ShowPanel(products)));

        order = AddPanel(new ShopNotice());
        checkout = Node.Add(new Checkout(shop, order));
        checkout.ReturnToCart += ShowCart;
        checkout.Ordered += Thank;

        AddHeader();
        cart.Changed += ShowCart;
        ShowPanel(products);
    }

    private void AddHeader()
    {
        var width = SafeArea.Width();
        var room = width - 2 * (Margin + ChooserWidth);
        var title = UIKit.AddLabel((width - room) / 2, 0, room, HeaderHeight, SafeArea);
        Lettering.ScreenTitle.SetOn(title);
        (title.Text, title.Colour, title.TakesTouches) = (StringForKey("Oravine Merch"), Tint.White, false);

        var place = SafeArea.AddChild("CollectionChooser");
        UIKit.SetToRect(Margin, ChooserTop, ChooserWidth, ChooserHeight, place);
        chooser = place.Add(new CollectionChooser(products));
        back = Roads.AddBackButton(SafeArea, () => OnBack());
        var close = Roads.AddCloseButton(SafeArea, Close);
        viewCart = UIKit.AddIconButton(close.Node.Left() - CartSide, 0, CartSide, "Purchase", CartSignSize, SafeArea);
        viewCart.Node.Name = "ViewCart";
        viewCart.Clicked += ShowCart;
        AddBadge(viewCart.Node);
    }

    private void AddBadge(Node cartSign)
    {
        var badge = UIKit.AddDrawing(BadgeGround, CartSide / 2 + 3, 5, BadgeWidth, BadgeHeight, cartSign);
        var figure = ShopLook.AddText("", BadgeFigure, Tint.Black, new Rect(0, 0, BadgeWidth, BadgeHeight), Align.Centre, badge.Node);
        cart.Changed += Refresh;
        Refresh();

        void Refresh()
        {
            badge.Node.IsOn = cart.Count > 0;
            badge.Node.SetWidth(cart.Count < 10 ? BadgeWidth : WideBadgeWidth);
            figure.Node.SetWidth(badge.Node.Width());
            figure.Text = NumberText.Of(cart.Count);
        }
    }

    private T AddPanel<T>(T panel) where T : Component
    {
        var page = UIKit.AddDrawing(ShopLook.Page,
            Margin, PageTop, SafeArea.Width() - 2 * Margin, SafeArea.Height() - PageTop - PageGap, SafeArea);
        page.Node.Name = typeof(T).Name;
        return page.Node.Add(panel);
    }

    private void ShowPanel(Component panel)
    {
        foreach (var page in new Component[] { products, product, cartPanel, emptyCart, order }) page.Node.IsOn = page == panel;
        chooser.Node.IsOn = panel == products;
        back.Node.IsOn = panel != products;
        viewCart.Node.IsOn = panel == products || panel == product;
    }

    private void ShowCart() => ShowPanel(cart.Count > 0 ? cartPanel : emptyCart);

    private void Order()
    {
        ShowPanel(order);
        checkout.Begin(cart);
    }

    private void Thank()
    {
        Close();
        Stage.Show(new Popup(StringForKey("Order Complete"), StringForKey("Thank you! The shop will write to you when your goods are on their way."), "Purchase")
        {
            IsGoodNews = true,
        });
    }

    private void Close() => Stage.ShowStore(StorePage.Credits);
}
