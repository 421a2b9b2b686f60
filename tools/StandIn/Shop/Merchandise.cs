/*
 * Defines the shop's whole range as immutable data: products with their variants, and the
 * collections that group them. Collections name products by ID, while variants sit inside their
 * product and are traced back to it by a search. Checkout and the pictures both rely on that
 * search, so a variant belongs to one product only.
 */
using System.Collections.Immutable;

namespace Oravine.StandIn;

/// <summary>A text in both languages that the shop speaks.</summary>
public sealed record Bilingual(string English, string Chinese)
{
    public string For(bool chinese) => chinese ? Chinese : English;
}

/// <summary>
/// ProductPicture draws each shape in a case of its own. A new shape without one would show the
/// bare backdrop.
/// </summary>
public enum ProductShape { Shirt, Mug, Patch, Poster, Notebook, Lamp }

/// <param name="Paint">The colour in which it is drawn, as "#rrggbb".</param>
public sealed record ProductVariant(string ID, Bilingual Title, decimal Dollars, string Paint);

/// <summary>
/// A record compares its variants by the identity of their array, not by content, so two products
/// built alike are still unequal.
/// </summary>
public sealed record Product(string ID, ProductShape Shape, Bilingual Title, Bilingual Description, ImmutableArray<ProductVariant> Variants);

/// <summary>
/// Products holds IDs, in the order in which they are listed.
/// </summary>
public sealed record ProductCollection(string ID, Bilingual Title, ImmutableArray<string> Products);

/// <summary>What the shop sells.</summary>
public static class Merchandise
{
    public const string Featured = "featured";

    /// <summary>
    /// SKColor.Parse reads these when a picture is drawn, so a misspelt colour fails only then.
    /// </summary>
    private const string Night = "#3a3f4b", White = "#e8eef4", Gaia = "#2e6b57", Rust = "#b4573a";

    /// <summary>
    /// Variant IDs must be unique across the whole shop, not just within a product: pictures are
    /// cached by variant ID and width, and two variants with one ID would share a picture. Prices
    /// may have cents, as the notebook's 12.5 shows.
    /// </summary>
    public static readonly ImmutableArray<Product> Products =
    [
        new("shirt", ProductShape.Shirt, new("“Two Worlds” Shirt", "“两个世界”T恤"),
            new("Heavy organic cotton with Mars on its chest: rust red by day, and green where the light of a warm room falls on it. "
                + "It is cut for long evenings in front of a planet, keeps its shape in the wash and has room for one more cup of tea.",
                "厚实的有机棉，胸前印着火星：白天是铁锈红，暖光下会泛出绿意。版型宽松，适合整晚守着一颗星球，怎么洗都不变形。"),
            [
                new("shirt-s", new("S", "S码"), 28, Night), new("shirt-m", new("M", "M码"), 28, Night),
                new("shirt-l", new("L", "L码"), 28, Night), new("shirt-xl", new("XL", "XL码"), 30, Night),
            ]),
        new("mug", ProductShape.Mug, new("First Thaw Mug", "“初融”马克杯"),
            new("Fill it with something hot, and the ice at its poles melts away. Porcelain, 350 ml.", "倒入热饮，两极的冰便会慢慢融化。瓷质，350毫升。"),
            [new("mug-white", new("Ice", "冰白"), 16, White), new("mug-rust", new("Dust", "尘红"), 16, Rust)]),
        new("patch", ProductShape.Patch, new("Gardeners’ Patch", "园丁臂章"),
            new("The leaf of those who plant before they build, embroidered. To iron on or to sew on.", "先种树、后建城的人佩戴的叶徽。刺绣制作，可熨烫，也可缝制。"),
            [new("patch-one", new("One size", "均码"), 9, Gaia)]),
        new("poster", ProductShape.Poster, new("“A Sea Returns” Poster", "“海洋归来”海报"),
            new("A morning over the first sea in three billion years, printed on matt paper and sent in a tube that survives any way. "
                + "The names of forty bays stand in its margin, in letters so small that guests come closer and stay.",
                "三十亿年来第一片海洋上的清晨。哑光纸印刷，装在结实的纸筒里寄出。页边用极小的字写着四十个海湾的名字，客人总会忍不住凑近细看。"),
            [new("poster-small", new("50 × 75 cm", "50 × 75厘米"), 22, Night), new("poster-large", new("70 × 105 cm", "70 × 105厘米"), 34, Night)]),
        new("notebook", ProductShape.Notebook, new("Surveyor’s Notebook", "勘测员笔记本"),
            new("144 dotted pages for plans, coastlines and the names of cities to come.", "144页点阵内页，用来记下计划、海岸线，还有未来城市的名字。"),
            [new("notebook-rust", new("Dust", "尘红"), 12.5m, Rust), new("notebook-gaia", new("Moss", "苔绿"), 12.5m, Gaia)]),
        new("lamp", ProductShape.Lamp, new("Night Side Lamp", "“夜半球”台灯"),
            new("A planet for the bedside. Turned low, only its cities shine.", "放在床头的一颗星球。调暗之后，只剩城市灯火在闪烁。"),
            [new("lamp-one", new("With USB cable", "附USB线"), 64, White)]),
    ];

    /// <summary>
    /// Must stay below Products, because static fields are set in the order of the text and
    /// "all-gear" reads that array; above it, the array would still be unset and the type would
    /// fail to load. The IDs written out here have to match those of the products letter by letter,
    /// which the compiler can't check.
    /// </summary>
    public static readonly ImmutableArray<ProductCollection> Collections =
    [
        new("all-gear", new("All Gear", "全部商品"), [.. Products.Select(product => product.ID)]),
        new("home", new("For Your Desk", "桌面好物"), ["mug", "notebook", "lamp", "poster"]),
        new(Featured, new("Featured", "精选"), ["shirt", "mug", "patch", "poster"]),
    ];
}
