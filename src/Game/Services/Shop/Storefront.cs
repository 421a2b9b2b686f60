using System.Net.Http.Headers;
using System.Text;
using Oravine.Core;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>
/// The makers' online shop. The game shows its goods and fills a cart; the player pays in his browser. Whoever asks gets nothing when there
/// was no answer, or one without sense.
/// </summary>
public sealed class Storefront(OnlineServices online)
{
    private const int MostPixels = 2048;

    private readonly Uri address = online.Settings.Shop ?? throw new ArgumentException("There is no shop.", nameof(online));

    /// <summary>For one answer.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(10);

    /// <summary>Shows the page of an order; false when that isn't possible.</summary>
    public Func<string, bool> OpenPage { get; set; } = Browser.Open;

    public bool IsReachable => online.CanAsk(address);

    /// <summary>The one that players see first stands first.</summary>
    public async Task<ShopCollection[]?> Collections()
    {
        const string Everything = "all-gear";
        var answer = await Ask<CollectionsAnswer>(HttpMethod.Get, "collections").ConfigureAwait(false);
        return answer?.Collections.Where(collection => collection.ID != Everything)
            .OrderByDescending(collection => collection.ID == online.Settings.FeaturedCollection).ToArray();
    }

    public async Task<ShopProduct[]?> Products(ShopCollection collection)
    {
        var ids = string.Join(',', collection.Products.Select(Uri.EscapeDataString));
        var answer = await Ask<ProductsAnswer>(HttpMethod.Get, $"products?ids={ids}").ConfigureAwait(false);
        return answer?.Products.DistinctBy(product => product.ID)
            .Select(product => product with { Variants = [.. product.Variants.Where(variant => variant.IsSold)] })
            .Where(product => product.Variants.Count > 0).ToArray();
    }

    /// <summary>Begins an order. It costs nothing until the player has paid on its page, so one whose answer was lost may be repeated.</summary>
    public async Task<ShopOrder?> Order(IEnumerable<CartLine> lines)
    {
        var wanted = Json.Write(lines.Select(line => new OrderLine(line.Variant.ID, line.Quantity)).ToArray());
        var order = await Ask<ShopOrder>(HttpMethod.Post, "orders", wanted).ConfigureAwait(false);
        return order?.ID is { Length: > 0 } && IsOwn(order.Page) ? order : null;
    }

    /// <summary>What has become of it.</summary>
    public async Task<ShopOrder?> Follow(ShopOrder order)
    {
        var now = await Ask<ShopOrder>(HttpMethod.Get, $"orders/{Uri.EscapeDataString(order.ID)}").ConfigureAwait(false);
        return now?.ID == order.ID ? now : null;
    }

    /// <param name="width">In pixels, as wide as the picture is wanted.</param>
    public async Task<SKImage?> Picture(string picture, int width)
    {
        if (!IsOwn(picture)) return null;

        var sized = new Uri($"{picture}{(picture.Contains('?') ? '&' : '?')}width={width}");
        var answer = await online.Ask(address, _ => new HttpRequestMessage(HttpMethod.Get, sized), Patience).ConfigureAwait(false);
        return answer.Outcome == WebOutcome.Answered ? await Task.Run(() => Decode(answer.Body)).ConfigureAwait(false) : null;
    }

    /// <summary>Whatever the shop answers, nobody is led elsewhere.</summary>
    private bool IsOwn(string page) => Uri.TryCreate(page, UriKind.Absolute, out var uri) && Web.IsSafe(uri)
        && uri.GetLeftPart(UriPartial.Authority) == address.GetLeftPart(UriPartial.Authority);

    private async Task<T?> Ask<T>(HttpMethod method, string path, string? json = null) where T : class
    {
        var language = LMLocalization.Language.Code;
        var answer = await online.Ask(address, shop =>
        {
            var request = new HttpRequestMessage(method, new Uri(shop, path));
            request.Headers.TryAddWithoutValidation("X-Shop-Token", online.Settings.ShopToken);
            request.Headers.AcceptLanguage.Add(new StringWithQualityHeaderValue(language));
            if (json is not null) request.Content = new StringContent(json, Encoding.UTF8, "application/json");
            return request;
        }, Patience).ConfigureAwait(false);
        var record = answer.Outcome == WebOutcome.Answered && !answer.IsPage ? Json.Read<T>(answer.Body) : null;
        if (record is null) Log.Write($"SHOP: No answer to {method} {path.Split('?', '/')[0]}: {answer.Outcome} {answer.Status}");
        return record;
    }

    /// <summary>A small file may hold a picture that fills the memory.</summary>
    private static SKImage? Decode(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > MostPixels) return null;

        using var pixels = SKBitmap.Decode(codec);
        return pixels is null ? null : SKImage.FromBitmap(pixels);
    }

    private sealed record CollectionsAnswer
    {
        public List<ShopCollection> Collections { get; init; } = [];
    }

    private sealed record ProductsAnswer
    {
        public List<ShopProduct> Products { get; init; } = [];
    }

    private sealed record OrderLine(string Variant, int Quantity);
}
