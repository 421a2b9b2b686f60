using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>One product: its picture on the left, on the right what it is and in which variants it can be had.</summary>
internal sealed class ProductPanel(ShopPictures pictures) : Component
{
    private const float Margin = 12, PicturePart = 0.42f, TitleHeight = 30, VariantHeight = 28, ButtonHeight = 34;

    /// <summary>Of the page's height; further ones are found by scrolling.</summary>
    private const float VariantsPart = 0.37f;

    private static readonly Lettering Title = new("Montserrat-Light", 20);

    private ShopVariant chosen = null!;

    public event Action<ShopProduct, ShopVariant>? AddToCart;

    public void Show(ShopProduct product)
    {
        UIKit.DestroyAllChildren(Node);
        var side = Length.Min(Frame.Height - 2 * Margin, Frame.Width * PicturePart);
        var picturePlace = new Area(Margin, (Frame.Height - side) / 2, side, side);
        Node? frame = null;
        Choose(product.Variants[0]);

        var (left, foot) = (side + 2 * Margin, Frame.Height - Margin - ButtonHeight);
        var width = Frame.Width - left - Margin;
        ShopLook.AddName(product.Title, Title, new(left, Margin, width, TitleHeight), Node);

        var inView = Length.Min(product.Variants.Count, Length.Floor(Frame.Height * VariantsPart / (VariantHeight + TableView.Gap)));
        var variantsTop = foot - Margin - inView * (VariantHeight + TableView.Gap) + TableView.Gap;
        RowsTable.Add(new(left, variantsTop, width, foot - Margin - variantsTop), Node, () => [[.. product.Variants.Select(Row)]]);

        var text = Prefabs.ScrollTextView(Node);
        var textTop = Margin + TitleHeight + 4;
        UIKit.SetToRect(left, textTop, width, variantsTop - Margin - textTop, text.Node);
        (text.Label.IsPlain, text.Label.Text, text.Label.Colour) = (true, product.Description, LMColors.LMColorBlueGlow);

        var button = UIKit.AddLMButton(left, foot, width, ButtonHeight, Node);
        button.Text = StringForKey("Add to Cart");
        button.Clicked += () => AddToCart?.Invoke(product, chosen);

        void Choose(ShopVariant variant)
        {
            chosen = variant;
            frame?.Destroy(); // and with it what comes too late
            var picture = ShopLook.AddPicturePlace(picturePlace, Node);
            frame = picture.Node.Parent;
            pictures.Show(variant.Image, ShopPictures.Large, picture);
        }

        ListRow Row(ShopVariant variant) => new(variant.Title)
        {
            Key = variant.ID,
            Length = VariantHeight,
            Figure = () => ShopVariant.Written(variant.Dollars),
            IsChosen = () => variant == chosen,
            Tapped = () => Choose(variant),
        };
    }
}
