using Oravine.Model;
using Oravine.StandIn;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A mug and two shirts, from the store's tab to the page on which the player pays.</summary>
public sealed class MerchandiseTests : PlayedStory, IDisposable
{
    private readonly StandInServer server = new();
    private readonly HttpClient browser = new();

    protected override string Services => server.Settings;

    public void Dispose()
    {
        browser.Dispose();
        server.Dispose();
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void What_lies_in_the_cart_is_ordered(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        var pages = new List<string>();
        var online = game.App.Services.Online;
        online.IsAllowed = true;
        online.Shop!.OpenPage = page =>
        {
            pages.Add(page);
            return true;
        };
        game.World.TutorialStep = TutorialStep.Infinity;
        game.Stage.ShowStore(StorePage.Credits);
        game.Wait(1);
        game.Photograph("Store");

        var (shirt, mug) = (Merchandise.Products[0], Merchandise.Products[1]);
        game.Tap("Merch");
        Await(game, Written(shirt.Title));
        game.Photograph("Goods");
        Choose(game, shirt.Title);
        Choose(game, shirt.Variants[3].Title);
        game.Photograph("Shirt");
        game.Tap("Add to Cart");
        game.Tap("+");
        game.Tap("Continue Shopping");
        Choose(game, mug.Title);
        game.Tap("Add to Cart");
        Await(game, "$76.00");
        game.Photograph("Cart");

        Pay(game, pages, "Failed");
        Await(game, "The card was declined.");
        game.Photograph("Declined");
        game.Tap("Back to Cart");
        Pay(game, pages, "Cancelled");
        Await(game, StringForKey("The order was cancelled. Your cart is as it was."));
        game.Tap("Back to Cart");
        Pay(game, pages, "Paid");
        Await(game, StringForKey("Order Complete"));
        game.Photograph("Ordered");

        Assert.Equal(nameof(StorePageViewController), game.Screen);
        Assert.Equal<IEnumerable<OrderLine>>([new("shirt-xl", 2), new("mug-white", 1)], server.Shop.Orders.Single(order => order.State == OrderState.Paid).Lines);

        game.ReadNews();
        game.Tap("Merch");
        game.TapSign("ViewCart");
        Assert.True(game.Hand.Shows(StringForKey("Your cart is empty.")));
        game.Photograph("Empty cart");
    }

    private void Pay(PlayedGame game, List<string> pages, string end)
    {
        game.Tap("Checkout %@");
        game.WaitUntil(() => pages.Count > 0);
        game.Photograph("Checkout");
        using var form = new FormUrlEncodedContent([new("as", end)]);
        using var answer = browser.PostAsync(pages[0], form).GetAwaiter().GetResult();
        Assert.True(answer.IsSuccessStatusCode);
        pages.Clear();
    }

    private static string Written(Bilingual text) => text.For(CurrentLanguage() == "ChineseSimplified");

    private static void Choose(PlayedGame game, Bilingual text)
    {
        game.Hand.Tap(Written(text));
        game.Wait(0.5);
    }

    private static void Await(PlayedGame game, string text) => game.WaitUntil(() => game.Hand.Shows(text));

}
