using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The goods of one collection below each other.</summary>
internal sealed class ProductsPanel(Storefront shop, ShopPictures pictures) : Component
{
    private const float Margin = 4, RowHeight = 84, PictureWidth = 106, PictureHeight = 75, TextLeft = PictureWidth + 14, PriceWidth = 84;
    private const float TitleTop = 6, TitleHeight = 23, LineWidth = 0.75f;

    /// <summary>Ideographs say as much in half as many.</summary>
    private const int LongestDescription = 150;

    private static readonly Lettering Title = new("Montserrat-Light", 16), Description = new("Montserrat-Light", 11, Ideographs: 12),
        Price = new("Montserrat-Light", 19);

    private TableView list = null!;
    private ShopNotice notice = null!;
    private ShopProduct[] products = [];
    private Routine? fetching;

    public event Action<ShopProduct>? ShowProduct;

    public IReadOnlyList<ShopCollection> Collections { get; private set; } = [];
    public ShopCollection? Chosen { get; private set; }

    /// <summary>The newest choice counts: what was asked for before comes too late.</summary>
    public void FetchProducts(ShopCollection collection)
    {
        Chosen = collection;
        Fetch(shop.Products(collection), found => Show(found), () => FetchProducts(collection));
    }

    protected override void OnCreated()
    {
        var room = new Area(Margin, Margin, Frame.Width - 2 * Margin, Frame.Height - 2 * Margin);
        list = RowsTable.Add(room, Node, () => [[.. products.Select(Row)]]);
        notice = Node.AddChild("Notice").Add<ShopNotice>();
        notice.Frame.FillParent();
        FetchCollections();
    }

    private void FetchCollections() => Fetch(shop.Collections(), found =>
    {
        Collections = found;
        FetchProducts(found[0]);
    }, FetchCollections);

    private void Fetch<T>(Task<T[]?> question, Action<T[]> found, Action again)
    {
        Show([]);
        notice.Node.IsOn = true;
        notice.ShowLoading();
        fetching?.Stop();
        fetching = this.Await(question, answer =>
        {
            if (answer is { Length: > 0 })
            {
                notice.Node.IsOn = false;
                found(answer);
            }
            else
            {
                notice.ShowError(StringForKey("Could not find products."), (StringForKey("Try Again"), again));
            }
        });
    }

    private void Show(ShopProduct[] found)
    {
        products = found;
        list.ScrollY = 0;
        list.ReloadData();
    }

    private ListRow Row(ShopProduct product, int place) => new("")
    {
        Key = product.ID,
        HasFrame = false,
        Length = RowHeight,
        Content = new ListContent((product, place), row => Build(product, isFirst: place == 0, row)),
        Tapped = () => ShowProduct?.Invoke(product),
    };

    private void Build(ShopProduct product, bool isFirst, Node row)
    {
        var (width, first) = (row.Width(), product.Variants[0]);
        var aboveRow = (TableView.Gap + LineWidth) / 2;
        if (!isFirst) UIKit.AddDrawing(Shapes.Underline, 0, 0, width, LineWidth, row).Node.SetTop(aboveRow);

        var place = new Rect(Margin, (RowHeight - PictureHeight) / 2, PictureWidth, PictureHeight);
        pictures.Show(first.Image, ShopPictures.Compact, ShopLook.AddPicturePlace(place, row));

        var textWidth = width - TextLeft - PriceWidth - 2 * Margin;
        ShopLook.AddName(product.Title, Title, new Rect(TextLeft, TitleTop, textWidth, TitleHeight), row);
        var below = TitleTop + TitleHeight + 1;
        var description = ShopLook.AddText(Shortened(product.Description), Description, LMColors.LMColorBlueGlow,
            new Rect(TextLeft, below, textWidth, RowHeight - below - Margin), Align.UpperLeft, row);
        description.LineSpacing = 1.4f;
        description.Node.Add(new LitText(description, row.GetAbove<ListCell>()!));
        ShopLook.AddText(ShopVariant.Written(first.Dollars), Price, Tint.White,
            new Rect(width - PriceWidth - 2 * Margin, 0, PriceWidth, RowHeight), Align.MiddleRight, row);
    }

    /// <summary>It ends with a whole word, where words are parted.</summary>
    private static string Shortened(string description)
    {
        var most = Lettering.HasIdeographs ? LongestDescription / 2 : LongestDescription;
        if (description.Length <= most) return description;

        var end = description.LastIndexOf(' ', most);
        if (end < most / 2) end = most;
        while (end > 0 && !char.IsLetterOrDigit(description[end - 1])) end--;
        return $"{description[..end]}...";
    }

    /// <summary>Glow can't be read on a row that lights up.</summary>
    private sealed class LitText(Label text, ListCell row) : Component
    {
        protected override void OnStep() => text.Colour = Tint.Mix(LMColors.LMColorBlueGlow, Tint.White, row.Light);
    }
}
