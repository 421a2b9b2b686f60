namespace Oravine.Game;

public sealed record CartLine(ShopProduct Product, ShopVariant Variant, int Quantity);

/// <summary>What the player is about to order. Forgotten when he leaves the shop.</summary>
public sealed class ShopCart
{
    public const int MostOfOne = 99;

    private readonly List<CartLine> lines = [];

    public event Action? Changed;

    public IReadOnlyList<CartLine> Lines => lines;
    public int Count => lines.Sum(line => line.Quantity);
    public decimal Subtotal => lines.Sum(line => line.Quantity * line.Variant.Dollars);

    /// <summary>One more of it, in a line of its own if there was none.</summary>
    public void Add(ShopProduct product, ShopVariant variant)
    {
        if (lines.Find(line => line.Variant.ID == variant.ID) is not { } known) lines.Add(known = new CartLine(product, variant, 0));
        SetQuantity(known, known.Quantity + 1);
    }

    /// <summary>With none left, the line goes.</summary>
    public void SetQuantity(CartLine line, int quantity)
    {
        var place = lines.FindIndex(other => other.Variant.ID == line.Variant.ID);
        if (quantity <= 0) lines.RemoveAt(place);
        else lines[place] = line with { Quantity = Math.Min(quantity, MostOfOne) };
        Changed?.Invoke();
    }
}
