using Oravine.Engine;
using Oravine.Model;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>Whatever happens on the way: what was paid for arrives once.</summary>
[Collection("Languages")]
public sealed class PaymentsTests : IDisposable
{
    private static readonly PaidProduct Pack = PaidProducts.All.First(product => product.Kind == PaidKind.Supplies);

    /// <summary>Nobody waits long for a server that is silent on purpose, but does for one that is only busy.</summary>
    private static readonly TimeSpan Short = TimeSpan.FromSeconds(0.4), Long = TimeSpan.FromSeconds(20);

    private readonly StandInServer server = new();
    private readonly List<string> folders = [SmallMars.InNewFolder()];

    public void Dispose()
    {
        server.Dispose();
        foreach (var folder in folders) Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("pay")]
    [InlineData("paid")]
    [InlineData("delivered")]
    public void A_bad_server_neither_keeps_money_without_goods_nor_has_them_paid_twice(string path)
    {
        using var player = new Player(folders[0], server, new Line { Patience = Short });
        var before = player.Owned;
        foreach (var (name, fault) in Fault.Known)
        {
            server.Faults.Set($"/bridge/{path}", fault with { Times = 1 });
            player.Buy();
            player.Hand.WaitUntil(() => !player.App.Payments.IsBusy, name);

            player.CloseNews();
            server.Faults.Set($"/bridge/{path}", null);
            player.Hand.WaitUntil(() =>
            {
                player.App.Payments.Refresh(); // as the store does
                return server.Bridge.Receipts.All(receipt => receipt.IsDelivered);
            }, name);
            Assert.Equal(before.With(server.Bridge.Receipts.Count()), player.Owned);
            player.CloseNews();
        }

        Assert.NotEmpty(server.Bridge.Receipts);
    }

    [Theory]
    [InlineData("pay", false, 0)]
    [InlineData("pay", true, 1)]
    [InlineData("delivered", false, 1)]
    [InlineData("delivered", true, 1)]
    public void The_next_start_delivers_what_a_killed_program_has_paid_for(string path, bool hasArrived, int packs)
    {
        folders.Add(Directory.CreateTempSubdirectory("oravine").FullName);
        Possessions before;
        using (var line = new Line())
        using (var player = new Player(folders[0], server, line))
        {
            before = player.Owned;
            line.Kill = (path, hasArrived, () => CopyAll(folders[0], folders[1]));
            player.Buy();
            player.Hand.WaitUntil(() => line.IsDead);
        }

        using var back = new Player(folders[1], server, new Line(), opensStore: false);
        back.Hand.WaitUntil(() => !back.App.Payments.IsBusy && server.Bridge.Receipts.All(receipt => receipt.IsDelivered));
        Assert.Equal(packs, server.Bridge.Receipts.Count());
        Assert.Equal(before.With(packs), back.Owned);
    }

    [Fact]
    public void Whoever_tries_again_after_a_lost_answer_gets_what_he_has_paid_for_already()
    {
        var line = new Line();
        using var player = new Player(folders[0], server, line);
        var before = player.Owned;
        foreach (var path in new[] { "pay", "paid" }) server.Faults.Set($"/bridge/{path}", Fault.Known["lost answer"] with { Times = 1 });
        line.Patience = Short;
        player.Buy();
        player.Hand.WaitUntil(() => player.Hand.Shows("Payment Failed"));
        line.Patience = Long;
        Assert.Equal(before, player.Owned);

        player.CloseNews();
        server.Faults.Set("/bridge/paid", Fault.Known["an empty object"] with { Times = 1 }); // which doesn't say that nothing is owed
        player.Buy();
        player.Hand.WaitUntil(() => player.Hand.Shows("Payment Failed"));

        player.CloseNews();
        player.Buy();
        player.Hand.WaitUntil(() => player.Hand.Shows("Purchase Complete"));
        Assert.Single(server.Bridge.Receipts);
        Assert.Equal(before.With(1), player.Owned);
    }

    [Fact]
    public async Task What_only_a_later_version_knows_is_told_at_each_start_and_holds_nothing_up()
    {
        const string news = "needs a newer version";
        Possessions before;
        using (var player = new Player(folders[0], server, new Line()))
        {
            before = player.Owned;
            var later = (await player.App.Services.Online.Bridge.Pay("oravine.pack.later", "")).Receipts.Single();
            var answer = $$"""{"receipt":"{{later.Receipt}}","product":"{{later.Product}}"}""";
            server.Faults.Set("/bridge/pay", new Fault(Reply.Other) { Body = answer, Times = 1 });
            player.Buy();
            player.Hand.WaitUntil(() => player.Hand.Shows(news));
            player.CloseNews();

            player.Buy();
            player.Hand.WaitUntil(() => player.Hand.Shows("Purchase Complete"));
            Assert.False(player.Hand.Shows(news));
            player.CloseNews();
            player.Skip(TimeSpan.FromDays(2));
            Assert.Equal((before.With(1), false), (player.Owned, player.Hand.Shows(news)));
        }

        using var back = new Player(folders[0], server, new Line(), opensStore: false);
        back.Hand.WaitUntil(() => back.Hand.Shows(news) && server.Bridge.Receipts.Count(receipt => !receipt.IsDelivered) == 1);
        Assert.Equal("oravine.pack.later", server.Bridge.Receipts.Single(receipt => !receipt.IsDelivered).Product);
    }

    [Fact]
    public void A_price_is_shown_as_the_publisher_writes_it()
    {
        const string price = "<b>1</b> <size=9>€</size>";
        server.Faults.Set("/bridge/products", new Fault(Reply.Other) { Body = $$"""{"products":[{"product":"{{Pack.Id}}","price":"{{price}}"}]}""" });
        using var player = new Player(folders[0], server, new Line());
        player.Hand.WaitUntil(() => player.Hand.Shows(price));
        player.App.Payments.Ask(Pack);
        player.Hand.Wait(0.7);
        Assert.True(player.Hand.Shows($"Buy for {price}"));
    }

    [Fact]
    public void A_receipt_that_the_publisher_believes_unpaid_is_not_taken_for_the_next_purchase()
    {
        using var player = new Player(folders[0], server, new Line());
        var before = player.Owned;
        server.Faults.Set("/bridge/delivered", Fault.Known["error 500"]);
        for (var packs = 1; packs <= 2; packs++)
        {
            player.Buy();
            player.Hand.WaitUntil(() => player.Hand.Shows("Purchase Complete"));
            Assert.Equal(before.With(packs), player.Owned);
            player.CloseNews();
        }
    }

    [Fact]
    public async Task A_payment_that_goes_through_late_arrives_by_itself()
    {
        using var player = new Player(folders[0], server, new Line());
        var before = player.Owned;
        foreach (var path in new[] { "pay", "paid" }) server.Faults.Set($"/bridge/{path}", Fault.Known["error 500"]);
        player.Buy();
        player.Hand.WaitUntil(() => player.Hand.Shows("Payment Failed"));
        player.CloseNews();

        // Days without a connection, and then another purchase that comes to nothing.
        player.Skip(TimeSpan.FromDays(2));
        foreach (var path in new[] { "pay", "paid" }) server.Faults.Set($"/bridge/{path}", null);
        server.Bridge.Refusal = "CalledOff";
        player.Buy();
        player.Hand.WaitUntil(() => player.Hand.Shows("Payment Cancelled"));
        player.CloseNews();

        server.Bridge.Refusal = "";
        Assert.Equal(PaymentEnd.Paid, (await player.App.Services.Online.Bridge.Pay(Pack.Id, "¥1.00")).End);
        player.Skip(TimeSpan.FromMinutes(1));
        player.Hand.WaitUntil(() => player.Hand.Shows("Purchase Complete"));
        Assert.Equal(before.With(1), player.Owned);
    }

    [Fact]
    public async Task Nobody_pays_another_price_than_he_has_read()
    {
        using var player = new Player(folders[0], server, new Line(), opensStore: false);
        Assert.Equal(PaymentEnd.PriceChanged, (await player.App.Services.Online.Bridge.Pay(Pack.Id, "¥0.50")).End);
        Assert.Empty(server.Bridge.Receipts);
    }

    [Fact]
    public void A_picture_that_friends_can_see_is_an_achievement()
    {
        using var player = new Player(folders[0], server, new Line());
        var picture = Directory.GetFiles(folders[0], "*.png", SearchOption.AllDirectories)[0];
        server.Faults.Set("/bridge/share", Fault.Known["a hotel's login page"] with { Times = 1 });
        foreach (var (answer, achievements) in new[] { ("Your picture couldn't be shared.", 0), ("Picture Shared", 1) })
        {
            PhotoSharing.Button(player.App.Stage, picture).Single().Tapped!();
            player.Hand.WaitUntil(() => player.Hand.Shows(answer));
            Assert.Equal(achievements, player.App.Services.Surroundings.Account.AchievementsReached.Count(number => number == AchievementRules.Shared));
            player.CloseNews();
        }

        Assert.Equal(File.ReadAllBytes(picture), server.Received.At("/bridge/share").Last().Body);
    }

    [Fact]
    public void Where_no_money_is_taken_nobody_hears_of_it()
    {
        using var game = new OpenGameScreen();
        game.StopDays();
        Assert.False(game.Shows("Gift Pack"));
        game.OpenPanel("Achievements");
        game.Hand.Wheel(new(360, 200), -6);
        game.Hand.Wait(1);
        Assert.True(game.Shows("Planet master"));
        Assert.False(game.Shows("The most beautiful planet"));

        game.Stage.ShowStore(StorePage.LumoraPoints);
        game.Hand.Wait(0.5);
        Assert.True(game.Shows("+100,000Credits"));
        Assert.False(game.Shows("Lumora Points"));
        game.Stage.InsufficientPointsPopup("Too poor", "");
        game.Hand.Wait(1);
        Assert.True(game.Shows("Too poor"));
        Assert.False(game.Shows("Get More Lumora Points"));
    }

    [Fact]
    public void All_that_is_sold_has_a_price() => Assert.Equal(
        PaidProducts.All.Where(product => product.Kind != PaidKind.Gift).Select(product => product.Id).Order(StringComparer.Ordinal),
        PriceList.Products.Keys.Order(StringComparer.Ordinal));

    private static void CopyAll(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            try
            {
                File.Copy(file, copy);
            }
            catch (IOException)
            {
                // It is just being written, and replaces the other one later.
            }
        }
    }

    private sealed record Possessions(int Points, double Credits)
    {
        public Possessions With(int packs) =>
            new(Points + packs * Pack.Rewards[0].Amount, Credits + packs * Pack.Rewards[1].Amount / 1000);
    }

    /// <summary>In the store, so that nothing else pays.</summary>
    private sealed class Player : IDisposable
    {
        private readonly Headless ui = new();

        public Player(string folder, StandInServer server, Line line, bool opensStore = true)
        {
            File.WriteAllText(Path.Combine(folder, "services.txt"), server.Settings);
            App = AppDelegate.Open(ui.Stage, AppDelegate.Prepare(ui.Stage, folder, "English", network: line), showsSplash: false);
            App.Services.Online.IsAllowed = true;
            Hand.Wait(0.1);
            App.CurrentGame!.TutorialStep = TutorialStep.Infinity;
            App.CurrentGame.HasStarted = false;
            if (!opensStore) return;

            ui.Stage.ShowStore(StorePage.LumoraPoints);
            Hand.WaitUntil(() => App.Payments is { Prices: not null, IsBusy: false }); // or what it finds unpaid pops up over the next purchase
            CloseNews();
        }

        public AppDelegate App { get; }
        public Hand Hand => ui.Hand;
        public Possessions Owned => new(App.Services.Surroundings.Account.LumoraPoints, App.Services.Fleet.FleetData.TotalResources);

        public void Buy()
        {
            App.Payments.Ask(Pack);
            Hand.Wait(0.7);
            Hand.Tap("Buy for ¥1.00");
            Hand.Wait(0.1);
        }

        /// <summary>And what is asked again and again was asked once more.</summary>
        public void Skip(TimeSpan time)
        {
            ui.Clock.Advance(time);
            Hand.Wait(61);
            Hand.WaitUntil(() => !App.Payments.IsBusy);
        }

        public void CloseNews()
        {
            foreach (var popup in ui.Stage.All<TRPopupView>().ToArray()) popup.DismissPopupAnimated(animated: false);
            Hand.Wait(0.1);
        }

        public void Dispose() => ui.Dispose();
    }

    /// <summary>It can lose its patience before the game does, and end the program at any moment.</summary>
    private sealed class Line() : DelegatingHandler(new SocketsHttpHandler { AllowAutoRedirect = false })
    {
        /// <summary>At which request, whether its answer is on the way by then, and what to do.</summary>
        public (string Path, bool HasArrived, Action Act)? Kill { get; set; }

        public bool IsDead { get; private set; }
        public TimeSpan Patience { get; set; } = Long;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken end)
        {
            var kill = request.RequestUri!.Segments[^1] == Kill?.Path ? Kill : null;
            if (IsDead || kill is { HasArrived: false }) await Die(kill, end);

            using var limit = CancellationTokenSource.CreateLinkedTokenSource(end);
            limit.CancelAfter(Patience);
            try
            {
                var response = await base.SendAsync(request, limit.Token);
                await response.Content.LoadIntoBufferAsync(1 << 20, limit.Token);
                if (kill is not null) await Die(kill, end);
                return response;
            }
            catch (OperationCanceledException) when (!end.IsCancellationRequested)
            {
                throw new HttpRequestException("Nobody has answered.");
            }
        }

        /// <summary>Nothing that the program does from now on counts.</summary>
        private async Task Die((string Path, bool HasArrived, Action Act)? kill, CancellationToken end)
        {
            if (!IsDead) kill!.Value.Act();
            IsDead = true;
            await Task.Delay(Timeout.Infinite, end);
        }
    }
}
