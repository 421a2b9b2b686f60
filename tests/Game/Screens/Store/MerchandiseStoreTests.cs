using Oravine.Core;
using Oravine.Model;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class MerchandiseStoreTests : IDisposable
{
    private const string NotFound = "Could not find products.", Again = "Try Again";

    private readonly StandInServer server = new();
    private readonly OpenGameScreen game;

    public MerchandiseStoreTests()
    {
        game = new OpenGameScreen(services: server.Settings);
        game.StopDays();
        game.App.Services.Online.IsAllowed = true;
        Shop.OpenPage = _ => true;
    }

    public static TheoryData<string> Faults => [.. Fault.Known.Keys];

    private Storefront Shop => game.App.Services.Online.Shop!;

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public void However_the_shop_fails_the_player_reads_what_to_do(string fault)
    {
        var log = new List<string>();
        Log.Written += Hear;
        Spoil("/shop/collections", fault);
        game.Stage.ShowStore(StorePage.Merchandise);
        Await(NotFound);
        Mend();
        game.Tap(Again);
        Await("“Two Worlds” Shirt");

        Spoil("/shop/products", fault);
        Choose("Featured", "For Your Desk");
        Await(NotFound);
        Mend();
        server.Faults.Set("/shop/images/", Fault.Known[fault]);
        game.Tap(Again);
        Await("First Thaw Mug");
        game.Tap("First Thaw Mug");
        game.Tap("Add to Cart");

        Spoil("/shop/orders", fault);
        game.Tap("Checkout");
        Await("The shop could not take your order.");
        Mend();
        game.Tap("Back to Cart");
        game.Tap("Checkout");
        Await("Please pay on the page");
        Spoil("/shop/orders/", fault);
        Await("The shop doesn't answer at the moment.");
        Mend();
        Await("Please pay on the page");
        Log.Written -= Hear;

        Assert.Empty(server.Received.At(StandIn.Faults.Elsewhere));
        lock (log)
        {
            Assert.Contains(log, line => line.StartsWith("SHOP:"));
            Assert.DoesNotContain(log, line => line.Contains(server.Shop.Token));
        }

        void Hear(string line)
        {
            lock (log) log.Add(line);
        }
    }

    [Fact]
    public void A_long_description_ends_with_a_whole_word()
    {
        game.Stage.ShowStore(StorePage.Merchandise);
        Await("It is cut for long evenings in...");
    }

    [Fact]
    public void The_newest_choice_of_a_collection_wins()
    {
        game.Stage.ShowStore(StorePage.Merchandise);
        Await("“Two Worlds” Shirt");
        var (late, hasCome) = (new TaskCompletionSource(), false);
        server.Faults.Set("/shop/products", Fault.Known["error 500"] with { Wait = late.Task, Times = 1 });
        Choose("Featured", "For Your Desk");
        game.Hand.WaitUntil(() => !server.Faults.All.Any());
        Choose("For Your Desk", "Featured");
        Await("“Two Worlds” Shirt");
        Log.Written += Hear;
        late.SetResult();
        game.Hand.WaitUntil(() => Volatile.Read(ref hasCome));
        Log.Written -= Hear;
        game.Hand.Wait(1);
        Assert.True(game.Shows("“Two Worlds” Shirt"));
        Assert.False(game.Shows(NotFound));

        Choose("Featured", "For Your Desk");
        Await("Surveyor’s Notebook");

        void Hear(string line)
        {
            if (line.StartsWith("SHOP: No answer to GET products")) Volatile.Write(ref hasCome, true);
        }
    }

    private void Choose(string open, string next)
    {
        Await(open);
        game.Hand.Wait(0.3); // it takes taps as soon as there is something to choose
        game.Tap(open);
        game.Tap(next);
    }

    /// <summary>Only what is asked there may follow: nothing else is waited for long enough.</summary>
    private void Spoil(string path, string fault)
    {
        server.Faults.Set(path, Fault.Known[fault]);
        if (fault is "silence" or "slow" or "lost answer") Shop.Patience = TimeSpan.FromSeconds(0.2);
    }

    private void Mend()
    {
        foreach (var (path, _) in server.Faults.All) server.Faults.Set(path, null);
        Shop.Patience = TimeSpan.FromSeconds(20);
    }

    private void Await(string text) => game.Hand.WaitUntil(() => game.Shows(text), text);
}
