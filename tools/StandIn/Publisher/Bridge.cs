using System.Collections.Concurrent;
using System.Collections.Immutable;

namespace Oravine.StandIn;

public sealed record Receipt(string ID, string PlayerID, string Product)
{
    /// <summary>The game has said that the player has his goods.</summary>
    public bool IsDelivered { get; init; }
}

/// <summary>Plays the publisher's program on the player's computer: gift codes, sign-in and pretended money.</summary>
public sealed class Bridge(Accounts accounts)
{
    /// <summary>Each brings the gift bag of its number.</summary>
    public static readonly ImmutableDictionary<string, int> Codes = new Dictionary<string, int>
    {
        ["MARS-7K2M-48DQ"] = 1,
        ["LUNA-3VHX-92TC"] = 2,
        ["TIME-5N8W-61JF"] = 3,
        ["STAR-4Q9B-73ZK"] = 4,
    }.ToImmutableDictionary(StringComparer.OrdinalIgnoreCase);

    private readonly ConcurrentDictionary<string, string> owners = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, Receipt> receipts = [];

    public IEnumerable<Receipt> Receipts => receipts.Values;

    /// <summary>The codes that somebody has redeemed.</summary>
    public IEnumerable<string> SpentCodes => owners.Keys;

    /// <summary>Who signs in, unless he gives his name.</summary>
    public string Player { get; set; } = "Ann";

    /// <summary>What becomes of payments from now on: "CalledOff" by the player, or "Failed". Empty while they are taken.</summary>
    public string Refusal { get; set; } = "";

    internal void Map(IEndpointRouteBuilder paths)
    {
        var bridge = paths.MapGroup("/bridge");
        bridge.MapPost("/redeem", (HttpRequest request) => Redeem(Field(request, "code").Trim(), Field(request, "playerID")));

        bridge.MapPost("/login", (HttpRequest request) =>
        {
            var (account, code) = accounts.SignIn(Field(request, "name") is { Length: > 0 } name ? name : Player);
            return Wire.Json(new { playerID = account.PlayerID, loginCode = code });
        });

        bridge.MapPost("/products", () => Wire.Json(new
        {
            products = PriceList.Products.Select(product => new { product = product.Key, price = product.Value }),
        }));

        bridge.MapPost("/pay", (HttpRequest request) =>
        {
            if (Refusal != "") return Wire.Json(new { answer = Refusal });

            var receipt = new Receipt(Secret.New(), Field(request, "playerID"), Field(request, "product"));
            if (Field(request, "price") is { Length: > 0 } agreed && PriceList.Products.GetValueOrDefault(receipt.Product) is { } price && price != agreed)
                return Wire.Json(new { answer = "PriceChanged" });

            receipts[receipt.ID] = receipt;
            return Wire.Json(new { receipt = receipt.ID, product = receipt.Product });
        });

        // An answer can be lost on its way: what was paid for and not delivered yet is told again.
        bridge.MapPost("/paid", (HttpRequest request) => Wire.Json(new
        {
            receipts = Receipts.Where(receipt => !receipt.IsDelivered && receipt.PlayerID == Field(request, "playerID"))
                .Select(receipt => new { receipt = receipt.ID, product = receipt.Product }),
        }));

        bridge.MapPost("/delivered", (HttpRequest request) =>
        {
            if (!receipts.TryGetValue(Field(request, "receipt"), out var receipt)) return Results.NotFound();
            receipts[receipt.ID] = receipt with { IsDelivered = true };
            return Wire.Json(new { receipt = receipt.ID });
        });

        bridge.MapPost("/share", () => "shared");
    }

    private IResult Redeem(string code, string player)
    {
        if (!Codes.TryGetValue(code, out var bag)) return Wire.Json(new { answer = "Unknown" });
        if (owners.GetOrAdd(code, player) != player) return Wire.Json(new { answer = "TakenBySomebodyElse" });
        return Wire.Json(new { answer = "Gift", bag });
    }

    private static string Field(HttpRequest request, string name) => $"{request.Form[name]}";
}
