namespace Oravine.Game.Tests;

public sealed class StorefrontTests
{
    [Theory]
    [InlineData("https://localhost/pay/7", true)]
    [InlineData("https://localhost.evil.example/pay/7", false)]
    [InlineData("https://localhost@evil.example/pay/7", false)]
    [InlineData("http://localhost/pay/7", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/pay/7", false)]
    public async Task Only_the_shops_own_pages_are_opened(string page, bool isTaken)
    {
        var small = new SmallServer { Answers = { ["orders"] = $$"""{"id":"7","page":"{{page}}"}""" } };
        using var online = Open(small);
        var order = await new Storefront(online).Order([]);
        Assert.NotEmpty(small.Heard);
        Assert.Equal(isTaken, order is not null);
    }

    [Fact]
    public async Task Goods_without_sense_are_left_out()
    {
        var small = new SmallServer
        {
            Answers =
            {
                ["products"] = """
                    {"products":[null,{},{"id":"a","title":"No variants"},{"id":"b","title":"No price","variants":[{"id":"1","title":"S","price":"-"}]},
                    {"id":"c","title":"A mug","variants":[{"id":"2"},{"id":"3","title":"White","price":"0.00"}]},{"id":"c","title":"Twice"}]}
                    """,
            },
        };
        using var online = Open(small);
        var product = Assert.Single((await new Storefront(online).Products(new ShopCollection("all", "All")))!);
        Assert.Equal(("A mug", "White", 0m), (product.Title, Assert.Single(product.Variants).Title, product.Variants[0].Dollars));
    }

    private static OnlineServices Open(SmallServer shop) =>
        new(ServiceSettings.Read("shop = https://localhost/api"), shop) { IsAllowed = true };
}
