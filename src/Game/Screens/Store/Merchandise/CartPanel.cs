using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the player is about to order, with the way to the checkout at its foot.</summary>
internal sealed class CartPanel(ShopCart cart, ShopPictures pictures) : Component
{
    private const float Margin = 12, RowHeight = 56, PictureSize = 48, TextLeft = PictureSize + 14, StepSize = 26, CountWidth = 34, PriceWidth = 90;
    private const float ButtonWidth = 200, ButtonHeight = 34, SignSize = 20;

    private static readonly Lettering Title = new("Montserrat-Light", 15), Figure = new("Montserrat-Light", 15);

    private TableView lines = null!;
    private TRButton order = null!;

    public event Action? ReturnToProducts, Checkout;

    protected override void OnCreated()
    {
        var foot = Frame.Height - Margin - ButtonHeight;
        lines = RowsTable.Add(new(Margin, Margin, Frame.Width - 2 * Margin, foot - 2 * Margin), Node, () => [[.. cart.Lines.Select(Row)]]);

        var back = UIKit.AddLMButton(Margin, foot, ButtonWidth, ButtonHeight, Node);
        back.Text = StringForKey("Continue Shopping");
        back.Clicked += () => ReturnToProducts?.Invoke();
        order = UIKit.AddLMButton(Frame.Width - Margin - ButtonWidth, foot, ButtonWidth, ButtonHeight, Node);
        order.Clicked += () => Checkout?.Invoke();
        cart.Changed += Refresh;
        Refresh();
    }

    private void Refresh()
    {
        lines.ReloadData();
        order.Text = StringForKey("Checkout %@", Lettering.Glowing(ShopVariant.Written(cart.Subtotal)));
    }

    private ListRow Row(CartLine line) => new("")
    {
        Key = line.Variant.ID,
        CanTap = false,
        Length = RowHeight,
        Content = new ListContent(line, row => Build(line, row)),
    };

    private void Build(CartLine line, Node row)
    {
        var (picture, middle) = (new Rect(4, (RowHeight - PictureSize) / 2, PictureSize, PictureSize), (RowHeight - StepSize) / 2);
        pictures.Show(line.Variant.Image, ShopPictures.Compact, ShopLook.AddPicturePlace(picture, row));

        var right = row.Width() - Margin - PriceWidth;
        ShopLook.AddText(ShopVariant.Written(line.Quantity * line.Variant.Dollars), Figure, Tint.White,
            new Rect(right, 0, PriceWidth, RowHeight), Align.MiddleRight, row);
        AddStep("+", 1, right -= StepSize);
        ShopLook.AddText($"{line.Quantity}", Figure, Tint.White, new Rect(right -= CountWidth, 0, CountWidth, RowHeight), Align.Centre, row);
        AddStep("−", -1, right -= StepSize);

        var width = right - TextLeft - Margin;
        ShopLook.AddName(line.Product.Title, Title, new Rect(TextLeft, 8, width, 22), row);
        ShopLook.AddText(line.Variant.Title, Lettering.RowLine, LMColors.LMColorBlueGlow, new Rect(TextLeft, 30, width, 17), Align.MiddleLeft, row);

        void AddStep(string sign, int by, float x)
        {
            var button = UIKit.AddLMButton(x, middle, StepSize, StepSize, row);
            button.Text = sign;
            UIKit.SetLabelSize(button.Label!, SignSize);
            button.ClickKey = (line.Variant.ID, by);
            button.SetEnabled(line.Quantity + by <= ShopCart.MostOfOne);
            button.Clicked += () => cart.SetQuantity(line, line.Quantity + by);
        }
    }
}
