using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Globalization;

namespace Oravine.StandIn;

public enum OrderState { Open, Paid, Cancelled, Failed }

public sealed record OrderLine(string Variant, int Quantity);

public sealed record ShopOrder(string ID, ImmutableArray<OrderLine> Lines, OrderState State)
{
    public decimal Dollars => Lines.Sum(line => line.Quantity * Shop.Variants[line.Variant].Dollars);
}

/// <summary>An online shop: the game shows its goods and leads to its checkout, a page in the player's browser.</summary>
public sealed class Shop
{
    internal static readonly ImmutableDictionary<string, ProductVariant> Variants =
        Merchandise.Products.SelectMany(product => product.Variants).ToImmutableDictionary(variant => variant.ID);

    private readonly ConcurrentDictionary<string, ShopOrder> orders = [];

    /// <summary>Opens the shop to the game, in the header "X-Shop-Token".</summary>
    public string Token { get; } = Secret.New();

    public IEnumerable<ShopOrder> Orders => orders.Values;

    internal void Map(IEndpointRouteBuilder paths)
    {
        var shop = paths.MapGroup("/shop");
        shop.MapGet("/collections", (HttpRequest request) => ForGame(request, chinese => new
        {
            collections = Merchandise.Collections.Select(collection => new
            {
                id = collection.ID,
                title = collection.Title.For(chinese),
                products = collection.Products,
            }),
        }));
        shop.MapGet("/products", (HttpRequest request, string ids) => ForGame(request, chinese => new
        {
            products = ids.Split(',').SelectMany(id => Merchandise.Products.Where(product => product.ID == id)).Select(product => new
            {
                id = product.ID,
                title = product.Title.For(chinese),
                description = product.Description.For(chinese),
                variants = product.Variants.Select(variant => new
                {
                    id = variant.ID,
                    title = variant.Title.For(chinese),
                    price = Price(variant.Dollars),
                    image = $"{Root(request)}images/{variant.ID}.png",
                }),
            }),
        }));
        shop.MapPost("/orders", (HttpRequest request, OrderLine[] lines) => ForGame(request, _ => Open(request, lines)));
        shop.MapGet("/orders/{id}", (HttpRequest request, string id) => ForGame(request, _ => State(id)));

        // The player's browser knows no token.
        shop.MapGet("/images/{name}.png", (string name, int? width) => Variants.TryGetValue(name, out var variant)
            ? Results.Bytes(ProductPicture.Draw(variant, Math.Clamp(width ?? 1024, 16, 2048)), "image/png")
            : Results.NotFound());
        shop.MapGet("/checkout/{id}", (string id) => orders.TryGetValue(id, out var order) ? CheckoutPage.Of(order) : Results.NotFound());
        shop.MapPost("/checkout/{id}", (HttpRequest request, string id) => Close(id, request.Form["as"]!));
    }

    private IResult ForGame(HttpRequest request, Func<bool, object?> answer)
    {
        if (request.Headers["X-Shop-Token"] != Token) return Results.Text("The token is wrong.", statusCode: StatusCodes.Status401Unauthorized);
        var chinese = $"{request.Headers.AcceptLanguage}".StartsWith("zh", StringComparison.Ordinal);
        return answer(chinese) is { } found ? Wire.Json(found) : Results.NotFound();
    }

    private object? Open(HttpRequest request, OrderLine[] lines)
    {
        if (lines.Length == 0 || lines.Any(line => line.Quantity < 1 || !Variants.ContainsKey(line.Variant))) return null;

        var order = new ShopOrder(Secret.New(), [.. lines], OrderState.Open);
        orders[order.ID] = order;
        return new { id = order.ID, total = Price(order.Dollars), page = $"{Root(request)}checkout/{order.ID}" };
    }

    private object? State(string id) => orders.TryGetValue(id, out var order)
        ? new { id, state = $"{order.State}", fault = order.State == OrderState.Failed ? "The card was declined." : "" }
        : null;

    private IResult Close(string id, string state)
    {
        if (!orders.TryGetValue(id, out var order) || !Enum.TryParse<OrderState>(state, out var end)) return Results.NotFound();
        if (order.State == OrderState.Open) orders[id] = order with { State = end };
        return Results.Redirect($"/shop/checkout/{id}");
    }

    internal static string Price(decimal dollars) => dollars.ToString("0.00", CultureInfo.InvariantCulture);

    private static string Root(HttpRequest request) => $"{request.Scheme}://{request.Host}/shop/";
}
