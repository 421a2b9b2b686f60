using System.Globalization;
using System.Text.Json.Serialization;
using Oravine.Core;

namespace Oravine.Game;

/// <summary>Goods that are shown together.</summary>
public sealed record ShopCollection([property: JsonPropertyName("id")] string ID, string Title)
{
    /// <summary>Their ids.</summary>
    public IReadOnlyList<string> Products { get; init; } = [];
}

/// <summary>Something that the shop sells. All its texts are written by others, and shown as they stand.</summary>
public sealed record ShopProduct([property: JsonPropertyName("id")] string ID, string Title)
{
    public string Description { get; init; } = "";

    /// <summary>One at least in what <see cref="Storefront.Products"/> brings.</summary>
    public IReadOnlyList<ShopVariant> Variants { get; init; } = [];
}

/// <param name="Price">In dollars, as "16.00".</param>
public sealed record ShopVariant([property: JsonPropertyName("id")] string ID, string Title, string Price)
{
    private const decimal Highest = 1_000_000;

    /// <summary>The address of a picture.</summary>
    public string Image { get; init; } = "";

    public decimal Dollars => Read() ?? 0;

    /// <summary>Not without a sensible price.</summary>
    public bool IsSold => Read() is < Highest;

    public static string Written(decimal dollars) => $"${NumberText.Of((double)dollars, 2)}";

    private decimal? Read() =>
        decimal.TryParse(Price, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var dollars) ? dollars : null;
}

/// <summary>The player pays an open order on its page.</summary>
public sealed record ShopOrder([property: JsonPropertyName("id")] string ID)
{
    public string Page { get; init; } = "";

    /// <summary>As the shop writes it, see <see cref="Progress"/>.</summary>
    public string State { get; init; } = "";

    /// <summary>Why it failed, in the shop's words.</summary>
    public string Fault { get; init; } = "";

    public ShopOrderState Progress => Enum.TryParse<ShopOrderState>(State, out var state) ? state : ShopOrderState.Open;
}

/// <summary>Their names are the shop's.</summary>
public enum ShopOrderState { Open, Paid, Cancelled, Failed }
