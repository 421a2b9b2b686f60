using System.Collections.Immutable;
using System.Net.Http.Headers;
using Oravine.Engine;

namespace Oravine.Game;

// Pretended money.
public sealed partial class DevelopmentMercury
{
    private static readonly TimeSpan PictureLimit = TimeSpan.FromMinutes(1);

    public override bool TakesPayment => true;
    public override bool SharesPictures => true;

    public override async Task<ImmutableDictionary<string, string>?> Prices() =>
        (await Ask<PriceList>("products").ConfigureAwait(false))?.Products?.DistinctBy(product => product.Product)
            .ToImmutableDictionary(product => product.Product, product => product.Price);

    public override async Task<Payment> Pay(string product, string price) =>
        await Ask<PayAnswer>("pay", new("product", product), new("price", price)).ConfigureAwait(false) switch
        {
            { Receipt: not "" } paid => new(PaymentEnd.Paid, new PaidReceipt(paid.Receipt, paid.Product)),
            { Answer: var answer } when Enum.TryParse<PaymentEnd>(answer, out var end) && end != PaymentEnd.Paid => new(end),
            _ => new(PaymentEnd.NoAnswer),
        };

    public override async Task<ImmutableArray<PaidReceipt>?> Paid(string player) =>
        await AskAs<PaidList>(player, "paid").ConfigureAwait(false) is { Receipts: { } receipts } ? [.. receipts] : null;

    public override async Task<bool> Delivered(string receipt) =>
        (await Ask<PayAnswer>("delivered", new KeyValuePair<string, string>("receipt", receipt)).ConfigureAwait(false))?.Receipt == receipt;

    public override async Task<bool> ShareGame(byte[] picture)
    {
        var answer = await online.Ask(online.Settings.Bridge, bridge => new HttpRequestMessage(HttpMethod.Post, new Uri(bridge, "share"))
        {
            Content = new ByteArrayContent(picture) { Headers = { ContentType = new MediaTypeHeaderValue("image/png") } },
        }, PictureLimit).ConfigureAwait(false);
        return answer is { Outcome: WebOutcome.Answered, Text: "shared" };
    }

    private sealed record PriceList
    {
        public List<PricedProduct>? Products { get; init; }
    }

    private sealed record PricedProduct
    {
        public string Product { get; init; } = "";
        public string Price { get; init; } = "";
    }

    private sealed record PaidList
    {
        /// <summary>Empty when nothing is owed. An answer that doesn't tell is none, or somebody would pay twice.</summary>
        public List<PaidReceipt>? Receipts { get; init; }
    }

    private sealed record PayAnswer
    {
        /// <summary>Why there is no receipt.</summary>
        public string Answer { get; init; } = "";

        public string Receipt { get; init; } = "";
        public string Product { get; init; } = "";
    }
}
