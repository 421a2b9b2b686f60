namespace Oravine.Model.Tests;

public class PointPurchasesTests
{
    private readonly Shop shop = new();
    private readonly TestWorld world = new();

    [Theory]
    [InlineData("Generator.Random", 3, Purchase.Done)]
    [InlineData("Generator.Random", 2, Purchase.TooExpensive)] // one point always stays
    [InlineData("Bundle.Jupiter", 2, Purchase.Done)]
    [InlineData("dailylp.14", 999, Purchase.NotPossible)]
    public void Goods_have_one_price_in_all_languages(string product, int points, Purchase expected)
    {
        world.Surroundings.Account.LumoraPoints = points;

        Assert.Equal(expected, new PointPurchases(shop.Purchases, shop, world.Surroundings).BuyTapped(product));
        Assert.Equal(expected == Purchase.Done, shop.Received.Contains($"-{PointPurchases.PriceOf(product)?.Amount} LP"));
    }

    [Theory]
    [InlineData("LP.5", "5 LP")]
    [InlineData("LP.5,LP.5", "5 LP x2")]
    [InlineData("LP.5, planets.io,LP.5", "5 LP x2 & Io")]
    [InlineData("LP.5,planets.io,planets.mars", "5 LP, Io, & Mars")]
    public void A_list_of_goods_reads_like_a_sentence(string goods, string text) =>
        Assert.Equal(text, ProductContents.DescriptionForPackContents(goods, insertNewline: false, _ => ""));

    [Theory]
    [InlineData("bundle.historicalearths", "Bundle_HistoricalEarths")]
    [InlineData("planets.io", "Planet_Io_Icon")]
    [InlineData("governorcards.epic.2", "GovernorHex_Epic")]
    [InlineData("pack.lte", "")]
    public void Goods_have_pictures(string product, string picture) => Assert.Equal(picture, ProductContents.IconForProductID(product));
}
